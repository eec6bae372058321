/*
 * Shows a seal by its id alone, with its effects as one text.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { drawSeal, longFact } from "./sealLooks";

/** Shows a seal that the role has earned. */
export class GeneralSealRewardPopView extends PopView {
	override init(medalId: number): void {
		const { effects } = drawSeal(
			this.node.part("bg/body/stand/cell", ItemCell),
			medalId,
		);
		// A narrow blank joins the parts of one fact and a full-width one separates the facts, so
		// they stay distinct within a single label.
		this.node.part("bg/body/stand/effects", Label).text = effects
			.map((effect) => longFact(effect).join(" "))
			.join("　");
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SEAL_REWARD_VIEW]: GeneralSealRewardPopView;
	}
}
