import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { Goods } from "../goods";
import type { Role } from "../Role";
import { researchEffects } from "./estate/research";
import { sumOf } from "./generals/values";
import { guildEffects } from "./guild/contributions";
import { skillEffects } from "./lord";
import { legionEffects } from "./season/legions";

/** The share by which the role's technologies, those of its guild and legion, and its lord's skills raise what it gets. */
export const gainOf = (role: Role, ...effects: number[]): number =>
	sumOf([
		...researchEffects(role),
		...guildEffects(role),
		...legionEffects(role),
		...skillEffects(role),
	])(...effects);

/** What a win brings that is worth so much merit by itself. */
export function meritFor(role: Role, worth: number): Goods {
	const gain = gainOf(role, EFFECT_TYPE.BATTLE_ACHIEVEMENT_PERCENT);
	return { type: Kind.MILITARY, num: Math.floor(worth * (1 + gain)) };
}

/** The same for prestige. */
export function prestigeFor(role: Role, worth: number): Goods {
	const gain = gainOf(role, EFFECT_TYPE.BATTLE_PRESTIGE_PERCENT);
	return { type: Kind.PRESTIGE, num: Math.floor(worth * (1 + gain)) };
}
