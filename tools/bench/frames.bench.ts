/*
 * Builds the same scene twice, from the engine's nodes and from bare pixi.js objects, and compares
 * how long 60 frames of each take. In a frame the same pictures move one step in both, then the
 * whole scene is rendered. Scenes and renderers are made once on import, so a run goes on from the
 * positions where the last one stopped.
 */
import { Container, Sprite as Picture, Texture } from "pixi.js";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Scene, SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import type { Comparison } from "./Comparison";
import { makeRenderer, screen } from "./scriptTime";

/**
 * 100 × 100 nodes make 10,000, and 100 × 20 moving ones make 2,000. The comparison's name has
 * these products written out, so they change together.
 */
const GROUPS = 100;
const NODES = 100;
const MOVING = 20;
const FRAMES = 60;

/**
 * Shared by both ways so that they do equal work: 600 becomes 601, and 601 goes back to 0.
 */
const step = (x: number) => (x > 600 ? 0 : x + 1);

class Walk extends Component {
	override update(): void {
		this.node.x = step(this.node.x);
	}
}

const scene = new Scene(screen.width, screen.height);
const plainScene = new Container();
const walking: Picture[] = [];

for (let g = 0; g < GROUPS; g++) {
	const group = new SceneNode();
	const plainGroup = new Container();
	for (let n = 0; n < NODES; n++) {
		const at = { x: n * 6, y: g * 6 };

		const node = new SceneNode();
		node.resize(8, 8);
		node.position.copyFrom(at);
		node.add(Sprite).texture = Texture.WHITE;
		group.addChild(node);

		const picture = new Picture(Texture.WHITE);
		picture.setSize(8, 8);
		picture.position.copyFrom(at);
		plainGroup.addChild(picture);

		// Both pictures are in their groups by now; only the first 20 of each group go on to get
		// movement.
		if (n >= MOVING) continue;
		node.add(Walk);
		walking.push(picture);
	}
	scene.addChild(group);
	plainScene.addChild(plainGroup);
}

const renderer = await makeRenderer();
const plainRenderer = await makeRenderer();

export default [
	{
		name: `${FRAMES} frames of 10,000 nodes, 2,000 of them moving`,
		limit: 2,
		ours() {
			for (let frame = 0; frame < FRAMES; frame++) {
				clock.frame(1 / 60);
				renderer.render(scene);
			}
		},
		plain() {
			for (let frame = 0; frame < FRAMES; frame++) {
				for (const picture of walking) picture.x = step(picture.x);
				plainRenderer.render(plainScene);
			}
		},
	},
] satisfies Comparison[];
