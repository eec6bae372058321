/*
 * Drives tweens on one scene node by hand-moved time and checks how their steps run in sequence,
 * rest, run together and repeat. Each test gets a new node in a new scene and ends by checking
 * that nothing is left moving.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { HandTime } from "./HandTime";
import { Scene, SceneNode } from "./SceneNode";
import { ease, movingCount, stopTweens, tween } from "./Tween";

let time: HandTime;
let scene: Scene;
let node: SceneNode;

beforeEach(() => {
	time = HandTime.take();
	scene = new Scene(1334, 750);
	node = new SceneNode("n");
	scene.addChild(node);
});
afterEach(() => scene.destroy());

test("steps follow each other without losing time", () => {
	const seen: number[] = [];
	tween(node)
		.to(0.1, { x: 100 })
		.delay(0.1)
		.to(0.1, { scale: 2, opacity: 0 }, ease.cubicOut)
		.call(() => seen.push(node.x, node.scale.x, node.opacity))
		.start();
	// 150 ms falls inside the delay, which lasts from 100 to 200 ms: x has arrived and scale has
	// not begun.
	time.pass(150);
	expect([node.x, node.scale.x]).toEqual([100, 1]);
	time.pass(151);
	expect(seen).toEqual([100, 2, 0]);
	expect(movingCount()).toBe(0);
});

test("rests while the node is hidden, ends with it", () => {
	tween(node).to(1, { x: 60 }).start();
	time.pass(500);
	node.active = false;
	time.pass(500);
	node.active = true;
	// Only the shown time counts: 500 + 250 of 1000 ms gives 60 × 0.75 = 45.
	time.pass(250);
	expect(node.x).toBeCloseTo(45);
	node.destroy();
	time.pass(20);
	expect(movingCount()).toBe(0);
});

test("repeats, and moves things together", () => {
	let rounds = 0;
	const turn = tween(node).to(0.1, { angle: 90 });
	tween(node)
		.together(turn, tween(node).to(0.2, { y: 10 }))
		.call(() => rounds++)
		.repeat(3)
		.start();
	// A round lasts as long as its longer part, 200 ms, so the third ends at 600.
	time.pass(590);
	expect(rounds).toBe(2);
	time.pass(20);
	expect([rounds, movingCount()]).toEqual([3, 0]);
	tween(node)
		.call(() => rounds++)
		.repeat()
		.start();
	// Rounds that take no time must not spin endlessly within one step.
	time.pass(100);
	expect(rounds).toBeLessThan(20);
	stopTweens(node);
	expect(movingCount()).toBe(0);
});
