/*
 * Lets the player place confidants behind the places of a formation, by hand or automatically.
 * Both ways replace the whole formation in `household` and answer with it as it then stands. That
 * state is what `bonuses` reads in a fight.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import {
	formationLevel,
	isPlaceOpen,
	openPlaces,
	placesOf,
} from "../generals/formationLevels";
import { roster } from "../generals/roster";
import { supportOf } from "./bonuses";
import { household, isConfidant } from "./household";

/** Which confidant supports which place of each formation. */
export const confidantFormations = new Feature("confidant formations");

/**
 * Lists each place of the formation, with id 0 where nobody stands.
 */
const battleOf = (role: Role, formation: number) =>
	placesOf(formation).map((index) => ({
		index,
		id: household.of(role).formations[formation]?.[index] ?? 0,
	}));

const formationRecord = (role: Role, formation_id: number) =>
	reply(P.S_2_C_BOSOM_FRIEND_BATTLE, {
		formation_id,
		battle: battleOf(role, formation_id),
	});

export const allFormations = (role: Role) =>
	reply(P.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, {
		battle_info: Object.values(table("Formation").Formation)
			.map(({ ident }) => ({
				formation_id: ident,
				lvl: formationLevel(role, ident),
				battle: battleOf(role, ident),
			}))
			.filter(({ lvl }) => lvl > 0),
	});

confidantFormations.on(P.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE, allFormations);

confidantFormations.on(
	P.C_2_S_BOSOM_FRIEND_BATTLE,
	(role, { formation_id, battle }) => {
		// Id 0 marks an empty place. Left in, two empty places would look like the same confidant
		// placed twice.
		const taken = battle.filter(({ id }) => id);
		const isSound =
			new Set(taken.map(({ id }) => id)).size === taken.length &&
			taken.every(
				({ pos, id }) =>
					isConfidant(role, id) && isPlaceOpen(role, formation_id, pos),
			);
		// One bad entry refuses the whole request, and the old formation stays. Duplicates are
		// sought within this formation alone, so a confidant may serve in several.
		if (!isSound || !formationLevel(role, formation_id)) return undefined;
		household.of(role).formations[formation_id] = Object.fromEntries(
			taken.map(({ pos, id }) => [pos, id]),
		);
		return formationRecord(role, formation_id);
	},
);

confidantFormations.on(
	P.C_2_S_AUTO_BOSOM_FRIEND_BATTLE,
	(role, { formation_id }) => {
		if (!formationLevel(role, formation_id)) return undefined;
		fill(role, formation_id);
		return formationRecord(role, formation_id);
	},
);

/** The highest bonuses go to the open places, first to those on which a general stands. */
function fill(role: Role, formation: number): void {
	const state = household.of(role);
	const generals = roster.of(role).formations[formation] ?? {};
	// Sorts a copy, so the role's own list of confidants keeps its order.
	const best = state.confidants.toSorted(
		(a, b) => supportOf(role, b).value - supportOf(role, a).value,
	);
	// With places 1, 2 and 3 open and a general on 3 alone, the order becomes 3, 1, 2. Two
	// confidants then fill 3 and 1, the better one on 3; the cut to their number leaves place 2
	// out.
	state.formations[formation] = Object.fromEntries(
		openPlaces(role, formation)
			.sort((a, b) => Number(b in generals) - Number(a in generals))
			.slice(0, best.length)
			.map((place, i) => [place, best[i] ?? 0]),
	);
}
