import { Component } from "./Component";
import { PictureSource } from "./PictureSource";
import { Sprite } from "./Sprite";

/** Pixels of the picture for one of the outline, along each side. */
const STEP = 4;
/** Paler places count as clear. */
const FAINTEST = 40;

/** Tells whether something is painted at a place of the picture: 0, 0 is its upper left corner, 1, 1 the lower right one. */
type Outline = (across: number, down: number) => boolean;

const outlines = new WeakMap<PictureSource, Promise<Outline>>();

/** Lets touches pass where the picture of its node is clear. */
export class Silhouette extends Component {
	/** Until it is known, the picture counts as painted everywhere. */
	private outline: Outline = () => true;

	override onAdd(): void {
		this.node.silhouette = ({ x, y }) => {
			const { width, height, anchorX, anchorY } = this.node;
			return this.outline(x / width + anchorX, 1 - anchorY - y / height);
		};
		this.node.on(Sprite.SHOWN, this.follow);
	}

	private readonly follow = async () => {
		const source = this.node.get(Sprite)?.texture?.source;
		if (!(source instanceof PictureSource)) return;
		const tracing = outlines.get(source) ?? trace(source);
		outlines.set(source, tracing);
		const outline = await tracing;
		if (this.node.get(Sprite)?.texture?.source === source)
			this.outline = outline;
	};
}

async function trace(source: PictureSource): Promise<Outline> {
	const width = Math.ceil(source.pixelWidth / STEP);
	const height = Math.ceil(source.pixelHeight / STEP);
	const pen = new OffscreenCanvas(width, height).getContext("2d");
	const picture = await createImageBitmap(source.file);
	pen?.drawImage(picture, 0, 0, width, height);
	picture.close();
	const data = pen?.getImageData(0, 0, width, height).data ?? [];
	return (across, down) => {
		const x = Math.min(width - 1, Math.floor(across * width));
		const y = Math.min(height - 1, Math.floor(down * height));
		return (data[(y * width + x) * 4 + 3] ?? 0) >= FAINTEST;
	};
}
