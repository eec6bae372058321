/*
 * The same kind of reward panel, with `Teacher` as its figure.
 */
import { Teacher } from "./parts";
import { RewardPanel } from "./rewards";

export default (
	<RewardPanel name="guide_reward_panel_nor" title="初立基业" button="#999#">
		<Teacher height={470} x={168} y={234} />
	</RewardPanel>
);
