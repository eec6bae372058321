import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import type { GeneralSkinRow } from "#static_data/Tables";

/** `skinType` of the looks that generals begin with. */
export const BASE_SKIN = 1;

/** What a skin adds, as effects with whole values: growth counts in hundredths. */
export const skinEffects = (
	skin: GeneralSkinRow,
): { effectId: number; effectValue: number }[] =>
	[
		[EFFECT_TYPE.LEADER, skin.leader],
		[EFFECT_TYPE.ATTACK, skin.strength],
		[EFFECT_TYPE.MENTAL, skin.intellect],
		[LEADER_GROWTH, 100 * skin.leaderIncrease],
		[LEADER_GROWTH + 1, 100 * skin.strengthIncrease],
		[LEADER_GROWTH + 2, 100 * skin.intellectIncrease],
	].flatMap(([effectId = 0, value = 0]) =>
		value > 0 ? { effectId, effectValue: Math.round(value) } : [],
	);

/** The effect type of the growth of leadership; those of strength and intellect follow it. */
const LEADER_GROWTH = 33;

export const isGrowth = (type: number): boolean =>
	type >= LEADER_GROWTH && type <= LEADER_GROWTH + 2;
