import { Sprite as Picture, Texture } from "pixi.js";
import { Component } from "./Component";
import { clock, type Timer } from "./clock";
import { type Atlas, NoSuchFile, resources } from "./Resources";

export type FrameOrder = "forward" | "reverse" | "pingPong";

/** Milliseconds before frames that did not come are asked for again. */
const PAUSE = 5000;

/**
 * Plays the frames of an atlas. A play that isn't cut short ends with exactly
 * one "finished", also when the effect is missing; loops go on until `stop`.
 */
export class EffectNode extends Component {
	/** The frames are there; emitted on the node. */
	static readonly LOADED: string = "effect-loaded";
	static readonly FINISHED: string = "effect-finished";

	/** Frames per second; `speed` multiplies them. */
	sample = 12;
	speed = 1;
	loop = false;
	order: FrameOrder = "forward";
	/** Plays only the frames of this movement. */
	movement = "";
	/** An ending of movements that this one prefers: "_foe" plays "walk_foe" where the atlas has it. */
	variant = "";
	/** Begins by itself once the frames are there. */
	playOnLoad = true;
	/** The node goes with the end of a play. */
	removeAtEnd = false;

	private readonly drawn = new Picture(Texture.EMPTY);
	private wanted = "";
	private request = 0;
	private loading = false;
	private retry: Timer | undefined;
	private atlas: Atlas | null = null;
	private frames: readonly Texture[] = [];
	private playing = false;
	/** Frames that have passed since the play began. */
	private passed = 0;

	override onAdd(): void {
		this.node.draw(this.drawn);
		this.atEnd(() => this.letGo());
	}

	get path(): string {
		return this.wanted;
	}

	set path(path: string) {
		if (path === this.wanted) return;
		this.letGo();
		this.wanted = path;
		if (path) this.load(path);
	}

	get isPlaying(): boolean {
		return this.playing;
	}

	/** The atlas has come, and with it frames of the wanted movement. */
	get hasFrames(): boolean {
		return this.frames.length > 0;
	}

	/** Plays from the first frame, as soon as it is there. A hidden node shows again. */
	play(): void {
		this.node.active = true;
		this.restart();
	}

	/** Like `play`, but a hidden node stays hidden. */
	restart(): void {
		this.playing = true;
		this.passed = 0;
		this.frames = this.atlas ? this.framesOf(this.atlas) : [];
		this.show(this.frames[0]);
	}

	/** Shows nothing more, and emits no end. */
	stop(): void {
		this.playing = false;
		this.drawn.texture = Texture.EMPTY;
	}

	/** What the end of a play does. A new handler takes the place of the old one. */
	onFinish(handler: (() => void) | null): this {
		return this.handle(EffectNode.FINISHED, handler);
	}

	override update(seconds: number): void {
		if (!this.playing || this.loading) return;
		this.passed += seconds * this.sample * this.speed;
		const { frames, loop } = this;
		const at = Math.floor(this.passed);
		this.show(frames[loop ? at % frames.length : at] ?? frames.at(-1));
		if (at >= frames.length && !loop) this.finish();
	}

	private finish(): void {
		this.playing = false;
		const { node } = this;
		node.emit(EffectNode.FINISHED);
		if (this.removeAtEnd && !this.playing) node.destroy();
	}

	private load(path: string, isLate = false): void {
		const request = this.request;
		this.loading = !isLate;
		resources.take(path, "atlas").then(
			(atlas) => {
				if (request === this.request) this.arrive(atlas, isLate);
				else resources.release(path, "atlas");
			},
			(error: unknown) => {
				if (request !== this.request) return;
				if (!isLate) this.arrive(null);
				if (error instanceof NoSuchFile) return;
				this.retry = clock.after(PAUSE, () => this.load(path, true));
			},
		);
	}

	/** Late frames show in what still plays; a play that has ended without them doesn't begin anew. */
	private arrive(atlas: Atlas | null, isLate = false): void {
		this.loading = false;
		this.atlas = atlas;
		if (this.playing || (this.playOnLoad && !isLate)) this.restart();
		if (atlas) this.node.emit(EffectNode.LOADED);
	}

	private letGo(): void {
		this.request++;
		this.retry?.cancel();
		this.loading = false;
		this.stop();
		if (this.atlas) resources.release(this.wanted, "atlas");
		this.atlas = null;
		this.frames = [];
	}

	private framesOf({ frames, animations }: Atlas): Texture[] {
		const { movement, variant } = this;
		const names = movement
			? (animations[movement + variant] ?? animations[movement] ?? [])
			: [...frames.keys()];
		const shown = names.flatMap((name) => frames.get(name) ?? []);
		if (this.order === "reverse") return shown.reverse();
		if (this.order === "forward") return shown;
		// A loop shows its first and its last frame once.
		return [...shown, ...shown.slice(this.loop ? 1 : 0, -1).reverse()];
	}

	private show(frame: Texture | undefined): void {
		if (!frame) return;
		const { node, drawn } = this;
		if (!node.width && !node.height) node.resize(frame.width, frame.height);
		drawn.texture = frame;
		// A frame may know its own middle; a node with another anchor has the last word.
		const isUsual = node.anchorX === 0.5 && node.anchorY === 0.5;
		if (isUsual && frame.defaultAnchor)
			drawn.anchor.copyFrom(frame.defaultAnchor);
		else drawn.anchor.set(node.anchorX, 1 - node.anchorY);
	}
}
