import {
	cloudScroll,
	Dice,
	downward,
	fade,
	mix,
	outward,
	type Pen,
	picture,
	traceNotched,
} from "../brush";
import { type Cloth, cloth } from "../palette";
import { drawThing } from "../treasures/treasure";
import type { Sign } from "../words";
import { drawBeard } from "./beard";
import { drawBody } from "./body";
import { drawBorne, drawLifted } from "./carried";
import { drawChildFace } from "./childFace";
import { drawFace } from "./face";
import { drawCord, headgear } from "./headgear";
import { drawLadyBody } from "./ladyBody";
import { drawLadyFace } from "./ladyFace";
import { personOf } from "./people";
import { seat } from "./sitter";
import type { Traits } from "./traits";

/** Draws a person around the middle of the head; the body reaches 215 below it. */
export function drawPerson(pen: Pen, traits: Traits, seed: string) {
	const sitter = seat(pen, traits, seed);
	const { behind, cord, front } = headgear[traits.hat];
	pen.save();
	if (traits.mirrored) pen.scale(-1, 1);
	if (traits.bears) drawBorne(pen, traits.bears);
	behind?.(sitter);
	pen.save();
	// Narrow shoulders, close below the shorter chin
	if (traits.child) pen.transform(0.8, 0, 0, 1.04, 0, -8);
	if (traits.woman && traits.kind !== "warrior") drawLadyBody(sitter);
	else drawBody(sitter);
	pen.restore();
	if (traits.child) drawChildFace(sitter);
	else if (traits.woman) drawLadyFace(sitter);
	else drawFace(sitter);
	if (cord) drawCord(pen, cord);
	drawBeard(sitter);
	front(sitter);
	if (traits.lifts) drawLifted(sitter, traits.lifts);
	pen.restore();
}

/** Mineral colour, a pale halo of silk behind the head, cloud scrolls. */
function drawGround(pen: Pen, size: number, dye: Cloth, seed: string) {
	const [colour, shade] = cloth[dye];
	const dice = new Dice(`${seed}ground`);
	pen.fillStyle = downward(pen, 0, size, [
		mix(colour, "#e9d9b5", 0.38),
		mix(colour, "#e9d9b5", 0.12),
		shade,
	]);
	pen.fillRect(0, 0, size, size);
	pen.fillStyle = outward(pen, size * 0.5, size * 0.36, size * 0.62, [
		fade("#fdf1cf", 0.75),
		fade("#fdf1cf", 0.22),
		fade("#fdf1cf", 0),
	]);
	pen.fillRect(0, 0, size, size);
	pen.save();
	pen.globalAlpha = 0.3;
	for (let i = 0; i < 5; i++)
		cloudScroll(
			pen,
			dice.between(0, size),
			dice.between(0.04, 0.72) * size,
			dice.between(0.1, 0.2) * size,
			dice.next() < 0.5 ? 1 : -1,
			"#fff2cc",
			size * 0.009,
		);
	pen.restore();
}

/** Draws the person of a picture with the middle of the head at x, y. */
export function drawPortrait(
	pen: Pen,
	path: string,
	x: number,
	y: number,
	size = 1,
	changed: Partial<Traits> = {},
) {
	const { seed, traits } = personOf(path);
	pen.save();
	pen.translate(x, y);
	pen.scale(size, size);
	drawPerson(pen, { ...traits, ...changed }, seed);
	pen.restore();
}

/** A head with shoulders in a square that the caller has clipped. */
export function drawHead(pen: Pen, path: string, size: number) {
	const { seed, traits } = personOf(path);
	drawGround(pen, size, traits.ground, seed);
	drawPortrait(pen, path, size / 2, size * 0.57, (size / 240) * 1.22);
}

const SIZE = 128;
const LARGE = 230;

/** Its corners are cut, so that they end under the rim of the cell that it fills. */
const portrait =
	(draw: (pen: Pen, path: string, size: number) => void) =>
	(path: string, scale: number) =>
		picture(SIZE, SIZE, scale, (pen) => {
			traceNotched(pen, 0, 0, SIZE, SIZE, SIZE * 0.06);
			pen.clip();
			draw(pen, path, SIZE);
		});

export const paintPortrait = portrait(drawHead);

/** Lords may show a beast instead of their own face. */
export const paintBeast = (sign: Sign, ground: Cloth) =>
	portrait((pen, path, size) => {
		drawGround(pen, size, ground, path);
		drawThing(pen, sign, size / 2, size * 0.52, size * 0.84);
	});

export const paintLargePortrait = (path: string, scale: number) =>
	picture(LARGE, LARGE, scale, (pen) => drawHead(pen, path, LARGE));
