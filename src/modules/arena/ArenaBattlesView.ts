/*
 * Lists the duels handed over at opening and lets the player replay them. The view turns battle
 * records into the shape that DuelLine draws, with a replay callback for each. These callbacks run
 * replayDuel, which ArenaView also uses for a duel that has just been fought. Two view modules are
 * typed with this one class, and ArenaView opens them with different lists.
 */
import type { ArenaBattle } from "#cache/Arena";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import type { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { relativeTime } from "#modules/contest/contestScreen";
import { type Duel, DuelLine } from "#modules/contest/DuelLine";

/** Duels of the arena, the newest first: the role's own, or those for the top ranks. */
export class ArenaBattlesView extends PopView {
	override init(battles: readonly ArenaBattle[] = []): void {
		// toSorted works on a copy, so the caller's array keeps its order.
		const duels = battles
			.toSorted((a, b) => b.battle_time - a.battle_time)
			.map(
				(battle): Duel => ({
					heading: relativeTime(clock.serverUTCTime - battle.battle_time),
					names: [battle.atk_name, battle.def_name],
					notes: [`第${battle.atk_rank}名`, `第${battle.def_rank}名`],
					isFirstWin: battle.is_win === 1,
					replay: () => replayDuel(battle, this),
				}),
			);
		this.node.part("bg/body/list", ShortList).of(DuelLine).setData(duels);
		this.node.need("empty").active = !duels.length;
	}
}

export function replayDuel(battle: ArenaBattle, host: ViewBase): void {
	const { arena, battle: replays } = app.role;
	replays.showBattleChallenge(
		battle.general_report_id,
		host,
		battle.player_report_id,
		arena.reportAddress,
	);
}

declare module "#core/view/Views" {
	interface Views {
		[V.ARENA_HISTORY_VIEW]: ArenaBattlesView;
		[V.ARENA_TOP_BATTLE_VIEW]: ArenaBattlesView;
	}
}
