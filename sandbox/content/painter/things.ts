import type { Canvas } from "@napi-rs/canvas";
import {
	Dice,
	downward,
	fade,
	inked,
	mix,
	outward,
	type Pen,
	picture,
	traceCircle,
	traceNotched,
} from "./brush";
import { drawGlyph } from "./glyph";
import { drawMedal, drawSeal, type MedalHue } from "./kit/marks";
import { lightUp } from "./kit/shapes";
import { textWidth, write } from "./letters";
import {
	goodsName,
	itemName,
	materialName,
	placesByName,
	placesByNumber,
} from "./names";
import { bronze, lacquer, type Material, material, text } from "./palette";
import { drawHead } from "./portrait/portrait";
import { drawThing } from "./treasures/treasure";
import { fileOf, type Sign, signOf, tintOf } from "./words";

const ITEM = 96;
const outlineColour = "#190f0c";

/** What names nothing that is known may be anything that comes wrapped. */
const wrapped: readonly [Sign, ...Sign[]] = [
	{ glyph: "swap-bag", material: "cinnabar" },
	{ glyph: "locked-chest", material: "wood" },
	{ glyph: "tied-scroll", material: "silk" },
	{ glyph: "present", material: "azure" },
	{ glyph: "covered-jar", material: "wood" },
];

const signFor = (name: string): Sign =>
	signOf(name) ?? new Dice(name).pick(wrapped);

/** Books, notes and tokens bear their names, jars the first character, gifts the level that they are for. */
const titles: Readonly<Record<string, RegExp>> = {
	"bound-book": /^.{2,5}$/,
	present: /\d+/,
	"tiger-head": /^上品|..(?=令$)|^战令/,
	"covered-jar": /^[统武智壮]/,
	stamper: /^..(?=铭文)/,
	ding: /^成(?=就)/,
	slips: /^..(?=心得)/,
};

const titleOf = (name: string, { glyph }: Sign) =>
	titles[glyph]?.exec(
		itemName(name) ??
			materialName(name) ??
			goodsName(name.replace(/_\d+$/, "")) ??
			"",
	)?.[0];

const drawSign = (pen: Pen, sign: Sign, size: number, share = 0.92) =>
	drawThing(pen, sign, size / 2, size / 2, size * share);

/** Light that spreads from behind a precious thing. */
function drawShine(pen: Pen, size: number) {
	pen.fillStyle = outward(pen, size / 2, size / 2, size / 2, [
		fade("#fff3c8", 0.9),
		fade("#ffd56b", 0.35),
		fade("#ffb43c", 0),
	]);
	pen.fillRect(0, 0, size, size);
}

export const paintSign = (sign: Sign, scale: number): Canvas =>
	picture(ITEM, ITEM, scale, (pen) => drawSign(pen, sign, ITEM));

/** A small light that tells a state. */
export const paintLamp = (colour: string, scale: number): Canvas =>
	picture(24, 24, scale, (pen) => {
		traceCircle(pen, 12, 12, 8);
		inked(
			pen,
			outward(pen, 10, 9, 10, [mix(colour, "#ffffff", 0.6), colour]),
			1.5,
			mix(colour, "#000000", 0.7),
		);
	});

/** A thing of the store: a glyph in its material, on nothing. */
export function paintThing(path: string, scale: number): Canvas {
	const name = fileOf(path);
	const sign = signFor(name);
	return paintSign({ ...sign, title: titleOf(name, sign) }, scale);
}

export const paintNothing = (_: string, scale: number): Canvas =>
	picture(ITEM, ITEM, scale, () => {});

/** The flag of a kind of soldiers: "flag_archer_red". */
export function paintWarFlag(path: string, scale: number): Canvas {
	const [, kind = "", colour = ""] = fileOf(path).split("_");
	const arms: Readonly<Record<string, string>> = {
		infantry: "qiang",
		cavalry: "horse-head",
		archer: "pocket-bow",
		mystic: "lightning-storm",
		machine: "catapult",
	};
	return paintSign(
		{
			glyph: "vertical-banner",
			material: tintOf(colour) ?? "cinnabar",
			emblem: arms[kind] ?? "helm",
		},
		scale,
	);
}

/** A hero's token: his face in a ring of jade. */
export function paintKeepsake(path: string, scale: number): Canvas {
	const hero = fileOf(path).replace("keepsake_", "");
	const middle = ITEM / 2;
	return picture(ITEM, ITEM, scale, (pen) => {
		traceCircle(pen, middle, middle, 40);
		inked(pen, downward(pen, 8, 88, material.jade), 2, outlineColour);
		traceCircle(pen, middle, middle, 31);
		inked(pen, "#3a2419", 1.5, outlineColour);
		pen.clip();
		pen.translate(middle - 32, middle - 32);
		drawHead(pen, `images/general/${hero}`, 64);
	});
}

const hueOf: Readonly<Record<Material, MedalHue>> = {
	steel: "blue",
	gilt: "ochre",
	bronze: "ochre",
	jade: "green",
	cinnabar: "cinnabar",
	silk: "clay",
	azure: "blue",
	plum: "purple",
	straw: "ochre",
	wood: "clay",
	ink: "clay",
};

