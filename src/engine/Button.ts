import { Component } from "./Component";
import { Sprite } from "./Sprite";
import type { Touch } from "./Touch";
import { handleTap, tappedNode } from "./wishes";

export type ButtonState = "normal" | "hover" | "pressed" | "disabled";

/** Colour that lies on a pressed button without a picture of its own for that. */
const PRESSED_TINT = 0xc8c8c8;
const PRESSED_DEPTH = 3;
/** Of a button that waits. */
const WAITING_TINT = 0x8c8c8c;

/** Handles taps on its node. Its looks are pictures of the `Sprite` beside it, or of its `face`. */
export class Button extends Component {
	/** Emitted on the node with the button's `data`. */
	static readonly CLICK: string = "click";
	/** Called for every click of any button, before the button's own handlers. */
	static onAnyClick: (button: Button) => void = () => {};

	/** The one whose click is being handled. */
	static get clicked(): Button | null {
		return tappedNode()?.get(Button) ?? null;
	}

	/** Pictures by state; one that is missing leaves the normal one. */
	looks: Partial<Record<ButtonState, string>> = {};
	/** The sprite that shows them, where it is not the one beside the button. */
	face: Sprite | null = null;
	/** Handed to the click's handlers. */
	data: unknown;
	private open = true;
	private waits = false;
	private hovered = false;
	private down: Touch | null = null;
	/** Puts the new handler in place once no finger lies on the button. */
	private renew: (() => void) | null = null;

	override onAdd(): void {
		this.node.onTouch("start", (touch) => this.press(touch));
		this.node.onTouch("move", (touch) => this.follow(touch));
		this.node.onTouch("end", (touch) => this.release(touch));
		this.node.onTouch("cancel", () => this.leave());
		this.node.onTouch("enter", () => this.hover(true));
		this.node.onTouch("leave", () => this.hover(false));
	}

	override onDisable(): void {
		this.hovered = false;
		this.leave();
	}

	/** Off: no clicks, but touches still reach the node. */
	get interactable(): boolean {
		return this.open;
	}

	set interactable(open: boolean) {
		this.open = open;
		this.show(this.resting);
	}

	/** What it has set going is not done yet. It still takes clicks. */
	get isWaiting(): boolean {
		return this.waits;
	}

	set isWaiting(waits: boolean) {
		this.waits = waits;
		if (!this.down) this.show(this.resting);
	}

	/** What a click does. A new handler takes the place of the old one, but not under a finger: a tap means what the button did when it began. */
	onClick<D = unknown>(handler: ((data: D) => void) | null): this {
		this.renew = () => this.handle(Button.CLICK, handler);
		if (!this.down) this.settle();
		return this;
	}

	/** `delay`: milliseconds for which the tap has waited to be handled. */
	click(delay = 0): void {
		Button.onAnyClick(this);
		handleTap(this.node, delay, () => this.react());
	}

	/** All that a click leads to. */
	protected react(): void {
		this.node.emit(Button.CLICK, this.data);
	}

	/** How it looks while nobody presses it. */
	protected get resting(): ButtonState {
		if (!this.open) return "disabled";
		return this.hovered ? "hover" : "normal";
	}

	private hover(hovered: boolean): void {
		this.hovered = hovered;
		if (!this.down) this.show(this.resting);
	}

	private press(touch: Touch): void {
		// The deepest one answers: a button on a row leaves the row alone.
		if (!this.open || touch.answeredBy) return;
		touch.answeredBy = this;
		this.down = touch;
		this.show("pressed");
	}

	private follow(touch: Touch): void {
		if (touch !== this.down) return;
		this.show(touch.isOn(this.node) ? "pressed" : this.resting);
	}

	private release(touch: Touch): void {
		const pressed = touch === this.down && touch.answeredBy === this;
		this.lift();
		try {
			if (pressed && this.open) this.click(touch.delay);
		} finally {
			this.settle();
		}
	}

	private leave(): void {
		this.lift();
		this.settle();
	}

	private settle(): void {
		this.renew?.();
		this.renew = null;
	}

	private lift(): void {
		if (!this.down) return;
		this.down = null;
		this.show(this.resting);
	}

	/** The picture for a state. */
	protected lookFor(state: ButtonState): string | undefined {
		return this.looks[state] ?? this.looks.normal;
	}

	protected show(state: ButtonState): void {
		const { node, looks } = this;
		const path = this.lookFor(state);
		const sprite = this.face ?? node.get(Sprite);
		if (path && sprite) sprite.path = path;
		const pressed = state === "pressed";
		node.pivot.y = pressed ? PRESSED_DEPTH : 0;
		const resting = this.waits ? WAITING_TINT : 0xffffff;
		node.tint = pressed && !looks.pressed ? PRESSED_TINT : resting;
	}
}
