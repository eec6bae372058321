/*
 * Shows the rewards of a box as a strip of cards and lets the player take one. The choices are
 * worked out from the box when the view is set up, and the confirm button reads the strip's picked
 * index back into that same array. A valid pick goes through the use step inherited from the item
 * dialog, and the gain is shown once the box is spent.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { CommonDialogView } from "#core/common/CommonDialogView";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { showGain } from "#utils/rewardNotice";
import { warn } from "#utils/ui";
import { type Choice, choicesOf } from "./boxChoices";
import { ChoiceStrip } from "./ChoiceStrip";
import { ItemDialog } from "./ItemDialog";

const isOpen = ({ isOwned }: Choice) => !isOwned;

/** Opens a box of which the player picks one reward. */
export class ChoiceBoxView extends ItemDialog {
	/**
	 * Set right before the reward is taken and read in onSpent, which has no other way to know the
	 * pick.
	 */
	private taken?: Choice;

	/** Takes the box or its database id. */
	override init(dialog: CommonDialogView, item: EquipmentData | number): void {
		const box =
			typeof item === "number"
				? app.role.equipment.storeItemsList.get(item)
				: item;
		// An id that is no longer in the store ends the setup here, with no cards and no confirm
		// action.
		if (!box) return;
		const choices = choicesOf(box);
		const open = choices.filter(isOpen);
		const strip = this.node.part("choices", ChoiceStrip);
		// What he takes is for good, so only he picks where there is a choice.
		strip.show(choices, open.length > 1 ? -1 : choices.findIndex(isOpen));
		this.node.part("desc", Label).text = box.description;
		this.frame(dialog, box, lang("dialog.achievement.get"), () => {
			// With nothing picked the index is -1, which gives undefined and leads to the hint.
			const choice = choices[strip.picked];
			if (!choice) warn("请先点选一项");
			else if (choice.isOwned) warn(`已拥有${choice.name}`);
			else
				this.use(() => {
					this.taken = choice;
					choice.take();
				});
		});
		// When every reward is owned already, the box can't be spent.
		dialog.confirmInteractable = open.length > 0;
	}

	protected override onSpent(): void {
		const { taken } = this;
		if (taken?.isQuiet) showGain(taken);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.STONE_BOX_VIEW]: ChoiceBoxView;
		[V.SOLDIER_SKIN_BOX_VIEW]: ChoiceBoxView;
		[V.MASTER_AVATAR_BOX_VIEW]: ChoiceBoxView;
		[V.CITY_SKIN_BOX_VIEW]: ChoiceBoxView;
		[V.TOKEN_BOX_VIEW]: ChoiceBoxView;
		[V.COLLECTED_GENERAL_VIEW]: ChoiceBoxView;
		[V.BOOK_BOX_VIEW]: ChoiceBoxView;
	}
}
