/*
 * Queues up to two reports and starts the next one each time a battle has been left.
 */
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { namesReport } from "#utils/reportPlace";

/** Replays the reports of a match one after the other. It shows nothing itself and closes after the last one. */
export class ChallengePlayBattle extends ViewBase {
	private waiting: string[] = [];
	private host = "";

	override init(
		generalReportId: string,
		_parent?: unknown,
		playerReportId = "",
		host = "",
	): void {
		// The Set drops a second id equal to the first, so the same battle isn't shown twice. If
		// no id names a report, the view closes as soon as it starts.
		this.waiting = [...new Set([generalReportId, playerReportId])].filter(
			namesReport,
		);
		this.host = host;
	}

	override start(): void {
		// Scheduled, not called directly: BattleManager sends this event from its onDestroy, while
		// the old battle is still being taken down.
		listen(this, EventEnum.BATTLE_SINGLE_EXIT, () =>
			this.scheduleOnce(this.playNext),
		);
		this.playNext();
	}

	private readonly playNext = () => {
		const reportId = this.waiting.shift();
		if (reportId) app.role.battle.showBattle(reportId, this.host);
		else this.disposeSelf();
	};
}

declare module "#core/view/Views" {
	interface Views {
		[V.ARENA_CHALLENGE_UI]: ChallengePlayBattle;
	}
}
