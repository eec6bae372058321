import { CHILD_SEX_TYPE } from "#core/enum/ChildEnum";
import { GeneralTypeEnum } from "#core/enum/GeneralEnum";

// The children's rules that the screens and the server share. Prices are gold before discounts.

/** Bits of a child's `rebuildSign`. */
export const RebuildSign = { AWAKE: 4, AWAKE_AGAIN: 8, RED: 16, PURPLE: 32 };

export const FREE_TRAININGS = 30;
export const TEACHER_PRICE = 20;
export const PROJECT_REFRESH_PRICE = 20;
export const RESTUDY_PRICE = 200;
/** In characters. */
export const LONGEST_CHILD_NAME = 6;

/** The next training, after so many today. */
export const trainingPrice = (done: number): number =>
	done < FREE_TRAININGS ? 0 : extraPrice(done - FREE_TRAININGS);

/** The next training or awakening beyond the free ones, after so many that were bought today. */
export const extraPrice = (bought: number): number =>
	Math.min(50, 10 * (Math.floor(bought / 12) + 2));

/** The type of the generals that a child can become. */
export const generalTypeOf = (sex: number): GeneralTypeEnum =>
	sex === CHILD_SEX_TYPE.FEMALE
		? GeneralTypeEnum.GIRL_GENERAL
		: GeneralTypeEnum.BOY_GENERAL;

/** A growth rounded to two decimals and cut to one. */
export const shownGrowth = (growth: number): number =>
	Math.trunc(Math.round(growth * 100) / 10) / 10;

export const growthText = (growth: number): string =>
	shownGrowth(growth).toFixed(1);
