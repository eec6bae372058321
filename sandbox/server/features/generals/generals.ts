/*
 * Answers the client's requests about the generals of a role: who they are, who leads, who is
 * hired or dismissed, and how much room there is. The state lives in `roster`; a handler looks the
 * general up there, checks the conditions, changes the state and replies, with a result code where
 * the protocol has one. Hiring moves the same object from `recruits` to `members`, and dismissal
 * moves it back. Two timers go over the players besides, one for levels and soldiers, one for
 * power.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	maySlotBeBought,
	slotPrice,
	slotsAfterPurchase,
} from "#rules/generalRules";
import { sum } from "#utils/sum";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { SOLDIERS } from "../../stocks";
import { rankOf } from "../officerRank";
import { fillUp } from "./army";
import { swornRecord } from "./bonds";
import {
	generalInfo,
	knowsGeneral,
	offerGeneral,
	removeGeneral,
	sendBonds,
} from "./changes";
import { riseWithLord } from "./experience";
import { type GeneralRecord, influences } from "./influences";
import { generalRow } from "./Member";
import { powerRecord, sendPower } from "./power";
import { heroOf, lineUp, memberOf, membersOf, roster } from "./roster";
import { compositionsOf, recordsOf } from "./values";

const A_PAGE = 20;
/**
 * Goes out as `is_over` with the final page; the pages before it carry 0.
 */
const LAST_PAGE = -1;
const DONE = 0;
const REFUSED = 1;
/** Kinds of chapter tasks. */
const Task = { GENERALS: 4, BEST_LEVEL: 12, SKILL_LEVELS: 24, LINED_UP: 27 };
const FILL_SECONDS = 2;
/** Catches changes of power that no feature has announced. */
const POWER_SECONDS = 30;

/** Sends the roster, and lets generals come and go. */
export const generals = new Feature("generals");

// The maximum stays 0 as long as no room was bought. After that it is the greater of the bought
// room and what the officer rank grants.
generals.describe((role) => ({
	init_general_id: heroOf(role),
	general_nums_max: roster.of(role).slots && mostGenerals(role),
}));

generals.measure(Task.GENERALS, (role) => membersOf(role).length);
generals.measure(Task.LINED_UP, (role) => lineUp(role).length);
// Needs at least one member, because `Math.max` of nothing is -Infinity. Dismissal keeps to this
// by refusing the last one.
generals.measure(Task.BEST_LEVEL, (role) =>
	Math.max(...membersOf(role).map(({ level }) => level)),
);
// Counts the raises, not the levels: skill levels of 1, 3 and 4 give 0 + 2 + 3 = 5.
generals.measure(Task.SKILL_LEVELS, (role) =>
	sum(membersOf(role), ({ skillLevel }) => skillLevel - 1),
);

// A general is either known or not, so the amount is 1 or 0. Adding five of him offers him once,
// and a num of 0 or less does nothing.
generals.keep(Kind.GENERAL, {
	amount: (role, id) => Number(knowsGeneral(role, id)),
	add: (role, id, num) => {
		if (num > 0) offerGeneral(role, id);
		return undefined;
	},
});

generals.every(FILL_SECONDS, (game) => {
	for (const role of game.players) {
		riseWithLord(role);
		if (role.amount(SOLDIERS)) fillUp(role);
	}
});
generals.every(POWER_SECONDS, (game) => {
	for (const role of game.players) sendPower(role);
});

generals.on(P.C_2_S_ALLGENERAL_INFO, (role) => {
	const members = membersOf(role);
	// Worked out once and used for both the pages and the power record, which would otherwise
	// build all records again.
	const records = recordsOf(role, members);
	return [
		...pagesOf(role, [...records.values()]),
		...members.flatMap((member) => swornRecord(role, member)),
		powerRecord(role, records),
	];
});

