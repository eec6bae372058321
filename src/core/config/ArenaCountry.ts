import { MavoPath } from "#config/MavoPath";

/** Pictures that stand for the countries. */
export class ArenaCountry {
	static getCountryFlag(countryId: number): string {
		return `${MavoPath.IMAGES_UI}command/ui_d_828_${countryId}`;
	}
}
