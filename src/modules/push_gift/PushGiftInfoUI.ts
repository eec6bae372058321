/*
 * Draws the page of one gift and takes the tap that buys it. loadData keeps a copy of the gift and
 * fills in title, discount, rewards and offer; showEnterEff, called apart from it, moves the parts
 * in or sets them at rest. refusalOf decides whether the gift can be bought, and the button's
 * text, the countdown and the tap all go by it. When the countdown ends, the offer is drawn again,
 * so the reason for refusal takes the place of the price.
 */
import type { PushGiftData } from "#cache/activity/PushGifts";
import { listedRewards } from "#cache/activity/rewards";
import { MavoPath } from "#config/MavoPath";
import { GoodsRow } from "#core/common/GoodsRow";
import { PAY_ACTIVITY_TYPE } from "#core/enum/ActivityEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { onRise } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { openView, warn } from "#utils/ui";
import { GiftEntrance } from "./GiftEntrance";

/** So fast that an effect shows nothing but its last frame. */
const AT_ONCE = 1000;
/** The width that one reward takes in the list. */
const REWARD_STEP = 124;

/** One gift that is on offer: its goods, price and time. */
export class PushGiftInfoUI extends Component {
	giftData: PushGiftData | null = null;
	private entrance: GiftEntrance | null = null;

	override onLoad(): void {
		this.buyButton.onClick(() => this.buy());
		this.node
			.part("descBtn", Button)
			.onClick(() => openView(V.PUSH_GIFT_DESC_VIEW));
		onRise(this, () => this.giftData && this.drawRewards(this.giftData));
	}

	loadData(gift: PushGiftData): void {
		if (gift === this.giftData) return;
		const { node } = this;
		const { lvImageKey, name = "" } = gift;
		this.giftData = { ...gift };
		// A gift with lvImageKey has its title drawn as an effect, so the plain name is emptied;
		// without the key the effect is emptied instead.
		node.part("name", Label).text = lvImageKey ? "" : name;
		node.part("text", EffectNode).path = lvImageKey
			? `${MavoPath.PUSH_GIFT_ANIM}LvGiftTitle_${lvImageKey}`
			: "";
		node.part("discount/text", Label).text = `${gift.discount}%`;
		this.drawRewards(gift);
		this.drawOffer(gift);
	}

	/** Plays the entrance, or stops it and shows the panel at rest. */
	showEnterEff(play: boolean): void {
		const { node } = this;
		for (const title of [
			node.part("title", EffectNode),
			node.part("text", EffectNode),
		]) {
			title.speed = play ? 1 : AT_ONCE;
			title.restart();
		}
		node.need("glow").active = play;
		// The flowers wait for the entrance's callback 0.1 s later; a page at rest keeps them
		// hidden.
		this.showFlower(false);
		// Made once and kept, because its constructor takes the places where the parts stand as
		// their places of rest. Another one made in the middle of a move would send them to wrong
		// places.
		this.entrance ??= new GiftEntrance(node);
		if (play) this.entrance.play(() => this.showFlower(true));
		else this.entrance.rest();
	}

	showFlower(play: boolean): void {
		this.node.need("flowers").active = play;
	}

	private get buyButton(): PushButton {
		return this.node.part("btnBuy", PushButton);
	}

	private drawRewards({ rewards }: PushGiftData): void {
		const list = this.node.part("rewards/list", ScrollView);
		list.content.ensure(GoodsRow).show(listedRewards(rewards));
		// Five rewards take 620: a narrower list scrolls, a wider one keeps its own width and
		// stands still.
		list.content.width = Math.max(
			list.node.width,
			rewards.length * REWARD_STEP,
		);
		list.horizontal = list.content.width > list.node.width;
		list.scrollTo({ x: 0 });
	}

	private drawOffer(gift: PushGiftData): void {
		const refusal = refusalOf(gift);
		const time = this.node.part("time", Countdown);
		this.buyButton.isReady = !refusal;
		// The sum is worked out before the ?? applies, so a refusal replaces both the words and
		// the price.
		this.buyButton.text = refusal ?? lang("push.gift.text3") + gift.price;
		if (refusal) time.stop();
		else
			time.until(gift.time, {
				format: (seconds) =>
					lang("push.gift.text1") + DateTimeUtil.downTime(seconds),
				onEnd: () => this.drawOffer(gift),
			});
	}

	private buy(): void {
		if (!this.giftData) return;
		// Asked anew at the tap, since the time may have run out after the button was drawn.
		const refusal = refusalOf(this.giftData);
		if (refusal) warn(refusal);
		else app.role.pay.goToPay(PAY_ACTIVITY_TYPE.PUSH_GIFT, this.giftData);
	}
}

/** Why the gift can't be bought, if that is so. */
function refusalOf({
	hasBuyCount = 0,
	buyCount,
	time,
}: PushGiftData): string | undefined {
	// Being sold out goes before being out of time, so a gift to which both apply gives the first
	// text.
	if (hasBuyCount >= buyCount) return lang("dialog.investment.text3");
	return time <= clock.serverUTCTime ? lang("push.gift.text2") : undefined;
}
