/*
 * Keeps the seals that a role owns, the position of each and its level, and turns the worn ones
 * into effects for all generals of the role. The handlers check a request first, take the payment
 * next and change the saved state last, so a failed payment leaves the seals as they were. Seals
 * come in by purchase, through a counted deed, or by combining two ordinary ones into a senior
 * one. What is worn is read back by effectsOfSeals, which serves both the generals' effects and
 * the power formula.
 */
import { POINTS, SHARES } from "#cache/role/effects";
import { ChatShowType } from "#core/enum/ChatEnum";
import {
	EFFECT_TYPE,
	REWARD_GOODS_TYPE as Kind,
	QUALITY_TYPE,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	amuletsFor,
	FIRST_SEAL_POSITIONS,
	isAtSealGate,
	isSeniorSeal,
	nextSealPosition,
	SEAL_COMBINE_INSIGNIA,
	SEAL_OPTION_GOLD,
	type SealEffect,
	SPARE,
	sealPrice,
	sealRefund,
	seniorEffects,
	UNOWNED,
} from "#rules/sealRules";
import { table } from "#sandbox/content/pack";
import type { Deed } from "../../deeds";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { dayOf } from "../activities/schedule";
import { hasWon } from "../campaigns/progress";
import { showInChat } from "../chat";
import { sendGenerals } from "../generals/changes";
import { influenceGenerals } from "../generals/influences";
import { sendPower } from "../generals/power";
import { membersOf } from "../generals/roster";
import { sumOf } from "../generals/values";

const DEMOTION_PAUSE = 600;
const SEALS_TASK = 25;
/** Hard versions of the campaigns have higher ids. */
const LAST_CAMPAIGN = 43;

/**
 * Worn while `pos` is above SPARE; the handlers see to it that a position holds one seal at most.
 */
interface Owned {
	pos: number;
	level: number;
}

/** The seals that a role wears for all its generals. A refusal gets no answer, except that of a purchase. */
export const seals = new Feature("seals", {
	fresh: () => ({
		/** By id; an ordinary seal has level 0. */
		owned: {} as Record<number, Owned>,
		/** Seals that their condition has brought already. */
		earned: [] as number[],
		positions: FIRST_SEAL_POSITIONS,
		demotionTime: 0,
	}),
});

/** Conditions that count a deed, by their type. */
const DEEDS = new Map<number, Deed>([
	[1, "win a fight"],
	[2, "strengthen"],
	[5, "climb the tower"],
	[8, "win in the arena"],
	[9, "harvest"],
]);

/**
 * Conditions that are worked out from the role's present state. No deed announces them, so their
 * seals are not handed out by the loop over DEEDS; progress lowers or decides the price at a
 * purchase instead.
 */
const STANDINGS: Readonly<Record<number, (role: Role) => number>> = {
	3: (role) =>
		Array.from({ length: LAST_CAMPAIGN }, (_, i) => i + 1).filter((id) =>
			hasWon(role, id),
		).length,
	4: (role) => membersOf(role).length,
	// The day of creation counts as the first: a role created on day 100 stands at 3 on day 102.
	6: (role) => 1 + dayOf(clock.serverUTCTime) - dayOf(role.saved.createTime),
};

const plainRows = () => Object.values(table("Medal").Medal);
type PlainRow = ReturnType<typeof plainRows>[number];

/**
 * Looks at the first condition of the row alone. A type that is in neither DEEDS nor STANDINGS
 * counts as no progress.
 */
function progressOf(role: Role, row: PlainRow): number {
	const type = row.Condition[0]?.type ?? 0;
	const deed = DEEDS.get(type);
	return deed ? role.count(deed) : (STANDINGS[type]?.(role) ?? 0);
}

const ownedBy = (role: Role) =>
	Object.entries(seals.of(role).owned).map(([id, seal]) => ({
		medalId: Number(id),
		...seal,
	}));

/**
 * Ordinary seals are all listed, owned or not, because the client needs their progress; senior
 * ones appear just when they are owned.
 */
function listOf(role: Role): Reply {
	const { owned, positions, demotionTime } = seals.of(role);
	return reply(P.S_2_C_MEDAL_INFO, {
		num: positions,
		cd_time: demotionTime,
		medalInfo: plainRows().map((row) => ({
			medalId: row.ident,
			pos: owned[row.ident]?.pos ?? UNOWNED,
			count: progressOf(role, row),
		})),
		new_medal_info: ownedBy(role).filter(({ medalId }) =>
			isSeniorSeal(medalId),
		),
	});
}

/** After a change of what is worn: the soldiers of every general and the power follow. */
function changed(role: Role, answer: Reply): Reply[] {
	sendGenerals(role, ...membersOf(role));
	return [answer, listOf(role)];
}

seals.on(P.C_2_S_MEDAL_INFO, listOf);

