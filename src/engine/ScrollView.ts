import { Clip } from "./Clip";
import { Component } from "./Component";
import { clock } from "./clock";
import { SceneNode } from "./SceneNode";
import { placeBar } from "./scrollBar";
import type { Touch } from "./Touch";
import { ease, stopTweens, tween } from "./Tween";

/** Part of the speed that is left after a second of gliding. */
const GLIDE = 0.03;
const STILL = 20;
/** Milliseconds at the end of a drag that decide how fast the content glides on. */
const FLICK_TIME = 100;
const SHORTEST_FLICK = 50;
/** How far the content follows beyond its edge. */
const STRETCH = 0.35;
const WHEEL_STEP = 0.6;
const EDGE = 0.5;

/** A place in the content, from its left and its top. */
export interface Offset {
	x: number;
	y: number;
}

/**
 * Shows a part of its child "content", which fingers and the wheel move. A child
 * "bar" shows where that part lies, and is hidden while everything fits.
 */
export class ScrollView extends Component {
	/** Emitted on the node; a "began" is always followed by an "ended". */
	static readonly BEGAN = "scroll-began";
	static readonly SCROLLING = "scrolling";
	static readonly ENDED = "scroll-ended";
	static readonly TO_TOP = "scroll-to-top";
	static readonly TO_BOTTOM = "scroll-to-bottom";
	static readonly TO_LEFT = "scroll-to-left";
	static readonly TO_RIGHT = "scroll-to-right";

	horizontal = false;
	vertical = true;
	/** The content glides on after the finger has left. */
	inertia = true;
	/** Seconds in which the content comes back to its edge. */
	returnTime = 0.25;

	private at: Offset = { x: 0, y: 0 };
	private finger: Touch | null = null;
	private readonly speed: Offset = { x: 0, y: 0 };
	/** Where a finger has lately had the content. */
	private trail: (Offset & { readonly time: number })[] = [];
	private moving = false;
	private held = false;

	override onAdd(): void {
		const { node } = this;
		node.ensure(Clip);
		node.isGround = true;
		node.on(SceneNode.SIZE_CHANGED, this.stayInside);
		node.on(SceneNode.CONTENT_CHANGED, this.stayInside);
		node.onTouch("start", () => this.stop());
		node.onTouch("move", (touch) => this.drag(touch));
		node.onTouch("end", (touch) => this.drop(touch));
		node.onTouch("cancel", (touch) => this.drop(touch));
		node.onTouch("wheel", (touch) => {
			const by = touch.scrollY * WHEEL_STEP;
			this.stop();
			this.begin();
			this.scrollTo(this.shift(by));
			this.finish();
			touch.stop();
		});
	}

	override onEnable(): void {
		this.drawBar();
	}

	override onDisable(): void {
		this.finger = null;
		this.stop();
	}

	/** What scrolls; made when the prefab has none. */
	get content(): SceneNode {
		let content = this.node.find("content");
		if (!content) {
			content = new SceneNode("content");
			content.setAnchor(this.vertical ? 0.5 : 0, 1);
			content.resize(this.node.width, this.node.height);
			this.node.addChild(content);
			this.scrollTo({ x: 0, y: 0 });
		}
		return content;
	}

	/** How far the content is scrolled; the content's own position follows. */
	get offset(): Offset {
		return { ...this.at };
	}

	get scrollX(): number {
		return this.offset.x;
	}

	set scrollX(x: number) {
		this.put({ x, y: this.offset.y });
	}

	get scrollY(): number {
		return this.offset.y;
	}

	set scrollY(y: number) {
		this.put({ x: this.offset.x, y });
	}

	get largestOffset(): Offset {
		const { node, content } = this;
		return {
			x: Math.max(0, content.width * content.scale.x - node.width),
			y: Math.max(0, content.height * content.scale.y - node.height),
		};
	}

