/*
 * The window turns each task into a claim with its text, progress, rewards and a way to take them.
 * It draws at once from the cached tasks and asks the server for fresh ones, whose event draws it
 * again. Taking a reward sends a request, and the answer redraws the list and, on success, opens
 * the reward window.
 */
import { TASK_REWARD } from "#cache/HolyBattle";
import { showClaims } from "#core/common/ClaimLine";
import { EventEnum } from "#core/enum/EventEnum";
import { HolyTaskState } from "#core/enum/HolyBattleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { describeRewards } from "#utils/describeRewards";
import { openView } from "#utils/ui";

/** The tasks of the holy battle and their rewards. */
export class HolyBattleTaskView extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.HOLY_BATTLE_TASK_INFO, () => this.draw());
		receive(this, P.S_2_C_HOLY_BATTLE_GET_REWARD, ({ ret, ident }) => {
			// The list is redrawn whatever the result, before the reward window may open.
			this.draw();
			const row = app.staticData.holyBattleTask.getItemById(ident);
			if (ret === 0)
				openView(V.COMMON_REWARD_UI, describeRewards(row?.Reward ?? []));
		});
		this.draw();
		// Since the map has opened, guards may have fallen.
		send(P.C_2_S_HOLY_BATTLE_INFO, {});
	}

	private draw(): void {
		const claims = app.role.holyBattle.tasks.flatMap(
			({ ident, progress, state }) => {
				const row = app.staticData.holyBattleTask.getItemById(ident);
				// flatMap drops the empty array, so a task without a table row takes no line.
				if (!row) return [];
				return {
					title: row.desc,
					note: `${Math.min(progress, row.num)}/${row.num}`,
					goods: describeRewards(row.Reward),
					isReached: state === HolyTaskState.REACHED,
					isTaken: state === HolyTaskState.TAKEN,
					take: () =>
						send(P.C_2_S_HOLY_BATTLE_GET_REWARD, {
							rewardType: TASK_REWARD,
							ident,
						}),
				};
			},
		);
		showClaims(this.node.part("bg/body/list", ShortList), claims);
	}
}
