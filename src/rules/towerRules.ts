import type { GeneralCardCfgRow, TowerCfgRow } from "#static_data/Tables";

export const GUARDS_A_FLOOR = 10;
export const FREE_CONTINUES = 3;
/** Gold for each further continue on a floor. */
export const CONTINUE_PRICE = 20;
/** Of attack and of defence. */
export const MOST_INSPIRATION = 5;

export const Inspiration = { NORMAL: 0, GOLD: 1 } as const;
/** Merit for an inspiration without gold. The table has the price in gold. */
export const INSPIRATION_MERIT = 100;
/** The answer to recruiting a card that was recruited before. */
export const RECRUITED_BEFORE = 2;

export interface FloorReward {
	readonly costType: number;
	readonly value: number;
}

/** What the floors below this one pay together; the tower's building raises the share. */
export function rewardsBelow(
	floor: number,
	rows: readonly TowerCfgRow[],
	buildingLevel: number,
): FloorReward[] {
	const sums = new Map<number, number>();
	for (const row of rows.filter(({ ident }) => ident < floor))
		for (const { costType, value } of row.Reward)
			sums.set(costType, (sums.get(costType) ?? 0) + value);
	const share = 0.5 + 0.01 * Math.sqrt(buildingLevel);
	return [...sums].map(([costType, sum]) => ({
		costType,
		value: Math.floor(sum * share),
	}));
}

/** The cards that are open to a country, in the order in which they are recruited. */
export const cardsFor = (country: number, rows: readonly GeneralCardCfgRow[]) =>
	rows.filter(({ countryId }) => countryId === 0 || countryId === country);

/** Such a card grants its item instead of a general. */
export const isItemCard = (card: { generalId: number; eqId: number }) =>
	card.generalId === 1 && card.eqId > 0;
