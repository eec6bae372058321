import { Life } from "./Life";
import type { SceneNode } from "./SceneNode";

type Handler = Parameters<SceneNode["on"]>[1];

let count = 0;

/**
 * Behaviour of a node. Setters may be used before the node stands in the
 * scene; the hooks run once it does.
 */
export abstract class Component {
	/** Components of one node load by this number, then as they were added. */
	static readonly loadOrder: number = 0;

	/** Tells live instances of one class apart. */
	readonly id = ++count;
	readonly life = new Life(this);
	node!: SceneNode;
	private handlers: Map<string, Handler> | null = null;

	/** The component stands on its node, which may not be in the scene yet. */
	onAdd?(): void;
	/** The node stands in the scene for the first time. */
	onLoad?(): void;
	/** The node and the component have become active. */
	onEnable?(): void;
	/** Before the first frame. */
	start?(): void;
	/** At each frame, with the seconds since the last one. */
	update?(seconds: number): void;
	onDisable?(): void;
	onDestroy?(): void;

	get isValid(): boolean {
		return !this.life.isOver;
	}

	/** Switched on, and its node is active in the scene. */
	get isActive(): boolean {
		return this.life.isActive;
	}

	get enabled(): boolean {
		return this.life.isWanted;
	}

	set enabled(enabled: boolean) {
		this.life.want(enabled);
	}

	/** Ends the component; its node goes on. */
	remove(): void {
		this.life.end();
		const at = this.node.components.indexOf(this);
		if (at >= 0) this.node.components.splice(at, 1);
	}

	/** Takes the fields that a prefab gives, all at once. */
	setFields(fields: Readonly<Record<string, unknown>>): void {
		Object.assign(this, fields);
	}

	/**
	 * Handles an event of the node. There is one handler for each event: a
	 * new one takes the place of the old one, null ends it.
	 */
	handle<D extends unknown[]>(
		event: string,
		handler: ((...details: D) => void) | null,
	): this {
		this.handlers ??= new Map();
		const old = this.handlers.get(event);
		if (old) this.node.off(event, old);
		this.handlers.delete(event);
		if (!handler) return this;
		const hear = (...details: D) => handler(...details);
		this.handlers.set(event, hear);
		this.node.on(event, hear);
		return this;
	}

	/** Runs when the component ends, also if it was never in the scene. */
	atEnd(job: () => void): void {
		this.life.atEnd(job);
	}

	/**
	 * Runs the job every `seconds`, the first time after `delay`. Timers rest
	 * while the component is inactive and end with it. A job that is scheduled
	 * again starts anew.
	 */
	schedule(
		job: () => void,
		seconds = 0,
		times = Number.POSITIVE_INFINITY,
		delay = seconds,
	): void {
		this.life.schedule(job, seconds, times, delay);
	}

	scheduleOnce(job: () => void, seconds = 0): void {
		this.life.schedule(job, seconds, 1, seconds);
	}

	unschedule(job: () => void): void {
		this.life.unschedule(job);
	}

	unscheduleAll(): void {
		this.life.unscheduleAll();
	}
}
