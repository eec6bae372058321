/*
 * Turns the score of a mood into one track of samples that can be repeated without a seam. The
 * notation is parsed into tones and beats, each tone is rendered by an instrument, and the result
 * is added to a shared tape at its beat. Times are counted in beats from the start of the piece,
 * sixteen a phrase, and become seconds only when a sound is laid down. One random source serves
 * the whole piece, so hall and levelling come last, when the tape is full.
 */
import { Dice } from "../painter/brush";
import { bell, drum, flute, pluck, silence } from "./instruments";
import { inHall, levelled, wrapInto } from "./mixing";
import { type Mood, type Score, scores } from "./scores";

/**
 * A first character that isn't listed, such as "0", finds nothing here and so becomes a rest.
 */
const HALF_TONES: Readonly<Record<string, number>> = {
	1: 0,
	2: 2,
	3: 4,
	5: 7,
	6: 9,
};

/** Four tones upwards that sound well under a bar. */
const CHORDS: Readonly<Record<string, string>> = {
	1: "1, 5, 1 3",
	2: "2, 6, 2 5",
	3: "3, 6, 1 3",
	5: "5, 2 5 6",
	6: "6,, 3, 6, 1",
};

export interface Note {
	/** Half tones above the tone "1"; none for a rest. */
	readonly tone: number | undefined;
	readonly beats: number;
}

/** Reads notes separated by blanks. */
export function notes(text: string): Note[] {
	// Two blanks in a row would give an empty note, which counts as a rest of one beat.
	return text.split(" ").map((note) => {
		const count = (mark: string) => note.split(mark).length - 1;
		const base = HALF_TONES[note.charAt(0)];
		// The dot lengthens only the short or plain beat; dashes are added whole afterwards. So
		// "6,_" is tone 9 - 12 = -3 for half a beat, "5." lasts 1.5 beats and "1---" lasts 4.
		const beats =
			(count("_") ? 0.5 : count("=") ? 0.25 : 1) * (count(".") ? 1.5 : 1) +
			count("-");
		return {
			tone: base === undefined ? base : base + 12 * (count("'") - count(",")),
			beats,
		};
	});
}

const pitch = (halfTones: number) => 32.703 * 2 ** (halfTones / 12);

/** Plays one score onto a tape whose end runs into its beginning. */
class Band {
	private readonly dice: Dice;
	private readonly beat: number;
	private readonly tape: Float32Array;

	constructor(
		mood: Mood,
		private readonly score: Score,
	) {
		this.dice = new Dice(`music ${mood}`);
		this.beat = 60 / score.pace;
		// Four phrases at pace 66 make 64 beats of 60 / 66 s, about 58.2 s.
		this.tape = silence(score.phrases.length * 16 * this.beat);
	}

	play(): Float32Array {
		const { phrases, lead, chords, drums } = this.score;
		phrases.forEach((phrase, i) => {
			const start = i * 16;
			const leader = lead[i] ?? "z";
			// "z" is the zither alone, "f" the flute alone, and "b" both, with the flute an octave
			// higher and softer.
			if (leader !== "f") this.zither(phrase, start, 0.5);
			if (leader === "f") this.flute(phrase, start, 0, 0.1);
			if (leader === "b") this.flute(phrase, start, 12, 0.07);
			[...(chords[i] ?? "")].forEach((chord, bar) => {
				this.accompany(chord, start + bar * 4);
			});
			this.add(bell(pitch(this.score.key - 12), 4), start, 0.06);
			if (drums) this.drums(drums, start);
		});
		return levelled(inHall(this.tape, 0.3, true), 0.1);
	}

	/** Nobody plays quite on the beat. */
	private add(sound: Float32Array, beat: number, loud: number) {
		// Up to 10 ms early or late. On beat 0 the time can be negative; wrapInto then starts the
		// sound at the tape's end.
		const late = this.dice.between(-0.01, 0.01);
		wrapInto(this.tape, sound, beat * this.beat + late, loud);
	}

	private string(tone: number, seconds: number, bright: number, ring: number) {
		return pluck(pitch(this.score.key + tone), seconds, this.dice, {
			bright,
			ring,
		});
	}

	private melody(
		phrase: string,
		start: number,
		each: (tone: number, at: number, beats: number) => void,
	) {
		let at = start;
		// Strokes between bars carry no time of their own: a bar that is too short or long shifts
		// the rest of the phrase against chords and drums.
		for (const { tone, beats } of phrase.split("|").flatMap(notes)) {
			if (tone !== undefined) each(tone, at, beats);
			at += beats;
		}
	}

	private zither(phrase: string, start: number, loud: number) {
		this.melody(phrase, start, (tone, at, beats) => {
			// Beat lengths are sums of binary fractions, so the comparison with the first beat of
			// a bar is exact.
			const accent = at % 4 === 0 ? 1.1 : 0.95;
			this.add(this.string(tone, 2.4, 0.4, 4), at, loud * accent);
			// A long note is kept alive by quick strokes that swell and fade.
			const strokes = beats >= 2 ? Math.round((beats - 1) * 6) : 0;
			// Six strokes a beat, from one beat after the pluck: a note of 2 beats gets 6, the
			// last one a sixth of a beat before the next note.
			for (let i = 0; i < strokes; i++)
				this.add(
					this.string(tone, 0.5, 0.4, 1),
					at + 1 + i / 6,
					loud * 0.32 * Math.sin((Math.PI * (i + 1)) / (strokes + 1)),
				);
		});
	}

	private flute(phrase: string, start: number, above: number, loud: number) {
		this.melody(phrase, start, (tone, at, beats) => {
			// The extra 0.12 s lets a note overlap the next one while it fades.
			const seconds = beats * this.beat * 0.98 + 0.12;
			this.add(
				flute(pitch(this.score.key + tone + above), seconds, this.dice),
				at,
				loud,
			);
		});
	}

	private accompany(chord: string, start: number) {
		const tones = notes(CHORDS[chord] ?? "0");
		[...this.score.picking].forEach((finger, half) => {
			// A "." in the picking becomes NaN, finds no tone and leaves the half beat silent.
			const tone = tones[Number(finger)]?.tone;
			if (tone === undefined) return;
			const loud = half === 0 ? 0.3 : this.dice.between(0.12, 0.2);
			this.add(this.string(tone, 2.6, 0.25, 3), start + half / 2, loud);
		});
	}

	private drums(pattern: string, start: number) {
		for (let half = 0; half < 32; half++) {
			const at = start + half / 2;
			const loud = half % 4 === 0 ? 1 : 0.75;
			// The pattern repeats over the 32 half beats of a phrase: 8 characters span one bar,
			// 16 span two. Other characters are pauses.
			switch (pattern[half % pattern.length]) {
				case "D":
					this.add(drum(58, 0.9, this.dice), at, 0.2 * loud);
					break;
				case "d":
					this.add(drum(88, 0.5, this.dice, 0.6), at, 0.12 * loud);
					break;
				case "w":
					this.add(drum(520, 0.1, this.dice, 0.3), at, 0.08 * loud);
			}
		}
	}
}

/** A piece of music for a mood, ready to be repeated for ever. */
export const music = (mood: Mood) => new Band(mood, scores[mood]).play();
