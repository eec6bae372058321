import {
	Graphics,
	Matrix,
	NineSliceSprite,
	Sprite as Picture,
	type PointData,
	Rectangle,
	Texture,
} from "pixi.js";
import { Component } from "./Component";
import { clock, type Timer } from "./clock";
import { setGrey } from "./grey";
import { NoSuchFile, resources } from "./Resources";
import { SceneNode } from "./SceneNode";

/** Widths of the borders that don't stretch: left, top, right, bottom. */
export type Slice = readonly [number, number, number, number];

/** Where a partly filled picture begins. */
export type FillFrom = "left" | "right" | "bottom" | "top" | "circle";

/** Milliseconds before a picture that did not come is asked for again. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** A picture: by path, or a texture that somebody else holds. */
export class Sprite extends Component {
	/** A picture was asked for and is shown now; emitted on the node. */
	static readonly SHOWN = "picture-shown";

	private drawn: Picture | NineSliceSprite | null = null;
	private shown: Texture | null = null;
	/** The picture that was asked for last, and the one that is held. */
	private wanted = "";
	private held = "";
	private hasFailed = false;
	private retry: Timer | undefined;
	private borders: Slice | null = null;
	private beyond: Slice = [0, 0, 0, 0];
	private raw: boolean | null = null;
	private part = 1;
	private from: FillFrom = "left";
	private isRound = false;
	private isCover = false;
	private shape: Graphics | null = null;
	private cropped: Texture | null = null;
	private tone = "#ffffff";
	private isGrey = false;

	override onAdd(): void {
		this.node.on(SceneNode.SIZE_CHANGED, this.place);
		this.atEnd(() => {
			this.retry?.cancel();
			this.setTexture("", null);
			this.cropped?.destroy();
		});
	}

	/** Path of the picture. The newest request wins, whatever arrives last. */
	get path(): string {
		return this.wanted;
	}

	set path(path: string) {
		if (path === this.wanted && !this.hasFailed) return;
		this.hasFailed = false;
		this.wanted = path;
		if (path) this.ask(path);
		else this.setTexture("", null);
	}

	/** Takes the former picture away at once: nobody may be seen beside another one's name while his own face is on its way. */
	replaceBy(path: string): void {
		if (path !== this.wanted && !resources.peek(path, "picture"))
			this.path = "";
		this.path = path;
	}

	/** A texture that its owner frees; null shows nothing. */
	get texture(): Texture | null {
		return this.shown;
	}

	set texture(texture: Texture | null) {
		this.wanted = "";
		this.setTexture("", texture);
	}

	get slice(): Slice | null {
		return this.borders;
	}

	set slice(slice: Slice | null) {
		this.borders = slice;
		this.redraw();
	}

	/** Shows another picture, which has borders and a rim of its own, in one step. */
	protected dress(path: string, slice: Slice | null, bleed: Slice): void {
		this.raw = false;
		this.borders = slice;
		this.beyond = bleed;
		this.path = path;
	}

	/** How far the picture reaches beyond the node's box, for shadows and rims. */
	get bleed(): Slice {
		return this.beyond;
	}

	set bleed(bleed: Slice) {
		this.beyond = bleed;
		this.place();
	}

	/** The node takes the picture's size. Left open, it does so when it has none of its own. */
	get rawSize(): boolean {
		return this.raw ?? false;
	}

	set rawSize(raw: boolean) {
		this.raw = raw;
		this.redraw();
	}

	/** 0 to 1: how much of the picture shows. */
	get fill(): number {
		return this.part;
	}

	set fill(part: number) {
		this.part = Math.min(1, Math.max(0, part));
		this.place();
	}

	get fillFrom(): FillFrom {
		return this.from;
	}

	set fillFrom(from: FillFrom) {
		this.from = from;
		this.place();
	}

	/** The picture keeps its proportions: it fills the node, and what is left over on two sides is cut off. */
	get cover(): boolean {
		return this.isCover;
	}

	set cover(cover: boolean) {
		this.isCover = cover;
		this.place();
	}

	/** The picture is cut to an ellipse. */
	get round(): boolean {
		return this.isRound;
	}

	set round(round: boolean) {
		this.isRound = round;
		this.place();
	}

	get color(): string {
		return this.tone;
	}

	set color(color: string) {
		this.tone = color;
		if (this.drawn) this.drawn.tint = color;
		if (this.shape) this.shape.tint = color;
	}

	get grey(): boolean {
		return this.isGrey;
	}

	set grey(grey: boolean) {
		this.isGrey = grey;
		setGrey(this.node, grey);
	}

	private ask(path: string, pause = FIRST_PAUSE): void {
		this.retry?.cancel();
		const ready = resources.peek(path, "picture");
		const coming = resources.take(path, "picture");
		if (ready) this.arrive(path, ready);
		else
			coming.then(
				(texture) => this.arrive(path, texture),
				(error: unknown) => this.miss(path, error, pause),
			);
	}

	/** A picture that did not come gets another try: when it is asked for again, and after longer and longer pauses. */
	private miss(path: string, error: unknown, pause: number): void {
		if (!this.isValid || path !== this.wanted) return;
		this.hasFailed = true;
		if (error instanceof NoSuchFile) return;
		this.retry?.cancel();
		this.retry = clock.after(pause, () => {
			if (path === this.wanted)
				this.ask(path, Math.min(LONGEST_PAUSE, pause * 2));
		});
	}

	/** Each `take` ends here: the picture is shown, or given back at once. */
	private arrive(path: string, texture: Texture): void {
		const isNewest = this.isValid && path === this.wanted;
		if (isNewest && path !== this.held) this.setTexture(path, texture);
		else resources.release(path, "picture");
		if (isNewest) this.node.emit(Sprite.SHOWN);
	}

