/*
 * Draws the check-in days with their rewards and the button that claims today's. It draws on each
 * record from the server and on each change of level, reading app.role.vitailtyInfo anew, and
 * claims through the shared claim(), whose following record brings the next draw.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { PopView } from "#core/view/PopView";
import { followLevels, receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import {
	checkInOf,
	claim,
	rewardsOfDay,
} from "#modules/vitality/vitalityState";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { nextCheckinDay } from "#rules/livenessRules";

/** The seven days of the check-in. */
export class VitailtySignBox extends PopView {
	override onLoad(): void {
		receive(this, P.S_2_C_VITALITY_INFO, () => this.draw());
		followLevels(this, () => this.draw());
	}

	private draw(): void {
		const info = app.role.vitailtyInfo;
		if (!info) return;
		const isDue = info.needCheckin === 1;
		// Once today's check-in is taken, checkinDays already counts it, so one is subtracted to
		// stay on that day: 1 day and nothing due gives nextCheckinDay(0), the first day. Math.max
		// keeps 0 days from becoming -1.
		const today = nextCheckinDay(
			Math.max(0, info.checkinDays - Number(!isDue)),
		);
		for (const [i, card] of this.node.need("bg/body/days").nodes.entries()) {
			const day = i + 1;
			card.ensure(RowFrame).isChosen = day === today;
			card.part("goods", GoodsRow).show(rewardsOfDay(day));
			for (const cell of card.all(ItemCell))
				cell.state = day < today + Number(!isDue) ? "taken" : "normal";
		}
		const button = this.node.part("bg/body/btn", PushButton);
		button.setFields({
			text: isDue ? "签到" : "已签到",
			interactable: isDue,
		});
		// checkInOf notes checkinDays before the request, so the gains shown are those of the day
		// just taken, though the new record counts one more.
		button.onClick(() => claim(checkInOf(info)));
	}
}
