import { HUNTING_GAME_TYPE as Hunt } from "#core/enum/HuntingEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { huntPrice, mayHunt } from "#rules/huntingRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Goods } from "../../goods";
import { type Answer, type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { gainExp } from "../generals/experience";
import { memberOf } from "../generals/roster";

const HUNTS_A_DAY = 3;
const ANIMALS = 24;
/** How many of them the assistant shoots. */
const ASSISTANT_SHOOTS = 18;
const HUNT_TASK = 20;

interface Quarry {
	readonly id: number;
	readonly type: number;
}

const noGains = () => ({ silverCoin: 0, geste: 0, order: 0 });

/** A few hunts a day. The client plays them and reports the fate of each animal. */
export const hunting = new Feature("hunting", {
	fresh: () => ({
		hunter: 0,
		/** The hunt under way: its kind, animals not yet reported, and the kinds of those shot. */
		hunt: null as { kind: Hunt; alive: Quarry[]; shot: number[] } | null,
	}),
	today: () => ({ left: HUNTS_A_DAY, tally: noGains() }),
});

hunting.measure(HUNT_TASK, (role) => role.count("hunt"));

function record(role: Role) {
	const { left, hunter, tally } = hunting.of(role);
	return reply(P.S_2_C_HUNTING_COUNT_INFO, {
		leftTimes: left,
		generalId: memberOf(role, hunter) ? hunter : 0,
		...tally,
	});
}

/** A hunt of which nothing has been reported never reached the player; he gets it again. */
function untouched(role: Role): Reply | undefined {
	const { hunt, left: leftTimes } = hunting.of(role);
	if (hunt?.alive.length !== ANIMALS) return undefined;
	const { kind: huntingType, alive: animals } = hunt;
	return reply(P.S_2_C_HUNTING_START, { huntingType, leftTimes, animals });
}

hunting.on(P.C_2_S_HUNTING_COUNT_INFO, (role) => {
	const again = untouched(role);
	return again ? [record(role), again] : [...settle(role), record(role)];
});

// The record would end a hunt on the screen; it follows that hunt instead.

hunting.on(P.C_2_S_HUNTING_SELECT_HUNTER, (role, { generalId }) => {
	const state = hunting.of(role);
	if (!memberOf(role, generalId)) return undefined;
	state.hunter = generalId;
	return reply(P.S_2_C_HUNTING_SELECT_HUNTER, { generalId: state.hunter });
});

hunting.on(P.C_2_S_HUNTING_START, (role, { huntingType }) => {
	const again = untouched(role);
	if (again) return again;
	const former = settle(role);
	begin(role, huntingType);
	return [...former, untouched(role) ?? record(role)];
});

hunting.on(P.C_2_S_HUNTING_ANIMAL_KILL, (role, { id }) =>
	report(role, id, true),
);
hunting.on(P.C_2_S_HUNTING_ANIMAL_GETAWAY, (role, { id }) =>
	report(role, id, false),
);

/** Plays the hunts that are left, without any gold, and returns what they bring. */
export function huntAll(role: Role, prefersBetter: boolean): Goods[] {
	role.sendAll(settle(role));
	const state = hunting.of(role);
	const isBetter = prefersBetter && !huntPrice(Hunt.ONE, role.saved);
	const shot = Array.from({ length: state.left }, () =>
		(begin(role, isBetter ? Hunt.ONE : Hunt.NOR) ?? []).slice(
			0,
			ASSISTANT_SHOOTS,
		),
	);
	state.hunt = null;
	return reward(
		role,
		shot.flat().map(({ type }) => type),
	).goods;
}

/** Takes a hunt and its price, and returns its animals; nothing when the role may not. */
function begin(role: Role, wanted: number): Quarry[] | undefined {
	const state = hunting.of(role);
	const kind = Object.values(Hunt).find((one) => one === wanted);
	if (kind === undefined || !state.left || !mayHunt(kind, role.saved))
		return undefined;
	if (!role.payGold(huntPrice(kind, role.saved))) return undefined;
	const rows = Object.values(table("Hunting").Hunting);
	const animals = Array.from({ length: ANIMALS }, (_, place) => ({
		id: place + 1,
		type:
			role.game.dice.weighted(rows, ({ weight }) => weight[kind] ?? 0)?.ident ??
			0,
	}));
	state.left--;
	state.hunt = { kind, alive: animals, shot: [] };
	if (kind !== Hunt.NOR) state.tally = noGains();
	role.did("hunt");
	return animals;
}

function report(role: Role, id: number, isShot: boolean): Answer {
	const { hunt } = hunting.of(role);
	const animal = hunt?.alive.find((one) => one.id === id);
	if (!hunt || !animal) return undefined;
	hunt.alive = hunt.alive.filter((one) => one !== animal);
	if (isShot) hunt.shot.push(animal.type);
	return hunt.alive.length ? undefined : [...settle(role), record(role)];
}

/** Ends the hunt that is under way, if there is one, and returns its report. */
function settle(role: Role): Reply[] {
	const state = hunting.of(role);
	if (!state.hunt) return [];
	const { gains, exp } = reward(role, state.hunt.shot);
	state.hunt = null;
	return [
		reply(P.S_2_C_HUNTING_EXP, { generalId: state.hunter, exp }),
		reply(P.S_2_C_HUNTING_FINISH, gains),
	];
}

/** Gives the role and its hunter what these kinds of animals are worth. */
function reward(role: Role, shot: readonly number[]) {
	const { hunter, tally } = hunting.of(role);
	const gains = noGains();
	let exp = 0;
	for (const row of shot.flatMap(
		(type) => table("Hunting").Hunting[type] ?? [],
	)) {
		gains.silverCoin += row.silverCoin * role.level;
		gains.geste += row.geste;
		gains.order += Number(role.game.dice.chance(row.order));
		exp += row.exp * role.level;
	}
	tally.silverCoin += gains.silverCoin;
	tally.geste += gains.geste;
	tally.order += gains.order;
	const goods = [
		{ type: Kind.COIN, num: gains.silverCoin },
		{ type: Kind.MILITARY, num: gains.geste },
		{ type: Kind.ORDERS, num: gains.order },
	].filter(({ num }) => num > 0);
	role.gain(...goods);
	const member = memberOf(role, hunter);
	if (!member || member.level >= role.level) return { gains, goods, exp: 0 };
	gainExp(role, member, exp);
	return { gains, goods, exp };
}
