/*
 * Draws the pictures of several daily activities, from tall scroll scenes and glazed jars to an
 * altar and a boat of straw men. The exported rules pair a path pattern with a painter, which
 * takes the path and a scale. Several painters read a number at the end of the path to choose a
 * glaze, a sky or a sign, and fall back to a default when it is unknown. Tables of names are
 * turned into rules once, at load, while drawing waits until a painter is called. Later strokes
 * cover earlier ones, so the order of calls is the order of depth.
 */
import { drawFlag } from "../army/flag";
import {
	downward,
	fade,
	filled,
	inked,
	outward,
	type Pen,
	picture,
	points,
	stroke,
	trace,
	traceCircle,
	traceOval,
	traceSoft,
} from "../brush";
import { drawGlyph } from "../glyph";
import { drawWheel, glow } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import {
	bronze,
	cloth,
	figureInk,
	lacquer,
	material,
	warmLight,
} from "../palette";
import { drawFarCity } from "../places/buildings/farBuildings";
import type { Scene } from "../places/maps/landscape";
import { beam, outdoors } from "../places/maps/outdoors";
import { drawBoat } from "../places/nature/boat";
import { drawPortrait } from "../portrait/portrait";
import { drawPlain, type PlainSign } from "../treasures/treasure";

/**
 * The greedy pattern cuts up to the last slash or underscore: "ui/jars/jar_2" gives "2". A path
 * with neither comes back whole.
 */
const lastWord = (path: string) => path.replace(/.*[/_]/, "");

/** A hero from the chest up, his head's middle at this height. */
const hero =
	(name: string, y = 262, size = 0.98) =>
	(pen: Pen) =>
		drawPortrait(pen, `images/general/${name}`, 87, y, size);

/**
 * Here y is the ground, not the middle of the sign. The flat shadow is centred on y and painted
 * first, and the sign is placed 0.46 of its size higher: size 216 at y 396 puts it at about 297.
 */
function drawOnGround(
	pen: Pen,
	sign: PlainSign,
	x: number,
	y: number,
	size: number,
) {
	traceOval(pen, x, y, size * 0.46, size * 0.09);
	filled(pen, fade(lacquer.shade, 0.35));
	drawPlain(pen, sign, x, y - size * 0.46, size);
}

/** The hanging scrolls of the daily hub: where each plays, and who or what awaits the player there. */
const ENTRIES: Readonly<
	Record<string, readonly [scene: Scene, subject: (pen: Pen) => void]>
> = {
	challenge: [
		{ sky: "day", ground: "sand", landmark: "camp" },
		hero("zhangfei"),
	],
	boss: [{ sky: "dusk", ground: "earth", landmark: "pass" }, hero("lvbu", 272)],
	ancient: [
		{ sky: "night", ground: "sand" },
		(pen) => {
			drawFarCity(pen, 2, 322, 170);
			for (const x of [26, 148])
				drawOnGround(pen, ["ding", "bronze"], x, 392, 46);
			// The glow comes last so that its light also falls on the city and the vessels.
			glow(pen, 87, 300, 60, warmLight, 0.7);
		},
	],
	elite: [
		{ sky: "dawn", ground: "grass", landmark: "forest" },
		hero("zhaoyun", 268),
	],
	tournament: [
		{ sky: "dusk", ground: "grass", landmark: "camp" },
		hero("caocao"),
	],
	holy: [
		{ sky: "snow", ground: "snow", landmark: "hills" },
		(pen) => drawOnGround(pen, ["pagoda", "jade"], 87, 396, 216),
	],
	jars: [
		{ sky: "day", ground: "grass", landmark: "city" },
		(pen) => {
			// The wooden jar is nearest, so it is largest, lowest and last in the list, and
			// overlaps the two behind it.
			for (const [made, x, y, size] of [
				["azure", 46, 344, 74],
				["jade", 130, 350, 82],
				["wood", 84, 408, 118],
			] as const)
				drawOnGround(pen, ["covered-jar", made], x, y, size);
		},
	],
};

