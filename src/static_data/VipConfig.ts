import { TableReader } from "./TableReader";
import type { VipCfgRow } from "./Tables";

/** What each VIP level takes and brings. */
export class VipConfig extends TableReader<VipCfgRow> {
	getVipConfigByLvl(vipLevel: number): VipCfgRow | undefined {
		return this.findItem(vipLevel);
	}
}
