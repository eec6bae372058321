import { BattleResultEnum, BattleSideEnum } from "#core/enum/BattleEnum";
import { FULL_MORALE } from "#rules/battleRules";
import { table } from "#sandbox/content/pack";
import type { Dice } from "#sandbox/Dice";
import type { BattleAction } from "#utils/BattleAction";
import { sum } from "#utils/sum";
import type { Army } from "./Army";
import { Field } from "./Field";
import { heal, strengthOf, type Use, useSkill } from "./skills";
import { Buff, type Unit } from "./Unit";

/** What a fight has done to one side. */
export interface Toll {
	/** Soldiers left, by place; the fallen have 0. */
	readonly left: ReadonlyMap<number, number>;
	readonly lost: number;
}

/** How a fight has ended, seen from the attacker. */
export interface Outcome {
	readonly result: BattleResultEnum;
	readonly isWon: boolean;
	/** From 1, the best, by the share of soldiers that the attacker has lost. */
	readonly grade: number;
	readonly rounds: number;
	readonly attacker: Toll;
	readonly defender: Toll;
}

const { LEFT, RIGHT } = BattleSideEnum;
const { WIN, FAIL, EVEN } = BattleResultEnum;
const MOST_ROUNDS = 20;
const MORALE_A_BLOW = 25;
const MORALE_WHEN_HIT = 15;
const EXTRA_SKILL_CHANCE = 0.2;
/** Skills of the ordinary blow follow this one, by kind of soldier. */
const BLOW_BASE = 190;
const SOLDIER_KINDS = 5;
/** The shares of lost soldiers up to which the grades are given. */
const GRADES = [0.05, 0.12, 0.2, 0.35, 0.5, 0.7, 1];

/** One fight of two armies, fought out when it is made. */
export class Clash {
	readonly field: Field;
	/** The groups of actions of each round. */
	readonly rounds: BattleAction[][][] = [];
	readonly outcome: Outcome;

	constructor(
		readonly attacker: Army,
		readonly defender: Army,
		private readonly dice: Dice,
		mostRounds = MOST_ROUNDS,
	) {
		this.field = new Field(attacker, defender);
		while (!this.field.isDecided && this.rounds.length < mostRounds)
			this.round();
		this.group(() => {
			for (const unit of this.field.units)
				this.field.removeBuff(unit, Buff.SHIELDED);
		});
		this.outcome = this.judge();
	}

	private round(): void {
		this.rounds.push([]);
		this.group(() => (this.rounds.length === 1 ? this.open() : this.upkeep()));
		for (const unit of this.order())
			if (unit.isAlive && !this.field.isDecided)
				this.group(() => this.turn(unit));
	}

	private group(job: () => void): void {
		job();
		const actions = this.field.takeActions();
		if (actions.length) this.rounds.at(-1)?.push(actions);
	}

	/** The sides take turns, from the front to the back. */
	private order(): Unit[] {
		const isAmbush = this.defender.isSwift && !this.attacker.isSwift;
		return (isAmbush ? [RIGHT, LEFT] : [LEFT, RIGHT])
			.flatMap((side) =>
				this.field.living(side).map((unit, at) => ({ unit, at })),
			)
			.sort((a, b) => a.at - b.at)
			.map(({ unit }) => unit);
	}

	/** The lords use their own skills. */
	private open(): void {
		for (const [side, { masterSkill = 0 }] of [
			[LEFT, this.attacker],
			[RIGHT, this.defender],
		] as const) {
			const [first] = this.field.living(side);
			if (first) this.use(first, masterSkill);
		}
	}

	/** Buffs run out, and those that last do their work. */
	private upkeep(): void {
		const { field } = this;
		const { units } = field;
		for (const unit of units)
			for (const [type, { turns }] of unit.buffs)
				if (turns > 0) field.showBuff(unit, type);
				else field.removeBuff(unit, type);
		const wasting = (unit: Unit) =>
			unit.value(Buff.BURNING) + unit.value(Buff.ILL);
		const mood = (unit: Unit) =>
			unit.value(Buff.ARDENT) - unit.value(Buff.WAVERING);
		field.hurt(units.map((unit) => [unit, wasting(unit) * strengthOf(unit)]));
		heal(field, units, (unit) => unit.value(Buff.RECOVERING));
		field.changeMorale(units.map((unit) => [unit, mood(unit)]));
	}

	private turn(unit: Unit): void {
		for (const buff of unit.buffs.values()) buff.turns--;
		if (unit.has(Buff.CONFUSED)) return;
		const { skillId, skillLevel, extraSkills = [] } = unit.fighter;
		const isReady = unit.morale >= FULL_MORALE && !unit.has(Buff.TRAPPED);
		if (isReady && skillOf(skillId)) {
			const spent = unit.morale;
			this.use(unit, skillId, { level: skillLevel });
			this.field.changeMorale([[unit, -spent]]);
		} else this.strike(unit);
		if (
			unit.isAlive &&
			extraSkills.length &&
			this.dice.chance(EXTRA_SKILL_CHANCE)
		)
			this.use(unit, this.dice.pick(extraSkills) ?? 0);
	}

	private strike(unit: Unit): void {
		const [foe] = this.use(unit, blowOf(unit));
		this.field.changeMorale([[unit, MORALE_A_BLOW]]);
		if (
			foe?.isAlive &&
			!foe.has(Buff.CONFUSED) &&
			this.dice.chance(foe.counter)
		)
			this.use(foe, blowOf(foe), { counters: unit });
	}

	private use(unit: Unit, skillId: number, use?: Use): Unit[] {
		const skill = skillOf(skillId);
		if (!skill || this.field.isDecided) return [];
		const hit = useSkill(this.field, this.dice, unit, skill, use);
		this.field.changeMorale(hit.map((foe) => [foe, MORALE_WHEN_HIT]));
		return hit;
	}

	private judge(): Outcome {
		const stands = (side: number) => this.field.living(side).length > 0;
		const decided = stands(LEFT) ? WIN : FAIL;
		const result = stands(LEFT) && stands(RIGHT) ? EVEN : decided;
		const attacker = this.tollOf(LEFT);
		const share =
			attacker.lost / (attacker.lost + sum(attacker.left.values()) || 1);
		return {
			result,
			isWon: result === WIN,
			grade: GRADES.findIndex((most) => share <= most) + 1,
			rounds: this.rounds.length,
			attacker,
			defender: this.tollOf(RIGHT),
		};
	}

	private tollOf(side: number): Toll {
		const units = this.field.units.filter((unit) => unit.side === side);
		const losses = units.map((unit) => unit.fighter.soldiers - unit.soldiers);
		return {
			left: new Map(units.map(({ pos, soldiers }) => [pos, soldiers])),
			lost: Math.max(0, sum(losses)),
		};
	}
}

const skillOf = (id: number) => table("Skill").Skill[id];

/** Beasts and bosses strike like foot soldiers. */
function blowOf({ fighter }: Unit): number {
	const kind = table("Soldier").Soldier[fighter.soldierId]?.type ?? 1;
	return BLOW_BASE + (kind <= SOLDIER_KINDS ? kind : 1);
}
