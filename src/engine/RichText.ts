import { DOMAdapter, Sprite as Picture, Text, Texture } from "pixi.js";
import { Component } from "./Component";
import { resources } from "./Resources";
import { parseMarkup, type Run, type RunLook } from "./richMarkup";
import { SceneNode } from "./SceneNode";
import {
	areFontsReady,
	type FontName,
	fontFamily,
	INK,
	plainLook,
	styleOf,
	whenFontsReady,
} from "./TextLook";
import type { Touch } from "./Touch";

/** A part of a line that is drawn in one go. */
interface Piece {
	readonly look: RunLook;
	readonly line: number;
	readonly x: number;
	text: string;
	image: string;
	width: number;
	height: number;
}

const NOT_FIRST = /[，。！？、；：）》」』”’…,.!?;:)%]/;
const WORD = /[\w.,%+-]/;
const LINE_HEIGHT = 1.35;

/**
 * A text with colours, outlines, pictures and links, whose size is known at
 * once. Links call only the handlers that the view has listed.
 */
export class RichText extends Component {
	/** Path of the picture behind an image's name. */
	static imagePath = (name: string): string => `images/common/icon/${name}`;

	private source = "";
	private size = plainLook.size;
	private tone = "#eadbbe";
	private family: FontName = "text";
	private room = 0;
	private spread = 0;
	private placing: "left" | "center" | "right" = "left";
	private edge = 0;
	private held = false;
	private pieces: Piece[] = [];
	private heights: number[] = [];
	private widths: number[] = [];
	private readonly links = new Map<string, (param: string) => void>();

	override onAdd(): void {
		if (!areFontsReady()) this.atEnd(whenFontsReady(() => this.refresh()));
		this.atEnd(() => this.wipe());
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		this.held = true;
		super.setFields(fields);
		this.held = false;
		this.refresh();
	}

	get text(): string {
		return this.source;
	}

	set text(text: string) {
		if (text === this.source) return;
		this.source = text;
		this.refresh();
	}

	get fontSize(): number {
		return this.size;
	}

	set fontSize(size: number) {
		this.size = size;
		this.refresh();
	}

	get font(): FontName {
		return this.family;
	}

	set font(font: FontName) {
		this.family = font;
		this.refresh();
	}

	get color(): string {
		return this.tone;
	}

	set color(color: string) {
		this.tone = color;
		this.refresh();
	}

	/** Width of the dark edge round all letters. */
	get outline(): number {
		return this.edge;
	}

	set outline(outline: number) {
		this.edge = outline;
		this.refresh();
	}

	/** Lines break at this width; 0 never. */
	get maxWidth(): number {
		return this.room;
	}

	set maxWidth(width: number) {
		this.room = width;
		this.refresh();
	}

	get lineHeight(): number {
		return this.spread || Math.round(this.size * LINE_HEIGHT);
	}

	set lineHeight(height: number) {
		this.spread = height;
		this.refresh();
	}

	get align(): "left" | "center" | "right" {
		return this.placing;
	}

	set align(align: "left" | "center" | "right") {
		this.placing = align;
		this.refresh();
	}

	/** Lets links with this name call the handler. */
	onLink(name: string, handler: (param: string) => void): this {
		if (!this.links.size)
			this.node.onTouch("end", (touch) => this.follow(touch));
		this.links.set(name, handler);
		return this;
	}

	private refresh(): void {
		if (this.held || !this.isValid) return;
		this.wipe();
		const base: RunLook = { color: this.tone, outline: this.edge };
		this.breakLines(parseMarkup(this.source, base));
		const width = Math.max(0, ...this.widths);
		const height = this.heights.reduce((sum, h) => sum + h, 0);
		this.node.resize(width, this.source ? height : 0);
		for (const piece of this.pieces) this.drawPiece(piece);
	}

	private wipe(): void {
		for (const child of [...this.node.children])
			if (!(child instanceof SceneNode)) child.destroy();
		for (const { image } of this.pieces)
			if (image) resources.release(RichText.imagePath(image), "picture");
		this.pieces = [];
	}

