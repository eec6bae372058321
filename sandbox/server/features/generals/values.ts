/*
 * Reckons a general's numbers from his table row, skin, level, reincarnations and the effects that
 * the registered influences give. Effects come in three groups: `values` belong to his own record,
 * `inFight` counts in fights, and `forAll` is the same for every general of the role. `recordOf`
 * builds the full record for the client, `recordsOf` does so for several with one shared reckoning
 * of `forAll`, and `compositionsOf` splits the three attributes by source. Results are not stored,
 * so each call reflects the role's present state.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { EFFECT_TYPE, SOLDIER_LEVEL } from "#core/enum/TypeEnum";
import { GeneralInfo } from "#network/protocol/general";
import {
	FIRST_REINCARNATION,
	LEVELS_A_REINCARNATION,
} from "#rules/generalRules";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import type { Role } from "../../Role";
import {
	type Effect,
	type GeneralRecord,
	influences,
	SOURCES,
} from "./influences";
import { generalRow, type Member, occupationOf, soldierRow } from "./Member";

/**
 * Gives each field of the message a 0, so that `recordOf` has to set just the fields it knows.
 */
const BLANK = Object.fromEntries(
	GeneralInfo.fields.map((field) => [field, 0]),
) as unknown as GeneralRecord;

/** Leadership, strength and intellect: their effect, and their names in the tables and in the record. */
const ATTRIBUTES = [
	[EFFECT_TYPE.LEADER, "leader", "tavern_add_leader"],
	[EFFECT_TYPE.ATTACK, "strength", "tavern_add_attack"],
	[EFFECT_TYPE.MENTAL, "intellect", "tavern_add_mentality"],
] as const;

/** Adds effects up; the result answers for any types together. */
export function sumOf(effects: readonly Effect[]) {
	// Effects of one type are added when the map is built, and the types asked for are added on
	// each call. With 10 and 5 for one type and 3 for another, asking for both gives 18.
	const sums = new Map<number, number>();
	for (const { effectType, value } of effects)
		sums.set(effectType, (sums.get(effectType) ?? 0) + value);
	return (...types: number[]) => sum(types, (type) => sums.get(type));
}

/** What his record tells. */
export const effectsOf = (role: Role, member: Member): Effect[] =>
	influences().flatMap(({ values }) => values?.(role, member) ?? []);

/**
 * Takes no member, which is why one result can serve a whole list of generals.
 */
export const effectsForAll = (role: Role): Effect[] =>
	influences().flatMap(({ forAll }) => forAll?.(role) ?? []);

/** What counts in fights besides. Who asks for several generals reckons once what all of them get. */
export const effectsInFight = (
	role: Role,
	member: Member,
	forAll = effectsForAll(role),
): Effect[] => [
	...forAll,
	...influences().flatMap(({ inFight }) => inFight?.(role, member) ?? []),
];

/** An attribute by level and skin, and what reincarnations have added. */
function grown(member: Member, name: (typeof ATTRIBUTES)[number][1]) {
	const row = generalRow(member.id);
	const skin = table("GeneralSkin").GeneralSkin[member.skin];
	const increase = row[`${name}Increase`];
	// Level 1 adds no growth. With 90 from the row, 10 from the skin, increases of 1.5 and 0.5 and
	// level 21, the base is 100 + 2 * 20 = 140. Reincarnations use the row's increase alone,
	// rounded down before multiplying: two of them add 2 * 1 = 2.
	const growth = increase + (skin?.[`${name}Increase`] ?? 0);
	return {
		base: Math.floor(
			row[name] + (skin?.[name] ?? 0) + growth * (member.level - 1),
		),
		reborn: member.reincarnations * Math.floor(increase),
	};
}

/**
 * The level required rises by `LEVELS_A_REINCARNATION` with each reincarnation done, starting from
 * `FIRST_REINCARNATION` at none.
 */
export const nextReincarnation = ({ reincarnations }: Member) =>
	FIRST_REINCARNATION + LEVELS_A_REINCARNATION * reincarnations;

/** The skill that he uses: a child has chosen its own, and a skin can change it. */
export const skillOf = (
	role: Role,
	member: Member,
	record = recordOf(role, member),
): number =>
	table("GeneralSkin").GeneralSkin[member.skin]?.skillID || record.skill_id;

