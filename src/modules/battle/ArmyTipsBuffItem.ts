import { BattleBuffEffectEnum } from "#core/enum/BattleEnum";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { picturePath } from "#utils/picturePath";
import { buffRow } from "./army/ArmyPictures";

const COLORS: Readonly<Record<number, string>> = {
	[BattleBuffEffectEnum.ADD]: colors.gain,
	[BattleBuffEffectEnum.REDUCE]: colors.shortage,
	[BattleBuffEffectEnum.CONFUSE]: colors.shortage,
};

/** A buff in the army tips, with the rounds that it lasts and how often it lies on the army. */
export class ArmyTipsBuffItem extends Component {
	setBuff(id: number): void {
		const row = buffRow(id);
		if (!row) return;
		this.node.part("buff_icon", Sprite).path = picturePath(row.buffIcon);
		this.node
			.part("buff_name", Label)
			.setFields({ text: row.name, color: COLORS[row.isBuff] ?? colors.body });
	}

	setCount(state: number): void {
		this.node.part("buff_num", Label).text = state;
	}

	/** -1: none. */
	setOverlay(count: number): void {
		this.node.part("buff_overlay", Label).text = count > 0 ? `×${count}` : "";
	}
}
