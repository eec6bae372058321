/*
 * Fills a popup with a text and one item for each reward found under a key, and moves the tutorial
 * on when the button is clicked. init only stores its arguments and onLoad reads them, so init has
 * to run first. One class serves two view ids: kind chooses the look of the text, whether the
 * teacher plays and, in take, which id is hidden.
 */
import { GUIDE_TYPE } from "#core/enum/GuideEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { GuideRewardItem } from "./GuideRewardItem";
import { outlined } from "./guideText";

/** Shows what a step of the tutorial brings. The server hands it out once the step is saved. */
export class GuideRewardPanel extends PopView {
	override viewType: ViewEnum = ViewEnum.GUIDE;
	/** Prefab of one reward. */
	_itemPrefab: Element | null = null;

	private text = "";
	private rewardId = "";
	private kind: number = GUIDE_TYPE.REWARD_VIEW;

	override init(
		text: string,
		rewardId: string,
		kind: number = GUIDE_TYPE.REWARD_VIEW,
	): void {
		Object.assign(this, { text, rewardId, kind });
	}

	override onLoad(): void {
		const { node, text } = this;
		const { h5GuideReward } = app.staticData;
		const row = node.need("bg/rewardBg/rewardScroll/content");
		for (const reward of h5GuideReward.getRewardsByKey(this.rewardId)) {
			// Without a prefab the list stays empty, but text and button are still set up.
			if (!this._itemPrefab) break;
			const item = instantiate(this._itemPrefab);
			row.addChild(item);
			item.get(GuideRewardItem)?.initData(reward);
		}
		// The plain kind takes the text as it is; the other gets a black outline.
		node.part("bg/desc", RichText).text = this.isPlain
			? text
			: outlined(text, "#000000");
		if (this.isPlain)
			app.guide.playTeacherAni(node.need("bg/standing/teacher"));
		node.part("bg/btnReward", Button).onClick(() => this.take());
	}

	private get isPlain(): boolean {
		return this.kind === GUIDE_TYPE.REWARD_VIEW_NOR;
	}

	private take(): void {
		app.guide.doNextGuide();
		// This must be the id the view was opened under, so whoever opens the plain id has to pass
		// the plain kind too.
		app.ui.hide(
			this.isPlain ? V.NEW_GUIDE_REWARD_PANEL_NOR : V.NEW_GUIDE_REWARD_PANEL,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_GUIDE_REWARD_PANEL]: GuideRewardPanel;
		[V.NEW_GUIDE_REWARD_PANEL_NOR]: GuideRewardPanel;
	}
}
