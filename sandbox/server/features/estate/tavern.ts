/*
 * Fills a role's tavern with guests and pays out what talking to them brings: goods, attribute
 * points and, after enough talks, a special general. The day's guests are drawn when first needed
 * and drawn anew by a search, a drink or the call for an immortal. Each talk takes one guest away.
 * Talks, searches and drinks are free up to a daily number and cost gold afterwards, with the
 * price passing through payGold. Requests from the client and talkByItself share talk and moveOn,
 * so both follow the same limits and prices.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { TAVERN_NPC_TYPE as Guests } from "#core/enum/TavernEnum";
import {
	BUILTIN_TASK_TYPE,
	DISCOUNT_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	DRINK_PRICE,
	freeDrinks,
	freeSearches,
	GUEST_ACTIVITY,
	isSpecialGeneral,
	SEARCH_PRICE,
	talkPrice,
} from "#rules/tavernRules";
import { table } from "#sandbox/content/pack";
import type { NPCDialogRow } from "#static_data/Tables";
import { text } from "../../../content/activities/TAVERN.json";
import { Feature } from "../../Feature";
import { type Goods, goodsOf } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { discounted } from "../activities/discounts";
import { isDoubled } from "../activities/doubling";
import { keyedGoods } from "../activities/rewards";
import { roundOf } from "../activities/schedule";
import { knowsGeneral, offerGeneral } from "../generals/changes";
import type { Effect } from "../generals/influences";
import { membersOf } from "../generals/roster";
import { allot, pointsAsGoods } from "./tavernPoints";

export interface Guest {
	readonly npcId: number;
	readonly npcType: number;
}

const { TAVERN_MAX_GOD_VAL, TAVERN_SHOW_LV } = CommonConfig;
const SEATS = 7;
/**
 * Object keys are strings, so the city ids are turned into numbers to compare with the saved city.
 */
const CITIES = Object.keys(table("Types").TavernScene[0]?.Type ?? {}).map(
	Number,
);
/** What a search and a drink add to the immortal value. */
const IMMORTAL = { search: 10, drink: 25 };
const GENERAL_CHANCE = 0.3;
/**
 * Counted for each special general and kept from day to day in `progress`.
 */
const TALKS_TO_JOIN = 5;
/** `res` of a talk. */
const TALK = { done: 1, refused: 0 };

/**
 * Looked up by the guest's npcId.
 */
const activityGifts: Readonly<Record<number, { readonly reward: object }>> =
	text;

/** The tavern's guests, and what talks with them bring. */
export const tavern = new Feature("tavern", {
	// Lasts across days, while the counters and guests under `today` start anew.
	fresh: () => ({
		city: 1,
		immortal: 0,
		/** Talks with each special general. */
		progress: {} as Record<number, number>,
	}),
	today: () => ({
		talks: 0,
		searches: 0,
		drinks: 0,
		/** Drawn at the day's first visit. */
		guests: null as Guest[] | null,
		/** Who has been talked to since the guests came. */
		gone: [] as Guest[],
	}),
});

const rows = () => Object.values(table("NPCDialog").Dialog);
const guestOf = ({ ident, npcType }: NPCDialogRow) => ({
	npcId: ident,
	npcType,
});
/**
 * The type is compared as well, because guests of type GENERAL carry a general's id and the others
 * a row of the dialog table; the numbers alone could coincide.
 */
const isSame = (a: Guest) => (b: Guest) =>
	a.npcId === b.npcId && a.npcType === b.npcType;

function mayCome(role: Role, row: NPCDialogRow): boolean {
	const activity = GUEST_ACTIVITY[row.npcType];
	return (
		row.levelLimit <= role.level &&
		(!activity || roundOf(activity, role) !== undefined) &&
		!(row.generalLink && knowsGeneral(role, row.generalLink))
	);
}

/** Seats these guests, and draws the others. */
function seatGuests(role: Role, first: readonly Guest[] = []): Guest[] {
	const { dice } = role.game;
	const guests = [...first];
	// In about three of ten draws, one of the role's own generals takes a seat. The value is false
	// or undefined otherwise, and no seat is used.
	const visitor = dice.chance(GENERAL_CHANCE) && dice.pick(membersOf(role));
	if (visitor) guests.push({ npcId: visitor.id, npcType: Guests.GENERAL });
	const known = rows().filter((row) => mayCome(role, row));
	while (guests.length < SEATS) {
		// Guests already seated are left out of each draw, so nobody sits twice. When nobody is
		// left to draw, the loop stops with fewer than seven guests.
		const free = known.filter((row) => !guests.some(isSame(guestOf(row))));
		const row = dice.weighted(free, ({ getRate }) => getRate);
		if (!row) break;
		guests.push(guestOf(row));
	}
	// Guests and `gone` are replaced together: those who left the former round no longer count as
	// talked to.
	Object.assign(tavern.of(role), { guests, gone: [] });
	return guests;
}

