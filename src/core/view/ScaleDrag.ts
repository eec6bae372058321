import { EventEnum } from "#core/enum/EventEnum";
import { InteractionStateEnum } from "#core/enum/GameEnum";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import { ease, stopTweens, type Tween, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { MathUtil } from "#utils/MathUtil";

interface Spot {
	readonly x: number;
	readonly y: number;
}

interface Zoom {
	readonly least: number;
	readonly most: number;
	scale: number;
}

/** A second finger that comes this soon belongs to the first one's tap. */
const PINCH_DELAY = 150;
/** A finger that rests this long before it leaves lets the map stand. */
const GLIDE_LIMIT = 150;
const SAMPLES = 5;
const GLIDE_REACH = 3;
const PINCH_RATE = 0.8;

const minus = (a: Spot, b: Spot): Spot => ({ x: a.x - b.x, y: a.y - b.y });
const plus = (a: Spot, b: Spot, times = 1): Spot => ({
	x: a.x + b.x * times,
	y: a.y + b.y * times,
});
const lengthOf = ({ x, y }: Spot) => Math.hypot(x, y);
const { clamp } = MathUtil;

/**
 * Lets the player move and zoom a map with fingers or mouse; the map always
 * covers the window. What stands on the map asks `isAtRest` to tell a tap from
 * the end of a drag. The map is a child of this node, and stands in a parent
 * whose origin is the middle of the window.
 */
export class ScaleDrag extends Component {
	/** Path of the map below this node. */
	mapPath = "map";
	isDrag = true;
	isScale = true;
	defaultScale = 1;
	minScale = 1;
	maxScale = 2;
	/** The higher, the less the wheel zooms. */
	incareaseRate = 100;
	/** Fingers must part or close by more than this to zoom. */
	touchCheckInstance = 20;

	private gesture: InteractionStateEnum = InteractionStateEnum.NORMAL;
	private isUnderWay = false;
	private touchedAt = 0;
	private steppedAt = 0;
	/** Distance of the fingers at the last step of a pinch; 0 before the first one. */
	private fingers = 0;
	/** The point that the next step of a drag is measured from. */
	private origin: Spot = { x: 0, y: 0 };
	private samples: Spot[] = [];
	private glide: Tween<SceneNode> | null = null;
	/** Bounds and zoom as they were asked for; a window of another shape may raise them for a while. */
	private wanted: Zoom | null = null;

	get map(): SceneNode {
		return this.node.need(this.mapPath);
	}

	get state(): InteractionStateEnum {
		return this.gesture;
	}

	/** Neither a drag nor a pinch is under way, nor has one just ended. */
	get isAtRest(): boolean {
		return this.gesture === InteractionStateEnum.NORMAL;
	}

	/** Engine time of the last step of a gesture. */
	get stateFinishTime(): number {
		return this.steppedAt;
	}

	/** Fits the bounds to the map, whose size must be final, and zooms to `defaultScale`. */
	init(): void {
		this.wanted = {
			least: this.minScale,
			most: this.maxScale,
			...this.wanted,
			scale: this.defaultScale,
		};
		this.bound(this.wanted);
		this.defaultScale = clamp(this.defaultScale, this.minScale, this.maxScale);
		this.map.scale.set(this.defaultScale);
		this.node.on(SceneNode.SIZE_CHANGED, this.refit);
	}

	/** No scale leaves a part of the window open. */
	private bound({ least, most }: Zoom): void {
		const { map } = this;
		const { realWidth, realHeight } = app.ui;
		const cover = Math.max(realWidth / map.width, realHeight / map.height);
		this.minScale = Math.max(least, cover);
		this.maxScale = Math.max(most, this.minScale);
	}

	/** The window has another size now. */
	private readonly refit = () => {
		const { map, wanted } = this;
		if (!wanted) return;
		this.bound(wanted);
		map.scale.set(clamp(wanted.scale, this.minScale, this.maxScale));
		this.setMapPosi(map.position);
	};

	override start(): void {
		const { map } = this;
		map.isGround = true;
		const ends = [
			map.onTouch("start", (touch) => this.begin(touch)),
			map.onTouch("move", (touch) => this.follow(touch)),
			map.onTouch("end", () => this.release()),
			map.onTouch("cancel", () => this.release()),
			map.onTouch("wheel", (touch) => this.roll(touch)),
		];
		this.atEnd(() => {
			for (const end of ends) end();
			if (map.isValid) this.glide?.stop();
		});
	}

	/** Moves the map as it must move to bring one point of the screen to another. */
	moveToTarget(
		target: Spot,
		origin: Spot,
		duration = 0,
		callback?: () => void,
	): void {
		const { map } = this;
		this.origin = origin;
		const goal = this.hold(plus(map.position, minus(target, origin)));
		if (duration <= 0) {
			map.position.copyFrom(goal);
			this.emitDelta();
			return;
		}
		tween(map)
			.to(duration, goal)
			.call(() => {
				callback?.();
				this.emitDelta();
			})
			.start();
	}

	/** Puts the map there, as far as it still covers the window. */
	setMapPosi(position: Spot): void {
		this.map.position.copyFrom(this.hold(position));
	}

	// One finger

	private begin({ point }: Touch): void {
		if (!this.isDrag && !this.isScale) return;
		this.reset();
		this.origin = { x: point.x, y: point.y };
		this.touchedAt = clock.now;
		this.isUnderWay = true;
		this.samples = [];
	}

	private follow(touch: Touch): void {
		if (!this.isUnderWay) return;
		const { gesture } = this;
		const [first, second] = touch.all.values();
		const hasPinchBegun = clock.now - this.touchedAt > PINCH_DELAY;
		if (first && second) {
			if (
				!hasPinchBegun ||
				gesture === InteractionStateEnum.DRAG ||
				!this.isScale
			)
				return;
			this.enter(InteractionStateEnum.SCALE);
			this.pinch(first.point, second.point);
		} else if (gesture !== InteractionStateEnum.SCALE && this.isDrag) {
			const { x, y } = touch.point;
			if (lengthOf(minus({ x, y }, this.origin)) < touch.roll) return;
			this.fingers = 0;
			this.enter(InteractionStateEnum.DRAG);
			if (lengthOf(touch.delta) > 1) this.drag({ x, y });
		}
	}

	private enter(gesture: InteractionStateEnum): void {
		this.gesture = gesture;
		events.emit(EventEnum.SCALE_DRAG_CHANGE);
		this.steppedAt = clock.now;
	}

	private drag(point: Spot): void {
		this.samples = [...this.samples, point].slice(-SAMPLES);
		this.setMapPosi(plus(this.map.position, minus(point, this.origin)));
		this.origin = point;
		this.emitDelta();
	}

	private release(): void {
		const [first, last] = [this.samples[0], this.samples.at(-1)];
		const hasRested = clock.now - this.steppedAt > GLIDE_LIMIT;
		if (this.glide || !first || !last || hasRested) this.reset();
		else this.glideBy(minus(last, first));
	}

	private glideBy(way: Spot): void {
		const { map } = this;
		const goal = this.hold(plus(map.position, way, GLIDE_REACH));
		const seconds = clamp(0.3 + lengthOf(way) / 200, 0.3, 0.7);
		this.glide = tween(map)
			.to(seconds, goal, ease.cubicOut)
			.call(() => this.reset())
			.start();
	}

	private reset(): void {
		const { map } = this;
		if (this.glide && map.isValid) stopTweens(map);
		this.glide = null;
		this.gesture = InteractionStateEnum.NORMAL;
		this.isUnderWay = false;
		this.fingers = 0;
	}

	// Zoom

	private pinch(a: Spot, b: Spot): void {
		const distance = lengthOf(minus(a, b));
		if (!this.fingers) {
			this.fingers = distance;
			return;
		}
		const change = distance - this.fingers;
		if (Math.abs(change) <= this.touchCheckInstance) return;
		const middle = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
		const by = (change / this.fingers) * PINCH_RATE;
		this.zoom(middle, this.map.scaleX + by);
		this.fingers = distance;
	}

	/** Pages count a wheel that turns towards the player as positive; the other way is closer to the map. */
	private roll({ point, scrollY }: Touch): void {
		if (this.isUnderWay) return;
		const by = -scrollY / (5 * this.incareaseRate);
		this.zoom(point, this.map.scaleX + by);
	}

	private zoom(about: Spot, wanted: number): void {
		const { map } = this;
		const scale = clamp(wanted, this.minScale, this.maxScale);
		console.debug("map.scale=", map.scaleX, ",to scale=", wanted);
		const by = scale - map.scaleX;
		const spot = map.parentNode?.fromWorld(about) ?? about;
		map.scale.set(scale);
		if (this.wanted) this.wanted.scale = scale;
		this.setMapPosi(plus(map.position, spot, -by));
	}

	/** The nearest position at which no gap opens between the map's edges and the window's. */
	private hold({ x, y }: Spot): Spot {
		const { map } = this;
		const { realWidth, realHeight } = app.ui;
		const { width, height } = map.boxInParent();
		return {
			x: held(x, width, map.anchorX, realWidth),
			y: held(y, height, map.anchorY, realHeight),
		};
	}

	private emitDelta(): void {
		const { x, y } = this.map.position;
		events.emit(EventEnum.SCALE_DRAG_DELTA, { data: { x, y } });
	}
}

/** A map that is too small for the window is held at its left and lower edge. */
function held(at: number, size: number, anchor: number, room: number): number {
	const most = -room / 2 + size * anchor;
	const least = room / 2 - size * (1 - anchor);
	return clamp(at, least, most);
}

declare module "#framework/events" {
	interface EventPayloads {
		/** A map has moved; its position now. */
		[EventEnum.SCALE_DRAG_DELTA]: {
			readonly data: { readonly x: number; readonly y: number };
		};
	}
}