	/** There is more than fits. */
	get hasMore(): boolean {
		const { x, y } = this.largestOffset;
		return (this.horizontal && x > EDGE) || (this.vertical && y > EDGE);
	}

	/** 0 at the top or left, 1 at the end. */
	get ratio(): number {
		const [at, most] = [this.offset, this.largestOffset];
		const key = this.vertical ? "y" : "x";
		return most[key] ? Math.min(1, Math.max(0, at[key] / most[key])) : 0;
	}

	scrollTo(goal: Partial<Offset>, seconds = 0): void {
		const most = this.largestOffset;
		const now = this.offset;
		const x = clamp(goal.x ?? now.x, most.x);
		const y = clamp(goal.y ?? now.y, most.y);
		if (seconds > 0) {
			this.stop();
			this.glideTo({ x, y }, seconds);
		} else this.put({ x, y });
	}

	scrollToRatio(ratio: number, seconds = 0): void {
		const most = this.largestOffset;
		this.scrollTo(
			this.vertical ? { y: most.y * ratio } : { x: most.x * ratio },
			seconds,
		);
	}

	scrollToTop(seconds = 0): void {
		this.scrollTo({ y: 0 }, seconds);
	}

	scrollToBottom(seconds = 0): void {
		this.scrollTo({ y: this.largestOffset.y }, seconds);
	}

	/** Scrolls up or down, no further than it takes to show a child of the content whole. */
	scrollToShow(child: SceneNode): void {
		const whole = this.content.ownBox();
		const { y, height } = child.boxInParent();
		const top = whole.y + whole.height - y - height;
		const least = top + height - this.node.height;
		this.scrollTo({ y: Math.min(top, Math.max(least, this.scrollY)) });
	}

	/** Ends every movement where it is. */
	stop(): void {
		this.speed.x = this.speed.y = 0;
		stopTweens(this.content);
		if (!this.finger) this.finish();
	}

	override update(seconds: number): void {
		const { speed } = this;
		if (this.finger || (!speed.x && !speed.y)) return;
		const { x, y } = this.offset;
		this.put({ x: x + speed.x * seconds, y: y + speed.y * seconds });
		const slower = GLIDE ** seconds;
		speed.x *= slower;
		speed.y *= slower;
		if (this.isOutside || Math.hypot(speed.x, speed.y) < STILL) this.settle();
	}

	/** Content that changed its size shows the same part, and no gap at an edge. */
	private readonly stayInside = () => {
		if (!this.isValid || this.held || !this.node.find("content")) return;
		if (this.moving) this.put(this.at);
		else this.scrollTo({});
	};

	/** Changes the content; what is shown stays where it is, as far as the content still reaches. */
	protected change(job: () => void): void {
		const { offset } = this;
		this.held = true;
		try {
			job();
		} finally {
			this.held = false;
		}
		this.scrollTo(offset);
	}

	private leaveTrail(): void {
		const time = clock.now;
		this.trail = this.trail.filter((place) => place.time > time - FLICK_TIME);
		this.trail.push({ ...this.at, time });
	}

	/** How fast the finger was at its end; one that rested before lets nothing glide on. */
	private flick(): Offset {
		this.leaveTrail();
		const { at, trail } = this;
		const [first] = trail.splice(0);
		if (!first) return { x: 0, y: 0 };
		const seconds = Math.max(SHORTEST_FLICK, clock.now - first.time) / 1000;
		return { x: (at.x - first.x) / seconds, y: (at.y - first.y) / seconds };
	}

	private get isOutside(): boolean {
		const [at, most] = [this.offset, this.largestOffset];
		return (
			at.x < -EDGE ||
			at.y < -EDGE ||
			at.x > most.x + EDGE ||
			at.y > most.y + EDGE
		);
	}

