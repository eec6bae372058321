/*
 * Shows the shop's offer and lets the player buy the picked entry or pay for a new offer. Each
 * offer from the server replaces the entries and sets a countdown, at whose end the next one is
 * asked for. A purchase is marked only when its answer comes: the view then changes the entry in
 * place and draws again. Telling the player is kept apart from the view and draws on a map of
 * ordered entries that outlives it.
 */
import { PayButton } from "#core/common/PayButton";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { shortAmount } from "#core/look/amounts";
import { Countdown } from "#core/look/Countdown";
import type { Fact } from "#core/look/FactRows";
import { PickList } from "#core/look/PickList";
import { fixSureAndCancelPos } from "#core/manager/ui/ScreenFit";
import { SingleRequest } from "#core/view/SingleRequest";
import { onNewDay, receive, tellOutcome } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { GoodsDetail } from "#modules/store/GoodsDetail";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { refreshPrice, secondsToRenewal } from "#rules/storeRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, whileOpen } from "#utils/spend";
import { toast } from "#utils/ui";
import { entriesOf, type Offer, SHORTAGES, type ShopEntry } from "./ShopEntry";
import { ShopItemLogic } from "./ShopItemLogic";

/** By id, as a shop that is opened anew may not know yet what the one before has sold. */
const ordered = new Map<number, ShopEntry>();

/** A few goods that can be bought once each. The offer is renewed three times a day, or for gold. */
export class ShopView extends ViewBase {
	/**
	 * Those of the latest offer. The buy button looks for its entry here by identity, so one from
	 * an earlier offer is found out even if its id is on sale again.
	 */
	private entries: readonly ShopEntry[] = [];
	/** Those of the day that cost gold. */
	private refreshes = 0;

	override onLoad(): void {
		this.shelf.onPick(() => this.draw());
		fixSureAndCancelPos(this.button("refresh").node, this.button("buy").node);
		receive(this, P.S_2_C_SHOP_ITEM_INFO, (offer) => this.onOffer(offer));
		receive(this, P.S_2_C_SHOP_ITEM_BUY, ({ id }) => this.onBought(id));
		// Not bound to the view, unlike the handler above that marks the entry, so that a purchase
		// is told even after the shop was left.
		tellOutcome(P.S_2_C_SHOP_ITEM_BUY, ({ id }) => tellBought(id));
		// The paid refreshes are counted by the day, so the price on the button would be out of
		// date after midnight without a new offer.
		onNewDay(this, () => this.askForOffer());
	}

	override onEnable(): void {
		// An offer that is on the shelf already stays when the view is shown again.
		if (!this.shelf.data.length) this.askForOffer();
	}

	/** Tells when no answer comes, as it is asked for only once. */
	private askForOffer(): void {
		new SingleRequest(this).send(P.C_2_S_SHOP_ITEM_INFO, {});
	}

	private get shelf(): PickList<ShopEntry> {
		return this.node.part("left/container", PickList).of(ShopItemLogic);
	}

	private button(name: "refresh" | "buy"): PayButton {
		return this.node.part(`right/buttons/${name}`, PayButton);
	}

	private onOffer(offer: Offer): void {
		this.entries = entriesOf(offer);
		this.refreshes = offer.buy_times;
		// Read before the shelf gets the new entries. These are new objects, so the earlier pick
		// can be found among them only by its id.
		const { picked } = this.shelf;
		this.shelf.show(this.entries, ({ id }) => id === picked?.id);
		// An empty shelf picks nothing, and would leave what was picked before.
		if (!this.entries.length) this.draw();
		this.node.need("left/empty").active = !this.entries.length;
		this.node.need("right/buttons").active = true;
		// Passed as a function, so that the price is worked out from the count of refreshes at the
		// time of the call.
		this.button("refresh").offer(whileOpen(this, () => this.refreshing()));
		// A fixed moment on the server's clock. The time left is the difference to it at each
		// reading, so late or skipped ticks add no error: if it is 100 seconds ahead, a reading 40
		// seconds later gives 60.
		const renewsAt = clock.serverUTCTime + secondsToRenewal();
		this.node
			.part("left/refresh_text", Countdown)
			.run(() => renewsAt - clock.serverUTCTime, {
				format: (left) =>
					lang("dialog.shop.refreshTime", DateTimeUtil.downTime(left)),
				onEnd: () => this.askForOffer(),
			});
	}

