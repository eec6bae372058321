import type { HorsesRow } from "#static_data/Tables";

/** Attack and defence of three kinds. */
const ATTRIBUTES = 6;

const sum = (values: readonly number[]) =>
	values.reduce((total, value) => total + value, 0);

/** One step of a bloodline, and how far the role's horse has come in it. */
export class HorseData {
	exp = 0;
	/** It stands in a training place. */
	isTrain = false;
	/** The role has it. */
	isGot = false;

	constructor(readonly row: HorsesRow) {}

	get ident(): number {
		return this.row.ident;
	}

	get blood(): number {
		return this.row.blood;
	}

	/** Stars that are reached. */
	get starLv(): number {
		const { star, starExp } = this.row;
		return Math.min(star, Math.floor(this.exp / starExp));
	}

	/** The values of its equipment at a number of stars. */
	getAttrListByStar(stars: number): readonly number[] {
		return this.row.eqAttr.slice(stars * ATTRIBUTES, (stars + 1) * ATTRIBUTES);
	}

	/** By `EFFECT_TYPE`: leadership, attack, intellect. */
	getGeneralAttrMap(): ReadonlyMap<number, number> {
		return new Map(
			Object.entries(this.row.generalAttr).map(([effect, value]) => [
				Number(effect),
				value,
			]),
		);
	}

	// What the horse adds to power

	get horseGeneralAttr(): number {
		return sum(Object.values(this.row.generalAttr));
	}

	get horseEqAttr(): number {
		return sum(this.getAttrListByStar(this.starLv));
	}

	get horseExAttr(): number {
		return sum(this.row.exAttr.map(({ value }) => value));
	}

	get horseGeneralRateAttr(): number {
		return sum(Object.values(this.row.generalRateAttr));
	}
}
