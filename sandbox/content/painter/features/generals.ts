import { drawFlag } from "../army/flag";
import type { Dye } from "../army/troop";
import { Dice, downward, fade, type Pen, picture, traceCircle } from "../brush";
import { tallyName } from "../names";
import type { Painter, PictureRule } from "../painters";
import { cloth } from "../palette";
import { drawFarCity, drawFarWall } from "../places/buildings/farBuildings";
import { drawBoat } from "../places/nature/boat";
import { drawCrane } from "../places/nature/crane";
import { drawMountain } from "../places/nature/mountain";
import { drawTree } from "../places/nature/trees";
import { drawPortrait, paintBeast } from "../portrait/portrait";
import { paintSign } from "../things";
import { drawThing } from "../treasures/treasure";
import { fileOf, signOf } from "../words";

const [WIDTH, HEIGHT] = [312, 416];

/** Top, middle and bottom of the silk, the disc in its sky, and the mist. */
const LIGHTS = {
	silk: ["#e9dab2", "#e3cf9f", "#cdb07a", "#d8503a"],
	morning: ["#c5d3c4", "#e9e0b9", "#b9b184", "#f0ab48"],
	dusk: ["#e4b18f", "#f1d2a0", "#b98a5e", "#cf3f2b"],
	night: ["#52698f", "#9fb3b6", "#6d7f76", "#fffbe8"],
	snow: ["#b9c8cb", "#e8e8de", "#bfc5bb", "#e9a27e"],
} as const;
type Light = keyof typeof LIGHTS;

/** What else is seen behind a general; the ground lies at 300. */
const drawTrees =
	(kind: "pine" | "bamboo" | "blossom" | "willow") =>
	(pen: Pen, dice: Dice) => {
		for (const x of [22, 294])
			drawTree(pen, x, 330, dice.between(130, 190), kind, "spring", x);
	};

const drawRiver = (pen: Pen) => {
	pen.fillStyle = downward(pen, 256, 340, ["#a9cbc3", "#4f8790"]);
	pen.fillRect(0, 256, WIDTH, 100);
	drawBoat(pen, 44, 286, { size: 0.56 });
	drawBoat(pen, 276, 274, { size: 0.46, sail: "red", mirrored: true });
};

const drawBanners = (pen: Pen, dice: Dice) => {
	const dye = dice.pick<Dye>([
		cloth.cinnabar,
		cloth.azure,
		cloth.ochre,
		cloth.plum,
	]);
	for (const [x, size, mirrored] of [
		[10, 176, false],
		[302, 166, true],
	] as const)
		drawFlag(pen, x, 320, size, dye, { letter: "帅", mirrored });
};

const drawCranes = (pen: Pen) => {
	for (const [x, y, size] of [
		[40, 104, 22],
		[84, 66, 17],
		[262, 148, 15],
	] as const)
		drawCrane(pen, x, y, size);
};

/** Its tallest tower stands beside the head, where it is no second hat. */
const drawCity = (pen: Pen) => {
	drawFarCity(pen, 64, 300, WIDTH + 120);
	drawFarWall(pen, -60, 300, 160, 52);
};

const VIEWS = {
	pines: drawTrees("pine"),
	bamboo: drawTrees("bamboo"),
	blossoms: drawTrees("blossom"),
	willows: drawTrees("willow"),
	river: drawRiver,
	banners: drawBanners,
	cranes: drawCranes,
	wall: (pen: Pen) => drawFarWall(pen, -40, 300, WIDTH + 260, 70),
	city: drawCity,
} as const;
type View = keyof typeof VIEWS;

/** Where the deeds happened after which generals' clothes are named. */
const SCENES: Readonly<Record<string, readonly [Light, View]>> = {
	guanyu_skin: ["morning", "river"],
	guanyu_ride: ["dusk", "pines"],
	guanyu_flood: ["snow", "river"],
	guanyu_night: ["night", "bamboo"],
	zhangfei_skin: ["morning", "willows"],
	zhaoyun_skin: ["dusk", "banners"],
	machao_skin: ["snow", "wall"],
	zhugeliang_skin: ["snow", "cranes"],
	zhouyu_skin: ["morning", "blossoms"],
	sunce_skin: ["morning", "city"],
	ganning_skin: ["dusk", "river"],
	zhangliao_skin: ["night", "river"],
	guojia_skin: ["dusk", "blossoms"],
	simayi_skin: ["night", "city"],
	lvbu_skin: ["silk", "banners"],
};

