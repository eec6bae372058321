/*
 * Runs the straw boat activity. A sail picks a cloud of arrows, the boat keeps what its level can
 * hold, and `comeBack` turns the arrows into points, experience and at times a find. The points
 * serve twice: as a currency for exchanges and as the score in `boatRanking`, where spending them
 * changes nothing. Sails and divination are paid through `payGold`, which ties them to the time in
 * which scores still count. A refused request is answered with the present record, so the client
 * gets back in step.
 */
import { BorrowArrowBackStatus as Status } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	AUTO_SAIL_PRICE,
	bracketRanks,
	CLOUD_ARROWS,
	DIVINATION_PRICE,
	maySailByItself,
} from "#rules/boatRules";
import { table } from "#sandbox/content/pack";
import { info, text } from "../../../content/activities/CHEATING_BOAT.json";
import { multiplied } from "../../goods";
import type { Place } from "../../players";
import { type Answer, type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "../activities/ActivityFeature";
import { listedGoods } from "../activities/rewards";
import { serverNameOf } from "../reports";
import { Contest } from "./Contest";

const START = info.S_2_C_BORROW_ARROWS_INFOS;
const ARROWS_A_POINT = 100;
const ARROWS_AN_EXP = 500;
/** The chance that a sail brings goods, and what they are. */
const LUCK = 0.25;
const FLOTSAM = { type: Kind.ORDERS, num: 2 };
/**
 * Scale for the scores of the sample people in the ranking.
 */
const BEST_RIVAL = 14_000;
const LISTED = 50;

/** Straw boats sail into the mist and come back full of arrows. */
export const boat = new ActivityFeature(ACTIVITY_TYPE.CHEATING_BOAT, {
	fresh: () => ({
		level: START.level,
		exp: 0,
		arrowNum: 0,
		intergate: 0,
		calculate: 0,
		/** Exchanges made, by row. */
		exchanged: text.exchange.map(() => 0),
	}),
	// Bought sails are added to the day's number, so they belong to the day as well.
	today: () => ({
		leftSailNum: START.leftSailNum,
		maxBuySail: START.maxBuySail,
	}),
});

/**
 * The first bracket that reaches the rank gives the prize, so `text.rank` must rise by rank. Rank
 * 0 means no place and gets none.
 */
export const boatRanking = new Contest(boat, BEST_RIVAL, (places, role) => {
	const own = rankOf(places, role);
	return own ? text.rank.find(({ rank }) => own <= rank)?.rewards : undefined;
});

/**
 * A role that isn't among the places has index -1, which finds no rank and becomes 0.
 */
function rankOf(places: readonly Place[], role: Role): number {
	const ranks = bracketRanks(
		places.map(({ value }) => value),
		text.rank,
	);
	return ranks[places.findIndex(({ player }) => player.id === role.id)] ?? 0;
}

const stateOf = (role: Role) => ({
	...boat.of(role),
	buySailCost: START.buySailCost,
});
const record = (role: Role) =>
	reply(P.S_2_C_BORROW_ARROWS_INFOS, stateOf(role));
/**
 * Checks the ranking first, so no gold is taken once scores stand. A sail by hand passes through
 * here with a price of 0 and is held to the same closing time.
 */
const payGold = (role: Role, num: number) =>
	boatRanking.isOpen(role) && role.payGold(num);

boat.on(P.C_2_S_BORROW_ARROWS_INFOS, record);

boat.on(P.C_2_S_BORROW_ARROWS_CALCUL, (role) => {
	const state = boat.of(role);
	if (state.calculate || !payGold(role, DIVINATION_PRICE)) return record(role);
	state.calculate = 1;
	return reply(P.S_2_C_BORROW_ARROWS_CALCUL, { calculate: 1 });
});

boat.on(P.C_2_S_BORROW_ARROWS_BUY_TIMES, (role, { num }) => {
	const state = boat.of(role);
	if (num > state.maxBuySail || !payGold(role, num * START.buySailCost))
		return record(role);
	state.maxBuySail -= num;
	state.leftSailNum += num;
	return reply(P.S_2_C_BORROW_ARROWS_BUY_TIMES, stateOf(role));
});

boat.on(P.C_2_S_BORROW_ARROWS_SAIL, (role, { level }) => sail(role, level, 0));

// It takes the richest cloud, as far as it knows it.
boat.on(P.C_2_S_BORROW_ARROWS_AUTO, (role) => {
	if (!maySailByItself(role.saved.vip, role.level)) return record(role);
	const last = CLOUD_ARROWS.length - 1;
	// With a divination the last cloud is certain to be the richest; without one any index is as
	// good as another, because `sail` shuffles them.
	const cloud = boat.of(role).calculate ? last : role.game.dice.whole(0, last);
	return sail(role, cloud, AUTO_SAIL_PRICE);
});

function sail(role: Role, cloud: number, price: number): Answer {
	const state = boat.of(role);
	// After a divination the clouds lie in their known order. Otherwise they are shuffled, so the
	// chosen index says nothing about the arrows.
	const clouds = state.calculate
		? CLOUD_ARROWS
		: role.game.dice.shuffled(CLOUD_ARROWS);
	const addArrowNum = clouds[cloud];
	// Payment comes last, so gold isn't taken for an unknown cloud or when no sail is left.
	if (!addArrowNum || !state.leftSailNum || !payGold(role, price))
		return record(role);
	// A divination holds for one sail.
	state.calculate = 0;
	state.leftSailNum--;
	// The boat keeps no more than its level holds: of 3000 arrows, one with room for 2000 keeps
	// 2000.
	state.arrowNum = Math.min(addArrowNum, levelRow(state.level)?.arrow ?? 0);
	const { arrowNum, leftSailNum } = state;
	return [
		reply(P.S_2_C_BORROW_ARROWS_SAIL, {
			level: cloud,
			addArrowNum,
			arrowNum,
			leftSailNum,
		}),
		comeBack(role, addArrowNum),
	];
}

/**
 * Relies on `sail` having just set `arrowNum`. Points come from the arrows kept, experience from
 * all that were met: 3000 arrows on a boat for 2000 give 20 points and 6 experience.
 */
function comeBack(role: Role, arrows: number): Reply {
	const state = boat.of(role);
	const room = (levelRow(state.level)?.arrow ?? 0) - arrows;
	const addIntergate = state.arrowNum / ARROWS_A_POINT;
	const addExp = arrows / ARROWS_AN_EXP;
	const found = role.game.dice.chance(LUCK) ? FLOTSAM : undefined;
	if (found) role.gain(found);
	state.intergate += addIntergate;
	boatRanking.add(role, addIntergate);
	state.exp += addExp;
	const next = levelRow(state.level + 1);
	// At the last level experience stops at that level's own figure. Below it, the row of the next
	// level holds the price of reaching it, and what is left over carries on.
	if (!next) state.exp = Math.min(state.exp, levelRow(state.level)?.exp ?? 0);
	else if (state.exp >= next.exp) {
		state.exp -= next.exp;
		state.level++;
	}
	// Room left is normal, none at all is full, and a negative number means that arrows were lost
	// to overload.
	const full = room ? Status.OVERLOAD : Status.FULL;
	return reply(P.S_2_C_BORROW_ARROWS_BACK, {
		...state,
		status: room > 0 ? Status.NORMAL : full,
		addExp,
		addIntergate,
		costType: found?.type ?? 0,
		value: 0,
		num: found?.num ?? 0,
	});
}

const levelRow = (level: number) =>
	table("CheatingBoatLevel").CheatingBoatLevel[level];

const exchangeRecord = (role: Role) =>
	reply(P.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS, {
		exchangeInfos: boat.of(role).exchanged.map((count, id) => ({ id, count })),
	});

boat.on(P.C_2_S_BORROW_ARROWS_EXCHANGE_INFOS, exchangeRecord);

boat.on(P.C_2_S_BORROW_ARROWS_EXCHANGE_AWARD, (role, { index, num }) => {
	const state = boat.of(role);
	const row = text.exchange[index];
	// Counts this exchange with the earlier ones, so the row's limit holds over all requests
	// together.
	const made = (state.exchanged[index] ?? 0) + num;
	if (
		!row ||
		num < 1 ||
		made > row.exchangeCount ||
		num * row.military > state.intergate
	)
		return [record(role), exchangeRecord(role)];
	state.exchanged[index] = made;
	state.intergate -= num * row.military;
	role.gain(...multiplied(listedGoods(row.rewards, role), num));
	return reply(P.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD, {
		id: index,
		count: num,
		intergate: state.intergate,
	});
});

boat.on(P.C_2_S_BORROW_ARROWS_Rank, (role) => {
	const places = boatRanking.places(role);
	// The role's rank comes from the whole ranking, though no more than the first 50 places are
	// sent.
	return reply(P.S_2_C_BORROW_ARROWS_RANK, {
		selfRank: rankOf(places, role),
		selfValue: boatRanking.scoreOf(role),
		rankInfos: places.slice(0, LISTED).map(({ player, value }) => ({
			server_name: serverNameOf(role.game),
			name: player.name,
			value,
		})),
	});
});
