/*
 * Shows an activity's rewards as tappable cells and hands the index of the picked one to the
 * subclass's callback on confirmation. A subclass calls offer, which fills the strip, marks the
 * first choice and binds the pop-up and the callback to the activity's rules.
 */
import { CommonTips } from "#core/common/CommonTips";
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import type { CostInfoData } from "#utils/CostInfoData";
import { warn } from "#utils/ui";
import { endWithRules, whileRulesHold } from "./watchRules";

/** A pop-up in which the player picks one of an activity's rewards. It closes when the activity has others. */
export abstract class ChooseRewardView extends PopView {
	private chosen = 0;

	protected offer(
		type: number,
		rewards: readonly CostInfoData[],
		/** -1 for none. */
		chosen: number,
		confirm: (index: number) => void,
	): void {
		const strip = this.node.part("bg/body/choices", GoodsRow);
		strip.show(rewards);
		for (const [index, cell] of strip.node.nodes.entries()) {
			cell.label = `choice${index}`;
			cell.ensure(Button).onClick(() => this.choose(index));
		}
		// The cells must exist by now, since they are marked by position. With -1 no index
		// matches, so all stay normal.
		this.choose(chosen);
		endWithRules(this, type);
		const take = whileRulesHold(type, confirm);
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			// A negative index never reaches the callback. Only a string that comes back is shown
			// as a warning.
			const refusal = this.chosen < 0 ? "请先点选一项" : take(this.chosen);
			if (typeof refusal === "string") warn(refusal);
		});
	}

	private choose(index: number): void {
		this.chosen = index;
		const cells = this.node.need("bg/body/choices").all(GoodsItem);
		for (const [i, { node }] of cells.entries()) {
			node.ensure(ItemCell).state = i === index ? "selected" : "normal";
			// The first tap picks, a second one explains.
			const tips = node.get(CommonTips);
			if (tips) tips.shouldRun = false;
			if (tips && i === index)
				this.scheduleOnce(() => {
					// Picking 2 and then 0 before this runs leaves the tips of cell 2 off.
					tips.shouldRun = this.chosen === i;
				});
		}
	}
}
