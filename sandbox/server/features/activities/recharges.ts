/*
 * Three activities listen to the same recharge and count it differently: the gold of one day, the
 * number of days with enough gold, and the sum over a round. Each adds to its own state, so one
 * payment can advance all three. Draw requests are checked against that state, marked as drawn and
 * then paid out. Leftover rewards are found with matching checks.
 */
import {
	PAY_ACTIVITY_DRAW_STAT_ENUM as Drawn,
	RECHARGE_DRAW_STATE,
} from "#core/enum/ActivityEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { info as accumulatedInfo } from "../../../content/activities/ACCUMULATE.json";
import dailyFile from "../../../content/activities/DAILYRECHARGE.json";
import successiveFile from "../../../content/activities/SUCCESSIVE_RECHARGE_NEW.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "./ActivityFeature";
import { statusRecord } from "./activities";
import { hasBit, keyedGoods, listedGoods } from "./rewards";

/** One reward a day for recharging enough on that day. */
export const dailyRecharge = new ActivityFeature(ACTIVITY_TYPE.DAILYRECHARGE, {
	fresh: () => ({ gold: 0, isDrawn: false }),
}).everyDay();

function dailyState(role: Role): RECHARGE_DRAW_STATE {
	const { gold, isDrawn } = dailyRecharge.of(role);
	// Must be tested first: the gold stays above the goal after the draw, and would otherwise show
	// the reward as still waiting.
	if (isDrawn) return RECHARGE_DRAW_STATE.REWARD_GETED;
	return gold < dailyFile.text.value
		? RECHARGE_DRAW_STATE.NOT_CHARGE
		: RECHARGE_DRAW_STATE.HAS_REWARD;
}

dailyRecharge.announce({
	// The state takes the two lowest bits and the gold the rest: 100 gold gives 400 plus the
	// state.
	status: (role) => (dailyRecharge.of(role).gold << 2) | dailyState(role),
});

dailyRecharge.postUndrawn((role) =>
	dailyState(role) === RECHARGE_DRAW_STATE.HAS_REWARD
		? keyedGoods(dailyFile.text.reward, role)
		: [],
);

dailyRecharge.onDeed("recharge", (role, gold) => {
	dailyRecharge.of(role).gold += gold;
	return statusRecord(role, dailyRecharge.type);
});

dailyRecharge.on(P.C_2_S_GET_RECHARGE_REWARD, (role) => {
	if (dailyState(role) === RECHARGE_DRAW_STATE.HAS_REWARD) {
		dailyRecharge.of(role).isDrawn = true;
		role.gain(...keyedGoods(dailyFile.text.reward, role));
		role.send(P.S_2_C_GET_RECHARGE_REWARD, {});
	}
	// Sent after a draw and after a refusal alike, so the client ends up with the true state.
	return statusRecord(role, dailyRecharge.type);
});

/** A further reward for each day of the round with enough recharged. */
export const successiveRecharge = new ActivityFeature(
	ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
	{ fresh: () => ({ days: 0, drawn: 0 }), today: () => ({ gold: 0 }) },
);

successiveRecharge.announce({
	status(role) {
		const { days, drawn, gold } = successiveRecharge.of(role);
		// Three bits for the days, seven for the drawn rewards, and the gold above them. Two days,
		// the first reward drawn and 50 gold give 2 + 8 + 51200 = 51210. More than seven days
		// would overlap the drawn bits.
		return days | (drawn << 3) | (gold << 10);
	},
});

successiveRecharge.postUndrawn((role) => {
	const { days, drawn } = successiveRecharge.of(role);
	// The rewards go by the number of days with enough gold, which need not follow one another.
	return Object.values(successiveFile.text.reward)
		.slice(0, days)
		.flatMap((rewards, day) =>
			hasBit(drawn, day) ? [] : listedGoods(rewards, role),
		);
});

successiveRecharge.onDeed("recharge", (role, gold) => {
	const state = successiveRecharge.of(role);
	// Worked out before the gold is added, so that a day counts only on the payment that crosses
	// the minimum. With a minimum of 100, payments of 60 and 50 count the day at the second, as 50
	// covers the missing 40; a third finds nothing missing and adds no day.
	const missing = successiveFile.text.minPayGold - state.gold;
	if (missing > 0 && gold >= missing) state.days++;
	state.gold += gold;
	return statusRecord(role, successiveRecharge.type);
});

successiveRecharge.on(
	P.C_2_S_ACTIVITY_DAILY_RECHARGE_DRAW_REWARD_NEW,
	(role, { day }) => {
		const state = successiveRecharge.of(role);
		const rewards = Object.values(successiveFile.text.reward)[day];
		// Days count from 0 here, so day 0 needs one counted day.
		if (rewards && day < state.days && !hasBit(state.drawn, day)) {
			state.drawn |= 1 << day;
			role.gain(...listedGoods(rewards, role));
			role.send(P.S_2_C_ACTIVITY_REWAERD_INFO, {
				activity_type: successiveRecharge.type,
				ident: day,
			});
		}
		return statusRecord(role, successiveRecharge.type);
	},
);

/** Rewards for all that is recharged in a round. */
export const accumulatedRecharge = new ActivityFeature(
	ACTIVITY_TYPE.ACCUMULATE,
	{
		// `drawn` holds the gold amounts of the goals, not their positions.
		fresh: () => ({ total: 0, drawn: [] as number[] }),
	},
);

/**
 * A goal is identified by its gold amount, in requests as in `drawn`, so two goals must not share
 * one.
 */
const GOALS = accumulatedInfo.S_2_C_PAY_ACTIVITY_LOAD.pay_activity_info;

const goodsFor = (goal: (typeof GOALS)[number], role: Role) =>
	listedGoods(JSON.parse(goal.reward_info), role);

accumulatedRecharge.postUndrawn((role) => {
	const { total, drawn } = accumulatedRecharge.of(role);
	return GOALS.filter(
		({ gold }) => gold <= total && !drawn.includes(gold),
	).flatMap((goal) => goodsFor(goal, role));
});

function accumulatedRecord(role: Role) {
	const { total, drawn } = accumulatedRecharge.of(role);
	// Without a round both times are 0.
	const { startTime = 0, endTime = 0 } =
		accumulatedRecharge.roundOf(role) ?? {};
	return reply(P.S_2_C_PAY_ACTIVITY_LOAD, {
		start_time: startTime,
		end_time: endTime,
		reset: 0,
		total_gold: total,
		pay_activity_info: GOALS.map((goal) => ({
			...goal,
			is_draw: drawn.includes(goal.gold) ? Drawn.DRAW : Drawn.UN_DRAW,
		})),
	});
}

accumulatedRecharge.onDeed("recharge", (role, gold) => {
	accumulatedRecharge.of(role).total += gold;
	// Nothing is sent here; the client learns the new total when it loads the activity.
	return undefined;
});

accumulatedRecharge.on(P.C_2_S_PAY_ACTIVITY_LOAD, accumulatedRecord);

accumulatedRecharge.on(P.C_2_S_PAY_ACTIVITY_DRAW_REWARD, (role, { gold }) => {
	const { total, drawn } = accumulatedRecharge.of(role);
	const goal = GOALS.find((one) => one.gold === gold);
	const answer = (ret: number) =>
		reply(P.S_2_C_PAY_ACTIVITY_DRAW_REWARD, { ret, gold });
	if (!goal || total < gold || drawn.includes(gold))
		return [answer(ServerRetEnum.FAILED), accumulatedRecord(role)];
	drawn.push(gold);
	role.gain(...goodsFor(goal, role));
	return answer(ServerRetEnum.SUCCESS);
});
