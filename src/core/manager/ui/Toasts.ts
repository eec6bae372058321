import { HyperTextItem, type ToastContent } from "#core/common/HyperTextItem";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { report } from "#engine/fault";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { ViewPool } from "./ViewPool";

interface Waiting {
	readonly content: ToastContent;
	readonly type: HYPER_TEXT_TYPE;
	readonly gap: string;
}

const START_Y = 90;
const ABOVE_ALL = 9999;
const GAP = 5;
const FADE_IN = 0.1;
const FADE_OUT = 0.5;
const STAY = 3;
/** More of them would cover what the player looks at, so others wait for a free place. */
const MOST = 3;
/** A text that ends in an amount of goods, such as "铜钱*500". */
const COUNTED = /^(.*[*+：])(\d+)(\D*)$/s;
const LONG_STAY = 5;

/** Short texts that float in one after the other and push the earlier ones up. */
export class Toasts {
	readonly pool = new ViewPool();
	/** The first one is on its way to the screen, unless that is full. */
	private readonly waiting: Waiting[] = [];
	private isFull = false;
	private shown: SceneNode[] = [];

	constructor(private readonly layer: () => SceneNode | undefined) {}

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
			this.rise(node);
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

	/** Makes room for the new one below the others. */
	private rise(coming: SceneNode): void {
		for (const node of this.shown) {
			const y = node.y + (node.height + coming.height) / 2 + GAP;
			tween(node).to(FADE_IN, { y }).start();
		}
	}

	private run(node: SceneNode, { type }: Waiting): void {
		const stay = type === HYPER_TEXT_TYPE.NATION_BENEFIT ? LONG_STAY : STAY;
		stopTweens(node);
		node.opacity = 0;
		node.position.set(0, START_Y);
		node.zIndex = ABOVE_ALL;
		this.shown.push(node);
		const oldest = this.shown.at(-1 - MOST);
		if (oldest) tween(oldest).to(FADE_IN, { opacity: 0 }).start();
		tween(node)
			.to(FADE_IN, { opacity: 255 })
			.call(() => this.goOn())
			.delay(stay)
			.to(FADE_OUT, { opacity: 0 })
			.call(() => {
				this.shown = this.shown.filter((other) => other !== node);
				this.pool.delHyperText(node);
				if (this.isFull) void this.next();
			})
			.start();
	}
}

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
