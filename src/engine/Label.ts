import { Sprite as Picture, Text, Texture } from "pixi.js";
import { wrapText } from "./lineBreaks";
import { SceneNode } from "./SceneNode";
import { StyledText } from "./StyledText";
import { characterWidth, fontOf, styleOf, type TextLook } from "./TextLook";

/**
 * What happens when the text is larger than its node: the node takes the
 * text's size; it is cut off; it is set smaller, then shortened; its lines wrap
 * and the node grows downwards.
 */
export type Overflow = "none" | "clip" | "shrink" | "grow";

/** Texts are set smaller down to this part, but never below this size. */
const SMALLEST_PART = 0.85;
const SMALLEST_SIZE = 17;

/** How texts from the game's tables come into labels; the game puts its own here. */
export const language = { translate: (text: string): string => text };

/** A text. The node's size is right as soon as the text is set. */
export class Label extends StyledText {
	private words = "";
	private drawn!: Text;
	private line: Picture | null = null;
	private overflowing: Overflow = "none";
	private standing: "top" | "middle" | "bottom" = "middle";
	private underlined = false;
	private cut = false;
	private widest = 0;

	override onAdd(): void {
		super.onAdd();
		this.drawn = this.node.draw(
			new Text({ text: "", style: styleOf(this.look) }),
		);
		this.node.on(SceneNode.SIZE_CHANGED, this.fit);
	}

	get text(): string {
		return this.words;
	}

	set text(text: string | number) {
		const words = language.translate(String(text));
		if (words === this.words) return;
		this.words = words;
		this.refresh();
	}

	get textLook(): Readonly<TextLook> {
		return this.look;
	}

	/** The whole text did not fit and was shortened. */
	get isCut(): boolean {
		return this.cut;
	}

	get overflow(): Overflow {
		return this.overflowing;
	}

	set overflow(overflow: Overflow) {
		if (overflow === this.overflowing) return;
		this.overflowing = overflow;
		this.refresh();
	}

	/** A label that takes its text's size shrinks, then cuts it, at this width; 0 never. */
	get room(): number {
		return this.widest;
	}

	set room(room: number) {
		if (room === this.widest) return;
		this.widest = room;
		this.refresh();
	}

	get color(): TextLook["color"] {
		return this.look.color;
	}

	set color(color: TextLook["color"]) {
		this.change({ color });
	}

	get outlineColor(): string {
		return this.look.outlineColor;
	}

	set outlineColor(outlineColor: string) {
		this.change({ outlineColor });
	}

	get shadow(): number {
		return this.look.shadow;
	}

	set shadow(shadow: number) {
		this.change({ shadow });
	}

	get spacing(): number {
		return this.look.spacing;
	}

	set spacing(spacing: number) {
		this.change({ spacing });
	}

	get lineHeight(): number {
		return this.look.lineHeight;
	}

	set lineHeight(lineHeight: number) {
		this.change({ lineHeight });
	}

	get valign(): "top" | "middle" | "bottom" {
		return this.standing;
	}

	set valign(valign: "top" | "middle" | "bottom") {
		if (valign === this.standing) return;
		this.standing = valign;
		this.refresh();
	}

	get underline(): boolean {
		return this.underlined;
	}

	set underline(underline: boolean) {
		if (underline === this.underlined) return;
		this.underlined = underline;
		this.refresh();
	}

	protected override refresh(): void {
		if (this.held || !this.isValid) return;
		this.drawn.style = styleOf(this.look);
		this.lay(this.fitting);
		this.drawn.scale.set(1, -1);
		this.cut = false;
		if (this.overflowing === "shrink") this.shrink(this.node.width);
		if (this.overflowing === "none") this.shrink(this.widest);
		if (this.overflowing === "clip") this.clip();
		this.resizeNode();
		this.place();
	}

	/** Without line breaks where only one line has room: players may have written them into a name. */
	private get fitting(): string {
		const { height } = this.node;
		const isLine =
			this.overflowing === "none"
				? this.widest > 0
				: this.overflowing === "shrink" && height < 2 * this.look.size;
		return isLine ? this.words.replace(/[\r\n]+/g, " ") : this.words;
	}

	private lay(text: string): void {
		const wraps = this.overflowing === "grow" || this.overflowing === "clip";
		const font = fontOf(this.look);
		this.drawn.text = wraps
			? wrapText(
					text,
					(letter) => characterWidth(font, letter) + this.look.spacing,
					this.node.width,
				)
			: text;
	}

	private resizeNode(): void {
		const { width, height } = this.drawn;
		this.held = true;
		if (this.overflowing === "none") this.node.resize(width, height);
		if (this.overflowing === "grow") this.node.resize(this.node.width, height);
		this.held = false;
	}

	/** Smaller letters first, then fewer. */
	private shrink(room: number): void {
		if (!room || this.drawn.width <= room) return;
		const least = Math.min(
			1,
			Math.max(SMALLEST_PART, SMALLEST_SIZE / this.look.size),
		);
		const part = Math.max(least, room / this.drawn.width);
		this.shorten(() => this.drawn.width * part <= room + 0.5);
		this.drawn.scale.set(part, -part);
	}

	private clip(): void {
		const room = this.node.height;
		if (room) this.shorten(() => this.drawn.height <= room + 0.5);
	}

	/** Takes letters off the end until the text fits. */
	private shorten(fits: () => boolean): void {
		const letters = [...this.fitting];
		let shown = letters.length;
		while (!fits() && shown > 1) {
			shown -= Math.max(1, Math.floor(shown / 16));
			this.lay(`${letters.slice(0, shown).join("")}…`);
			this.cut = true;
		}
	}

	private readonly fit = () => {
		if (this.held || !this.isValid) return;
		if (this.overflowing === "none") this.place();
		else this.refresh();
	};

	private place(): void {
		const { node, drawn } = this;
		const across = { left: 0, center: 0.5, right: 1 }[this.look.align];
		const up = { bottom: 0, middle: 0.5, top: 1 }[this.standing];
		drawn.anchor.set(across, 1 - up);
		drawn.position.set(
			(across - node.anchorX) * node.width,
			(up - node.anchorY) * node.height,
		);
		this.drawLine();
	}

	private drawLine(): void {
		if (!this.underlined) {
			this.line?.destroy();
			this.line = null;
			return;
		}
		this.line ??= this.node.draw(new Picture(Texture.WHITE));
		const { x, y, anchor, width, height } = this.drawn;
		const color = this.look.color;
		this.line.tint = typeof color === "string" ? color : color[1];
		this.line.setSize(width, 1.5);
		this.line.position.set(
			x - anchor.x * width,
			y - (1 - anchor.y) * height + 2,
		);
	}
}
