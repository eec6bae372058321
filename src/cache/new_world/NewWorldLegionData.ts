import { MavoPath } from "#config/MavoPath";

export const legionIcon = (flag: number): string =>
	MavoPath.NEW_WORLD_LEGION_ICON + Math.max(1, flag);

/** A legion as a city or one of its areas shows it. */
export class NewWorldLegionData {
	id = 0;
	name = "";
	iconFile = "";
	/** Its score in the city, and that of all legions there. */
	integral = 0;
	totalIntegral = 0;

	parseData(id: number, name: string, flag: number): this {
		return Object.assign(this, { id, name, iconFile: legionIcon(flag) });
	}
}
