/*
 * Builds the path of a city's picture from its quality, its ident and a stage number.
 */
import type { ChildData } from "#cache/child/ChildData";
import { MavoPath } from "#config/MavoPath";
import { CHILD_CITY_ID, CHILD_CITY_QUALITY } from "#core/enum/ChildEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { cityLook } from "#rules/childCityRules";
import type { RedChildrenCityRow } from "#static_data/Tables";

/**
 * Looked up before GREAT, so cities of these two qualities share a picture whatever their ident. A
 * city of another quality goes by its ident, and an ident missing there falls back to
 * "cityLuoYang": CHANG_AN at look 2 gives "cityChangAn2".
 */
const NAMES: Readonly<Record<number, string>> = {
	[CHILD_CITY_QUALITY.ONE]: "cityWhite",
	[CHILD_CITY_QUALITY.TWO]: "cityBlue",
};
const GREAT: Readonly<Record<number, string>> = {
	[CHILD_CITY_ID.YE_CHENG]: "cityYe",
	[CHILD_CITY_ID.CHANG_AN]: "cityChangAn",
	[CHILD_CITY_ID.LUO_YANG]: "cityLuoYang",
};

/** A city in one of its three stages. */
export const cityPicture = (
	{ ident, quality }: RedChildrenCityRow,
	look = 1,
): string =>
	`${MavoPath.CHILD_UI}${NAMES[quality] ?? GREAT[ident] ?? "cityLuoYang"}${look}`;

/** The child's city as it is now. */
export const governedPicture = (child: ChildData): string =>
	child.city
		? cityPicture(
				child.city,
				cityLook(child.city.quality, child.getAffairVal(Affair.PROSPERITY)),
			)
		: "";
