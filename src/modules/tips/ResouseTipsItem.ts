import { langById } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { amount, GoodsTipsItem } from "./GoodsTipsItem";

const OWNED = 18127;

/** Tells of resources, and how much of them the player has. */
export class ResouseTipsItem extends GoodsTipsItem {
	override init(kind: number, ident: number, num = 0): void {
		super.init(kind, ident, num);
		if (Goods.getIsRes(kind))
			this.write("count", langById(OWNED) + amount(Goods.getResourceNum(kind)));
	}
}
