/*
 * Fills one card of the recharge list from a tier: its name, its gold, and a buy button whose
 * price follows the chosen count. A click ends in `buy`, which a subclass overrides to send the
 * order elsewhere.
 */
import { type PayTier, priceOf } from "#core/config/payTiers";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { partOf } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";

/** One tier of gold, bought through the channel. */
export class RechargeItem<Tier extends PayTier = PayTier> extends Component {
	refresh(tier: Tier): void {
		const { node } = this;
		const count = partOf(node, "count", NumberPicker);
		const buy = partOf(node, "btnBuy", PushButton);
		const price = () => count.value * priceOf(tier);
		const showPrice = () => {
			buy.text = `￥${Math.floor(price())}`;
		};
		partOf(node, "name", Label).text = lang(tier.name);
		partOf(node, "gold", Label).text = tier.num + lang("gold");
		count.onChange(showPrice);
		// The price is worked out again at the click, so it fits the count chosen by then. It goes
		// on unrounded, while the button shows it rounded down.
		buy.onClick(() => this.buy(tier, price()));
		showPrice();
	}

	/** On iOS a second argument would name a gift. */
	protected buy(tier: Tier, price: number): void {
		const isIos = runtime.isNative && runtime.os === "ios";
		app.server.channelHandler.pay(price, isIos ? undefined : lang(tier.name));
	}
}