	private drag(touch: Touch): void {
		if (this.finger && this.finger !== touch) return;
		const { x, y } = touch.delta;
		if (!this.finger) {
			if (!this.wants(touch)) return;
			this.finger = touch;
			touch.take(this.node);
			this.begin();
		}
		const { offset, largestOffset } = this;
		const by = {
			x: this.horizontal ? -x * give(offset.x, largestOffset.x) : 0,
			y: this.vertical ? y * give(offset.y, largestOffset.y) : 0,
		};
		this.leaveTrail();
		this.put({ x: offset.x + by.x, y: offset.y + by.y });
	}

	/** The touch has gone far enough in a direction that scrolls. */
	private wants(touch: Touch): boolean {
		const { point, first } = touch;
		const across = this.horizontal && Math.abs(point.x - first.x);
		const up = this.vertical && Math.abs(point.y - first.y);
		return Math.max(Number(across), Number(up)) >= touch.roll;
	}

	private drop(touch: Touch): void {
		if (this.finger && touch !== this.finger) return;
		this.finger = null;
		Object.assign(this.speed, this.flick());
		const { x, y } = this.speed;
		if (!this.inertia || this.isOutside || Math.hypot(x, y) < STILL)
			this.settle();
	}

	/** Comes to rest, back inside if the content went too far. */
	private settle(): void {
		const goal = this.restingPlace({ ...this.speed });
		this.speed.x = this.speed.y = 0;
		const { x, y } = this.offset;
		if (Math.hypot(x - goal.x, y - goal.y) > EDGE)
			this.glideTo(goal, this.returnTime);
		else this.finish();
	}

	/** Where the content goes when it has become slow enough. */
	protected restingPlace(_speed: Offset): Offset {
		const [at, most] = [this.offset, this.largestOffset];
		return { x: clamp(at.x, most.x), y: clamp(at.y, most.y) };
	}

	private glideTo({ x, y }: Offset, seconds: number): void {
		this.begin();
		tween<ScrollView>(this.content, this)
			.to(seconds, { scrollX: x, scrollY: y }, ease.cubicOut)
			.call(() => this.finish())
			.start();
	}

	private shift(by: number): Partial<Offset> {
		const { x, y } = this.offset;
		return this.vertical ? { y: y + by } : { x: x + by };
	}

	private put({ x, y }: Offset): void {
		const { node, content, at: before } = this;
		this.at = { x, y };
		const view = node.ownBox();
		const box = content.boxInParent();
		content.x += view.x - box.x - x;
		content.y += view.y + view.height - box.y - box.height + y;
		this.drawBar();
		if (Math.abs(before.x - x) + Math.abs(before.y - y) < 0.01) return;
		node.emit(ScrollView.SCROLLING);
		this.emitEdges(before, { x, y });
	}

	private drawBar(): void {
		const bar = this.node.find("bar");
		if (bar) placeBar(bar, this);
	}

	private emitEdges(from: Offset, to: Offset): void {
		const most = this.largestOffset;
		const { TO_TOP, TO_BOTTOM, TO_LEFT, TO_RIGHT } = ScrollView;
		if (from.y > EDGE && to.y <= EDGE) this.node.emit(TO_TOP);
		if (from.x > EDGE && to.x <= EDGE) this.node.emit(TO_LEFT);
		if (from.y < most.y - EDGE && to.y >= most.y - EDGE)
			this.node.emit(TO_BOTTOM);
		if (from.x < most.x - EDGE && to.x >= most.x - EDGE)
			this.node.emit(TO_RIGHT);
	}

	private begin(): void {
		if (this.moving) return;
		this.moving = true;
		this.node.emit(ScrollView.BEGAN);
	}

	private finish(): void {
		if (!this.moving) return;
		this.moving = false;
		this.node.emit(ScrollView.ENDED);
	}
}

const clamp = (value: number, most: number) =>
	Math.min(most, Math.max(0, value));
/** Beyond its edge the content follows more slowly. */
const give = (at: number, most: number) => (at < 0 || at > most ? STRETCH : 1);
