import { Component } from "./Component";
import { onFontChange, plainLook, type TextLook } from "./TextLook";

/** What labels and rich texts have in common: a look that is set field by field, or all at once. */
export abstract class StyledText extends Component {
	protected readonly look: TextLook = { ...plainLook };
	/** Several fields change, or the node does by the text itself: it is drawn once, at the end. */
	protected held = false;

	abstract get text(): string;
	abstract set text(text: string);

	override onAdd(): void {
		this.atEnd(
			onFontChange((letters) => {
				if (letters.test(this.text)) this.refresh();
			}),
		);
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		this.held = true;
		super.setFields(fields);
		this.held = false;
		this.refresh();
	}

	get font(): TextLook["font"] {
		return this.look.font;
	}

	set font(font: TextLook["font"]) {
		this.change({ font });
	}

	get fontSize(): number {
		return this.look.size;
	}

	set fontSize(size: number) {
		this.change({ size });
	}

	/** Width of the dark edge round the letters. */
	get outline(): number {
		return this.look.outline;
	}

	set outline(outline: number) {
		this.change({ outline });
	}

	get align(): TextLook["align"] {
		return this.look.align;
	}

	set align(align: TextLook["align"]) {
		this.change({ align });
	}

	protected change(look: Partial<TextLook>): void {
		const keys = Object.keys(look) as (keyof TextLook)[];
		if (keys.every((key) => look[key] === this.look[key])) return;
		Object.assign(this.look, look);
		this.refresh();
	}

	/** Draws the text anew, unless it is held. */
	protected abstract refresh(): void;
}
