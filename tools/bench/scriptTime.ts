import { autoDetectRenderer, type Renderer } from "pixi.js";

export const screen = { width: 1334, height: 750 };

// What the graphics card does is the same for both ways; script time alone is compared.
for (const call of ["drawElements", "bufferData", "bufferSubData"] as const)
	WebGL2RenderingContext.prototype[call] = () => {};

export const makeRenderer = (): Promise<Renderer> =>
	autoDetectRenderer({ ...screen, preference: "webgl" });

// Players have no tools open, which take long to read what the game logs.
console.debug = () => {};
