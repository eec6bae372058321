/*
 * Lists rank rewards in a pop-up that grows with its rows.
 */
import { Popup } from "#look/windows";
import { NewWorldRankRewardView } from "#modules/new_world/NewWorldRankRewardView";
import { prizeRow, rows } from "./parts";

/**
 * The size repeats that of prizeRow, and most raises the default of 5 rows to 6.
 */
export default (
	<NewWorldRankRewardView name="new_world_rank_reward">
		<Popup title="#11173#" width={780}>
			{rows({ row: prizeRow, width: 684, height: 80, most: 6 })}
		</Popup>
	</NewWorldRankRewardView>
);
