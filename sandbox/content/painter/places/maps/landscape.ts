import {
	curve,
	Dice,
	downward,
	fade,
	inked,
	mix,
	outward,
	type Pen,
	type Point,
	picture,
	stroke,
	trace,
	traceCircle,
	traceOval,
} from "../../brush";
import type { Painter } from "../../painters";
import { cloth } from "../../palette";
import { drawFlag } from "../army/flag";
import { drawBridge } from "../buildings/bridge";
import { drawFarCity, drawFarWall } from "../buildings/farBuildings";
import { drawHall } from "../buildings/hall";
import { outline } from "../buildings/projection";
import { drawTowerHall } from "../buildings/towerHall";
import { drawBoat } from "../nature/boat";
import { wisp } from "../nature/clouds";
import { drawMountain } from "../nature/mountain";
import type { Season } from "../nature/seasons";
import { drawTree } from "../nature/trees";
import { waves } from "../nature/water";

const skies = ["dawn", "day", "dusk", "night", "snow"] as const;
const grounds = ["sand", "grass", "earth", "water", "snow"] as const;
const landmarks = ["hills", "pass", "forest", "camp", "fleet", "city"] as const;

export interface Scene {
	readonly sky: (typeof skies)[number];
	readonly ground: (typeof grounds)[number];
	readonly landmark?: (typeof landmarks)[number];
}

/** Top and horizon of the sky, sun or moon. */
const skyColours: Readonly<
	Record<Scene["sky"], readonly [string, string, string]>
> = {
	dawn: ["#d9b88a", "#f3ddb0", "#e2503a"],
	day: ["#a9c3bd", "#ece0b6", "#f4b24e"],
	dusk: ["#b98273", "#f0bd8c", "#d8412c"],
	night: ["#4f678f", "#a9bcc0", "#fffbe8"],
	snow: ["#a9b9bf", "#e6e6dc", "#e9a27e"],
};

/** Far and near ground. */
const groundColours: Readonly<
	Record<Scene["ground"], readonly [string, string]>
> = {
	sand: ["#e8cf98", "#ba975c"],
	grass: ["#c9cc8e", "#86a05e"],
	earth: ["#d3ae7e", "#96693f"],
	water: ["#a9cbc3", "#2d6470"],
	snow: ["#f1f1ea", "#c2cfd0"],
};

/** What light does to all colours: the night is blue, the evening red. */
const light: Partial<Record<Scene["sky"], string>> = {
	night: "#93a3cf",
	dusk: "#ffe6d2",
};

/**
 * The last three digits of a name tell sky, ground and landmark ("zc223": day,
 * grass, forest); 0 and names without them leave the choice to chance.
 */
export function sceneOf(path: string, dice: Dice): Scene {
	const [, sky = "0", ground = "0", landmark = "0"] =
		path.match(/(\d)(\d)(\d)$/) ?? [];
	const chosen = skies[Number(sky) - 1] ?? dice.pick(["dawn", "day", "dusk"]);
	const under =
		grounds[Number(ground) - 1] ??
		(chosen === "snow" ? "snow" : dice.pick(["sand", "grass", "earth"]));
	return {
		sky: chosen,
		ground: under,
		landmark:
			landmarks[Number(landmark) - 1] ??
			(under === "water" ? "fleet" : dice.pick(["hills", "pass", "forest"])),
	};
}

const seasonOf = ({ sky, ground }: Scene): Season => {
	if (sky === "snow" || ground === "snow") return "winter";
	if (ground === "earth" || sky === "dusk") return "autumn";
	return sky === "dawn" ? "spring" : "summer";
};

export interface Frame {
	readonly width: number;
	readonly height: number;
	readonly horizon: number;
	/** Size of the landmark on the horizon; usually it fits the sky above it. */
	readonly landmark?: number;
}