const entry = ([scene, subject]: readonly [Scene, (pen: Pen) => void]) =>
	outdoors([174, 634], 330, scene, (pen) => {
		subject(pen);
		// This darkness lies over the subject too, so it must follow it. It grows from nothing at
		// 340 to nearly opaque at 466: at the jar's ground line of 408 it is about half strong.
		// The rectangle runs on to the lower edge, 340 + 294 = 634.
		pen.fillStyle = downward(pen, 340, 466, [
			fade(lacquer.shade, 0),
			fade(lacquer.shade, 0.97),
		]);
		pen.fillRect(0, 340, 174, 294);
	});

/**
 * The number at the end of the path is an index into this list, so its order matters: jar_2 and
 * shards_2 are both azure. A number past the end, such as 7, gives wood.
 */
const GLAZES = [material.wood, material.jade, material.azure, material.gilt];
const glazeOf = (path: string) =>
	GLAZES[Number(lastWord(path))] ?? material.wood;

const jar: Painter = (path, scale) =>
	picture(128, 128, scale, (pen) => {
		const glaze = glazeOf(path);
		traceSoft(
			pen,
			points("44,26 84,26 118,50 112,92 88,126 40,126 16,92 10,50"),
		);
		inked(pen, outward(pen, 46, 54, 84, glaze), 2.5, figureInk);
		traceSoft(pen, points("40,8 88,8 86,22 100,40 64,34 28,40 42,22"));
		inked(pen, downward(pen, 8, 40, material.cinnabar.slice(1)), 2, figureInk);
		trace(pen, points("64,52 88,78 64,104 40,78"));
		inked(pen, "#b53424", 1.5, figureInk);
		drawGlyph(pen, "coin", 64, 78, 24, material.gilt);
	});

const shards: Painter = (path, scale) =>
	picture(128, 128, scale, (pen) => {
		// Each piece gets its own outline but the same gradient from 86 to 124, so the heap is
		// shaded as one.
		for (const shape of [
			"28,92 42,102 52,86 66,104 80,90 98,98 86,124 42,124",
			"4,122 14,106 30,124",
			"98,124 112,108 124,122",
		]) {
			trace(pen, points(shape));
			inked(pen, downward(pen, 86, 124, glazeOf(path).slice(1)), 2, figureInk);
		}
	});

const SKIES = ["day", "dawn", "dusk", "night"] as const;

/** Four shelves in front of the city. */
const shelves: Painter = (path, scale) => {
	const sky = SKIES[Number(lastWord(path))] ?? "day";
	// The sky depends on the path, so the painter is built here for each request and called at
	// once, unlike those built once at load.
	return outdoors(
		[694, 654],
		400,
		{ sky, ground: "earth", landmark: "city" },
		(pen) => {
			// Dims the whole city before the beams are drawn, which keeps the shelves themselves
			// bright.
			pen.fillStyle = fade(lacquer.shade, 0.5);
			pen.fillRect(0, 0, 694, 654);
			for (const x of [6, 670]) beam(pen, x, -4, 18, 662);
			// Gives y 144, 300, 456 and 612, hence four shelves. The beams start at -4 and end
			// past 694, so their ends stay out of sight.
			for (let y = 144; y < 654; y += 156) beam(pen, -4, y, 702, 16);
		},
	)(path, scale);
};

const matrixBoard: Painter = (_path, scale) =>
	picture(540, 540, scale, (pen) => {
		drawWheel(pen, 270, 8);
		traceCircle(pen, 270, 270, 84);
		inked(pen, lacquer.shade, 2, bronze.gilt);
	});

/** Dark, half lit and lit: how many of a sector's two cells are drawn. */
const sectorMark: Painter = (path, scale) =>
	picture(68, 68, scale, (pen) => {
		traceCircle(pen, 34, 34, 31);
		inked(pen, lacquer.shade, 2, bronze.normal);
		const halves = Number(lastWord(path));
		// Zero, or a path without a number, leaves just the dark disc.
		if (!halves) return;
		pen.beginPath();
		// The arc starts at the right and runs clockwise by half a turn for each cell: 1 fills the
		// lower half and 2 the full circle.
		pen.arc(34, 34, 31, 0, halves * Math.PI);
		inked(pen, downward(pen, 3, 65, material.gilt.slice(1)), 2, bronze.gilt);
	});

