/*
 * Reads three sections of one table, any of which may be absent: lookups by id then give
 * undefined, the seven-day section an empty object that can still be looped over.
 */
import { DataTable } from "./DataTable";
import type { OnlineRewardTable } from "./Tables";

type Day = OnlineRewardTable["SevenDay"][string];

/** Rewards for logging in, staying and having been away. */
export class OnlineRewardJson extends DataTable<OnlineRewardTable> {
	getAllSevenDayData(): OnlineRewardTable["SevenDay"] {
		return this.data.SevenDay ?? {};
	}

	getOnlineInfoById(id: number): Day | undefined {
		return this.data.Online?.[id];
	}

	getOfflineRewardsById(id: number): Day["Reward"] | undefined {
		return this.data.Offline?.[id]?.Reward;
	}
}