	/** Shows the texture and gives back the picture that was held. */
	private setTexture(path: string, texture: Texture | null): void {
		const before = this.held;
		this.held = path;
		this.shown = texture;
		this.redraw();
		if (before) resources.release(before, "picture");
	}

	private redraw(): void {
		this.drawn?.destroy();
		this.drawn = null;
		this.shape?.destroy();
		this.shape = null;
		if (!this.shown || !this.isValid) return;
		this.drawn = this.node.draw(make(this.shown, this.borders));
		this.drawn.tint = this.tone;
		this.raw ??= !this.node.width && !this.node.height;
		const [left, top, right, bottom] = this.beyond;
		if (this.raw)
			this.node.resize(
				this.shown.width - left - right,
				this.shown.height - top - bottom,
			);
		this.place();
	}

	private readonly place = () => {
		const { drawn, shown, node, part } = this;
		if (!drawn || !shown) return;
		const box = this.pictureBox(shown);
		const across = this.from === "left" || this.from === "right";
		const whole = part === 1 || this.from === "circle";
		const width = whole || !across ? box.width : box.width * part;
		const height = whole || across ? box.height : box.height * part;
		if (!this.borders) drawn.texture = this.crop(shown);
		drawn.setSize(width, height);
		drawn.scale.y = -Math.abs(drawn.scale.y);
		drawn.position.set(
			box.left -
				node.anchorX * node.width +
				(this.from === "right" ? box.width - width : 0),
			(1 - node.anchorY) * node.height -
				box.top -
				(this.from === "bottom" ? box.height - height : 0),
		);
		this.cut();
	};

	/** The picture's place, measured from the upper left corner of the node. */
	private pictureBox(texture: Texture) {
		const { width, height } = this.node;
		const [left, top, right, bottom] = this.beyond;
		// Borders keep their size; a picture that is scaled as a whole takes its rim along.
		const x = this.borders ? 1 : width / (texture.width - left - right);
		const y = this.borders ? 1 : height / (texture.height - top - bottom);
		return {
			left: -left * x,
			top: -top * y,
			width: width + (left + right) * x,
			height: height + (top + bottom) * y,
		};
	}

	/** The part of the picture that shows; borders of a stretched one stay whole instead. */
	private crop(texture: Texture): Texture {
		this.cropped?.destroy();
		this.cropped = null;
		const { x, y, width, height } = texture.frame;
		if (this.isCover) {
			const ratio = this.node.width / this.node.height;
			const w = Math.min(width, height * ratio);
			const h = Math.min(height, width / ratio);
			const [left, top] = [x + (width - w) / 2, y + (height - h) / 2];
			return this.cutOut(texture, new Rectangle(left, top, w, h));
		}
		if (this.part === 1 || this.from === "circle") return texture;
		const across = this.from === "left" || this.from === "right";
		const w = across ? width * this.part : width;
		const h = across ? height : height * this.part;
		const left = this.from === "right" ? x + width - w : x;
		const top = this.from === "bottom" ? y + height - h : y;
		return this.cutOut(texture, new Rectangle(left, top, w, h));
	}

	private cutOut({ source }: Texture, frame: Rectangle): Texture {
		this.cropped = new Texture({ source, frame });
		return this.cropped;
	}

	/**
	 * What is round or filled in a circle is drawn as a shape with the picture
	 * on it: unlike a mask, that costs no draw call of its own.
	 */
	private cut(): void {
		const { drawn, shown, node, part } = this;
		if (!drawn || !shown) return;
		const isWhole = !this.isRound && (this.from !== "circle" || part === 1);
		drawn.visible = isWhole;
		if (isWhole) {
			this.shape?.destroy();
			this.shape = null;
			return;
		}
		const { width, height, anchorX, anchorY } = node;
		const box = this.pictureBox(shown);
		const matrix = new Matrix()
			.scale(box.width / shown.width, box.height / shown.height)
			.translate(box.left - width / 2, box.top - height / 2);
		const filled = this.from === "circle" ? part : 1;
		const outline = slicePoints(width, height, filled, this.isRound);
		this.shape ??= node.draw(new Graphics());
		this.shape.tint = this.tone;
		this.shape.position.set((0.5 - anchorX) * width, (0.5 - anchorY) * height);
		this.shape
			.clear()
			.poly(outline)
			.fill({ texture: shown, matrix, textureSpace: "global" });
	}
}

const ROUND_STEPS = 48;

/** The outline of a box or an ellipse around 0, 0, filled clockwise from the top to this part. */
function slicePoints(
	width: number,
	height: number,
	part: number,
	isRound: boolean,
): PointData[] {
	const steps = Math.max(1, Math.ceil(ROUND_STEPS * part));
	const rim = Array.from({ length: steps + 1 }, (_, i) => {
		const angle = (i / steps) * part * 2 * Math.PI;
		const [x, y] = [Math.sin(angle), -Math.cos(angle)];
		const reach = isRound ? 1 : 1 / Math.max(Math.abs(x), Math.abs(y));
		return { x: (x * reach * width) / 2, y: (y * reach * height) / 2 };
	});
	return part === 1 ? rim : [{ x: 0, y: 0 }, ...rim];
}

function make(texture: Texture, slice: Slice | null) {
	if (!slice) return new Picture(texture);
	// Where its middle is squeezed, its lines would be taken from a coarse copy.
	texture.source.autoGenerateMipmaps = false;
	const [leftWidth, topHeight, rightWidth, bottomHeight] = slice;
	return new NineSliceSprite({
		texture,
		leftWidth,
		topHeight,
		rightWidth,
		bottomHeight,
	});
}