/** All animals look to the right. */
const ANIMALS: Readonly<Record<string, readonly [PlainSign, size: number]>> = {
	hare: [["rabbit", "silk"], 84],
	pheasant: [["rooster", "cinnabar"], 88],
	roe: [["roe", "wood"], 104],
	deer: [["deer", "straw"], 118],
	boar: [["boar", "wood"], 112],
	wolf: [["wolf", "steel"], 116],
	bear: [["polar-bear", "bronze"], 122],
	tiger: [["feline", "cinnabar"], 122],
};

const animal =
	([sign, size]: readonly [PlainSign, number]): Painter =>
	(_path, scale) =>
		picture(128, 128, scale, (pen) => drawOnGround(pen, sign, 64, 117, size));

/** Bow and arrow point up. */
const bow: Painter = (_path, scale) =>
	picture(120, 120, scale, (pen) => {
		// The string is painted first, so the bow covers its ends and the arrow its middle, where
		// it is drawn back to its lowest point.
		trace(pen, points("6,66 60,96 114,66 60,94"));
		inked(pen, material.silk[0], 1, figureInk);
		traceSoft(pen, points("2,70 22,34 60,26 98,34 118,70 96,46 60,40 24,46"));
		inked(pen, downward(pen, 26, 70, material.cinnabar.slice(1)), 2, figureInk);
		// The arrow's axis is at x 10, so moving by 50 sets it at 60, the middle of the picture.
		pen.translate(50, 6);
		drawArrow(pen);
	});

/**
 * Fills a space of about 20 by 90 with its tip up at 10,1. The bow, the straw boat and the picture
 * of a single arrow share it, so callers move, turn and shrink the pen rather than change these
 * points. The shaft comes first, under head and feathers.
 */
function drawArrow(pen: Pen) {
	for (const [shape, colour] of [
		["8,14 12,14 12,86 8,86", material.wood[1]],
		["10,1 16,18 4,18", material.steel[1]],
		["10,64 18,74 18,88 10,80 2,88 2,74", material.silk[0]],
	] as const) {
		trace(pen, points(shape));
		inked(pen, colour, 1.2, figureInk);
	}
}

/**
 * Makes a painter for a square picture with one sign in it. The factor 0.88 leaves a margin around
 * it: in a picture of 76 the sign is about 67 wide.
 */
const sign =
	(look: PlainSign, size: number): Painter =>
	(_path, scale) =>
		picture(size, size, scale, (pen) =>
			drawPlain(pen, look, size / 2, size / 2 - 1, size * 0.88),
		);

const STRAW_MAN = {
	arms: "-15,-3 -14,3 14,3 15,-3",
	coat: "-4,-7 4,-7 6,0 4,9 11,24 6,21 3,25 0,21 -4,25 -6,21 -11,24 -4,9 -6,0",
	hat: "0,-27 12,-14 -12,-14",
} as const;

/** Bundles of straw tied to a cross, under a hat; they take the arrows for soldiers. */
function drawStrawMan(pen: Pen, x: number) {
	// One gradient spans the man from hat (-27) to hem (25), so all parts share their light. It
	// may be made before the pen moves, because a canvas applies the transform in force when it
	// fills.
	const fill = downward(pen, -27, 25, material.straw);
	const part = (outline: string) => {
		trace(pen, points(outline));
		inked(pen, fill, 1.4, figureInk);
	};
	pen.save();
	pen.translate(x, 112);
	part(STRAW_MAN.arms);
	part(STRAW_MAN.coat);
	traceCircle(pen, 0, -11, 6);
	inked(pen, fill, 1.4, figureInk);
	part(STRAW_MAN.hat);
	// Red ties at the waist, the neck and both wrists. They lie over the straw and so come after
	// it.
	for (const [from, to] of [
		["-5,9", "5,9"],
		["-4,-5", "4,-5"],
		["-10,-3", "-10,3"],
		["10,-3", "10,3"],
	] as const)
		stroke(pen, points(`${from} ${to}`), [1.8, 2.2, 1.8], "#a5351f", 2);
	pen.restore();
}

