/*
 * Draws gift chests, a red bag and the panel of an offer. The bag and the panel share a lacquer
 * ground and put their own motif on top, while a chest is chosen by the last part of its path.
 */
import {
	cloudScroll,
	Dice,
	downward,
	fade,
	inked,
	type Pen,
	picture,
	traceCircle,
	traceNotched,
} from "../brush";
import type { Painter, PictureRule } from "../painters";
import { bronze, cinnabar, type Material } from "../palette";
import { drawTreasure } from "../treasures/treasure";

const CHESTS: Readonly<Record<string, readonly [glyph: string, Material]>> = {
	1: ["locked-chest", "wood"],
	2: ["locked-chest", "jade"],
	3: ["locked-chest", "gilt"],
	open: ["open-chest", "wood"],
};

/** Cinnabar lacquer with cloud scrolls in a gilt line. */
function drawRedGround(pen: Pen, width: number, height: number) {
	traceNotched(pen, 2, 2, width - 4, height - 4, 10);
	inked(pen, downward(pen, 0, height, cinnabar.fill), 2.5, bronze.gilt);
	// The notched outline is still the current path, so it serves as the clip for the scrolls.
	// Restoring lifts the clip again; otherwise the caller's motif would be cut too.
	pen.save();
	pen.clip();
	// Seeded by the width, so a picture has the same scrolls each time it is painted.
	const dice = new Dice(width);
	for (let y = 30; y < height; y += 50)
		cloudScroll(
			pen,
			dice.between(0, width),
			y,
			22,
			dice.pick([1, -1]),
			fade(bronze.gilt, 0.2),
			2,
		);
	pen.restore();
}

const chest: Painter = (path, scale) =>
	picture(180, 180, scale, (pen) => {
		const [glyph, made] = CHESTS[path.split("_").at(-1) ?? ""] ?? [
			"locked-chest",
			"wood",
		];
		drawTreasure(pen, { glyph, material: made }, 90, 90, 130);
	});

const redBag: Painter = (_, scale) =>
	picture(200, 300, scale, (pen, width, height) => {
		drawRedGround(pen, width, height);
		pen.beginPath();
		pen.moveTo(3, 76);
		pen.quadraticCurveTo(width / 2, 150, width - 3, 76);
		// A fill without opacity leaves just the gilt line of the flap. Its lowest point is at
		// 113, where the round seal then covers it.
		inked(pen, fade(bronze.gilt, 0), 2.5, bronze.gilt);
		traceCircle(pen, width / 2, 112, 38);
		inked(pen, downward(pen, 74, 150, ["#5a1a12", "#33100b"]), 3, bronze.gilt);
	});

/** The cells beside it show what is in it. */
const offer: Painter = (_, scale) =>
	picture(340, 430, scale, (pen, width, height) => {
		drawRedGround(pen, width, height);
		drawTreasure(pen, { glyph: "present", material: "gilt" }, 170, 200, 260);
	});

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/gifts\/chest_\w+$/, chest],
	[/^images\/modules\/gifts\/red_bag$/, redBag],
	[/^images\/modules\/gifts\/offer$/, offer],
];
