import { Adviser } from "./parts";
import { RewardPanel } from "./rewards";

export default (
	<RewardPanel name="guide_reward_panel" title="获得奖励" button="领取奖励">
		<Adviser picture={2} height={450} x={-276} y={10} />
	</RewardPanel>
);
