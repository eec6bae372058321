import { HUNTING_GAME_TYPE as Hunt } from "#core/enum/HuntingEnum";

/** A VIP level and a role level. */
export interface Standing {
	readonly vip: number;
	readonly level: number;
}

interface HuntTerms extends Standing {
	readonly gold: number;
}

/** What each kind of hunt costs, and what a role must have reached for it. */
export const HUNTS: Readonly<Record<Hunt, HuntTerms>> = {
	[Hunt.NOR]: { gold: 0, vip: 0, level: 0 },
	[Hunt.ONE]: { gold: 10, vip: 0, level: 0 },
	[Hunt.TWO]: { gold: 30, vip: 1, level: 0 },
	[Hunt.THREE]: { gold: 60, vip: 3, level: 140 },
};

/** Either of these makes the first of the better hunts free. */
export const FREE_FROM: Standing = { vip: 2, level: 110 };

export const mayHunt = (kind: Hunt, { vip, level }: Standing): boolean =>
	vip >= HUNTS[kind].vip && level >= HUNTS[kind].level;

export function huntPrice(kind: Hunt, { vip, level }: Standing): number {
	const isFree = vip >= FREE_FROM.vip || level >= FREE_FROM.level;
	return kind === Hunt.ONE && isFree ? 0 : HUNTS[kind].gold;
}