/**
 * Null means not drawn yet, so this call may change the state. An empty list is kept as it is:
 * when all guests have been talked to, nobody new comes by himself.
 */
const guestsOf = (role: Role) => tavern.of(role).guests ?? seatGuests(role);

const hall = (role: Role) => ({
	immortal: tavern.of(role).immortal,
	npcInfos: guestsOf(role),
});

function usesOf(role: Role) {
	const { searches: search, drinks: drink } = tavern.of(role);
	return reply(P.S_2_C_TAVERN_FREE_EXPIRE_TIME, { search, drink });
}

function payGold(role: Role, price: number): boolean {
	return (
		role.level >= TAVERN_SHOW_LV &&
		role.payGold(discounted(role, price, DISCOUNT_TYPE.TAVERN))
	);
}

function changeGuests(role: Role, immortal: number): void {
	const state = tavern.of(role);
	// Anything above the maximum is lost: a drink at 10 below it adds only 10 of its 25.
	state.immortal = Math.min(TAVERN_MAX_GOD_VAL, state.immortal + immortal);
	seatGuests(role);
}

/** An activity writes points as goods of the kind `GENERAL`. */
function giftsOf(role: Role, { npcId, npcType }: Guest) {
	const row =
		npcType === Guests.GENERAL ? undefined : table("NPCDialog").Dialog[npcId];
	const listed = keyedGoods(
		(row && activityGifts[npcId]?.reward) ?? {},
		role,
		true,
	);
	// The doubling applies only to goods of the kind MILITARY that come from the guest's own row,
	// not to gifts of an activity.
	const merit = isDoubled(BUILTIN_TASK_TYPE.DOUBLE_GET) ? 2 : 1;
	const goods: Goods[] = [
		...goodsOf(row?.Reward ?? [], role.level).map((one) =>
			one.type === Kind.MILITARY ? { ...one, num: merit * one.num } : one,
		),
		...listed.filter(({ type }) => type !== Kind.GENERAL),
	];
	const points: Effect[] = [
		...(row?.Effect[0]?.Attr ?? []).map(({ effectType, effectValue }) => ({
			effectType,
			value: effectValue,
		})),
		...listed
			.filter(({ type }) => type === Kind.GENERAL)
			.map(({ id = 0, num }) => ({ effectType: id, value: num })),
	];
	// Goods and points stay apart because the points can also be given to a chosen general on
	// request.
	return { goods, points };
}

function courtSpecialGeneral(role: Role, npcId: number): void {
	const { progress } = tavern.of(role);
	const general = table("NPCDialog").Dialog[npcId]?.generalLink;
	// Counts the present talk: a role with four talks behind it reaches 5 here and the general is
	// offered.
	const talks = (progress[npcId] ?? 0) + 1;
	progress[npcId] = talks;
	// The general is offered only from the fifth talk on. If the offer fails, the count stays at 5
	// or more, so the next talk tries again.
	const joins =
		talks >= TALKS_TO_JOIN && !!general && offerGeneral(role, general);
	role.send(P.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE, { res: joins });
}

/** Returns what the guest gives; nothing when there is no talk. */
function talk(role: Role, guest: Guest): Goods[] | undefined {
	const state = tavern.of(role);
	const guests = guestsOf(role);
	// A run asks an activity's guest twice.
	if (!guests.some(isSame(guest)))
		return guest.npcType === Guests.BACK && state.gone.some(isSame(guest))
			? []
			: undefined;
	// The price depends on the talks already had today. A refusal here leaves guest, counters and
	// progress as they were.
	if (!payGold(role, talkPrice(state.talks))) return undefined;
	const { goods, points } = giftsOf(role, guest);
	const gifts = [...goods, ...points.flatMap(pointsAsGoods)];
	state.talks++;
	// The seat stays empty until guests are drawn anew.
	state.guests = guests.filter((other) => !isSame(guest)(other));
	// Remembered so that a repeated request for a guest of type BACK is answered as done, without
	// a second price or gift.
	state.gone.push(guest);
	role.gain(...gifts);
	if (isSpecialGeneral(guest.npcType)) courtSpecialGeneral(role, guest.npcId);
	role.did("talk in the tavern");
	return gifts;
}

/** Moves on to another city; false when that takes more gold than there is. */
function moveOn(role: Role): boolean {
	const state = tavern.of(role);
	// Whether the search is free must be settled before the counter rises below.
	if (!payGold(role, searchesFree(role) ? 0 : SEARCH_PRICE)) return false;
	const others = CITIES.filter((city) => city !== state.city);
	// The present city is left out of the draw; if there is no other, the role stays but still
	// gets new guests.
	state.city = role.game.dice.pick(others) ?? state.city;
	state.searches++;
	changeGuests(role, IMMORTAL.search);
	return true;
}

const searchesFree = (role: Role) =>
	tavern.of(role).searches < freeSearches(role.level);

export const hasFreeTalks = (role: Role): boolean =>
	role.level >= TAVERN_SHOW_LV && talkPrice(tavern.of(role).talks) === 0;

