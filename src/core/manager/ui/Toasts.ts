import { HyperTextItem, type ToastContent } from "#core/common/HyperTextItem";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { report } from "#engine/fault";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { scheduler } from "#framework/scheduler";
import { ViewPool } from "./ViewPool";

interface Waiting {
	readonly content: ToastContent;
	readonly type: HYPER_TEXT_TYPE;
	readonly gap: string;
}

const START_Y = 90;
/** From the edge of the screen to a toast that keeps clear of what lies in the middle. */
const EDGE = 4;
const ABOVE_ALL = 9999;
const GAP = 5;
const FADE_IN = 0.1;
const FADE_OUT = 0.5;
const STAY = 3;
/** More of them would cover what the player looks at, so all but refusals wait for a free place. */
const MOST = 3;
/** A text that ends in an amount of goods, such as "铜钱*500". */
const COUNTED = /^(.*[*+：])(\d+)(\D*)$/s;
const LONG_STAY = 5;

interface Floating {
	readonly node: SceneNode;
	readonly text: string;
	readonly isUrgent: boolean;
	/** A window has opened since. */
	readonly isLeftBehind: () => boolean;
	/** It hangs at the top edge of the screen. */
	isAtEdge: boolean;
}

const KEEPING_CLEAR = "toasts";

/**
 * Short texts that float in one after the other and push the earlier ones away.
 * They rise from the middle of the screen; while the player has something to read or
 * to tap there, only refusals do, and all others hang from the top edge. A refusal
 * joins them once another window has opened.
 */
export class Toasts {
	readonly pool = new ViewPool();
	/** The first one is on its way to the screen, unless that is full. */
	private readonly waiting: Waiting[] = [];
	private isFull = false;
	private shown: Floating[] = [];

	constructor(
		private readonly layer: () => SceneNode | undefined,
		private readonly isMiddleFree: () => boolean,
		/** Tells from now on whether a window has opened. */
		private readonly watchWindows: () => () => boolean,
	) {}

	show(
		content: ToastContent | null | undefined,
		type: HYPER_TEXT_TYPE,
		gap: string,
	): void {
		if (content === "" || content === null || content === undefined) {
			console.warn("doShowAni hyperText error strs null");
			return;
		}
		const isIdle = this.isFull || !this.waiting.length;
		const isUrgent = type === HYPER_TEXT_TYPE.WARNING;
		this.add({ content, type, gap }, isUrgent);
		if (isIdle && (isUrgent || !this.isFull)) void this.next();
	}

	/** What answers a tap comes before what was gained; equal goods that still wait become one sum. */
	private add(toast: Waiting, isUrgent: boolean): void {
		const { waiting } = this;
		const first = this.isFull ? 0 : 1;
		const others = waiting.slice(first);
		if (isUrgent) {
			const calm = others.findIndex(({ type }) => type !== toast.type);
			waiting.splice(first + (calm < 0 ? others.length : calm), 0, toast);
			return;
		}
		for (const [i, other] of others.entries()) {
			const content = other.type === toast.type && sumOf(other, toast);
			if (!content) continue;
			waiting[first + i] = { ...other, content };
			return;
		}
		waiting.push(toast);
	}

	/** Forgets everything that waits or floats. */
	clear(): void {
		this.waiting.length = 0;
		this.isFull = false;
		this.shown = [];
		scheduler.unRegisterUpdate(KEEPING_CLEAR);
		this.pool.clear();
	}

	private async next(): Promise<void> {
		const [toast] = this.waiting;
		if (!toast) return;
		this.isFull =
			this.shown.length >= MOST && toast.type !== HYPER_TEXT_TYPE.WARNING;
		if (this.isFull) return;
		try {
			const node = await this.pool.createHyperText();
			// The toasts were cleared meanwhile.
			if (this.waiting[0] !== toast) {
				node.destroy();
				return;
			}
			const layer = this.layer();
			if (!layer) throw new Error("there is no layer for toasts yet");
			layer.addChild(node);
			node.getBelow(HyperTextItem)?.show(toast.content, toast.type, toast.gap);
			this.run(node, toast);
		} catch (error) {
			// One toast that can't be shown must not hold up the others.
			report("toast", error);
			this.goOn();
		}
	}

	private goOn(): void {
		this.waiting.shift();
		void this.next();
	}

