/*
 * Keeps each role's elite troops: unlocking, timed training, skills, resets and the general who
 * commands each. A troop's `ends` drives its progress: `startStep` sets it, and `catchUp` turns a
 * time that has passed into one more level, on requests, on arrival and on the timer. Handlers
 * usually answer with `listOf`, which catches up first and so shows the state after the change.
 * Where the client books materials by itself, the answer is flushed before the goods really move.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ELITE_FORCE_TRAIN_STATUS as Train } from "#core/enum/CommandEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import {
	EFFECT_TYPE,
	REWARD_GOODS_TYPE as Kind,
	SOLDIER_LEVEL,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	COMMAND_LEVEL,
	isNeutral,
	type Materials,
	PLACE_LEVELS,
	resetRefund,
	SECONDS_A_TALLY,
	SKILL_MATERIALS,
	SKILL_SLOTS,
	skillCost,
	skillIdOf,
	TALLY,
	trainingCost,
	UNLOCK_SECONDS,
	unlockPrice,
} from "#rules/troopRules";
import { table } from "#sandbox/content/pack";
import type { EliteForceRow } from "#static_data/Tables";
import { taken } from "../../bag/messages";
import { Feature } from "../../Feature";
import type { Goods } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { influenceGenerals } from "../generals/influences";
import { type Member, soldierRow } from "../generals/Member";
import { memberOf } from "../generals/roster";
import { tokenOf, useUp } from "../items";

/** A troop as the save file holds it. */
interface Troop {
	/**
	 * Key of its row in the EliteForce table, and the `soldier_id` of the messages.
	 */
	readonly id: number;
	/** 0 while it is being unlocked. */
	level: number;
	/** By slot. */
	skills: number[];
	/**
	 * Id of the general who commands it, or 0 for none.
	 */
	general: number;
	/** The server time at which its next level is reached; 0 while it is idle. */
	ends: number;
}

/**
 * Share added for each level above the first.
 */
const RATE_A_LEVEL = 0.015;
/**
 * Wait between two resets that use no token.
 */
const RESET_REST = CommonConfig.DAY;

/** Elite troops: their levels, skills and commanders. */
export const troops = new Feature("troops", {
	// With `mayResetAt` at 0 the first reset needs no wait.
	fresh: () => ({ held: [] as Troop[], mayResetAt: 0 }),
});

export const asGoods = ({ id, num }: Materials): Goods => ({
	type: Kind.MATERIAL,
	id,
	num,
});

/**
 * Throws for an unknown id, so an id sent by a client has to be looked up in the table or among
 * the held troops first.
 */
function rowOf(id: number): EliteForceRow {
	const row = table("EliteForce").EliteForce[id];
	if (!row) throw new Error(`no elite troop ${id}`);
	return row;
}

const levelRows = () => Object.values(table("EliteForceLvUp").EliteForceLvUp);
const skillRows = () => Object.values(table("EliteForceSkill").EliteForceSkill);
/**
 * Builds a new array at each call. Troops change their skills in place, so a shared one would
 * carry a rise over to other troops.
 */
const firstSkills = () => SKILL_SLOTS.map(({ first }): number => first);
/**
 * Levels 0 and 1 both give 0; level 5 gives 0.015 * 4 = 0.06.
 */
const bonusOf = ({ level }: Troop) => RATE_A_LEVEL * Math.max(0, level - 1);

/**
 * The row of the current level describes the step that leaves it. Without such a row the troop
 * can't be trained further.
 */
const stepOf = ({ id, level }: Troop) =>
	levelRows().find((step) => step.soldierId === id && step.level === level);

/**
 * Level 0 means that the troop is being unlocked, which takes a fixed time; later steps take the
 * minutes in their row.
 */
const secondsOfStep = (troop: Troop) =>
	troop.level
		? CommonConfig.MINUTE * (stepOf(troop)?.needTime ?? 0)
		: UNLOCK_SECONDS;

/**
 * Returns the very object that is held, so a caller can go on to start its first step. Doesn't
 * look for duplicates: callers check with `troopOf`.
 */
function addTroop(role: Role, id: number, level: number): Troop {
	const troop = { id, level, skills: firstSkills(), general: 0, ends: 0 };
	troops.of(role).held.push(troop);
	return troop;
}

