/*
 * Puts the shared list of claims into a popup for the damage rewards, under the view that controls
 * it.
 */
import { Popup } from "#look/windows";
import { WorldBossOfferRewardView } from "#modules/world_boss/WorldBossOfferRewardView";
import { ClaimList } from "../common/claims";

export default (
	<WorldBossOfferRewardView name="world_boss_offer_reward_ui">
		<Popup title="伤害奖励" width={880}>
			<ClaimList />
		</Popup>
	</WorldBossOfferRewardView>
);