seals.on(P.C_2_S_BUY_MEDAL_POS, (role) => {
	const state = seals.of(role);
	const terms = nextSealPosition(state.positions);
	// The payment stands last, so that gold is taken after the other checks have passed.
	if (!terms || role.level < terms.level || !role.payGold(terms.gold))
		return undefined;
	// The number is raised while the first reply is built, and listOf then reads the new one; the
	// other way round the list would still show the old number.
	return [
		reply(P.S_2_C_BUY_MEDAL_POS, { maxNum: ++state.positions }),
		listOf(role),
	];
});

seals.on(P.C_2_S_BUY_MEDAL, (role, { medal_id }) => {
	const { owned } = seals.of(role);
	const row = table("Medal").Medal[medal_id];
	// The price depends on the progress made so far. The short circuit keeps an unknown, owned or
	// too high seal from being paid for.
	const isBought =
		!!row &&
		!owned[medal_id] &&
		role.level >= row.level &&
		role.payGold(sealPrice(row, progressOf(role, row)));
	if (isBought) owned[medal_id] = { pos: SPARE, level: 0 };
	return reply(P.S_2_C_BUY_MEDAL, { medal_id, ret: Number(isBought) });
});

seals.on(P.C_2_S_MEDAL_HANDLE, (role, { medalId, pos }) => {
	const { owned, positions } = seals.of(role);
	const seal = owned[medalId];
	// SPARE itself is allowed as a position and takes the seal off.
	if (!seal || pos < SPARE || pos > positions) return undefined;
	// Empties the position before the seal moves in. Should the seal be there already, it is made
	// spare too and put back by the assignment below, so the order matters.
	for (const other of Object.values(owned))
		if (other.pos === pos) other.pos = SPARE;
	seal.pos = pos;
	return changed(role, reply(P.S_2_C_MEDAL_HANDLE, { medalId, pos }));
});

seals.on(P.C_2_S_MEDAL_COMBINE, (role, { medal_id1, medal_id2 }) => {
	const { owned } = seals.of(role);
	// The two ids must come in the order of the row; a swapped pair doesn't match it.
	const row = Object.values(table("SeniorMedal").SeniorMedal).find(
		({ mm1, mm2 }) => mm1 === medal_id1 && mm2 === medal_id2,
	);
	// A role that has the senior seal already is refused, or its level would be overwritten with
	// 1.
	if (!row || owned[row.ident] || !owned[medal_id1] || !owned[medal_id2])
		return undefined;
	if (!role.pay({ type: Kind.ARMYSOUL, num: SEAL_COMBINE_INSIGNIA }))
		return undefined;
	delete owned[medal_id1];
	delete owned[medal_id2];
	// The positions of the two parts become free, and the new seal has to be put on by a separate
	// request.
	owned[row.ident] = { pos: SPARE, level: 1 };
	return changed(
		role,
		reply(P.S_2_C_MEDAL_COMBINE, {
			del_medal_id1: medal_id1,
			del_medal_id2: medal_id2,
			new_medal_id: row.ident,
		}),
	);
});

seals.on(P.C_2_S_MEDAL_INTENSIFY, (role, { medal_id, with_golden }) => {
	const seal = seals.of(role).owned[medal_id];
	// Row 0 is the step from level 1 to level 2. An ordinary seal has level 0, asks for row -1 and
	// is refused when there is none.
	const step = seal && table("JunYinEXP").JunYinEXP[seal.level - 1];
	if (!seal || !step || isAtSealGate(seal.level, role.level)) return undefined;
	const isPaid = role.pay(
		{ type: Kind.ARMYSOUL, num: Math.trunc(step.exp) },
		{ type: Kind.TIGER_AMULET, num: amuletsFor(seal.level) },
		{ type: Kind.GOLD, num: with_golden ? SEAL_OPTION_GOLD : 0 },
	);
	if (!isPaid) return undefined;
	// Gold brings part of the price back after the payment, so the full insignia must be at hand
	// even with gold.
	if (with_golden) role.gain({ type: Kind.ARMYSOUL, num: step.retrn });
	seal.level++;
	sendPower(role);
	return reply(P.S_2_C_MEDAL_INTENSIFY, { medal_id, level: seal.level });
});

seals.on(P.C_2_S_MEDAL_REBUILD, (role, { medal_id }) => {
	const state = seals.of(role);
	const seal = state.owned[medal_id];
	// Level 1 is the lowest of a senior seal and has nothing to give back; ordinary seals at level
	// 0 are turned away here as well.
	if (!seal || seal.level <= 1 || clock.serverUTCTime < state.demotionTime)
		return undefined;
	// Must be worked out before the level is reset below, as the refund follows from the level
	// reached.
	const { insignia, amulets } = sealRefund(
		seal.level,
		table("JunYinEXP").JunYinEXP,
	);
	role.gain(
		{ type: Kind.ARMYSOUL, num: insignia },
		{ type: Kind.TIGER_AMULET, num: amulets },
	);
	seal.level = 1;
	// One time for the whole role: demoting one seal holds back the demotion of the others too.
	state.demotionTime = clock.serverUTCTime + DEMOTION_PAUSE;
	return changed(
		role,
		reply(P.S_2_C_MEDAL_REBUILD, {
			medal_id,
			level: 1,
			num: insignia,
			tigerAmulet: amulets,
			cd_time: state.demotionTime,
		}),
	);
});