/** What the client is told of a general. */
export function recordOf(
	role: Role,
	member: Member,
	forAll?: Effect[],
): GeneralRecord {
	const { id, level, pair, rebuilt } = member;
	const row = generalRow(id);
	// Just his own `values` go in here. Effects for fights and for all generals stay out of the
	// attributes and the attack and defense points.
	const added = sumOf(effectsOf(role, member));
	// Rounds down after adding, so 1.5 and 1.5 make 3 and not 2.
	const points = (...types: number[]) => Math.floor(added(...types));
	const [leader = 0, attack = 0, mental = 0] = ATTRIBUTES.map(
		([type, name]) => {
			const { base, reborn } = grown(member, name);
			return base + reborn + points(type);
		},
	);
	// Fields that the influences set themselves. Where two set the same field the later one wins,
	// and an influence without a record adds nothing.
	const kept: Partial<GeneralRecord> = Object.assign(
		{},
		...influences().map((one) => one.record?.(role, member)),
	);
	// Unlike the attributes, the soldiers also count the effects in fights and for all. An
	// undefined `forAll` makes `effectsInFight` gather those itself. The occupation's increase is
	// multiplied by the full level: 500 from the row and 10 a level make 700 at level 20, before
	// the rest is added.
	const soldiers = Math.floor(
		row.soldierNum +
			occupationOf(id).soldierNumIncrease * level +
			(table("ArmiesLevel").ArmiesLevel[member.commandLevel]?.troop ?? 0) +
			(kept.tavern_add_soldier_num ?? 0) +
			added(EFFECT_TYPE.MILITARY_STRENGTH) +
			sumOf(effectsInFight(role, member, forAll))(
				EFFECT_TYPE.MILITARY_STRENGTH,
			),
	);
	// The order of the spreads matters: zeros come first, reckoned values replace them, and `kept`
	// comes last so that an influence can override any of them. Current soldiers stop at 0 even if
	// more are missing than he can lead.
	return {
		...BLANK,
		id,
		name: row.name,
		level,
		current_exp: member.exp,
		leader,
		attack,
		mental,
		leader_atk: points(EFFECT_TYPE.PHYSICS_ATTACK, EFFECT_TYPE.ALL_ATTACK),
		leader_atk_def: points(
			EFFECT_TYPE.PHYSICS_DEFENSE,
			EFFECT_TYPE.ALL_DEFENSE,
		),
		attack_atk: points(EFFECT_TYPE.PLAN_ATTACK, EFFECT_TYPE.ALL_ATTACK),
		attack_atk_def: points(EFFECT_TYPE.PLAN_DEFENSE, EFFECT_TYPE.ALL_DEFENSE),
		policy_atk: points(EFFECT_TYPE.TACTICS_ATTACK, EFFECT_TYPE.ALL_ATTACK),
		policy_atk_def: points(
			EFFECT_TYPE.TACTICS_DEFENSE,
			EFFECT_TYPE.ALL_DEFENSE,
		),
		crit_rate: points(EFFECT_TYPE.CRIT_PROBABILITY),
		beat_back_rate: points(EFFECT_TYPE.BEAT_BACK_PROBABILITY),
		dec_injury_rate: points(EFFECT_TYPE.REDUCTION_PERCENT),
		max_soldiers: soldiers,
		current_soldiers: Math.max(0, soldiers - member.missing),
		limit_soldier_num: member.limit,
		soldier_id_1: pair[0],
		soldier_id_2: pair[1],
		battle_soldier_id: pair[member.fighting],
		rebuild_soldier_id_1: rebuilt[0],
		rebuild_soldier_id_2: rebuilt[1],
		lock_soldier_id: member.locked,
		transfer_soldier_times: Math.min(
			SOLDIER_LEVEL.LVL_MAX,
			soldierRow(pair[0]).level,
		),
		reincarnation_times: member.reincarnations,
		next_reincarnation_level: nextReincarnation(member),
		train_time: CommonConfig.GENERAL_MAX_VALUE_ID,
		skill_id: row.skillId,
		skill_level: member.skillLevel,
		countrol_level: member.commandLevel,
		general_skin_id: member.skin,
		...kept,
	};
}

/** The same of several. */
export function recordsOf(
	role: Role,
	members: readonly Member[],
): ReadonlyMap<Member, GeneralRecord> {
	// One reckoning serves all members. The map is keyed by the member objects themselves, so a
	// lookup needs the same object and not a copy.
	const forAll = effectsForAll(role);
	return new Map(
		members.map((member) => [member, recordOf(role, member, forAll)]),
	);
}

/** For leadership, strength and intellect, what each of the `SOURCES` gives. */
export function compositionsOf(role: Role, member: Member): number[][] {
	const record = recordOf(role, member);
	// An influence that names no source counts towards "base". Effects in fights and for all are
	// included, so the parts can add up to more than the attribute in the record.
	const given = influences().map(
		({ source = "base", values, inFight, forAll }) => ({
			source,
			sum: sumOf([
				...(values?.(role, member) ?? []),
				...(inFight?.(role, member) ?? []),
				...(forAll?.(role) ?? []),
			]),
		}),
	);
	return ATTRIBUTES.map(([type, name, tavernField]) => {
		const { base, reborn } = grown(member, name);
		// What does not come from effects: the grown value, the share of reincarnations and the
		// tavern's field from the record.
		const own: Record<string, number> = {
			base,
			reincarnation: reborn,
			tavern: record[tavernField],
		};
		// Each source starts from its own part, or 0, and adds its influences. A source whose two
		// influences give 5 and 3 shows 8. The result has a row for each attribute, with its
		// columns in the order of `SOURCES`.
		return SOURCES.map((source) =>
			given
				.filter((one) => one.source === source)
				.reduce((total, { sum }) => total + sum(type), own[source] ?? 0),
		);
	});
}
