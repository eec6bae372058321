/*
 * Puts a robbery into one sentence, told from the robber's or the victim's side. A ship without
 * goods has sentences of its own; otherwise the goods are named and the amount follows.
 */
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { ROBBER } from "#rules/seaTradeRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";

export type Robbery = ReceivedRecord<typeof P.S_2_C_SEA_TRADE_ROB>;

/**
 * The goods' number is the index, from 0 for tea to 3 for silk. Higher numbers are looked up in
 * the table.
 */
const FIRST_GOODS = [
	"seatrade.tea",
	"seatrade.pottery",
	"seatrade.salt",
	"seatrade.silk",
];

/**
 * Escaped, so that markup signs in a player's name appear as plain text.
 */
export const partyText = (name: string) =>
	`<color=#ebfafd>${escapeMarkup(name)}</color>`;

/** What a robbery has brought or cost the role, as rich text. */
export function robberyText(robbery: Robbery): string {
	const { goodId, costType, costValue, robCDTime } = robbery;
	const isRobber = robbery.isRobber === ROBBER;
	const around = (before: string, after: string) =>
		lang(before) + partyText(robbery.objName) + lang(after);
	// A negative number stands for no goods. The protection time then tells the outcome: above 0
	// the robber has succeeded.
	if (goodId < 0 && isRobber)
		return robCDTime > 0
			? around("seatrade.atted", "seatrade.shipnogoods_suc")
			: around("seatrade.atted", "seatrade.shipnogoods_fail");
	if (goodId < 0)
		return robCDTime > 0
			? around("seatrade.robbed4_fail", "seatrade.robbed5_fail")
			: around("seatrade.robbed4", "seatrade.robbed5");
	const key = FIRST_GOODS[goodId];
	const goods = key
		? lang(key)
		: app.staticData.seaTradeGoods.getGoodsNameByid(goodId);
	const [, kind] = Goods.getRewardIconPathAndNameAndCount(costType, costValue);
	const sentence = isRobber
		? around("seatrade.atted", "seatrade.rob1") + goods + lang("seatrade.rob2")
		: around("seatrade.robbed1", "seatrade.robbed2") +
			goods +
			lang("seatrade.robbed3");
	// A value of 500 ends the text with the kind's name and *500.
	return `${sentence}${kind}*${costValue}`;
}
