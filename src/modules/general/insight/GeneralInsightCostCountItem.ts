import { ProgressBar } from "#engine/ProgressBar";
import { StockCell } from "#modules/general/StockCell";
import type { InsightMaterial } from "./InsightConfig";

/** A material of an insight, and how much of it the role has. */
export class GeneralInsightCostCountItem extends StockCell {
	init({ cost_type, cost, lang, icon }: InsightMaterial, stock: number): void {
		this.show(
			{ kind: cost_type, amount: cost, owned: () => stock },
			{ name: lang, icon },
		);
		this.node.part("progress", ProgressBar).progress = Math.min(
			1,
			stock / cost,
		);
	}
}
