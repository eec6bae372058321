/*
 * Checks the scores as text and the finished sounds as numbers. The scores are parsed with the
 * same reader that the music uses, so a miscounted bar shows up here before it shifts a melody
 * against its chords. Tuning, the seam of a loop and loudness are measured on the samples
 * themselves.
 */
import { expect, test } from "vitest";
import { Dice } from "../painter/brush";
import { soundByName } from "./byName";
import { pluck, RATE } from "./instruments";
import { notes } from "./music";
import { scores } from "./scores";

test("every bar of every melody holds four beats, every phrase four bars", () => {
	for (const [mood, { phrases, chords, lead }] of Object.entries(scores)) {
		expect([chords.length, lead.length], mood).toEqual(
			Array(2).fill(phrases.length),
		);
		for (const phrase of phrases) {
			const bars = phrase.split("|");
			const beats = bars.map((bar) =>
				notes(bar).reduce((sum, note) => sum + note.beats, 0),
			);
			expect(beats, `${mood}: ${phrase}`).toEqual([4, 4, 4, 4]);
		}
	}
});

test("a plucked string is in tune", () => {
	const wanted = 329.63;
	const string = pluck(wanted, 1, new Dice("tune"));
	// How strongly one frequency is present: the string is compared with a cosine and a sine,
	// under a window that fades both ends so that the cut doesn't blur the peak.
	const turns = (pitch: number) => {
		let [re, im] = [0, 0];
		for (const [i, x] of string.entries()) {
			const window = Math.sin((Math.PI * i) / string.length) ** 2;
			re += x * window * Math.cos((2 * Math.PI * pitch * i) / RATE);
			im += x * window * Math.sin((2 * Math.PI * pitch * i) / RATE);
		}
		return Math.hypot(re, im);
	};
	// Tries offsets from -20 to 20 cents, hundredths of a half tone; the strongest may lie at most
	// 3 from the wanted pitch.
	const cents = Array.from({ length: 41 }, (_, i) => i - 20);
	const loudest = cents.reduce((best, c) =>
		turns(wanted * 2 ** (c / 1200)) > turns(wanted * 2 ** (best / 1200))
			? c
			: best,
	);
	expect(Math.abs(loudest)).toBeLessThanOrEqual(3);
});

test("music runs from its end into its beginning without a gap or a click", () => {
	const track = soundByName("shanzhuang");
	const around = [...track.slice(-RATE / 10), ...track.slice(0, RATE / 10)];
	const steps = around.slice(1).map((x, i) => Math.abs(x - (around[i] ?? 0)));
	// With 2400 samples from each side, step 2399 leads from the track's last sample to its first.
	// It may not exceed the largest of the other steps nearby.
	const seam = steps[RATE / 10 - 1] ?? 1;
	expect(seam).toBeLessThanOrEqual(
		Math.max(...steps.filter((s) => s !== seam)),
	);
	// The last notes still ring while the first are played.
	const loudness = (part: Float32Array) =>
		Math.sqrt(part.reduce((sum, x) => sum + x * x, 0) / part.length);
	expect(loudness(track.slice(-RATE / 20))).toBeGreaterThan(0.003);
	expect(loudness(track.slice(0, RATE / 20))).toBeGreaterThan(0.003);
});

test("effects are loud enough to be heard and never distorted", () => {
	for (const name of [
		"33-attack1",
		"15-reap",
		"24-talk1",
		"hit_thunder",
		"x",
	]) {
		const peak = soundByName(name).reduce(
			(m, x) => Math.max(m, Math.abs(x)),
			0,
		);
		expect(peak, name).toBeGreaterThan(0.2);
		expect(peak, name).toBeLessThan(0.95);
	}
});
