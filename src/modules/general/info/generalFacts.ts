import type { GeneralData } from "#cache/general/GeneralData";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";

const INSIGHT_LEVEL = 22;
/** The best quality that may still gain insight while purple generals are held back. */
const BELOW_RED = 4;
const PURPLE = 6;

/** The names of the two kinds of soldiers that an occupation leads. */
export function soldierKindsOf(occupation: number): string[] {
	const { types } = app.staticData;
	const { soldierId1, soldierId2 } = types.getOccupation(occupation);
	return [soldierId1, soldierId2].flatMap(
		(id) => types.getSoldierBysoldierId(id ?? 0)?.name ?? [],
	);
}

/** Whether the role is offered to raise his quality. */
export function mayGainInsight({
	isChild,
	quality_type,
	general_json,
}: GeneralData): boolean {
	const { level, purpleGeneralStatus, supremacy } = app.role;
	if (level < INSIGHT_LEVEL || isChild) return false;
	if (purpleGeneralStatus && quality_type > BELOW_RED) return false;
	if (supremacy.isSupremacySkill && quality_type === PURPLE) return false;
	return !!general_json?.nextId;
}

/** Whether the running activity takes him back, and hasn't done so yet. */
export function mayBeDecomposed({ id }: GeneralData): boolean {
	const { activity } = app.role;
	const type = ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT;
	const offers = activity.getActivityInfo(type)?.generallist;
	return (
		activity.isRunning(type) &&
		Array.isArray(offers) &&
		offers.some((offer) => offer?.[id]) &&
		!activity.getActivityDecomposeData()?.generalId.includes(id)
	);
}
