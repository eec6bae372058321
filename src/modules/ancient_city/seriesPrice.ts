import { AncientCity } from "#cache/AncientCity";
import type { AncientCityOneKeyConfig } from "#cache/ancient_city/AncientCityOneKeyConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	BuyStrategy as Option,
	SilkStrategy,
} from "#core/enum/AncientCityEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import {
	explorationPrice,
	LAST_LAYER,
	MERCHANTS_A_DAY,
	REPAIR_PRICE,
	SECRET_PRICE,
	TOP_RATE,
	tradePrice,
} from "#rules/ancientRules";
import type { GoodsPrice } from "#utils/price";
import { priceOfSteps } from "#utils/runs";
import { sum } from "#utils/sum";
import { goodsOnOffer } from "./steps";

const { EXPLORE_SECRETS_SMALL_RATE_COST, EXPLORE_SECRETS_BIG_RATE_COST } =
	CommonConfig;

/** Gold that raising an exploration's final reward takes, by `SilkStrategy`. */
const RAISES: Readonly<Record<number, number>> = {
	[SilkStrategy.ONCE20]: EXPLORE_SECRETS_SMALL_RATE_COST,
	[SilkStrategy.ONCE100]: EXPLORE_SECRETS_BIG_RATE_COST,
	[SilkStrategy.ALWAYS]: (TOP_RATE - 1) * EXPLORE_SECRETS_BIG_RATE_COST,
};

/** All that the merchant offers to the role. */
export const priceOfAll = (table: "AncientTrade" | "AncientGoldTrade") =>
	Math.ceil(
		sum(goodsOnOffer(table), (good) => tradePrice(good, good.qtyLimit)),
	);

/** Gold for the secret room, as the options say. */
export const roomPrice = (config: AncientCityOneKeyConfig): number =>
	config.getBuyStrategy(Option.ENTER_SECRET)
		? REPAIR_PRICE +
			(config.getBuyStrategy(Option.BUY_SECRET) ? SECRET_PRICE : 0)
		: 0;

/** What a series of explorations takes at most by its options, if it meets each merchant once in every one. */
export function seriesPrice(config: AncientCityOneKeyConfig): GoodsPrice[] {
	const { leftTimes, enterData } = AncientCity.instance;
	const { extra_times = 0, merchantNum = 0 } = enterData ?? {};
	const wants = (option: Option) => config.getBuyStrategy(option);
	const free = Math.min(config.times, leftTimes);
	const bought = wants(Option.BUY_TIMES) ? config.times - free : 0;
	const times = free + bought;
	const meetings = Math.min(times, MERCHANTS_A_DAY - merchantNum);
	const trade = (option: Option, table: "AncientTrade" | "AncientGoldTrade") =>
		wants(option) ? meetings * priceOfAll(table) : 0;
	const gold =
		priceOfSteps(bought, (done) => explorationPrice(extra_times + done)) +
		times * (roomPrice(config) + (RAISES[config.silk] ?? 0)) +
		trade(Option.BUY_GOLD_MERCHANT, "AncientGoldTrade");
	// Whoever loses to another player leaves him a jade.
	const stakes = wants(Option.AGREE_CHALLENGE) ? times * (LAST_LAYER + 1) : 0;
	const jade = stakes + trade(Option.BUY_JADE_MERCHANT, "AncientTrade");
	return [
		{ kind: Kind.GOLD, amount: gold },
		{ kind: Kind.ORANGE_JADE, amount: jade },
	];
}
