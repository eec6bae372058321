/*
 * Sends a gift code to the server and tells the player what it brought or why it was refused. A
 * code that is too long is turned down before sending. Each answer empties the field; a right
 * ticket then leads to one toast for each kind of goods received, while another result is looked
 * up in a table of refusal texts.
 */
import { GIFT_TICKET_RESULT as Result } from "#core/enum/RoleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { readyWhile } from "#core/look/readyWhile";
import { leadByKeys } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { receive, tellOutcome } from "#core/view/subscriptions";
import { EditBox } from "#engine/EditBox";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { tellRefusal } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import { toast, warn } from "#utils/ui";

/**
 * Taken from the protocol record, so the field names in GOODS are checked against the answer by
 * the compiler.
 */
type Answer = ReceivedRecord<typeof P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY>;

/** What a code may bring, and the key of its name where that is not the usual one. */
const GOODS: readonly (readonly [keyof Answer, Kind, string?])[] = [
	["gold", Kind.GOLD, "gold"],
	["silver", Kind.COIN, "dialog.challenge.text30"],
	["gest", Kind.MILITARY, "dialog.challenge.text31"],
	["soul", Kind.SOULWILL, "festival.soul"],
	["purpleJade", Kind.PURPLE_JADE, "gift.tip.5"],
	["orangeJade", Kind.ORANGE_JADE, "gift.tip.6"],
	["bun", Kind.BUN, "dialog.epiphqny.text1"],
	["meat", Kind.MEAT, "dialog.epiphqny.text2"],
	["wine", Kind.WINE, "dialog.epiphqny.text3"],
	["order", Kind.ORDERS, "dialog.hunting.text21"],
	["credit", Kind.EXPLOIT, "dialog.challenge.text41"],
	["rewardOrder", Kind.KAOSHANG, "dialog.award.reward"],
	["insigniaNum", Kind.ARMYSOUL, "worldfight.label.text10"],
	["pearl", Kind.PEARL, "dialog.epiphqny.text11"],
	["jade", Kind.JADE, "dialog.epiphqny.text12"],
	["censer", Kind.CENSER, "dialog.epiphqny.text13"],
	["amber", Kind.AMBER, "dialog.epiphqny.text24"],
	["sapphire", Kind.SAPPHIRE, "dialog.epiphqny.text25"],
	["langyaJade", Kind.LANGYA_JADE, "dialog.epiphqny.text26"],
	["snowLotus", Kind.SNOW_LOTUS, "dialog.epiphqny.text32"],
	["ganoderma", Kind.GANODERMA, "dialog.epiphqny.text33"],
	[
		"polygonumMultiflorum",
		Kind.POLYGONUM_MULTIFLORUM,
		"dialog.epiphqny.text34",
	],
	["blueLotus_num", Kind.BLUELOTUS],
	["flatPeach_num", Kind.FLATPEACH],
	["ginsengFruit_num", Kind.GINSENGFRUIT],
];

/**
 * Partial, since not every result has a text here: for one that isn't listed, tellRefusal gets
 * undefined.
 */
const REFUSALS: Partial<Record<number, string>> = {
	[Result.INVALID_TICKET]: "gift.tip.1",
	[Result.USED_TICKET]: "gift.tip.2",
	[Result.UNIQUE]: "gift.tip.3",
	[Result.OVER_MAX_FREE_GOLD_NUM]: "gift.tip.4",
	[Result.LEVELLIMIT_TICKET]: "lk.campass.text8",
};

/** Takes the codes of gifts. */
export class RoleGiftBoxView extends PopView {
	override start(): void {
		const field = this.node.part("bg/body/code", EditBox);
		const buttons = this.node.part("bg/body/buttons", ConfirmRow);
		buttons.onConfirm(() => redeem(field.text));
		// The button can be used only while the field holds text. The returned function makes it
		// look at the field again.
		const refresh = readyWhile(this.node, "btnConfirm", () => !!field.text);
		leadByKeys(this.node, "btnConfirm");
		receive(this, P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, () => {
			// Done without regard to the result, so a refused code has to be typed again. The
			// refresh after it must come second, or it would still see the old text.
			field.text = "";
			refresh();
		});
		tellOutcome(P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, (answer) => {
			if (answer.retType === Result.RIGHT_TICKET) announceGoods(answer);
			else tellRefusal(REFUSALS[answer.retType]);
		});
	}
}

function redeem(giftTicket: string): void {
	// The measure is the length given by stringUTFLen, not the number of characters. A code of
	// exactly the maximum length is still sent; a longer one gets the same text as INVALID_TICKET.
	if (StringUtil.stringUTFLen(giftTicket) > P.MAX_GIFT_TICKET_LEN)
		warn(lang("gift.tip.1"));
	else send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket });
}

function announceGoods(answer: Answer): void {
	for (const [field, kind, key] of GOODS) {
		// A field that is absent becomes NaN, and NaN > 0 is false. The negated test therefore
		// skips it together with zero and negative amounts, which a plain num <= 0 wouldn't do.
		const num = Number(answer[field]);
		if (!(num > 0)) continue;
		const info = Goods.getCostInfo(kind, 0, 1);
		// With a gold amount of 50 this gives the text of the key "gold" followed by " x 50". Rows
		// without a key, such as blueLotus_num, take the name from the goods' own info.
		const text = goodsText(info, `${key ? lang(key) : info.name} x ${num}`);
		toast(lang("dialog.appoint.text15") + text);
	}
}