/** They command nobody, so no banners fly behind them. */
const CIVILIANS = /^(guest|lady|people|sage)_/;

/** Mountains under a sun or a moon; no two generals have the same behind them. */
function drawView(
	pen: Pen,
	dice: Dice,
	light: Light,
	view: View | undefined,
	isCivilian: boolean,
) {
	const [top, middle, bottom, disc] = LIGHTS[light];
	pen.fillStyle = downward(pen, 0, HEIGHT, [top, middle, bottom]);
	pen.fillRect(0, 0, WIDTH, HEIGHT);
	const side = dice.pick([-1, 1]);
	pen.fillStyle = fade(disc, 0.85);
	traceCircle(
		pen,
		WIDTH / 2 + side * dice.between(78, 112),
		dice.between(52, 96),
		dice.between(24, 38),
	);
	pen.fill();
	const peaks = dice.pick([2, 3, 4]);
	for (let i = 0; i < peaks; i++)
		drawMountain(
			pen,
			((i + dice.between(0.1, 0.9)) / peaks) * WIDTH,
			dice.between(250, 274),
			dice.between(190, 330),
			dice.between(80, 178),
			dice.next(),
			{ gold: 0.5, snow: light === "snow" },
		);
	pen.fillStyle = downward(pen, 170, 330, [
		fade(middle, 0),
		fade(middle, 0.85),
		fade(middle, 0),
	]);
	pen.fillRect(0, 170, WIDTH, 160);
	const drawn = dice.pick(Object.keys(VIEWS) as [View]);
	const suited = isCivilian && drawn === "banners" ? "bamboo" : drawn;
	VIEWS[view ?? suited](pen, dice);
}

/** A general from the chest up, on silk, before a view of his own; the largest window shows him one and a half times as large. */
const scroll: Painter = (path, scale) =>
	picture(WIDTH, HEIGHT, 1.5 * scale, (pen) => {
		const dice = new Dice(`${path}scroll`);
		const drawn = dice.pick(Object.keys(LIGHTS) as [Light]);
		const [light, view] = SCENES[fileOf(path)] ?? [drawn];
		drawView(pen, dice, light, view, CIVILIANS.test(fileOf(path)));
		const general = path.replace("generalscroll", "general");
		drawPortrait(pen, general, WIDTH / 2, 205, 1.4);
	});

/** One picture for all that grows wild and opens a general's mind: a root, a lotus and a peach. */
const harvest: Painter = (_, scale) =>
	picture(96, 96, scale, (pen) => {
		for (const [glyph, made, x, y, size] of [
			["root-tip", "wood", 56, 30, 56],
			["peach", "cinnabar", 69, 66, 48],
			["lotus", "azure", 32, 64, 58],
		] as const)
			drawThing(pen, { glyph, material: made }, x, y, size);
	});

/** The tally of some troops, with their name on it. */
const tally: Painter = (path, scale) => {
	const file = fileOf(path);
	return paintSign(
		{
			glyph: "tiger-head",
			material: signOf(file)?.material ?? "bronze",
			title: tallyName(file),
		},
		scale,
	);
};

export const rules: readonly PictureRule[] = [
	[/^ui\/general\/d784_14$/, harvest],
	[/^images\/generalscroll\//, scroll],
	[/^images\/medal\/seal_of_\w+$/, tally],
	[
		/^images\/general\/head_blue_phoenix$/,
		paintBeast({ glyph: "eagle-emblem", material: "azure" }, "ochre"),
	],
	[
		/^images\/general\/head_black_leopard$/,
		paintBeast({ glyph: "leopard", material: "ink" }, "malachite"),
	],
	[
		/^images\/general\/head_white_deer$/,
		paintBeast({ glyph: "deer", material: "silk" }, "teal"),
	],
	[
		/^images\/general\/head_grey_wolf$/,
		paintBeast({ glyph: "wolf", material: "steel" }, "plum"),
	],
];
