import { DOMAdapter, type PointData, type Texture } from "pixi.js";
import { Component } from "./Component";
import { Sprite } from "./Sprite";

/** Pixels of the picture for one of the outline, along each side. */
const STEP = 4;
/** Paler places count as clear. */
const FAINTEST = 40;

/** Lets touches pass where the picture of its node is clear. */
export class Silhouette extends Component {
	override onAdd(): void {
		this.node.on(Sprite.SHOWN, this.trace);
		this.atEnd(() => this.node.off(Sprite.SHOWN, this.trace));
	}

	private readonly trace = () => {
		const texture = this.node.get(Sprite)?.texture;
		const outline = texture && outlineOf(texture);
		this.node.silhouette = outline
			? (point) => outline(this.across(point), this.down(point))
			: null;
	};

	/** 0 at the left edge of the node, 1 at the right one. */
	private across({ x }: PointData): number {
		return x / this.node.width + this.node.anchorX;
	}

	private down({ y }: PointData): number {
		return 1 - this.node.anchorY - y / this.node.height;
	}
}

/** Whether something is painted at a place of the picture; nothing when its pixels can't be read. */
function outlineOf({ source }: Texture) {
	const picture: unknown = source.resource;
	if (typeof ImageBitmap === "undefined" || !(picture instanceof ImageBitmap))
		return null;
	const width = Math.ceil(picture.width / STEP);
	const height = Math.ceil(picture.height / STEP);
	const pen = DOMAdapter.get()
		.createCanvas(width, height)
		.getContext("2d", { willReadFrequently: true });
	if (!pen) return null;
	pen.drawImage(picture, 0, 0, width, height);
	const { data } = pen.getImageData(0, 0, width, height);
	return (across: number, down: number): boolean => {
		const x = Math.min(width - 1, Math.floor(across * width));
		const y = Math.min(height - 1, Math.floor(down * height));
		return (data[(y * width + x) * 4 + 3] ?? 0) >= FAINTEST;
	};
}