/** Ends the trainings whose time is up, and adds the country's troops that have opened. Returns whether anything has changed. */
function catchUp(role: Role): boolean {
	const { held } = troops.of(role);
	// An idle troop has `ends` 0 and is left out. A finished unlocking goes from level 0 to 1 in
	// the same way as a training from 4 to 5.
	const done = held.filter(({ ends }) => ends && ends <= clock.serverUTCTime);
	const opened = Object.values(table("EliteForce").EliteForce).filter(
		({ ident, campId, openLv }) =>
			campId === role.country && openLv <= role.level && !troopOf(role, ident),
	);
	for (const troop of done)
		Object.assign(troop, { level: troop.level + 1, ends: 0 });
	for (const { ident } of opened) addTroop(role, ident, 1);
	return done.length + opened.length > 0;
}

const troopOf = (role: Role, id: number) =>
	troops.of(role).held.find((troop) => troop.id === id);

/**
 * Finds one troop at most; the handler that appoints a commander releases his former troop to keep
 * it so.
 */
const commandedBy = (role: Role, generalId: number) =>
	troops.of(role).held.find(({ general }) => general === generalId);

/**
 * Troops still being unlocked take up a place too, since they are already held. With three places
 * open and two foreign troops, one of them neutral, this gives 3 in all, 1 free, 1 enemy and 1
 * neutral.
 */
function placesOf(role: Role) {
	const foreign = troops
		.of(role)
		.held.map(({ id }) => rowOf(id))
		.filter(({ campId }) => campId !== role.country);
	const all = PLACE_LEVELS.filter((level) => level <= role.level).length;
	const neutral = foreign.filter(isNeutral).length;
	return {
		allUnclokPos: all,
		canUnclokPos: all - foreign.length,
		enmeyCountryNum: foreign.length - neutral,
		neutralCountryNum: neutral,
	};
}

function recordOf(troop: Troop) {
	const { id, level, ends } = troop;
	const row = rowOf(id);
	// Scales the rates from the table: 1.06 at level 5. In the record below, `add_up_time` is the
	// time already spent: a step of 600 seconds with 200 left gives 400, and an idle troop 0.
	const factor = 1 + bonusOf(troop);
	return {
		soldier_id: id,
		general_id: troop.general,
		nerve: 0,
		will: 0,
		endurance: 0,
		combat: 0,
		obey: 0,
		assign: 0,
		train_state: !ends ? Train.NONE : level ? Train.UPGRADE : Train.UNLOCK,
		add_up_time: ends && secondsOfStep(troop) - (ends - clock.serverUTCTime),
		leader_atk: row.leaderAtkRate * factor,
		leader_atk_def: row.leaderDefRate * factor,
		attack_atk: row.strengthAtkRate * factor,
		attack_atk_def: row.strengthDefRate * factor,
		policy_atk: row.intellectAtkRate * factor,
		policy_atk_def: row.intellectDefRate * factor,
		skill_reset_cd: 0,
		level,
		free_reset_count: 0,
		needPush: 0,
		skill_list: troop.skills.map((level, pos) => ({
			skill_id: skillIdOf(row, pos, level),
			pos,
			level,
		})),
	};
}

/** How many places for foreign troops a role knows of. */
const told = new WeakMap<Role, number>();

function listOf(role: Role): Reply {
	// Must come before the places and records are read, or the list could show a training that is
	// already over.
	catchUp(role);
	const { held, mayResetAt } = troops.of(role);
	const places = placesOf(role);
	told.set(role, places.allUnclokPos);
	return reply(P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
		...places,
		military_reset_cd: mayResetAt,
		soldierList: held.map(recordOf),
	});
}

/** For answers on which the client books materials by itself: the true counts must come after them. */
function answerAtOnce(role: Role, answer: Reply): void {
	role.sendAll(answer);
	role.flush();
}

/**
 * The duration depends on the troop's level, so the level has to be set before this is called.
 */
function startStep(troop: Troop) {
	troop.ends = clock.serverUTCTime + secondsOfStep(troop);
	return { soldier_id: troop.id, cd_time: troop.ends };
}

