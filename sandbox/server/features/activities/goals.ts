/*
 * Four activities reward a role for what it has reached: a level, days played, generals owned and
 * fights won. Each keeps its own state for a role, with a record of the rewards drawn already. A
 * draw checks that the goal is reached and not yet drawn, marks it, and only then hands out the
 * goods. The handlers for undrawn rewards repeat the same checks without marking anything, so the
 * two conditions of an activity must change together.
 */
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import epiphanyFile from "../../../content/activities/EPIPHANY.json";
import loginFile from "../../../content/activities/LOGIN_REWARD.json";
import levelFile from "../../../content/activities/MAIN_CITY_LEVEL.json";
import suppressFile from "../../../content/activities/SUPPRESS.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { roster } from "../generals/roster";
import { ActivityFeature } from "./ActivityFeature";
import { dayRecord, statusRecord } from "./activities";
import { hasBit, keyedGoods, type Listed, listedGoods } from "./rewards";

/** In a status word, the bits of the drawn rewards begin here. */
const DRAWN_BITS = 8;

// A refused draw is answered with the state, which mends a client that missed an answer.

/** Rewards for levels of the main city. */
export const levelGoals = new ActivityFeature(ACTIVITY_TYPE.MAIN_CITY_LEVEL, {
	// A bit set: bit 0 stands for the first level in the file, bit 1 for the second.
	fresh: () => ({ drawn: 0 }),
});

levelGoals.announce({
	// With the first and third rewards drawn, `drawn` is 5 and the status 1280. Bits above 23
	// would be shifted out of the 32-bit word.
	status: (role) => levelGoals.of(role).drawn << DRAWN_BITS,
});

levelGoals.postUndrawn((role) =>
	Object.entries(levelFile.text).flatMap(([level, rewards], index) =>
		role.level < Number(level) || hasBit(levelGoals.of(role).drawn, index)
			? []
			: listedGoods(rewards, role),
	),
);

levelGoals.on(P.C_2_S_ACTIVITY_LV_TARGET_REWARD, (role, { index }) => {
	const state = levelGoals.of(role);
	// The index is a position in the file, not a level. Integer keys are listed in ascending
	// order, so positions follow the levels. An unknown index leaves `rewards` undefined and is
	// refused.
	const [level, rewards] = Object.entries(levelFile.text)[index] ?? [];
	if (!rewards || role.level < Number(level) || hasBit(state.drawn, index))
		return statusRecord(role, levelGoals.type);
	state.drawn |= 1 << index;
	role.gain(...listedGoods(rewards, role));
	return reply(P.S_2_C_ACTIVITY_REWAERD_INFO, {
		activity_type: levelGoals.type,
		ident: index,
	});
});

/** Rewards for the days of a round on which the role has played. */
export const loginGoals = new ActivityFeature(ACTIVITY_TYPE.LOGIN_REWARD, {
	// `days` holds the distinct game days on which the role played; `drawn` has a bit for each
	// reward.
	fresh: () => ({ drawn: 0, days: [] as number[] }),
});

/** Counts today too: only a role that plays is asked about. */
export function daysPlayed({ game }: Role, days: number[]): number {
	// Changes the list in place, so callers pass the array of the state itself. The check keeps a
	// second call on the same day from counting twice.
	if (!days.includes(game.day)) days.push(game.day);
	return days.length;
}

loginGoals.announce({
	status(role) {
		const { drawn, days } = loginGoals.of(role);
		// The days take the low eight bits: three days with the first reward drawn give 256 + 3 =
		// 259. More than 255 days would run into the drawn bits.
		return (drawn << DRAWN_BITS) | daysPlayed(role, days);
	},
});

/** Silver counts once a level. */
const loginGoods = (role: Role, rewards: Listed) =>
	listedGoods(rewards, role).map((goods) => ({
		...goods,
		num: goods.num * (goods.type === Kind.COIN ? role.level : 1),
	}));

// Reads the length of the list instead of calling `daysPlayed`, so that collecting leftovers does
// not add a day.
loginGoals.postUndrawn((role) => {
	const { drawn, days } = loginGoals.of(role);
	return Object.values(loginFile.text)
		.slice(0, days.length)
		.flatMap((rewards, index) =>
			hasBit(drawn, index) ? [] : loginGoods(role, rewards),
		);
});

