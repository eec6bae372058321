import { BattleResultEnum } from "#core/enum/BattleEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { BattleReport } from "#utils/BattleReport";
import type { BattleReportGroup } from "#utils/BattleReportGroup";

/** Lists the duels of a team battle under its two parties. */
export class BattleGroupResult extends Component {
	init({ atkTeam, defTeam, battleReportAry }: BattleReportGroup): void {
		const { node } = this;
		const bg = node.need("bg");
		const reports = battleReportAry.flatMap(({ report }) => report ?? []);
		const wins = (result: number) =>
			reports.filter((one) => one.result === result).length;
		node.active = true;
		bg.part("atk_party", Label).text = atkTeam.teamName;
		bg.part("def_party", Label).text = defTeam.teamName;
		bg.part("score", Label).text =
			`${wins(BattleResultEnum.WIN)} : ${wins(BattleResultEnum.FAIL)}`;
		bg.part("list", RecyclingList<BattleReport>).setData(reports);
		bg.part("close_btn", Button).onClick(() => {
			node.active = false;
		});
	}
}
