import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";
import {
	createServer,
	type HtmlTagDescriptor,
	isRunnableDevEnvironment,
	type Plugin,
	type PreviewServer,
	type ViteDevServer,
} from "vite";

/** What `sandbox/main.ts` exports by default. */
export interface SandboxHost {
	/** Answers a request of the sandbox's own; hands any other on by calling `next`. */
	request(
		request: IncomingMessage,
		response: ServerResponse,
		next: (error?: unknown) => void,
	): void;
	/** Takes over a socket of the game. */
	upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void;
}

/** Puts a stand-in for what the game runs in around a page whose address has "as", such as "?as=android". */
export const standIn: HtmlTagDescriptor = {
	tag: "script",
	attrs: { type: "module", src: "/sandbox/hosts/page.ts" },
	injectTo: "head",
};

/**
 * Runs the sandbox beside the client: same process, same port, reloaded when
 * its source changes. A finished build can be played in it too.
 */
export function sandboxPlugin(): Plugin {
	let reloading = Promise.resolve();
	let isDue = false;
	/** Once for all files that change meanwhile: two reloads at a time would share half of the modules. */
	const reload = (server: ViteDevServer) => {
		if (isDue) return;
		isDue = true;
		reloading = reloading
			.then(() => {
				isDue = false;
				return reloadSandbox(server);
			})
			.catch((error) => server.config.logger.error(String(error)));
	};
	return {
		name: "sandbox",
		async configureServer(server) {
			// Without a port of its own the server only loads modules for others.
			if (server.httpServer) connect(server, await loadSandbox(server));
		},
		hotUpdate: {
			// Others add the modules that list a new file.
			order: "post",
			handler({ modules, server }) {
				if (this.environment.name !== "ssr" || !modules.length) return;
				reload(server);
				return [];
			},
		},
		transformIndexHtml: (_, { originalUrl = "" }) =>
			/[?&]as=/.test(originalUrl) ? [standIn] : [],
		async configurePreviewServer(preview) {
			const loader = await createServer({
				appType: "custom",
				logLevel: "error",
				server: {
					middlewareMode: true,
					watch: { ignored: "**" },
					ws: false,
				},
			});
			preview.httpServer.once("close", () => loader.close());
			connect(preview, await loadSandbox(loader));
		},
	};
}

/** The sandbox, ready to answer requests and sockets. */
export async function loadSandbox(server: ViteDevServer): Promise<SandboxHost> {
	const { ssr } = server.environments;
	if (!isRunnableDevEnvironment(ssr))
		throw new Error("The sandbox needs an environment that runs modules.");
	const { default: host } = await ssr.runner.import("/sandbox/main.ts");
	return host;
}

/** What runs anew registers itself again, also at features that have not changed: so all of them begin anew. */
async function reloadSandbox(server: ViteDevServer): Promise<void> {
	const { moduleGraph } = server.environments.ssr;
	for (const module of moduleGraph.idToModuleMap.values())
		if (module.url.startsWith("/sandbox/server/"))
			moduleGraph.invalidateModule(module);
	await loadSandbox(server);
}

/** Lets a server answer with the sandbox first. */
export function connect(
	{ middlewares, httpServer }: ViteDevServer | PreviewServer,
	host: SandboxHost,
): void {
	middlewares.use((request, response, next) =>
		host.request(request, response, next),
	);
	httpServer?.on("upgrade", (request, socket, head) => {
		// Vite's own sockets name a protocol, the game's don't.
		if (!request.headers["sec-websocket-protocol"])
			host.upgrade(request, socket, head);
	});
}
