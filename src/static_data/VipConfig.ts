import { CommonConfig } from "#core/config/CommonConfig";
import { TableReader } from "./TableReader";
import type { VipCfgRow } from "./Tables";

/** What each VIP level takes and brings. */
export class VipConfig extends TableReader<VipCfgRow> {
	/** The last level that can be reached: an operator may have fewer. */
	get topLevel(): number {
		const last = Object.keys(this.json).at(-1);
		return Math.min(Number(last ?? 0), CommonConfig.MAX_VIP_LEVEL);
	}

	getVipConfigByLvl(vipLevel: number): VipCfgRow | undefined {
		return this.findItem(vipLevel);
	}
}
