import { MavoPath } from "#config/MavoPath";

/** Pictures that stand for the countries. */
export class ArenaCountry {
	/** By `COUNTRY_TYPE`; the paths lie below "ui/". */
	static readonly COUNTRY: Readonly<Record<number, { border: string }>> = {
		1: { border: "arena/d696" },
		2: { border: "arena/d698" },
		3: { border: "arena/d697" },
	};

	static getCountryFlag(countryId: number): string {
		return `${MavoPath.IMAGES_UI}command/ui_d_828_${countryId}`;
	}
}
