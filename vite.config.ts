import { resolve } from "node:path";
import { defineConfig, normalizePath } from "vite";
import { checkSettings } from "./tools/vite/checkSettings.ts";
import { earlyFiles } from "./tools/vite/earlyFiles.ts";
import { resourceFolder } from "./tools/vite/resourceFolder.ts";
import { sandboxPlugin } from "./tools/vite/sandboxPlugin.ts";
import { tableForms } from "./tools/vite/tableForms.ts";
import { traditionalTexts } from "./tools/vite/traditionalTexts.ts";

const server = {
	host: "127.0.0.1",
	port: Number(process.env.PORT ?? 5173),
	// A second server beside the first would play on the same saved world.
	strictPort: true,
};

const savedWorld = normalizePath(
	resolve(process.env.SANDBOX_DIR || ".sandbox"),
);

/** Never served: what Vite keeps back by itself, and the saved world. */
const deny = [
	".env",
	".env.*",
	".npmrc",
	"*.{crt,pem,key,p12,pfx,cer,der}",
	"**/.git/**",
	// A folder may be called "game (1)", which would mean something else in a pattern.
	`${savedWorld.replace(/["\\()[\]{}*?!+@|]/g, "\\$&")}/**`,
];

export default defineConfig({
	envPrefix: ["VITE_", "MAVO_"],
	plugins: [
		checkSettings(),
		sandboxPlugin(),
		traditionalTexts(),
		tableForms(),
		resourceFolder(),
		earlyFiles(),
	],
	// PixiJS is bundled once for all servers. Under tests it comes out differently, and a
	// server that bundles anew takes the files away from pages that others have open.
	cacheDir: `node_modules/.vite/${process.env.NODE_ENV ?? "development"}`,
	optimizeDeps: {
		include: ["pixi.js", "pixi.js/unsafe-eval"],
		noDiscovery: true,
	},
	// A test watches how much is loaded first, which is what counts.
	build: {
		chunkSizeWarningLimit: 2000,
		// The notices of the packages in the scripts, which their licences ask for.
		license: { fileName: "licences/Packages.md" },
		rolldownOptions: {
			output: {
				// Nearly every file imports from the entry. With a name of its own for each
				// version, one changed word would rename them all, and players would load
				// the whole game again.
				entryFileNames: "game.js",
				minifyInternalExports: false,
			},
		},
	},
	server: {
		...server,
		fs: { deny },
		// Painted pictures: watching so many files takes ten seconds of the processor.
		watch: { ignored: "**/.sandbox/**" },
	},
	preview: server,
});