/** A wide view: sky, two ranges of mountains, a landmark if the scene has one, and calm ground in front. */
export class Landscape {
	private readonly season: Season;
	/** The disc of the sun or moon. */
	private disc = { x: 0, y: 0, radius: 0 };

	constructor(
		private readonly pen: Pen,
		private readonly dice: Dice,
		private readonly scene: Scene,
		private readonly frame: Frame,
	) {
		this.season = seasonOf(scene);
	}

	draw() {
		this.drawFar();
		this.drawGround();
		this.drawLandmark();
		this.drawMist();
		this.drawTexture();
	}

	/** Sky and mountains, down to the horizon. */
	private drawFar() {
		const { pen, dice, scene } = this;
		const { width, horizon } = this.frame;
		const [top, low, sun] = skyColours[scene.sky];
		pen.fillStyle = downward(pen, 0, horizon, [top, low]);
		pen.fillRect(0, 0, width, horizon + 14);
		const [x, y] = [dice.between(0.25, 0.75) * width, horizon * 0.47];
		const radius = scene.sky === "night" ? 44 : 60;
		this.disc = { x, y, radius };
		pen.fillStyle = outward(
			pen,
			x,
			y,
			radius * 3,
			[fade(sun, 0.35), fade(sun, 0)],
			radius * 0.8,
		);
		pen.fillRect(0, 0, width, horizon);
		traceCircle(pen, x, y, radius);
		pen.fillStyle = fade(sun, 0.88);
		pen.fill();
		for (let i = 0; i < 9; i++) {
			const [u, v] = [
				dice.between(0, width),
				dice.between(0.1, 0.75) * horizon,
			];
			wisp(pen, u, v, 180, dice.between(5, 12), fade("#fdf3d6", 0.42));
		}
		this.drawRanges();
	}

	private drawRanges() {
		const { pen, dice, scene, season } = this;
		const { width, horizon } = this.frame;
		const [near] = groundColours[scene.ground];
		const foot = mix(near, "#a9b98a", 0.4);
		const snow = season === "winter";
		const cold = (colour: string) =>
			snow ? mix(colour, "#dfe8ea", 0.45) : colour;
		const far = {
			colours: [cold("#7fa0a0"), cold("#a5b59a"), foot],
			gold: 0.3,
			snow,
		} as const;
		for (let i = 0; i < 4; i++)
			drawMountain(
				pen,
				((i + dice.between(0.1, 0.9)) / 4) * width,
				horizon,
				dice.between(560, 800),
				dice.between(110, 185),
				dice.next(),
				far,
			);
		for (const x of [dice.between(-40, 160), width - dice.between(-40, 170)])
			drawMountain(
				pen,
				x,
				horizon + 16,
				dice.between(480, 580),
				dice.between(150, 240),
				dice.next(),
				{
					colours: [cold("#2f6f86"), cold("#4f9484"), foot],
					snow,
					peaks: 4,
				},
			);
	}

	private drawGround() {
		const { pen } = this;
		const { width, height, horizon } = this.frame;
		const [far, near] = groundColours[this.scene.ground];
		pen.fillStyle = downward(pen, horizon, height, [
			far,
			mix(far, near, 0.5),
			near,
		]);
		pen.fillRect(0, horizon, width, height - horizon);
	}

	private drawLandmark() {
		const { pen } = this;
		const { horizon, width, landmark = horizon / 380 } = this.frame;
		pen.save();
		pen.translate(0, horizon + 8);
		pen.scale(landmark, landmark);
		this.drawOnHorizon(width / landmark);
		pen.restore();
	}

