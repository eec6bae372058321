import { Component } from "#engine/Component";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { seasonPicture } from "./cityPictures";

const COUNT = 26;
const MARGIN = 30;

/** What drifts through the air: how fast it falls and blows, how much it sways, and its smallest size. */
interface Drift {
	readonly fall: number;
	readonly wind: number;
	readonly sway: number;
	readonly smallest: number;
}

/** By season: petals, willow down, leaves, snow. */
const DRIFTS: readonly Drift[] = [
	{ fall: 26, wind: 22, sway: 18, smallest: 0.5 },
	{ fall: 8, wind: 16, sway: 26, smallest: 0.4 },
	{ fall: 34, wind: 26, sway: 22, smallest: 0.5 },
	{ fall: 40, wind: 8, sway: 12, smallest: 0.3 },
];

interface Flake {
	readonly node: SceneNode;
	/** Larger ones are nearer, and faster. */
	readonly size: number;
	x: number;
	y: number;
	time: number;
}

/** Petals, willow down, leaves or snow over the whole city. */
export class SeasonAir extends Component {
	private drift = DRIFTS[0] as Drift;
	private readonly flakes: Flake[] = [];

	show(season: number): void {
		this.drift = DRIFTS[season] ?? this.drift;
		const path = seasonPicture("air");
		while (this.flakes.length < COUNT) this.flakes.push(this.make());
		for (const { node } of this.flakes) node.ensure(Sprite).path = path;
	}

	override update(seconds: number): void {
		const { fall, wind, sway, smallest } = this.drift;
		const width = this.node.width + 2 * MARGIN;
		const height = this.node.height + 2 * MARGIN;
		for (const flake of this.flakes) {
			const { node, size } = flake;
			flake.time += seconds;
			flake.x = (flake.x + wind * size * seconds) % width;
			flake.y = (flake.y + fall * size * seconds) % height;
			const swing = Math.sin(flake.time);
			node.position.set(
				flake.x - width / 2 + swing * sway,
				height / 2 - flake.y,
			);
			node.angle = swing * 50;
			node.scale.set(smallest + (1 - smallest) * (size - 0.5));
		}
	}

	private make(): Flake {
		const node = new SceneNode("flake");
		this.node.addChild(node);
		const { width, height } = this.node;
		return {
			node,
			size: 0.5 + Math.random(),
			x: Math.random() * width,
			y: Math.random() * height,
			time: Math.random() * 10,
		};
	}
}
