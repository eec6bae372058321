import { defineConfig } from "vite";
import { sandboxPlugin } from "./tools/vite/sandboxPlugin.ts";

export default defineConfig({
	envPrefix: ["VITE_", "MAVO_"],
	plugins: [sandboxPlugin()],
	server: {
		host: "127.0.0.1",
		port: Number(process.env.PORT ?? 5173),
		// A second server beside the first would play on the same saved world.
		strictPort: true,
	},
});
