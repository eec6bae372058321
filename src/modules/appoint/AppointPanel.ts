/*
 * Runs one tier of the draws: it shows the free draws left and the prices, and turns taps into one
 * draw or ten. Subclasses give the tier and add the wish. What is shown comes from
 * app.role.appoint, and events about the information, the drawn items and the goods redraw it.
 * Both kinds of draw go through spend, but a single one sends its request from here, while ten
 * only open the window that makes them.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import type { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { FULL_LUCK, TEN } from "#rules/drawRules";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { canPay } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";
import { drawsOf, priceOf } from "./draws";

/** One tier of the draws: its wish, what it can bring, and the buttons for one draw and for ten. */
export abstract class AppointPanel extends Component {
	protected abstract readonly tier: AppointType;

	override onLoad(): void {
		const notice = this.node.need("notice");
		const toggleNotice = () => {
			notice.active = !notice.active;
		};
		this.onTap("btn_notice", toggleNotice);
		this.onTap("notice", toggleNotice);
		this.onTap("one/button", () => this.appoint());
		this.onTap("ten/button", () => this.appointTen());
		listen(this, EventEnum.ON_APPIONT_INFO, () => this.refresh());
		// An event without a request refreshes whichever tier hears it, one with a request only
		// the tier it was for. The flash needs both a request and drawn items.
		listen(this, EventEnum.ON_APPIONT_ITEM, (request) => {
			if (request && request.cost_type !== this.tier) return;
			this.refresh();
			if (request && app.role.appoint.items.length)
				this.node.part("stand/flash", Flash).play();
		});
		onGoodsChange(this, () => this.drawPrices());
		this.refresh();
	}

	protected get free(): number {
		return app.role.appoint.leftFreeNum(this.tier);
	}

	protected refresh(): void {
		// Until the server has told the counts the line stays empty, as any number could be wrong.
		this.node.part("free", RichText).text = app.role.appoint.isKnown
			? lang("appiont.new.text4") + StringUtil.green(this.free)
			: "";
		this.drawPrices();
	}

	protected appoint(): void {
		// spend gets a function rather than a finished action, so price and free draws can be
		// worked out anew at the time of paying.
		spend(() => this.single());
	}

	/**
	 * Gives a free draw only when the counts are known. While they are unknown the call falls
	 * through to drawsOf, which answers with a message instead of an action.
	 */
	protected single(): PaidAction | string {
		const { tier } = this;
		const run = () => app.role.appoint.appointItemReq(tier, 0);
		// The target is that of a paid draw, which may have become free when he confirms.
		return this.free > 0 && app.role.appoint.isKnown
			? { target: `${tier} 1`, run }
			: drawsOf(tier, 1, run);
	}

	protected appointTen(): void {
		const { tier } = this;
		const { appoint } = app.role;
		if (appoint.canTenAppoint(tier))
			spend(() => drawsOf(tier, TEN, () => openView(V.APPOINT_TEN, tier)));
	}

	/** Whether so many draws read as free. */
	protected isFree(draws: number): boolean {
		// Free draws are not set off against ten: with one left, the single draw reads as free and
		// ten still show their whole price.
		return draws === 1 && this.free > 0;
	}

	protected onTap(path: string, action: () => void): void {
		this.node.part(path, Button).onClick(action);
	}

	/** Lets a tap change the wish, once the present one is known. */
	protected onWish(path: string, change: () => void): void {
		this.onTap(path, () => {
			if (checkKnown(app.role.appoint.isKnown)) change();
		});
	}

	protected drawLuck(luck: number): void {
		this.node.part("luck/bar", ProgressBar).show(luck, FULL_LUCK);
	}

	protected drawPreview(goods: readonly CostInfoData[]): void {
		for (const [i, some] of goods.entries())
			this.node.part(`preview/${i}`, GoodsItem).setData(some);
	}

	private drawPrices(): void {
		const { isKnown } = app.role.appoint;
		for (const [name, draws] of [
			["one", 1],
			["ten", TEN],
		] as const) {
			const price = priceOf(this.tier, draws);
			const isFree = isKnown && this.isFree(draws);
			this.node.part(`${name}/free`, Label).text = isFree
				? lang("dialog.appoint.text13")
				: "";
			// An empty price clears the cost line, for a free draw as well as while the counts are
			// unknown.
			this.node
				.part(`${name}/cost`, GoodsLine)
				.showPrice(isKnown && !isFree ? price : []);
			// A free draw is ready whatever the player owns; a paid one needs known counts and
			// enough goods.
			this.node.part(`${name}/button`, PushButton).setFields({
				kind: isFree ? "gilt" : "patina",
				isReady: isFree || (isKnown && canPay(price)),
			});
		}
	}
}
