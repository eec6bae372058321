/*
 * Keeps a role's horses, one for each bloodline, and moves them up through the steps of that
 * bloodline as they gain experience. Training has no timer: a horse stores the time up to which it
 * has been counted, and grow adds what has accrued since. Requests that depend on experience
 * therefore call grow before they check or change anything. Rushing and feeding pass their extra
 * experience through the same method, and inspiration speeds up the training of all horses for
 * some hours. The horses in turn feed effects and power to the role's generals.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ChatShowType } from "#core/enum/ChatEnum";
import { RED_POINT_TYPE } from "#core/enum/RoleEnum";
import {
	DISCOUNT_TYPE,
	EFFECT_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	commonHourExp,
	extraRushMinutes,
	FORAGE_EXP,
	fullExp,
	type Horse,
	horseForce,
	mayUnlockHorse,
	rushesADay,
	rushPrice,
	specialHourExp,
	starsOf,
	starValues,
} from "#rules/stableRules";
import { table } from "#sandbox/content/pack";
import type { HorsesRow } from "#static_data/Tables";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { discounted } from "../activities/discounts";
import { showInChat } from "../chat";
import { type Effect, influenceGenerals } from "../generals/influences";
import { sendPower } from "../generals/power";

const { HOUR } = CommonConfig;
/**
 * Server times count in seconds, so this is the length of one inspiration.
 */
const BUFF_SECONDS = 8 * HOUR;
/** The chance that a rush counts twice. */
const LUCK = 0.15;

/** A horse as the save file holds it. */
interface Kept {
	/**
	 * The row of the current step; it changes as the horse rises, while the bloodline under which
	 * the horse is kept stays the same.
	 */
	ident: number;
	/**
	 * Counted within the current step, not over the whole bloodline.
	 */
	exp: number;
	/** While it trains: the server time up to which `exp` is counted. Otherwise 0. */
	since: number;
}

/** Horses, their training by the clock, and what they give every general. */
export const stable = new Feature("stable", {
	fresh: () => ({
		/** By bloodline. */
		horses: {} as Record<number, Kept>,
		boughtPlaces: 0,
		rushes: 0,
		buff: { blood: 0, from: 0, to: 0 },
	}),
	today: () => ({ rushesToday: 0 }),
});

const rowOf = (ident: number): HorsesRow | undefined =>
	table("Horses").Horses[ident];

const stepOf = (blood: number, level: number) =>
	Object.values(table("Horses").Horses).find(
		(row) => row.blood === blood && row.level === level,
	);

const strengthOf = (blood: number) =>
	(table("HorseBlood").HorseBlood[blood]?.buffParam ?? 0) / 100;

const keptBy = (role: Role) => Object.values(stable.of(role).horses);

const horsesOf = (role: Role): Horse[] =>
	keptBy(role).flatMap(({ ident, exp }) => {
		const row = rowOf(ident);
		return row ? [{ row, exp }] : [];
	});

/** Only the last step of a bloodline stays full. */
function isFinished({ ident, exp }: Kept): boolean {
	const row = rowOf(ident);
	// A horse whose row does not exist counts as finished, so it is neither trained nor fed.
	return !row || exp >= fullExp(row);
}

const hourExp = (role: Role) =>
	commonHourExp(table("HorseTraining"), role.level) +
	specialHourExp(table("HorseTraining"), stable.of(role).rushes);

/** Counts the training up to now, adds `more`, and moves the horse through the steps that this fills. */
function grow(role: Role, horse: Kept, more = 0): void {
	const now = clock.serverUTCTime;
	if (horse.since) {
		const { blood, from, to } = stable.of(role).buff;
		// The overlap of the uncounted training time with the inspiration; negative when the two
		// do not meet, hence the 0 below. Example: two hours of training, the last one inspired
		// with a factor of 1.5, give half an hour of bonus and count as 2.5 hours.
		const inspired = Math.min(now, to) - Math.max(horse.since, from);
		const bonus = Math.max(0, inspired) * (strengthOf(blood) - 1);
		horse.exp += Math.floor(
			((now - horse.since + bonus) * hourExp(role)) / HOUR,
		);
		// Moved up to now so that the same time is not counted twice. A second call at the same
		// moment adds only `more`.
		horse.since = now;
	}
	horse.exp += more;
	let row = rowOf(horse.ident);
	// One gain may fill several steps. With 250 experience and steps of 100 and 120, the horse
	// passes the first with 150 left and the second with 30 left. Without a next step the
	// experience is cut to exactly full, the row becomes undefined and the loop ends.
	while (row && horse.exp >= fullExp(row)) {
		const next = stepOf(row.blood, row.level + 1);
		horse.exp = next ? horse.exp - fullExp(row) : fullExp(row);
		horse.ident = next?.ident ?? horse.ident;
		row = next;
	}
	sendPower(role);
}

const infoOf = ({ ident, exp, since }: Kept) => ({
	ident,
	exp,
	isTrain: since > 0,
});

