/*
 * Raises the command level of generals, one level a feast. Ordinary feasts are paid in food and
 * carry surplus experience over, up to a fixed level; senior feasts pay the cost in the next
 * level's row. Both end in raise, which counts the level and sends the result. The level reached
 * feeds back into the general's values through the influence registered here.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import {
	FEAST_COST_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	FEAST_FOODS,
	SENIOR_FEAST_LEVEL,
	servingsFor,
} from "#rules/trainingRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { goodsOf } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendGenerals } from "./changes";
import { influenceGenerals } from "./influences";
import type { Member } from "./Member";
import { lineUp, memberOf } from "./roster";

/** A role with a past has held senior feasts for those who fight, to so far below their level. */
const PAST_LAG = 90;

/** Feasts raise a general's command level. */
export const feasts = new Feature("feasts");

const seniorRow = (level: number) =>
	table("SeniorArmiesLevel").SeniorArmiesLevel[level];

// A command level without a senior row gives no effects. The row's keys are effect types, turned
// from strings into numbers.
influenceGenerals("feasts", {
	values: (_, { commandLevel }) =>
		Object.entries(seniorRow(commandLevel)?.Effect ?? {}).map(
			([type, { value }]) => ({ effectType: Number(type), value }),
		),
});

feasts.past((role) => {
	role.gain({ type: Kind.KAOSHANG, num: 5 * role.level });
	if (role.level < SENIOR_FEAST_LEVEL) return;
	role.gain({ type: Kind.IRON_VOUCHER, num: 20 });
	// A general of level 120 starts at command level 30; one of level 80 would get -10, so the
	// maximum keeps what he has.
	for (const { member } of lineUp(role))
		member.commandLevel = Math.max(
			member.commandLevel,
			member.level - PAST_LAG,
		);
});

const commandOf = ({ id, commandLevel, commandExp }: Member) => ({
	general_id: id,
	lvl: commandLevel,
	current_exp: commandExp,
});

feasts.on(P.C_2_S_LOAD_REWARD_GENERAL_INFO, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	return member && reply(P.S_2_C_LOAD_REWARD_GENERAL_INFO, commandOf(member));
});

feasts.on(P.C_2_S_REWARD_GENERAL, (role, { general_id, type }) => {
	const member = memberOf(role, general_id);
	const food = FEAST_FOODS[type];
	if (!member || !food || role.level < CommonConfig.KAOSHANG_OPEN_LEVEL)
		return undefined;
	const { commandLevel, commandExp } = member;
	// The lower of the two limits holds. As one feast gives one level, it can reach the limit but
	// not pass it.
	if (commandLevel >= Math.min(role.level, SENIOR_FEAST_LEVEL))
		return undefined;
	const missing =
		(table("ArmiesLevel").ArmiesLevel[commandLevel]?.exp ?? 0) - commandExp;
	// num counts goods, not servings. At 10 goods and 100 experience a serving, 30 goods against
	// 250 missing leave 50 for the next level.
	const num = servingsFor(food, missing);
	if (!role.pay({ type: food.kind, num })) return undefined;
	// What the last serving gives too much counts for the next level.
	member.commandExp = (num / food.units) * food.exp - missing;
	return raise(role, member, type, role.amount(food.kind));
});

feasts.on(P.C_2_S_SENIOR_REWARD_GENERAL, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	// Senior rows are looked up by the level to be reached, ordinary ones by the level he has. No
	// next row means that he is at the top.
	const next = member && seniorRow(member.commandLevel + 1);
	if (!member || !next || role.level < next.levelLimit) return undefined;
	if (!role.pay(...goodsOf(next.Cost))) return undefined;
	member.commandExp = 0;
	return raise(role, member, FEAST_COST_TYPE.SILVER_COINS, 0);
});

/**
 * Callers pay and set commandExp first, because the record and the reply sent here read the member
 * as he then is.
 */
function raise(role: Role, member: Member, style: number, food_num: number) {
	member.commandLevel++;
	role.did("feast");
	sendGenerals(role, member);
	return reply(P.S_2_C_REWARD_GENERAL, {
		...commandOf(member),
		style,
		food_num,
	});
}
