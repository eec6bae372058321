import { defineConfig } from "vite";

export default defineConfig({
	envPrefix: ["VITE_", "MAVO_"],
});