	private run(node: SceneNode, toast: Waiting): void {
		const { type } = toast;
		const stay = type === HYPER_TEXT_TYPE.NATION_BENEFIT ? LONG_STAY : STAY;
		const isUrgent = type === HYPER_TEXT_TYPE.WARNING;
		stopTweens(node);
		node.opacity = 0;
		node.x = 0;
		node.zIndex = ABOVE_ALL;
		const text = textOf(toast);
		if (isUrgent) this.endRefusal(text);
		const isLeftBehind = this.watchWindows();
		this.shown.push({ node, text, isUrgent, isLeftBehind, isAtEdge: false });
		this.keepClear();
		this.arrange(node);
		scheduler.registerUpdate(KEEPING_CLEAR, () => {
			if (this.keepClear()) this.arrange();
		});
		tween(node)
			.to(FADE_IN, { opacity: 255 })
			.call(() => this.goOn())
			.delay(stay)
			.to(FADE_OUT, { opacity: 0 })
			.call(() => this.end(node))
			.start();
	}

	/** The same refusal takes its place: taps on a dead end would pile it up over the whole screen. */
	private endRefusal(text: string): void {
		const old = this.shown.find(
			(toast) => toast.isUrgent && text && toast.text === text,
		);
		if (!old) return;
		stopTweens(old.node);
		this.end(old.node);
	}

	private end(node: SceneNode): void {
		this.shown = this.shown.filter((other) => other.node !== node);
		if (!this.shown.length) scheduler.unRegisterUpdate(KEEPING_CLEAR);
		this.pool.delHyperText(node);
		if (this.isFull) void this.next();
	}

	/** Sends toasts to the edge once something has opened below them; tells whether there were any. */
	private keepClear(): boolean {
		const isFree = this.isMiddleFree();
		const moving = this.shown.filter(
			({ isAtEdge, isUrgent, isLeftBehind }) =>
				!isAtEdge && (isUrgent ? isLeftBehind() : !isFree),
		);
		for (const toast of moving) {
			toast.isAtEdge = true;
			// The narrower it is, the more of the bar below it can be read.
			toast.node.getBelow(HyperTextItem)?.fit(0);
		}
		return moving.length > 0;
	}

	/** Lets each toast make room for those that came after it. */
	private arrange(coming?: SceneNode): void {
		const at = (isAtEdge: boolean) =>
			this.shown
				.filter((toast) => toast.isAtEdge === isAtEdge)
				.map(({ node }) => node);
		const { width = 0, height = 0 } = this.layer() ?? {};
		const places = new Map([
			...risen(at(false).toReversed()),
			...hung(at(true), width, height / 2 - EDGE),
		]);
		for (const [node, place] of places) {
			if (node === coming) node.position.copyFrom(place);
			else if (node.x !== place.x || node.y !== place.y)
				tween(node).to(FADE_IN, place).start();
		}
	}
}

interface Place {
	readonly x: number;
	readonly y: number;
}

/** One above the other, the newest at the bottom. */
function risen(newestFirst: readonly SceneNode[]): Map<SceneNode, Place> {
	const places = new Map<SceneNode, Place>();
	let y = START_Y;
	for (const [i, node] of newestFirst.entries()) {
		const below = newestFirst[i - 1];
		if (below) y += (below.height + node.height) / 2 + GAP;
		places.set(node, { x: 0, y });
	}
	return places;
}

/** Side by side below the top edge, in as few rows as the screen is wide enough for. */
function hung(
	nodes: readonly SceneNode[],
	width: number,
	top: number,
): Map<SceneNode, Place> {
	const rows: SceneNode[][] = [];
	for (const node of nodes) {
		const row = rows.at(-1);
		if (row && widthOf([...row, node]) <= width) row.push(node);
		else rows.push([node]);
	}
	const places = new Map<SceneNode, Place>();
	let y = top;
	for (const row of rows) {
		let x = -widthOf(row) / 2;
		for (const node of row) {
			places.set(node, { x: x + node.width / 2, y: y - node.height / 2 });
			x += node.width + GAP;
		}
		y -= Math.max(...row.map(({ height }) => height)) + GAP;
	}
	return places;
}

const widthOf = (row: readonly SceneNode[]) =>
	row.reduce((sum, { width }) => sum + width + GAP, -GAP);

/** The sum of two toasts that tell an amount of the same goods. */
function sumOf(one: Waiting, other: Waiting): ToastContent | null {
	const [, name, amount, end] = COUNTED.exec(textOf(one)) ?? [];
	const [, otherName, more, otherEnd] = COUNTED.exec(textOf(other)) ?? [];
	if (name === undefined || name !== otherName || end !== otherEnd) return null;
	const text = `${name}${Number(amount) + Number(more)}${end}`;
	const [run] = one.content;
	return typeof run === "object" ? [{ ...run, text }] : text;
}

/** The text of a toast in one piece; empty for one of several. */
function textOf({ content }: Waiting): string {
	if (typeof content === "string") return content;
	const [run = "", ...rest] = content;
	if (rest.length) return "";
	return typeof run === "string" ? run : run.text;
}
