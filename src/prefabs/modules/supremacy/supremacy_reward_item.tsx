/*
 * Lays out one reward, whose name hangs 14 below the 68 square.
 */
import { SceneText } from "#look/texts";
import { SupremacyRewardItem } from "#modules/supremacy/SupremacyRewardItem";

export default (
	<SupremacyRewardItem name="supremacy_reward_item" size={[68, 68]}>
		<SceneText name="name" fontSize={17} y={-48} />
	</SupremacyRewardItem>
);
