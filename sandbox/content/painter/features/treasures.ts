import weapons from "../../tables/ExclusiveWeapon.json";
import { fade, picture, traceNotched } from "../brush";
import { bookName } from "../names";
import type { Painter, PictureRule } from "../painters";
import type { Material } from "../palette";
import { famousWeapon } from "../places/treasures";
import { paintSign, paintThing } from "../things";
import { form, paper } from "../treasures/form";
import { drawThing } from "../treasures/treasure";
import { fileOf } from "../words";

const LARGE = 3;
const QUARTER = 150;

/** The weapon whose id the folder names, large; a drawing for any other id. */
const weapon = (path: string, scale: number) => {
	const id = Number(/sb(\d+)/i.exec(path)?.[1]);
	const row = Object.values(weapons.ExclusiveWeapon).find(
		({ ident }) => ident === id,
	);
	return row
		? paintSign(famousWeapon(nameOf(row.icon)), LARGE * scale)
		: paintThing("common_drawing", LARGE * scale);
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

/** A quarter of the drawing that serves for every weapon, from the corner that its letter names. */
const commonPiece: Painter = (path, scale) =>
	picture(ITEM, ITEM, scale, (pen) => {
		const corner = "abcd".indexOf(path.at(-1) ?? "");
		const [right, low] = [corner % 2, corner >> 1];
		const turn = () => {
			pen.translate(right * ITEM, low * ITEM);
			pen.scale(right ? -1 : 1, low ? -1 : 1);
		};
		pen.lineJoin = "round";
		turn();
		form(pen, TORN, paper, { line: 2 }, () => {
			turn();
			const whole = ITEM * 1.42;
			const shift = whole / 2 - 6;
			drawThing(
				pen,
				{ glyph: "armor-blueprint", material: "azure" },
				right ? ITEM - shift : shift,
				low ? ITEM - shift : shift,
				whole,
			);
		});
	});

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
	[/military_book\/page_[a-z]+$/, bookPage],
	[/militarybook\/ui_d_1046_\d+$/, largeBook],
	[/\/bs_\d+$/, bookIcon],
	[/^images\/exweapon\/[a-z_]+(?<!_shine|piece_[a-d]|drawing)$/, weaponIcon],
	[/^images\/exweapon\/sb\d+\/0$/i, weapon],
	[/^images\/exweapon\/sb\d+\/[1-4]$/i, veil],
];
