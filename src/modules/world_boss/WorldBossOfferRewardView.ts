/*
 * Lists the boss's damage rewards with their goals, the player's progress and a way to take each.
 * The opener hands over the first figures, messages from the server then renew them, and draw()
 * rebuilds the whole list from the three fields. Taking a reward only sends a request: the row
 * counts as taken once the answer has added its ident.
 */
import { showClaims } from "#core/common/ClaimLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { damageGoal } from "#rules/worldBossRules";
import { describeRewards } from "#utils/describeRewards";
import { openView } from "#utils/ui";
import { damageText } from "./WorldBossRankInfoView";

/** The rewards for damage to the boss. */
export class WorldBossOfferRewardView extends PopView {
	private hurt = 0;
	private bossLevel = 0;
	private drawn: readonly number[] = [];

	override init(
		maxHurt: number,
		bossLevel: number,
		drawn: readonly number[],
	): void {
		this.hurt = maxHurt;
		this.bossLevel = bossLevel;
		this.draw(drawn);
	}

	override onLoad(): void {
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, (info) => {
			this.hurt = info.max_hurt;
			this.draw(info.reward_ident);
		});
		// With a new day comes another boss.
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, ({ level }) => {
			this.bossLevel = level;
			// The goals depend on the boss's level, so the list is measured anew although the
			// taken rewards are the same.
			this.draw(this.drawn);
		});
		receive(
			this,
			P.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
			({ ident }) => {
				// A new array, since the present one may belong to the view that opened this one.
				this.draw([...this.drawn, ident]);
				const row = app.staticData.worldBossAchieveReward.getItemById(ident);
				openView(V.COMMON_REWARD_UI, describeRewards(row?.Reward ?? []));
			},
		);
	}

	private draw(drawn: readonly number[]): void {
		this.drawn = drawn;
		const claims = app.staticData.worldBossAchieveReward.achieveRewards.map(
			(row) => {
				const { ident } = row;
				const goal = damageGoal(row, this.bossLevel);
				// Damage must exceed the goal: with a goal of 1000, exactly 1000 doesn't reach it
				// and 1001 does.
				return {
					title: `伤害超过${damageText(goal)}`,
					note: `${damageText(this.hurt)}/${damageText(goal)}`,
					goods: describeRewards(row.Reward ?? []),
					isReached: this.hurt > goal,
					isTaken: drawn.includes(ident),
					take: () =>
						send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, { ident }),
				};
			},
		);
		showClaims(this.node.part("bg/body/list", ShortList), claims);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.WORLD_BOSS_OFFER_REWARD_VIEW]: WorldBossOfferRewardView;
	}
}
