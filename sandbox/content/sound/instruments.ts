import type { Dice } from "../painter/brush";

/** Samples a second. */
export const RATE = 24000;
const TURN = Math.PI * 2;

export const silence = (seconds: number) =>
	new Float32Array(Math.ceil(seconds * RATE));

/** Computes a sound sample by sample; `t` in seconds. */
function drawn(seconds: number, sample: (t: number, i: number) => number) {
	const sound = silence(seconds);
	for (let i = 0; i < sound.length; i++) sound[i] = sample(i / RATE, i);
	return sound;
}

/** The last moment fades, so that a cut string doesn't click. */
function faded(sound: Float32Array, seconds = 0.05): Float32Array {
	const length = Math.min(sound.length, Math.round(seconds * RATE));
	for (let i = 0; i < length; i++) {
		const at = sound.length - 1 - i;
		sound[at] = (sound[at] ?? 0) * (i / length);
	}
	return sound;
}

const softNoise = (dice: Dice, softness: number) => {
	let last = 0;
	return () => {
		last += (dice.next() * 2 - 1 - last) * softness;
		return last;
	};
};

/** A string leaves the finger within so many samples. */
const FINGER = 48;

export interface StringTone {
	/** 0 soft, 1 sharp. */
	readonly bright?: number;
	/** Seconds until it can no longer be heard. */
	readonly ring?: number;
}

/** A plucked string: noise running round in a loop as long as one swing, a little duller each time. */
export function pluck(
	pitch: number,
	seconds: number,
	dice: Dice,
	{ bright = 0.5, ring = 3.2 }: StringTone = {},
): Float32Array {
	const dullness = 0.32;
	const swing = RATE / pitch - dullness;
	const length = Math.floor(swing);
	// The loop has whole samples; the rest of the swing is read between two of them.
	const rest = swing - length;
	const loss = 0.001 ** (1 / (pitch * ring));
	const noise = softNoise(dice, 0.15 + 0.8 * bright);
	const struck = Float32Array.from({ length: length + 1 }, noise);
	const plucked = Math.max(1, Math.round(length * 0.13));
	const shape = struck.map(
		(x, i) => x - (struck[(i + plucked) % (length + 1)] ?? 0),
	);
	const power = shape.reduce((sum, x) => sum + x * x, 0) / shape.length;
	const loop = shape.map((x) => (0.4 * x) / Math.sqrt(power));
	let at = 0;
	let last = 0;
	return faded(
		drawn(seconds, (_, i) => {
			const next = (at + 1) % (length + 1);
			const x = (loop[at] ?? 0) * rest + (loop[next] ?? 0) * (1 - rest);
			loop[at] = loss * (x + (last - x) * dullness);
			last = x;
			at = next;
			return x * Math.min(1, i / FINGER);
		}),
	);
}

/** A bamboo flute: breath, a gliding start and a vibrato that comes late. */
export function flute(
	pitch: number,
	seconds: number,
	dice: Dice,
): Float32Array {
	const breath = softNoise(dice, 0.25);
	let phase = 0;
	return drawn(seconds, (t) => {
		const vibrato =
			0.007 *
			Math.min(1, Math.max(0, t - 0.25) / 0.5) *
			Math.sin(TURN * 5.1 * t);
		const glide = -0.02 * Math.exp(-t * 45);
		phase += (TURN * pitch * (1 + vibrato + glide)) / RATE;
		const loud = Math.min(1, t / 0.07) * Math.min(1, (seconds - t) / 0.16);
		const tone =
			Math.sin(phase) + 0.28 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase);
		return loud * (tone + (0.1 + 0.5 * Math.exp(-t * 40)) * breath());
	});
}

/** A skin struck by a stick (`hard`: how much of the stick is heard). */
export function drum(
	pitch: number,
	seconds: number,
	dice: Dice,
	hard = 0.4,
): Float32Array {
	const stick = softNoise(dice, 0.2);
	let phase = 0;
	return faded(
		drawn(seconds, (t) => {
			phase += (TURN * pitch * (1 + 1.6 * Math.exp(-t * 34))) / RATE;
			return (
				Math.sin(phase) * Math.exp((-t * 6) / seconds) +
				2 * hard * stick() * Math.exp(-t * 42)
			);
		}),
		0.02,
	);
}

const BRONZE_BELL = [1, 2, 2.76, 3.9, 5.4, 7.1] as const;
export const STEEL = [1, 1.51, 2.27, 2.91, 3.63, 4.4] as const;
export const COIN = [1, 1.48, 2.2] as const;

/** Struck metal: each partial of the list (in pitches) dies sooner than the one before. */
export function bell(
	pitch: number,
	seconds: number,
	partials: readonly number[] = BRONZE_BELL,
	haste = 3.5,
): Float32Array {
	const heard = partials.filter((partial) => pitch * partial < RATE * 0.45);
	return faded(
		drawn(
			seconds,
			(t, i) =>
				heard.reduce(
					(sum, partial, n) =>
						sum +
						(Math.sin(TURN * pitch * partial * t) *
							Math.exp((-(5 + n * haste) * t) / seconds)) /
							(1 + n * 0.8),
					0,
				) * Math.min(1, i / 40),
		),
		0.02,
	);
}

/** Wind, water, fire: a band of noise gliding from one pitch to another. `swell` tells the loudness from 0 to 1. */
export function rush(
	from: number,
	to: number,
	seconds: number,
	dice: Dice,
	breadth = 0.25,
	swell = (share: number) => Math.sin(Math.PI * share),
): Float32Array {
	let low = 0;
	let band = 0;
	return drawn(seconds, (t) => {
		const share = t / seconds;
		const pitch = Math.min(from * (to / from) ** share, RATE / 6);
		const width = 2 * Math.sin((Math.PI * pitch) / RATE);
		low += width * band;
		band += width * (dice.next() * 2 - 1 - low - breadth * band);
		return 0.5 * band * swell(share);
	});
}
