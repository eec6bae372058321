/*
 * Holds the units of both sides during a fight and writes down each blow, loss, morale change and
 * buff as an action for the report. `hurt` and `changeMorale` first pass their amounts through
 * `bySide`, which trims them to what a unit can bear and drops those without effect, then apply
 * and record the rest. The actions pile up until `takeActions` empties the list, so whoever runs
 * the fight decides which of them form a group.
 */
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { BattleActionType } from "#core/enum/BattleReportEnum";
import { shieldOf } from "#rules/battleRules";
import { groupBy } from "#static_data/indexes";
import type { BattleAction } from "#utils/BattleAction";
import type { Army } from "./Army";
import { Buff, type HeldBuff, Unit } from "./Unit";

/**
 * The sign depends on the method: a positive amount takes soldiers in `hurt` but adds morale in
 * `changeMorale`.
 */
type Changes = readonly (readonly [unit: Unit, amount: number])[];

const { LEFT, RIGHT } = BattleSideEnum;
/** These grow stronger each time they are laid on a unit. */
const STACKING: ReadonlySet<number> = new Set([Buff.BURNING, Buff.ILL]);
const MOST_STACKS = 3;
const MOST_PROTECTION = 0.8;

/** The units of a fight. Every change of them goes through here and is recorded, so the report can't differ from the fight. */
export class Field {
	/**
	 * The fallen stay in this list, so that losses can still be counted at the end; use `living`
	 * for those who can act.
	 */
	readonly units: readonly Unit[];
	private readonly actions: BattleAction[] = [];

	constructor(attacker: Army, defender: Army) {
		this.units = [...unitsOf(attacker, LEFT), ...unitsOf(defender, RIGHT)];
	}

	get isDecided(): boolean {
		// Also true from the start if an army comes without soldiers, and then no round is fought.
		return !this.living(LEFT).length || !this.living(RIGHT).length;
	}

	/** From the front to the back. */
	living(side: number): Unit[] {
		return this.units.filter((unit) => unit.side === side && unit.isAlive);
	}

	foesOf({ side }: Unit): Unit[] {
		return this.living(side === LEFT ? RIGHT : LEFT);
	}

	/** Returns what has happened since the last call. */
	takeActions(): BattleAction[] {
		return this.actions.splice(0);
	}

	/**
	 * Only records the blow; the losses it causes go through `hurt`.
	 */
	attack({ side, pos }: Unit, skillId: number, effect = 0): void {
		const action = BattleActionType.ACTION_TYPE_ATK;
		this.actions.push({ side, action, targets: [{ pos, skillId, effect }] });
	}

	/** Takes soldiers; a negative amount heals, up to the number that set out. */
	hurt(losses: Changes): void {
		// Losses round up, so even 0.2 costs one soldier. A unit that set out with 1000 and has
		// 995 gets 5 back from -10.5. A shield can lift a unit above its starting number; the
		// outer minimum with 0 keeps healing from taking those soldiers away.
		const within = (unit: Unit, amount: number) =>
			amount > 0
				? Math.min(unit.soldiers, Math.ceil(amount))
				: Math.min(
						0,
						Math.max(unit.soldiers - unit.fighter.soldiers, Math.floor(amount)),
					);
		for (const [side, changes] of bySide(losses, within)) {
			for (const [unit, hurt] of changes) {
				unit.soldiers -= hurt;
				// Without this, the fallen would still show and lose buffs in later rounds.
				if (!unit.isAlive) unit.buffs.clear();
			}
			const targets = changes.map(([{ pos }, hurt]) => ({ pos, hurt }));
			this.actions.push({
				side,
				action: BattleActionType.ACTION_TYPE_HURT,
				targets,
			});
		}
	}

	changeMorale(gains: Changes): void {
		// Tired units get half of a gain, rounded: 25 becomes 13. Losses count in full but stop at
		// zero morale.
		const within = (unit: Unit, amount: number) =>
			Math.max(
				-unit.morale,
				Math.round(amount > 0 && unit.has(Buff.TIRED) ? amount / 2 : amount),
			);
		for (const [side, changes] of bySide(gains, within)) {
			for (const [unit, morale] of changes) unit.morale += morale;
			const targets = changes.map(([{ pos }, morale]) => ({ pos, morale }));
			this.actions.push({
				side,
				action: BattleActionType.ACTION_TYPE_MORALE,
				targets,
			});
		}
	}

	addBuff(unit: Unit, type: number, buff: Omit<HeldBuff, "stacks">): void {
		// A shield adds its soldiers only when it is new; laying it again just renews the turns.
		// Burning laid on four times has 1, 2, 3 and again 3 stacks.
		const before = unit.buffs.get(type)?.stacks ?? 0;
		if (type === Buff.SHIELDED && !before)
			unit.soldiers += shieldOf(unit.fighter.maxSoldiers);
		const stacks = STACKING.has(type) ? Math.min(MOST_STACKS, before + 1) : 1;
		unit.buffs.set(type, { ...buff, stacks });
		this.showBuff(unit, type);
	}

	removeBuff(unit: Unit, type: number): void {
		if (!unit.buffs.delete(type)) return;
		// Soldiers that the shield still holds above the maximum go with it.
		if (type === Buff.SHIELDED)
			unit.soldiers = Math.min(unit.soldiers, unit.fighter.maxSoldiers);
		this.showBuff(unit, type);
	}

	/** Records how long a buff still lasts. */
	showBuff({ side, pos, buffs }: Unit, type: number): void {
		// After a removal the buff is no longer found, and the 0 turns recorded here tell the
		// report that it has ended.
		const { turns = 0, stacks = 0 } = buffs.get(type) ?? {};
		const target = { type, state: turns, poses: [pos] };
		this.actions.push(
			STACKING.has(type)
				? {
						side,
						action: BattleActionType.ACTION_TYPE_BUFF2,
						targets: [{ ...target, extra: stacks }],
					}
				: {
						side,
						action: BattleActionType.ACTION_TYPE_BUFF,
						targets: [target],
					},
		);
	}
}

function unitsOf({ fighters, decHurt = 0 }: Army, side: number): Unit[] {
	return fighters
		.toSorted((a, b) => a.pos - b.pos)
		.map((fighter) => {
			const protection = Math.min(MOST_PROTECTION, fighter.protection ?? 0);
			const soldiers = Math.max(0, Math.round(fighter.soldiers));
			const maxSoldiers = Math.max(soldiers, Math.round(fighter.maxSoldiers));
			// The two savings multiply: protection 0.3 and `decHurt` 1000 leave 0.7 × 0.9 = 0.63
			// of a loss. The cap of 0.8 applies to the fighter's own protection only.
			const exposure = (1 - protection) * (1 - decHurt / 10_000);
			return new Unit({ ...fighter, soldiers, maxSoldiers }, side, exposure);
		});
}

/** The changes that are left for living units within their limits; an action names one side. */
function bySide(
	changes: Changes,
	within: (unit: Unit, amount: number) => number,
): ReadonlyMap<number, Changes> {
	// All limits are worked out before the first change is applied, so a unit should appear only
	// once in a list. The fallen are dropped, which means that healing can't bring them back.
	const real = changes
		.map(([unit, amount]) => [unit, within(unit, amount)] as const)
		.filter(([unit, amount]) => unit.isAlive && amount);
	return groupBy(real, ([unit]) => unit.side);
}
