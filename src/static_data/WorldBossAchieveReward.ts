import { TableReader } from "./TableReader";
import type { WorldBossAchieveRewardRow } from "./Tables";

/** What damage to the world boss earns. */
export class WorldBossAchieveReward extends TableReader<WorldBossAchieveRewardRow> {
	readonly achieveRewards = this.rows;
}
