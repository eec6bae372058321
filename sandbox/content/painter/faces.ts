/*
 * Paints the round faces of the chat, chosen by id from a table of moods. Small builders turn
 * numbers into drawing steps, and a mood combines such steps for eye, mouth and an optional mark.
 * Mouth and mark count from the middle of the face, an eye from its own middle. The steps rely on
 * the line width, round ends and ink that `paintMood` sets before it runs them.
 */
import type { Canvas } from "@napi-rs/canvas";
import {
	fade,
	filled,
	inked,
	outward,
	type Pen,
	picture,
	traceCircle,
} from "./brush";

const SIZE = 96;
const MIDDLE = SIZE / 2;
const INK = "#3d1f10";
/** From the middle of the face to an eye. */
const EYE = { x: 15, y: 8 };

type Draw = (pen: Pen) => void;

interface Mood {
	readonly eye: Draw;
	readonly mouth: Draw;
	readonly mark?: Draw;
}

/** A part of a circle, in degrees from the right, clockwise. */
const arc =
	(x: number, y: number, radius: number, from: number, to: number): Draw =>
	(pen) => {
		pen.beginPath();
		pen.arc(x, y, radius, (from * Math.PI) / 180, (to * Math.PI) / 180);
		pen.stroke();
	};

const dot =
	(x: number, y: number, radius: number, colour = INK): Draw =>
	(pen) => {
		traceCircle(pen, x, y, radius);
		filled(pen, colour);
	};

const line =
	(...[start, ...rest]: readonly (readonly [number, number])[]): Draw =>
	(pen) => {
		pen.beginPath();
		if (start) pen.moveTo(...start);
		for (const point of rest) pen.lineTo(...point);
		pen.stroke();
	};

/**
 * Runs the steps in order, so later ones cover earlier ones; `wide` needs this to get its pupil on
 * top of the white.
 */
const all =
	(...draws: readonly Draw[]): Draw =>
	(pen) => {
		for (const draw of draws) draw(pen);
	};

/** A laughing mouth. */
const laugh: Draw = (pen) => {
	// From 0 to pi a canvas goes through the lower half; closing the path adds the straight upper
	// lip.
	pen.beginPath();
	pen.arc(0, 8, 20, 0, Math.PI);
	pen.closePath();
	inked(pen, "#a52a1b", 3, INK);
};

const open = dot(0, 0, 5.5);
/**
 * Angles grow clockwise with 270 at the top, so 200 to 340 arches upwards, while 20 to 160 in
 * `shut` hangs down.
 */
const merry = arc(0, 3, 8, 200, 340);
const shut = arc(0, -3, 8, 20, 160);
const wide = all(dot(0, 0, 9, "#fffaf0"), arc(0, 0, 9, 0, 360), dot(0, 0, 4));
const smile = arc(0, 4, 18, 25, 155);
const flat = line([-12, 20], [12, 20]);
const sad = arc(0, 32, 14, 205, 335);

const blush = all(
	dot(-27, 8, 8, fade("#e0452e", 0.45)),
	dot(27, 8, 8, fade("#e0452e", 0.45)),
);
const tear = all(dot(-18, 10, 5, "#4b96b8"), dot(-18, 19, 6.5, "#4b96b8"));
const frown = all(line([-26, -24], [-9, -16]), line([26, -24], [9, -16]));
const raised = line([8, -26], [25, -23]);
const snore = line([22, -34], [36, -34], [22, -18], [36, -18]);

/** By the numbers of the chat. */
const moods: Readonly<Record<string, Mood>> = {
	10: { eye: open, mouth: smile },
	11: { eye: merry, mouth: laugh },
	12: { eye: merry, mouth: arc(6, 6, 14, 10, 120), mark: raised },
	13: { eye: shut, mouth: arc(0, 10, 9, 20, 160), mark: blush },
	14: { eye: shut, mouth: sad, mark: tear },
	15: { eye: open, mouth: sad, mark: frown },
	16: { eye: open, mouth: line([-10, 22], [12, 17]), mark: raised },
	17: { eye: wide, mouth: dot(0, 22, 7) },
	18: { eye: wide, mouth: flat },
	19: { eye: shut, mouth: dot(0, 20, 5), mark: snore },
};

/** A round face that shows how somebody feels. */
export const paintMood = (id: string, scale: number): Canvas =>
	picture(SIZE, SIZE, scale, (pen) => {
		traceCircle(pen, MIDDLE, MIDDLE, 43);
		const light = outward(pen, 36, 30, 60, ["#ffeeb0", "#f4c557", "#d9902f"]);
		inked(pen, light, 3, "#6b3a14");
		pen.translate(MIDDLE, MIDDLE);
		pen.lineWidth = 4.5;
		pen.lineCap = pen.lineJoin = "round";
		pen.strokeStyle = INK;
		const mood = moods[id];
		// An unknown id still gives a picture, the bare disc without features.
		if (!mood) return;
		mood.mark?.(pen);
		mood.mouth(pen);
		for (const side of [-1, 1]) {
			pen.save();
			pen.translate(side * EYE.x, -EYE.y);
			// Sets the ink again, since the steps for mark and mouth may have left another colour.
			pen.strokeStyle = INK;
			mood.eye(pen);
			pen.restore();
		}
	});
