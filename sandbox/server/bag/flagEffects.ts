import { table } from "#sandbox/content/pack";
import type { Dice } from "#sandbox/Dice";
import { type Item, rowOf } from "./Item";

/** Whole percents: of the main effect for each grade of flag, and the bounds of the others. */
const MAIN = 5;
const LEAST = 1;
const MOST = 6;

/** A new flag's effects: one on its own attribute, and one more for each grade. */
export function rollFlagEffects(flag: Item, dice: Dice): Item["flagEffects"] {
	const { effectType, battleFlag: grade = 1 } = rowOf(flag);
	const kinds = Object.values(table("Types").BattleFlagEffect[0]?.Type ?? {});
	const others = Array.from({ length: grade }, () => ({
		effect_type: dice.pick(kinds)?.ident ?? effectType,
		effect_value: dice.whole(LEAST, MOST) / 100,
	}));
	const main = { effect_type: effectType, effect_value: (MAIN * grade) / 100 };
	return [main, ...others];
}
