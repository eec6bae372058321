/*
 * Turns marked-up text into separate Pixi texts and sprites on the component's node. A new text or
 * width leads to `refresh`, which drops the old drawables, has the markup parsed and laid out in
 * lines, resizes the node and draws piece by piece. The finished layout is kept, so that a touch
 * can later be matched to a piece with the same position formula that drew it. Pictures load on
 * their own time and may arrive after their sprite is gone.
 */
import { Sprite as Picture, type PointData, Text, Texture } from "pixi.js";
import { resources } from "./Resources";
import { type Piece, RichLines } from "./RichLines";
import { parseMarkup } from "./richMarkup";
import { SceneNode } from "./SceneNode";
import { StyledText } from "./StyledText";
import { fontOf, INK, lineHeightOf, plainLook, styleOf } from "./TextLook";
import type { Touch } from "./Touch";

/**
 * A text with colours, outlines, pictures and links, whose size is known at
 * once. Links call only the handlers that the view has listed.
 */
export class RichText extends StyledText {
	/** Path of the picture behind an image's name, which may be a whole path. */
	static imagePath = (name: string): string =>
		name.startsWith("images/") ? name : `images/common/icon/${name}`;

	private source = "";
	private room = 0;
	/**
	 * The layout now on show, which `follow` searches; null after `wipe`, so a touch then hits no
	 * link.
	 */
	private lines: RichLines | null = null;
	/** Those that have come and are in use. */
	private readonly pictures: string[] = [];
	private readonly links = new Map<string, (param: string) => void>();

	override onAdd(): void {
		super.onAdd();
		this.atEnd(() => this.wipe());
	}

	get text(): string {
		return this.source;
	}

	set text(text: string) {
		if (text === this.source) return;
		this.source = text;
		this.refresh();
	}

	get color(): string {
		return String(this.look.color);
	}

	set color(color: string) {
		this.change({ color });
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
		return lineHeightOf(this.look);
	}

	set lineHeight(lineHeight: number) {
		this.change({ lineHeight });
	}

	/** Lets links with this name call the handler. */
	onLink(name: string, handler: (param: string) => void): this {
		// One touch listener serves all names, so this test must come before the map gets its
		// first entry. A second handler for a name replaces the first.
		if (!this.links.size)
			this.node.onTouch("end", (touch) => this.follow(touch));
		this.links.set(name, handler);
		return this;
	}

	protected override refresh(): void {
		if (this.held || !this.isValid) return;
		this.wipe();
		const base = { color: this.color, outline: this.outline };
		const lines = new RichLines(parseMarkup(this.source, base), {
			room: this.room,
			lineHeight: this.lineHeight,
			size: this.fontSize,
			font: fontOf(this.look),
		});
		this.lines = lines;
		// Must precede the drawing, because `placeOf` reads the node's width and height.
		this.node.resize(lines.width, this.source ? lines.height : 0);
		for (const piece of lines.pieces) this.drawPiece(piece, lines);
	}

	private wipe(): void {
		// Loops over a copy, since destroying a child takes it out of `children`. Child nodes
		// stay.
		for (const child of [...this.node.children])
			if (!(child instanceof SceneNode)) child.destroy();
		// Emptying the list while reading it gives each path back once.
		for (const path of this.pictures.splice(0))
			resources.release(path, "picture");
		this.lines = null;
	}

	private drawPiece(piece: Piece, lines: RichLines): void {
		const { node } = this;
		const { x, y } = this.placeOf(piece, lines);
		if (piece.image) this.drawImage(piece, x, y);
		else this.drawText(piece, x, y);
		if (piece.look.underline) {
			const line = node.draw(new Picture(Texture.WHITE));
			line.tint = piece.look.color;
			line.setSize(piece.width, 1.5);
			line.position.set(x, y - this.fontSize * 0.55);
		}
	}

	/** Its left end, in the middle of the line's height. */
	private placeOf({ x, line }: Piece, lines: RichLines): PointData {
		const { node } = this;
		// A line of 140 in a node of 200 leaves 60; centred, it shifts by 30. With `anchorX` 0.5,
		// a piece at x 10 then lands at 10 + 30 - 100 = -60.
		const slack = node.width - (lines.widths[line] ?? 0);
		const shift = { left: 0, center: 0.5, right: 1 }[this.align] * slack;
		return {
			x: x + shift - node.anchorX * node.width,
			y: (1 - node.anchorY) * node.height - lines.middleOf(line),
		};
	}

	private drawText({ look, text }: Piece, x: number, y: number): void {
		const outline = look.outline ?? 0;
		const style = styleOf({
			...plainLook,
			font: this.font,
			size: this.fontSize,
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
		const path = RichText.imagePath(image);
		resources.take(path, "picture").then(
			(texture) => {
				// `wipe` ran during loading and could not release this path, as it was not yet in
				// `pictures`.
				if (drawn.destroyed) {
					resources.release(path, "picture");
					return;
				}
				this.pictures.push(path);
				drawn.texture = texture;
				drawn.setSize(width, height);
			},
			() => {},
		);
	}

	private follow(touch: Touch): void {
		const { lines } = this;
		const point = this.node.fromWorld(touch.point);
		const hit = lines?.pieces.find((piece) => {
			const { x, y } = this.placeOf(piece, lines);
			// Low pieces can be touched over the full line height: 20 high in a line of 30 reaches
			// 15 up and down.
			const reach = Math.max(piece.height, this.lineHeight) / 2;
			const isBeside = point.x < x || point.x > x + piece.width;
			return !isBeside && Math.abs(point.y - y) <= reach;
		});
		const { click, param = "" } = hit?.look ?? {};
		const handler = click && this.links.get(click);
		// Without a handler the touch is not stopped.
		if (!handler) return;
		touch.stop();
		handler(param);
	}
}
