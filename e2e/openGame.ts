import { type Browser, chromium, type Page } from "playwright-core";
import { createServer, type ViteDevServer } from "vite";
import { findBrowser } from "../tools/browser.mjs";

export interface OpenGameOptions {
	/** What stands behind the address, e.g. "?gallery=buttons". */
	readonly path?: string;
	/** The window, in CSS pixels. */
	readonly size?: { readonly width: number; readonly height: number };
	/** Device pixels per CSS pixel. */
	readonly sharpness?: number;
	/** A server that runs already; without it the game gets one of its own, with a world of its own. */
	readonly address?: string;
}

/** The game in a real browser, as a player has it before him. */
export interface OpenGame {
	readonly page: Page;
	/** What went wrong in the page so far: errors on the console (failed requests among them) and uncaught ones. */
	readonly faults: readonly string[];
	/** Waits until the scene stands and nothing is loading any more. */
	rest(): Promise<void>;
	close(): Promise<void>;
}

const designSize = { width: 1334, height: 750 };

export async function openGame({
	path = "",
	size = designSize,
	sharpness = 1,
	address,
}: OpenGameOptions = {}): Promise<OpenGame> {
	const server = address ? undefined : await startServer();
	let browser: Browser | undefined;
	const close = async () => {
		await browser?.close();
		await server?.close();
	};
	try {
		browser = await chromium.launch({ executablePath: await findBrowser() });
		const page = await browser.newPage({
			viewport: size,
			deviceScaleFactor: sharpness,
		});
		const faults = listenForFaults(page);
		await page.goto(`${address ?? addressOf(server)}/${path}`);
		const rest = async () => {
			await page.waitForFunction("globalThis.__game?.scene");
			await page.waitForLoadState("networkidle");
		};
		return { page, faults, rest, close };
	} catch (error) {
		await close();
		throw error;
	}
}

/** Client and sandbox on a free port. */
async function startServer(): Promise<ViteDevServer> {
	const server = await createServer({
		configFile: "vite.config.ts",
		logLevel: "error",
		server: { port: 0, hmr: false },
	});
	return server.listen();
}

function addressOf(server: ViteDevServer | undefined): string {
	const at = server?.httpServer?.address();
	if (!at || typeof at === "string") throw new Error("The server has no port.");
	return `http://127.0.0.1:${at.port}`;
}

function listenForFaults(page: Page): string[] {
	const faults: string[] = [];
	page.on("console", (message) => {
		if (message.type() === "error")
			faults.push(`${message.text()} (${message.location().url})`);
	});
	page.on("pageerror", (error) => faults.push(error.stack ?? error.message));
	return faults;
}
