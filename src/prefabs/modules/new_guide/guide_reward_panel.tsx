/*
 * A reward panel with the adviser's second picture, 470 high.
 */
import { Adviser } from "./parts";
import { RewardPanel } from "./rewards";

export default (
	<RewardPanel name="guide_reward_panel" title="获得奖励" button="领取奖励">
		<Adviser picture={2} height={470} x={168} y={234} />
	</RewardPanel>
);
