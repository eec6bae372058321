/*
 * Shows three tabs on two lists: one for the limited offers, one shared by materials and stones.
 * Selections, changes of goods and answers all lead to `draw`, which fills the current list again
 * and shows the selected row on the right. The button there buys an offer through `spend`, or
 * opens the exchange window for the row. Answers to purchases and exchanges also lead to a notice
 * of what was received.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Fact } from "#core/look/FactRows";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import {
	onGoodsChange,
	onNewDay,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { GoodsDetail } from "#modules/store/GoodsDetail";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { TimeLimitOffer } from "#static_data/TimeLimitShop";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { canPay, type GoodsPrice } from "#utils/price";
import { showReward } from "#utils/rewardNotice";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";
import { type ExchangeRow, sidesOf } from "./exchangeSides";
import { MaterialItem } from "./MaterialItem";
import { goodsOfOffer, TimeLimitItem } from "./TimeLimitItem";

/** The tabs from left to right. */
const [TIME_LIMIT, MATERIALS, STONES] = [0, 1, 2];

/**
 * The answer brings the bought numbers up to date and redraws the window. It is needed on a new
 * day, when the first tab opens, and after a purchase whose outcome is in doubt.
 */
const askForCounts = () => send(P.C_2_S_TIME_LIMIT_SHOP_INFO, {});

/** The secret businessman: limited offers, and exchanges of materials and stones. */
export class SecretBusinessmanView extends ViewBase {
	private tab = TIME_LIMIT;

	override init(tab = TIME_LIMIT): void {
		// An unknown tab number falls back to the offers, so 7 opens tab 0.
		this.tab = tab === MATERIALS || tab === STONES ? tab : TIME_LIMIT;
	}