function reset(role: Role, troop: Troop): void {
	// Read before the troop is set back. A step under way counts as reached, as its price has been
	// paid: level 4 in training is refunded as level 5. The commander stays.
	const reached = {
		level: troop.level + (troop.ends ? 1 : 0),
		skills: troop.skills,
		country: role.country,
	};
	const items = resetRefund(rowOf(troop.id), reached, levelRows(), skillRows());
	Object.assign(troop, { level: 1, skills: firstSkills(), ends: 0 });
	answerAtOnce(
		role,
		reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET, {
			soldier_id: troop.id,
			items,
		}),
	);
	role.gain(...items.map(asGoods));
}

/**
 * Needs every soldier of the general's pair at the highest level, and at least one of the same
 * type as the soldier the troop is connected to.
 */
function mayCommand(role: Role, { pair }: Member, troop: Troop): boolean {
	const soldiers = pair.map(soldierRow);
	const { type } = soldierRow(rowOf(troop.id).connectSoldier);
	return (
		role.level >= COMMAND_LEVEL &&
		troop.level > 0 &&
		soldiers.every(({ level }) => level >= SOLDIER_LEVEL.LVL_MAX) &&
		soldiers.some((soldier) => soldier.type === type)
	);
}

troops.on(P.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, listOf);

// The client asks for the list by itself.
troops.onArrival((role) => void catchUp(role));

troops.every(1, (game) => {
	for (const role of game.players) {
		// A role without an entry in `told` differs from any number, so it gets the list at the
		// first pass. `listOf` then stores the count, which stops further sending until something
		// changes.
		const hasPlace = told.get(role) !== placesOf(role).allUnclokPos;
		if (catchUp(role) || hasPlace) role.sendAll(listOf(role));
	}
});

troops.on(
	P.C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
	(role, { soldier_id }) => {
		const row = table("EliteForce").EliteForce[soldier_id];
		// An unknown id gets the list as its answer; `rowOf` would throw here.
		if (!row) return listOf(role);
		const places = placesOf(role);
		// The price goes by how many troops of the same sort, neutral or enemy, the role holds
		// already.
		const { gold, tallies } = unlockPrice(
			row,
			isNeutral(row) ? places.neutralCountryNum : places.enmeyCountryNum,
		);
		// `pay` stands last, so gold and tallies are taken when all other conditions hold.
		const isUnlocked =
			row.campId !== role.country &&
			!troopOf(role, soldier_id) &&
			places.canUnclokPos > 0 &&
			role.pay(
				{ type: Kind.GOLD, num: gold },
				asGoods({ id: TALLY, num: tallies }),
			);
		// Enters at level 0 with its time running; `catchUp` lifts it to level 1 when that is
		// over.
		if (isUnlocked)
			role.send(
				P.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
				startStep(addTroop(role, soldier_id, 0)),
			);
		return listOf(role);
	},
);

troops.on(
	P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION,
	(role, { soldier_id }) => {
		// A training that has just run out is ended first, so the next one can start with this
		// same request.
		catchUp(role);
		const troop = troopOf(role, soldier_id);
		const step = troop && !troop.ends && stepOf(troop);
		if (
			step &&
			role.pay(asGoods(trainingCost(rowOf(soldier_id), step, role.country)))
		)
			role.send(P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION, startStep(troop));
		return listOf(role);
	},
);

for (const request of [
	P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
	P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD,
] as const)
	troops.on(request, (role, { soldier_id, num: offered }) => {
		const troop = troopOf(role, soldier_id);
		// Negative for an idle troop, whose `ends` is 0, so `num` falls to 0 or below and the
		// request is refused.
		const left = (troop?.ends ?? 0) - clock.serverUTCTime;
		// Takes no more tallies than the rest of the time needs. If one were worth 60 seconds, 250
		// seconds left and 8 offered would use 5.
		const num = Math.min(offered, Math.ceil(left / SECONDS_A_TALLY));
		if (!troop || num <= 0 || !role.pay(asGoods({ id: TALLY, num })))
			return undefined;
		troop.ends -= num * SECONDS_A_TALLY;
		// Ends the step at once if the tallies covered the rest, so that the level sent below is
		// the new one.
		catchUp(role);
		if (request === P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD)
			role.send(P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD, {
				soldier_id,
				level: troop.level,
			});
		else
			role.send(P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD, {
				soldier_id,
			});
		return listOf(role);
	});

