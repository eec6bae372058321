import { DOMAdapter, type PointData, type TextureSource } from "pixi.js";
import { Component } from "./Component";
import { Sprite } from "./Sprite";

/** Pixels of the picture for one of the outline, along each side. */
const STEP = 4;
/** Paler places count as clear. */
const FAINTEST = 40;

/** Tells whether something is painted at a place of the picture: 0, 0 is its upper left corner, 1, 1 the lower right one. */
type Outline = (across: number, down: number) => boolean;

const outlines = new WeakMap<TextureSource, Outline>();

/** Lets touches pass where the picture of its node is clear. */
export class Silhouette extends Component {
	override onAdd(): void {
		this.node.silhouette = (point) => this.isPainted(point);
	}

	private isPainted({ x, y }: PointData): boolean {
		const { node } = this;
		const source = node.get(Sprite)?.texture?.source;
		if (!source) return true;
		let outline = outlines.get(source);
		if (!outline) {
			outline = trace(source);
			outlines.set(source, outline);
		}
		return outline(
			x / node.width + node.anchorX,
			1 - node.anchorY - y / node.height,
		);
	}
}

/** A picture whose pixels can't be read counts as painted everywhere. */
function trace({ resource }: TextureSource): Outline {
	const picture: unknown = resource;
	if (typeof ImageBitmap === "undefined" || !(picture instanceof ImageBitmap))
		return () => true;
	const width = Math.ceil(picture.width / STEP);
	const height = Math.ceil(picture.height / STEP);
	const pen = DOMAdapter.get()
		.createCanvas(width, height)
		.getContext("2d", { willReadFrequently: true });
	if (!pen) return () => true;
	pen.drawImage(picture, 0, 0, width, height);
	const { data } = pen.getImageData(0, 0, width, height);
	return (across, down) => {
		const x = Math.min(width - 1, Math.floor(across * width));
		const y = Math.min(height - 1, Math.floor(down * height));
		return (data[(y * width + x) * 4 + 3] ?? 0) >= FAINTEST;
	};
}
