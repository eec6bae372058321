/*
 * Looks up names and picture paths for cities and countries, falling back to an empty name or icon
 * when the static data has no entry, and measures time against the server clock.
 */
import { MavoPath } from "#config/MavoPath";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";

export const cityName = (cityId: number): string =>
	app.staticData.redLandMap.getMapObjectById(cityId)?.name ?? "";

export const cityIcon = (cityId: number): string =>
	MavoPath.IMAGES_UI +
	(app.staticData.redLandMap.getMapObjectById(cityId)?.icon ?? "");

export const countryName = (country: number): string =>
	app.staticData.types.getCountryTypeById(country)?.name ?? "";

/** The banner of a warring country, or that of all others. */
export const bannerOf = (country: number): string =>
	`${MavoPath.UI}new_world/flag_${country <= COUNTRY_TYPE.WEI ? country : COUNTRY_TYPE.NEUTRAL}`;

/**
 * Negative once the time has passed, so callers compare with 0.
 */
export const secondsUntil = (serverTime: number): number =>
	serverTime - clock.serverUTCTime;
