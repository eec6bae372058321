import { type PreviewServer, preview } from "vite";
import { inject } from "vitest";
import { Sandbox } from "#sandbox/Sandbox";
import { connect } from "../tools/vite/sandboxPlugin";
import { type OpenGame, type OpenGameOptions, openGame } from "./openGame";

/** Drawing without a graphics card takes most of the processor, and nobody compares these pictures. */
const BLURRED = 0.5;

/** Opens the built client in a new world that is not kept. */
export const playGame = (options: OpenGameOptions = {}): Promise<OpenGame> =>
	openGame({ sharpness: BLURRED, start: serveClient, ...options });

/** The built client, in a new world. */
export const serveClient = (): Promise<PreviewServer> =>
	preview({
		configFile: false,
		logLevel: "error",
		build: { outDir: inject("client") },
		preview: { host: "127.0.0.1", port: 0 },
		plugins: [
			{
				name: "world",
				configurePreviewServer: (server) => connect(server, new Sandbox()),
			},
		],
	});
