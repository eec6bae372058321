import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";
import type { Role } from "../../Role";
import { techLevel } from "../estate/research";
import type { Effect } from "./influences";

const CHANCES: readonly number[] = [
	EFFECT_TYPE.CRIT_PROBABILITY,
	EFFECT_TYPE.BEAT_BACK_PROBABILITY,
	EFFECT_TYPE.REDUCTION_PERCENT,
];

function technologyOf(formation: number) {
	const row = table("Formation").Formation[formation];
	return row && table("Tech").Tech[row.techId];
}

/** 0 for a formation that the role doesn't know yet. Each is as high as its technology. */
export function formationLevel(role: Role, formation: number): number {
	const tech = technologyOf(formation);
	return tech ? techLevel(role, tech) : 0;
}

/** The places of a formation, whatever level opens them. */
export const placesOf = (formation: number): number[] =>
	Object.entries(table("Formation").Formation[formation]?.new_location ?? {})
		.filter(([, opens]) => opens > 0)
		.map(([place]) => Number(place));

export function isPlaceOpen(role: Role, formation: number, pos: number) {
	const opens = table("Formation").Formation[formation]?.new_location[pos] ?? 0;
	return opens > 0 && opens <= formationLevel(role, formation);
}

export const openPlaces = (role: Role, formation: number): number[] =>
	placesOf(formation).filter((place) => isPlaceOpen(role, formation, place));

/** What a formation gives everybody who stands in it. */
export function formationEffects(role: Role, formation: number): Effect[] {
	const level = formationLevel(role, formation);
	return (technologyOf(formation)?.Effect ?? []).map(
		({ effectType, baseValue, increase }) => ({
			effectType,
			value:
				(baseValue + increase * level) *
				(CHANCES.includes(effectType) ? 100 : 1),
		}),
	);
}
