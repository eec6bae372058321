import {
	Application,
	type FederatedPointerEvent,
	type FederatedWheelEvent,
	TexturePool,
	WebGLRenderer,
} from "pixi.js";
import { clock } from "./clock";
import { FramePace } from "./FramePace";
import { report } from "./fault";
import { Scene } from "./SceneNode";
import type { Touch } from "./Touch";
import { TouchRouter } from "./TouchRouter";

/** A frame never counts for more, however long the page was hidden. */
const LONGEST_FRAME = 0.1;
/** Milliseconds after which nodes that were just destroyed have given back what they held. */
const FREED_AFTER = 1000;
/** A tap that seems to have waited longer was timed by another clock. */
const LONGEST_DELAY = 5000;

/** Distances from the screen's edges that notches and round corners take, in game units. */
interface Insets {
	readonly left: number;
	readonly right: number;
	readonly top: number;
	readonly bottom: number;
}

/** The screen: the scene, the fingers on it, and what draws it. Tests use it without a picture. */
export class Stage {
	/** Called for every touch that begins anywhere. */
	onTouchStart: (touch: Touch) => void = () => {};
	/** The page has another size now. */
	onFrameResize: () => void = () => {};
	/** Off, frames go on but only `draw` makes a picture. */
	isDrawing = true;

	readonly scene = new Scene(1334, 750);
	readonly touches = new TouchRouter(this.scene, (touch) =>
		this.onTouchStart(touch),
	);
	private app: Application | null = null;
	private scale = 1;
	private hasFailed = false;

	/** The page's size in its own points. */
	get frame(): { width: number; height: number } {
		const host = this.app?.canvas.parentElement;
		return host
			? { width: host.clientWidth, height: host.clientHeight }
			: { width: this.scene.width, height: this.scene.height };
	}

	/** Pixels for one game unit. */
	get resolution(): number {
		return this.app?.renderer.resolution ?? 1;
	}

	/** Megabytes of pictures and texts that the graphics card holds, for tools that look for forgotten ones. */
	get textureSize(): number {
		const renderer = this.app?.renderer;
		if (!renderer || !("managedTextures" in renderer.texture)) return 0;
		let bytes = 0;
		// What has been freed leaves a gap.
		for (const texture of renderer.texture.managedTextures)
			if (texture) bytes += texture.pixelWidth * texture.pixelHeight * 4;
		return bytes / 1e6;
	}

	get insets(): Insets {
		const style = this.app && getComputedStyle(document.documentElement);
		const inset = (side: string) =>
			Number.parseFloat(style?.getPropertyValue(`--inset-${side}`) || "0") /
			this.scale;
		return {
			left: inset("left"),
			right: inset("right"),
			top: inset("top"),
			bottom: inset("bottom"),
		};
	}

	/** Opens the screen inside an element of the page. */
	async open(host: HTMLElement): Promise<void> {
		const app = new Application();
		await openRenderer(app);
		// PixiJS would remember every text that was ever drawn.
		app.renderer.gc.addCollection(
			app.renderer.canvasText,
			"_activeTextures",
			"hash",
		);
		app.stage.addChild(this.scene);
		// After a lost context PixiJS would believe that all but the first 16 textures are still in their places.
		app.canvas.addEventListener("webglcontextrestored", () =>
			app.renderer.resetState(),
		);
		host.append(app.canvas);
		this.app = app;
		this.listen(app);
		addEventListener("resize", () => this.onFrameResize());
		this.watchNotch(host);
		this.run();
	}

	/** Makes the scene this large; it fills the page whatever that means in pixels. */
	resize(width: number, height: number): void {
		this.scene.fit(width, height);
		if (!this.app) return;
		this.scale = this.frame.width / width;
		this.touches.unit = 1 / this.scale;
		const { canvas, renderer, stage } = this.app;
		renderer.resize(width, height, this.scale * devicePixelRatio);
		canvas.style.width = `${this.frame.width}px`;
		canvas.style.height = `${this.frame.height}px`;
		stage.hitArea = renderer.screen;
	}