/**
 * Has the free talks that are left, with those guests first who are sought, and returns what they bring.
 * Looks for others as long as that is free too. With `pays`, talks with the sought ones also cost gold.
 */
export function talkByItself(
	role: Role,
	isSought: (guest: Guest) => boolean,
	pays: boolean,
): Goods[] {
	const gifts: Goods[] = [];
	// Each round uses up a free talk or a free search, and both are limited, so the loop ends.
	while (hasFreeTalks(role)) {
		const guests = guestsOf(role);
		const guest =
			guests.find(isSought) ??
			guests.find(({ npcType }) => npcType !== Guests.GENERAL);
		if (guest) gifts.push(...(talk(role, guest) ?? []));
		else if (!searchesFree(role) || !moveOn(role)) break;
	}
	// Goes over the guests seated when the free talks are done; those whom the gold does not cover
	// are refused and add nothing.
	for (const guest of pays ? guestsOf(role).filter(isSought) : [])
		gifts.push(...(talk(role, guest) ?? []));
	role.sendAll(usesOf(role));
	return gifts;
}

tavern.onArrival(usesOf);

tavern.on(P.C_2_S_TAVERN_LOAD_TAVERN_INFO, (role) => {
	// The talks with special generals are listed below for all of them, with 0 for those never
	// met.
	const { talks, city, progress } = tavern.of(role);
	return [
		usesOf(role),
		reply(P.S_2_C_TAVERN_LOAD_TAVERN_INFO, {
			...hall(role),
			talkCounts: talks,
			cityId: city,
			immNpcs: rows()
				.filter(({ npcType }) => isSpecialGeneral(npcType))
				.map(({ ident, generalLink }) => ({
					npcId: ident,
					recruitCount: progress[ident] ?? 0,
					isRecruited: knowsGeneral(role, generalLink),
				})),
		}),
	];
});

tavern.on(P.C_2_S_TAVERN_LOOK_FOR_OTHER_CITY, (role) => {
	// The answer has no result, so a refusal gets none: a run would ask again for ever.
	if (!moveOn(role)) return usesOf(role);
	const answer = { ...hall(role), cityId: tavern.of(role).city };
	return [usesOf(role), reply(P.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY, answer)];
});

tavern.on(P.C_2_S_TAVERN_INVITE_FOR_DRINK, (role) => {
	const state = tavern.of(role);
	const isFree = state.drinks < freeDrinks(role.level);
	if (!payGold(role, isFree ? 0 : DRINK_PRICE)) return usesOf(role);
	// Counted whether free or paid. A drink changes the guests but not the city.
	state.drinks++;
	changeGuests(role, IMMORTAL.drink);
	return [usesOf(role), reply(P.S_2_C_TAVERN_INVITE_FOR_DRINK, hall(role))];
});

tavern.on(P.C_2_S_TAVERN_REQUEST_IMMORTAL, (role) => {
	const state = tavern.of(role);
	const gods = rows().filter(({ npcType }) => npcType === Guests.GOD);
	const god = role.game.dice.pick(gods);
	// The value must be at its maximum, and a god must exist, before anything is spent.
	if (!god || state.immortal < TAVERN_MAX_GOD_VAL) return undefined;
	state.immortal = 0;
	// The god takes the first seat and the rest are drawn as usual, so the former guests leave.
	seatGuests(role, [guestOf(god)]);
	return reply(P.S_2_C_TAVERN_REQUEST_IMMORTAL, hall(role));
});

tavern.on(P.C_2_S_TAVERN_TALK_WITH_NPC, (role, { id: npcId, npcType }) => {
	// An empty list is truthy, so a repeated talk with a BACK guest reports done; only undefined
	// means refused.
	const isDone = talk(role, { npcId, npcType });
	return reply(P.S_2_C_TAVERN_TALK_WITH_NPC, {
		talkCounts: tavern.of(role).talks,
		res: isDone ? TALK.done : TALK.refused,
		npcId,
		npcType,
	});
});

tavern.on(P.C_2_S_TAVERN_ALLOCATE_POINTS, (role, request) => {
	const { generalId } = request;
	// Only the first of the guest's points is allotted; without any, or when allot gives 0, the
	// answer carries type 0.
	const [points] = giftsOf(role, request).points;
	const totalPoints = points ? allot(role, generalId, points) : 0;
	return reply(P.S_2_C_TAVERN_ALLOCATE_POINTS, {
		talkCounts: tavern.of(role).talks,
		addType: points && totalPoints ? points.effectType : 0,
		totalPoints,
		generalId,
	});
});

tavern.past((role) => {
	const state = tavern.of(role);
	state.immortal = 60;
	for (const [i, row] of rows()
		.filter(({ generalLink }) => generalLink)
		.entries())
		if (row.levelLimit <= role.level)
			state.progress[row.ident] = TALKS_TO_JOIN - 1 - i;
});

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"talk in the tavern": true;
	}
}