/** The straw boat: empty with "_1" at the end of its name, else full of arrows. Red sails from level 6 on. */
const strawBoat: Painter = (path, scale) =>
	picture(230, 170, scale, (pen) => {
		// The last word of the path would not do here, as a trailing "_1" is a mark and not the
		// level. "boat_6_1" gives level 6 and empty, "boat_1" gives level 1 and full. Without a
		// match the level becomes NaN, which is not above 5, so the sail is silk.
		const [, level, isEmpty] = /boat_(\d+)(_1)?$/.exec(path) ?? [];
		drawBoat(pen, 115, 146, {
			size: 1.2,
			sail: Number(level) > 5 ? "red" : "silk",
		});
		// Six men, from x 56 to 176. They follow the boat so that they stand in front of it.
		for (let x = 56; x <= 176; x += 24) {
			drawStrawMan(pen, x);
			if (isEmpty) continue;
			pen.save();
			pen.translate(x + 4, 120);
			// Half a turn points the arrow down, with its tip near the man and its feathers in the
			// air. The rest fans the arrows out from the middle: at x 56 it is -60 / 110, about 31
			// degrees, and the feathers lean left; at 176 they lean right.
			pen.rotate(Math.PI + (x - 116) / 110);
			pen.scale(0.55, 0.55);
			drawArrow(pen);
			pen.restore();
		}
	});

/** A boat's track on the water. */
const ripple: Painter = (_path, scale) =>
	picture(34, 16, scale, (pen) =>
		stroke(pen, points("3,11 17,4 31,11"), [1, 3.4, 1], "#ffffff", 6),
	);

/** One step of a platform: its top, and the joints of its stones. */
function drawTier(pen: Pen, x: number, y: number, half: number) {
	// The top is a band 9 high, 16 narrower on each side at the back to look like a surface seen
	// from above. The wall below it is 24 high, so a step takes 33 in all.
	const wall = y + 9;
	trace(pen, [
		[x - half + 16, y],
		[x + half - 16, y],
		[x + half, wall],
		[x - half, wall],
	]);
	inked(pen, "#f0e6cc", 1.6, figureInk);
	pen.beginPath();
	pen.rect(x - half, wall, 2 * half, 24);
	inked(
		pen,
		downward(pen, wall, wall + 24, ["#cdbb94", "#9a8763"]),
		2,
		figureInk,
	);
	pen.lineWidth = 1;
	pen.strokeStyle = fade(figureInk, 0.5);
	// Two rows of stones, each 12 high, with the second moved by half a stone so that joints never
	// meet. For x 527 and half 100 the upper row has joints at 447, 487 and on to 607, the lower
	// at 467 to 587. The limit of 8 avoids a sliver of stone at the right end.
	for (const [row, shift] of [0, 20].entries())
		for (let joint = x - half + 20 + shift; joint < x + half - 8; joint += 40) {
			pen.beginPath();
			pen.moveTo(joint, wall + 12 * row);
			pen.lineTo(joint, wall + 12 * row + 12);
			pen.stroke();
		}
	pen.beginPath();
	pen.moveTo(x - half, wall + 12);
	pen.lineTo(x + half, wall + 12);
	pen.stroke();
}

const altar = outdoors(
	[1054, 294],
	190,
	{ sky: "dusk", ground: "earth", landmark: "hills" },
	(pen) => {
		glow(pen, 527, 130, 150, warmLight, 0.8);
		for (const [x, letter] of [
			[290, "祭"],
			[380, "天"],
			[674, "大"],
			[764, "典"],
		] as const)
			drawFlag(pen, x - 20, 272, 128, cloth.cinnabar, { letter });
		// Steps are 29 apart but 33 high, so each lower one, painted later, covers the last 4 of
		// the wall above and no gap shows. Drawing them in reverse would put walls over the
		// surfaces in front.
		for (const [step, half] of [100, 155, 210].entries())
			drawTier(pen, 527, 206 + 29 * step, half);
		// The flame goes before the vessel, whose rim then hides its foot.
		drawPlain(pen, ["flame", "cinnabar"], 527, 62, 84);
		drawPlain(pen, ["ding", "bronze"], 527, 146, 150);
	},
);

