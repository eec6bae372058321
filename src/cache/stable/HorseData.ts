import { app } from "#framework/app";
import {
	fullExp,
	mayUnlockHorse,
	starsOf,
	starValues,
} from "#rules/stableRules";
import type { HorsesRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

/** Values by `EFFECT_TYPE`. */
export type AttrMap = ReadonlyMap<number, number>;

const mapOf = (values: HorsesRow["generalAttr"]): AttrMap =>
	new Map(Object.entries(values).map(([type, value]) => [Number(type), value]));

/** One step of a bloodline, and how far the role's horse has come in it. */
export class HorseData {
	exp = 0;
	/** It stands in a training place. */
	isTrain = false;
	/** The role has it, at this step. */
	isGot = false;

	constructor(readonly row: HorsesRow) {}

	get ident(): number {
		return this.row.ident;
	}

	get blood(): number {
		return this.row.blood;
	}

	get level(): number {
		return this.row.level;
	}

	get name(): string {
		return this.row.name;
	}

	/** The path of its animation. */
	get atlas(): string {
		return picturePath(this.row.icon);
	}

	/** Stars that are reached. */
	get starLv(): number {
		return starsOf(this);
	}

	get expLeft(): number {
		return Math.max(0, fullExp(this.row) - this.exp);
	}

	get isMaxStar(): boolean {
		return this.expLeft === 0;
	}

	get hasNext(): boolean {
		return this.level < app.role.stable.getMaxLevel(this.blood);
	}

	/** It has every star of its bloodline's last step. */
	get isFinished(): boolean {
		return this.isMaxStar && !this.hasNext;
	}

	/** The role's horse of this bloodline is at a later step. */
	get isPassed(): boolean {
		const own = app.role.stable.getHorseByBloodId(this.blood);
		return own !== undefined && own.level > this.level;
	}

	isShowLock(): boolean {
		return !this.isGot;
	}

	checkCanUnlock(): boolean {
		const { level, stable } = app.role;
		return mayUnlockHorse(this.row, level, stable.horses, (ident) =>
			app.staticData.horseJson.getItemById(ident),
		);
	}

	/** The six values of attack and defence at a number of stars. */
	getAttrListByStar(stars: number): readonly number[] {
		return starValues(this.row, stars);
	}

	/** Leadership, attack, intellect. */
	getGeneralAttrMap(): AttrMap {
		return mapOf(this.row.generalAttr);
	}

	getGeneralRateAttrMap(): AttrMap {
		return mapOf(this.row.generalRateAttr);
	}

	getExAttrMap(): AttrMap {
		return new Map(
			this.row.exAttr.map(({ effectType, value }) => [effectType, value]),
		);
	}

	/** All that the step gives, whatever its stars. */
	get attrMap(): AttrMap {
		return new Map([
			...this.getGeneralAttrMap(),
			...this.getExAttrMap(),
			...this.getGeneralRateAttrMap(),
		]);
	}
}
