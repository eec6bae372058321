/*
 * Raises technologies one level at a time for merit and turns their levels into effects for
 * generals. The levels live in the state of `research`, which this feature writes to. Both upgrade
 * requests end in `raise`, which checks, takes the price and stores the new level; lists, effects
 * and power are worked out afresh from what is stored. `told` notes the role level at which a list
 * was last made, so that the timer can send a new one once the role has grown.
 */
import { POINTS, SHARES } from "#cache/role/effects";
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import {
	EFFECT_TYPE,
	REWARD_GOODS_TYPE as Kind,
	TECH_TYPE,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	isNavy,
	techCap,
	techCost,
	techEffects,
	techForce,
	techOpenLevel,
} from "#rules/techRules";
import { table } from "#sandbox/content/pack";
import type { TechRow } from "#static_data/Tables";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { buildingLevel } from "../city";
import { sendGenerals } from "../generals/changes";
import { influenceGenerals } from "../generals/influences";
import { membersOf } from "../generals/roster";
import { formationTechs, research, techLevel } from "./research";

const TECH_LEVELS_TASK = 15;

/** Raises technologies for merit. A refusal gets no answer. */
export const technologies = new Feature("technologies");

/**
 * May be undefined when the table has no such row, so callers test it before use.
 */
const navy = () => table("Tech").Tech[CommonConfig.NAVY_TECH_ID];

/** The share by which the navy raises the role's attack at sea. */
export function navyBonus(role: Role): number {
	const row = navy();
	return (row && techEffects(row, techLevel(role, row))[0]?.value) ?? 0;
}

/** Formations come last: the screen begins with the first one, which should be one that can rise. */
function listed(role: Role): TechRow[] {
	const formations = formationTechs();
	const rows = Object.values(table("Tech").Tech).filter(
		(row) => row.type === TECH_TYPE.COMMON && techOpenLevel(row) <= role.level,
	);
	return [
		...rows.filter((row) => !formations.includes(row)),
		...rows.filter((row) => formations.includes(row)),
	];
}

/**
 * The navy is capped by the role's own level, other technologies by the level of the military
 * building.
 */
const capOf = (role: Role, row: TechRow) =>
	techCap(
		row,
		isNavy(row) ? role.level : buildingLevel(role, BuildEnum.MILITARY),
	);

/** Returns the new level, or 0 when it is refused. */
function raise(role: Role, row: TechRow): number {
	// The price goes by the level being left: a rise from 4 to 5 costs `techCost(row, 4)`. `pay`
	// comes last in the test, so a refusal takes nothing.
	const level = techLevel(role, row);
	const price = { type: Kind.MILITARY, num: techCost(row, level) };
	const mayRise = role.level >= techOpenLevel(row) && level < capOf(role, row);
	if (!mayRise || !role.pay(price)) return 0;
	research.of(role).levels[row.ident] = level + 1;
	role.did("research");
	return level + 1;
}

/** At which level a role has heard of its technologies: some open and grow with it. */
const told = new WeakMap<Role, number>();

function listOf(role: Role): Reply {
	told.set(role, role.level);
	return reply(P.S_2_C_TECHNOLOGY_LOAD, {
		techs: listed(role).map((row) => ({
			id: row.ident,
			level: techLevel(role, row),
		})),
	});
}

technologies.on(P.C_2_S_TECHNOLOGY_LOAD, listOf);

technologies.every(1, (game) => {
	// A role that has never had the list is passed over. `listOf` updates `told`, so one change of
	// level brings one list.
	for (const role of game.players)
		if (told.has(role) && told.get(role) !== role.level)
			role.sendAll(listOf(role));
});

technologies.on(P.C_2_S_TECHNOLOGY_INTERSIFY, (role, { id, level: from }) => {
	// The level the client starts from must match the stored one, so a repeated request doesn't
	// buy a second level.
	const row = listed(role).find(({ ident }) => ident === id);
	const level = row && techLevel(role, row) === from && raise(role, row);
	if (!level) return undefined;
	const addsSoldiers = row.Effect.some(
		({ effectType }) => effectType === EFFECT_TYPE.MILITARY_STRENGTH,
	);
	sendGenerals(role, ...(addsSoldiers ? membersOf(role) : []));
	return reply(P.S_2_C_TECHNOLOGY_INTERSIFY, { id, level });
});

technologies.on(P.C_2_S_NAVY_LEVEL_UP, (role) => {
	const row = navy();
	const level = row && raise(role, row);
	return level ? reply(P.S_2_C_NAVY_LEVEL_UP, { level }) : undefined;
});

technologies.describe((role) => {
	// A navy still at level 0 is reported at the row's initial level.
	const row = navy();
	return { navy_level: row ? techLevel(role, row) || row.initLevel : 0 };
});

technologies.measure(TECH_LEVELS_TASK, (role) => role.count("research"));

technologies.past((role) => {
	const { levels } = research.of(role);
	const newest = formationTechs().at(-1);
	// Levels end up 0 to 2 below the cap: ident 11 with a cap of 20 gives 20 - 2 = 18. The newest
	// formation is left as it is.
	for (const row of listed(role).filter((one) => one !== newest))
		levels[row.ident] = Math.max(0, capOf(role, row) - (row.ident % 3));
	if (role.level > 200) levels[CommonConfig.NAVY_TECH_ID] = 40;
	role.gain({ type: Kind.MILITARY, num: 8000 * role.level });
});

influenceGenerals("technologies", {
	// A formation's technology works only for those who stand in it.
	forAll: (role) => {
		const formations = formationTechs();
		return listed(role)
			.filter((row) => !formations.includes(row))
			.flatMap((row) => techEffects(row, techLevel(role, row)));
	},
	// Unlike `forAll`, this counts formation technologies too.
	power: (role) => {
		const levels = listed(role).map(
			(row) => [row, techLevel(role, row)] as const,
		);
		return {
			technologies: {
				forceValue: techForce(levels, POINTS),
				forceRate: techForce(levels, SHARES),
			},
		};
	},
});
