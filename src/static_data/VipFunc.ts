import { TableReader } from "./TableReader";
import type { VipFuncRow } from "./Tables";

/** How often VIP levels may use a function. */
export class VipFunc extends TableReader<VipFuncRow> {
	/** `type` is a `VipFuncEnum`. */
	getVipPowerCountByLevel(type: number, vipLevel: number): number {
		return Number(this.getItemById(type)?.content.split(",")[vipLevel] ?? 0);
	}
}
