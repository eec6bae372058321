/*
 * Paints a mansion and its people: the estate seen as a garden, three family feasts, a sheet of
 * horse movements and portraits of beauties. Gardens are plain data that a shared painter turns
 * into a canvas; a feast then draws that canvas into its own picture and adds rope, lanterns and
 * two groups of things. Those groups are functions that draw around their own origin, so the feast
 * moves the pen for each and restores it afterwards.
 */
import { drawHorse } from "../army/horse";
import {
	fade,
	filled,
	type Pen,
	picture,
	points,
	stroke,
	traceCircle,
	traceOval,
} from "../brush";
import { frameSheet } from "../frameSheet";
import type { Painter, PictureRule } from "../painters";
import { cloth, figureInk } from "../palette";
import { stoneLantern } from "../places/buildings/streetThings";
import { type Garden, paintGarden } from "../places/maps/gardens";
import { personOf } from "../portrait/people";
import { drawPerson } from "../portrait/portrait";
import {
	darkWood,
	form,
	gold,
	paper,
	redSilk,
	type Tones,
} from "../treasures/form";
import { drawThing } from "../treasures/treasure";
import { fileOf } from "../words";

/**
 * Shared measures of a hall. They are spread first in each hall, so that a width or platform given
 * after them wins.
 */
const house = { width: 5, depth: 3, platform: 0.5 } as const;

/** The prefab's buttons lie on these halls: stable, inner house, confidants, school. */
const ESTATE: Garden = {
	scene: { sky: "day", ground: "grass", landmark: "hills" },
	season: "spring",
	halls: [
		[
			277,
			375,
			{ ...house, width: 5.6, tiles: "straw", gable: 1, wall: "#d2b483" },
		],
		[667, 325, { ...house, width: 5.4, tiles: "gold", platform: 0.9 }],
		[1037, 365, { ...house, width: 4, depth: 3.4, storeys: 2, tiles: "green" }],
		[1047, 595, { ...house, tiles: "blue" }],
	],
	trees: [
		[60, 380, 190, "willow"],
		[480, 330, 150, "blossom"],
		[860, 325, 150, "blossom"],
		[1250, 400, 200, "blossom"],
		[1270, 600, 210, "bamboo"],
		[1310, 740, 230, "pine"],
		[10, 760, 200, "round"],
	],
	things: [
		[506, 424, stoneLantern],
		[775, 575, stoneLantern],
		[975, 718, stoneLantern],
	],
	stairs: [576, 366],
};

const skin: Tones = ["#ffe9d6", "#f5c9a6", "#c98d68"];
const hair: Tones = ["#5a4438", "#33241d", "#1c120e"];

/** The newborn child in its cradle. */
function drawCradle(pen: Pen) {
	// Painted from back to front around the origin: inner cradle, pillow, head and face, then the
	// blanket, and last the front board and gold rim, which hide the blanket's lower edge.
	form(pen, "M-92,30 Q0,66 92,30 L96,38 Q0,80 -96,38Z", darkWood);
	form(pen, "M-90,-16 Q-88,-58 -46,-58 Q-4,-58 -2,-14Z", paper);
	form(pen, "M-76,-50 a30,28 0 1 0 60,0 a30,28 0 1 0 -60,0Z", skin);
	form(pen, "M-60,-75 Q-46,-96 -32,-75 Q-46,-68 -60,-75Z", hair);
	pen.fillStyle = fade(cloth.cinnabar[1], 0.3);
	for (const x of [-64, -28]) {
		traceCircle(pen, x, -41, 6);
		pen.fill();
	}
	// Two closed eyes and a mouth, each a line that sags in its middle. The first runs from x -64
	// to -52 and dips from y -50 to -45.
	for (const [x, y, half, sag] of [
		[-58, -50, 6, 5],
		[-34, -50, 6, 5],
		[-46, -38, 5, 6],
	] as const) {
		const line = [
			[x - half, y],
			[x, y + sag],
			[x + half, y],
		] as const;
		stroke(pen, line, [2, 3, 2], figureInk);
	}
	form(pen, "M-36,-14 Q-28,-54 18,-52 Q74,-48 92,-16Z", redSilk);
	form(pen, "M-98,-22 Q0,-8 98,-22 L80,36 Q0,52 -80,36Z", darkWood);
	form(pen, "M-100,-26 Q0,-12 100,-26 L98,-14 Q0,0 -98,-14Z", gold);
}

/** Gifts for a feast, heaped on a low table. */
const heap = (gift: string) => (pen: Pen) => {
	for (const leg of [-66, 56]) form(pen, `M${leg},0 h10 v46 h-10Z`, darkWood);
	form(pen, "M-82,-6 L82,-6 L88,8 L-88,8Z", redSilk);
	form(pen, "M-56,-12 H56 L44,-2 H-44Z", gold);
	// Three gifts below and two above in the gaps. The upper row comes last, so it rests on the
	// lower one.
	for (const [u, v] of [
		[-30, -34],
		[30, -34],
		[0, -34],
		[-15, -68],
		[15, -68],
	] as const)
		drawThing(pen, { glyph: gift, material: "cinnabar" }, u, v, 50);
};

