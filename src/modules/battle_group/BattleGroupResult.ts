/*
 * Fills and opens the result panel of a team battle: duels with a playable report are joined with
 * their two teams, counted into the score and handed to the list. The close button only hides the
 * node.
 */
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { BattleReportGroup } from "#utils/BattleReportGroup";
import type { FoughtDuel } from "./BattleGroupResultItem";

/** Lists the duels of a team battle under its two parties. */
export class BattleGroupResult extends Component {
	init({ atkTeam, defTeam, battleReportAry }: BattleReportGroup): void {
		const { node } = this;
		const bg = node.need("bg");
		const duels = battleReportAry.flatMap<FoughtDuel>(
			({ report, attackIdx, defenseIdx }) => {
				if (!report?.isPlayable()) return [];
				const attacker = atkTeam.teamInfoAry[attackIdx];
				const defender = defTeam.teamInfoAry[defenseIdx];
				return { report, attacker, defender };
			},
		);
		// The result is told from the attacker's view, so a `FAIL` is a point for the defenders.
		// Results of `WIN`, `FAIL`, `WIN` and a draw give "2 : 1".
		const wins = (result: number) =>
			duels.filter(({ report }) => report.result === result).length;
		node.active = true;
		bg.part("atk_party", Label).text = atkTeam.teamName;
		bg.part("def_party", Label).text = defTeam.teamName;
		bg.part("score", Label).text =
			`${wins(BattleResultEnum.WIN)} : ${wins(BattleResultEnum.FAIL)}`;
		bg.part("list", RecyclingList<FoughtDuel>).setData(duels);
		bg.part("close_btn", Button).onClick(() => {
			node.active = false;
		});
	}
}
