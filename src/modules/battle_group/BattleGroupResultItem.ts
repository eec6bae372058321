import { replay } from "#cache/Battle";
import { GeneralHead } from "#core/common/GeneralHead";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { soldiersText } from "#modules/battle/texts";
import type { PlayableReport } from "#utils/BattleReport";
import type { BattleSide } from "#utils/BattleSide";

const { WIN, FAIL } = BattleResultEnum;
const WON = { text: "胜", color: colors.gain };
const LOST = { text: "败", color: colors.shortage };
const DRAWN = { text: "平", color: colors.quiet };

/** One duel of a team battle; its button replays it in full. */
export class BattleGroupResultItem extends ListItem<PlayableReport> {
	override setData(report: PlayableReport): void {
		const { result } = report;
		const verdict = (winning: number, losing: number) =>
			result === winning ? WON : result === losing ? LOST : DRAWN;
		this.showSide("atk", report.atker, verdict(WIN, FAIL));
		this.showSide("def", report.defenser, verdict(FAIL, WIN));
		this.node.part("play_btn", Button).onClick(() => replay(report));
	}

	private showSide(
		name: string,
		side: BattleSide,
		verdict: Record<string, string>,
	): void {
		const node = this.node.need(name);
		const [first] = side.battleUnits.values();
		node.part("head", GeneralHead).show(first?.generalId);
		node.part("lord", Label).text = side.name;
		node.part("losses", Label).text =
			`损失 ${soldiersText(side.getBattleLosses())}`;
		node.part("verdict", Label).setFields(verdict);
	}
}