troops.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP,
	(role, request) => {
		const { soldier_id, pos } = request;
		const troop = troopOf(role, soldier_id);
		// An unknown slot counts as level 0 here and is then refused, because no row matches it.
		const level = (troop?.skills[pos] ?? 0) + 1;
		const step = skillRows().find(
			(row) => row.pos === pos && row.level === level,
		);
		if (!troop?.level || !step) return listOf(role);
		const cost = skillCost(rowOf(soldier_id), step).map(asGoods);
		// Asks before the skill is raised, since the payment itself has to wait until the answer
		// has gone out.
		if (!role.has(...cost)) return listOf(role);
		troop.skills[pos] = level;
		answerAtOnce(
			role,
			reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, {
				...request,
				skill_level: level,
			}),
		);
		role.pay(...cost);
		return undefined;
	},
);

troops.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET,
	(role, { soldier_id }) => {
		const state = troops.of(role);
		const troop = troopOf(role, soldier_id);
		if (troop && troop.level > 1 && state.mayResetAt <= clock.serverUTCTime) {
			state.mayResetAt = clock.serverUTCTime + RESET_REST;
			reset(role, troop);
		}
		return listOf(role);
	},
);

troops.on(P.C_2_S_USE_ELITE_TROOPS_RESET, (role, { soldier_id, eqId }) => {
	const troop = troopOf(role, soldier_id);
	const token = tokenOf(role, eqId, ITEM_TYPE.ITEM_ELITE_TROOPS_RESET);
	// A token makes the reset free of the waiting time, and doesn't start a new one.
	if (troop && troop.level > 1 && token) {
		useUp(role, token, 1);
		role.sendAll(taken(token));
		reset(role, troop);
	}
	return listOf(role);
});

troops.on(P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, (role, request) => {
	const troop = troopOf(role, request.soldier_id);
	const member = memberOf(role, request.general_id);
	if (!troop || !member || !mayCommand(role, member, troop)) return undefined;
	// Released before the new appointment, so a general commands one troop at a time. Naming him
	// again for the same troop also works: it is cleared and then set.
	const former = commandedBy(role, member.id);
	if (former) former.general = 0;
	troop.general = member.id;
	return reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, request);
});

troops.on(
	P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN,
	(role, request) => {
		const troop = commandedBy(role, request.general_id);
		if (troop) troop.general = 0;
		return reply(P.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, request);
	},
);

troops.past((role) => {
	if (role.level < COMMAND_LEVEL) return;
	// Brings in the country's troops first, as the loop works on those that are held.
	catchUp(role);
	for (const [i, troop] of troops.of(role).held.entries()) {
		// Three troops get levels 12, 8 and 4, with skills [3, 2, 0], [2, 1, 0] and [1, 0, 0]. The
		// second is then put in training, after its level is set. The numbers suit no more than
		// three.
		troop.level = 12 - 4 * i;
		troop.skills = [3 - i, 2 - i, 0];
		if (i === 1) startStep(troop);
	}
	role.gain(
		asGoods({ id: TALLY, num: 6000 }),
		...SKILL_MATERIALS.map((id, i) => asGoods({ id, num: 600 - 60 * i })),
	);
});

influenceGenerals("troops", {
	record: (role, { id }) => ({ military_id: commandedBy(role, id)?.id ?? 0 }),
	inFight: (role, { id }) => {
		const troop = commandedBy(role, id);
		const { ALL_ATTACK_PERCENT, ALL_DEFENSE_PERCENT } = EFFECT_TYPE;
		// Attack and defence get the same share: 0.165 each at level 12.
		return troop
			? [ALL_ATTACK_PERCENT, ALL_DEFENSE_PERCENT].map((effectType) => ({
					effectType,
					value: bonusOf(troop),
				}))
			: [];
	},
	// The general fights with the troop's connected soldier, and with its skills in the order of
	// the slots.
	fighter: (role, { id }) => {
		const troop = commandedBy(role, id);
		if (!troop) return {};
		const row = rowOf(troop.id);
		return {
			soldierId: row.connectSoldier,
			extraSkills: troop.skills.map((level, pos) => skillIdOf(row, pos, level)),
		};
	},
	// The troop passes to the general who takes over; with `to` at 0 it is left without a
	// commander.
	follow: (role, from, to) => {
		const troop = commandedBy(role, from);
		if (!troop) return;
		troop.general = to;
		role.sendAll(listOf(role));
	},
});
