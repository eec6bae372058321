import { Formula } from "#rules/Formula";
import { stageOfNobility } from "#rules/nobilityRules";
import { lang } from "#static_data/lang";

export const nobilityName = (level: number): string =>
	lang(`nobility.level.level${stageOfNobility(level) + 1}`);

/** What blessing and nobility spare a role, with one decimal. */
export function protectPercent(roleLevel: number, nobility?: number): string {
	const blessing = Formula.getBlessRate(
		roleLevel,
		Formula.getBlessLevel(roleLevel),
	);
	const rate = nobility === undefined ? 0 : Formula.getNobilityRate(nobility);
	return (100 * (blessing + rate)).toFixed(1);
}

/** A share in percent, without the noise of binary fractions. */
export const percentOf = (share: number): number =>
	Number((100 * share).toFixed(4));
