/*
 * Paints the wide view on which the other maps build, and the pictures that need little more than
 * this view. sceneOf reads sky, ground and landmark from a name or rolls for them; the landscape
 * derives a season and paints from back to front in draw. Extras such as shoal and edge trees come
 * after draw, and drawLight last, since it tints what is already there and needs the place of the
 * sun or moon that draw has stored. The parts share one pen and one row of dice, so a roll added
 * early changes what comes later.
 */
import {
	Dice,
	downward,
	fade,
	filled,
	inked,
	lined,
	mix,
	outward,
	type Pen,
	type Point,
	picture,
	stroke,
	trace,
	traceCircle,
	traceSoft,
} from "../../brush";
import type { Painter } from "../../painters";
import { drawFarCity, drawFarWall } from "../buildings/farBuildings";
import { outline } from "../buildings/projection";
import { drawTowerHall } from "../buildings/towerHall";
import { drawBoat } from "../nature/boat";
import { wisp } from "../nature/clouds";
import { drawMountain } from "../nature/mountain";
import type { Season } from "../nature/seasons";
import { drawTree } from "../nature/trees";
import { waves } from "../nature/water";

/**
 * The order of these three lists is part of how names are read: digit 1 means the first entry. New
 * entries belong at the end, or existing names change their meaning.
 */
const skies = ["dawn", "day", "dusk", "night", "snow"] as const;
const grounds = ["sand", "grass", "earth", "water", "snow"] as const;
const landmarks = ["hills", "pass", "forest", "camp", "fleet", "city"] as const;

export interface Scene {
	readonly sky: (typeof skies)[number];
	readonly ground: (typeof grounds)[number];
	/**
	 * Without one, as with "hills", nothing is added to the mountains on the horizon.
	 */
	readonly landmark?: (typeof landmarks)[number];
	/** Else sky and ground tell it. */
	readonly season?: Season;
	/** Where the sun stands, as a share of the width; else anywhere. */
	readonly sunAt?: number;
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
export const groundColours: Readonly<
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
	// A name without three digits at its end falls back to "0" three times. That looks up index
	// -1, which finds nothing and leads to the roll; a digit beyond the end of a list does the
	// same.
	const [, sky = "0", ground = "0", landmark = "0"] =
		path.match(/(\d)(\d)(\d)$/) ?? [];
	// The dice are rolled only where the digit names nothing, so names with fewer zeros leave more
	// rolls for the landscape.
	const chosen = skies[Number(sky) - 1] ?? dice.pick(["dawn", "day", "dusk"]);
	// A snowy sky brings snow on the ground unless the digit says otherwise. For "540" that is
	// snow over water, and the landmark becomes a fleet without a single roll.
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

/**
 * The order of the tests settles mixed scenes: snow in the sky over earth is winter, and dawn over
 * earth is autumn, not spring.
 */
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
	protected readonly season: Season;
	/** The disc of the sun or moon. */
	private disc = { x: 0, y: 0, radius: 0 };

	constructor(
		protected readonly pen: Pen,
		protected readonly dice: Dice,
		protected readonly scene: Scene,
		protected readonly frame: Frame,
	) {
		// Settled once, so mountains and trees agree; a season given in the scene wins over the
		// derived one.
		this.season = scene.season ?? seasonOf(scene);
	}

