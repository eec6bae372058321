/*
 * Finds the colour, letters and ruling family of one of three realms by the end of a picture's
 * path.
 */
import { cloth } from "../palette";
import { endOf } from "../words";

const countries = {
	shu: { dye: cloth.malachite, letter: "蜀", name: "蜀汉", family: "刘" },
	wu: { dye: cloth.cinnabar, letter: "吴", name: "东吴", family: "孙" },
	wei: { dye: cloth.azure, letter: "魏", name: "曹魏", family: "曹" },
} as const;
export type Country = keyof typeof countries;

/**
 * The path has to end in a country's key; the cast does not check it.
 */
export const nameOfCountry = (path: string) => endOf(path) as Country;

export const countryOf = (path: string) => countries[nameOfCountry(path)];
