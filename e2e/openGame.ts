import {
	type Browser,
	chromium,
	type Page,
	type Request,
} from "playwright-core";
import { createServer, type PreviewServer, type ViteDevServer } from "vite";
import type { SceneNode } from "#engine/SceneNode";
import { findBrowser } from "../tools/browser.mjs";

export interface OpenGameOptions {
	/** What stands behind the address, e.g. "?gallery=buttons". */
	readonly path?: string;
	/** The window, in CSS pixels. */
	readonly size?: { readonly width: number; readonly height: number };
	/** Device pixels per CSS pixel. */
	readonly sharpness?: number;
	/** The device has a touch screen. */
	readonly isPhone?: boolean;
	/** Of a server that runs already; without it the game gets one of its own, with a world of its own. */
	readonly address?: string;
	/** Starts that server. */
	readonly start?: () => Promise<ViteDevServer | PreviewServer>;
}

/** What development pages put on the window for tools and tests. */
interface Hook {
	readonly __game?: {
		readonly scene: SceneNode;
		/** Missing on a page of widgets alone. */
		readonly resources?: { readonly coming: string[] };
	};
}

/** Starting one takes seconds of the processor, so all games of a process share it. It ends with the process. */
let browser: Browser | undefined;

const designSize = { width: 1334, height: 750 };
/** Nothing may have been loading for this long, in ms, before the game counts as being at rest. */
const QUIET = 400;
const STEP = 50;
/** Milliseconds between two looks for a node. Without them playwright looks, and lets the browser draw, 60 times a second. */
const polling = 100;
/** The server answers what it answers at all within so many ms. */
const LONGEST_ANSWER = 500;
/** Machines that have much else to do are slow. */
const LONGEST_WAIT = 120_000;
/** Windows stand still after this many frames; what still moves then moves for good. */
const MOVING_IN = 60;
/** Frames between two looks at where a node lies; the game leaves out some of them. */
const LOOK = 6;
/** Events of the mouse between the two ends of a drag. */
const DRAG_STEPS = 8;

/** The game in a real browser, as a player has it before him. A node is found by its name or its text, or below another one: "mail_ui/btnOpen". */
export class OpenGame {
	/** What went wrong in the page so far: errors on the console (failed requests among them) and uncaught ones. */
	readonly faults: string[] = [];
	private readonly requests = new Set<Request>();
	/** When the game last sent a message to which nothing has come back. */
	private asked = -Infinity;

	constructor(
		readonly page: Page,
		readonly close: () => Promise<void>,
	) {
		page.on("console", (message) => {
			if (message.type() === "error")
				this.faults.push(`${message.text()} (${message.location().url})`);
		});
		page.on("pageerror", (error) =>
			this.faults.push(error.stack ?? error.message),
		);
		page.on("request", (request) => {
			// Music is loaded while it plays.
			if (request.resourceType() !== "media") this.requests.add(request);
		});
		page.on("requestfinished", (request) => this.requests.delete(request));
		page.on("requestfailed", (request) => this.requests.delete(request));
		page.on("websocket", (socket) => {
			socket.on("framesent", () => {
				this.asked = performance.now();
			});
			socket.on("framereceived", () => {
				this.asked = -Infinity;
			});
		});
	}

	/** Waits until the scene stands and nothing is loading any more. */
	async rest(quietFor = QUIET): Promise<void> {
		const latest = performance.now() + LONGEST_WAIT;
		let quiet = -1;
		while (quiet < quietFor) {
			await this.page.waitForTimeout(STEP);
			const stands = await this.page.evaluate(sceneStands);
			const coming = await this.page.evaluate(comingFiles);
			for (const request of this.requests) coming.push(request.url());
			const now = performance.now();
			const isAnswered = now - this.asked > LONGEST_ANSWER;
			const rests = stands && isAnswered && !coming.length;
			quiet = rests ? quiet + STEP : -1;
			if (now > latest)
				throw new Error(
					[
						`still loading ${coming.join(", ") || "a view"}`,
						...this.faults,
					].join("\n"),
				);
		}
	}

	/** Taps the middle of a node, once it is there and nothing is awaited any more. */
	async tap(node: string): Promise<void> {
		const { x, y } = await this.place(node);
		await this.rest(STEP);
		await this.page.mouse.click(x, y);
	}

	/** Drags from the middle of a node by so many units of the game, up and to the right. */
	async drag(node: string, right: number, up: number): Promise<void> {
		const { mouse } = this.page;
		const { x, y, scale } = await this.place(node);
		await mouse.move(x, y);
		await mouse.down();
		await mouse.move(x + right * scale, y - up * scale, { steps: DRAG_STEPS });
		await mouse.up();
	}

