import { Align } from "./Align";
import { Component } from "./Component";
import { Label } from "./Label";
import { SceneNode } from "./SceneNode";
import { type FieldKind, PageTextField, type TextField } from "./TextField";
import { onTap } from "./tap";
import { asWished } from "./wishes";

const MARGIN = 12;
const MARGIN_OF_LINES = 8;
const FAINT = 130;
const DOT = "•";

/**
 * A text that the player can write. Its child "text" is the label that shows
 * it; while it is edited, a text field of the host lies in the label's place
 * and its child "focus" shows.
 */
export class EditBox extends Component {
	/** Emitted on the node with the text. */
	static readonly BEGAN: string = "editing-did-begin";
	static readonly CHANGED: string = "text-changed";
	static readonly ENDED: string = "editing-did-ended";
	/** After the end, when the player has pressed the key that ends a line. */
	static readonly SUBMITTED: string = "text-submitted";
	/** Emitted with 1 when the player asks for the next field, with -1 for the one before. */
	static readonly TABBED: string = "text-tabbed";
	/** How the host opens a text field. Tests put their own in its place. */
	static open = (kind: FieldKind): TextField => new PageTextField(kind);

	/** The one that the player is writing into. */
	static edited: EditBox | null = null;

	/** Most characters it takes; 0: as many as the player likes. */
	maxLength = 0;
	/** Leaves out blanks around what the player has written. A text that the game puts there stays as it is. */
	trims = false;
	password = false;
	multiline = false;
	/** Only the digits of the text count. */
	isNumber = false;
	/** That of the text when left out. */
	caretColor = "";
	private words = "";
	private hint = "";
	private field: TextField | null = null;

	override onAdd(): void {
		onTap(this.node, () => this.edit());
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		super.setFields(fields);
		this.show();
	}

	override onDisable(): void {
		this.finish();
	}

	get text(): string {
		return this.words;
	}

	/** Writes without an event, also while the player edits. */
	set text(text: string | number) {
		this.words = this.fit(String(text));
		if (this.field) this.field.text = this.words;
		this.show();
	}

	/** Shown faintly while there is no text. */
	get placeholder(): string {
		return this.hint;
	}

	set placeholder(placeholder: string) {
		this.hint = placeholder;
		this.show();
	}

	get isEditing(): boolean {
		return this.field !== null;
	}

	/** What another text, or the end of editing, does. A new handler takes the place of the old one. */
	onChange(handler: ((text: string) => void) | null): this {
		return this.handle(EditBox.CHANGED, handler);
	}

	onEnd(handler: ((text: string) => void) | null): this {
		return this.handle(EditBox.ENDED, handler);
	}

	onSubmit(handler: ((text: string) => void) | null): this {
		return this.handle(EditBox.SUBMITTED, handler);
	}

	onTab(handler: ((step: number) => void) | null): this {
		return this.handle(EditBox.TABBED, handler);
	}

	/** Opens the text field, as a tap does. */
	edit(): void {
		if (this.field || !this.isActive) return;
		EditBox.edited = this;
		const { password, multiline, isNumber, caretColor } = this;
		this.field = EditBox.open({
			text: this.words,
			look: this.label.textLook,
			password,
			multiline,
			isNumber,
			caretColor,
			onChange: (text) => this.take(text),
			onEnd: () => this.finish(),
			onSubmit: () => asWished(() => this.tell(EditBox.SUBMITTED)),
			onTab: (step) => this.node.emit(EditBox.TABBED, step),
		});
		this.schedule(this.place);
		this.place();
		this.show();
		this.tell(EditBox.BEGAN);
	}

	/** Closes the text field. */
	finish(): void {
		if (!this.field) return;
		const { text } = this.field;
		this.take(this.trims ? text.trim() : text);
		this.field.close();
		this.field = null;
		if (EditBox.edited === this) EditBox.edited = null;
		this.unschedule(this.place);
		this.show();
		this.tell(EditBox.ENDED);
	}

	private take(text: string): void {
		const words = this.fit(text);
		if (this.field) this.field.text = words;
		if (words === this.words) return;
		this.words = words;
		this.tell(EditBox.CHANGED);
	}

	/** A window that closes meanwhile gets no further event. */
	private tell(event: string): void {
		if (this.node.isValid) this.node.emit(event, this.words);
	}

	private fit(text: string): string {
		return this.maxLength ? [...text].slice(0, this.maxLength).join("") : text;
	}

	/** The box may move while it is edited. */
	private readonly place = () => {
		const { node } = this.label;
		const box = node.boxInWorld();
		this.field?.place(box, box.height / (node.height || 1));
	};

	private show(): void {
		const { label, words } = this;
		label.text = this.password ? DOT.repeat([...words].length) : words;
		if (!words) label.text = this.hint;
		label.node.opacity = words ? 255 : FAINT;
		label.node.active = !this.field;
		const focus = this.node.find("focus");
		if (focus) focus.active = this.isEditing;
	}

	private get label(): Label {
		const found = this.node.find("text")?.get(Label);
		if (found) return found;
		const node = new SceneNode("text");
		const label = node.add(Label);
		label.setFields({
			overflow: "clip",
			valign: this.multiline ? "top" : "middle",
		});
		const top = this.multiline ? MARGIN_OF_LINES : 0;
		node
			.add(Align)
			.setFields({ left: MARGIN, right: MARGIN, top, bottom: top });
		this.node.addChild(node);
		return label;
	}
}
