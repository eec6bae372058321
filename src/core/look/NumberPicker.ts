import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EditBox } from "#engine/EditBox";
import { digitsOf } from "#utils/digitsOf";
import { showFaint } from "./faint";
import type { PushButton } from "./PushButton";

/** A number within bounds that the player steps up and down, or writes. */
export class NumberPicker extends Component {
	/** The player has changed it; emitted on the node with the number. */
	static readonly CHANGED: string = "number-changed";
	/** The player has wanted more than the maximum; emitted on the node with that number. */
	static readonly BEYOND: string = "number-beyond";

	/** What one tap adds or takes. */
	step = 1;
	/** An emptied box takes back the number before, not the minimum. */
	restores = false;
	private least = 0;
	private most = Number.MAX_SAFE_INTEGER;
	private number = 0;
	/** The number that the player began to write over. */
	private former = 0;
	private toMost: PushButton | null = null;

	override onLoad(): void {
		this.node
			.part("reduce", Button)
			.onClick(() => this.pick(this.value - this.step));
		this.node
			.part("add", Button)
			.onClick(() => this.pick(this.value + this.step));
		this.box.onChange((text) => this.read(text));
		this.box.onEnd(() => this.show());
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		super.setFields(fields);
		this.show();
	}

	get value(): number {
		return this.number;
	}

	set value(value: number) {
		this.number = Math.max(this.least, Math.min(value, this.most));
		this.show();
	}

	get min(): number {
		return this.least;
	}

	/** Never above the maximum. */
	set min(min: number) {
		this.setBounds(min, this.most);
	}

	get max(): number {
		return this.most;
	}

	/** Never below the minimum: see `setBounds`. */
	set max(max: number) {
		this.setBounds(this.least, Math.max(max, this.least));
	}

	/** For bounds that change. Where there is less than the minimum, the maximum holds: with nothing left, only 0 can be chosen. */
	setBounds(min: number, max: number): this {
		this.most = Math.max(0, max);
		this.least = Math.min(min, this.most);
		// A text that is still being written stays while its number fits.
		if (this.number < this.least || this.number > this.most)
			this.value = this.number;
		else this.drawSteps();
		return this;
	}

	/** What another number does. A new handler takes the place of the old one. */
	onChange(handler: ((value: number) => void) | null): this {
		return this.handle(NumberPicker.CHANGED, handler);
	}

	/** What a number above the maximum does, besides being lowered to it. */
	onBeyond(handler: ((wanted: number) => void) | null): this {
		return this.handle(NumberPicker.BEYOND, handler);
	}

	/** Lets a button beside the picker choose the maximum, or ask first. At the maximum it looks used up. */
	leadToMost(button: PushButton, choose = () => this.pickMost()): void {
		this.toMost = button;
		button.onClick(choose);
		this.drawSteps();
	}

	/** Chooses the maximum, as the player would. */
	pickMost(): void {
		this.pick(this.most);
	}

	private get box(): EditBox {
		return this.node.part("num_editbox", EditBox);
	}

	private pick(value: number): void {
		this.value = value;
		this.tell(value);
	}

	private tell(wanted: number): void {
		if (wanted > this.most) this.node.emit(NumberPicker.BEYOND, wanted);
		this.node.emit(NumberPicker.CHANGED, this.number);
	}

	/** Stray letters don't count. A number that is too small may still be growing, so its text stays until the player has finished. */
	private read(text: string): void {
		const digits = digitsOf(text);
		const emptied = this.restores ? this.former : this.least;
		const written = digits ? Number(digits) : emptied;
		this.number = Math.max(this.least, Math.min(written, this.most));
		if (written > this.number) this.show();
		else this.drawSteps();
		this.tell(written);
	}

	private show(): void {
		this.former = this.number;
		this.box.text = this.number;
		this.drawSteps();
	}

	/** At a bound, the way beyond it is faint. */
	private drawSteps(): void {
		const { node, number, least, most } = this;
		showFaint(node.need("reduce"), number <= least);
		showFaint(node.need("add"), number >= most);
		if (this.toMost) this.toMost.isReady = number < most;
	}
}