	/** Where the middle of a node lies on the page, once it is there and stands still. */
	async place(node: string): Promise<Place> {
		const found = await this.page
			.waitForFunction(placeOf, node, { polling })
			.catch(async () => {
				const path = ".shots/instead.png";
				await this.page.screenshot({ path });
				const faults = this.faults.join("\n");
				throw new Error(`${node} has not come; see ${path}. ${faults}`);
			});
		// What has gone meanwhile, like a toast, was there.
		let place = (await found.jsonValue()) as Place;
		for (let frame = 0; frame < MOVING_IN; frame += LOOK) {
			await this.page.evaluate(pass, LOOK);
			const next = await this.page.evaluate(placeOf, node);
			if (!next || standsStill(next, place)) break;
			place = next;
		}
		return place;
	}
}

/** In CSS pixels; `scale` of them make a unit of the game. */
interface Place {
	readonly x: number;
	readonly y: number;
	readonly width: number;
	readonly scale: number;
}

const standsStill = (now: Place, before: Place) =>
	now.x === before.x && now.y === before.y && now.width === before.width;

/** Runs in the page: lets so many frames pass. */
const pass = async (frames: number) => {
	for (let frame = 0; frame < frames; frame++)
		await new Promise(requestAnimationFrame);
};

/** Runs in the page. */
function placeOf(path: string): Place | null {
	const { scene } = (globalThis as Hook).__game ?? {};
	const bearing = (text: string, node: SceneNode): SceneNode | undefined =>
		node.components.some((part) => "text" in part && part.text === text)
			? node
			: node.nodes
					.filter(({ active }) => active)
					.map((child) => bearing(text, child))
					.find(Boolean);
	let node: SceneNode | null | undefined = scene;
	for (const name of path.split("/"))
		node = node && (node.search(name) ?? bearing(name, node));
	for (let at = node ?? null; at; at = at.parentNode)
		if (!at.opacity) return null;
	const canvas = document.querySelector("canvas")?.getBoundingClientRect();
	if (!scene || !node?.activeInTree || !canvas) return null;
	const box = node.boxInWorld();
	const scale = canvas.width / scene.width;
	return {
		x: canvas.left + (box.x + box.width / 2) * scale,
		y: canvas.bottom - (box.y + box.height / 2) * scale,
		width: box.width * scale,
		scale,
	};
}

/** Runs in the page: the scene is there, and neither a view, an answer nor the tutorial's next step is awaited. */
function sceneStands(): boolean {
	const { scene } = (globalThis as Hook).__game ?? {};
	const layers = scene?.search("UIRoot");
	const waiting = [
		layers?.find("loading_ring"),
		layers?.find("guide/new_guide_mask_item"),
		...(layers?.find("loading")?.nodes ?? []),
	];
	return Boolean(scene) && !waiting.some((node) => node?.active);
}

/** Runs in the page: what is being fetched, decoded or cut into frames. */
const comingFiles = () => (globalThis as Hook).__game?.resources?.coming ?? [];

export async function openGame({
	path = "",
	size = designSize,
	sharpness = 1,
	isPhone = false,
	address,
	start = startServer,
}: OpenGameOptions = {}): Promise<OpenGame> {
	const server = address ? undefined : await start();
	let page: Page | undefined;
	const close = async () => {
		await page?.context().close();
		await server?.close();
	};
	try {
		if (!browser?.isConnected())
			browser = await chromium.launch({ executablePath: await findBrowser() });
		page = await browser.newPage({
			viewport: size,
			deviceScaleFactor: sharpness,
			hasTouch: isPhone,
		});
		page.setDefaultTimeout(LONGEST_WAIT);
		const game = new OpenGame(page, close);
		await page.goto((server ? addressOf(server) : address) + path);
		return game;
	} catch (error) {
		await close();
		throw error;
	}
}

/** Client and sandbox on a free port; the world is new and is not kept. */
export async function startServer(): Promise<ViteDevServer> {
	process.env.SANDBOX_DIR = "";
	const server = await createServer({
		configFile: "vite.config.ts",
		logLevel: "error",
		server: { port: 0, hmr: false, watch: { ignored: "**" } },
	});
	return server.listen();
}

/** With a slash at its end. */
export function addressOf({
	resolvedUrls,
}: ViteDevServer | PreviewServer): string {
	const address = resolvedUrls?.local[0];
	if (!address) throw new Error("The server has no address.");
	return address;
}
