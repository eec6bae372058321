/*
 * Draws one discount pack as a card and lets the player buy it. The card and the panel share the
 * same pack object: the panel changes its left counts, and a refresh event with the pack's ident
 * makes the card redraw from it, as does a change of the role's goods. A tap on the button first
 * looks for a reason to refuse and otherwise hands price, question and request to the spending
 * helper. Touches on the picture are passed on as events, which the panel answers.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import {
	ACTIVITY_TYPE,
	REWARD_GOODS_TYPE as Kind,
	type MARKET_UPDATE_TYPE,
} from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { Touch } from "#engine/Touch";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { whileRulesHold } from "#modules/activity/watchRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { canPay } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";

/** A pack of the discount market. */
export interface MarketItemData {
	/** Its place in the activity's table. */
	readonly ident: number;
	readonly limitLvl: number;
	readonly viplevel: number;
	/** On sale on the whole server. */
	readonly count: number;
	/**
	 * The panel sets it to count less the number sold. It can fall below 0, which the card shows
	 * as 0 and the refusal treats as sold out.
	 */
	leftCount: number;
	/** One player may buy so many; 0 is no limit. */
	readonly limitNum: number;
	leftLimitNum: number;
	/** In tenths of the former price. */
	readonly discount: number;
	readonly price: number;
	readonly oldPrice: number;
	readonly icon: string;
	readonly rewards: readonly { type: number; id: number; num: number }[];
}

/** Shows one pack and buys it. While a finger is on its picture, the panel lists what is in it. */
export class MarketItem extends Component {
	private pack!: MarketItemData;

	initData(pack: MarketItemData): void {
		this.pack = pack;
		this.node.label = `pack${pack.ident}`;
		const icon = this.node.need("icon");
		icon.onTouch("start", (event) =>
			events.emit(EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT, {
				event,
				pos: event.point,
				item_data: pack,
			}),
		);
		icon.onTouch("end", () =>
			events.emit(EventEnum.MARKET_SHOW_REWARDS_END_EVENT),
		);
		icon.onTouch("cancel", () =>
			events.emit(EventEnum.MARKET_SHOW_REWARDS_CANCEL_EVENT),
		);
		onGoodsChange(this, () => this.draw());
		// The event goes to every card on the panel, so each one picks out its own ident.
		listen(this, EventEnum.MARKET_BUY_REFESH_EVENT, ({ index }) => {
			if (index === pack.ident) this.draw();
		});
		this.draw();
	}

	private draw(): void {
		const { node, pack } = this;
		const { price, limitNum, viplevel, limitLvl } = pack;
		node.part("icon", ItemCell).picture = pack.icon;
		// More kinds of goods and a higher VIP level raise the frame: 2 rewards at VIP 0 give 4,
		// while 4 rewards at VIP 3 would give 9 and are held at 7.
		node.part("icon", ItemCell).quality = Math.min(
			7,
			2 + pack.rewards.length + viplevel,
		);
		node.part("discount/text", Label).text =
			pack.discount + lang("resource.exchange.discount");
		node.part("total", Label).text =
			`${Math.max(0, pack.leftCount)}/${pack.count}`;
		node.part("limit", Label).text = limitNum
			? `${pack.leftLimitNum}/${limitNum}`
			: "不限";
		node.part("needs", Label).text =
			`${limitLvl}级${viplevel ? ` VIP${viplevel}` : ""}`;
		node.part("oldPrice", Label).text = `原价 ${pack.oldPrice}`;
		node.part("price", GoodsLine).show([Goods.getCostInfo(Kind.GOLD, price)]);
		const button = node.part("btn_buy", PushButton);
		// This holds for the moment of drawing only; the refusal is worked out again at the tap,
		// since the role or the counts may have changed in between.
		button.isReady = !refusalOf(pack) && canPay(price);
		button.onClick(() =>
			spend(
				whileRulesHold(
					ACTIVITY_TYPE.REBATE_SHOP,
					() => refusalOf(pack) ?? this.buying(),
				),
			),
		);
	}

	private buying(): PaidAction {
		const { price, ident: index } = this.pack;
		return {
			price,
			question: lang("discountshop.text05", price),
			target: index,
			// When the outcome is in doubt the purchase is not sent again, as that could buy
			// twice; the counts are asked for instead.
			run: () =>
				send(P.C_2_S_DISCOUNT_SHOP_GIFT_BUY, { index })?.ifInDoubt(() =>
					send(P.C_2_S_DISCOUNT_SHOP_INFO, {}),
				),
		};
	}
}

/**
 * Gives the first reason that applies, or undefined if the pack may be bought. The order decides
 * the text: a sold-out pack says so even to a player whose level is too low. Gold is not checked
 * here.
 */
function refusalOf(pack: MarketItemData): string | undefined {
	// The next round may ask more for it.
	if (app.role.activity.isOver(ACTIVITY_TYPE.REBATE_SHOP))
		return lang("allactivity.activityover");
	if (pack.leftCount <= 0) return "该礼包已售罄";
	// Packs without a limit keep 0 left for the player, so the limit itself must be tested first
	// or they could not be bought.
	if (pack.limitNum > 0 && pack.leftLimitNum <= 0) return "已达限购次数";
	if (app.role.level < pack.limitLvl) return `主城${pack.limitLvl}级可购买`;
	if (app.role.vipLevel < pack.viplevel) return `VIP${pack.viplevel}可购买`;
	return undefined;
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.MARKET_SHOW_REWARDS_STATRT_EVENT]: {
			readonly event: Touch;
			/** In world space. */
			readonly pos: Touch["point"];
			readonly item_data: MarketItemData;
		};
		[EventEnum.MARKET_BUY_REFESH_EVENT]: {
			readonly type: MARKET_UPDATE_TYPE;
			readonly index: number;
		};
	}
}
