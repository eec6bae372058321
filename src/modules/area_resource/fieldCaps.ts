import { app } from "#framework/app";
import { Formula } from "#rules/Formula";

/** How many fields of a kind the role holds, how many its rank allows, and the rank that allows more. */
export function capOf(isFarmland: boolean) {
	const { fram_nums = 0, silver_nums = 0 } = app.role.resNum ?? {};
	const cap = isFarmland ? Formula.getFieldNums() : Formula.getOreNums();
	return {
		held: isFarmland ? fram_nums : silver_nums,
		cap,
		next: isFarmland
			? Formula.getNextFieldOfficial(cap)
			: Formula.getNextOreOfficial(cap),
	};
}
