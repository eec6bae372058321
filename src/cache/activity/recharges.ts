import type { Listen } from "#cache/Cache";
import { RECHARGE_DRAW_STATE } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";

const { DAILYRECHARGE, SUCCESSIVE_RECHARGE_NEW } = ACTIVITY_TYPE;

const STATE_BITS = 2;
const STATE = (1 << STATE_BITS) - 1;
const DAY_BITS = 3;
const GOLD_BITS = 10;

/** An activity's status word; 0 until it has come. */
export const statusOf = (type: number): number =>
	app.role.activity.getActivityStatusInfo(type)?.status_info ?? 0;

/** The low bits of the status word are the state, the others the gold recharged today. */
export function dailyRecharge() {
	const word = statusOf(DAILYRECHARGE);
	return {
		gold: word >>> STATE_BITS,
		state: (word & STATE) as RECHARGE_DRAW_STATE,
	};
}

/** The status word has the days reached, a bit for each drawn one, and the gold recharged today. */
export function successiveRecharge() {
	const word = statusOf(SUCCESSIVE_RECHARGE_NEW);
	return {
		days: word & ((1 << DAY_BITS) - 1),
		gold: word >>> GOLD_BITS,
		isDrawn: (day: number) => ((word >> (DAY_BITS + day)) & 1) === 1,
	};
}

/** Books drawn rewards. */
export function onRechargeRewards(on: Listen): void {
	on(P.S_2_C_GET_RECHARGE_REWARD, () => {
		const status = app.role.activity.getActivityStatusInfo(DAILYRECHARGE);
		if (status)
			status.status_info =
				(status.status_info & ~STATE) | RECHARGE_DRAW_STATE.REWARD_GETED;
	});
}

export function bookRechargeDay(day: number): void {
	const status = app.role.activity.getActivityStatusInfo(
		SUCCESSIVE_RECHARGE_NEW,
	);
	if (status) status.status_info |= 1 << (DAY_BITS + day);
}
