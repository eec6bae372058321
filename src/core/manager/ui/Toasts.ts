import {
	HyperTextItem,
	richText,
	type ToastContent,
} from "#core/common/HyperTextItem";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { report } from "#engine/fault";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { scheduler } from "#framework/scheduler";
import type { EdgePlaces } from "./EdgePlaces";
import {
	isShelfFull,
	isTooMuch,
	risen,
	type Shelf,
	shelved,
} from "./toastPlaces";
import { hasAmount, sumOf } from "./toastSums";
import { ViewPool } from "./ViewPool";

interface Waiting {
	readonly text: string;
	readonly type: HYPER_TEXT_TYPE;
}

const ABOVE_ALL = 9999;
const FADE_IN = 0.1;
const FADE_OUT = 0.5;
const STAY = 3;
const LONG_STAY = 5;
/** More of them would cover what the player looks at, so all but refusals wait for a free place. */
const MOST = 3;
/** Texts that share a toast make it no wider than this. */
const WIDEST = 1000;
const BETWEEN = "，";

interface Floating {
	readonly node: SceneNode;
	readonly text: string;
	readonly isUrgent: boolean;
	/** A window has opened since. */
	readonly isLeftBehind: () => boolean;
	/** It has left the middle of the screen. */
	isShelved: boolean;
}

const KEEPING_CLEAR = "toasts";

/**
 * Short texts that float in one after the other and push the earlier ones away.
 * They rise from the middle of the screen; while the player has something to read or
 * to tap there, only refusals do, and all others stand on a shelf at its edge. A refusal
 * joins them once another window has opened.
 */
export class Toasts {
	readonly pool = new ViewPool();
	/** The first one is on its way to the screen, unless that is full. */
	private readonly waiting: Waiting[] = [];
	private isFull = false;
	/** What waits now has found the screen full before. */
	private isLate = false;
	private shown: Floating[] = [];
	private shelf: Shelf | undefined;

	constructor(
		private readonly layer: () => SceneNode | undefined,
		private readonly isMiddleFree: () => boolean,
		private readonly places: EdgePlaces,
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
		// Between two games, nobody looks: a late word about the former one is dropped.
		if (!this.layer()) return;
		const isIdle = this.isFull || !this.waiting.length;
		const isUrgent = type === HYPER_TEXT_TYPE.WARNING;
		this.add({ text: richText(content, gap), type }, isUrgent);
		if (isIdle && (isUrgent || !this.isFull)) void this.next();
	}

