import { Feature } from "./Feature";

const modules = import.meta.glob<Record<string, unknown>>(
	[
		"./features/**/*.ts",
		"!./features/**/*.test.ts",
		"!./features/**/testing.ts",
	],
	{ eager: true },
);

const exported = Object.values(modules)
	.flatMap((module) => Object.values(module))
	.filter((value) => value instanceof Feature);

/** Every feature of the game server: whatever a module below `features/` exports as one. */
export const features: readonly Feature[] = [...new Set(exported)];
