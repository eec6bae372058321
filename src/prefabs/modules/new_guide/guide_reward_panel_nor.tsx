import { Teacher } from "./parts";
import { RewardPanel } from "./rewards";

export default (
	<RewardPanel name="guide_reward_panel_nor" title="初立基业" button="#999#">
		<Teacher height={450} x={-276} y={10} />
	</RewardPanel>
);
