/*
 * Sets a soldier limit for one general with a number picker and a slider that are kept in step.
 * The closures in init share one maximum, so an update of the generals renews the bounds, the
 * label and the slider together. Confirming sends the number, and the window closes itself once
 * the answer for this general arrives.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Slider } from "#engine/Slider";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Soldiers = Record<
	"current_soldiers" | "max_soldiers" | "general_id",
	number
>;

/**
 * Sent when the picker stands at the maximum. A stored 0 reads back as the maximum too, through
 * the fallback in init.
 */
const NO_LIMIT = 0;

/** Chooses the most soldiers that a general takes into a fight. */
export class GeneralSoldiersLockPopView extends PopView {
	override init({ general_id: generalId, max_soldiers }: Soldiers): void {
		let max = max_soldiers;
		const body = this.node.need("bg/body");
		const general = app.role.general.getGeneralById(generalId);
		const picker = body.part("choice/picker", NumberPicker);
		const slider = body.part("choice/slider", Slider);
		const choose = (soldiers: number) => {
			picker.value = soldiers;
			// Reads the picker back, so the slider follows the value that the picker really holds.
			slider.progress = picker.value / max;
		};
		body.part("choice/head", GeneralHead).show(general);
		const limit = () => {
			body.part("choice/most", Label).text = `/${max}`;
			picker.setBounds(1, max);
		};
		limit();
		choose(general?.limit_soldier_num || max);
		listen(this, EventEnum.GENERAL_UPDATE, () => {
			// Asked before max changes: at 500 of 500 a rise to 600 selects 600, while a choice of
			// 300 stays 300.
			const isWhole = picker.value === max;
			max = general?.max_soldiers ?? max;
			limit();
			choose(isWhole ? max : picker.value);
		});
		picker.onChange((soldiers) => {
			slider.progress = soldiers / max;
		});
		// Half of 501 is 250.5, which becomes 251 soldiers.
		slider.onSlide(() => choose(Math.round(slider.progress * max)));
		picker.leadToMost(body.part("choice/btnMax", PushButton), () =>
			choose(max),
		);
		body.part("buttons", ConfirmRow).onConfirm(() =>
			send(P.C_2_S_GENERAL_LIMIT_SOLDIER_NUM, {
				generalId,
				// His whole army grows with him.
				soldierNum: picker.value < max ? picker.value : NO_LIMIT,
			}),
		);
		receive(this, P.S_2_C_GENERAL_LIMIT_SOLDIER_NUM, (answer) => {
			if (answer.generalId === generalId) this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SOLDIRES_LOCK_VIEW]: GeneralSoldiersLockPopView;
	}
}