	private onBought(id: number): void {
		const entry = this.shelf.data.find((one) => one.id === id);
		// The answer may concern an entry of an offer that has been replaced, and then there is
		// nothing to mark.
		if (!entry) return;
		// Changed in place, so the function on the buy button, which holds the same object, sees
		// it as well.
		entry.isBought = true;
		this.draw();
	}

	private draw(): void {
		const entry = this.shelf.picked;
		const buy = this.button("buy");
		// The rows need this too, as a purchase changes an entry without giving the shelf new
		// data.
		this.shelf.redraw();
		this.node
			.part("right/RightGoodsInfo", GoodsDetail)
			.show(entry?.goods ?? null, entry && factsOf(entry));
		buy.node.active = entry !== undefined;
		if (!entry) return;
		buy.isReady = !entry.isBought;
		// Set for a bought entry as well, since a tap on it is answered with the message that it
		// is sold out.
		buy.offer(() => {
			// The offer may have been renewed while the player was being asked.
			if (!this.entries.includes(entry)) return "商品已刷新，请重新选择";
			return entry.isBought ? "该商品已售罄" : this.buying(entry);
		});
	}

	private buying(entry: ShopEntry): PaidAction {
		const { id, currency, price } = entry;
		// Only a currency with a text in SHORTAGES gets a price with a refusal. For others the
		// list is empty, and just the question names the cost.
		const shortage = SHORTAGES[currency];
		return {
			price: shortage
				? { kind: currency, amount: price, refusal: lang(shortage) }
				: [],
			question: lang(
				"dialog.shop.buyNotice",
				price + currencyName(entry),
				goodsName(entry),
			),
			consumeTip: ConsumeTipEnum.SHOP_BUY_REFRESH_TIPS,
			target: id,
			run: () => {
				// Stored before sending, as tellBought finds the entry here when the answer comes.
				// Orders of different ids stand side by side, so a late answer still finds its
				// own.
				ordered.set(id, entry);
				send(P.C_2_S_SHOP_ITEM_BUY, { id });
			},
		};
	}

	private refreshing(): PaidAction {
		const price = refreshPrice(this.refreshes);
		return {
			price,
			refusal: lang("dialog.task.text7"),
			question: `${lang("dialog.shop.refreshItems")}${StringUtil.goldstr(price)}，${lang("notice.delcdtime2")}`,
			consumeTip: ConsumeTipEnum.SHOP_REFRESH_TIPS,
			run: () => send(P.C_2_S_SHOP_ITEM_REFRESH, {}),
		};
	}
}

function tellBought(id: number): void {
	const entry = ordered.get(id);
	// Nothing is told for an id that was not ordered through this view.
	if (!entry) return;
	sound.playEffect("9-Buy");
	const paid = `${currencyName(entry)}*${entry.price}`;
	toast(lang("dialog.shop.buy_success", paid, goodsName(entry)));
}

const currencyName = ({ currency }: ShopEntry) =>
	app.staticData.types.getCostTypeAttrById(currency, "name");

const goodsName = ({ goods }: ShopEntry) => `${goods.name}*${goods.num}`;

function factsOf(entry: ShopEntry): Fact[] {
	const { goods, price, fullPrice } = entry;
	const facts: Fact[] = [["数量", shortAmount(goods.num)]];
	// The full price is listed only beside a lower one: 200 of 1000 adds the line, 1000 of 1000
	// does not.
	if (price < fullPrice)
		facts.push(["原价", shortAmount(fullPrice) + currencyName(entry)]);
	return facts;
}
