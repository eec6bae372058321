import {
	curve,
	Dice,
	downward,
	fade,
	filled,
	inked,
	mix,
	type Pen,
	type Point,
	picture,
	stroke,
	traceOval,
} from "../../brush";
import type { Painter } from "../../painters";
import { drawBridge } from "../buildings/bridge";
import { drawHall } from "../buildings/hall";
import { outline } from "../buildings/projection";
import { drawTowerHall } from "../buildings/towerHall";
import { drawBoat } from "../nature/boat";
import { drawIslet } from "../nature/islet";
import { drawMountain } from "../nature/mountain";
import { drawTree } from "../nature/trees";
import { courseThrough, crossingOf, distanceTo } from "./course";
import {
	type Frame,
	groundColours,
	Landscape,
	type Scene,
	sceneOf,
} from "./landscape";
import { MAP, type Sites, sitesOn, stonesOf } from "./sites";

/** Half the width of what stands on the land. */
const HALF = { tree: 30, hill: 150, hamlet: 90 } as const;

interface Thing {
	readonly kind: keyof typeof HALF;
	readonly x: number;
	readonly y: number;
	readonly draw: () => void;
}

const hides = (hill: Thing, hamlet: Thing) =>
	hill.kind === "hill" &&
	hamlet.kind === "hamlet" &&
	hill.y > hamlet.y &&
	hill.y - hamlet.y < HALF.hill &&
	Math.abs(hill.x - hamlet.x) < HALF.hill + HALF.hamlet;

/** No stone lies so near to a stream, or it lies on a bridge. */
const BANK = 60;
/** How high above its foot a tree is widest. */
const CROWN = 36;
/** A road so far above a tree's foot is clear of the highest ones. */
const HEIGHT = 90;

/** Land seen from above: beyond the wide view lie woods, hills, hamlets and water. */
export class Country extends Landscape {
	private stream: readonly Point[] = [];
	private readonly stones: readonly Point[];

	constructor(
		pen: Pen,
		dice: Dice,
		scene: Scene,
		frame: Frame,
		private readonly sites: Sites = { half: 0, places: [], roads: [] },
	) {
		super(pen, dice, scene, frame);
		this.stones = sites.roads.flatMap(stonesOf);
	}

	/** Whether a thing of this half width has neither water beside it nor anything that the client puts on the map. */
	private isFree(x: number, y: number, half: number) {
		const isAway =
			(reach: number, rise = 0) =>
			(place: Point) =>
				distanceTo([x, y - rise], place) > reach;
		const { places, half: around } = this.sites;
		const reach = around + half * 0.5;
		return (
			places.every(isAway(reach)) &&
			places.every(isAway(reach, CROWN)) &&
			this.stream.every(isAway(half + 24))
		);
	}

	/** Whether a tree has room here, and no road leads over its crown. */
	private isFreeForTree(x: number, y: number) {
		const isUnder = ([u, v]: Point) =>
			Math.abs(u - x) < HALF.tree + 8 && v < y + 8 && v > y - HEIGHT;
		return this.isFree(x, y, HALF.tree) && !this.stones.some(isUnder);
	}

	/** Where nothing is in the way: near the left or the right edge. */
	private aside(): number {
		const { dice } = this;
		const { width } = this.frame;
		const out = dice.between(-0.02, 0.2) * width;
		return dice.next() < 0.5 ? out : width - out;
	}

