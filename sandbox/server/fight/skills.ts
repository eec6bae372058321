import { BattleAtkEffectEnum } from "#core/enum/BattleEnum";
import { table } from "#sandbox/content/pack";
import type { Dice } from "#sandbox/Dice";
import type { SkillRow } from "#static_data/Tables";
import type { BlowValues } from "./Army";
import type { Field } from "./Field";
import { isFriendly, Target, targetsOf } from "./targets";
import { Buff, type Unit } from "./Unit";

/** How a skill is used. */
export interface Use {
	readonly level?: number;
	/** The blow answers one of this foe's. */
	readonly counters?: Unit;
}

const DAMAGE = 1;
const MORALE = 2;
const HEALING = 3;
/** `side` of an effect that is meant for the user's own side. */
const OWN_SIDE = 2;
const BLOWS: Readonly<Record<number, keyof BlowValues>> = {
	3: "tactic",
	4: "stratagem",
};
/** Share of its soldiers that a unit would kill of a foe without any defence. */
const DEADLINESS = 0.3;
const CRITICAL_SHARE = 1.5;
const COUNTER_SHARE = 0.5;

/** Lets a unit use a skill with all its effects. Returns the foes that were hit. */
export function useSkill(
	field: Field,
	dice: Dice,
	unit: Unit,
	skill: SkillRow,
	{ level = 0, counters }: Use = {},
): Unit[] {
	const { target = Target.ONE } = skill;
	const aim = (kind: number) => targetsOf(field, unit, kind, dice);
	const reached = counters ? [counters] : aim(target);
	const foes = isFriendly(target) ? [] : reached;
	const friends = (otherwise: number) =>
		isFriendly(target) ? reached : aim(otherwise);
	const grown = (place: string, value: number) =>
		value * (1 + growthOf(skill, Number(place), level));

	const effects = Object.entries(skill.Effect ?? {});
	const strikes = effects.some(([, { kind }]) => kind === DAMAGE);
	const isCritical = strikes && dice.chance(unit.critical);
	const { CRITICAL, BACK } = BattleAtkEffectEnum;
	const mark = (isCritical ? CRITICAL : 0) + (counters ? BACK : 0);
	const share =
		(isCritical ? CRITICAL_SHARE : 1) * (counters ? COUNTER_SHARE : 1);
	field.attack(unit, skill.ident, mark);

	for (const [place, { kind, side, damageType, value }] of effects) {
		const amount = grown(place, value);
		if (kind === DAMAGE) {
			const blow = BLOWS[damageType] ?? "normal";
			const loss = (foe: Unit) =>
				lossOf(unit, foe, blow) * dice.between(0.9, 1.1);
			field.hurt(foes.map((foe) => [foe, loss(foe) * amount * share]));
		} else if (kind === HEALING)
			heal(field, friends(Target.WEAKEST_FRIEND), () => amount);
		else if (kind === MORALE) {
			const units = side === OWN_SIDE ? friends(Target.SELF) : foes;
			field.changeMorale(units.map((one) => [one, value]));
		}
	}
	for (const [place, buff] of Object.entries(skill.Buff ?? {})) {
		const { buffType, effectValue, round = 1, rate = 1 } = buff;
		const held = { value: grown(place, effectValue), turns: round, from: unit };
		const own = buff.target ?? target;
		for (const one of own === target ? reached : aim(own))
			if (one.isAlive && dice.chance(rate)) field.addBuff(one, buffType, held);
	}
	return strikes ? foes : [];
}

/** Gives units a share of their strength back, unless they are ill. */
export function heal(
	field: Field,
	units: readonly Unit[],
	shareOf: (unit: Unit) => number,
): void {
	const able = units.filter((unit) => !unit.has(Buff.ILL));
	field.hurt(able.map((unit) => [unit, -shareOf(unit) * strengthOf(unit)]));
}

/** What shares of healing and of burning are taken of. */
export const strengthOf = ({ fighter }: Unit): number =>
	fighter.strikesWith ?? fighter.maxSoldiers;

function lossOf(unit: Unit, foe: Unit, blow: keyof BlowValues): number {
	const attack = Math.max(1, unit.attack(blow));
	const odds = attack / (attack + foe.defence(blow));
	return unit.force * DEADLINESS * odds * foe.exposure;
}

/** The share that a skill's levels add to one of its effects; every tenth level has a value of its own. */
function growthOf({ ident }: SkillRow, place: number, level: number): number {
	if (!level) return 0;
	const steps = table("SkillUpgrade").SkillUpgrade[ident]?.Effect.find(
		({ effectId }) => effectId === place,
	)?.Level;
	const step = (at: number) =>
		steps?.find((one) => one.level === at)?.value1 ?? 0;
	const tens = Math.floor(level / 10);
	return step(10) * tens + step(1) * (level - tens);
}
