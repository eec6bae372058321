import { DataTable } from "./DataTable";
import type { AppointNewTable } from "./Tables";

/** Free draws and prices of the draws for items. */
export class AppointNewJson extends DataTable<AppointNewTable> {
	getFreeNum(tier: number): number {
		return this.data.FreeNum?.[tier] ?? 0;
	}

	/** Gold for the next ten draws at once, after so many of them. */
	getGoldTenCost(made: number): number {
		const prices = this.data.GoldTenCost ?? {};
		return prices[made] ?? Object.values(prices).at(-1) ?? 0;
	}
}
