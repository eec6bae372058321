import { BattleSideEnum } from "#core/enum/BattleEnum";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import type { GeneralLook } from "#modules/battle/generals";

/** Red and purple generals have flags of their own. */
const FLAG_BY_QUALITY: Readonly<Record<number, number>> = { 5: 2, 6: 3 };
const FLAGS_A_SIDE = 3;
/** From the middle of the army to the pole, and on to the middle of the cloth. */
const POLE = 54;
const CLOTH = 24;

export function flagPicture({ quality }: GeneralLook, side: number): string {
	const first = side === BattleSideEnum.RIGHT ? FLAGS_A_SIDE : 0;
	return `ui/battle/flag_${first + (FLAG_BY_QUALITY[quality] ?? 1)}`;
}

/** Stands behind an army, with the first character of its general's name. */
export class ArmyFlag extends Component {
	/** Without a general there is no flag. */
	show(general: GeneralLook | undefined, side: number): void {
		const { node } = this;
		node.active = general !== undefined;
		if (!general) return;
		const back = side === BattleSideEnum.RIGHT ? 1 : -1;
		node.x = POLE * back;
		node.ensure(Sprite).path = flagPicture(general, side);
		const letter = node.part("letter", Label);
		letter.node.x = CLOTH * back;
		letter.setFields({
			text: [...general.name][0] ?? "",
			color: general.color,
		});
	}
}