seals.on(P.C_2_S_SHOW_MEDAL, (role, { type1, itemId }) => {
	const seal = seals.of(role).owned[itemId];
	const row =
		table("SeniorMedal").SeniorMedal[itemId] ?? table("Medal").Medal[itemId];
	if (!seal || !row) return undefined;
	const qualityType = isSeniorSeal(itemId)
		? QUALITY_TYPE.QUALITY_7
		: QUALITY_TYPE.QUALITY_3;
	return showInChat(role, type1, { name: row.name, qualityType }, [
		ChatShowType.MEDAL,
		itemId,
		seal.level,
	]);
});

for (const [type, deed] of DEEDS)
	seals.onDeed(deed, (role) => {
		const { owned, earned } = seals.of(role);
		// Finds one seal at most for each deed; if two are due, the second waits for the next deed
		// of that type. The check of `earned` matters after a combination, which removes a seal
		// from `owned`: without it, the next deed would bring the same seal again.
		const row = plainRows().find(
			({ ident, level, Condition: [condition] }) =>
				condition?.type === type &&
				role.count(deed) >= condition.count &&
				role.level >= level &&
				!owned[ident] &&
				!earned.includes(ident),
		);
		if (!row) return undefined;
		// It arrives spare and so changes no general; the new list is enough.
		owned[row.ident] = { pos: SPARE, level: 0 };
		earned.push(row.ident);
		return [reply(P.S_2_C_MEDAL_GET, { medalId: row.ident }), listOf(role)];
	});

// Counts what is owned now, worn or not, so combining two seals into one lowers the number by one.
seals.measure(SEALS_TASK, (role) => ownedBy(role).length);

/** What the worn seals give. The power formula leaves the bonuses of tenth levels out. */
function effectsOfSeals(role: Role, hasBonus: boolean): SealEffect[] {
	return ownedBy(role)
		.filter(({ pos }) => pos > SPARE)
		.flatMap(({ medalId, level }): readonly SealEffect[] => {
			// The senior table decides which kind an id is. An id that neither table knows adds
			// nothing.
			const senior = table("SeniorMedal").SeniorMedal[medalId];
			return senior
				? seniorEffects(senior, level, hasBonus ? level : 0)
				: (table("Medal").Medal[medalId]?.Effects[0]?.Effect ?? []);
		});
}

// The conversion turns a share of 0.05 into 5 on a copy. The effects of ordinary seals come
// straight from the content table, and changing them in place would multiply them again at every
// call.
influenceGenerals("seals", {
	source: "seals",
	// Seals write less damage as a share, fights count it in hundredths.
	forAll: (role) =>
		effectsOfSeals(role, true).map((effect) =>
			effect.effectType === EFFECT_TYPE.REDUCTION_PERCENT
				? { ...effect, value: 100 * effect.value }
				: effect,
		),
	power: (role) => {
		// Flat points and shares are summed apart, since the power formula takes them as two
		// separate values.
		const sum = sumOf(effectsOfSeals(role, false));
		return {
			medals: { forceValue: sum(...POINTS), forceRate: sum(...SHARES) },
		};
	},
});

seals.past((role) => {
	const state = seals.of(role);
	const isElder = role.level >= 300;
	// Seals whose price has fallen to 0 count as earned, so that later deeds don't hand them out
	// again.
	state.earned = plainRows()
		.filter((row) => sealPrice(row, progressOf(role, row)) === 0)
		.map(({ ident }) => ident);
	state.owned = isElder
		? {
				1001: { pos: 1, level: 128 },
				1009: { pos: 2, level: 96 },
				1010: { pos: 3, level: 60 },
				1012: { pos: 0, level: 209 },
				21: { pos: 4, level: 0 },
				14: { pos: 5, level: 0 },
				13: { pos: 6, level: 0 },
				2: { pos: 0, level: 0 },
				8: { pos: 0, level: 0 },
				3: { pos: 0, level: 0 },
			}
		: {
				1: { pos: 1, level: 0 },
				2: { pos: 2, level: 0 },
				7: { pos: 0, level: 0 },
			};
	// The worn seals above fill positions 1 to 6, which leaves the seventh empty.
	if (isElder) state.positions = 7;
	// Level 300 gives 300 * 200 = 60000 insignia, level 100 gives 100 * 20 = 2000.
	role.gain(
		{ type: Kind.ARMYSOUL, num: role.level * (isElder ? 200 : 20) },
		{ type: Kind.TIGER_AMULET, num: isElder ? 4 : 0 },
	);
});
