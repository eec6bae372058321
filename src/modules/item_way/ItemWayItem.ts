import { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { lang } from "#static_data/lang";
import { DropWay } from "./DropWay";
import { EliteWay } from "./EliteWay";
import { type ItemWay, WAY_KINDS } from "./itemWays";

/** One way to an item: a foe who drops it, an elite campaign, a purchase or the draws. */
export class ItemWayItem extends ListItem<ItemWay> {
	override setData(way: ItemWay): void {
		const button = this.node.part("go_btn", PushButton);
		if ("npcId" in way)
			this.content("battleNode").ensure(DropWay).show(way, button);
		else if (way.type === SWEEP_POP_TYPE.ELITE)
			this.content("eliteNode").ensure(EliteWay).show(way.id, button);
		else {
			const kind = WAY_KINDS[way.type];
			if (!kind) return;
			const content = this.content("singleNode");
			content.part("name", Label).text = lang(kind.text);
			content.part("icon", Sprite).path = kind.icon();
			button.text = lang(kind.button);
			button.onClick(() => kind.go(way));
		}
	}

	private content(name: string) {
		const node = this.node.need(name);
		node.active = true;
		return node;
	}
}
