/*
 * Draws one row of the battle log: result, opponent's name, points won or lost, age and a replay
 * button. Result and points share one look, chosen by whether the battle was won.
 */
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { relativeTime } from "#modules/contest/contestScreen";
import { resultLook } from "#modules/contest/DuelLine";
import type { RecordOf } from "#network/protocol/RecordType";
import type { TournamentBattleInfo } from "#network/protocol/tournament";

type LogEntry = RecordOf<typeof TournamentBattleInfo> & {
	/**
	 * Carried by each entry because the replay needs it together with the report's id.
	 */
	readonly report_address: string;
};

/** One battle of the role's log. */
export class TournamentBattleItemView extends ListItem<LogEntry> {
	override setData(entry: LogEntry): void {
		const { node } = this;
		const look = resultLook(entry.is_win === 1);
		node.part("result", Label).setFields(look);
		node.part("name", Label).text = entry.name;
		node.part("points", Label).setFields({
			...look,
			text: `${entry.is_win ? "+" : "-"}${Math.abs(entry.integral)}`,
		});
		node.part("age", Label).text = relativeTime(
			clock.serverUTCTime - entry.timestamp,
		);
		node
			.part("replay", Button)
			.onClick(() =>
				app.role.battle.showBattle(entry.report_id, entry.report_address),
			);
	}
}