const singleInfo = (horse: Kept) =>
	reply(P.S_2_C_HORSE_SINGLE_INFO, { horseInfo: infoOf(horse) });

function buffOf(role: Role) {
	const { blood, to } = stable.of(role).buff;
	return reply(P.S_2_C_HORSE_INSPIRE, { effectId: blood, effectTime: to });
}

const hasFreePlace = (role: Role): boolean =>
	keptBy(role).filter(({ since }) => since).length <=
	stable.of(role).boughtPlaces;

/** Marks the way to the stable while a place is free and a horse could train there. */
function idleMark(role: Role): Reply {
	const waits = keptBy(role).some(
		(horse) => !horse.since && !isFinished(horse),
	);
	return reply(P.S_2_C_PROMPT_POINT_UPDATE, {
		promptType: RED_POINT_TYPE.STABLE,
		value: Number(waits && hasFreePlace(role)),
	});
}

stable.onArrival(idleMark);

/** Takes one of the day's rushes and its price, if the role has both. */
function payRush(role: Role): boolean {
	const state = stable.of(role);
	const price = discounted(
		role,
		rushPrice(table("HorseTraining"), state.rushesToday + 1),
		DISCOUNT_TYPE.HORSE_INTERACT,
	);
	// The daily limit is tested first, so no gold is taken once it is reached. Inspiring pays
	// through this method too and uses up one of the same rushes.
	const isPaid =
		state.rushesToday < rushesADay(role.saved.vip) && role.payGold(price);
	if (isPaid) state.rushesToday++;
	return isPaid;
}

stable.on(P.C_2_S_HORSE_INFO, (role) => {
	const state = stable.of(role);
	// Brings every horse up to date before its values are read for the answer.
	for (const horse of keptBy(role)) grow(role, horse);
	const info = reply(P.S_2_C_HORSE_INFO, {
		rushTrainNum: state.rushesToday,
		rushTotalNum: state.rushes,
		trainNum: state.boughtPlaces,
		achSorce: 0,
		forageNum: role.amount(Kind.FORAGE),
		lowForageNum: role.amount(Kind.LOW_FORAGE),
		horseInfos: keptBy(role).map(infoOf),
	});
	return state.buff.to > clock.serverUTCTime ? [info, buffOf(role)] : info;
});

stable.on(P.C_2_S_HORSE_UNLOCK, (role, { ident }) => {
	const { horses } = stable.of(role);
	const row = rowOf(ident);
	// Only the first step of a bloodline can be unlocked, and only once; an unknown ident fails
	// the same test, as its level is undefined.
	if (row?.level !== 1 || horses[row.blood]) return undefined;
	if (!mayUnlockHorse(row, role.level, horsesOf(role), rowOf)) return undefined;
	horses[row.blood] = { ident, exp: 0, since: 0 };
	sendPower(role);
	return [reply(P.S_2_C_HORSE_UNLOCK, { ident }), idleMark(role)];
});

stable.on(P.C_2_S_HORSE_TRAIN, (role, { blood }) => {
	const horse = stable.of(role).horses[blood];
	if (!horse) return undefined;
	// Must come before `since` is changed, or the time trained up to now would be lost.
	grow(role, horse);
	const starts = !horse.since && hasFreePlace(role) && !isFinished(horse);
	// The request is a switch: a training horse stops, an idle one starts if it may. A horse that
	// became full while training keeps its place until this request stops it.
	horse.since = starts ? clock.serverUTCTime : 0;
	if (starts) role.did("train a horse");
	return [
		singleInfo(horse),
		reply(P.S_2_C_HORSE_TRAIN, { blood, isTrain: starts }),
		idleMark(role),
	];
});

stable.on(P.C_2_S_HORSE_TRAIN_RUSH, (role, { blood }) => {
	const state = stable.of(role);
	const horse = state.horses[blood];
	if (!horse) return undefined;
	grow(role, horse);
	// The first count may have just finished the horse, so this is tested after it. Payment is
	// tried last, when nothing else can refuse the rush.
	if (!horse.since || isFinished(horse) || !payRush(role))
		return singleInfo(horse);
	const rules = table("HorseTraining");
	const minutes = rules.rushMins + extraRushMinutes(rules, state.rushes);
	const rate = role.game.dice.chance(LUCK) ? 2 : 1;
	// At 600 experience an hour, a rush of 30 minutes brings 300, or 600 with luck. Rate and
	// minutes are worked out before this rush is added to the total.
	grow(role, horse, rate * Math.floor((hourExp(role) * minutes) / 60));
	state.rushes++;
	role.did("rush a horse");
	return reply(P.S_2_C_HORSE_TRAIN_RUSH, {
		ident: horse.ident,
		blood,
		exp: horse.exp,
		rushTrainNum: state.rushesToday,
		rushTotalNum: state.rushes,
		rate,
	});
});

