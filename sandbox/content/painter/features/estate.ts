import {
	downward,
	fade,
	inked,
	picture,
	points,
	stroke,
	traceSoft,
} from "../brush";
import { drawGlyph } from "../glyph";
import { glow } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import { figureInk, material } from "../palette";
import { Landscape } from "../places/maps/landscape";
import { beam, framed, outdoors, WOOD } from "../places/maps/outdoors";
import { drawBoat } from "../places/nature/boat";
import { drawMountain } from "../places/nature/mountain";

/** Faint mountains behind a list. */
const study = framed([884, 596], (pen, dice) => {
	for (const [x, width, height] of [
		[130, 520, 300],
		[720, 600, 360],
		[420, 460, 210],
	] as const)
		drawMountain(pen, x, 610, width, height, dice.next(), { gold: 0.5 });
	pen.globalCompositeOperation = "source-atop";
	pen.fillStyle = fade("#2b1d17", 0.8);
	pen.fillRect(0, 0, 884, 596);
});

const pasture = outdoors(
	[854, 654],
	300,
	{ sky: "day", ground: "grass", landmark: "forest" },
	(pen) => {
		for (const y of [336, 364]) beam(pen, -4, y, 862, 9);
		for (let x = 24; x < 854; x += 100) beam(pen, x, 320, 13, 76);
	},
);

const harbour = outdoors(
	[1304, 374],
	170,
	{ sky: "dawn", ground: "water" },
	(pen) => {
		drawBoat(pen, 1010, 196, { size: 0.4, mirrored: true });
		drawBoat(pen, 1150, 210, { size: 0.5, sail: "red" });
		for (let x = 20; x < 500; x += 92) beam(pen, x, 300, 14, 66);
		beam(pen, -4, 306, 504, 18);
		drawGlyph(pen, "covered-jar", 452, 286, 46, material.wood, { outline: 2 });
		drawGlyph(pen, "swap-bag", 402, 286, 46, material.straw, { outline: 2 });
	},
);

/** A hall that is open to the evening, with lanterns under its beam. */
const tavern = framed([1304, 494], (pen, dice) => {
	new Landscape(
		pen,
		dice,
		{ sky: "dusk", ground: "earth", landmark: "city" },
		{ width: 1304, height: 494, horizon: 270 },
	).draw();
	pen.fillStyle = downward(pen, 360, 494, ["#5a3520", "#2c1a12"]);
	pen.fillRect(0, 360, 1304, 134);
	for (let x = 0; x < 1304; x += 31) beam(pen, x, 300, 7, 60);
	for (const y of [292, 352]) beam(pen, -4, y, 1312, 12);
	for (let x = 0; x <= 1304; x += 326) {
		pen.beginPath();
		pen.rect(x - 15, 0, 30, 376);
		inked(pen, downward(pen, 0, 376, ["#7c2018", "#b53424"]), 2, figureInk);
	}
	beam(pen, -4, -4, 1312, 30);
	for (const x of [410, 894]) {
		glow(pen, x, 54, 70, "#ffd98a", 0.7);
		drawGlyph(pen, "asian-lantern", x, 54, 62, material.cinnabar, {
			outline: 2,
		});
	}
});

/** A large junk without its sails, which are pictures of their own. */
const hull: Painter = (_path, scale) =>
	picture(340, 110, scale, (pen) => {
		pen.translate(170, 70);
		pen.scale(2, 2);
		beam(pen, -62, -28, 30, 20);
		traceSoft(
			pen,
			points("-78,-22 -62,4 -36,14 36,14 62,4 80,-24 56,-12 0,-8 -54,-12"),
		);
		inked(pen, downward(pen, -20, 14, WOOD), 1.4, figureInk);
		stroke(pen, points("-68,-9 0,1 70,-12"), [1.5, 2.4, 1.5], "#e2b962", 6);
	});

const ship =
	(sail: "silk" | "red"): Painter =>
	(_path, scale) =>
		picture(120, 100, scale, (pen) =>
			drawBoat(pen, 58, 86, { size: 0.7, sail }),
		);

const folder = (name: string) => new RegExp(`^images/modules/estate/${name}$`);

export const rules: readonly PictureRule[] = [
	[folder("study"), study],
	[folder("pasture"), pasture],
	[folder("harbour"), harbour],
	[folder("tavern"), tavern],
	[folder("hull"), hull],
	[folder("ship"), ship("silk")],
	[folder("own_ship"), ship("red")],
	[
		folder("channel"),
		outdoors([954, 476], 90, {
			sky: "day",
			ground: "water",
		}),
	],
	[
		folder("drill_ground"),
		outdoors([464, 596], 250, {
			sky: "dawn",
			ground: "sand",
			landmark: "camp",
		}),
	],
];
