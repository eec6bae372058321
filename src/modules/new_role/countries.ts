import { COUNTRY_TYPE } from "#core/enum/TypeEnum";

/** A country to play for; 0 leaves the choice to the server. */
export type Country = 0 | 1 | 2 | 3;

/** Where the map stands while a country is looked at. */
export const points: Readonly<Record<Country, { x: number; y: number }>> = {
	0: { x: 0, y: 0 },
	[COUNTRY_TYPE.SHU]: { x: 100, y: 100 },
	[COUNTRY_TYPE.WU]: { x: -270, y: 150 },
	[COUNTRY_TYPE.WEI]: { x: -200, y: -200 },
};

/** The heroes who are shown for a country. */
export const GENERAL_IDS: Readonly<Record<Country, readonly number[]>> = {
	0: [],
	[COUNTRY_TYPE.SHU]: [1490, 1489, 1571, 1488, 1486],
	[COUNTRY_TYPE.WU]: [1467, 1469, 1466, 1461, 1468],
	[COUNTRY_TYPE.WEI]: [1447, 1448, 1436, 1440, 1570],
};

/** Reads the country that a button names. */
export const countryOf = (text: string): Country =>
	([1, 2, 3] as const).find((country) => country === Number(text)) ?? 0;
