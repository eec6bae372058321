import { TableReader } from "./TableReader";
import type { VipGiftRow } from "./Tables";

/** Rewards for reaching a VIP level. */
export class VipGift extends TableReader<VipGiftRow> {
	/** Nothing for a level without rewards. */
	getVipRewardByLvl(vipLevel: number): VipGiftRow | undefined {
		return this.findItem(vipLevel);
	}
}
