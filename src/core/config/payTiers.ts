/** An amount of gold that can be bought. */
export interface PayTier {
	/** Name of its picture. */
	readonly icon: string;
	/** Key of its name. */
	readonly name: string;
	/** Gold. */
	readonly num: number;
	/** Gold for one yuan. */
	readonly rate: number;
}

export const GOLD_PER_YUAN = 10;

/** The name is the first, second or third of the recharge texts. */
export const payTier = (icon: string, name: number, num: number): PayTier => ({
	icon,
	name: `recharge.lbl.text${name}`,
	num,
	rate: GOLD_PER_YUAN,
});

/** In yuan. */
export const priceOf = ({ num, rate }: PayTier): number => num / rate;

/** What is sold where a channel has no tiers of its own. */
export const USUAL_TIERS: readonly PayTier[] = [
	payTier("d625", 1, 60),
	payTier("d625", 1, 300),
	payTier("d625", 2, 680),
	payTier("d626", 2, 1280),
	payTier("d626", 3, 3280),
	payTier("d627", 3, 6480),
];
