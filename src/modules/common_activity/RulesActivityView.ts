/*
 * Shows activities whose rewards need no button, with texts that depend on the activity's type.
 * READINGS maps a type to a Reading, which turns the rules into the heading text and the rows.
 * Goals become one row each through mailed(), while drops are packed several to a row. A type
 * without a reading gets an empty text and no rows.
 */
import { goalsOf } from "#cache/activity/goals";
import { listedRewards } from "#cache/activity/rewards";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import type { RewardRow } from "#modules/activity/CommonActivityRewardItemView";
import type { ActivityReward } from "#utils/Goods";
import type { GoalRules } from "./CountedGoalsView";

interface Festival {
	readonly desc: string;
	readonly reward: GoalRules;
}

interface Drops {
	/** In percent. */
	readonly rate: number;
	readonly reward: readonly ActivityReward[];
}

/** How one activity's text is read. */
interface Reading<Rules> {
	/**
	 * These are methods and not function properties, because TypeScript compares method parameters
	 * loosely. That lets READINGS hold a Reading<Drops> as a Reading<unknown>; the key alone ties
	 * a reading to the shape of its rules.
	 */
	text(rules: Rules): string;
	rows(rules: Rules): RewardRow[];
}

/** Drops that a row has room for. */
const DROPS_A_ROW = 2;

/** A row for each goal; `title` also gets the goal before it. */
function mailed(
	rules: GoalRules,
	title: (goal: number, before: number) => string,
): RewardRow[] {
	// For goals 1, 3 and 10 the title gets 0, 1 and 3 as the goal before. The first has no
	// predecessor and falls back to 0.
	return goalsOf(rules).map(([goal, rewards], i, all) => ({
		title: title(Number(goal), Number(all[i - 1]?.[0] ?? 0)),
		rewards: listedRewards(rewards),
		note: "邮件发放",
	}));
}

const goals = (
	text: string,
	title: Parameters<typeof mailed>[1],
): Reading<GoalRules> => ({
	text: () => text,
	rows: (rules) => mailed(rules, title),
});

const festival: Reading<Festival> = {
	text: ({ desc }) => desc,
	rows: ({ reward }) => mailed(reward, (day) => `登录${day}天`),
};

const drops: Reading<Drops> = {
	text: ({ rate }) =>
		`活动期间，每场战斗获胜后有${rate}%的机会额外获得一种物品`,
	// Five drops give Math.ceil(5 / 2) = 3 rows, the last of them with a single drop.
	rows: ({ reward }) =>
		Array.from(
			{ length: Math.ceil(reward.length / DROPS_A_ROW) },
			(_, row) => ({
				title: "战斗获胜",
				rewards: listedRewards(
					reward.slice(row * DROPS_A_ROW, (row + 1) * DROPS_A_ROW),
				),
				note: "随机掉落",
			}),
		),
};

/**
 * Rank goals are upper bounds: 1 and 3 give 第1名 and 第2～3名, as each range starts one after the goal
 * before it.
 */
const READINGS: Readonly<Record<number, Reading<unknown>>> = {
	[ACTIVITY_TYPE.FESTIVAL]: festival,
	[ACTIVITY_TYPE.EX_DROP]: drops,
	[ACTIVITY_TYPE.CONSUME_NEW]: goals(
		"活动期间，累计消费元宝达到指定数额即可获得奖励",
		(gold) => `消费${gold}元宝`,
	),
	[ACTIVITY_TYPE.PAY]: goals(
		"活动期间，每笔充值可获得所达最高一档的奖励",
		(gold) => `单笔充值${gold}元宝`,
	),
	[ACTIVITY_TYPE.TIMING_SALARY]: goals(
		"活动期间，每日按时发放俸禄，当日上线即可收到",
		(hour) => `每日${hour}:00`,
	),
	[ACTIVITY_TYPE.TOWER_RANK]: goals(
		"活动结束时，按试炼塔层数排名发放奖励",
		(last, before) =>
			last > before + 1 ? `第${before + 1}～${last}名` : `第${last}名`,
	),
};

/** Shows the goals and goods of an activity that pays by itself. */
export class RulesActivityView extends CommonActivityPartBase<object> {
	protected override head(rules: object | null): PanelHead {
		const type = this._activityType;
		return {
			text: (rules && READINGS[type]?.text(rules)) ?? "",
			// The festival's day record has no times.
			span: app.role.activity.getActivityTotalData(type),
			columns: ["条件", "奖励", "发放方式"],
		};
	}

	protected override rows(rules: object): RewardRow[] {
		return READINGS[this._activityType]?.rows(rules) ?? [];
	}
}
