/*
 * Shows a duel as a row of the result list, with one part for each side. `setData` turns the
 * single result of the report into a verdict for the attacker and its counterpart for the
 * defender, and `showSide` writes each with the side's name and losses. The teams serve only for
 * the heads and may be absent.
 */
import { replay } from "#cache/Battle";
import { GeneralHead } from "#core/common/GeneralHead";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { soldiersText } from "#modules/battle/texts";
import type { PlayableReport } from "#utils/BattleReport";
import type { BattleTeamInfo } from "#utils/BattleReportGroup";
import type { BattleSide } from "#utils/BattleSide";

const { WIN, FAIL } = BattleResultEnum;
const WON = { text: "胜", color: colors.gain };
const LOST = { text: "败", color: colors.shortage };
const DRAWN = { text: "平", color: colors.quiet };

export interface FoughtDuel {
	readonly report: PlayableReport;
	readonly attacker?: BattleTeamInfo;
	readonly defender?: BattleTeamInfo;
}

/** One duel of a team battle; its button replays it in full. */
export class BattleGroupResultItem extends ListItem<FoughtDuel> {
	override setData({ report, attacker, defender }: FoughtDuel): void {
		const { result } = report;
		// For a `FAIL`, the attacker's call gives `LOST` and the defender's, with the arguments
		// swapped, gives `WON`. A result that is neither is a draw for both.
		const verdict = (winning: number, losing: number) =>
			result === winning ? WON : result === losing ? LOST : DRAWN;
		this.showSide("atk", report.atker, attacker, verdict(WIN, FAIL));
		this.showSide("def", report.defenser, defender, verdict(FAIL, WIN));
		this.node.part("play_btn", Button).onClick(() => replay(report));
	}

	private showSide(
		name: string,
		side: BattleSide,
		team: BattleTeamInfo | undefined,
		verdict: Record<string, string>,
	): void {
		const node = this.node.need(name);
		node.part("head", GeneralHead).show(team?.generalId);
		node.part("lord", Label).text = side.name;
		node.part("losses", Label).text =
			`损失 ${soldiersText(side.getBattleLosses())}`;
		node.part("verdict", Label).setFields(verdict);
	}
}