	/** What answers a tap comes before what was gained; equal goods that still wait become one sum, equal notices one. */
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
			const text = other.type === toast.type && joined(other, toast);
			if (!text) continue;
			waiting[first + i] = { ...other, text };
			return;
		}
		waiting.push(toast);
	}

	/** Forgets everything that waits or floats. */
	clear(): void {
		this.waiting.length = 0;
		this.isFull = false;
		this.isLate = false;
		this.shown = [];
		scheduler.unRegisterUpdate(KEEPING_CLEAR);
		this.pool.clear();
	}

	private get hasPlace(): boolean {
		const { shown, shelf } = this;
		const nodes = this.standing(true);
		return shown.length < MOST && !(shelf && isShelfFull(nodes, shelf));
	}

	private async next(): Promise<void> {
		const [toast] = this.waiting;
		if (!toast) {
			this.isLate = false;
			return;
		}
		this.isFull = toast.type !== HYPER_TEXT_TYPE.WARNING && !this.hasPlace;
		this.isLate ||= this.isFull;
		if (this.isFull) return;
		try {
			const node = await this.pool.createHyperText();
			// The toasts were cleared meanwhile.
			if (this.waiting[0] !== toast) {
				node.destroy();
				return;
			}
			this.layer()?.addChild(node);
			const written = { ...toast, text: this.write(node, toast) };
			if (this.mustWait(node, toast)) {
				this.waiting[0] = written;
				this.isFull = this.isLate = true;
				this.pool.delHyperText(node);
			} else this.run(node, written);
		} catch (error) {
			// One toast that can't be shown must not hold up the others.
			report("toast", error);
			this.goOn();
		}
	}

	/** It is longer than the free part of the last row. */
	private mustWait(node: SceneNode, { type }: Waiting): boolean {
		if (type === HYPER_TEXT_TYPE.WARNING || this.isMiddleFree()) return false;
		const others = this.standing(true);
		const shelf = this.places.shelfFor([...others, node]);
		node.getBelow(HyperTextItem)?.narrow(shelf);
		return isTooMuch(others, node, shelf);
	}

	/** Writes on a toast; if too many have waited for places, those that fit share one. */
	private write(node: SceneNode, { text, type }: Waiting): string {
		const item = node.getBelow(HyperTextItem);
		item?.show(text, type);
		if (type === HYPER_TEXT_TYPE.WARNING) return text;
		const room = Math.min(WIDEST, this.places.shelfFor([]).width);
		while (this.isLate && this.waiting.length > MOST) {
			const other = this.waiting[1];
			if (other?.type !== type) break;
			const both = text + BETWEEN + other.text;
			item?.show(both, type);
			if (node.width > room) {
				item?.show(text, type);
				break;
			}
			text = both;
			this.waiting.splice(1, 1);
		}
		return text;
	}

	private goOn(): void {
		this.waiting.shift();
		void this.next();
	}

	private run(node: SceneNode, { text, type }: Waiting): void {
		const stay = type === HYPER_TEXT_TYPE.NATION_BENEFIT ? LONG_STAY : STAY;
		const isUrgent = type === HYPER_TEXT_TYPE.WARNING;
		stopTweens(node);
		node.opacity = isGain({ text, type }) ? 0 : this.endSame(text);
		node.x = 0;
		node.zIndex = ABOVE_ALL;
		const isLeftBehind = this.watchWindows();
		this.shown.push({ node, text, isUrgent, isLeftBehind, isShelved: false });
		this.keepClear();
		this.arrange(node);
		scheduler.registerUpdate(KEEPING_CLEAR, () => {
			if (this.keepClear()) this.arrange();
			this.clearPlaces();
		});
		tween(node)
			.to(FADE_IN, { opacity: 255 })
			.call(() => this.goOn())
			.delay(stay + (node.getBelow(HyperTextItem)?.rollTime ?? 0))
			.to(FADE_OUT, { opacity: 0 })
			.call(() => this.end(node))
			.start();
	}

	/** A repeated text takes its place: taps on a dead end would pile it up over the whole screen. Returns how opaque it was, so that the new one doesn't flicker. */
	private endSame(text: string): number {
		const old = this.shown.find((toast) => toast.text === text);
		if (!old) return 0;
		const { opacity } = old.node;
		stopTweens(old.node);
		this.end(old.node);
		return opacity;
	}

	private end(node: SceneNode): void {
		this.shown = this.shown.filter((other) => other.node !== node);
		if (!this.shown.length) scheduler.unRegisterUpdate(KEEPING_CLEAR);
		this.clearPlaces();
		this.pool.delHyperText(node);
		if (this.isFull) void this.next();
	}

	/** Puts toasts on the shelf once something has opened below them; tells whether any has to move. */
	private keepClear(): boolean {
		const isFree = this.isMiddleFree();
		const leaving = this.shown.filter(
			({ isShelved, isUrgent, isLeftBehind }) =>
				!isShelved && (isUrgent ? isLeftBehind() : !isFree),
		);
		for (const toast of leaving) toast.isShelved = true;
		const before = this.shelf;
		const shelf = this.places.shelfFor(this.standing(true));
		this.shelf = shelf;
		const hasMoved = !isSame(shelf, before);
		for (const { node } of hasMoved
			? this.shown.filter(({ isShelved }) => isShelved)
			: leaving)
			node.getBelow(HyperTextItem)?.narrow(shelf);
		return hasMoved || leaving.length > 0;
	}

	private clearPlaces(): void {
		this.places.clearFor(this.shown.map(({ node }) => node));
	}

	private standing(onShelf: boolean): SceneNode[] {
		return this.shown
			.filter(({ isShelved }) => isShelved === onShelf)
			.map(({ node }) => node);
	}

	/** Lets each toast make room for those that came after it. */
	private arrange(coming?: SceneNode): void {
		const places = new Map([
			...risen(this.standing(false).toReversed()),
			...(this.shelf ? shelved(this.standing(true), this.shelf) : []),
		]);
		for (const [node, place] of places) {
			if (node === coming) node.position.copyFrom(place);
			else if (node.x !== place.x || node.y !== place.y)
				tween(node).to(FADE_IN, place).start();
		}
	}
}

/** Two of them tell of more than one does. */
const isGain = ({ text, type }: Waiting): boolean =>
	type === HYPER_TEXT_TYPE.GET_REWAED ||
	(type !== HYPER_TEXT_TYPE.WARNING && hasAmount(text));

/** One text for two toasts of a kind; empty if they tell of different things. */
function joined(one: Waiting, other: Waiting): string {
	if (isGain(one)) return sumOf(one.text, other.text);
	return one.text === other.text ? one.text : "";
}

const isSame = (one: Shelf, other: Shelf | undefined) =>
	one.x === other?.x &&
	one.y === other.y &&
	one.width === other.width &&
	one.height === other.height;
