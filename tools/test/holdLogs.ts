import { beforeEach, onTestFailed, onTestFinished } from "vitest";

// What the game logs matters only where a test fails. To send all of it to
// Vitest's own process takes time and memory there.
beforeEach(() => {
	const { debug, log } = console;
	const lines: unknown[][] = [];
	console.debug = console.log = (...line) => void lines.push(line);
	onTestFinished(() => void Object.assign(console, { debug, log }));
	onTestFailed(() => {
		for (const line of lines) log(...line);
	});
});
