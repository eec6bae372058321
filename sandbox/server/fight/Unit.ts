import { BattleBuffSpecialEnum } from "#core/enum/BattleEnum";
import type { BlowValues, Fighter } from "./Army";

/** Rows of the buff table. */
export const Buff = {
	INSPIRED: 1,
	GUARDED: 2,
	SHARP: 3,
	COUNTERING: 4,
	ARDENT: 5,
	RECOVERING: 6,
	BROKEN: 11,
	WEAK: 12,
	BURNING: 13,
	ILL: 14,
	WAVERING: 15,
	CONFUSED: 21,
	TRAPPED: 22,
	TAUNTED: 31,
	HIDDEN: 32,
	TIRED: 41,
	SHIELDED: BattleBuffSpecialEnum.YAO_DUN,
} as const;

export interface HeldBuff {
	readonly value: number;
	readonly stacks: number;
	readonly from: Unit;
	/** Turns of its bearer for which it still lasts. */
	turns: number;
}

/** Chance of a critical blow and of a counter that everybody has. */
const USUAL_CHANCE = 0.05;
/** The last men of a unit fight like this share of those who set out, so that no fight trails off. */
const LAST_STAND = 0.3;

/** A fighter during a fight. */
export class Unit {
	soldiers: number;
	morale = 0;
	readonly buffs = new Map<number, HeldBuff>();

	constructor(
		readonly fighter: Fighter,
		/** A `BattleSideEnum`. */
		readonly side: number,
		/** Share of every loss that it takes. */
		readonly exposure: number,
	) {
		this.soldiers = fighter.soldiers;
	}

	get pos(): number {
		return this.fighter.pos;
	}

	get isAlive(): boolean {
		return this.soldiers > 0;
	}

	/** The number of soldiers that its blows count. */
	get force(): number {
		const { strikesWith, soldiers } = this.fighter;
		return strikesWith ?? Math.max(this.soldiers, soldiers * LAST_STAND);
	}

	get critical(): number {
		return USUAL_CHANCE + (this.fighter.critical ?? 0) + this.value(Buff.SHARP);
	}

	get counter(): number {
		const own = this.fighter.counter ?? 0;
		return USUAL_CHANCE + own + this.value(Buff.COUNTERING);
	}

	attack(kind: keyof BlowValues): number {
		return this.fighter.attack[kind] * this.factor(Buff.INSPIRED, Buff.WEAK);
	}

	defence(kind: keyof BlowValues): number {
		return this.fighter.defence[kind] * this.factor(Buff.GUARDED, Buff.BROKEN);
	}

	has(buff: number): boolean {
		return this.buffs.has(buff);
	}

	/** How strong a buff is on it; 0 without it. */
	value(buff: number): number {
		const held = this.buffs.get(buff);
		return held ? Math.abs(held.value) * held.stacks : 0;
	}

	private factor(raising: number, lowering: number): number {
		return Math.max(0.1, 1 + this.value(raising) - this.value(lowering));
	}
}
