import weapons from "../../tables/ExclusiveWeapon.json";
import { fade, picture, traceNotched } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { paintThing } from "../things";

const LARGE = 3;
const QUARTER = 150;

/** The weapon whose id the folder names, large; a drawing for any other id. */
const weapon: Painter = (path, scale) => {
	const id = Number(/sb(\d+)/i.exec(path)?.[1]);
	const row = Object.values(weapons.ExclusiveWeapon).find(
		({ ident }) => ident === id,
	);
	return paintThing(
		row?.icon.replace(".png", "") ?? "common_drawing",
		LARGE * scale,
	);
};

/** Hides a quarter of the weapon whose piece is missing. */
const veil: Painter = (_, scale) =>
	picture(QUARTER, QUARTER, scale, (pen) => {
		traceNotched(pen, 2, 2, QUARTER - 4, QUARTER - 4, 8);
		pen.fillStyle = fade("#150c09", 0.78);
		pen.fill();
		pen.setLineDash([6, 5]);
		pen.strokeStyle = "#9a7440";
		pen.stroke();
	});

/** A military book, large; these pictures count from 0. */
const book: Painter = (path, scale) =>
	paintThing(`book_${Number(path.split("_").at(-1)) + 1}`, LARGE * scale);

export const rules: readonly PictureRule[] = [
	[/militarybook\/ui_d_1046_\d+$/, book],
	[/^images\/exweapon\/sb\d+\/0$/i, weapon],
	[/^images\/exweapon\/sb\d+\/[1-4]$/i, veil],
];