	/** The landmark stands on y 0. */
	private drawOnHorizon(width: number) {
		const { pen, dice, season } = this;
		switch (this.scene.landmark) {
			case "pass":
				drawFarWall(pen, width * 0.2, 0, width * 0.6, 58);
				break;
			case "city":
				drawFarCity(pen, width * 0.16, 0, width * 0.68);
				break;
			case "forest":
				for (let x = -20; x < width + 40; x += 48)
					drawTree(
						pen,
						x + dice.between(-18, 18),
						dice.between(0, 32),
						dice.between(76, 124),
						dice.next() < 0.7 ? "pine" : "round",
						season,
						x,
					);
				break;
			case "camp":
				for (let i = 0; i < 10; i++)
					this.drawTent(
						(i + dice.between(0.3, 0.7)) * (width / 10),
						12 + dice.between(0, 26),
						dice.between(40, 60),
						i % 2 === 1,
					);
				break;
			case "fleet":
				if (this.scene.ground === "water")
					for (let i = 0; i < 8; i++)
						drawBoat(
							pen,
							(i + dice.between(0.2, 0.8)) * (width / 8),
							30 + (i % 3) * 20,
							{
								size: 0.55 + (i % 3) * 0.2,
								mirrored: i % 4 === 0,
								sail: i % 2 ? "red" : "silk",
							},
						);
		}
	}

	private drawTent(x: number, y: number, size: number, flag: boolean) {
		const { pen } = this;
		if (flag) drawFlag(pen, x + size * 0.9, y, size * 1.7, cloth.cinnabar);
		trace(pen, [
			[x - size, y],
			[x + size, y],
			[x, y - size * 1.1],
		]);
		inked(
			pen,
			downward(pen, y - size, y, ["#f4e8c8", "#d9c294"]),
			1.6,
			outline,
		);
		trace(pen, [
			[x - size * 0.2, y],
			[x + size * 0.2, y],
			[x, y - size * 0.6],
		]);
		pen.fillStyle = "#3a261c";
		pen.fill();
		stroke(
			pen,
			[
				[x - size * 0.86, y - 5],
				[x - size * 0.3, y - 7],
			],
			[2, 4, 2],
			"#b5392a",
			3,
		);
		stroke(
			pen,
			[
				[x + size * 0.3, y - 7],
				[x + size * 0.86, y - 5],
			],
			[2, 4, 2],
			"#b5392a",
			3,
		);
	}

	private drawMist() {
		const { pen } = this;
		const { width, horizon } = this.frame;
		const [, low] = skyColours[this.scene.sky];
		pen.fillStyle = downward(pen, horizon - 56, horizon + 84, [
			fade(low, 0),
			fade(low, 0.62),
			fade(low, 0),
		]);
		pen.fillRect(0, horizon - 56, width, 140);
	}

	/** Strokes that lie flat, larger in front; waves on water, tufts on land. */
	private drawTexture() {
		const { pen, dice, scene } = this;
		const { width, height, horizon } = this.frame;
		const [far, near] = groundColours[scene.ground];
		const water = scene.ground === "water";
		for (let i = 0; i < 170; i++) {
			const depth = dice.next();
			const y = horizon + 40 + depth * (height - horizon - 40);
			const x = dice.between(-40, width + 40);
			const half = dice.between(30, 120) * (0.4 + depth);
			stroke(
				pen,
				[
					[x - half, y + dice.between(-2, 2)],
					[x, y - 3 * depth],
					[x + half, y + dice.between(-2, 3)],
				],
				[0.4, dice.between(1.4, 6) * (0.5 + depth), 0.4],
				fade(
					i % 2 ? mix(near, "#3b2a1c", 0.3) : mix(far, "#fff6da", 0.6),
					dice.between(0.08, 0.24),
				),
				5,
			);
		}
		if (water) this.drawWaves();
		else if (scene.ground !== "snow") this.drawTufts();
	}

	private drawWaves() {
		const { pen, dice } = this;
		const { width, height, horizon } = this.frame;
		for (let i = 0; i < 170; i++) {
			const depth = dice.next();
			const y = horizon + 60 + depth * (height - horizon - 60);
			const x = dice.between(0, width);
			const half = dice.between(8, 20) * (0.4 + depth * 1.3);
			waves(
				pen,
				x,
				y,
				half,
				3 * depth + 1,
				1 + depth * 1.1,
				fade("#eef8ef", 0.2 + 0.3 * depth),
			);
		}
	}

