/*
 * Works out what draws cost and wraps them as actions for spend. drawsOf takes its price from
 * priceOf, which the panel and the window of ten also use for display, so the price shown and the
 * price asked for follow the same rules. Both read app.role.appoint on each call, so a result
 * holds only for that moment and should not be kept from one draw to the next.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { AppointType } from "#core/enum/AppointEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { TEN } from "#rules/drawRules";
import { lang } from "#static_data/lang";
import type { GoodsPrice } from "#utils/price";
import { WAIT } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import type { PaidAction } from "#utils/spend";

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;

const gold = (amount: number): GoodsPrice => ({ kind: Kind.GOLD, amount });
/**
 * Coins bring their own text for a refusal; gold leaves that to the code that takes the price.
 */
const silver = (amount: number): GoodsPrice => ({
	kind: Kind.COIN,
	amount,
	refusal: lang("dialog.appoint.error1"),
});

/** What one draw or ten take when they are not free. */
export function priceOf(tier: AppointType, draws: 1 | typeof TEN): GoodsPrice {
	const { tokens, goldTenCost } = app.role.appoint;
	const isTen = draws === TEN;
	if (tier === BT_SILVER)
		return silver(
			isTen
				? CommonConfig.SILVER_APPOINT_TEN_COST
				: CommonConfig.SILVER_APPOINT_COST,
		);
	// The price of ten gold draws can change from one ten to the next, so it comes from the role
	// and not from CommonConfig.
	if (tier === BT_GOLD)
		return gold(isTen ? goldTenCost : CommonConfig.GOLD_APPOINT_COST);
	// Only the final tier gets this far. Tokens pay for all the draws or for none: 15 cover ten
	// draws, but the 5 left over don't lower the gold price of the next ten.
	if (tokens >= draws)
		return { kind: Kind.EX_APPOINT_TICKET, amount: draws, owned: () => tokens };
	return gold(
		isTen
			? CommonConfig.FINAL_APPOINT_TEN_COST
			: CommonConfig.FINAL_APPOINT_COST,
	);
}

/** Keys of the questions before one draw and before ten. */
const QUESTIONS = {
	[BT_SILVER]: [
		"dialog.appoint.silvercost_confirm",
		"dialog.appoint.silver10cost_confirm",
	],
	[BT_GOLD]: [
		"dialog.appoint.goldcost_confirm",
		"dialog.appoint.gold10cost_confirm",
	],
	[BT_FINAL]: [
		"dialog.appoint.finalcost_confirm",
		"dialog.appoint.final10cost_confirm",
	],
} as const;

/** One draw or ten at the present price, which is asked for; tokens are spent without a question. */
export function drawsOf(
	tier: AppointType,
	draws: 1 | typeof TEN,
	run: () => void,
): PaidAction | string {
	// Before the server has told the counts, tokens and the price of ten may be wrong, so the
	// caller gets a message in place of an action.
	if (!app.role.appoint.isKnown) return WAIT;
	const price = priceOf(tier, draws);
	// The form matches that in AppointPanel.single, so a free draw and a paid one of the same tier
	// have the same target.
	const target = `${tier} ${draws}`;
	if (price.kind === Kind.EX_APPOINT_TICKET) return { price, target, run };
	const isSilver = price.kind === Kind.COIN;
	const [one, ten] = QUESTIONS[tier];
	const cost = isSilver
		? `${StringUtil.coinstr(price.amount)}。${lang("wifeandson.needcoins2")}`
		: StringUtil.goldstr(price.amount) + lang("dialog.patrol.autopatrol.text4");
	// Single draws of the gold and final tiers share a tip, and only silver has its own.
	const singleTip = isSilver
		? ConsumeTipEnum.SILVER_APPOINT_TIPS
		: ConsumeTipEnum.GOLD_APPOINT_TIPS;
	return {
		price,
		askFirst: !isSilver,
		question: lang(draws === TEN ? ten : one) + cost,
		consumeTip:
			draws === TEN ? ConsumeTipEnum.GOLD_APPOINT_TEN_TIPS : singleTip,
		target,
		run,
	};
}
