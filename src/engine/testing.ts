import { type PointData, Rectangle, Texture, TextureSource } from "pixi.js";
import { middleOf } from "./boxes";
import { EditBox } from "./EditBox";
import { HandTime } from "./HandTime";
import { type Element, instantiate } from "./jsx-runtime";
import { type AssetHost, resources } from "./Resources";
import { type Box, Scene, SceneNode } from "./SceneNode";
import type { FieldKind, TextField } from "./TextField";
import type { Touch } from "./Touch";
import { TouchRouter } from "./TouchRouter";

const FRAME = 16;

/** A screen without a picture, for tests: nodes, fingers, and a clock that a test turns by hand. */
export class TestScreen {
	readonly scene: Scene;
	readonly touches: TouchRouter;
	/** Called for every touch that begins anywhere. */
	onTouchStart: (touch: Touch) => void = () => {};

	readonly files = new HandFiles();
	/** What the player types into now. */
	field: HandField | null = null;

	constructor(
		width = 1334,
		height = 750,
		readonly time = HandTime.take(),
	) {
		resources.host = this.files;
		EditBox.open = (kind) => {
			this.field = new HandField(kind, () => {
				this.field = null;
			});
			return this.field;
		};
		this.scene = new Scene(width, height);
		this.touches = new TouchRouter(this.scene, (touch) =>
			this.onTouchStart(touch),
		);
	}

	/** Puts a tree into the middle of the screen. */
	show(element: Element): SceneNode {
		const node = instantiate(element);
		node.x += this.scene.width / 2;
		node.y += this.scene.height / 2;
		return this.scene.addChild(node);
	}

	/** A finger comes down, on the middle of a node or at a point. */
	press(at: SceneNode | PointData, finger = 1): void {
		const { x, y } = pointOf(at);
		this.touches.start(finger, x, y);
	}

	move(at: SceneNode | PointData, finger = 1): void {
		const { x, y } = pointOf(at);
		this.touches.move(finger, x, y);
	}

	release(at: SceneNode | PointData, finger = 1): void {
		const { x, y } = pointOf(at);
		this.touches.end(finger, x, y);
	}

	tap(at: SceneNode | PointData): void {
		this.press(at);
		this.release(at);
	}

	/** Moves a finger by this much within four frames. */
	drag(from: SceneNode | PointData, x: number, y: number): void {
		const start = pointOf(from);
		const way = (part: number) => ({
			x: start.x + x * part,
			y: start.y + y * part,
		});
		this.press(start);
		for (const part of [0.25, 0.5, 0.75, 1]) {
			this.time.pass(FRAME);
			this.move(way(part));
		}
		this.release(way(1));
	}

	/** Drags one node onto another. */
	carry(from: SceneNode, to: SceneNode): void {
		const [start, end] = [pointOf(from), pointOf(to)];
		this.drag(from, end.x - start.x, end.y - start.y);
	}

	/** Taps an edit box, writes this text into it and leaves it. */
	type(box: SceneNode, text: string): void {
		this.tap(box);
		this.field?.write(text);
		this.field?.leave();
	}

	close(): void {
		this.scene.destroy();
		// Unused pictures stay for a while.
		this.time.pass(1000);
	}
}

/** The picture of every atlas. */
const SHEET = "sheet.png";

/** Files without a server: every picture is 64 units wide, every atlas has four of them. */
class HandFiles implements AssetHost {
	readonly missing = new Set<string>();
	/** All that has been asked for, as paths below the resource address. */
	readonly asked = new Set<string>();

	async fetch(path: string): Promise<Blob> {
		if (!path.endsWith(SHEET)) this.asked.add(path.replace(resources.root, ""));
		if (this.missing.has(path)) throw new Error(`no ${path}`);
		const frames = [0, 1, 2, 3].map((i) => [
			i,
			{ frame: { x: i * 64, y: 0, w: 64, h: 64 } },
		]);
		const meta = { image: SHEET };
		const animations = { walk: ["0", "1"], walk_foe: ["2", "3"] };
		return new Blob([
			JSON.stringify({ frames: Object.fromEntries(frames), animations, meta }),
		]);
	}

	async decode(): Promise<Texture> {
		const source = new TextureSource({ width: 256, height: 64 });
		return new Texture({ source, frame: new Rectangle(0, 0, 64, 64) });
	}

	async prefab(path: string): Promise<Element> {
		throw new Error(`no prefab ${path}`);
	}
}

/** A text field without a page. */
export class HandField implements TextField {
	text: string;
	box: Box | null = null;
	scale = 1;

	constructor(
		readonly kind: FieldKind,
		readonly close: () => void,
	) {
		this.text = kind.text;
	}

	place(box: Box, scale: number): void {
		this.box = box;
		this.scale = scale;
	}

	write(text: string): void {
		this.text = text;
		this.kind.onChange(text);
	}

	leave(): void {
		this.kind.onEnd();
	}
}

const pointOf = (at: SceneNode | PointData) =>
	at instanceof SceneNode ? middleOf(at.boxInWorld()) : at;