function pagesOf(role: Role, records: readonly GeneralRecord[]): Reply[] {
	const state = roster.of(role);
	const pages: Reply[] = [];
	// 45 records make pages from 0, 20 and 40 with `is_over` 0, 0 and -1. Exactly 40 make two
	// pages, since 20 + 20 isn't below 40. Without records no page is sent.
	for (let at = 0; at < records.length; at += A_PAGE)
		pages.push(
			reply(P.S_2_C_ALLGENERAL_INFO, {
				is_rebuild_soldier_free: state.freeRebuilds,
				rebuild_soldier_nums: state.paidRebuilds,
				gold_sudden_nums: state.goldFlights,
				main_general_id: state.mainGeneral,
				is_over: at + A_PAGE < records.length ? 0 : LAST_PAGE,
				generals: records.slice(at, at + A_PAGE),
			}),
		);
	return pages;
}

generals.on(P.C_2_S_GENERAL_INFOS, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	// A member comes with his sworn record, a waiting recruit with his general info alone.
	if (member) return [generalInfo(role, member), ...swornRecord(role, member)];
	const recruit = recruitOf(role, general_id);
	return recruit && generalInfo(role, recruit);
});

generals.on(P.C_2_S_SWORN_CONDITION_INFO, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	return member && swornRecord(role, member);
});

generals.on(P.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, (role, { id }) => {
	const member = memberOf(role, id);
	return (
		member &&
		reply(P.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS, {
			general_id: id,
			attr: compositionsOf(role, member).map((vals) => ({ vals })),
		})
	);
});

generals.on(P.C_2_S_SET_MAIN_GENERAL, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	if (member) roster.of(role).mainGeneral = general_id;
	return reply(P.S_2_C_SET_MAIN_GENERAL, {
		ret: member ? DONE : REFUSED,
		general_id,
	});
});

// Recruiting

export const mostGenerals = (role: Role) =>
	Math.max(roster.of(role).slots, rankOf(role).recruitNum);

const recruitOf = (role: Role, id: number) =>
	roster.of(role).recruits.find((recruit) => recruit.id === id);

// Packs level and id into one number, with the level above the lowest 16 bits: id 519 at level 3
// becomes 3 * 65536 + 519 = 197127. Ids must therefore stay below 65536.
generals.on(P.C_2_S_GETRECRUIT_GENERAL_IDS, (role) =>
	reply(P.S_2_C_CRUITEGENRALIDS, {
		ids: roster.of(role).recruits.map(({ id, level }) => (level << 16) + id),
	}),
);

generals.on(P.C_2_S_RECRUIT_GENRAL, (role, { general_id }) => {
	const state = roster.of(role);
	const recruit = recruitOf(role, general_id);
	// Paying comes last, so that no coins are taken when the general isn't waiting or the room is
	// full.
	const isTaken =
		recruit &&
		state.members.length < mostGenerals(role) &&
		role.pay({ type: Kind.COIN, num: generalRow(general_id).cost });
	if (isTaken) {
		state.recruits = state.recruits.filter((other) => other !== recruit);
		state.members.push(recruit);
		sendBonds(role, general_id);
		role.did("recruit");
	}
	return reply(P.S_2_C_CRUITEGENERAL_RES, {
		res: isTaken ? DONE : REFUSED,
		general_id,
	});
});

generals.on(P.C_2_S_DISMISSGENERAL, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	// The last general has to stay, and any feature can keep one back through `holds`.
	const isFree =
		member &&
		membersOf(role).length > 1 &&
		!influences().some(({ holds }) => holds?.(role, member));
	if (isFree) {
		removeGeneral(role, member);
		roster.of(role).recruits.push(member);
	}
	return reply(P.S_2_C_DISMISSGENERAL_RES, {
		res: isFree ? DONE : REFUSED,
		general_id,
	});
});

generals.on(P.C_2_S_ADD_GENERAL_NUMS, (role) => {
	const most = mostGenerals(role);
	const generalNums = slotsAfterPurchase(most);
	// Refused when the rules give no larger number than the present one. Here too the payment is
	// the last condition.
	const isBought =
		generalNums > most &&
		maySlotBeBought(rankOf(role).ident) &&
		role.payGold(slotPrice(most));
	if (!isBought) return undefined;
	// Stores the new total, not the number of added places, because `mostGenerals` compares it
	// with the rank's number.
	roster.of(role).slots = generalNums;
	return reply(P.S_2_C_ADD_GENERAL_NUMS, { generalNums });
});
