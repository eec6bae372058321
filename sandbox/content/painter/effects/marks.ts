/*
 * Paints signs, lights, letters and small rewards around 0, 0, as they look at one moment of a run
 * from 0 to 1. Some are motions themselves, others are functions that take a colour, word or size
 * and return one. Looping ones move by whole turns, or by steps that bring each piece to its
 * neighbour's place, so the end joins the start; others, such as `touched` and `burst`, play out
 * and fade. Many change opacity, turn or scale without restoring them, so a pen should come fresh
 * or saved.
 */
import {
	downward,
	fade,
	inked,
	lerp,
	lined,
	type Pen,
	points,
	stroke,
	trace,
	traceCircle,
	traceNotched,
	traceOval,
} from "../brush";
import { glow } from "../kit/shapes";
import { giltLetters, write } from "../letters";
import { drawThing } from "../treasures/treasure";
import type { Sign } from "../words";
import { type Motion, phase, scattered, sparkle, swell, TURN } from "./motion";

/**
 * From light to dark, top to bottom, for `downward`; shared by the arrows, the coins and the seal
 * of the packet.
 */
const gilt = ["#fdecb6", "#e6bd66", "#b97c34"];

/** Points down, and nods. */
export const arrowDown: Motion = (pen, time) => {
	const nod = Math.sin(time * TURN) * 12;
	for (const [y, opacity] of [
		[-44, 0.45],
		[-8, 1],
	] as const) {
		pen.save();
		// Multiplied, not set, so that an opacity already on the pen still counts.
		pen.globalAlpha *= opacity;
		pen.translate(0, y + nod);
		trace(pen, points("-46,-22 0,14 46,-22 46,4 0,42 -46,4"));
		inked(pen, downward(pen, -22, 42, gilt), 6, "#5a2a12");
		pen.restore();
	}
};

/** A large arrow that hangs over what is meant. */
export const pointer: Motion = (pen, time) => {
	// Half a turn without its sign: the arrow rests at 0, hangs 22 higher at time 0.5 and is back
	// at the end.
	pen.translate(0, -Math.abs(Math.sin(time * Math.PI)) * 22);
	trace(pen, points("-22,-80 22,-80 22,-18 50,-18 0,44 -50,-18 -22,-18"));
	inked(
		pen,
		downward(pen, -80, 44, ["#ffd98a", "#e2552f", "#a52f20"]),
		7,
		"#4a120b",
	);
	trace(pen, points("-12,-70 12,-70 12,-8 24,-8"), false);
	lined(pen, 5, fade("#fff6d8", 0.8));
};

/** Rings that run outwards and fade. */
export const ripple =
	(colour: string, flatness = 1): Motion =>
	(pen, time) => {
		for (let i = 0; i < 3; i++) {
			// The three rings are a third of the run apart. Each grows from a radius of 30 to 92
			// while its line gets thinner and fainter.
			const t = phase(time, i / 3);
			traceOval(pen, 0, 0, 30 + t * 62, (30 + t * 62) * flatness);
			lined(pen, lerp(9, 2, t), fade(colour, (1 - t) * 0.9));
		}
	};

/** Shows what is to be tapped: a ring that closes in, with a bright rim. */
export const guideCircle: Motion = (pen, time) => {
	// Runs from 1 to 0 and back: the outer ring shrinks from 88 to 66 and grows brighter on the
	// way, from 0.35 to 0.85.
	const beat = 0.5 + 0.5 * Math.cos(time * TURN);
	traceCircle(pen, 0, 0, 66 + beat * 22);
	lined(pen, 5, fade("#ffe9a8", 0.85 - beat * 0.5));
	for (const [width, colour] of [
		[13, fade("#b53424", 0.75)],
		[7, "#ffd66e"],
		[2.4, "#fffbe8"],
	] as const) {
		traceCircle(pen, 0, 0, 62);
		lined(pen, width, colour);
	}
	for (let i = 0; i < 4; i++) {
		// In one run a spark moves a quarter turn, to where the next one began. As all four look
		// alike, the loop shows no jump.
		const angle = ((i + time) * TURN) / 4;
		sparkle(pen, Math.cos(angle) * 62, Math.sin(angle) * 62, 13);
	}
};

