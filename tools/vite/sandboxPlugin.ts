import { existsSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { join } from "node:path";
import type { Duplex } from "node:stream";
import { isRunnableDevEnvironment, type Plugin } from "vite";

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

const entry = "sandbox/main.ts";

/** Runs the sandbox beside the client: same process, same port, reloaded when its source changes. */
export function sandboxPlugin(): Plugin {
	return {
		name: "sandbox",
		apply: "serve",
		async configureServer({ config, httpServer, middlewares, environments }) {
			const { ssr } = environments;
			if (!httpServer || !isRunnableDevEnvironment(ssr)) return;
			if (!existsSync(join(config.root, entry))) return;
			const { default: host } = await ssr.runner.import<{
				default: SandboxHost;
			}>(`/${entry}`);

			middlewares.use((request, response, next) =>
				host.request(request, response, next),
			);
			httpServer.on("upgrade", (request, socket, head) => {
				// Vite's own sockets name a protocol, the game's don't.
				if (!request.headers["sec-websocket-protocol"])
					host.upgrade(request, socket, head);
			});
		},
	};
}