	override onLoad(): void {
		for (const [tab, toggle] of this.body
			.need("btn_group")
			.all(Toggle)
			.entries()) {
			// Set before the handler is attached, so that marking the first tab can't call
			// `showTab`; `onLoad` does that once, at its end.
			toggle.isOn = tab === this.tab;
			toggle.onToggle(() => this.showTab(tab));
		}
		this.offers
			.onSelect(() => this.draw())
			.onRow((row, offer) => row.ensure(TimeLimitItem).initItem(offer));
		// The tab is read when a row is drawn, not here, because this list serves both materials
		// and stones.
		this.exchanges
			.onSelect(() => this.draw())
			.onRow((row, record) =>
				row.ensure(MaterialItem).initItem(record, this.tab === STONES),
			);
		this.followAnswers();
		this.showTab(this.tab);
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private get offers(): PickList<TimeLimitOffer> {
		return this.body.part("left/offers", PickList<TimeLimitOffer>);
	}

	private get exchanges(): PickList<ExchangeRow> {
		return this.body.part("left/exchanges", PickList<ExchangeRow>);
	}

	private followAnswers(): void {
		const { timeLimitShop } = app.staticData;
		onGoodsChange(this, () => this.draw());
		onNewDay(this, askForCounts);
		for (const id of [
			P.S_2_C_TIME_LIMIT_SHOP_INFO,
			P.S_2_C_TIME_LIMIT_SHOP_BUY,
			P.S_2_C_EPIPHANY_MATERIAL_EXCHANGE,
			P.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES,
		] as const)
			receive(this, id, () => this.draw());
		// These notices aren't bound to the window as `receive` is: a purchase answered after
		// closing is still told.
		tellOutcome(P.S_2_C_TIME_LIMIT_SHOP_BUY, ({ ident }) => {
			const offer = timeLimitShop.getItemInfo(ident);
			if (offer) showReward(offer.resourceType, offer.value, offer.num);
		});
		tellOutcome(P.S_2_C_EPIPHANY_MATERIAL_EXCHANGE, ({ id, num }) =>
			tellExchange(MATERIALS, id, num),
		);
		tellOutcome(P.S_2_C_MATERIALS_DEITYSTONES_EXCHANGES, ({ id, num }) =>
			tellExchange(STONES, id, num),
		);
	}

	private showTab(tab: number): void {
		const list = tab === TIME_LIMIT ? this.offers : this.exchanges;
		// Must be set before anything is drawn, as `draw` and the rows of the exchange list read
		// it.
		this.tab = tab;
		this.offers.node.active = tab === TIME_LIMIT;
		this.exchanges.node.active = tab !== TIME_LIMIT;
		list.selectedIndex = 0;
		this.draw();
		list.scrollToTop();
		// The list appears at once with the numbers known so far, and is drawn again when the
		// answer comes.
		if (tab === TIME_LIMIT) askForCounts();
	}

	private draw(): void {
		if (this.tab === TIME_LIMIT) this.drawOffers();
		else this.drawExchanges();
	}

	private drawOffers(): void {
		const { offers } = app.staticData.timeLimitShop;
		const offer = offers[this.offers.selectedIndex];
		this.offers.setData(offers);
		// With nothing selected, the right side keeps what it showed.
		if (!offer) return;
		const { buyType, buyCost, openLevel, count, buyNum } = offer;
		const goods = goodsOfOffer(offer);
		const price = { kind: buyType, amount: buyCost };
		this.show(
			goods,
			["数量", goods.num],
			price,
			() => spend(() => this.buying(offer)),
			app.role.level >= openLevel && buyNum < count,
		);
	}

	/**
	 * Gives the purchase to be confirmed, or the reason why it can't be made. `spend` gets this as
	 * a function, so level and limit are checked when the button is pressed and not when the offer
	 * was drawn.
	 */
	private buying(offer: TimeLimitOffer): PaidAction | string {
		const { ident, buyType, buyCost, openLevel, count, buyNum } = offer;
		if (app.role.level < openLevel)
			return openLevel + lang("exchane.limit.level");
		// With a `count` of 2, a `buyNum` of 2 ends the sale for the day.
		if (buyNum >= count) return "今日兑换次数已用完";
		const price = goodsText(Goods.getCostInfo(buyType, buyCost));
		return {
			price: { kind: buyType, amount: buyCost },
			question: `是否花费${price}兑换${goodsText(goodsOfOffer(offer))}？`,
			target: ident,
			// Without an answer the purchase may still have been made, so the counts are fetched
			// from the server instead of guessed.
			run: () =>
				send(P.C_2_S_TIME_LIMIT_SHOP_BUY, { ident })?.ifInDoubt(askForCounts),
		};
	}

	private drawExchanges(): void {
		const isStone = this.tab === STONES;
		const rows = rowsOf(this.tab);
		const row = rows[this.exchanges.selectedIndex];
		this.exchanges.setData(rows);
		const [given, received] = row ? sidesOf(row, isStone) : [];
		// A material that the role can't own makes its side null; such a row isn't shown on the
		// right.
		if (!row || !given || !received) return;
		const { type: kind, ident } = given.info;
		// The price is that of a single exchange: at 3:1 the button is ready from 3 owned. How
		// often to exchange is asked in the next window.
		const price = { kind, ident, amount: row.scale, owned: () => given.owned };
		this.show(received.info, ["拥有", received.owned], price, () =>
			openView(V.EXCHANGE_VIEW, row, isStone),
		);
	}

	/** Shows the selected goods with their price, and what the button does. */
	private show(
		goods: CostInfoData,
		fact: Fact,
		price: GoodsPrice,
		run: () => void,
		isOffered = true,
	): void {
		const button = this.body.part("right/btn_exchange", PushButton);
		this.body.part("right/detail", GoodsDetail).show(goods, [fact]);
		this.body.part("right/price", GoodsLine).showPrice(price);
		// This marks the button but doesn't remove its action: a tap on a sold-out offer still
		// runs and tells the reason.
		button.isReady = isOffered && canPay(price);
		button.onClick(run);
	}
}

/**
 * Tells what an exchange brought and closes its window. An id without a row, or a side that is
 * null, gives no notice, but the window closes all the same.
 */
function tellExchange(tab: number, id: number, num: number): void {
	const row = rowsOf(tab).find(({ ident }) => ident === id);
	const received = row && sidesOf(row, tab === STONES)[1]?.info;
	if (received) showReward(received.type, received.ident, num);
	app.ui.hide(V.EXCHANGE_VIEW);
}

function rowsOf(tab: number): ExchangeRow[] {
	const { DeityStones, Materials } = app.staticData.businessExchange.data;
	// Every tab but the stones gets the materials; a table that is absent gives an empty list.
	return Object.values((tab === STONES ? DeityStones : Materials) ?? {});
}

declare module "#core/view/Views" {
	interface Views {
		[V.SECRET_BUSINESSMAN_VIEW]: SecretBusinessmanView;
	}
}
