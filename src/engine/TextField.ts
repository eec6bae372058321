import type { Box } from "./SceneNode";
import { stage } from "./Stage";
import { fontFamily, lineHeightOf, type TextLook } from "./TextLook";

/** How a text field looks and what it takes. */
export interface FieldKind {
	readonly text: string;
	readonly look: Readonly<TextLook>;
	readonly caretColor: string;
	readonly password: boolean;
	readonly multiline: boolean;
	/** Only digits count: phones then show their keyboard for numbers. */
	readonly isNumber: boolean;
	/** The text is another one now; never while a character is still being composed. */
	readonly onChange: (text: string) => void;
	/** The player has left the field. */
	readonly onEnd: () => void;
	/** He left it by the key that ends a line. */
	readonly onSubmit: () => void;
	/** He asks for the next field, or with -1 for the one before. */
	readonly onTab: (step: 1 | -1) => void;
}

/** An open text field of the host, with the keyboard and the input methods of the player. */
export interface TextField {
	text: string;
	/** Lays the field over a box of the screen; `scale` enlarges its letters. */
	place(box: Box, scale: number): void;
	/** Takes it away without a further event. */
	close(): void;
}

const BARE: Partial<CSSStyleDeclaration> = {
	position: "absolute",
	boxSizing: "border-box",
	margin: "0",
	padding: "0",
	border: "0",
	outline: "0",
	background: "none",
	resize: "none",
	userSelect: "text",
	touchAction: "auto",
};

/** An input element that lies exactly over the game's own text. */
export class PageTextField implements TextField {
	private readonly input: HTMLInputElement | HTMLTextAreaElement;

	constructor(private readonly kind: FieldKind) {
		this.input = document.createElement(kind.multiline ? "textarea" : "input");
		if (kind.password) this.input.setAttribute("type", "password");
		if (kind.isNumber) this.input.inputMode = "numeric";
		this.input.autocomplete = "off";
		// Phones would begin names with a capital, and they would be others.
		this.input.autocapitalize = "off";
		this.input.spellcheck = false;
		const { color, font, align } = kind.look;
		const plain = typeof color === "string" ? color : color[0];
		Object.assign(this.input.style, BARE, {
			color: plain,
			caretColor: kind.caretColor || plain,
			fontFamily: fontFamily(font).join(","),
			textAlign: align,
		});
		this.text = kind.text;
		document.body.append(this.input);
		this.listen();
	}

	get text(): string {
		return this.input.value;
	}

	set text(text: string) {
		// Writing the same text would move the caret to its end.
		if (text !== this.input.value) this.input.value = text;
	}

	place(box: Box, scale: number): void {
		const { x, y, scale: page } = stage.toPage(box.x, box.y + box.height);
		const { look, multiline } = this.kind;
		Object.assign(this.input.style, {
			left: `${x}px`,
			top: `${y}px`,
			width: `${box.width * page}px`,
			height: `${box.height * page}px`,
			fontSize: `${look.size * scale * page}px`,
			lineHeight: multiline ? `${lineHeightOf(look) * scale * page}px` : "",
		});
		// Not before: the browser moves the page to where the field is then.
		if (document.activeElement !== this.input) this.input.focus();
	}

	close(): void {
		removeEventListener("pointerdown", this.leave, true);
		removeEventListener("resize", this.keepInSight);
		this.input.onblur = null;
		this.input.remove();
	}

	private listen(): void {
		const { input, kind } = this;
		const tell = () => kind.onChange(input.value);
		input.addEventListener("compositionend", tell);
		input.addEventListener("input", (event) => {
			if (!(event instanceof InputEvent && event.isComposing)) tell();
		});
		input.addEventListener("keydown", (event) => {
			const { key, keyCode, isComposing, shiftKey } = event as KeyboardEvent;
			// Safari ends the composition first, and tells of its key then.
			const composes = isComposing || keyCode === 229;
			if (key === "Tab" && !composes) {
				event.preventDefault();
				kind.onTab(shiftKey ? -1 : 1);
			}
			const done = key === "Escape" || (key === "Enter" && !kind.multiline);
			if (!done || composes) return;
			input.blur();
			if (key === "Enter") kind.onSubmit();
		});
		input.onblur = () => kind.onEnd();
		// The game's own picture doesn't take the focus away everywhere.
		addEventListener("pointerdown", this.leave, true);
		addEventListener("resize", this.keepInSight);
	}

	/** The keyboard has taken room from the page, perhaps where the field lies. */
	private readonly keepInSight = () =>
		this.input.scrollIntoView({ block: "nearest" });

	private readonly leave = (event: Event) => {
		if (event.target !== this.input) this.input.blur();
	};
}
