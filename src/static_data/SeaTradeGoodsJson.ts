import { TableReader } from "./TableReader";
import type { SeaTradeGoodsRow } from "./Tables";

/** Goods for trade by sea. */
export class SeaTradeGoodsJson extends TableReader<SeaTradeGoodsRow> {
	/** What a cargo wharf of that level offers. */
	getGoodsByLvl(level: number): SeaTradeGoodsRow[] {
		return this.rows.filter((row) => row.level <= level);
	}

	getGoodsNameByid(goodId: number): string {
		return this.getItemById(goodId)?.name ?? "";
	}
}
