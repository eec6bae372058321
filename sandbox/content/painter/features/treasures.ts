import weapons from "../../tables/ExclusiveWeapon.json";
import { fade, type Pen, picture, traceNotched } from "../brush";
import { bookName } from "../names";
import type { Painter, PictureRule } from "../painters";
import type { Material } from "../palette";
import { famousWeapon } from "../places/treasures";
import { paintSign, paintThing } from "../things";
import { disc, form, mark, paper, redSilk } from "../treasures/form";
import { drawThing } from "../treasures/treasure";
import { fileOf, type Sign } from "../words";

const LARGE = 3;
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
	if (!row) return paintThing("common_drawing", LARGE * scale);
	return picture(2 * QUARTER, 2 * QUARTER, scale, (pen) => {
		pen.scale(3, 3);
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
 * A torn quarter of a plan; `corner` counts from the upper left. `draw` finds the
 * pen in the middle of the whole plan, which lies so far from the piece's outer corner.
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

/** A military book by its number, or a leaf of it, with its name on it. */
const book = (number: number, scale: number, glyph = "bound-book") =>
	paintSign(
		{
			glyph,
			material: COVERS[number % COVERS.length] ?? "azure",
			title: bookName(number),
		},
		scale,
	);

const COVERS: readonly Material[] = [
	"plum",
	"azure",
	"cinnabar",
	"jade",
	"bronze",
	"gilt",
	"steel",
	"wood",
];

/** These pictures count from 0. */
const largeBook: Painter = (path, scale) =>
	book(Number(path.split("_").at(-1)) + 1, LARGE * scale);

const bookIcon: Painter = (path, scale) =>
	book(Number(path.split("_").at(-1)), scale);

/** What the files of leaves call the books, in the order of their numbers. */
const BOOKS = "sunzi wuzi liutao sanlue simafa mengde weiliaozi mozi".split(
	" ",
);

const bookPage: Painter = (path, scale) =>
	book(
		BOOKS.indexOf(path.split("_").at(-1) ?? "") + 1,
		scale,
		"scroll-unfurled",
	);

export const rules: readonly PictureRule[] = [
	[/^images\/exweapon\/common_piece_[a-d]$/, commonPiece],
	[/^images\/exweapon\/[a-z_]+_0[1-4](_1)?$/, weaponPiece],
	[/military_book\/page_[a-z]+$/, bookPage],
	[/militarybook\/ui_d_1046_\d+$/, largeBook],
	[/\/bs_\d+$/, bookIcon],
	[/^images\/exweapon\/[a-z_]+(?<!_shine|piece_[a-d]|drawing)$/, weaponIcon],
	[/^images\/exweapon\/sb\d+\/0$/i, weapon],
	[/^images\/exweapon\/sb\d+\/[1-4]$/i, veil],
];
