import { TECH_TYPE } from "#core/enum/TypeEnum";
import { techEffects, techOpenLevel } from "#rules/techRules";
import { table } from "#sandbox/content/pack";
import type { TechRow } from "#static_data/Tables";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";
import type { Effect } from "../generals/influences";

/** The level that opens a formation's last place. */
const LAST_PLACE = 30;

/** The levels of a role's technologies, by id. */
export const research = new Feature("research", {
	fresh: (role) => ({ levels: formationsAtFirst(role) }),
});

export const formationTechs = (): TechRow[] =>
	Object.values(table("Formation").Formation).flatMap(
		({ techId }) => table("Tech").Tech[techId] ?? [],
	);

/** A role that is made at a high level has kept its formations up, except for the newest. */
function formationsAtFirst(role: Role): Record<number, number> {
	const known = formationTechs().filter(
		(row) => techOpenLevel(row) <= role.level,
	);
	return Object.fromEntries(
		known.map((row) => {
			const isNewest = role.hasPast && row === known.at(-1);
			const most = isNewest ? LAST_PLACE - 1 : (row.maxLevel ?? 0);
			return [row.ident, Math.min(most, role.level - techOpenLevel(row) + 1)];
		}),
	);
}

/** 0 while the role's own level is too low. The first formation grows with the role until all its places are open. */
export function techLevel(role: Role, row: TechRow): number {
	if (role.level < techOpenLevel(row)) return 0;
	const level = research.of(role).levels[row.ident] ?? row.initLevel;
	const grown = Math.min(role.level, LAST_PLACE);
	return techOpenLevel(row) === 1 ? Math.max(level, grown) : level;
}

/** What its own technologies give the role. */
export const researchEffects = (role: Role): Effect[] =>
	Object.values(table("Tech").Tech)
		.filter(({ type }) => type === TECH_TYPE.COMMON)
		.flatMap((row) => techEffects(row, techLevel(role, row)));