// Both kinds of forage follow the same steps and differ only in their messages and in the
// experience for each unit.
for (const [type, request, answer] of [
	[Kind.FORAGE, P.C_2_S_HORSE_FEED_FORAGE, P.S_2_C_HORSE_FEED_FORAGE],
	[
		Kind.LOW_FORAGE,
		P.C_2_S_HORSE_FEED_LOW_FORAGE,
		P.S_2_C_HORSE_FEED_LOW_FORAGE,
	],
] as const)
	stable.on(request, (role, { blood, num }) => {
		const horse = stable.of(role).horses[blood];
		if (!horse) return undefined;
		grow(role, horse);
		if (isFinished(horse) || !role.pay({ type, num })) return singleInfo(horse);
		grow(role, horse, num * FORAGE_EXP[type]);
		role.did("feed a horse", num);
		const { ident, exp } = horse;
		return reply(answer, { num: role.amount(type), ident, blood, exp });
	});

stable.on(P.C_2_S_HORSE_BUY_TRAIN_NUM, (role) => {
	const state = stable.of(role);
	// Indexed by the places bought so far, giving the level needed and the gold. Past the end of
	// the list both are undefined and the request is dropped.
	const [level, num] =
		CommonConfig.HORSE_POSITION_TO_BUY[state.boughtPlaces] ?? [];
	if (!level || !num || role.level < level) return undefined;
	if (!role.payGold(num)) return undefined;
	state.boughtPlaces++;
	return [
		reply(P.S_2_C_HORSE_BUY_TRAIN_NUM, { trainNum: state.boughtPlaces }),
		idleMark(role),
	];
});

stable.on(P.C_2_S_HORSE_INSPIRE, (role, { blood }) => {
	const state = stable.of(role);
	const horse = state.horses[blood];
	const now = clock.serverUTCTime;
	// A running inspiration can be replaced by an equal or stronger one, not by a weaker one. With
	// none running, the factor must be at least 1.
	const least = state.buff.to > now ? strengthOf(state.buff.blood) : 1;
	if (!horse || !isFinished(horse) || strengthOf(blood) < least)
		return undefined;
	if (!payRush(role)) return undefined;
	// What the former inspiration has brought is counted before it is replaced.
	for (const other of keptBy(role)) grow(role, other);
	// Starts a full eight hours from now; what was left of the former inspiration is not added.
	state.buff = { blood, from: now, to: now + BUFF_SECONDS };
	return [...keptBy(role).map(singleInfo), buffOf(role)];
});

stable.on(P.C_2_S_SHOW_HORSE, (role, { type1, itemId }) => {
	const horse = horsesOf(role).find(({ row }) => row.ident === itemId);
	if (!horse) return undefined;
	const { name, level } = horse.row;
	const fields = [ChatShowType.HORSE, itemId, starsOf(horse)];
	return showInChat(role, type1, { name, qualityType: level }, fields);
});

/** For each bloodline: the step that a role with a past has reached, and the share of it. */
const VETERAN_HORSES = [
	[3, 0.9],
	[2, 0.4],
] as const;
const ELDER_HORSES = [
	[4, 0.7],
	[5, 1],
	[5, 1],
	[4, 0.5],
	[3, 0.8],
	[2, 0.3],
] as const;

stable.past((role) => {
	const state = stable.of(role);
	const isElder = role.level >= 300;
	for (const [i, [level, share]] of (isElder
		? ELDER_HORSES
		: VETERAN_HORSES
	).entries()) {
		// The position in the list gives the bloodline: a veteran's first horse stands at level 3
		// with 90 percent, the second at level 2 with 40 percent.
		const row = stepOf(i + 1, level);
		// Only an elder's first horse is already training, counted from now.
		const since = isElder && i === 0 ? clock.serverUTCTime : 0;
		if (row)
			state.horses[row.blood] = {
				ident: row.ident,
				exp: Math.floor(fullExp(row) * share),
				since,
			};
	}
	// A role of level 300 starts with 37 rushes, 10 forage and 300 low forage.
	state.rushes = Math.floor(role.level / 8);
	role.gain(
		{ type: Kind.FORAGE, num: Math.floor(role.level / 30) },
		{ type: Kind.LOW_FORAGE, num: role.level },
	);
});

function effectsOf(horse: Horse): Effect[] {
	const { generalAttr, generalRateAttr } = horse.row;
	return [
		...Object.entries({ ...generalAttr, ...generalRateAttr }).map(
			([type, value]) => ({ effectType: Number(type), value }),
		),
		...starValues(horse.row, starsOf(horse)).map((value, i) => ({
			effectType: EFFECT_TYPE.PHYSICS_ATTACK + i,
			value,
		})),
	];
}

influenceGenerals("horses", {
	source: "horse",
	forAll: (role) => horsesOf(role).flatMap(effectsOf),
	power: (role) => ({ horses: horseForce(horsesOf(role)) }),
});

declare module "#sandbox/server/deeds" {
	interface Deeds {
		"rush a horse": true;
	}
}
