/*
 * Lists the steps of one bloodline and offers to share the role's own horse of it in the chat. The
 * bloodline number comes with the opening of the view and stays fixed, while the horse behind it
 * is looked up again on each redraw, since it may have moved to another step.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Stars } from "#core/look/Stars";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { gainText } from "#utils/gainText";
import { stepLines } from "./horseTexts";
import { onHorseChange } from "./onHorseChange";

/** A step of a bloodline with its values; the role's own step is marked. */
export class StableStepItem extends ListItem<HorseData> {
	override setData(horse: HorseData): void {
		const { node } = this;
		// Looked up by the ident of the step, not by bloodline, so other steps of a bloodline the
		// role owns stay unmarked.
		const isOwn = app.role.stable.getHorseById(horse.ident) !== undefined;
		const { star } = horse.row;
		// The leading 0 covers an empty list, for which Math.max alone would give minus infinity.
		const best = Math.max(0, ...horse.getAttrListByStar(star));
		node.ensure(RowFrame).isChosen = isOwn;
		node.part("horse", EffectNode).path = horse.atlas;
		node.part("name", Label).text = horse.name;
		// For a step of 5 stars, the role's own step shows the stars reached so far, a passed step
		// 5 of 5, and any other 0 of 5.
		node
			.part("stars", Stars)
			.show(isOwn ? horse.starLv : horse.isPassed ? star : 0, star);
		node.part("step", Label).text = stepLines(horse)
			.map((line) => line.join(""))
			.join("　");
		node.part("best", Label).text = `满星攻防最高${gainText(best)}`;
	}
}

/** The steps of a bloodline. */
export class StableHorseUI extends PopView {
	override init(blood: number): void {
		onHorseChange(this, () => this.draw(blood));
		this.draw(blood);
	}

	private draw(blood: number): void {
		const { stable } = app.role;
		const own = stable.getHorseByBloodId(blood);
		const share = this.node.part("bg/body/btnShare", Button);
		this.node
			.part("bg/body/list", ShortList)
			.of(StableStepItem)
			.setData(stable.getBloodList(blood));
		share.node.active = own !== undefined;
		// The button is hidden without an own horse, and the check in the handler also narrows the
		// type for the call.
		share.onClick(
			() => own && void app.ui.share(own.ident, share.node, SHOW_TYPE.HORSE),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.STABLE_HORSE_VIEW]: StableHorseUI;
	}
}
