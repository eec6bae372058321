import {
	curve,
	Dice,
	downward,
	fade,
	inked,
	mix,
	type Point,
	picture,
	stroke,
	traceOval,
} from "../../brush";
import type { Painter } from "../../painters";
import { fileOf } from "../../words";
import { drawBridge } from "../buildings/bridge";
import { drawHall } from "../buildings/hall";
import { outline } from "../buildings/projection";
import { drawTowerHall } from "../buildings/towerHall";
import { drawBoat } from "../nature/boat";
import { drawIslet } from "../nature/islet";
import { drawMountain } from "../nature/mountain";
import { drawTree } from "../nature/trees";
import { type Frame, groundColours, Landscape, sceneOf } from "./landscape";

/** Land seen from above: beyond the wide view lie woods, hills, hamlets and water. */
export class Country extends Landscape {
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
}

/** Campaign and area maps: five to three, like the places in their tables. */
const MAP: Frame = { width: 1600, height: 960, horizon: 176, landmark: 0.72 };

/** Half the width of the ground that a camp needs, and how far the client moves it from its place in the table. */
const CAMP = 92;
const SHIFT = { x: 50, y: 54 };

const campaigns = import.meta.glob<string>(
	"../../../tables/{instance,elite}/*.json",
	{ eager: true, import: "default", query: "?raw" },
);

interface Campaign {
	readonly background?: string;
	readonly Object: Readonly<Record<string, { x: number; y: number }>>;
}

/** Where camps stand on a map, whichever campaigns share it. */
function campsOn(path: string): Point[] {
	const file = fileOf(path);
	return Object.values(campaigns)
		.filter((text) => text.includes(`${file}.`))
		.flatMap((text) => Object.values((JSON.parse(text) as Campaign).Object))
		.map(({ x, y }) => [
			(x / 1000) * MAP.width + SHIFT.x,
			(y / 600) * MAP.height + SHIFT.y,
		]);
}

/** Land seen from above: hills and woods stand at the sides, for camps lie in the middle. */
export const landMap: Painter = (path, scale) =>
	picture(MAP.width, MAP.height, scale, (pen) => {
		if (path.endsWith("fb901")) {
			drawTowerHall(pen, MAP.width, MAP.height);
			return;
		}
		const dice = new Dice(path);
		const scene = sceneOf(path, dice);
		const view = new Country(pen, dice, scene, MAP);
		view.draw();
		if (scene.ground === "water") {
			view.drawIslands();
			for (const [x, y] of campsOn(path)) drawIslet(pen, x, y, CAMP);
		} else {
			view.drawMeadows(new Dice(`${path} meadows`));
			view.drawHillsAndWoods();
		}
		view.drawLight();
	});