	/** Between any two Chinese characters, never inside a word or a number, never before a closing mark. */
	private breakLines(runs: readonly Run[]): void {
		let x = 0;
		this.widths = [0];
		this.heights = [this.lineHeight];
		const next = () => {
			x = 0;
			this.widths.push(0);
			this.heights.push(this.lineHeight);
		};
		const put = (look: RunLook, width: number, height: number) => {
			const line = this.widths.length - 1;
			const piece = { look, line, x, text: "", image: "", width, height };
			this.pieces.push(piece);
			return piece;
		};
		const advance = (width: number) => {
			x += width;
			this.widths[this.widths.length - 1] = x;
		};
		for (const run of runs) {
			if ("image" in run) {
				if (x && this.room && x + run.width > this.room) next();
				put(run.look, run.width, run.height).image = run.image;
				const line = this.heights.length - 1;
				this.heights[line] = Math.max(this.heights[line] ?? 0, run.height);
				advance(run.width);
				continue;
			}
			let piece: Piece | null = null;
			for (const part of inseparable(run.text)) {
				if (part === "\n") {
					next();
					piece = null;
					continue;
				}
				const width = this.measure(part);
				if (x && this.room && x + width > this.room) {
					next();
					piece = null;
					if (part === " ") continue;
				}
				piece ??= put(run.look, 0, this.size);
				piece.text += part;
				piece.width += width;
				advance(width);
			}
		}
	}

	private measure(text: string): number {
		const font = `${this.size}px ${fontFamily(this.family).join(",")}`;
		let width = 0;
		for (const character of text) width += characterWidth(font, character);
		return width;
	}

	private drawPiece(piece: Piece): void {
		const { node } = this;
		const slack = node.width - (this.widths[piece.line] ?? 0);
		const shift = { left: 0, center: 0.5, right: 1 }[this.placing] * slack;
		const x = piece.x + shift - node.anchorX * node.width;
		const y = this.middleOf(piece.line);
		if (piece.image) this.drawImage(piece, x, y);
		else this.drawText(piece, x, y);
		if (piece.look.underline) {
			const line = node.draw(new Picture(Texture.WHITE));
			line.tint = piece.look.color;
			line.setSize(piece.width, 1.5);
			line.position.set(x, y - this.size * 0.55);
		}
	}

	private middleOf(line: number): number {
		const { node, heights } = this;
		const above = heights.slice(0, line).reduce((sum, h) => sum + h, 0);
		const top = (1 - node.anchorY) * node.height;
		return top - above - (heights[line] ?? 0) / 2;
	}

	private drawText({ look, text }: Piece, x: number, y: number): void {
		const outline = look.outline ?? 0;
		const style = styleOf({
			...plainLook,
			font: this.family,
			size: this.size,
			color: look.color,
			outline,
			outlineColor: look.outlineColor ?? INK,
		});
		const drawn = this.node.draw(new Text({ text, style }));
		drawn.anchor.set(0, 0.5);
		drawn.position.set(x - outline, y);
	}

	private drawImage(
		{ image, width, height }: Piece,
		x: number,
		y: number,
	): void {
		const drawn = this.node.draw(new Picture(Texture.EMPTY));
		drawn.anchor.set(0, 0.5);
		drawn.position.set(x, y);
		resources.take(RichText.imagePath(image), "picture").then(
			(texture) => {
				if (drawn.destroyed) return;
				drawn.texture = texture;
				drawn.setSize(width, height);
			},
			() => {},
		);
	}

	private follow(touch: Touch): void {
		const point = this.node.fromWorld(touch.point);
		const { node } = this;
		const hit = this.pieces.find((piece) => {
			const x = piece.x - node.anchorX * node.width;
			const off = Math.abs(point.y - this.middleOf(piece.line));
			const reach = Math.max(piece.height, this.lineHeight) / 2;
			return point.x >= x && point.x <= x + piece.width && off <= reach;
		});
		const { click, param = "" } = hit?.look ?? {};
		const handler = click && this.links.get(click);
		if (!handler) return;
		touch.stop();
		handler(param);
	}
}

/** Cuts a text into parts that stay on one line. */
function* inseparable(text: string): Generator<string> {
	const letters = [...text];
	for (let from = 0, to = 0; from < letters.length; from = to) {
		to = from + 1;
		if (letters[from] !== "\n") {
			if (WORD.test(letters[from] ?? ""))
				while (WORD.test(letters[to] ?? "")) to++;
			while (NOT_FIRST.test(letters[to] ?? "")) to++;
		}
		yield letters.slice(from, to).join("");
	}
}

const widths = new Map<string, Map<string, number>>();
let pen: { font: string; measureText(text: string): { width: number } } | null =
	null;

/** The step to the next character, without any outline. */
function characterWidth(font: string, character: string): number {
	let known = widths.get(font);
	if (!known) {
		known = new Map();
		widths.set(font, known);
	}
	let width = known.get(character);
	if (width === undefined) {
		pen ??= DOMAdapter.get().createCanvas(1, 1).getContext("2d");
		if (!pen) return 0;
		pen.font = font;
		width = pen.measureText(character).width;
		known.set(character, width);
	}
	return width;
}
