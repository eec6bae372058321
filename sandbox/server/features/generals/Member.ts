import { reincarnationsAt } from "#rules/generalRules";
import { table } from "#sandbox/content/pack";

export type Pair = [first: number, second: number];

/** A general as the save file holds him. */
export interface Member {
	/** His row of the General table; it changes with his quality. */
	id: number;
	level: number;
	exp: number;
	reincarnations: number;
	skillLevel: number;
	/** Raised by feasts; it adds to his soldiers. */
	commandLevel: number;
	commandExp: number;
	/** The skin that he wears, 0 for none. */
	skin: number;
	/** Soldiers that he has lost and the reserve has not replaced yet. */
	missing: number;
	/** The most soldiers that he takes into a fight, 0 for all. */
	limit: number;
	/** His two kinds of soldiers, and which of them fights. */
	pair: Pair;
	fighting: 0 | 1;
	/** The pair that a rebuild has offered; zeros for none. */
	rebuilt: Pair;
	/** The soldier that rebuilds leave alone, 0 for none. */
	locked: number;
	/** What each reinforced soldier has become, by the first of its chain. */
	reinforced: Record<number, number>;
	soldierSkins: number[];
	activeSoldierSkins: number[];
	/** While he sits on the appointment stage: what he returns to. Older saves lack the id. */
	beforeStage?: Pick<Member, "level" | "exp" | "reincarnations"> &
		Partial<Pick<Member, "id">>;
}

export function generalRow(id: number) {
	const row = table("General").General[id];
	if (!row) throw new Error(`no general ${id}`);
	return row;
}

export function occupationOf(id: number) {
	const { occupationType } = generalRow(id);
	const occupation = table("Types").Occupation[0]?.Type[occupationType];
	if (!occupation) throw new Error(`no occupation ${occupationType}`);
	return occupation;
}

export function soldierRow(id: number) {
	const row = table("Soldier").Soldier[id];
	if (!row) throw new Error(`no soldier ${id}`);
	return row;
}

/** All qualities of one general share this number. */
export const familyOf = (id: number) => generalRow(id).familyKey || id;

export function newMember(id: number, level = 1): Member {
	const { soldierId1, soldierId2 } = occupationOf(id);
	return {
		id,
		level,
		exp: 0,
		reincarnations: reincarnationsAt(level),
		skillLevel: 1,
		commandLevel: 0,
		commandExp: 0,
		skin: 0,
		missing: 0,
		limit: 0,
		pair: [soldierId1, soldierId2],
		fighting: 0,
		rebuilt: [0, 0],
		locked: 0,
		reinforced: {},
		soldierSkins: [],
		activeSoldierSkins: [],
	};
}

/** The plain soldiers of a kind at a level, in the table's order. */
export function soldiersOfKind(kind: number, level: number): number[] {
	return Object.values(table("Soldier").Soldier)
		.filter(
			(row) =>
				row.type === kind &&
				row.level === level &&
				!row.isSkin &&
				row.ident < FIRST_SPECIAL_SOLDIER,
		)
		.map(({ ident }) => ident);
}

/** From here on the table holds elite and hostile troops. */
const FIRST_SPECIAL_SOLDIER = 700;