/** The short answer to a touch. */
export const touched: Motion = (pen, time) => {
	traceCircle(pen, 0, 0, 12 + time * 56);
	lined(pen, lerp(10, 1, time), fade("#ffe9a8", 1 - time));
	for (let i = 0; i < 6; i++) {
		const angle = (i * TURN) / 6 + 0.4;
		const out = 18 + time * 62;
		pen.globalAlpha = 1 - time;
		sparkle(
			pen,
			Math.cos(angle) * out,
			Math.sin(angle) * out,
			13 * (1 - time * 0.6),
		);
	}
};

/** Pieces of a running light, from its head to the end of its tail. */
const TAIL = 12;

/** Two lights that run along a frame's line; the middle stays free. */
export const shiningRim =
	(width: number, height: number, notch = 9): Motion =>
	(pen, time) => {
		// Traced once, then stroked again by each call of `line`; nothing in between may begin
		// another path.
		traceNotched(pen, -width / 2, -height / 2, width, height, notch);
		const line = (thick: number, colour: string, opacity: number) => {
			lined(pen, thick, fade(colour, opacity));
		};
		const breath = 0.75 + 0.25 * Math.sin(time * TURN);
		line(6, "#ffd66e", 0.16 * breath);
		line(2, "#ffd66e", 0.8 * breath);
		// The length of the line. Each corner gives up two straight pieces of `notch` and gains a
		// quarter circle: for 84 by 64 with a notch of 9 that is 296 - 15.5, about 280.5. With a
		// wrong length the dashes below would not close up after a round.
		const round = 2 * (width + height) - (8 - TURN) * notch;
		const piece = round / 60;
		pen.lineCap = "round";
		for (const start of [0, 0.5])
			for (let i = 0; i < TAIL; i++) {
				const bright = 1 - i / TAIL;
				// One dash and a gap for the rest of the way, so a single piece shows at a time.
				// The offset shifts it back by `i` pieces from the head, and as time grows it runs
				// forward. Twelve pieces of a sixtieth make a tail one fifth of the way round.
				pen.setLineDash([piece, round - piece]);
				pen.lineDashOffset = i * piece - phase(time + start, 0) * round;
				line(3 + 5 * bright, "#ffe9a8", 0.22 * bright);
				line(1 + 2 * bright, "#fffbe6", bright);
			}
	};

/** The same light around something round. */
export const shiningRing =
	(radius: number): Motion =>
	(pen, time) => {
		const breath = 0.75 + 0.25 * Math.sin(time * TURN);
		const arc = (from: number, to: number, thick: number, colour: string) => {
			pen.beginPath();
			pen.arc(0, 0, radius, from, to);
			lined(pen, thick, colour);
		};
		arc(0, TURN, 6, fade("#ffd66e", 0.3 * breath));
		arc(0, TURN, 2, fade("#ffd66e", 0.8 * breath));
		const piece = TURN / 48;
		for (const start of [0, 0.5])
			for (let i = 0; i < TAIL; i++) {
				const bright = 1 - i / TAIL;
				// The head is at i = 0 and the tail lies behind it. Twelve pieces of a 48th make a
				// quarter of the ring, so the two lights, half a turn apart, never touch.
				const from = (time + start) * TURN - i * piece;
				arc(from, from + piece, 2 + 4 * bright, fade("#ffe9a8", 0.3 * bright));
				arc(from, from + piece, 1 + 2 * bright, fade("#fffbe6", bright));
			}
	};

/** Coins on a turning ring, the first the brightest. */
export const waiting: Motion = (pen, time) => {
	for (let i = 0; i < 8; i++) {
		// Rounded down, so the coins do not glide: they keep to eight fixed places and the
		// brightness passes from one to the next. The coin with i = 7 is the brightest, with full
		// opacity and a radius of 15.
		const place = ((i - Math.floor(time * 8)) * TURN) / 8 - Math.PI / 2;
		const bright = i / 7;
		pen.save();
		pen.globalAlpha = 0.2 + 0.8 * bright;
		pen.translate(Math.cos(place) * 54, Math.sin(place) * 54);
		traceCircle(pen, 0, 0, 10 + bright * 5);
		inked(pen, downward(pen, -14, 14, gilt), 2.4, "#4a2a12");
		pen.fillStyle = "#4a2a12";
		pen.fillRect(-3.4, -3.4, 6.8, 6.8);
		pen.restore();
	}
};

