/*
 * Fills the shared run window for a series of explorations and hands the view the element for a
 * line of its log.
 */
import { CinnabarButton, GiltButton } from "#look/buttons";
import { AncientCityOneKeyRewardView } from "#modules/ancient_city/AncientCityOneKeyRewardView";
import { logLine, RunWindow } from "./parts";

/**
 * Both buttons share one spot, and the one for taking starts inactive, so it can follow the stop
 * button.
 */
export default (
	<AncientCityOneKeyRewardView name="one_key_reward_view" logLine={logLine}>
		<RunWindow>
			<CinnabarButton name="btn_stop" text="#4765#" x={296} y={-252} />
			<GiltButton
				name="btn_take"
				text="#999#"
				x={296}
				y={-252}
				active={false}
			/>
		</RunWindow>
	</AncientCityOneKeyRewardView>
);
