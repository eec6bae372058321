import type { GeneralData } from "#cache/general/GeneralData";

/** For a label, which stays empty while the strength is unknown. */
export const duelStrength = (general?: GeneralData): number | "" =>
	general?.generalAttack || "";