	/** Whether the player's tasks, which lie over the upper left corner where a map begins, or menus hide a place. */
	private isCovered({ x, y }: Thing) {
		const { width, height } = this.frame;
		return (
			(x < width * 0.3 && y < height * 0.45) ||
			(this.sites.hasMenus && x > width * 0.84 && y > height * 0.62)
		);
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
		const things: Thing[] = [];
		const down = () => dice.between(horizon + 70, height + 20);
		const tree = (x: number, y: number) =>
			things.push({
				kind: "tree",
				x,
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
				kind: "hill",
				x,
				y,
				draw: () =>
					this.drawHill(x, y, dice.between(240, 360), dice.between(90, 150)),
			});
		}
		for (let i = 0; i < 3; i++) {
			const [x, y] = [this.aside(), down()];
			const draw = () => this.drawHamlet(x, y);
			things.push({ kind: "hamlet", x, y, draw });
		}
		things.sort((a, b) => a.y - b.y);
		this.drawPatches(scene.ground === "snow" ? "#c2cfd0" : "#6f8a4a");
		const standing = things.filter(({ x, y, kind }) =>
			kind === "tree"
				? this.isFreeForTree(x, y)
				: this.isFree(x, y, HALF[kind]),
		);
		for (const thing of standing) {
			const isLeftOut =
				thing.kind === "hamlet"
					? this.isCovered(thing)
					: standing.some((other) => hides(thing, other));
			if (!isLeftOut) thing.draw();
		}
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
		const { height, horizon } = this.frame;
		const [far] = groundColours[this.scene.ground];
		const found = courseThrough(this.sites, this.frame, dice);
		if (!found) return;
		const { line, widths } = found;
		const [first, middle, last] = widths;
		this.stream = curve(line, 14);
		const course = (broad: number, colour: string) =>
			stroke(
				pen,
				line,
				[first * broad, middle * broad, last * broad],
				colour,
				14,
			);
		const isFrozen = season === "winter";
		for (const broad of [4.4, 3.2, 2.2])
			course(broad, fade(isFrozen ? "#c2cfd0" : "#6f8a4a", 0.16));
		course(1.24, mix(far, "#fff6da", 0.4));
		course(1, isFrozen ? "#bcd0d8" : "#5b979c");
		course(0.72, fade(isFrozen ? "#e3eef0" : "#7fb3b1", 0.45));
		for (const [x, y] of this.stream.slice(4)) {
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
		this.drawBanks(this.stream, dice);
	}

	/** Trees along the water, and a bridge over it. */
	private drawBanks(line: readonly Point[], dice: Dice) {
		const { pen, season } = this;
		const { height, horizon } = this.frame;
		const crossing = crossingOf(line, this.sites);
		for (const [i, [x, y]] of line.entries()) {
			const depth = (y - horizon) / height;
			const [lastX, lastY] = line[i - 1] ?? [x, y - 1];
			if (i === crossing) {
				const unit = 10 + 6 * depth;
				pen.save();
				pen.translate(x, y);
				// Its way leads over the water, not along it.
				if (x > lastX) pen.scale(-1, 1);
				pen.translate(-2.6 * unit, -2.6 * unit);
				drawBridge(pen, unit, season === "winter");
				pen.restore();
			}
			if (i < 8 || i % 5 || Math.abs(i - crossing) < 4) continue;
			const aside = 36 + 40 * depth + dice.between(0, 30);
			const across =
				((dice.next() < 0.5 ? 1 : -1) * aside) /
				Math.hypot(x - lastX, y - lastY);
			const [u, v] = [x + (y - lastY) * across, y - (x - lastX) * across];
			if (this.isFreeForTree(u, v))
				drawTree(pen, u, v, 46 + 34 * depth, "willow", season, i);
		}
	}

	private drawStones(x: number, y: number, dice: Dice) {
		const { pen } = this;
		for (let i = 0; i < 3; i++) {
			const size = dice.between(4, 11);
			const [u, v] = [x + dice.between(-22, 22), y + dice.between(-7, 7)];
			if (this.stream.some((place) => distanceTo([u, v], place) < BANK))
				continue;
			traceOval(pen, u + 2, v + size * 0.35, size * 1.3, size * 0.4);
			filled(pen, fade("#2b1a14", 0.22));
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
			filled(pen, fade(i % 2 ? dark : "#fff3cf", 0.1));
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
			filled(pen, "#c9bd86");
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

/** Half the width of the land under a camp on water. */
const ISLET = 92;

const FRAME: Frame = { ...MAP, horizon: 176, landmark: 0.72 };

/** Land seen from above: hills and woods stand at the sides, for camps lie in the middle. */
export const landMap: Painter = (path, scale) =>
	picture(MAP.width, MAP.height, scale, (pen) => {
		if (path.endsWith("fb901")) {
			drawTowerHall(pen, MAP.width, MAP.height);
			return;
		}
		const dice = new Dice(path);
		const sites = sitesOn(path);
		const scene: Scene = {
			...sceneOf(path, dice),
			// Players live there all year.
			...(sites.hasMenus && { season: "summer" }),
		};
		const view = new Country(pen, dice, scene, FRAME, sites);
		view.draw();
		if (scene.ground === "water") {
			view.drawIslands();
			for (const [x, y] of sites.places) drawIslet(pen, x, y, ISLET);
		} else {
			view.drawMeadows(new Dice(`${path} meadows`));
			view.drawHillsAndWoods();
		}
		view.drawLight();
	});