	/** A place of the scene on the page, for elements of the page that lie over the game. */
	toPage(x: number, y: number): { x: number; y: number; scale: number } {
		const { scale } = this;
		return { x: x * scale, y: (this.scene.height - y) * scale, scale };
	}

	/** Frees the pictures of texts that have just gone; PixiJS would keep them for further ones. */
	freeTexts(): void {
		clock.after(FREED_AFTER, () => TexturePool.clear());
	}

	/** A phone that is turned round keeps its size, but the notch changes sides. */
	private watchNotch(host: HTMLElement): void {
		const notch = document.createElement("div");
		Object.assign(notch.style, {
			position: "fixed",
			width: "var(--inset-left)",
		});
		host.append(notch);
		new ResizeObserver(() => this.onFrameResize()).observe(notch);
	}

	private listen({ stage, canvas }: Application): void {
		const { touches, scene } = this;
		const up = (y: number) => scene.height - y;
		const end = ({ pointerId, global, nativeEvent }: FederatedPointerEvent) =>
			touches.end(pointerId, global.x, up(global.y), delayOf(nativeEvent));
		stage.eventMode = "static";
		stage.interactiveChildren = false;
		stage.on("pointerdown", ({ pointerId, global, nativeEvent }) =>
			touches.start(pointerId, global.x, up(global.y), delayOf(nativeEvent)),
		);
		stage.on("globalpointermove", ({ pointerId, global }) =>
			touches.move(pointerId, global.x, up(global.y)),
		);
		stage.on("pointerup", end);
		stage.on("pointerupoutside", end);
		stage.on("wheel", ({ global, deltaY }: FederatedWheelEvent) =>
			touches.wheel(global.x, up(global.y), deltaY),
		);
		addEventListener("pointercancel", (e) => touches.cancel(e.pointerId));
		canvas.addEventListener("contextmenu", (e) => e.preventDefault());
		// A pinch on a touchpad comes as a wheel, and would zoom the page.
		canvas.addEventListener("wheel", (e) => e.preventDefault());
	}

	private run(): void {
		const pace = new FramePace();
		let last = clock.now;
		const beat = (time: number) => {
			requestAnimationFrame(beat);
			if (!pace.isDue(time)) return;
			const seconds = Math.min(LONGEST_FRAME, (clock.now - last) / 1000);
			last = clock.now;
			clock.frame(seconds);
			if (this.isDrawing) this.draw();
		};
		requestAnimationFrame(beat);
		ringWhileHidden();
	}

	/** Draws the scene. A fault that comes with every frame is reported once. */
	draw(): void {
		try {
			this.app?.render();
			this.hasFailed = false;
		} catch (error) {
			if (!this.hasFailed) report("drawing", error);
			this.hasFailed = true;
		}
	}
}

/**
 * What `app.init` does, but without trying WebGL out on another canvas before:
 * that takes a cheap phone half a second.
 */
async function openRenderer(app: Application): Promise<void> {
	const options = {
		autoStart: false,
		backgroundColor: 0x1b1210,
		roundPixels: true,
	};
	const renderer = new WebGLRenderer();
	try {
		await renderer.init(options);
	} catch {
		return app.init(options);
	}
	app.renderer = renderer;
	for (const plugin of Application._plugins) plugin.init.call(app, options);
}

/** Milliseconds from the event to now. */
function delayOf(event: object): number {
	const delay =
		"timeStamp" in event ? performance.now() - Number(event.timeStamp) : 0;
	return delay > 0 && delay < LONGEST_DELAY ? delay : 0;
}

/** Browsers slow the timers of a hidden page down to one a minute, but not those of a worker. */
function ringWhileHidden(): void {
	const worker = new Worker(new URL("./hiddenPageTicks.ts", import.meta.url), {
		type: "module",
	});
	worker.onmessage = () => {
		if (document.hidden) clock.runTimers();
	};
}

export const stage = new Stage();
