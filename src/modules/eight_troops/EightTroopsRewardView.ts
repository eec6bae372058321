/*
 * Lists the fronts of the open map with their rewards, and claims them singly or all at once. The
 * rows come from the campaign map, while what is passed and taken comes from the EightTroops
 * cache. Both kinds of answer end in showTaken, which draws again and, on success, opens a window
 * with the goods gained.
 */
import { EightTroops } from "#cache/EightTroops";
import { showClaims } from "#core/common/ClaimLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { describeRewards } from "#utils/describeRewards";
import { openView, warn } from "#utils/ui";

/** The rewards of the fronts on the open map. */
export class EightTroopsRewardView extends PopView {
	override onLoad(): void {
		this.node.part("bg/body/btn_all", Button).onClick(() => {
			const { mode: level, hasReward } = EightTroops.instance;
			if (hasReward) send(P.C_2_S_EIGHT_TROOS_REWARD_ONEKEY, { level });
			else warn("暂无可领取的奖励");
		});
		receive(this, P.S_2_C_EIGHT_TROOS_ENTRY, () => this.draw());
		// This answer names a single front, wrapped in an array so that it can share the path of
		// the bulk answer.
		receive(this, P.S_2_C_EIGHT_TROOS_REWARD, ({ ret, fronts }) =>
			this.showTaken(ret, [fronts]),
		);
		receive(this, P.S_2_C_EIGHT_TROOS_REWARD_ONEKEY, ({ ret, rewardFronts }) =>
			this.showTaken(ret, rewardFronts),
		);
		this.draw();
	}

	/**
	 * The list is drawn whatever the result, but the goods are shown only when ret is 0. With
	 * taken as [1, 3], the rewards of the objects with fronts 1 and 3 are joined into one list.
	 */
	private showTaken(ret: number, taken: readonly number[]): void {
		this.draw();
		const rewards = frontsOnMap()
			.filter(({ fronts = 0 }) => taken.includes(fronts))
			.flatMap(({ Reward }) => Reward ?? []);
		if (ret === 0) openView(V.COMMON_REWARD_UI, describeRewards(rewards));
	}

	private draw(): void {
		const {
			mode: level,
			passFronts,
			rewardFronts,
			hasReward,
		} = EightTroops.instance;
		const claims = frontsOnMap().map(({ name, fronts = 0, Reward }) => ({
			title: `攻破${name}`,
			note: `第${fronts}阵`,
			goods: describeRewards(Reward ?? []),
			isReached: passFronts.includes(fronts),
			isTaken: rewardFronts.includes(fronts),
			take: () => send(P.C_2_S_EIGHT_TROOS_REWARD, { level, fronts }),
		}));
		showClaims(this.node.part("bg/body/list", ShortList), claims);
		this.node.part("bg/body/btn_all", PushButton).isReady = hasReward;
	}
}

/**
 * Objects whose front number is missing or 0 are dropped, so the default of 0 in the callers is
 * there for the types and doesn't show up in a row.
 */
const frontsOnMap = () =>
	app.role.campaign.map.objects.filter(({ fronts }) => fronts);
