import { BattleSideEnum } from "#core/enum/BattleEnum";
import { Component } from "#engine/Component";
import { Sprite } from "#engine/Sprite";

/** The shadow below an army, on ground in the colour of its side. */
export class ArmyGround extends Component {
	show(side: number): void {
		const letter = side === BattleSideEnum.RIGHT ? "r" : "l";
		this.node.part("side", Sprite).path = `ui/campaign/cell_${letter}`;
	}
}
