import {
	dailyRecharge,
	statusOf,
	successiveRecharge,
} from "#cache/activity/recharges";
import type { Listen } from "#cache/Cache";
import {
	PAY_ACTIVITY_DRAW_STAT_ENUM as Drawn,
	RECHARGE_DRAW_STATE,
} from "#core/enum/ActivityEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** How far the role is with one reward of an activity. */
export interface GoalState {
	readonly isReached: boolean;
	readonly isDrawn: boolean;
}

export const AHEAD: GoalState = { isReached: false, isDrawn: false };

/** Rewards for all that is recharged during the activity. */
export type RechargeGoals = ReceivedRecord<typeof P.S_2_C_PAY_ACTIVITY_LOAD>;

/** Rewards for having certain generals, in the order of the activity's rules. */
export type GeneralGoals = ReceivedRecord<
	typeof P.S_2_C_LOAD_EPIPHANY_INFO
>["epiphany_reward_info"];

/** The status of a general's reward that is drawn. */
const GENERAL_DRAWN = 0;

/** The bits of the status word that count the days of `LOGIN_REWARD`. */
const DAYS = 15;

/** Days on which the player has logged in. */
export const loginDays = () => statusOf(ACTIVITY_TYPE.LOGIN_REWARD) & DAYS;

/** The entries of rules that are keyed by their goals, in their order. */
export const goalsOf = <T>(rules: Readonly<Record<number, T>>): [string, T][] =>
	Object.entries(rules).filter(([key]) => key !== "lvllimit");

/** Goals whose drawn rewards the cache keeps as bits of the status word. */
function counted(
	type: number,
	isReached: (key: number, index: number) => boolean,
): GoalState[] {
	const { activity } = app.role;
	const drawn = activity.getActivityRewardStatus(type);
	return goalsOf(activity.getActivityInfo(type) ?? {}).map(([key], index) => ({
		isReached: isReached(Number(key), index),
		isDrawn: drawn[index] === true,
	}));
}

const STATES: Readonly<Record<number, () => GoalState[]>> = {
	[ACTIVITY_TYPE.MAIN_CITY_LEVEL]: () =>
		counted(ACTIVITY_TYPE.MAIN_CITY_LEVEL, (level) => app.role.level >= level),
	[ACTIVITY_TYPE.LOGIN_REWARD]: () =>
		counted(ACTIVITY_TYPE.LOGIN_REWARD, (_day, index) => index < loginDays()),
	[ACTIVITY_TYPE.SUPPRESS]: () => {
		const { activity } = app.role;
		const { SUPPRESS } = ACTIVITY_TYPE;
		const drawn = activity.getActivityDayInfo(SUPPRESS)?.value ?? 0;
		const rules = activity.getActivityInfo<{ reward: { count: number }[] }>(
			SUPPRESS,
		);
		return (rules?.reward ?? []).map(({ count }, index) => ({
			isReached: statusOf(SUPPRESS) >= count,
			isDrawn: ((drawn >> index) & 1) === 1,
		}));
	},
	[ACTIVITY_TYPE.DAILYRECHARGE]: () => {
		const { state } = dailyRecharge();
		return [
			{
				isReached: state !== RECHARGE_DRAW_STATE.NOT_CHARGE,
				isDrawn: state === RECHARGE_DRAW_STATE.REWARD_GETED,
			},
		];
	},
	[ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW]: () => {
		const { days, isDrawn } = successiveRecharge();
		const rules = app.role.activity.getActivityInfo<{ reward: object }>(
			ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW,
		);
		return Object.keys(rules?.reward ?? {}).map((_, day) => ({
			isReached: days > day,
			isDrawn: isDrawn(day),
		}));
	},
	[ACTIVITY_TYPE.ACCUMULATE]: () => {
		const { total_gold = 0, pay_activity_info = [] } =
			app.role.activity.rechargeGoals ?? {};
		return pay_activity_info.map(({ gold, is_draw }) => ({
			isReached: total_gold >= gold,
			isDrawn: is_draw === Drawn.DRAW,
		}));
	},
	[ACTIVITY_TYPE.EPIPHANY]: () => {
		const { generalList, recruitList } = app.role.general;
		return (app.role.activity.generalGoals ?? []).map(({ id, status }) => ({
			isReached: generalList.has(id) || recruitList.has(id),
			isDrawn: status === GENERAL_DRAWN,
		}));
	},
	[ACTIVITY_TYPE.SACRIFICE]: () => {
		const { sacrifice, countryId } = app.role;
		const total = sacrifice.totalOf(countryId);
		return sacrifice.nationItemDatas.map(({ donate }) => ({
			isReached: total >= donate,
			isDrawn: sacrifice.hasGetBoxDonateMap.has(donate),
		}));
	},
};

/** The state of each reward of the activity, in the order of its rules; empty when it gives none for goals. */
export const goalStates = (type: number): GoalState[] => STATES[type]?.() ?? [];

/** Whether a reward waits to be taken. */
export function hasReward(type: number): boolean {
	try {
		return goalStates(type).some((goal) => goal.isReached && !goal.isDrawn);
	} catch {
		return false; // its rules are damaged, which its panel tells
	}
}

/** Keeps the goals that are records of their own. */
export function onGoals(on: Listen): void {
	on(P.S_2_C_PAY_ACTIVITY_LOAD, (record) => {
		app.role.activity.rechargeGoals = record;
	});
	on(P.S_2_C_PAY_ACTIVITY_DRAW_REWARD, ({ ret, gold }) => {
		const goals = app.role.activity.rechargeGoals?.pay_activity_info ?? [];
		for (const goal of goals)
			if (ret === ServerRetEnum.SUCCESS && goal.gold === gold)
				goal.is_draw = Drawn.DRAW;
	});
	on(P.S_2_C_LOAD_EPIPHANY_INFO, ({ epiphany_reward_info }) => {
		app.role.activity.generalGoals = epiphany_reward_info;
	});
	on(P.S_2_C_GET_EPIPHANY_REWARD, ({ id }) => {
		for (const goal of app.role.activity.generalGoals ?? [])
			if (goal.id === id) goal.status = GENERAL_DRAWN;
	});
}