/** A column of light with rising leaves of gold: something has grown. */
export const levelUp: Motion = (pen, time) => {
	const strong = swell(time);
	pen.fillStyle = downward(pen, -95, 80, [
		fade("#ffe9a8", 0),
		fade("#ffd66e", 0.4 * strong),
		fade("#ffe9a8", 0.5 * strong),
	]);
	trace(pen, points("-44,-95 44,-95 56,80 -56,80"));
	pen.fill();
	for (const [size, low] of [
		[1, 80],
		[0.72, 62],
	] as const) {
		traceOval(pen, 0, low, 70 * size * strong, 17 * size * strong);
		lined(pen, 4, fade("#fff2c0", 0.9 * strong));
	}
	for (let i = 0; i < 2; i++) {
		// Two arrowheads half a run apart, each climbing from 50 to -60.
		const t = phase(time, i / 2);
		pen.save();
		pen.globalAlpha = swell(t);
		pen.translate(0, 50 - t * 110);
		trace(pen, points("-26,12 0,-14 26,12 26,24 0,-1 -26,24"));
		inked(pen, downward(pen, -14, 24, gilt), 3, "#5a2a12");
		pen.restore();
	}
	scattered(12, "level", (dice, offset) => {
		const t = phase(time, offset);
		const x = dice.between(-50, 50) + Math.sin((t + offset) * TURN) * 6;
		pen.globalAlpha = swell(t);
		sparkle(pen, x, 70 - t * 150, dice.between(5, 11));
	});
};

/** Gold motes drift up; nothing below is hidden. */
export const softGlow: Motion = (pen, time) => {
	glow(pen, 0, 0, 84, "#ffd98a", 0.22 + 0.16 * Math.sin(time * TURN));
	scattered(10, "mote", (dice, offset) => {
		const t = phase(time, offset);
		pen.globalAlpha = swell(t) * 0.9;
		sparkle(pen, dice.between(-62, 62), 60 - t * 120, dice.between(5, 10));
	});
};

/** Bursts open with rays. */
export const burst =
	(colour = "#ffd66e"): Motion =>
	(pen, time) => {
		glow(pen, 0, 0, 90, colour, 0.7 * (1 - time));
		for (let i = 0; i < 14; i++) {
			const angle = (i * TURN) / 14 + 0.1;
			const from = 16 + time * 50;
			// Odd rays are 12 longer. At the start an even ray reaches from 16 to 52; at the end
			// both its ends lie at 66 and it has shrunk to nothing.
			const to = from + 36 * (1 - time) + (i % 2) * 12;
			stroke(
				pen,
				[
					[Math.cos(angle) * from, Math.sin(angle) * from],
					[Math.cos(angle) * to, Math.sin(angle) * to],
				],
				[1, 7 * (1 - time) + 1, 1],
				i % 2 ? "#fffbe8" : colour,
				3,
			);
		}
	};

/** A word that is stamped down and stays a while. */
export const stamped =
	(word: string, colour = "#cf3d29"): Motion =>
	(pen, time) => {
		// Comes down from 1.45 to its true size within the first quarter. The opacity is full from
		// a sixth of the run until three quarters, then falls to 0.
		const size = time < 0.25 ? lerp(1.45, 1, time / 0.25) : 1;
		pen.globalAlpha = Math.min(1, time * 6, (1 - time) * 4);
		pen.scale(size, size);
		pen.rotate(-0.1);
		const width = 30 + word.length * 44;
		traceNotched(pen, -width / 2, -38, width, 76, 7);
		inked(pen, colour, 3, "#4a120b");
		traceNotched(pen, -width / 2 + 7, -31, width - 14, 62, 5);
		lined(pen, 2.4, "#f8e7c0");
		write(pen, word, 0, 0, {
			font: "title",
			size: 46,
			colour: "#fff6df",
			align: "center",
		});
	};