/** The lord as a bridegroom, in red, who looks at his bride. */
function drawGroom(pen: Pen) {
	const { seed, traits } = personOf("head_lord");
	// His hem lies below the picture's end.
	pen.translate(-58, 210);
	// Together the three moves put the person's height 212 on the point -58,210 and enlarge around
	// it. In the feast that point is at y 568 + 210 = 778, below the picture's 750.
	pen.scale(2.1, 2.1);
	pen.translate(0, -212);
	drawPerson(
		pen,
		{
			...traits,
			kind: "scholar",
			// There is no room for plumes.
			hat: "crown",
			cape: false,
			cloth: "cinnabar",
		},
		seed,
	);
}

/** A hall in festive light, behind the wife, and what stands on her sides. */
const FEASTS: Readonly<
	Record<
		string,
		readonly [Garden["scene"]["sky"], ...beside: ((pen: Pen) => void)[]]
	>
> = {
	wedding: ["dusk", heap("peach"), drawGroom],
	pregnancy: ["dawn", heap("lotus"), heap("lotus")],
	birth: ["day", drawCradle, heap("peach")],
};

const feast: Painter = (path, scale) => {
	// The first value is the sky and the rest are drawn beside the wife. An unknown name would
	// give a day scene with nobody in it.
	const [sky, ...beside] = FEASTS[fileOf(path)] ?? ["day"];
	const canvas = paintGarden(
		{
			scene: { sky, ground: "grass", landmark: "hills", sunAt: 0.31 },
			season: "spring",
			halls: [
				[280, 430, { ...house, tiles: "gold" }],
				[1050, 430, { ...house, tiles: "gold" }],
			],
			trees: [
				[170, 620, 230, "blossom"],
				[1170, 620, 230, "blossom"],
			],
		},
		path,
		scale,
	);
	return picture(1334, 750, scale, (pen, width, height) => {
		pen.drawImage(canvas, 0, 0, width, height);
		const rope = points("-20,30 220,84 667,112 1114,84 1354,30");
		stroke(pen, rope, [4, 4, 4], cloth.cinnabar[1]);
		// Clear of the heads, like the sun.
		for (const [x, y] of [
			[144, 121],
			[284, 148],
			[1050, 148],
			[1190, 121],
		] as const)
			drawThing(
				pen,
				{ glyph: "asian-lantern", material: "cinnabar" },
				x,
				y,
				104,
			);
		for (const [i, draw] of beside.entries()) {
			pen.save();
			// The first group stands at x 380, the second at 954. Restoring after each is needed
			// because the groom moves and scales the pen without undoing it.
			pen.translate(380 + 574 * i, 568);
			draw(pen);
			pen.restore();
		}
	});
};

const COATS = ["#8a4f2c", "#e4dccb", "#3d3230"];

/** How far the head is lowered, from 0 to 1, through each movement. */
const BOWS: Readonly<Record<string, (part: number) => number>> = {
	// Grazing: the head makes two small nods between 0.88 and 1, and ends where it began, so the
	// movement can repeat.
	cc: (part) => 0.94 + 0.06 * Math.cos(part * 4 * Math.PI),
	// Raises the head from fully lowered to upright, the reverse of "dt".
	tt: (part) => 1 - part,
	dj: (part) => 0.04 * Math.sin(part * 2 * Math.PI),
	sw: () => 0,
	dt: (part) => part,
};

const grazingHorse: Painter = (path, scale) =>
	frameSheet(
		{
			path,
			scale,
			width: 150,
			height: 110,
			x: 70,
			y: 100,
			movements: { cc: 8, tt: 5, dj: 8, sw: 6, dt: 5 },
		},
		(pen, { movement, last }) => {
			traceOval(pen, 2, 0, 46, 7);
			filled(pen, fade(figureInk, 0.22));
			// The last digit of the path picks the coat, counted from 1, and one past the list
			// gives the first brown. The tail moves in "sw" alone, out and back along half a sine
			// wave.
			drawHorse(
				pen,
				COATS[Number(path.at(-1)) - 1] ?? "#8a4f2c",
				cloth.cinnabar,
				0,
				0,
				{
					bow: BOWS[movement]?.(last) ?? 0,
					swish: movement === "sw" ? Math.sin(last * Math.PI) : 0,
				},
			);
		},
	);

/** A beauty from the waist up, on nothing; as large as the figures of the terrace are shown. */
const beauty: Painter = (path, scale) =>
	picture(480, 640, scale, (pen, width, height) => {
		const { seed, traits } = personOf(path);
		// Sets the person's height 212 on the lower edge of the picture, so whatever lies below it
		// is cut off.
		pen.translate(width / 2, height);
		pen.scale(1.79, 1.79);
		pen.translate(0, -212);
		drawPerson(pen, traits, seed);
	});

export const rules: readonly PictureRule[] = [
	[
		/^images\/modules\/mansion\/estate$/,
		(path, scale) => paintGarden(ESTATE, path, scale),
	],
	[/^images\/modules\/mansion\/(wedding|pregnancy|birth)$/, feast],
	[/^anim\/module\/mansion\/xtmj\d$/, grazingHorse],
	[/^images\/beauty\//, beauty],
];