/** Pale, to lie on a medal. */
function drawMedalGlyph(
	pen: Pen,
	{ glyph }: Sign,
	size: number,
	share: number,
) {
	drawGlyph(
		pen,
		glyph,
		size / 2,
		size / 2,
		size * share,
		["#fffbe8", "#f6dc9a"],
		{
			shadow: size * 0.02,
			outline: size * 0.011,
			outlineColour: "#3a1a12",
		},
	);
}

/** What a menu leads to; the client puts it on a medal. */
export function paintMenuGlyph(path: string, scale: number): Canvas {
	const sign = signFor(fileOf(path));
	return picture(ITEM, ITEM, scale, (pen) =>
		drawMedalGlyph(pen, sign, ITEM, 0.94),
	);
}

/** What can be done or known: a pale glyph on a round of lacquer. */
export const paintMedal = (path: string, scale: number): Canvas =>
	paintMedalOf(signFor(fileOf(path)), scale);

/** The same under a finger. */
export const paintPressedMedal = (path: string, scale: number): Canvas =>
	paintMedalOf(signFor(fileOf(path)), scale, true);

export const paintMedalOf = (
	sign: Sign,
	scale: number,
	isPressed = false,
): Canvas =>
	picture(84, 86, scale, (pen) => {
		pen.translate(2, 1);
		drawMedal(pen, 80, hueOf[sign.material]);
		drawMedalGlyph(pen, sign, 80, 0.58);
		if (isPressed) lightUp(pen, -2, -1, 84, 86);
	});

/** A glyph on a small tile of lacquer: marks that the rules know by a number alone. */
export function paintTile(path: string, scale: number): Canvas {
	const sign = signFor(fileOf(path));
	return picture(ITEM, ITEM, scale, (pen) => {
		traceNotched(pen, 1, 1, 94, 94, 8);
		inked(pen, downward(pen, 0, ITEM, lacquer.panel), 1.5, bronze.quiet);
		drawSign(pen, sign, ITEM, 0.56);
	});
}

/** The plan of a formation: nine places, those that it uses in gilt. */
export const paintFormation = (path: string, scale: number): Canvas =>
	formationPlan(path, scale, "helm");

/** The same, large and without helmets: the client writes on its places. */
export const paintLargeFormation = (path: string, scale: number): Canvas =>
	formationPlan(path, 2.4 * scale);

function formationPlan(path: string, scale: number, glyph?: string): Canvas {
	const name = fileOf(path).replace(/^(formation|ui_a_140)_/, "");
	const places = placesByName(name) ?? placesByNumber(name) ?? {};
	return picture(ITEM, ITEM, scale, (pen) => {
		for (let i = 0; i < 9; i++) {
			const x = 7 + (i % 3) * 28;
			const y = 7 + Math.floor(i / 3) * 28;
			const taken = places[i + 1];
			traceNotched(pen, x, y, 26, 26, 4);
			if (taken)
				inked(
					pen,
					downward(pen, y, y + 26, ["#fdecb6", "#c08637"]),
					1.5,
					"#5b3414",
				);
			else inked(pen, fade(lacquer.groove, 0.7), 1.2, bronze.quiet);
			if (taken && glyph) drawGlyph(pen, glyph, x + 13, y + 13, 17, "#43200d");
		}
	});
}

/** Words in gilt brush letters, as large as the words need. */
export function lettering(words: string, scale: number, size = 36): Canvas {
	// The brush is clumsy with plain numbers, as in titles.
	const font = /^[\x20-~]+$/.test(words) ? "body" : "title";
	const look = { font, size, spacing: 3 } as const;
	let width = 0;
	picture(1, 1, 1, (pen) => {
		width = textWidth(pen, words, look);
	});
	return picture(
		Math.ceil(width) + 10,
		Math.ceil(size * 1.3),
		scale,
		(pen, w, h) =>
			write(pen, words, w / 2, h / 2, {
				...look,
				colour: text.gilt,
				align: "center",
				outline: 2,
			}),
	);
}

/** The same on a plate, for names that stand on a painting. */
export function plated(words: string, scale: number, size?: number): Canvas {
	const name = lettering(words, scale, size);
	const [width, height] = [name.width / scale + 16, name.height / scale];
	return picture(width, height, scale, (pen) => {
		traceNotched(pen, 1, 1, width - 2, height - 2, 5);
		inked(pen, fade("#1b100d", 0.84), 1.4, bronze.gilt);
		pen.drawImage(name, 8, 0, width - 16, height);
	});
}

/** One character cut in a seal. */
export function letterSeal(letter: string, scale: number): Canvas {
	return picture(48, 48, scale, (pen) => {
		pen.translate(2, 2);
		drawSeal(pen, 44);
		write(pen, letter, 22, 22, {
			font: "title",
			size: 32,
			colour: "#f9ead0",
			align: "center",
		});
	});
}

/** A seal of gilt bronze that holds a hero's soul, with his name. */
export function soulSeal(name: string, scale: number): Canvas {
	const sign = { glyph: "seal", material: "gilt", title: name } as const;
	return picture(ITEM, ITEM, scale, (pen) => {
		drawShine(pen, ITEM);
		drawSign(pen, sign, ITEM);
	});
}
