/*
 * Works out the power of single generals and of the whole role, and tells the client when it has
 * changed. The influences' gains are merged once for a role and then combined with each general's
 * record and sworn effects. `powerRecord` remembers the text of the record it built last, and
 * `sendPower` compares against that text after a delay.
 */
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { generalPower, type PowerGains } from "#utils/GeneralPower";
import { sum } from "#utils/sum";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { swornEffects } from "./bonds";
import { influences } from "./influences";
import type { Member } from "./Member";
import { lineUp, membersOf } from "./roster";
import { recordOf, recordsOf, sumOf } from "./values";

/** The record sets the client's total without showing the change, so it waits until the client has worked that out. */
const POWER_DELAY = 2500;

/**
 * One object stands for four gains, so a feature's gain has to replace it whole and not write into
 * it.
 */
const NOTHING = { forceValue: 0, forceRate: 0 };
const NO_GAINS: Omit<PowerGains, "level"> = {
	confidants: NOTHING,
	medals: NOTHING,
	technologies: NOTHING,
	books: NOTHING,
	souls: 0,
	horses: {
		horse_general_attr: 0,
		horse_eq_attr: 0,
		horse_ext_attr: 0,
		horse_rate_attr: 0,
	},
	officerRate: 0,
	citySkinRate: 0,
	appointmentRate: 0,
};

/**
 * The merge is shallow: if two influences give the same field, the later one replaces the earlier
 * and nothing is added up. The spread keeps `NO_GAINS` itself unchanged.
 */
const gainsOf = (role: Role): PowerGains =>
	Object.assign(
		{ ...NO_GAINS, level: role.level },
		...influences().map(({ power }) => power?.(role)),
	);

export function powerOfGeneral(
	role: Role,
	member: Member,
	gains = gainsOf(role),
	record = recordOf(role, member),
): number {
	const sworn = swornEffects(role, member);
	// Hides the imported `sum`: in this function it gives the total for one effect type.
	const sum = sumOf(sworn);
	// Two effects of one type end in a single entry, which already holds their total.
	const sworn_addon = new Map(
		sworn.map(({ effectType }) => [effectType, sum(effectType)]),
	);
	return generalPower({ ...record, sworn_addon }, gains);
}

/** The power of those who fight, together. */
export function powerOf(role: Role): number {
	// Passed on to each general, so that the influences aren't asked again for every one.
	const gains = gainsOf(role);
	const fighters = lineUp(role).map(({ member }) => member);
	return sum(recordsOf(role, fighters), ([member, record]) =>
		powerOfGeneral(role, member, gains, record),
	);
}

const sent = new WeakMap<Role, string>();
/**
 * At most one pending check for each role.
 */
const waiting = new WeakMap<Role, Timer>();

/** The role's power with all its parts. */
export function powerRecord(
	role: Role,
	records = recordsOf(role, membersOf(role)),
): Reply {
	const gains = gainsOf(role);
	const { confidants, medals, technologies, books, horses } = gains;
	const horse = sumOf(
		influences().flatMap(({ source, forAll }) =>
			source === "horse" ? (forAll?.(role) ?? []) : [],
		),
	);
	const powers = new Map(
		Array.from(records, ([member, record]) => [
			member,
			powerOfGeneral(role, member, gains, record),
		]),
	);
	// The total counts only those in the line-up, while `generalPowerInfos` lists everyone in
	// `records`. The lookup goes by member object, not by id.
	const record = reply(P.S_2_C_RANK_POWER_ATTRI_INFO, {
		allPowerVal: sum(lineUp(role), ({ member }) => powers.get(member)),
		medalVal: medals.forceValue,
		confidantVal: confidants.forceValue,
		generalSoulVal: gains.souls,
		horseLeaderAttr: horse(EFFECT_TYPE.LEADER),
		horseAttackAttr: horse(EFFECT_TYPE.ATTACK),
		horseMentalityAttr: horse(EFFECT_TYPE.MENTAL),
		horseEqAttr: horses.horse_eq_attr,
		horseExAttr: horses.horse_ext_attr,
		techValue: technologies.forceValue,
		bookVal: books.forceValue,
		medalRate: medals.forceRate,
		techRate: technologies.forceRate,
		wifeRate: confidants.forceRate,
		officialRate: gains.officerRate,
		horseRateAttr: horses.horse_rate_attr,
		houseRate: gains.citySkinRate,
		bookRate: books.forceRate,
		generalPowerInfos: Array.from(powers, ([member, value]) => ({
			generalId: member.id,
			value,
		})),
	});
	// From here on the record counts as known to the client, so whoever asks for it should also
	// send it.
	sent.set(role, JSON.stringify(record.values));
	return record;
}

/** Sends the power record in a moment, if it has changed by then. */
export function sendPower(role: Role): void {
	// Each call starts the delay anew, so a burst of changes ends in one check, 2.5 seconds after
	// the last of them.
	waiting.get(role)?.cancel();
	waiting.set(
		role,
		clock.after(POWER_DELAY, () => {
			// Has to be read first, because `powerRecord` overwrites it.
			const before = sent.get(role);
			const record = powerRecord(role);
			if (sent.get(role) !== before) role.sendAll(record);
		}),
	);
}
