import { Component } from "./Component";
import type { Touch } from "./Touch";

/** Emits events while a finger rests on its node. No click follows a long press. */
export class LongPress extends Component {
	/** Emitted on the node; a "began" is always followed by an "ended". */
	static readonly BEGAN: string = "long-press-began";
	static readonly REPEATED: string = "long-press-repeated";
	static readonly ENDED: string = "long-press-ended";

	/** Seconds before a press counts as long, and between two repetitions after that. */
	hold = 0.5;
	interval = 0.1;
	private finger: Touch | null = null;
	private long = false;

	override onAdd(): void {
		this.node.onTouch("start", (touch) => this.press(touch));
		this.node.onTouch("end", (touch) => this.release(touch));
		this.node.onTouch("cancel", (touch) => this.release(touch));
	}

	override onDisable(): void {
		this.lift();
	}

	/** Handlers for the three events; new ones take the place of the old ones. */
	onBegin(handler: (() => void) | null): this {
		return this.handle(LongPress.BEGAN, handler);
	}

	onRepeat(handler: (() => void) | null): this {
		return this.handle(LongPress.REPEATED, handler);
	}

	onEnd(handler: (() => void) | null): this {
		return this.handle(LongPress.ENDED, handler);
	}

	private press(touch: Touch): void {
		if (this.finger || !this.isActive) return;
		this.finger = touch;
		this.scheduleOnce(this.begin, this.hold);
	}

	/** The finger may slide off the node and come back before it is lifted. */
	private get isOver(): boolean {
		return Boolean(this.finger?.isOn(this.node));
	}

	private readonly begin = () => {
		const { finger, node } = this;
		if (!finger || !this.isOver) return;
		finger.answeredBy = this;
		this.long = true;
		this.schedule(this.repeat, this.interval);
		node.emit(LongPress.BEGAN);
	};

	private readonly repeat = () => {
		if (this.isOver) this.node.emit(LongPress.REPEATED);
	};

	private release(touch: Touch): void {
		if (touch === this.finger) this.lift();
	}

	private lift(): void {
		this.finger = null;
		this.unschedule(this.begin);
		this.unschedule(this.repeat);
		if (!this.long) return;
		this.long = false;
		this.node.emit(LongPress.ENDED);
	}
}
