import { clock } from "./clock";
import { guard } from "./fault";
import { SceneNode } from "./SceneNode";

export type Ease = (part: number) => number;

/** How a movement spreads over its time. */
export const ease = {
	linear: (t) => t,
	sineIn: (t) => 1 - Math.cos((t * Math.PI) / 2),
	sineOut: (t) => Math.sin((t * Math.PI) / 2),
	sineInOut: (t) => (1 - Math.cos(t * Math.PI)) / 2,
	cubicIn: (t) => t ** 3,
	cubicOut: (t) => 1 - (1 - t) ** 3,
	quintOut: (t) => 1 - (1 - t) ** 5,
	/** Goes a little too far and comes back. */
	backOut: (t) => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
} satisfies Record<string, Ease>;

/** Numbers of a node that can move; `scale` stands for both directions. */
export type Goals<T> = {
	[K in keyof T as T[K] extends number ? K : never]?: number;
} & { scale?: number };

/** A step of a tween: takes the seconds that are left of a frame and gives back what it doesn't need. */
interface Step {
	begin(): void;
	/** Seconds left over once the step has ended, or nothing while it goes on. */
	run(seconds: number): number | undefined;
}

/** Something that can be a part of a tween. */
interface Movement {
	rewind(): void;
	run(seconds: number): number | undefined;
}

const running = new Map<SceneNode, Set<Tween<object>>>();

clock.onFrame((seconds) => {
	for (const [node, tweens] of running)
		if (!node.isValid) running.delete(node);
		else if (node.activeInTree) for (const tween of tweens) tween.run(seconds);
});

/**
 * Movements of a node or of something that belongs to it, one after the other.
 * They rest while the node is inactive and end with it.
 */
export class Tween<T extends object> {
	private readonly steps: Step[] = [];
	private at = -1;

	constructor(
		readonly node: SceneNode,
		private readonly target: T,
	) {}

	/** Moves numbers to their goals. */
	to(seconds: number, goals: Goals<T>, by: Ease = ease.linear): this {
		return this.add(new Move(this.target, seconds, goals, by));
	}

	delay(seconds: number): this {
		return this.add(new Move(this.target, seconds, {}, ease.linear));
	}

	call(job: () => void): this {
		return this.add({
			begin: () => {},
			run: (seconds) => {
				guard(() => `tween of ${this.node.path}`, job);
				return seconds;
			},
		});
	}

	/** Other tweens at the same time; the next step waits for the last one. */
	together(...tweens: Movement[]): this {
		return this.add({
			begin: () => {
				for (const tween of tweens) tween.rewind();
			},
			run: (seconds) => {
				const rests = tweens.map((tween) => tween.run(seconds));
				if (rests.some((rest) => rest === undefined)) return undefined;
				return Math.min(...rests.map((rest) => rest ?? 0));
			},
		});
	}

	/** Everything so far, this many times in all, or for ever. */
	repeat(times = Number.POSITIVE_INFINITY): this {
		const body = new Tween(this.node, this.target);
		body.steps.push(...this.steps.splice(0));
		let left = times;
		return this.add({
			begin: () => {
				left = times;
				body.rewind();
			},
			run: (seconds) => {
				let rest = body.run(seconds);
				while (rest !== undefined && --left > 0) {
					body.rewind();
					if (rest <= 0) return undefined;
					const next = body.run(rest);
					// A round without any length would never end.
					if (next === rest) return undefined;
					rest = next;
				}
				return rest;
			},
		});
	}

	start(): this {
		this.rewind();
		const tweens = running.get(this.node) ?? new Set();
		running.set(this.node, tweens.add(this as Tween<object>));
		return this;
	}

	stop(): void {
		const tweens = running.get(this.node);
		if (tweens?.delete(this as Tween<object>) && !tweens.size)
			running.delete(this.node);
	}

	/** Used by the frame and by tweens that hold this one. */
	run(seconds: number): number | undefined {
		let left: number | undefined = seconds;
		while (left !== undefined) {
			const step = this.steps[this.at];
			if (!step) {
				this.stop();
				return left;
			}
			left = step.run(left);
			if (left !== undefined) this.steps[++this.at]?.begin();
		}
		return undefined;
	}

	rewind(): void {
		this.at = 0;
		this.steps[0]?.begin();
	}

	private add(step: Step): this {
		this.steps.push(step);
		return this;
	}
}

class Move<T extends object> implements Step {
	private passed = 0;
	private from: Record<string, number> = {};

	constructor(
		private readonly target: T,
		private readonly seconds: number,
		private readonly goals: Goals<T>,
		private readonly by: Ease,
	) {}

	begin(): void {
		this.passed = 0;
		this.from = {};
		for (const key in this.goals) this.from[key] = this.read(key);
	}

	run(seconds: number): number | undefined {
		this.passed += seconds;
		const part = this.seconds > 0 ? Math.min(1, this.passed / this.seconds) : 1;
		const way = part === 1 ? 1 : this.by(part);
		for (const key in this.from) {
			const from = this.from[key] as number;
			const to = (this.goals as Record<string, number>)[key] as number;
			this.write(key, from + (to - from) * way);
		}
		return part === 1 ? this.passed - this.seconds : undefined;
	}

	private read(key: string): number {
		if (key === "scale" && this.target instanceof SceneNode)
			return this.target.scale.x;
		return Number(this.target[key as keyof T]);
	}

	private write(key: string, value: number): void {
		if (key === "scale" && this.target instanceof SceneNode)
			this.target.scale.set(value);
		else Object.assign(this.target, { [key]: value });
	}
}

/** Moves the node, or numbers of a component on it. */
export function tween(node: SceneNode): Tween<SceneNode>;
export function tween<T extends object>(node: SceneNode, target: T): Tween<T>;
export function tween(node: SceneNode, target: object = node): Tween<object> {
	return new Tween(node, target);
}

/** Ends all movements of a node where they are. */
export function stopTweens(node: SceneNode): void {
	running.get(node)?.clear();
	running.delete(node);
}

/** How many nodes move, for tests that look for forgotten ones. */
export const movingCount = () => running.size;
