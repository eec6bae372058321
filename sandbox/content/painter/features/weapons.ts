import weapons from "../../tables/ExclusiveWeapon.json";
import { Dice, fade, type Pen, picture, traceNotched } from "../brush";
import { relic } from "../effects/marks";
import { halfFrame } from "../effects/motion";
import { frameSheet } from "../frameSheet";
import type { Painter, PictureRule } from "../painters";
import { paintSign, paintThing } from "../things";
import { famousLook } from "../treasures/famousWeapons";
import { disc, form, mark, paper, redSilk } from "../treasures/form";
import { drawThing } from "../treasures/treasure";
import { fileOf, type Sign, signOf } from "../words";

const BLADES = ["steel", "azure", "gilt", "plum", "jade"] as const;

/** An exclusive weapon. Of one without a look of its own the name tells the kind, and chance the blade. */
function famousWeapon(name: string): Sign {
	const look = famousLook(name);
	if (look) return look;
	const sign = signOf(name) ?? { glyph: "broadsword", material: "steel" };
	return sign.material === "steel"
		? { ...sign, material: new Dice(name).pick(BLADES) }
		: sign;
}

const FRAMES = 12;

/** It shines in its own light. */
const shiningWeapon: Painter = (path, scale) => {
	const name = fileOf(path).replace(/_shine$/, "");
	const motion = relic(famousWeapon(name), "#ffd66e");
	return frameSheet(
		{
			path,
			scale,
			width: 260,
			height: 260,
			x: 130,
			y: 130,
			movements: { play: FRAMES },
		},
		(pen, { time }) => {
			pen.scale(1.3, 1.3);
			motion(pen, time + halfFrame(FRAMES));
		},
	);
};

const QUARTER = 150;
const SHEET = "M4,3 L97,4 L96,50 L98,96 L50,97 L3,97 L4,48Z";

/** What a plan of a weapon shows, in a box of 100 by 100: no quarter of it is empty. */
function drawPlan(pen: Pen, sign: Sign) {
	pen.lineCap = "round";
	mark(pen, "M50,8 V92 M8,50 H92", 0.6, fade("#2f6f8f", 0.45));
	mark(pen, disc(50, 50, 33), 0.8, fade("#2f6f8f", 0.5));
	drawThing(pen, sign, 54, 53, 80);
	// All of it in small, for lists that show the first piece alone; the master's seal.
	form(pen, "M7,7 H40 V40 H7Z", paper, { line: 0.8, edge: 0 });
	drawThing(pen, sign, 23.5, 23.5, 30);
	mark(pen, "M75,74 v6 M75,83 v5 M69,78 v8", 2);
	form(pen, "M80,76 h11 v12 h-11Z", redSilk, { line: 0, edge: 0 });
	mark(pen, "M83,79 h5 M83,82 h5 M85.5,79 v6", 0.9, "#fff3d8");
}

/** The plan of the weapon whose id the folder names, large; a common one for any other id. */
const weapon = (path: string, scale: number) => {
	const id = Number(/sb(\d+)/i.exec(path)?.[1]);
	const row = Object.values(weapons.ExclusiveWeapon).find(
		({ ident }) => ident === id,
	);
	if (!row) return paintThing("common_drawing", 3 * scale);
	return picture(2 * QUARTER, 2 * QUARTER, scale, (pen) => {
		pen.scale((2 * QUARTER) / 100, (2 * QUARTER) / 100);
		form(pen, SHEET, paper, { line: 1 }, () =>
			drawPlan(pen, famousWeapon(nameOf(row.icon))),
		);
	});
};

const nameOf = (icon: string) => fileOf(icon).replace(/\.png$/, "");

const weaponIcon: Painter = (path, scale) =>
	paintSign(famousWeapon(fileOf(path)), scale);

/** The quarter of the weapon whose piece is missing, as a shadow. */
const veil: Painter = (path, scale) =>
	picture(QUARTER, QUARTER, scale, (pen) => {
		const corner = Number(path.at(-1)) - 1;
		pen.save();
		pen.translate(-(corner % 2) * QUARTER, -(corner >> 1) * QUARTER);
		pen.drawImage(weapon(path, scale), 0, 0, 2 * QUARTER, 2 * QUARTER);
		pen.restore();
		pen.globalCompositeOperation = "source-atop";
		pen.fillStyle = fade("#2a1b2e", 0.86);
		pen.fillRect(0, 0, QUARTER, QUARTER);
		pen.globalCompositeOperation = "source-over";
		traceNotched(pen, 2, 2, QUARTER - 4, QUARTER - 4, 8);
		pen.setLineDash([6, 5]);
		pen.strokeStyle = fade("#f8e3a4", 0.7);
		pen.stroke();
	});

/** What is left of a plan in its upper left corner. */
const TORN =
	"M5,6 H90 L84,19 L91,33 L83,49 L89,64 L81,78 L85,87 L69,82 L55,90 L39,83 L23,91 L5,85Z";
const ITEM = 96;

/**
 * A torn quarter of a plan; `corner` counts from the upper left. `draw` draws the whole
 * plan around 0, 0, which lies `middle` away from the piece's outer edges.
 */
const tornQuarter = (
	corner: number,
	scale: number,
	middle: number,
	draw: (pen: Pen) => void,
) =>
	picture(ITEM, ITEM, scale, (pen) => {
		const [right, low] = [corner % 2, corner >> 1];
		const turn = () => {
			pen.translate(right * ITEM, low * ITEM);
			pen.scale(right ? -1 : 1, low ? -1 : 1);
		};
		pen.lineJoin = "round";
		turn();
		form(pen, TORN, paper, { line: 2 }, () => {
			turn();
			pen.translate(
				right ? ITEM - middle : middle,
				low ? ITEM - middle : middle,
			);
			draw(pen);
		});
	});

/** A quarter of the drawing that serves for every weapon, from the corner that its letter names. */
const commonPiece: Painter = (path, scale) =>
	tornQuarter("abcd".indexOf(path.at(-1) ?? ""), scale, 62, (pen) =>
		drawThing(
			pen,
			{ glyph: "armor-blueprint", material: "azure" },
			0,
			0,
			ITEM * 1.42,
		),
	);

/** "green_dragon_glaive_03" is the lower left quarter of its plan; "…_01_1" stands for a missing one. */
const weaponPiece: Painter = (path, scale) => {
	const [, name = "", number] = /([a-z_]+)_0([1-4])/.exec(fileOf(path)) ?? [];
	return tornQuarter(Number(number) - 1, scale, 86, (pen) => {
		pen.scale(1.7, 1.7);
		pen.translate(-50, -50);
		drawPlan(pen, famousWeapon(name));
	});
};

export const rules: readonly PictureRule[] = [
	[/^images\/exweapon\/.*_shine$/, shiningWeapon],
	[/^images\/exweapon\/common_piece_[a-d]$/, commonPiece],
	[/^images\/exweapon\/[a-z_]+_0[1-4](_1)?$/, weaponPiece],
	[/^images\/exweapon\/[a-z_]+(?<!drawing)$/, weaponIcon],
	[/^images\/exweapon\/sb\d+\/0$/i, weapon],
	[/^images\/exweapon\/sb\d+\/[1-4]$/i, veil],
];
