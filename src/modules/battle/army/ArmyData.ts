import { BattleBuffSpecialEnum } from "#core/enum/BattleEnum";
import type { BattleTargetBuff2 } from "#utils/BattleAction";
import type { BattleUnit } from "#utils/BattleSide";

/** The live numbers of an army in a replay. */
export class ArmyData {
	/** The state of every buff, by its id. */
	readonly buffMap = new Map<number, number>();
	readonly buff2Map = new Map<number, BattleTargetBuff2>();
	private soldiers = 0;
	private spirit = 0;

	constructor(readonly unit: BattleUnit) {
		this.reset();
	}

	get maxSoldierNum(): number {
		return this.unit.maxSoldierNum;
	}

	/** The shield lets the soldiers exceed their maximum. */
	get isOutOfRange(): boolean {
		return this.buffMap.has(BattleBuffSpecialEnum.YAO_DUN);
	}

	get curSoldierNum(): number {
		return this.soldiers;
	}

	set curSoldierNum(soldiers: number) {
		const most = this.isOutOfRange ? soldiers : this.maxSoldierNum;
		this.soldiers = Math.max(0, Math.min(soldiers, most));
	}

	get morale(): number {
		return this.spirit;
	}

	set morale(morale: number) {
		this.spirit = Math.max(0, morale);
	}

	/** How often the buff lies on the army; -1 when that isn't counted. */
	getBuff2Overlay(id: number): number {
		return this.buff2Map.get(id)?.extra ?? -1;
	}

	clear(): void {
		this.buffMap.clear();
		this.buff2Map.clear();
	}

	/** Back to the start of the battle. */
	reset(): void {
		this.clear();
		this.curSoldierNum = this.unit.curSoldierNum;
		this.morale = 0;
	}
}
