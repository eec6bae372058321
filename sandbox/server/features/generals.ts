/*
 * Gives a role its first two generals and their formation, and answers the client's questions
 * about them. The state holds little: id, level and experience of each general, and who stands at
 * which place. `recordOf` works out the rest from the tables at each request, and the power
 * figures are built on these records, so both follow the stored level.
 */
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { GeneralInfo } from "#network/protocol/general";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { generalPower, type PowerGains } from "#utils/GeneralPower";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";

type GeneralRecord = RecordOf<typeof GeneralInfo>;

/**
 * What is stored of a general; attributes and soldiers are derived from it in `recordOf`.
 */
interface Member {
	readonly id: number;
	level: number;
	exp: number;
}

/** With whom a role of each country begins, and who goes with him. */
const HERO: Readonly<Record<number, number>> = {
	[COUNTRY_TYPE.SHU]: 1490,
	[COUNTRY_TYPE.WU]: 1467,
	[COUNTRY_TYPE.WEI]: 1447,
};
/**
 * Also stands in as hero for a country that `HERO` doesn't list.
 */
const COMPANION = 519;

/** The formation that everybody knows, and its first two places. */
const FIRST_FORMATION = 1;
/**
 * Matched by index with the starting generals: the hero gets 5, the companion 6.
 */
const FIRST_PLACES = [5, 6];

/**
 * Sent with the complete list, which goes out in one message.
 */
const LAST_PAGE = -1;
/** Time of a drill that doesn't run. */
const NO_TIME = 2 ** 32 - 1;

/**
 * Sets every field of the message to 0, so `recordOf` has to name just those with a value of their
 * own.
 */
const BLANK = Object.fromEntries(
	GeneralInfo.fields.map((field) => [field, 0]),
) as unknown as GeneralRecord;

/**
 * One object shared by several entries below, so it must not be changed in place.
 */
const NOTHING = { forceValue: 0, forceRate: 0 };
/** What achievements add to a role's power: the sandbox has none of them yet. */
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

export const heroOf = ({ country }: Role) => HERO[country] ?? COMPANION;

/** The role's generals, and the formation in which they fight. */
export const generals = new Feature("generals", {
	// For a role from Shu this gives members 1490 and 519 and the places {5: 1490, 6: 519}. Levels
	// are taken from the role once, at creation.
	fresh: (role): { members: Member[]; places: Record<number, number> } => {
		const ids = [heroOf(role), COMPANION];
		return {
			members: ids.map((id) => ({ id, level: role.level, exp: 0 })),
			places: Object.fromEntries(
				FIRST_PLACES.map((place, i) => [place, ids[i] ?? 0]),
			),
		};
	},
});

generals.describe((role) => ({ init_general_id: heroOf(role) }));

generals.on(P.C_2_S_ALLGENERAL_INFO, (role) => {
	return [
		reply(P.S_2_C_ALLGENERAL_INFO, {
			is_rebuild_soldier_free: 0,
			rebuild_soldier_nums: 0,
			gold_sudden_nums: 0,
			main_general_id: heroOf(role),
			is_over: LAST_PAGE,
			generals: generals.of(role).members.map(recordOf),
		}),
		{
			id: P.S_2_C_RANK_POWER_ATTRI_INFO,
			values: {
				allPowerVal: powerOf(role),
				generalPowerInfos: powersOf(role),
			},
		},
	];
});

generals.on(P.C_2_S_GENERAL_INFOS, (role, { general_id }) => {
	// An id that the role doesn't have gets no answer.
	const member = generals.of(role).members.find(({ id }) => id === general_id);
	return (
		member && reply(P.S_2_C_GENERALINFOS, { res: 0, data: recordOf(member) })
	);
});

// Object keys are strings, so each place is turned back into a number before it is sent.
generals.on(P.C_2_S_FORMATION_INFO, (role) =>
	reply(P.S_2_C_ALL_FORMATION_INFOS, {
		formations: [
			{
				formation_id: FIRST_FORMATION,
				lvl: 1,
				formationInfos: Object.entries(generals.of(role).places).map(
					([index, general_id]) => ({ index: Number(index), general_id }),
				),
			},
		],
		default_id: FIRST_FORMATION,
	}),
);

/** What the client is told of him. */
export function recordOf({ id, level, exp }: Member): GeneralRecord {
	const row = table("General").General[id];
	const occupation =
		table("Types").Occupation[0]?.Type[row?.occupationType ?? 0];
	if (!row || !occupation) throw new Error(`no general ${id}`);
	// Level 1 gives the plain base. With base 80 and an increase of 1.5, level 10 gives 80 + 13.5,
	// rounded down to 93.
	const grown = (base: number, increase: number) =>
		Math.floor(base + increase * (level - 1));
	// Grows with the full level, unlike the attributes: 500 and 20 a level make 700 at level 10.
	// Current and highest number are the same, so a general is at full strength.
	const soldiers = row.soldierNum + occupation.soldierNumIncrease * level;
	return {
		...BLANK,
		id,
		level,
		leader: grown(row.leader, row.leaderIncrease),
		attack: grown(row.strength, row.strengthIncrease),
		mental: grown(row.intellect, row.intellectIncrease),
		current_soldiers: soldiers,
		max_soldiers: soldiers,
		soldier_id_1: occupation.soldierId1,
		soldier_id_2: occupation.soldierId2,
		battle_soldier_id: occupation.soldierId1,
		current_exp: exp,
		train_time: NO_TIME,
		skill_id: row.skillId,
		skill_level: 1,
		name: row.name,
	};
}

/** The power of those who fight, together. */
export function powerOf(role: Role): number {
	// Generals without a place in the formation don't count, though `powersOf` lists them too.
	const fighting = Object.values(generals.of(role).places);
	return powersOf(role)
		.filter(({ generalId }) => fighting.includes(generalId))
		.reduce((sum, { value }) => sum + value, 0);
}

function powersOf(role: Role) {
	const gains = { ...NO_GAINS, level: role.level };
	return generals.of(role).members.map((member) => ({
		generalId: member.id,
		value: generalPower({ ...recordOf(member), sworn_addon: new Map() }, gains),
	}));
}
