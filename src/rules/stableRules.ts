import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { HorsesRow, HorseTrainingTable } from "#static_data/Tables";
import type { HorseForce } from "#utils/GeneralPower";
import { sum } from "#utils/sum";

/** A step of a bloodline, and the experience in it. */
export interface Horse {
	readonly row: HorsesRow;
	readonly exp: number;
}

/** Attack and defence of three kinds. */
const ATTRIBUTES = 6;
const MINUTES = 60;
const CITY_LEVEL = 0;

/** The experience that one unit of each forage gives. */
export const FORAGE_EXP = {
	[Kind.FORAGE]: CommonConfig.HORSE_FORAGE_EXP,
	[Kind.LOW_FORAGE]: CommonConfig.HORSE_LOW_FORAGE_EXP,
} as const;
export type Forage = keyof typeof FORAGE_EXP;

export const fullExp = ({ star, starExp }: HorsesRow) => star * starExp;

export const starsOf = ({ row, exp }: Horse) =>
	exp >= fullExp(row) ? row.star : Math.floor(exp / row.starExp);

export const starValues = ({ eqAttr }: HorsesRow, stars: number) =>
	eqAttr.slice(stars * ATTRIBUTES, (stars + 1) * ATTRIBUTES);

/** The horses' part of the power formula. */
export function horseForce(horses: readonly Horse[]): HorseForce {
	const total = (values: (horse: Horse) => readonly number[]) =>
		sum(horses.flatMap(values));
	return {
		horse_general_attr: total(({ row }) => Object.values(row.generalAttr)),
		horse_eq_attr: total((horse) => starValues(horse.row, starsOf(horse))),
		horse_ext_attr: total(({ row }) => row.exAttr.map(({ value }) => value)),
		horse_rate_attr: total(({ row }) => Object.values(row.generalRateAttr)),
	};
}

export function mayUnlockHorse(
	{ Condition }: HorsesRow,
	cityLevel: number,
	held: readonly Horse[],
	rowOf: (ident: number) => HorsesRow | undefined,
): boolean {
	return Condition.every(({ type, ident = 0, value }) => {
		if (type === CITY_LEVEL) return cityLevel >= value;
		const needed = rowOf(ident);
		const horse = held.find(({ row }) => row.blood === needed?.blood);
		if (!needed || !horse) return false;
		return horse.row.level === needed.level
			? starsOf(horse) >= value
			: horse.row.level > needed.level;
	});
}

export function commonHourExp(table: HorseTrainingTable, cityLevel: number) {
	const best = table.MainCityAdds.filter(({ level }) => level <= cityLevel)
		.sort((a, b) => a.level - b.level)
		.at(-1);
	const factor = 1 + Number(best?.percentage ?? 0);
	return Math.trunc(table.commonExp * factor * MINUTES);
}

/** What all rushes ever made add to each hour of training. */
export const specialHourExp = (table: HorseTrainingTable, rushes: number) =>
	MINUTES *
	Math.min(table.perRushAddsCommonExp * rushes, table.commonExpAddLimit);

export function achievementHourExp(score: number): number {
	if (score <= 3000) return Math.trunc(0.1 * score * 6);
	if (score <= 5000) return 6 * Math.trunc(300 + 0.2 * (score - 3000));
	return 6 * Math.trunc(700 + 0.5 * (score - 5000));
}

/** The minutes that all rushes ever made add to a rush. */
export const extraRushMinutes = (table: HorseTrainingTable, rushes: number) =>
	Math.min(table.perRushAddsMins * rushes, table.rushAddsMinsLimit);

/** Gold for the day's rush of this number, before the discount. */
export function rushPrice(table: HorseTrainingTable, ordinal: number): number {
	const prices = table.TrainPayments;
	return Number(prices[ordinal] ?? Object.values(prices).at(-1) ?? 0);
}

export const rushesADay = (vip: number) =>
	CommonConfig.RUSH_LIST[Math.min(vip, CommonConfig.RUSH_LIST.length - 1)] ?? 0;