	private drawTufts() {
		const { pen, dice, scene } = this;
		const { width, height, horizon } = this.frame;
		const greens =
			scene.ground === "grass"
				? (["#5f8a44", "#79a052", "#4d7540"] as const)
				: (["#6f7f46", "#8a8f52", "#5c6d3c"] as const);
		for (let i = 0; i < 90; i++) {
			const depth = dice.next();
			const y = horizon + 30 + depth * (height - horizon - 36);
			const x = dice.between(0, width);
			const size = dice.between(5, 11) * (0.6 + depth);
			for (let k = -2; k <= 2; k++)
				stroke(
					pen,
					[
						[x + k * 2, y],
						[x + k * 3, y - size * 0.6],
						[x + k * 4.4, y - size],
					],
					[1.4, 1.4, 0.3],
					greens[(i + k + 3) % 3] ?? greens[0],
					3,
				);
		}
	}

	/** Trees at both edges, where no army stands. */
	drawEdges() {
		if (this.scene.ground === "water") return;
		const { pen, season } = this;
		const { width, horizon } = this.frame;
		for (const [x, down, size, kind] of [
			[96, 26, 56, "round"],
			[40, 34, 70, "pine"],
			[6, 174, 90, "pine"],
		] as const)
			for (const at of [x, width - x + 4])
				drawTree(pen, at, horizon + down, size, kind, season, at);
	}

	/** Where nothing is in the way: near the left or the right edge. */
	private aside(): number {
		const { dice } = this;
		const { width } = this.frame;
		const out = dice.between(-0.02, 0.2) * width;
		return dice.next() < 0.5 ? out : width - out;
	}

	private drawHill(x: number, y: number, width: number, height: number) {
		const { pen, dice, scene, season } = this;
		const [, near] = groundColours[scene.ground];
		drawMountain(pen, x, y, width, height, dice.next(), {
			colours: ["#3f7a7c", "#7fa488", mix(near, "#a9b98a", 0.4)],
			snow: season === "winter",
			peaks: 3,
		});
	}

	/** Woods, hills and hamlets, the nearer ones in front. */
	drawHillsAndWoods() {
		const { pen, dice, season, scene } = this;
		const { width, height, horizon } = this.frame;
		const things: { y: number; draw: () => void }[] = [];
		const down = () => dice.between(horizon + 70, height + 20);
		const tree = (x: number, y: number) =>
			things.push({
				y,
				draw: () =>
					drawTree(
						pen,
						x,
						y,
						dice.between(44, 68),
						dice.next() < 0.6 ? "pine" : "round",
						season,
						`${x}`,
					),
			});
		for (let i = 0; i < 11; i++) {
			const [x, y] = [this.aside(), down()];
			for (let k = 0; k < 5; k++)
				tree(x + dice.between(-70, 70), y + dice.between(-26, 26));
		}
		for (let i = 0; i < 7; i++) tree(dice.between(0, width), down());
		for (let i = 0; i < 8; i++) {
			const [x, y] = [this.aside(), down()];
			things.push({
				y,
				draw: () =>
					this.drawHill(x, y, dice.between(240, 360), dice.between(90, 150)),
			});
		}
		for (let i = 0; i < 3; i++) {
			const [x, y] = [this.aside(), down()];
			things.push({ y, draw: () => this.drawHamlet(x, y) });
		}
		things.sort((a, b) => a.y - b.y);
		this.drawPatches(scene.ground === "snow" ? "#c2cfd0" : "#6f8a4a");
		for (const { draw } of things) draw();
	}

