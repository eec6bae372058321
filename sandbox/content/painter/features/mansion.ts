import { type Pen, picture, points, stroke } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { cloth } from "../palette";
import { drawHorse } from "../places/army/horse";
import { lantern, stoneLantern } from "../places/buildings/streetThings";
import { frameSheet } from "../places/frames";
import { type Garden, paintGarden } from "../places/maps/gardens";
import { personOf } from "../portrait/people";
import { drawPerson } from "../portrait/portrait";
import { darkWood, form, gold, redSilk } from "../treasures/form";
import { drawThing } from "../treasures/treasure";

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
		[560, 440, lantern],
		[775, 440, lantern],
		[880, 690, stoneLantern],
	],
};

/** A hall in festive light, behind the wife. */
const FEASTS: Readonly<
	Record<string, readonly [Garden["scene"]["sky"], gift?: string]>
> = {
	wedding: ["dusk"],
	pregnancy: ["dawn", "lotus"],
	birth: ["day", "peach"],
};

/** Gifts for a feast, heaped on a low table. */
function drawTable(pen: Pen, x: number, y: number, gift: string) {
	pen.save();
	pen.translate(x, y);
	for (const leg of [-66, 56]) form(pen, `M${leg},0 h10 v46 h-10Z`, darkWood);
	form(pen, "M-82,-6 L82,-6 L88,8 L-88,8Z", redSilk);
	form(pen, "M-56,-12 H56 L44,-2 H-44Z", gold);
	for (const [u, v] of [
		[-30, -34],
		[30, -34],
		[0, -34],
		[-15, -68],
		[15, -68],
	] as const)
		drawThing(pen, { glyph: gift, material: "cinnabar" }, u, v, 50);
	pen.restore();
}

const feast: Painter = (path, scale) => {
	const [sky, gift] = FEASTS[path.split("/").at(-1) ?? ""] ?? ["day"];
	const canvas = paintGarden(
		{
			scene: { sky, ground: "grass", landmark: "hills" },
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
		for (const [x, y] of [
			[110, 112],
			[270, 146],
			[440, 162],
			[894, 162],
			[1064, 146],
			[1224, 112],
		] as const)
			drawThing(
				pen,
				{ glyph: "asian-lantern", material: "cinnabar" },
				x,
				y,
				104,
			);
		if (gift) for (const x of [400, 934]) drawTable(pen, x, 600, gift);
	});
};

const COATS = ["#8a4f2c", "#e4dccb", "#3d3230"];

/** How far the head is lowered, from 0 to 1, through each movement. */
const BOWS: Readonly<Record<string, (part: number) => number>> = {
	cc: (part) => 0.94 + 0.06 * Math.cos(part * 4 * Math.PI),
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
		(pen, { movement, last }) =>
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
			),
	);

/** A beauty from the waist up, on nothing; as large as the figures of the terrace are shown. */
const beauty: Painter = (path, scale) =>
	picture(480, 640, scale, (pen, width, height) => {
		const { seed, traits } = personOf(path);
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
