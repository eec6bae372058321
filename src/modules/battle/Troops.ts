import { CommonConfig } from "#core/config/CommonConfig";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { BattleSide } from "#utils/BattleSide";
import { Army } from "./army/Army";

/** On wide screens the sides stand further apart, by this share of the width. */
const SPREAD = 0.04;

/** How far each side stands further out than in its prefab. */
export function sideSpread(): number {
	const width = app.ui.realWidth;
	return width > CommonConfig.DESIGN_WIDTH ? SPREAD * width : 0;
}

/** One side of a replay: the armies on its nine slots. */
export class Troops extends Component {
	side: number = BattleSideEnum.LEFT;
	army!: Element;
	/** By slot. */
	readonly armies = new Map<number, Army>();

	/** A unit on a slot that doesn't exist gets no army. */
	initTroop({ battleUnits }: BattleSide, numberLayer: SceneNode): void {
		const { node, side } = this;
		node.x = side === BattleSideEnum.LEFT ? -sideSpread() : sideSpread();
		for (const [slot, unit] of battleUnits) {
			const army = node
				.find(`pos_${slot}`)
				?.addChild(instantiate(this.army))
				.ensure(Army);
			if (!army) continue;
			army.initArmy(unit, side, numberLayer);
			this.armies.set(slot, army);
		}
	}

	get soldiers(): number {
		let sum = 0;
		for (const { armyData } of this.armies.values())
			sum += armyData.curSoldierNum;
		return sum;
	}

	getArmy(slot: number): Army | undefined {
		return this.armies.get(slot);
	}

	getArmyByGeneralId(id: number): Army | undefined {
		return [...this.armies.values()].find(
			({ armyData }) => armyData.unit.generalId === id,
		);
	}

	reset(): void {
		for (const army of this.armies.values()) army.reset();
	}
}