loginGoals.on(P.C_2_S_ACTIVITY_LOGIN_DAY_REWARD, (role, { index: day }) => {
	const state = loginGoals.of(role);
	// Days count from 1 here but bits and positions from 0: day 1 is position 0. Day 0 finds no
	// rewards and is refused.
	const rewards = Object.values(loginFile.text)[day - 1];
	const isReached = day <= daysPlayed(role, state.days);
	if (!rewards || !isReached || hasBit(state.drawn, day - 1))
		return statusRecord(role, loginGoals.type);
	state.drawn |= 1 << (day - 1);
	role.gain(...loginGoods(role, rewards));
	return reply(P.S_2_C_ACTIVITY_REWAERD_INFO, {
		activity_type: loginGoals.type,
		ident: day,
	});
});

/** Rewards for having certain generals. */
export const generalGoals = new ActivityFeature(ACTIVITY_TYPE.EPIPHANY, {
	// Ids of generals, not bits as in the other goals.
	fresh: () => ({ drawn: [] as number[] }),
});

const generalRewards: Readonly<Record<number, object>> = epiphanyFile.text;

function generalRecord(role: Role) {
	const { drawn } = generalGoals.of(role);
	// Status 1 means not drawn yet, whether or not the role has the general; 0 means drawn.
	return reply(P.S_2_C_LOAD_EPIPHANY_INFO, {
		epiphany_reward_info: Object.keys(generalRewards)
			.map(Number)
			.map((id) => ({ id, status: drawn.includes(id) ? 0 : 1 })),
	});
}

generalGoals.on(P.C_2_S_LOAD_EPIPHANY_INFO, generalRecord);

function hasGeneral(role: Role, id: number): boolean {
	// Generals among the recruits count as well as the members.
	const { members, recruits } = roster.of(role);
	return [...members, ...recruits].some((one) => one.id === id);
}

generalGoals.postUndrawn((role) => {
	const { drawn } = generalGoals.of(role);
	// The keys arrive as strings, while the roster and `drawn` hold numbers, hence the
	// conversions.
	return Object.entries(generalRewards).flatMap(([id, rewards]) =>
		!hasGeneral(role, Number(id)) || drawn.includes(Number(id))
			? []
			: keyedGoods(rewards, role),
	);
});

generalGoals.on(P.C_2_S_GET_EPIPHANY_REWARD, (role, { id }) => {
	const { drawn } = generalGoals.of(role);
	const rewards = generalRewards[id];
	if (!rewards || !hasGeneral(role, id) || drawn.includes(id))
		return generalRecord(role);
	drawn.push(id);
	role.gain(...keyedGoods(rewards, role));
	return reply(P.S_2_C_GET_EPIPHANY_REWARD, { id });
});

/** Rewards for fights won. */
export const suppression = new ActivityFeature(ACTIVITY_TYPE.SUPPRESS, {
	fresh: () => ({ won: 0, drawn: 0 }),
});

// Nothing is packed here: the drawn bits and the number of wins travel in separate fields.
suppression.announce({
	value: (role) => suppression.of(role).drawn,
	status: (role) => suppression.of(role).won,
});

suppression.onDeed("win a fight", (role, times) => {
	suppression.of(role).won += times;
	return statusRecord(role, suppression.type);
});

suppression.postUndrawn((role) => {
	const { won, drawn } = suppression.of(role);
	return suppressFile.text.reward.flatMap(({ count, reward }, index) =>
		won < count || hasBit(drawn, index) ? [] : listedGoods(reward, role),
	);
});

suppression.on(P.C_2_S_ACTIVITY_DRAW_REWARD, (role, { index }) => {
	const state = suppression.of(role);
	const goal = suppressFile.text.reward[index];
	if (!goal || state.won < goal.count || hasBit(state.drawn, index))
		return dayRecord(suppression.type, role);
	state.drawn |= 1 << index;
	role.gain(...listedGoods(goal.reward, role));
	return reply(P.S_2_C_ACTIVITY_DRAW_REWARD, { index });
});

suppression.past((role) => {
	// Sets the wins by level, replacing the old number: level 20 gives 3, and below level 6 there
	// are none.
	suppression.of(role).won = Math.floor(role.level / 6);
});