	/**
	 * Each step covers part of the one before: the ground hides the feet of the mountains, and
	 * mist lies over the foot of the landmark. It leaves out the light, so that callers can first
	 * add what should be tinted too.
	 */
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
		// Reaches 14 below the horizon, so no gap shows at the seam; the ground is painted over
		// the rest.
		pen.fillRect(0, 0, width, horizon + 14);
		// Kept for drawLight, which leaves the disc out of its tint.
		this.disc = this.placeDisc();
		const { x, y, radius } = this.disc;
		// A glow round the disc that fades to nothing at three times its radius.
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
		filled(pen, fade(sun, 0.88));
		for (let i = 0; i < 9; i++) {
			const [u, v] = [
				dice.between(0, width),
				dice.between(0.1, 0.75) * horizon,
			];
			wisp(pen, u, v, 180, dice.between(5, 12), fade("#fdf3d6", 0.42));
		}
		// Comes after the disc and the clouds, so peaks can stand in front of them.
		this.drawRanges();
	}

	/** The sun may stand behind something. The moon would shine through, so it hangs high and aside. */
	private placeDisc() {
		const { width, horizon } = this.frame;
		// Rolled even when the scene fixes the sun, so a given sunAt leaves the later rolls as
		// they are. At night it merely picks a side: 0.4 puts the moon at 0.2 of the width.
		const across = this.dice.between(0.25, 0.75);
		return this.scene.sky === "night"
			? {
					x: (across < 0.5 ? 0.2 : 0.8) * width,
					y: horizon * 0.28,
					radius: Math.min(40, horizon * 0.15),
				}
			: {
					x: (this.scene.sunAt ?? across) * width,
					y: horizon * 0.47,
					radius: Math.min(60, horizon * 0.35),
				};
	}

	private drawRanges() {
		const { pen, dice, scene, season } = this;
		const { width, horizon } = this.frame;
		const [near] = groundColours[scene.ground];
		const foot = mix(near, "#a9b98a", 0.4);
		// Below a low sky, peaks still end within the picture.
		const low = Math.min(1, horizon / 240);
		// Under a low sky, widths shrink half as much as heights. A horizon at 180 gives 0.75 for
		// heights and 0.875 for widths, so mountains get flatter.
		const broad = (1 + low) / 2;
		const snow = season === "winter";
		// Winter pales the slopes; the colour of the foot is left alone, as it has to blend into
		// the ground.
		const cold = (colour: string) =>
			snow ? mix(colour, "#dfe8ea", 0.45) : colour;
		const far = {
			colours: [cold("#7fa0a0"), cold("#a5b59a"), foot],
			gold: 0.3,
			snow,
		} as const;
		// One mountain for each quarter of the width, placed by chance within it, so that the far
		// range has no large gap.
		for (let i = 0; i < 4; i++)
			drawMountain(
				pen,
				((i + dice.between(0.1, 0.9)) / 4) * width,
				horizon,
				dice.between(560, 800) * broad,
				dice.between(110, 185) * low,
				dice.next(),
				far,
			);
		// The near range is one mountain at each edge, which leaves the middle to the landmark.
		// Its foot lies 16 below the horizon, where the ground will cover it.
		for (const x of [dice.between(-40, 160), width - dice.between(-40, 170)])
			drawMountain(
				pen,
				x,
				horizon + 16,
				dice.between(480, 580) * broad,
				dice.between(150, 240) * low,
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
		// A frame that names no size gets one that fits its sky: a horizon at 290 gives about
		// 0.76.
		const { horizon, width, landmark = horizon / 380 } = this.frame;
		pen.save();
		pen.translate(0, horizon + 8);
		pen.scale(landmark, landmark);
		// The pen is scaled by now, so the width is divided by the same number to span the whole
		// picture: at 0.5, a width of 1334 is handed on as 2668.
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
				// Starts before the left edge and ends beyond the right one, so that the forest
				// shows no end.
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
				// One tent in each tenth of the width, every second one with a pennant.
				for (let i = 0; i < 10; i++)
					this.drawTent(
						(i + dice.between(0.3, 0.7)) * (width / 10),
						12 + dice.between(0, 26),
						dice.between(40, 60),
						i % 2 === 1,
					);
				break;
			case "fleet":
				// A fleet chosen together with dry ground draws nothing.
				if (this.scene.ground === "water")
					for (let i = 0; i < 8; i++)
						drawBoat(
							pen,
							(i + dice.between(0.2, 0.8)) * (width / 8),
							18 + (i % 3) * 12,
							{
								size: 0.55 + (i % 3) * 0.2,
								mirrored: i % 4 === 0,
								sail: i % 2 ? "red" : "silk",
							},
						);
		}
	}

	private drawTent(x: number, y: number, size: number, pennant: boolean) {
		const { pen } = this;
		// Before the tent, because the pole starts at y - size and the tip of the tent is at y -
		// 1.1 * size: the canvas hides the foot of the pole.
		if (pennant) drawPennant(pen, x, y - size, size);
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
		filled(pen, "#3a261c");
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
		// Clear at both ends and densest between them. The rectangle is as high as the gradient,
		// 56 + 84 = 140, so the mist has no visible edge.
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
			// 0 is far and 1 is near. The same number sets height in the picture, length and
			// thickness, which is what makes the ground seem to recede.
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
		// Snow gets neither waves nor tufts.
		if (water) this.drawWaves();
		else if (scene.ground !== "snow")
			this.drawTufts(horizon + 30, height - horizon - 36);
	}

	private drawWaves() {
		const { pen, dice } = this;
		const { width, height, horizon } = this.frame;
		// These begin 60 below the horizon and grow with depth in width, height, thickness and
		// brightness, so that far water stays calm.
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

	/** Grass on a strip of ground that begins at `top`. */
	private drawTufts(top: number, depth: number) {
		// Greens are fresher on grass and duller on other ground, the shoal in the water included.
		const { pen, dice, scene } = this;
		const { width } = this.frame;
		const greens =
			scene.ground === "grass"
				? (["#5f8a44", "#79a052", "#4d7540"] as const)
				: (["#6f7f46", "#8a8f52", "#5c6d3c"] as const);
		for (let i = 0; i < 90; i++) {
			const share = dice.next();
			const y = top + share * depth;
			const x = dice.between(0, width);
			const size = dice.between(5, 11) * (0.6 + share);
			// Five blades spread from almost one root: the outermost starts 4 beside the middle
			// and ends 8.8 beside it. The 3 added in the index keeps it from going below 0 when i
			// is 0 and k is -2.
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

	/** Dry land in the water, on which armies stand. */
	drawShoal() {
		// Returns before any roll, so a caller needn't ask for the ground first.
		if (this.scene.ground !== "water") return;
		const { pen, dice } = this;
		const { width, horizon } = this.frame;
		const [top, bottom] = [horizon + 64, horizon + 396];
		// Thirteen points from -0.12 to 1.08 of the width, so both ends of the shoal lie outside
		// the picture. Each is moved up or down by at most 9.
		const shore = (y: number) =>
			Array.from(
				{ length: 13 },
				(_, i): Point => [
					(i / 12 - 0.1) * 1.2 * width,
					y + dice.between(-9, 9),
				],
			);
		// Rolled once and used by every layer below, so that their rims run side by side.
		const [far, near] = [shore(top), shore(bottom)];
		// A positive `grown` moves the far shore up and the near one down, a negative one shrinks
		// the shape. The near shore is reversed so that the outline runs round instead of crossing
		// itself.
		const layer = (grown: number, down = 0) =>
			traceSoft(pen, [
				...far.map(([x, y]): Point => [x, y - grown + down]),
				...near.map(([x, y]): Point => [x, y + grown + down]).toReversed(),
			]);
		// The largest comes first and the next ones leave its rim free. At the near shore the bank
		// shows 10 below the sand and the foam 8 below that; at the far shore the sand hides the
		// bank, and foam shows for 6.
		for (const [grown, down, colour] of [
			[12, 6, fade("#eef8ef", 0.5)],
			[4, 6, "#8a7448"],
			[0, 0, "#dcc68c"],
		] as const) {
			layer(grown, down);
			filled(pen, colour);
		}
		// Grass starts 24 inside the sand, which leaves a beach round it.
		layer(-24);
		filled(pen, downward(pen, top, bottom, ["#c3c388", "#8fa35f"]));
		// Tufts keep farther in than the grass at the far shore, 34 against 24, and end 28 before
		// the near one.
		this.drawTufts(top + 34, bottom - top - 62);
	}

	/** Trees at both edges, where no army stands. */
	drawEdges() {
		if (this.scene.ground === "water") return;
		const { pen, season } = this;
		const { width, horizon } = this.frame;
		// Ordered from far to near, so that later trees cover earlier ones. Each has a counterpart
		// at the other edge: in a width of 1334, x 96 is matched by 1242.
		for (const [x, down, size, kind] of [
			[96, 26, 56, "round"],
			[40, 34, 70, "pine"],
			[6, 174, 90, "pine"],
		] as const)
			for (const at of [x, width - x + 4])
				drawTree(pen, at, horizon + down, size, kind, season, at);
	}

	/** Colours everything but the sun or moon itself, where no mountain covers it. */
	drawLight() {
		// Skies without an entry, such as day, stay as painted.
		const colour = light[this.scene.sky];
		if (!colour) return;
		const { pen, disc } = this;
		const { width, height, horizon } = this.frame;
		// Under a horizon at 290 the disc at dusk ends at about 196, above 200, and is left out of
		// the tint. At 176 it ends near 143, below 86, where mountains may cover it; a hole there
		// would show as an untinted circle on the slope.
		const isHigh = disc.y + disc.radius < horizon - 90;
		pen.save();
		// Multiplying darkens what is there and keeps its drawing visible; restore ends it for
		// later strokes.
		pen.globalCompositeOperation = "multiply";
		pen.fillStyle = colour;
		pen.beginPath();
		pen.rect(0, 0, width, height);
		if (isHigh) pen.arc(disc.x, disc.y, disc.radius, 0, Math.PI * 2);
		// By the even-odd rule, the disc inside the rectangle counts as outside and keeps its
		// colour.
		pen.fill("evenodd");
		pen.restore();
	}
}

/** On the top of a tent; armies alone bear square flags. */
function drawPennant(pen: Pen, x: number, y: number, size: number) {
	// The pole rises 0.62 of the size above its foot, and the flag hangs from its top. It is drawn
	// before the flag, whose outline then lies over it.
	const top = y - size * 0.62;
	trace(
		pen,
		[
			[x, y],
			[x, top],
		],
		false,
	);
	lined(pen, 2.4, outline);
	trace(pen, [
		[x, top],
		[x + size * 0.3, top + size * 0.06],
		[x + size * 0.62, top + size * 0.02],
		[x + size * 0.34, top + size * 0.2],
		[x, top + size * 0.26],
	]);
	inked(pen, "#b5392a", 1.3, outline);
}

const BATTLEFIELD: Frame = {
	width: 1334,
	height: 750,
	horizon: 290,
	landmark: 1,
};

/** Grounds of battles and banners of activities. */
export const landscape: Painter = (path, scale) =>
	picture(BATTLEFIELD.width, BATTLEFIELD.height, scale, (pen) => {
		// This one picture is a hall instead of a landscape, so it returns before dice or scene
		// are made.
		if (path.endsWith("zc025")) {
			drawTowerHall(pen, BATTLEFIELD.width, BATTLEFIELD.height);
			return;
		}
		// sceneOf takes its rolls first, then the landscape goes on with the same dice.
		const dice = new Dice(path);
		const view = new Landscape(pen, dice, sceneOf(path, dice), BATTLEFIELD);
		view.draw();
		// Has to follow draw, or ground and waves would cover the shoal. Battlefields without
		// water pass through it unchanged.
		if (path.includes("battle_bg/")) view.drawShoal();
		view.drawEdges();
		view.drawLight();
	});
