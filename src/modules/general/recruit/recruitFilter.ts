/*
 * Tests one recruit against a search text and two optional filters.
 */
import type { RecruitGeneralData } from "#cache/general/RecruitGeneralData";
import { DAMAGE_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";

export interface RecruitFilter {
	readonly search: string;
	readonly skillKind?: number;
	readonly quality?: number;
}

/** The `DAMAGE_TYPE` of a skill's first effect. */
export function skillKindOf(skillId = 0): number {
	const { skill, types } = app.staticData;
	// A gap on the way leads to damage type 0, and if that has no row the skill counts as
	// `ASSIST`.
	const damageType = skill.findItem(skillId)?.Effect?.[1]?.damageType;
	return types.getDamageDataById(damageType ?? 0)?.type ?? DAMAGE_TYPE.ASSIST;
}

export function passes(
	recruit: RecruitGeneralData,
	filter: RecruitFilter,
): boolean {
	const { search, skillKind, quality } = filter;
	const { name, nameSpell, general_json: row } = recruit;
	// A filter of 0 counts as none. The spelling is compared only when neither filter is set.
	if (!skillKind && !quality)
		return name.includes(search) || nameSpell.includes(search);
	return (
		name.includes(search) &&
		(!quality || row?.qualityType === quality) &&
		(!skillKind || skillKindOf(row?.skillId) === skillKind)
	);
}
