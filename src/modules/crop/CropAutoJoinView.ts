/*
 * Lets the player pick a level and a contribution, starting from the numbers given to init, and
 * sends both as one text: level 10 and contribution 0 become "10,0". The dialog closes at once
 * without waiting for an answer; CropApplyView shows the new rule when its update event comes.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PopView } from "#core/view/PopView";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** Sets the least level and contribution with which applicants are accepted without asking. */
export class CropAutoJoinView extends PopView {
	override init(level = 0, contribution = 0): void {
		const levels = this.node.part("bg/body/level/number", NumberPicker);
		const points = this.node.part("bg/body/contribution/number", NumberPicker);
		levels.value = level;
		points.value = contribution;
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			send(P.C_2_S_CROPS_AUTO_JION_SETTING, {
				setting_str: `${levels.value},${points.value}`,
			});
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CROPS_AUTO_JOIN_VIEW]: CropAutoJoinView;
	}
}
