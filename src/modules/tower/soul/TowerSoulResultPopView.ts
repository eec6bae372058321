/*
 * Shows the souls after pouring, each column with its gain over the values from before, and the
 * extra soul if there was any.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { SoulColumn, type SoulValues } from "./SoulColumn";

/** What pouring has added to each soul. */
export class TowerSoulResultPopView extends PopView {
	override init(
		souls: SoulValues & { readonly extraExp: number },
		before?: SoulValues,
	): void {
		// Without `before` the columns show plain values instead of gains.
		for (const column of this.node.all(SoulColumn)) column.show(souls, before);
		const extra = this.node.part("bg/body/extra", Label);
		// Hidden at 0, so the text set below is seen only when there is something extra.
		extra.node.active = souls.extraExp > 0;
		extra.text = `额外魂力 ${souls.extraExp}`;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.TOWER_RESULT_SOUL_VIEW]: TowerSoulResultPopView;
	}
}
