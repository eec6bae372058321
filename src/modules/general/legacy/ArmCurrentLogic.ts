import { Component } from "#engine/Component";
import { SoldierCard, soldierRow } from "#modules/general/soldiers/SoldierCard";

/** A general's two kinds of soldiers; the one that fights is marked. */
export class ArmCurrentLogic extends Component {
	init(fighting: number, ...pair: readonly [number, number]): void {
		for (const [i, card] of this.node.all(SoldierCard).entries()) {
			card.show(soldierRow(pair[i] ?? 0));
			card.node.need("fights").active = pair[i] === fighting;
		}
	}
}
