/*
 * Checks that a skin differs from the plain look in shape and not merely in colour. Each skin from
 * the tables is paired with its plain counterpart, both are drawn small on a canvas, and their
 * covered pixels are compared. Generals and soldiers differ only in how they are paired and drawn.
 */
import { createCanvas } from "@napi-rs/canvas";
import { expect, test } from "vitest";
import { drawTroop } from "./painter/army/armyPictures";
import { troopOf } from "./painter/army/troops";
import type { Pen } from "./painter/brush";
import { personOf } from "./painter/portrait/people";
import { drawPerson } from "./painter/portrait/portrait";
import skins from "./tables/GeneralSkin.json";
import soldiers from "./tables/Soldier.json";

const SIZE = 60;

/** What a figure covers, whatever its colours. */
function outline(draw: (pen: Pen) => void): boolean[] {
	const pen = createCanvas(SIZE, SIZE).getContext("2d");
	pen.translate(SIZE / 2, SIZE / 2);
	draw(pen);
	const { data } = pen.getImageData(0, 0, SIZE, SIZE);
	// Every fourth byte is a pixel's opacity; above 99 of 255 it counts as covered, so faint edges
	// are left out.
	return Array.from(
		{ length: SIZE ** 2 },
		(_, i) => (data[i * 4 + 3] ?? 0) > 99,
	);
}

const personIn = (path: string) =>
	outline((pen) => {
		const { seed, traits } = personOf(path.toLowerCase());
		pen.scale(0.3, 0.3);
		drawPerson(pen, traits, seed);
	});

const troopIn = (file: string) =>
	outline((pen) => {
		// Moved before scaling, so the shift is a full 20 pixels and not 0.36 of that.
		pen.translate(0, SIZE / 3);
		pen.scale(0.36, 0.36);
		drawTroop(pen, troopOf(file), "idle", 0.2);
	});

const plain = new Map(
	Object.values(skins.GeneralSkin)
		.filter(({ skinType }) => skinType === 1)
		.map(({ generalId, iconFile }) => [generalId, iconFile]),
);
const fileOf = new Map(
	Object.values(soldiers.Soldier).map(({ ident, file }) => [ident, file]),
);

test.each([
	[
		"generals",
		personIn,
		Object.values(skins.GeneralSkin)
			.filter(({ skinType }) => skinType === 2)
			.map(({ generalId, iconFile }) => [iconFile, plain.get(generalId)]),
	],
	[
		"soldiers",
		troopIn,
		Object.values(soldiers.Soldier)
			.filter(({ isSkin }) => isSkin)
			.map(({ file, connectSoldier }) => [file, fileOf.get(connectSoldier)]),
	],
] as const)(
	"new clothes of %s change the outline, not only the colours",
	(_, draw, pairs) => {
		const alike = pairs.flatMap(([skin = "", own = ""]) => {
			const [one, other] = [draw(skin), draw(own)];
			// Counts pixels that only one of the two covers, in either direction. If the plain
			// figure covers 1000, a skin with 119 such pixels is reported and one with 120 passes.
			const apart = one.filter((covered, i) => covered !== other[i]).length;
			return apart < 0.12 * other.filter(Boolean).length ? [skin] : [];
		});
		expect(alike).toEqual([]);
	},
);
