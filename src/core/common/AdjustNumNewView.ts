import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";

/** Asks for a number up to a maximum, and tells what the chosen one means. */
export class AdjustNumNewView extends PopView {
	private describe: ((value: number) => string) | null = null;
	private askForMax: ((picker: AdjustNumNewView) => void) | null = null;
	private take: ((value: number) => void) | null = null;
	/** What the player reads, and for which number. */
	private read = { value: 0, text: "" };

	override init(
		max: number,
		confirm: (value: number) => void,
		describe: ((value: number) => string) | null = null,
		ready: ((picker: AdjustNumNewView) => void) | null = null,
		askForMax: ((picker: AdjustNumNewView) => void) | null = null,
	): void {
		this.take = confirm;
		this.describe = describe;
		this.askForMax = askForMax;
		this.picker.setBounds(0, max).value = max;
		this.bind();
		this.refresh();
		ready?.(this);
	}

	set min(min: number) {
		this.picker.min = min;
		this.refresh();
	}

	set max(max: number) {
		this.picker.max = max;
		this.refresh();
	}

	set step(step: number) {
		this.picker.step = step;
	}

	/** Chooses the minimum. */
	onMin(): void {
		this.picker.value = this.picker.min;
		this.refresh();
	}

	/** Chooses the maximum. */
	funMax(): void {
		this.picker.pickMost();
	}

	/** The caller may ask first; it then calls `funMax` by itself. */
	onMax(): void {
		if (this.askForMax) this.askForMax(this);
		else this.funMax();
	}

	private get frame(): SceneNode {
		return this.node.need("bg/body");
	}

	private get picker(): NumberPicker {
		return this.frame.part("number/picker", NumberPicker);
	}

	private bind(): void {
		const { frame } = this;
		this.picker.onChange(() => this.refresh());
		this.picker.leadToMost(frame.part("number/max", PushButton), () =>
			this.onMax(),
		);
		frame.part("buttons", ConfirmRow).onConfirm(() => {
			const { value } = this.picker;
			const { read } = this;
			this.refresh();
			// A price that has changed since is to be read first.
			if (read.value === value && read.text !== this.read.text) return;
			this.take?.(value);
			this.disposeSelf();
		});
	}

	private refresh(): void {
		const { value } = this.picker;
		this.read = { value, text: this.describe?.(value) ?? "" };
		this.frame.part("tip", RichText).text = this.read.text;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ADJUST_NUM_UI1]: AdjustNumNewView;
	}
}