	/** A stream and stones, over which camps and roads may lie. */
	drawMeadows(dice: Dice) {
		const { width, height, horizon } = this.frame;
		this.drawStream(dice);
		for (let i = 0; i < 22; i++)
			this.drawStones(
				dice.between(0.1, 0.9) * width,
				dice.between(horizon + 90, height),
				dice,
			);
	}

	/** Comes from the mountains, wider towards the front; frozen in winter. */
	private drawStream(dice: Dice) {
		const { pen, season } = this;
		const { width, height, horizon } = this.frame;
		const [far] = groundColours[this.scene.ground];
		const from = dice.between(0.3, 0.7);
		const swing = dice.next() < 0.5 ? 0.16 : -0.16;
		const line = [0, 0.2, 0.45, 0.7, 1.1].map(
			(down, i): Point => [
				(from + swing * (i % 2 ? 1 : -1) * down) * width,
				horizon + 20 + down * (height - horizon),
			],
		);
		const course = (broad: number, colour: string) =>
			stroke(pen, line, [4 * broad, 34 * broad, 62 * broad], colour, 14);
		const isFrozen = season === "winter";
		for (const broad of [4.4, 3.2, 2.2])
			course(broad, fade(isFrozen ? "#c2cfd0" : "#6f8a4a", 0.16));
		course(1.24, mix(far, "#fff6da", 0.4));
		course(1, isFrozen ? "#bcd0d8" : "#5b979c");
		course(0.72, fade(isFrozen ? "#e3eef0" : "#7fb3b1", 0.45));
		for (const [x, y] of curve(line, 14).slice(4)) {
			const half = ((y - horizon) / height) * 26;
			const [u, v] = [x + dice.between(-half, half), y + dice.between(-6, 6)];
			stroke(
				pen,
				[
					[u - half * 0.6, v],
					[u, v - 2],
					[u + half * 0.6, v],
				],
				[0.3, 1.8, 0.3],
				fade("#eef8ef", 0.6),
				4,
			);
		}
		this.drawBanks(curve(line, 14), dice);
	}

	/** Trees along the water, and a bridge over it. */
	private drawBanks(line: readonly Point[], dice: Dice) {
		const { pen, season } = this;
		const { height, horizon } = this.frame;
		const crossing = Math.round(line.length * dice.between(0.4, 0.6));
		for (const [i, [x, y]] of line.entries()) {
			const depth = (y - horizon) / height;
			if (i === crossing) {
				pen.save();
				pen.translate(x - 34 - 20 * depth, y - 26);
				drawBridge(pen, 10 + 6 * depth, season === "winter");
				pen.restore();
			}
			if (i < 8 || i % 5 || Math.abs(i - crossing) < 4) continue;
			const [lastX, lastY] = line[i - 1] ?? [x, y - 1];
			const aside = 36 + 40 * depth + dice.between(0, 30);
			const across =
				((dice.next() < 0.5 ? 1 : -1) * aside) /
				Math.hypot(x - lastX, y - lastY);
			drawTree(
				pen,
				x + (y - lastY) * across,
				y - (x - lastX) * across,
				46 + 34 * depth,
				"willow",
				season,
				i,
			);
		}
	}

	private drawStones(x: number, y: number, dice: Dice) {
		const { pen } = this;
		for (let i = 0; i < 3; i++) {
			const size = dice.between(4, 11);
			const [u, v] = [x + dice.between(-22, 22), y + dice.between(-7, 7)];
			traceOval(pen, u + 2, v + size * 0.35, size * 1.3, size * 0.4);
			pen.fillStyle = fade("#2b1a14", 0.22);
			pen.fill();
			traceOval(pen, u, v, size, size * 0.62);
			inked(
				pen,
				downward(pen, v - size, v + size, ["#d8cfb8", "#8d8773"]),
				1.2,
				outline,
			);
		}
	}

