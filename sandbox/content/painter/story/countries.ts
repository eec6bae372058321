import { cloth } from "../palette";

const countries = {
	shu: { dye: cloth.malachite, letter: "蜀", name: "蜀汉", family: "刘" },
	wu: { dye: cloth.cinnabar, letter: "吴", name: "东吴", family: "孙" },
	wei: { dye: cloth.azure, letter: "魏", name: "曹魏", family: "曹" },
} as const;
export type Country = keyof typeof countries;

/** The country behind the last underscore of a path. */
export const nameOfCountry = (path: string) =>
	path.slice(path.lastIndexOf("_") + 1) as Country;

export const countryOf = (path: string) => countries[nameOfCountry(path)];
