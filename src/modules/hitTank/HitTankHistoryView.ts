/*
 * The window copies the winners, turns the copy round so that the newest comes first, and gives
 * each one a row. Each row shows the winner's name and a single prize line.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Goods } from "#utils/Goods";

/** A prize and who won it. */
export interface JarWin {
	readonly name: string;
	readonly costType: number;
	readonly value: number;
}

/** Who has won what since the board was opened, the latest first. */
export class HitTankHistoryView extends PopView {
	override init(history: readonly JarWin[] = []): void {
		const list = this.node.part("bg/body/list", ShortList).of(JarWinRow);
		// reverse() works in place, so it runs on a copy and the caller's list keeps its order.
		list.setData([...history].reverse());
		// An empty or omitted history hides the list and shows the "empty" node instead.
		list.node.active = history.length > 0;
		this.node.need("empty").active = !history.length;
	}
}

export class JarWinRow extends ListItem<JarWin> {
	override setData({ name, costType, value }: JarWin): void {
		this.node.part("name", Label).text = name;
		this.node
			.part("prize", GoodsLine)
			.show([Goods.getCostInfo(costType, value)]);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.HIT_TANK_HISTORY_VIEW]: HitTankHistoryView;
	}
}