/** The assistant's chores, by their type. */
const CHORES: Readonly<Record<string, PlainSign>> = {
	0: ["coin", "gilt"],
	1: ["wheat", "straw"],
	4: ["asian-lantern", "cinnabar"],
	5: ["rolled-cloth", "silk"],
	6: ["sailboat", "wood"],
	7: ["ingot", "gilt"],
	8: ["pocket-bow", "wood"],
	10: ["covered-jar", "bronze"],
	18: ["anvil", "steel"],
	19: ["hall", "gilt"],
	21: ["stamper", "jade"],
	22: ["crossed-swords", "steel"],
	23: ["pagoda", "cinnabar"],
	26: ["conversation", "silk"],
	27: ["swap-bag", "gilt"],
	28: ["helm", "steel"],
	29: ["crossed-swords", "steel"],
	30: ["treasure-map", "silk"],
	31: ["lotus", "plum"],
	32: ["tiger-head", "cinnabar"],
	33: ["podium", "gilt"],
	34: ["slips", "wood"],
	36: ["open-gate", "bronze"],
};

/**
 * The sign is looked up by the number after the last underscore. A type that the table lacks gets
 * a gilt present, so a new chore still has a picture.
 */
const chore: Painter = (path, scale) =>
	sign(CHORES[lastWord(path)] ?? ["present", "gilt"], 64)(path, scale);

/**
 * Names from the two tables go into their patterns unescaped, so a key must be free of signs with
 * a meaning in regular expressions. A new entry there gets its rule by itself.
 */
export const rules: readonly PictureRule[] = [
	...Object.entries(ENTRIES).map(
		([name, look]): PictureRule => [
			new RegExp(`^ui/daily/${name}$`),
			entry(look),
		],
	),
	[/^ui\/jars\/jar_\d$/, jar],
	[/^ui\/jars\/shards_\d$/, shards],
	[/^ui\/jars\/board_\d$/, shelves],
	[/^ui\/eight_matrix\/board$/, matrixBoard],
	[/^ui\/eight_matrix\/sector_\d$/, sectorMark],
	...Object.entries(ANIMALS).map(
		([name, look]): PictureRule => [
			new RegExp(`^images/hunting/${name}$`),
			animal(look),
		],
	),
	[
		/^ui\/hunting\/field$/,
		outdoors([1304, 524], 200, {
			sky: "dawn",
			ground: "grass",
			landmark: "forest",
		}),
	],
	[/^ui\/hunting\/bow$/, bow],
	[/^ui\/hunting\/arrow$/, (_path, scale) => picture(20, 90, scale, drawArrow)],
	[/^ui\/daily\/chest_shut$/, sign(["locked-chest", "wood"], 76)],
	[/^ui\/daily\/chest_due$/, sign(["locked-chest", "gilt"], 76)],
	[/^ui\/daily\/chest_open$/, sign(["open-treasure-chest", "bronze"], 76)],
	[/^images\/item\/hyd$/, sign(["sundial", "gilt"], 96)],
	[
		/^ui\/daily\/morning$/,
		outdoors([280, 254], 160, {
			sky: "dawn",
			ground: "grass",
			landmark: "city",
		}),
	],
	[
		/^ui\/daily\/river$/,
		outdoors([1054, 354], 130, {
			sky: "night",
			ground: "water",
		}),
	],
	[/^ui\/assistant\/chore_\d+$/, chore],
	[/^ui\/daily\/ripple$/, ripple],
	[/^ui\/daily\/altar$/, altar],
	[/^images\/borrowarrow\/ship\//, strawBoat],
];
