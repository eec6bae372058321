/** Gold for the first and the second purchase of a day; there is no third. */
export const BOSS_ATTACK_PRICES: readonly number[] = [20, 50];
export const BOSS_ATTACKS_BOUGHT = 5;
export const BOSS_SWEEP_VIP = 5;
export const BOSS_IS_OPEN = 1;

const DAMAGE_A_LEVEL = 2_000_000;

/** The damage that has to be exceeded for a reward; its `value` is in percent. */
export const damageGoal = ({ value }: { value: number }, bossLevel: number) =>
	(value * DAMAGE_A_LEVEL * bossLevel) / 100;
