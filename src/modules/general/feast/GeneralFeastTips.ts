/*
 * Asks for confirmation of a feast that raises a general's `countrol_level` by one, and runs the
 * `hold` callback if the player agrees. The question and the costs belong to the level at which
 * `init` ran, so that level is compared again at the tap.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import type { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { canPay } from "#utils/price";
import { seniorCosts } from "./feastCosts";
import { showSeniorCosts } from "./GeneralFeastCostItem";

/** Shows what a senior feast takes, and asks whether it shall be held. */
export class GeneralFeastTips extends PopView {
	override init(
		general: GeneralData,
		hold: () => void,
		tip: ConsumeTipEnum,
	): void {
		const body = this.node.need("bg/body");
		const level = general.countrol_level;
		const costs = seniorCosts(general);
		body.part("question", Label).text =
			`宴请${general.name}，将统军等级提升至${level + 1}级？`;
		showSeniorCosts(body.need("costs"), costs);
		const buttons = body.part("buttons", ConfirmRow);
		// Goods can change while the window is open, so the button's state is worked out again on
		// each change, against the costs fixed above.
		const light = () => {
			buttons.confirm.isReady = canPay(costs);
		};
		onGoodsChange(this, light);
		light();
		buttons.onConfirm(() => {
			// The feast before has been held meanwhile, and the next one takes more.
			if (general.countrol_level !== level) {
				// Draws the new question and costs and returns without holding the feast, so the
				// player has to agree to the new price.
				this.init(general, hold, tip);
				return;
			}
			// The toggle takes effect only on agreement; closing the window otherwise stores
			// nothing.
			if (body.part("toggle", Toggle).isOn)
				app.role.tipSetting.setResult(tip, true);
			this.disposeSelf();
			hold();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_FEAST_TIPS]: GeneralFeastTips;
	}
}