	/** Darker and lighter places of the ground. */
	private drawPatches(dark: string) {
		const { pen, dice } = this;
		const { width, height, horizon } = this.frame;
		for (let i = 0; i < 46; i++) {
			const size = dice.between(60, 210);
			traceOval(
				pen,
				dice.between(0, width),
				dice.between(horizon + 80, height),
				size,
				size * 0.26,
			);
			pen.fillStyle = fade(i % 2 ? dark : "#fff3cf", 0.1);
			pen.fill();
		}
	}

	private drawHamlet(x: number, y: number) {
		const { pen, season } = this;
		const snow = season === "winter";
		for (const [dx, dy, tiles, width] of [
			[-34, -16, "straw", 2.4],
			[30, -8, "grey", 2.8],
			[-6, 14, "straw", 2.6],
		] as const)
			drawHall(
				pen,
				x + dx,
				y + dy,
				{
					width,
					depth: 1.8,
					height: 1,
					tiles,
					bays: 1,
					platform: 0.1,
					steps: false,
					wall: "#d2b483",
				},
				{ unit: 11, snow },
			);
	}

	drawIslands() {
		const { pen, dice, season } = this;
		const { height, horizon } = this.frame;
		const rows = Array.from(
			{ length: 8 },
			(_, i) => horizon + 110 + (i / 8) * (height - horizon - 110),
		);
		for (const y of rows) {
			const x = this.aside();
			traceOval(pen, x, y, 120, 22);
			pen.fillStyle = "#c9bd86";
			pen.fill();
			this.drawHill(x, y + 8, dice.between(170, 250), dice.between(70, 110));
			drawTree(pen, x + 40, y + 12, 48, "pine", season, y);
			drawTree(pen, x - 46, y + 14, 40, "round", season, y);
			drawBoat(pen, this.aside(), y + 44, {
				size: 0.44,
				mirrored: dice.next() < 0.5,
			});
		}
	}

	/** Colours everything but the sun or moon itself, where no mountain covers it. */
	drawLight() {
		const colour = light[this.scene.sky];
		if (!colour) return;
		const { pen, disc } = this;
		const { width, height, horizon } = this.frame;
		const isHigh = disc.y + disc.radius < horizon - 90;
		pen.save();
		pen.globalCompositeOperation = "multiply";
		pen.fillStyle = colour;
		pen.beginPath();
		pen.rect(0, 0, width, height);
		if (isHigh) pen.arc(disc.x, disc.y, disc.radius, 0, Math.PI * 2);
		pen.fill("evenodd");
		pen.restore();
	}
}

/** Campaign and area maps: five to three, like the places in their tables. */
const MAP: Frame = { width: 1600, height: 960, horizon: 176, landmark: 0.72 };

/** Land seen from above: hills and woods stand at the sides, for camps lie in the middle. */
export const landMap: Painter = (path, scale) =>
	picture(MAP.width, MAP.height, scale, (pen) => {
		if (path.endsWith("fb901")) {
			drawTowerHall(pen, MAP.width, MAP.height);
			return;
		}
		const dice = new Dice(path);
		const scene = sceneOf(path, dice);
		const view = new Landscape(pen, dice, scene, MAP);
		view.draw();
		if (scene.ground === "water") view.drawIslands();
		else {
			view.drawMeadows(new Dice(`${path} meadows`));
			view.drawHillsAndWoods();
		}
		view.drawLight();
	});

const BATTLEFIELD: Frame = {
	width: 1334,
	height: 750,
	horizon: 290,
	landmark: 1,
};

/** Grounds of battles and banners of activities. */
export const landscape: Painter = (path, scale) =>
	picture(BATTLEFIELD.width, BATTLEFIELD.height, scale, (pen) => {
		if (path.endsWith("zc025")) {
			drawTowerHall(pen, BATTLEFIELD.width, BATTLEFIELD.height);
			return;
		}
		const dice = new Dice(path);
		const view = new Landscape(pen, dice, sceneOf(path, dice), BATTLEFIELD);
		view.draw();
		view.drawEdges();
		view.drawLight();
	});
