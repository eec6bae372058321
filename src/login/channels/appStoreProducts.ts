/*
 * Pairs the App Store's product ids with recharge tiers and gifts, as constant tables built once
 * when the module loads.
 */
import { type PayTier, USUAL_TIERS } from "#core/config/payTiers";

/** One product serves all gifts of its price. */
interface GiftProduct {
	readonly product: string;
	readonly gifts: readonly number[];
}

/**
 * Matched to USUAL_TIERS by position alone, so inserting or reordering on either side moves
 * products to other prices.
 */
const TIER_PRODUCTS = [
	"150018017",
	"15001801730",
	"15001801768",
	"150018017128",
	"150018017328",
	"150018017648",
];

/**
 * Copies each tier, leaving USUAL_TIERS untouched. A seventh tier would get an empty product id.
 */
export const RECHARGE_PRODUCTS: readonly (PayTier & { product: string })[] =
	USUAL_TIERS.map((tier, i) => ({ ...tier, product: TIER_PRODUCTS[i] ?? "" }));

/** The first is the season pass. */
export const GIFT_PRODUCTS: readonly GiftProduct[] = [
	{ product: "1500180172335", gifts: [1809] },
	{ product: "582006", gifts: [10025, 10007, 10019] },
	{ product: "582018", gifts: [10008, 10020] },
	{ product: "582030", gifts: [10009, 10021, 10022] },
	{ product: "582068", gifts: [10010, 10023] },
	{ product: "582098", gifts: [10024, 10011] },
	{ product: "582060", gifts: [10001] },
	{ product: "582099", gifts: [10002, 10003] },
	{ product: "582198", gifts: [10004, 10012] },
	{ product: "582328", gifts: [10005, 10013] },
	{ product: "582648", gifts: [10006, 10017, 10015, 10014, 10016, 10018] },
];
