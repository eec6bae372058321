/*
 * One table keyed by soul drives both the `Soul` type and the runtime list of names, in table
 * order.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";

/** The goods that raise each soul. */
export const SOULS = {
	dragon: Kind.DRAG,
	tiger: Kind.TIGER,
	suzaku: Kind.ROSEFINCH,
	basaltic: Kind.BASALT,
	roc: Kind.ROC,
} as const;

export type Soul = keyof typeof SOULS;
export const SOUL_NAMES = Object.keys(SOULS) as readonly Soul[];

export const FORCE_OF_SOUL_LEVEL = 10;
