/*
 * Plays sprite sheet effects in simulated time and checks the visible frames, the end events and
 * the release of resources. Effects run at ten frames a second, so one frame lasts 100 ms. Files
 * load while time lives on, which is why tests await before they look. The shared counter of ends
 * is reset before each test.
 */
import type { Sprite as Picture } from "pixi.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { EffectNode } from "./EffectNode";
import { resources } from "./Resources";
import type { SceneNode } from "./SceneNode";
import { TestScreen } from "./testing";

let screen: TestScreen;
let ends: number;

beforeEach(() => {
	// Missing files are part of these tests, so the errors they log are kept out of the output.
	vi.spyOn(console, "error").mockImplementation(() => {});
	screen = new TestScreen();
	screen.files.missing.add("/res/effect/none.json");
	ends = 0;
});
afterEach(() => {
	screen.close();
	// Checked after closing the screen, so every test also proves that its effects gave back what
	// they had loaded.
	expect(resources.size).toBe(0);
	vi.restoreAllMocks();
});

function effect(fields: object): [EffectNode, SceneNode] {
	const node = screen.show(
		<EffectNode path="effect/a" sample={10} {...fields} />,
	);
	const found = node.get(EffectNode) as EffectNode;
	// onFinish returns the effect itself, so the listener is in place before the test gets hold of
	// it.
	return [found.onFinish(() => ends++), node];
}

/** The frame that shows, by its place on the sheet. */
const frame = (node: SceneNode) => {
	const [picture] = node.children as [Picture];
	// A texture one pixel wide stands for an empty picture and gives -1; otherwise frames are 64
	// apart, so x 128 is frame 2.
	return picture.texture.width > 1 ? picture.texture.frame.x / 64 : -1;
};

async function watch(node: SceneNode, frames: number) {
	let seen = "";
	for (let i = 0; i < frames; i++) {
		seen += frame(node);
		await screen.time.live(100, 100);
	}
	return seen;
}

// Speed 2 skips to frame 2 after 100 ms and then holds the last one. A looping pingPong doesn't
// repeat its turning points: 0123 21 0. An unknown variant falls back to the plain movement.
test.each([
	[{}, "01233333", 1],
	[{ speed: 2 }, "02333333", 1],
	[{ loop: true }, "01230123", 0],
	[{ order: "reverse" }, "32100000", 1],
	[{ order: "pingPong" }, "01232100", 1],
	[{ order: "pingPong", loop: true }, "01232101", 0],
	[{ movement: "walk" }, "01111111", 1],
	[{ movement: "walk", variant: "_foe" }, "23333333", 1],
	[{ movement: "walk", variant: "_none" }, "01111111", 1],
])("%j", async (fields, seen, finished) => {
	const [, node] = effect(fields);
	// Lets the effect load first, so that the samples start at its first frame.
	await screen.time.live(1);
	expect([await watch(node, 8), ends]).toEqual([seen, finished]);
});

test("ends once per play, also when the effect is missing", async () => {
	for (const path of ["effect/a", "effect/none", ""]) {
		ends = 0;
		const [player] = effect({ path, playOnLoad: false });
		await screen.time.live(1000);
		expect(ends).toBe(0);
		player.play();
		// A second play before the first has ended restarts it and brings no end of its own.
		player.play();
		expect(ends).toBe(0);
		await screen.time.live(1000);
		expect(ends).toBe(1);
		player.play();
		await screen.time.live(1000);
		expect(ends).toBe(2);
	}
});

test("a hidden effect rests until it is played again, a stopped one tells no end", async () => {
	const [player, node] = effect({});
	await screen.time.live(250);
	node.active = false;
	await screen.time.live(1000);
	expect(ends).toBe(0);
	player.play();
	// Playing makes the hidden node active again and starts from frame 0, not from where it
	// rested.
	expect([node.active, frame(node)]).toEqual([true, 0]);
	player.stop();
	await screen.time.live(1000);
	expect([frame(node), ends]).toEqual([-1, 0]);
});

test("the newest path wins, and a played node may go by itself", async () => {
	const [player, node] = effect({ removeAtEnd: true });
	player.path = "effect/b";
	player.path = "effect/a";
	await screen.time.live(50);
	// Of the three paths set in a row, only one resource stays held.
	expect(resources.size).toBe(1);
	await screen.time.live(1000);
	expect([ends, node.isValid, resources.size]).toEqual([1, false, 0]);
});

test("frames that come late show in a loop, and start no ended play anew", async () => {
	const [, looping] = effect({ path: "effect/none", loop: true });
	const [, single] = effect({ path: "effect/none" });
	await screen.time.live(1000);
	// The single end is from the effect played once: a looping one tells none, even without
	// frames.
	expect([frame(looping), frame(single), ends]).toEqual([-1, -1, 1]);
	screen.files.missing.clear();
	await screen.time.live(6000);
	expect(frame(looping)).toBeGreaterThanOrEqual(0);
	expect([frame(single), ends]).toEqual([-1, 1]);
});
