import { frameSheet } from "../frameSheet";
import type { Atlas } from "../painters";
import { personOf } from "./people";
import { drawPerson } from "./portrait";

/** The client moves each lady sideways by her own distance, made for pictures with other margins. */
const moved: Readonly<Record<string, number>> = {
	zj050: -100,
	zj051: -188,
	zj053: 20,
	zj054: -50,
	zj055: -40,
	zj056: -40,
};

/** It also shows them so much larger. */
const enlarged = 1.6;
const [height, unit] = [400, 1.12];
/** Frames that one painting stays: a breath takes some three seconds. */
const calm = 4;

/** A person from the waist up who breathes, on nothing. */
export function paintFigure(path: string): Atlas {
	const { seed, traits } = personOf(path);
	const aside = (moved[seed] ?? 0) / enlarged;
	const width = 300 + Math.abs(aside) * 2;
	const breaths = frameSheet(
		{
			path,
			scale: enlarged,
			width,
			height,
			x: width / 2,
			y: height / 2,
			movements: { play: 8 },
		},
		(pen, { time }) => {
			const breath = 1 + 0.006 * Math.sin(time * Math.PI * 2);
			pen.translate(-aside, height / 2);
			pen.scale(unit, unit * breath);
			pen.translate(0, -212);
			drawPerson(pen, { ...traits, mirrored: false }, seed);
		},
	);
	const frames = Object.entries(breaths.frames).flatMap(([name, frame]) =>
		Array.from({ length: calm }, (_, i) => [`${name}_${i}`, frame] as const),
	);
	return {
		...breaths,
		frames: Object.fromEntries(frames),
		animations: { play: frames.map(([name]) => name) },
	};
}
