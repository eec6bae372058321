/*
 * Builds painters for scenes with people from two parts: a landscape and a list of things with
 * their places. The helpers take what is to be drawn and return a function that waits for pen and
 * place, so the list can mix trees, halls, cranes and persons. The painter draws the landscape
 * first, then goes through the list as it stands.
 */
import {
	drawTownsman,
	type Heading,
	type Townsman,
} from "../../army/townsfolk";
import { Dice, type Pen, picture } from "../../brush";
import type { Painter } from "../../painters";
import { drawHall, type HallShape } from "../buildings/hall";
import { putThing, type Thing } from "../buildings/streetThings";
import { drawCrane } from "../nature/crane";
import type { Season } from "../nature/seasons";
import { drawTree, type Tree } from "../nature/trees";
import { type Frame, Landscape, type Scene } from "./landscape";

const GROWN_SIZE = 1.34;

/** Something that stands at a place of the scene. */
export type Standing = (pen: Pen, x: number, y: number) => void;

export const tree =
	(kind: Tree, size: number, season: Season = "summer"): Standing =>
	(pen, x, y) =>
		drawTree(pen, x, y, size, kind, season, x);
export const hall =
	(shape: HallShape, unit = 21): Standing =>
	(pen, x, y) =>
		drawHall(pen, x, y, shape, { unit });
export const thing =
	(what: Thing, unit = 40): Standing =>
	(pen, x, y) =>
		putThing(pen, [x, y], what, unit);
export const crane: Standing = (pen, x, y) => drawCrane(pen, x, y, 1);

/**
 * The size applies after the move to x and y, so a larger person still stands at the same place.
 */
export const person =
	(who: Townsman, heading: Heading, size = GROWN_SIZE): Standing =>
	(pen, x, y) => {
		pen.save();
		pen.translate(x, y);
		pen.scale(size, size);
		drawTownsman(pen, who, heading);
		pen.restore();
	};

/** A landscape with people in it; who stands in front comes last. */
export interface Encounter {
	readonly scene: Scene;
	readonly standing: readonly (readonly [x: number, y: number, Standing])[];
}

/**
 * The scene is given, so digits in the path choose nothing here; the path only feeds the dice of
 * the landscape.
 */
export const encounter =
	({ scene, standing }: Encounter, frame: Frame): Painter =>
	(path, scale) =>
		picture(frame.width, frame.height, scale, (pen) => {
			new Landscape(pen, new Dice(path), scene, frame).draw();
			// Nothing is sorted by y: whoever writes the list has to put farther things first.
			for (const [x, y, draw] of standing) draw(pen, x, y);
		});
