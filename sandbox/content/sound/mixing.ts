import { RATE, silence } from "./instruments";

export type Part = readonly [sound: Float32Array, at: number, loud: number];

/** Lays sounds over one another on a tape of so many seconds. */
export function together(
	seconds: number,
	parts: readonly Part[],
): Float32Array {
	const tape = silence(seconds);
	for (const [sound, at, loud] of parts) {
		const start = Math.round(at * RATE);
		const end = Math.min(sound.length, tape.length - start);
		for (let i = 0; i < end; i++)
			tape[start + i] = (tape[start + i] ?? 0) + (sound[i] ?? 0) * loud;
	}
	return tape;
}

/** Adds a sound to a tape without ends: what rings past the end is heard at the beginning. */
export function wrapInto(
	tape: Float32Array,
	sound: Float32Array,
	at: number,
	loud: number,
) {
	let to = (Math.round(at * RATE) + tape.length) % tape.length;
	for (const sample of sound) {
		tape[to] = (tape[to] ?? 0) + sample * loud;
		to = to + 1 === tape.length ? 0 : to + 1;
	}
}

/** Walls that throw the sound back: milliseconds, share that returns. */
const WALLS = [
	[29.7, 0.78],
	[37.1, 0.76],
	[41.1, 0.75],
	[43.7, 0.73],
] as const;
const SCATTER = [5, 1.7] as const;
const SCATTERED = 0.7;

const delay = (ms: number) => new Float32Array(Math.round((ms * RATE) / 1000));

/** The sound in a small hall. A loop's last seconds still echo when it begins again. */
export function inHall(
	sound: Float32Array,
	share: number,
	loop = false,
): Float32Array {
	const runUp = loop ? Math.min(sound.length, RATE * 2) : 0;
	const echo = new Float32Array(runUp + sound.length);
	const heard = (i: number) =>
		sound[(i - runUp + sound.length) % sound.length] ?? 0;
	for (const [ms, returned] of WALLS) {
		const air = delay(ms);
		let dull = 0;
		for (let i = 0, at = 0; i < echo.length; i++) {
			const back = air[at] ?? 0;
			dull += (back - dull) * 0.6;
			air[at] = heard(i) + dull * returned;
			echo[i] = (echo[i] ?? 0) + back * 0.25;
			at = at + 1 === air.length ? 0 : at + 1;
		}
	}
	for (const ms of SCATTER) {
		const air = delay(ms);
		for (let i = 0, at = 0; i < echo.length; i++) {
			const back = air[at] ?? 0;
			const kept = (echo[i] ?? 0) + SCATTERED * back;
			echo[i] = back - SCATTERED * kept;
			air[at] = kept;
			at = at + 1 === air.length ? 0 : at + 1;
		}
	}
	return sound.map((dry, i) => dry + share * (echo[runUp + i] ?? 0));
}

/** What an ear hears of a sound: little of the deep tones. */
function asHeard(sound: Float32Array): Float32Array {
	let deep = 0;
	return sound.map((x) => {
		deep += (x - deep) * 0.05;
		return x - deep;
	});
}

/** Brings the loudest fifth of a second to one loudness and rounds peaks off, so that all sounds fit together. */
export function levelled(sound: Float32Array, loudness = 0.12): Float32Array {
	const top = 0.9;
	const window = RATE / 5;
	const heard = asHeard(sound);
	let loudest = 1e-6;
	for (let start = 0; start < heard.length; start += window) {
		const power = heard
			.subarray(start, start + window)
			.reduce((sum, x) => sum + x * x, 0);
		loudest = Math.max(loudest, Math.sqrt(power / window));
	}
	return sound.map((x) => top * Math.tanh((x * loudness) / loudest / top));
}
