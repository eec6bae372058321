/*
 * Paints the scenes of an estate, such as pasture, harbour and tavern, and the ships that belong
 * to its waters. Landscapes come from shared helpers, and the callbacks here add what stands in
 * front, from far to near. The hull is built by hand from outlines in its own coordinates, with
 * its colours in one table of tones. The exported rules tie each path to a finished painter, and
 * none of the painters here picks its content by the path.
 */
import { downward, fade, picture } from "../brush";
import { glow } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import { Landscape } from "../places/maps/landscape";
import { beam, framed, outdoors, pillar } from "../places/maps/outdoors";
import { drawAfloat, drawBoat } from "../places/nature/boat";
import { form, mark, type Tones } from "../treasures/form";
import { drawThing } from "../treasures/treasure";

const pasture = outdoors(
	[854, 654],
	300,
	{ sky: "day", ground: "grass", landmark: "forest" },
	(pen) => {
		for (const y of [336, 364]) beam(pen, -4, y, 862, 9);
		// Posts follow the rails, so that they stand in front of them.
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
		// The piles begin at 300, above the deck's upper edge at 306. The deck is painted next and
		// crosses them, and the goods come last, to stand on it.
		for (let x = 20; x < 500; x += 92) beam(pen, x, 300, 14, 66);
		beam(pen, -4, 306, 504, 18);
		drawThing(pen, { glyph: "covered-jar", material: "wood" }, 452, 282, 52);
		drawThing(pen, { glyph: "swap-bag", material: "straw" }, 396, 282, 52);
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
	// From here on the hall covers the landscape: floor, then slats, then the two rails over the
	// ends of the slats. The five pillars, 326 apart, follow, and the top beam crosses them.
	pen.fillStyle = downward(pen, 360, 494, ["#5a3520", "#2c1a12"]);
	pen.fillRect(0, 360, 1304, 134);
	for (let x = 0; x < 1304; x += 31) beam(pen, x, 300, 7, 60);
	for (const y of [292, 352]) beam(pen, -4, y, 1312, 12);
	for (let x = 0; x <= 1304; x += 326) pillar(pen, x, 384);
	beam(pen, -4, -4, 1312, 30);
	for (const x of [410, 894]) {
		glow(pen, x, 54, 70, "#ffd98a", 0.7);
		drawThing(pen, { glyph: "asian-lantern", material: "cinnabar" }, x, 58, 74);
	}
});

const HULL =
	"M-82,-24 C-74,-8 -64,6 -40,14 L36,14 C60,8 74,-8 84,-27 C66,-15 34,-9 0,-9 C-30,-9 -60,-12 -82,-24Z";

/** A large junk without its sails, which are pictures of their own. */
const hull: Painter = (_path, scale) =>
	picture(340, 110, scale, (pen) => {
		// From here on the origin is amidships and one unit is two pixels at scale 1. The hull,
		// from -82 to 84, thus fills x 6 to 338 of 340, which leaves hardly any room to widen it.
		pen.translate(170, 72);
		pen.scale(2, 2);
		// Bales and jars amidships, a cabin of mats at the stern
		for (const [x, stuff] of [
			[-14, wares.sack],
			[-2, wares.crate],
			[36, wares.crate],
		] as const)
			form(pen, `M${x},-20 h12 v14 h-12Z`, stuff, { line: 0.8, edge: 1 });
		form(
			pen,
			"M-70,-10 L-69,-25 C-62,-37 -34,-37 -27,-25 L-25,-8Z",
			wares.mat,
			{ line: 1, edge: 1.4 },
			() =>
				mark(pen, "M-60,-36 V-6 M-51,-38 V-6 M-42,-38 V-6 M-34,-36 V-6", 0.8),
		);
		form(pen, "M-54,-8 V-20 C-51,-24 -45,-24 -42,-20 V-8Z", wares.dark, {
			line: 0.8,
			edge: 0,
		});
		// Posts of the railing. Past x 30 they grow by 0.12 a unit, to meet the rail that rises
		// towards the bow: the top is at -16 amidships and at -19.6 for x 60.
		for (let x = -20; x <= 62; x += 8)
			mark(
				pen,
				`M${x},-9 V${-16 - Math.max(0, x - 30) * 0.12}`,
				1.3,
				"#5a2c1c",
			);
		mark(pen, "M-24,-15 C0,-15 40,-16 68,-22", 1.5, "#7c2018");
		// The hull comes after cargo, cabin and posts, since its side has to hide their lower
		// ends.
		drawAfloat(pen, 7, 56, () =>
			form(pen, HULL, wares.crate, { line: 1.4, edge: 2 }, () => {
				mark(
					pen,
					"M-80,-20 C-60,-8 -30,-5 0,-5 C34,-5 66,-11 84,-22",
					5,
					"#a5331f",
				);
				mark(
					pen,
					"M-80,-15 C-58,-3 -30,-1 0,-1 C34,-1 64,-7 82,-17",
					1.2,
					"#e8c06a",
				);
				mark(pen, "M-66,0 C-30,6 36,6 66,-2", 0.7, fade("#24140f", 0.6));
			}),
		);
		// Ships see their way.
		form(pen, "M62,-9 C65,-13 72,-14 74,-11 C72,-6 65,-5 62,-9Z", wares.white, {
			line: 0.9,
			edge: 0,
		});
		mark(pen, "M69,-10 h0.1", 3.2);
	});

const ship =
	(sail: "silk" | "red"): Painter =>
	(_path, scale) =>
		picture(120, 100, scale, (pen) =>
			drawBoat(pen, 58, 86, { size: 0.7, sail }),
		);

/**
 * The hull's painter reads these tones only when it runs, so they may stand below it. Code that
 * runs at load and above this line could not use them.
 */
const wares = {
	sack: ["#f6e6bd", "#d0aa6a", "#8a6a3a"],
	crate: ["#c98f58", "#96592f", "#55301c"],
	mat: ["#f0d89c", "#cba25c", "#8a6432"],
	dark: ["#3a2018", "#2a1610", "#1c0e0a"],
	white: ["#ffffff", "#fff6df", "#d8c9a6"],
} as const satisfies Record<string, Tones>;

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/estate\/pasture$/, pasture],
	[/^images\/modules\/estate\/harbour$/, harbour],
	[/^images\/modules\/estate\/tavern$/, tavern],
	[/^images\/modules\/estate\/hull$/, hull],
	[/^images\/modules\/estate\/ship$/, ship("silk")],
	[/^images\/modules\/estate\/own_ship$/, ship("red")],
	[
		/^images\/modules\/estate\/channel$/,
		outdoors([954, 476], 104, {
			sky: "day",
			ground: "water",
		}),
	],
	[
		/^images\/modules\/estate\/drill_ground$/,
		outdoors([464, 596], 250, {
			sky: "dawn",
			ground: "sand",
			landmark: "camp",
		}),
	],
];
