/*
 * Pays officers their daily salary and runs the ladder that opens to a role once it holds the last
 * office. Arena wins bring experience, experience raises the level, and the client draws one
 * reward for each week and others for the levels gained. Everything is kept in the feature's
 * record of the role, and the week's part of it is renewed by whichever handler asks for it first.
 * The two salary functions are exported, so that other features can pay it under the same
 * once-a-day rule.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	fanaticalAddition,
	nobilityExpFactor,
	RANKS_A_STAGE,
	stageOfNobility,
	weeklyExpCap,
} from "#rules/nobilityRules";
import { endOfWeek } from "#rules/tournamentRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Goods, goodsOf } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { prestigeRecord, rankOf } from "../officerRank";

/** Experience of a win in the arena, before the fanatical addition. */
const EXP_A_WIN = 20;
/**
 * Added in full for a win even when the weekly cap leaves no experience to earn.
 */
const POINTS_A_WIN = 10;
const TOP_LEVEL = 259;
const WEEKLY_ITEM = 343;

/** The officers' salary, and the ranks of nobility that follow the last office. */
export const nobility = new Feature("nobility", {
	fresh: () => ({
		level: 0,
		exp: 0,
		/** The level up to which rewards are drawn. */
		rewarded: 0,
		week: { end: 0, isDrawn: false, exp: 0, points: 0 },
	}),
	today: () => ({ isPaid: false }),
});

/**
 * The last office is the one with no row after it: a rank with ident 9 counts when the table has
 * no row 10.
 */
const isNoble = (role: Role) =>
	role.level >= CommonConfig.PROTECT_OPEN_LEVEL &&
	!table("PrestigeCfg").PrestigeCfg[rankOf(role).ident + 1];

// With rewards drawn up to 32 and the level at 35, those of 33 to 35 are still waiting.
nobility.past((role) => {
	if (isNoble(role))
		Object.assign(nobility.of(role), { level: 35, rewarded: 32, exp: 620 });
});

/**
 * The end of the week serves as its key: when it differs from the stored one, the week starts from
 * zero and an undrawn reward is gone. Read the week through here, since `state.week` itself may be
 * a past one.
 */
function weekOf(role: Role) {
	const state = nobility.of(role);
	const end = endOfWeek(clock.date);
	if (state.week.end !== end)
		state.week = { end, isDrawn: false, exp: 0, points: 0 };
	return state.week;
}

function protectRecord(role: Role): Reply {
	const { level, rewarded, exp } = nobility.of(role);
	const week = weekOf(role);
	return reply(P.S_2_C_BATTLE_PROTECT_INFO, {
		level,
		level_reward: rewarded,
		exp,
		week_reward: week.isDrawn,
		week_exp: week.exp,
		times: [week.points],
	});
}

nobility.onIf(P.C_2_S_BATTLE_PROTECT_INFO, isNoble, (role) => [
	prestigeRecord(role),
	protectRecord(role),
]);

/**
 * Rows repeat with each stage and the factor scales them. A missing row counts as Infinity, so
 * that level can't be passed.
 */
const neededAt = (level: number) =>
	(table("NobilityData").NobilityData[level % RANKS_A_STAGE]?.needExp ??
		Infinity) * nobilityExpFactor(level);

nobility.onDeed("win in the arena", (role) => {
	if (!isNoble(role)) return undefined;
	const state = nobility.of(role);
	const week = weekOf(role);
	// An addition of 50 makes 20 * 1.5 = 30. It is read before this win's own points are added.
	const earned =
		EXP_A_WIN * (1 + fanaticalAddition(state.level, week.points) / 100);
	// With a cap of 100 and 90 earned this week, a win of 30 brings 10.
	const exp = Math.min(earned, weeklyExpCap(state.level) - week.exp);
	week.points += POINTS_A_WIN;
	week.exp += exp;
	state.exp += exp;
	// One win may raise several levels. The postfix increment charges the old level's price: 250
	// with prices of 100 and 120 goes to 150, then to 30, two levels up.
	while (state.level < TOP_LEVEL && state.exp >= neededAt(state.level))
		state.exp -= neededAt(state.level++);
	return protectRecord(role);
});

nobility.on(P.C_2_S_BATTLE_PROTECT_WEEK_REWARD, (role) => {
	const week = weekOf(role);
	if (!isNoble(role) || week.isDrawn) return undefined;
	// A stage of 2 gives the factor 3, thus 600,000 coins and 60 jade.
	const stage = stageOfNobility(nobility.of(role).level) + 1;
	const reward = {
		money: 200_000 * stage,
		cost_jade: 20 * stage,
		item_id: WEEKLY_ITEM,
		item_num: 1,
	};
	week.isDrawn = true;
	role.gain(
		{ type: Kind.COIN, num: reward.money },
		{ type: Kind.ORANGE_JADE, num: reward.cost_jade },
		{ type: Kind.EQUIPMENT, id: reward.item_id, num: reward.item_num },
	);
	return reply(P.S_2_C_BATTLE_PROTECT_WEEK_REWARD, reward);
});

nobility.on(P.C_2_S_BATTLE_PROTECT_LEVEL_REWARD, (role) => {
	const state = nobility.of(role);
	const draw_level = state.rewarded + 1;
	if (draw_level > state.level) return undefined;
	// The row of a level lies one further in the table: levels 33 to 35 take rows 34 to 36.
	for (let level = draw_level; level <= state.level; level++)
		role.gain(
			...goodsOf(
				table("NobilityReward").NobilityReward[level + 1]?.Reward ?? [],
			),
		);
	state.rewarded = state.level;
	return reply(P.S_2_C_BATTLE_PROTECT_LEVEL_REWARD, {
		draw_level,
		cur_level: state.level,
	});
});

nobility.on(P.C_2_S_LOAD_OFFICIALPOSITION, (role) =>
	reply(P.S_2_C_LOAD_OFFICIALPOSITION, {
		IsDrawSalary: isSalaryDrawn(role),
	}),
);

// A paid salary is an array and so counts as true whatever its amounts; undefined means it was
// drawn before.
nobility.on(P.C_2_S_DRAW_SALARY, (role) =>
	reply(P.S_2_C_DRAW_SALARY, {
		ret: drawSalary(role) ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED,
	}),
);

export const isSalaryDrawn = (role: Role): boolean => nobility.of(role).isPaid;

/** Pays the day's salary and returns it; nothing when it was drawn before. */
export function drawSalary(role: Role): Goods[] | undefined {
	if (isSalaryDrawn(role)) return undefined;
	const { salary, jade = 0 } = rankOf(role);
	const goods = [
		{ type: Kind.COIN, num: salary },
		{ type: Kind.ORANGE_JADE, num: jade },
	];
	nobility.of(role).isPaid = true;
	role.gain(...goods);
	return goods;
}
