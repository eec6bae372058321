import { EFFECT_TYPE as Effect } from "#core/enum/TypeEnum";

/** Effects that add points to attack and defence. */
export const POINTS: ReadonlySet<number> = new Set<number>([
	Effect.PHYSICS_ATTACK,
	Effect.PHYSICS_DEFENSE,
	Effect.PLAN_ATTACK,
	Effect.PLAN_DEFENSE,
	Effect.TACTICS_ATTACK,
	Effect.TACTICS_DEFENSE,
]);

/** Effects that raise them by a share. */
export const SHARES: ReadonlySet<number> = new Set<number>([
	Effect.PHYSICS_ATTACK_PERCENT,
	Effect.PHYSICS_DEFENSE_PERCENT,
	Effect.PLAN_ATTACK_PERCENT,
	Effect.PLAN_DEFENSE_PERCENT,
	Effect.TACTICS_ATTACK_PERCENT,
	Effect.TACTICS_DEFENSE_PERCENT,
]);
