import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { PageView } from "#engine/PageView";
import { app } from "#framework/app";
import { warn } from "#utils/ui";
import { PushGiftInfoUI } from "./PushGiftInfoUI";

/** The gifts of one kind that are on offer, one a page. */
export class PushGiftView extends PopView {
	kind: PUSH_GIFT_TYPE = PUSH_GIFT_TYPE.LEVEL;
	/** Prefab of a page. */
	panel: Element | null = null;
	/** The gift that was bought last. Its goods already tell why it is gone. */
	private bought = 0;

	override onLoad(): void {
		const { pages } = this;
		pages.onTurn(() => this.showPage());
		this.node
			.part("bg/btnLeft", Button)
			.onClick(() => pages.turnTo(pages.page - 1));
		this.node
			.part("bg/btnRight", Button)
			.onClick(() => pages.turnTo(pages.page + 1));
		listen(this, EventEnum.PUSH_GIFT_GAIN, ({ id }) => {
			this.bought = id;
		});
		listen(this, EventEnum.PUSH_GIFT_INFO, () => this.takeOffers());
		this.draw();
	}

	private get gifts() {
		return app.role.activity.curPushGiftMap.get(this.kind) ?? [];
	}

	private get pages(): PageView {
		return this.node.part("bg/pages", PageView);
	}

	private get panels(): PushGiftInfoUI[] {
		return this.pages.content.all(PushGiftInfoUI);
	}

	/** The gift that the player looks at. */
	private get shown(): number | undefined {
		return this.panels[this.pages.page]?.giftData?.giftId;
	}

	private takeOffers(): void {
		const { gifts, shown, bought } = this;
		const isGone = !!shown && gifts.every(({ giftId }) => giftId !== shown);
		if (isGone && shown !== bought) warn("该礼包的优惠已结束");
		if (isGone && !gifts.length) this.disposeSelf();
		else this.draw();
	}

	private draw(): void {
		const { gifts, pages, panel, shown } = this;
		if (!panel) return;
		pages.content.clear();
		for (const gift of gifts)
			pages.content
				.addChild(instantiate(panel))
				.get(PushGiftInfoUI)
				?.loadData(gift);
		// Another offer must not take the place of the one that the player looks at.
		pages.page = Math.max(
			0,
			gifts.findIndex(({ giftId }) => giftId === shown),
		);
		this.node.need("empty").active = !gifts.length;
		this.showPage();
	}

	private showPage(): void {
		const { panels } = this;
		const { page } = this.pages;
		for (const [i, panel] of panels.entries()) panel.showEnterEff(i === page);
		this.node.need("bg/btnLeft").active = page > 0;
		this.node.need("bg/btnRight").active = page < panels.length - 1;
		this.node.part("bg/page", Label).text =
			panels.length > 1 ? `${page + 1} / ${panels.length}` : "";
	}
}