/** Gilt letters with a gleam that passes over them. */
export const title =
	(word: string, size = 58): Motion =>
	(pen, time) => {
		const look = {
			font: "title",
			size,
			align: "center",
			spacing: 4,
		} as const;
		write(pen, word, 0, 0, {
			...look,
			...giltLetters,
			outline: 4,
		});
		// From here on paint sticks only where something is painted already, so the letters have
		// to come first, and anything else beneath them would catch the gleam too.
		pen.globalCompositeOperation = "source-atop";
		const x = lerp(-260, 260, time);
		const gleam = pen.createLinearGradient(x - 40, 0, x + 40, 16);
		for (const [at, strength] of [
			[0, 0],
			[0.5, 0.85],
			[1, 0],
		] as const)
			gleam.addColorStop(at, fade("#ffffff", strength));
		pen.fillStyle = gleam;
		pen.fillRect(-300, -60, 600, 120);
	};

/** A red packet that swings, or opens and gives its coins away. */
export const packet =
	(seal: string, opens: boolean): Motion =>
	(pen, time) => {
		// Fully open at time 0.4; from 0.7 on the whole packet fades. One that does not open stays
		// at 0 and swings instead.
		const open = opens ? Math.min(1, time * 2.5) : 0;
		if (opens) pen.globalAlpha = time > 0.7 ? (1 - time) / 0.3 : 1;
		pen.rotate(opens ? 0 : Math.sin(time * TURN) * 0.12);
		if (!opens)
			glow(pen, 0, 0, 92, "#ffd66e", 0.3 + 0.12 * Math.sin(time * TURN));
		pen.beginPath();
		pen.roundRect(-44, -54, 88, 112, 8);
		inked(
			pen,
			downward(pen, -54, 58, ["#e8553a", "#c9301f", "#92190f"]),
			4,
			"#4a120b",
		);
		// Between body and flap, so that the coins pass in front of the packet but behind its flap
		// and seal.
		if (open) coinsFly(pen, time);
		// Pulls the middle of the flap's curve: at 24 it hangs down over the packet, at -46 it
		// stands up above the edge.
		const flap = lerp(24, -46, open);
		pen.beginPath();
		pen.moveTo(-44, -44);
		pen.quadraticCurveTo(0, -54 + flap * 1.9, 44, -44);
		pen.lineTo(44, -50);
		pen.lineTo(-44, -50);
		pen.closePath();
		inked(pen, "#d9432c", 3, "#4a120b");
		traceCircle(pen, 0, lerp(-8, -40, open), 19);
		inked(pen, downward(pen, -28, 12, gilt), 3, "#5a2a12");
		write(pen, seal, 0, lerp(-8, -40, open), {
			font: "title",
			size: 24,
			colour: "#8c2519",
			align: "center",
		});
	};

function coinsFly(pen: Pen, time: number) {
	scattered(12, "coin", (dice) => {
		// All these angles point upwards, as y grows downwards. The term with `time * time` then
		// pulls the coins back like a weight.
		const angle = dice.between(-2.7, -0.45);
		const speed = dice.between(70, 130);
		const x = Math.cos(angle) * speed * time;
		const y = -30 + Math.sin(angle) * speed * time + 70 * time * time;
		// The height swings with the cosine, so the coin seems to spin; the 2 added keeps its edge
		// visible, and `speed` sets each coin at a different point of its turn.
		traceOval(pen, x, y, 10, 10 * Math.abs(Math.cos(time * 9 + speed)) + 2);
		inked(pen, "#f0c25c", 2, "#6e4414");
	});
}

/** A thing in a quiet light of its own. All of it follows its breath, so that half of the frames are the same. */
export const relic =
	(sign: Sign, light: string, isAwake = true): Motion =>
	(pen, time) => {
		const breath = Math.sin(time * TURN);
		glow(pen, 0, 0, 92, light, (0.4 + 0.14 * breath) * (isAwake ? 1 : 0.2));
		// Asleep, the thing lies still in dull steel with a fifth of the light and no sparks. The
		// sign is copied, so the caller's own keeps its material.
		if (!isAwake) {
			pen.globalAlpha *= 0.55;
			drawThing(pen, { ...sign, material: "steel" }, 0, 0, 140);
			return;
		}
		for (let i = 0; i < 8; i++) {
			// Follows the breath and not the time, so the sparks sway by up to a sixteenth of a
			// turn to either side and do not circle.
			const angle = ((i + breath / 2) * TURN) / 8;
			sparkle(
				pen,
				Math.cos(angle) * 84,
				Math.sin(angle) * 84,
				7 + 3 * Math.sin(2 * breath + i),
				light,
			);
		}
		drawThing(pen, sign, 0, breath * 3, 140);
	};
