/*
 * Fills a pop-up about one resource from its row of static data. `init` draws everything once,
 * except the amount owned, which is drawn again whenever goods change. Each place listed in the
 * row becomes a `ResWayItem`, whose button leads there.
 */
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { onGoodsChange } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Goods } from "#utils/Goods";
import { Jumps } from "#utils/Jumps";
import { picturePath } from "#utils/picturePath";
import { ResWayItem } from "./ResWayItem";

/** Tells of a resource, how much the player has, and where more is to be had. */
export class ResWayView extends PopView {
	override init(type: number | string): void {
		// The kind may come as text: "3" and 3.7 both give 3.
		const kind = Math.trunc(Number(type));
		const { types } = app.staticData;
		const row = types.getTypeInfoById(kind, TypeXmlEnum.COST);
		// For an unknown kind the prefab stays as it is, and nothing is subscribed.
		if (!row) return;
		const goods = this.node.need("bg/body/goods");
		goods.part("res_name", Label).text = row.name;
		const count = () => {
			goods.part("res_count", Label).text = Goods.getResourceNum(kind);
		};
		count();
		onGoodsChange(this, count);
		goods.part("res_desc", RichText).text = row.desc ?? "";
		goods.part("res_icon", Sprite).path = picturePath(
			types.getCostTypeIconPath(kind),
		);
		// "3,8" asks for the rows "3" and "8". An id without a row, or whose place is closed, is
		// left out, so the list may be empty.
		const ways = (row.forward || "")
			.split(",")
			.map((id) => types.getTypeInfoById(id, TypeXmlEnum.FORWORD))
			.filter((way) => way !== undefined && !Jumps.isClosed(way.ident));
		this.node.part("bg/body/list", DataScrollList).of(ResWayItem).setData(ways);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.RES_WAY_VIEW]: ResWayView;
	}
}
