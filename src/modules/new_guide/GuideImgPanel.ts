/*
 * Fades in bg, then the picture, then uncovers the text by raising its fill, and only after that
 * takes a tap. init keeps the row's two picture names for onLoad, which fits the scale, starts
 * both loads and calls enter. The tweens of enter schedule reveal, reveal sets isTouchable, and
 * tap uses that flag to fade the view out and move on once.
 */
import { MavoPath } from "#config/MavoPath";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { onTap } from "#engine/tap";
import { app } from "#framework/app";
import type { NewGuideRow } from "#static_data/Tables";
import { Pictures } from "#utils/Pictures";

/** The text appears by this part of it at a time. */
const PART = 0.01;
/**
 * With 0.01 added at each call the text takes about 100 calls, so about 3 s.
 */
const PART_TIME = 0.03;
const FADE = 1.5;

/** A large picture from the story; its text is written while the player looks at it. */
export class GuideImgPanel extends ViewBase {
	private picture = "";
	private textPicture = "";
	private scale = 1;
	private isTouchable = false;

	override init({ condition, textFile }: NewGuideRow): void {
		this.picture = condition;
		this.textPicture = textFile ?? "";
	}

	override onLoad(): void {
		const { node } = this;
		node.need("continueLb").active = false;
		const img = node.need("img");
		this.scale = app.ui.getMaxScaleByNode(img);
		img.scale.set(this.scale);
		onTap(node.need("bg"), () => this.tap());
		this.text.fill = 0;
		load(node.part("img", Sprite), this.picture);
		load(this.text, this.textPicture);
		this.enter();
	}

	private get text(): Sprite {
		return this.node.part("desc", Sprite);
	}

	private enter(): void {
		const [img, bg] = [this.node.need("img"), this.node.need("bg")];
		const { scale } = this;
		img.opacity = bg.opacity = 0;
		img.y = app.ui.realHeight / 2;
		tween(bg)
			.to(FADE, { opacity: 255 })
			.call(() => {
				img.position.set(0, 0);
				img.scale.set(1.5 * scale);
				tween(img).to(FADE, { opacity: 255 }).start();
				// Runs beside the fade and ends with it: 0.3 + 1.2 = 1.5 s, from 1.5 through 1.2
				// times the fitted scale down to the scale itself.
				tween(img)
					.to(0.3, { scale: 1.2 * scale }, ease.sineIn)
					.call(() => this.schedule(this.reveal, PART_TIME))
					.to(1.2, { scale })
					.start();
			})
			.start();
	}

	/**
	 * An arrow field, so that schedule and unschedule get the very same function.
	 */
	private readonly reveal = () => {
		this.text.fill += PART;
		if (this.text.fill < 1) return;
		this.unschedule(this.reveal);
		this.isTouchable = true;
		const hint = this.node.need("continueLb");
		hint.active = true;
		tween(hint)
			.to(0.8, { opacity: 80 })
			.to(0.8, { opacity: 255 })
			.repeat()
			.start();
	};

	private tap(): void {
		if (!this.isTouchable) return;
		// Cleared at once, or a second tap during the fade would call doNextGuide again.
		this.isTouchable = false;
		tween(this.node)
			.to(FADE, { opacity: 0 })
			.call(() => {
				app.ui.hide(V.NEW_GUIDE_IMG_PANEL);
				app.guide.doNextGuide();
			})
			.start();
	}
}

/**
 * An empty name stays empty and gets no folder before it.
 */
const load = (sprite: Sprite, name: string) =>
	Pictures.showAsyncImage(sprite, name && MavoPath.IMAGE_GUIDE + name);

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_GUIDE_IMG_PANEL]: GuideImgPanel;
	}
}
