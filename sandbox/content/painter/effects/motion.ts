import { Dice, filled, type Pen, traceStar } from "../brush";

/**
 * Draws one moment of a movement around 0, 0, within 100 units to each side.
 * `time` runs from 0 up to 1; what repeats looks the same at both.
 */
export type Motion = (pen: Pen, time: number) => void;

export const TURN = Math.PI * 2;

/** Where a swing of so many frames begins, so that each looks like another one and shares its place. */
export const halfFrame = (frames: number) => 0.5 / frames;

/** 0 to 1 and back. */
export const swell = (time: number) => Math.sin(time * Math.PI);

/** Goes on from 0 to 1 again and again, each thing of a group at its own time. */
export const phase = (time: number, offset: number) => (time + offset) % 1;

/** A spark with four points. */
export function sparkle(
	pen: Pen,
	x: number,
	y: number,
	size: number,
	colour = "#fff6d8",
) {
	traceStar(pen, x, y, size, 4, 0.22);
	filled(pen, colour);
}

/** Things in a group, the same in every frame: place and time of each. */
export function scattered(
	count: number,
	seed: string,
	each: (dice: Dice, offset: number, index: number) => void,
) {
	for (let i = 0; i < count; i++)
		each(new Dice(`${seed} ${i}`), (i + 0.5) / count, i);
}

/** Comes quickly, stays, and fades: for what plays once. */
export const once =
	(motion: Motion): Motion =>
	(pen, time) => {
		const grown = time < 0.3 ? 0.5 + (time / 0.3) * 0.5 : 1;
		pen.globalAlpha *= time > 0.65 ? Math.max(0, (1 - time) / 0.35) : 1;
		pen.scale(grown, grown);
		motion(pen, time);
	};

export const scaled =
	(size: number, motion: Motion, x = 0, y = 0): Motion =>
	(pen, time) => {
		pen.translate(x, y);
		pen.scale(size, size);
		motion(pen, time);
	};
