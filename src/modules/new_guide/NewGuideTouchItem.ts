/*
 * Lays a hand, a light and a text round a target and decides which touches reach what lies below.
 * showTouchGuide stores the step and makes invertedMask follow the target; each new place comes
 * back through onMove to layOut, which moves the lights, then the hand, then the text. Touches
 * take another path: letsThrough tests the point against the target's box, while touch notes the
 * time. Both ask isSameTouch, so for SAME_TOUCH milliseconds after a touch that counted nothing
 * passes while the target is active.
 */
import type { PointData } from "pixi.js";
import { TOUCH_GUIDE_TYPE } from "#core/enum/GuideEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { TouchOverlay } from "#core/manager/guide/GuideOverlay";
import { contains } from "#engine/boxes";
import { clock } from "#engine/clock";
import { RichText } from "#engine/RichText";
import type { Box, SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import type { NewGuideRow } from "#static_data/Tables";
import { isOpen } from "#utils/ui";
import { flip, outlined, placeBox } from "./guideText";
import { Highlight } from "./Highlight";

/** Milliseconds in which a second touch is taken for a slip of the finger. */
const SAME_TOUCH = 500;
const SWING = 40;
const SWING_TIME = 0.5;
/** Above this distance from the upper edge there is no room for the hand. */
const HAND_ROOM = 200;
/** The hand's length and its swing. */
const HAND_REACH = 112 + SWING;
const GAP = 50;

const { CIRCLE } = TOUCH_GUIDE_TYPE;
/**
 * Added to the target's size as a whole: a width of 80 with 26 gives 106, so 13 at each side.
 */
const MARGINS = { [CIRCLE]: [24, 24], other: [26, 24] } as const;

/** Where the hand points from: its place, its turn, and the way on which it swings back. */
interface Pointing {
	readonly x: number;
	readonly y: number;
	readonly angle: number;
	readonly scaleY: 1 | -1;
	readonly swing: { readonly x?: number; readonly y?: number };
}

/** Shows what to touch, and lets touches through to that alone. */
export class NewGuideTouchItem extends TouchOverlay {
	private target: SceneNode | null = null;
	private row: NewGuideRow | null = null;
	private shape: TOUCH_GUIDE_TYPE = CIRCLE;
	/**
	 * So far back that the first touch is never taken for a repeated one.
	 */
	private touchedAt = Number.NEGATIVE_INFINITY;

	override onLoad(): void {
		this.node.letsThrough = (point) => this.letsThrough(point);
		this.node.onTouch("start", (touch) => this.touch(touch));
		app.guide.playTeacherAni(this.node.need("descNode/standing/teacher"));
	}

	override onDisable(): void {
		// The next showing starts afresh: its first touch counts even within SAME_TOUCH of the
		// last one.
		this.touchedAt = Number.NEGATIVE_INFINITY;
		const box = this.node.need("descNode");
		box.position.set(0, 0);
		box.active = false;
	}

	showTouchGuide(
		target: SceneNode,
		shape: TOUCH_GUIDE_TYPE,
		row: NewGuideRow,
	): void {
		const { node } = this;
		// Stored before follow, which may call onMove at once, and layOut reads the row.
		Object.assign(this, { target, shape, row });
		node.active = true;
		node.position.set(0, 0);
		const isLit = row.hideMask !== "1";
		const isCircle = shape === CIRCLE;
		const [circle, oblong] = ["opacityCircleSpr", "opacityOblongSpr"];
		node.need(circle).active = isLit && isCircle;
		node.need(oblong).active = isLit && !isCircle;
		const opening = node.part("invertedMask", Highlight);
		opening.node.need("bg").active = isLit;
		opening.node.need("bg/corners").active = isCircle;
		opening.margin = isCircle ? MARGINS[CIRCLE] : MARGINS.other;
		opening.onMove = (box) => this.layOut(box, opening.node);
		// follow forgets the last place, so a repeated call lays everything out again even if the
		// target has not moved.
		opening.follow(target);
	}

	private layOut(target: Box, opening: SceneNode): void {
		const { node } = this;
		for (const name of ["opacityCircleSpr", "opacityOblongSpr"]) {
			const light = node.need(name);
			light.position.copyFrom(opening.position);
			light.resize(opening.width, opening.height);
		}
		// The hand goes first, since describe checks whether the text would cover it.
		this.point(pointingAt(target, this.row?.arrowDir));
		this.describe(opening);
	}

	private point({ swing, ...pose }: Pointing): void {
		const hand = this.node.need("arrowNode");
		// The last swing repeats without end and would pull the hand back to its old place.
		stopTweens(hand);
		Object.assign(hand, pose);
		tween(hand)
			.to(SWING_TIME, swing, ease.sineOut)
			.to(SWING_TIME, { x: pose.x, y: pose.y }, ease.sineIn)
			.repeat()
			.start();
	}

	private describe(opening: SceneNode): void {
		const { desc, descPos } = this.row ?? {};
		const box = this.node.need("descNode");
		const label = box.part("descLb", RichText);
		box.active = Boolean(desc);
		if (!desc) return;
		label.text = outlined(desc);
		placeBox(box, label.node, descPos);
		const hand = this.node.need("arrowNode");
		if (descPos || !(holds(box, opening) || holds(box, hand))) return;
		const { width } = opening;
		const left = opening.x - width / 2;
		const aside = width + box.width / 2 + GAP;
		// An opening that starts left of the middle sends the text to the right: 106 wide at x =
		// -30 it starts at -83, and a box 520 wide lands at -83 + 106 + 260 + 50 = 333.
		const isLeft = left < 0;
		flip(box, label.node, isLeft ? -1 : 1);
		box.x = isLeft ? left + aside : left - aside;
	}

	private get isSameTouch(): boolean {
		return clock.now - this.touchedAt < SAME_TOUCH;
	}

	private letsThrough({ x, y }: PointData): boolean {
		const { target } = this;
		// Whatever happens to the target, the player must never be locked out.
		if (!target?.activeInTree) return true;
		const opening = target.boxInWorld();
		return (
			!this.isSameTouch && contains(opening, { x, y, width: 0, height: 0 })
		);
	}

	private touch({ passed }: Touch): void {
		const { target, row } = this;
		if (!target?.activeInTree || !row) return;
		if (this.isSameTouch) {
			console.log("相同引导重复点击了");
			return;
		}
		this.touchedAt = clock.now;
		const { SUPREMACY_READY_VIEW } = V;
		if (isOpen(SUPREMACY_READY_VIEW)) app.ui.hide(SUPREMACY_READY_VIEW);
		// A touch that did not pass shows the same step again, which restarts the hand.
		if (!passed) this.showTouchGuide(target, this.shape, row);
	}
}

/** The hand comes from above, unless the target lies at another edge or the step wants it otherwise. */
function pointingAt(
	{ x: left, y: bottom, width, height }: Box,
	direction = "",
): Pointing {
	const { realWidth, realHeight } = app.ui;
	const x = left + width / 2;
	const y = bottom + height / 2;
	// Looked at first, so a target at the left edge wins over "left_hor".
	if (x <= -realWidth / 2 || direction === "right_hor") {
		const edge = left + width;
		return { x: edge, y, angle: -90, scaleY: 1, swing: { x: edge + SWING } };
	}
	if (x >= realWidth / 2 || direction === "left_hor")
		return { x: left, y, angle: 90, scaleY: 1, swing: { x: left - SWING } };
	// With realHeight 750 a middle above 175 or an upper edge above 223 turns the hand round: y =
	// 200 and height 80 put it at 160, mirrored, swinging down to 120.
	const top = bottom + height;
	if (y <= realHeight / 2 - HAND_ROOM && top + HAND_REACH <= realHeight / 2)
		return { x, y: top, angle: 0, scaleY: 1, swing: { y: top + SWING } };
	return { x, y: bottom, angle: 0, scaleY: -1, swing: { y: bottom - SWING } };
}

/** The whole of the second node lies behind the first one. */
function holds(outer: SceneNode, inner: SceneNode): boolean {
	return contains(outer.boxInParent(), inner.boxInParent());
}
