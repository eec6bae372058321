import type { PointData } from "pixi.js";
import { TalkOverlay } from "#core/manager/guide/GuideOverlay";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { LongPress } from "#engine/LongPress";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { tween } from "#engine/Tween";
import { onTap } from "#engine/tap";
import { DOUBLE_TAP } from "#engine/wishes";
import { app } from "#framework/app";
import { outlined, placeBox } from "./guideText";
import { Highlight } from "./Highlight";

const DIM = 200;
/** The same words take one tap in this time. */
const SAME_TAP = 2000;

/** The adviser speaks; with a target he speaks about something on the screen. */
export class NewGuideTalkItem extends TalkOverlay {
	private text = "";
	private hearsTaps = false;
	private next: (() => void) | null = null;
	private target: SceneNode | null = null;

	/** When each text was tapped last. */
	private readonly taps = new Map<string, number>();

	override onLoad(): void {
		const ground = this.node.need("bg");
		const usedAt = (point: PointData) =>
			this.usable.find((node) => node?.coversWorld(point));
		ground.letsThrough = (point) => Boolean(usedAt(point));
		onTap(ground, () => this.tap());
		ground.onTouch("start", (touch) => {
			const used = usedAt(touch.point);
			if (!used) return;
			// A button that is held for more leaves its window open: the way out comes next.
			if (used.get(LongPress)) this.light.follow(this.closing ?? used);
			touch.answeredBy = null;
		});
		app.guide.playTeacherAni(this.node.need("talkBg/standing/teacher"));
		tween(this.node.need("talkBg/more"))
			.to(0.6, { opacity: 70 })
			.to(0.6, { opacity: 255 })
			.repeat()
			.start();
	}

	showTalk(
		text: string,
		position = "",
		next: (() => void) | null = null,
		target: SceneNode | null = null,
	): void {
		const { node } = this;
		const box = node.need("talkBg");
		const label = node.part("talkBg/descLb", RichText);
		placeBox(box, label.node, position);
		this.text = text;
		this.next = next;
		this.target = target;
		this.hearTaps(false);
		// The second half of a double tap belongs to what was there before.
		this.scheduleOnce(this.hearTaps, DOUBLE_TAP / 1000);
		node.active = true;
		label.text = outlined(text);
		this.light.node.active = target !== null;
		this.light.follow(target);
		node.need("bg").opacity = target ? 0 : DIM;
	}

	private get light(): Highlight {
		return this.node.part("opacityCircleSpr", Highlight);
	}

	/** The close button of the target's window. */
	private get closing(): SceneNode | null | undefined {
		return this.target?.getAbove(ViewBase)?.node.find("bg/btnClose");
	}

	/** A step that waits for the player lets the lit button, and the close button of its window, be used at once. */
	private get usable(): readonly (SceneNode | null | undefined)[] {
		return this.next ? [] : [this.target, this.closing];
	}

	/** The mark beneath the words tells that a tap goes on. */
	private readonly hearTaps = (hearsTaps = true) => {
		this.hearsTaps = hearsTaps;
		this.node.need("talkBg/more").active = hearsTaps && this.next !== null;
	};

	private tap(): void {
		const { text, taps } = this;
		const last = taps.get(text) ?? Number.NEGATIVE_INFINITY;
		if (!this.hearsTaps || clock.now - last < SAME_TAP) return;
		taps.set(text, clock.now);
		if (this.next) this.next();
		else this.node.active = false;
	}
}
