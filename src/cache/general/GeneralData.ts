import type { GeneralStrength } from "#utils/GeneralPower";

/** One general of the role. */
export interface GeneralData extends GeneralStrength {
	readonly id: number;
}
