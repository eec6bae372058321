/*
 * Paints the looped looks that drift over a city and offers them by name in `weather`. `falling`
 * and `rising` build several of them, and `leaf` supplies what some of the falling ones draw; the
 * others are motions of their own. Falling things, sparks, clouds, sand and lanterns each run on
 * their own time and fade out at its ends, where they jump back to their start. A few leave the
 * pen's opacity or position changed, so the caller has to restore it.
 */
import { drawFlag } from "../army/flag";
import {
	type Dice,
	fade,
	filled,
	inked,
	lerp,
	lined,
	type Pen,
	points,
	stroke,
	trace,
	traceCircle,
	traceOval,
} from "../brush";
import { glow } from "../kit/shapes";
import { cloth, figureInk } from "../palette";
import { drawThing } from "../treasures/treasure";
import { type Motion, phase, scattered, sparkle, swell, TURN } from "./motion";

/** Things that fall, turning and swaying; none is lost when the movement begins anew. */
const falling =
	(
		count: number,
		draw: (pen: Pen, dice: Dice, turn: number) => void,
		sway = 22,
	): Motion =>
	(pen, time) =>
		scattered(count, "fall", (dice, offset, i) => {
			const t = phase(time, offset);
			// Starts at a random place, slides to the right by `sway` during the fall and swings
			// by half of it: with 22, it ends 22 further right and strays up to 11 to either side.
			const x =
				dice.between(-92, 70) +
				Math.sin((t + offset) * TURN) * sway * 0.5 +
				t * sway;
			pen.save();
			// Multiplies instead of setting, so an opacity the caller has chosen still counts. The
			// factor 2.2 gives full strength after about 15% of the fall.
			pen.globalAlpha *= Math.min(1, swell(t) * 2.2);
			pen.translate(x, lerp(-96, 92, t));
			draw(pen, dice, t * TURN + i);
			pen.restore();
		});

/**
 * Makes the drawing step for `falling`. The squeeze comes after the turn, so it works across the
 * leaf's own length, between half and full height, and looks like tumbling. The type asks for at
 * least one colour, as one is picked for each leaf.
 */
const leaf =
	(colours: readonly [string, ...string[]]) =>
	(pen: Pen, dice: Dice, turn: number) => {
		pen.rotate(turn);
		pen.scale(1, 0.5 + 0.5 * Math.abs(Math.cos(turn)));
		trace(pen, points("-9,0 -3,-6 5,-5 10,0 5,5 -3,6"));
		inked(pen, dice.pick(colours), 1, fade(figureInk, 0.6));
	};

const rising =
	(colour: string): Motion =>
	(pen, time) => {
		// Has to come before the sparks, which overwrite the pen's opacity and don't put it back.
		// Its strength breathes between 0.14 and 0.3.
		glow(pen, 0, 10, 92, colour, 0.22 + 0.08 * Math.sin(time * TURN));
		scattered(13, "rise", (dice, offset) => {
			const t = phase(time, offset);
			pen.globalAlpha = swell(t);
			sparkle(
				pen,
				dice.between(-80, 80),
				80 - t * 160,
				dice.between(5, 10),
				colour,
			);
		});
	};

const clouds: Motion = (pen, time) =>
	scattered(5, "cloud", (dice, offset) => {
		const t = phase(time, offset);
		const [x, y] = [lerp(-66, 66, t), dice.between(-50, 66)];
		pen.save();
		pen.globalAlpha = swell(t) * 0.8;
		pen.fillStyle = "#fbf5e4";
		pen.beginPath();
		for (const [dx, dy, size] of [
			[-22, 3, 11],
			[-8, -4, 16],
			[10, -2, 14],
			[25, 4, 9],
		] as const) {
			pen.moveTo(x + dx + size, y + dy);
			pen.arc(x + dx, y + dy, size, 0, TURN);
		}
		pen.fill();
		pen.restore();
	});

const sand: Motion = (pen, time) =>
	scattered(22, "sand", (dice, offset) => {
		const t = phase(time, offset);
		const [x, y] = [lerp(-120, 110, t), dice.between(-40, 84)];
		const length = dice.between(18, 46);
		stroke(
			pen,
			[
				[x - length, y + 3],
				[x, y - 2],
				[x + length, y],
			],
			[0.4, dice.between(2, 5), 0.4],
			fade("#e8cf98", swell(t) * 0.8),
			4,
		);
	});

const lanterns: Motion = (pen, time) =>
	scattered(5, "lantern", (dice, _, i) => {
		// The index fixes the column, 38 units from the next, so the start in time can be a random
		// throw instead of the even offset.
		const t = phase(time, dice.next());
		const [x, y] = [-76 + i * 38 + Math.sin(t * TURN) * 5, lerp(84, -92, t)];
		const size = dice.between(30, 40);
		pen.globalAlpha = Math.min(1, swell(t) * 2);
		glow(pen, x, y, size, "#ffc35a", 0.5);
		drawThing(
			pen,
			{ glyph: "asian-lantern", material: "cinnabar" },
			x,
			y,
			size,
		);
	});

const torches: Motion = (pen, time) => {
	for (const [i, x] of [-72, -24, 24, 72].entries()) {
		stroke(
			pen,
			[
				[x, 70],
				[x, 30],
			],
			[5, 6, 6],
			"#6a4222",
			2,
		);
		glow(pen, x, 20, 34, "#ff9a3a", 0.5);
		for (const [size, colour] of [
			[1, "#d9472b"],
			[0.7, "#f39a3a"],
			[0.4, "#ffe38c"],
		] as const) {
			// Two whole swings per run close the loop. Adding `size` puts the three flames of a
			// torch out of step with one another.
			const lick = Math.sin((time * 2 + i * 0.3 + size) * TURN) * 4;
			stroke(
				pen,
				[
					[x, 34],
					[x + lick * 0.4, 20],
					[x + lick, 34 - 40 * size],
				],
				[9 * size, 17 * size, 0.6],
				colour,
				5,
			);
		}
	}
};

const banners: Motion = (pen, time) => {
	for (const [i, x] of [-90, -24, 46].entries())
		drawFlag(
			pen,
			x,
			76,
			92 + (i % 2) * 14,
			[cloth.cinnabar, cloth.ochre, cloth.azure][i] ?? cloth.azure,
			{
				wind: phase(time, i / 3),
			},
		);
};

/** On the pond's front, which its halls leave open. */
const ripples: Motion = (pen, time) =>
	scattered(6, "ripple", (dice, offset) => {
		const t = phase(time, offset);
		// Half a turn keeps the sine at 0 or above, so the rings lie between y 12 and 32, on the
		// near side.
		const angle = dice.between(0, TURN / 2);
		traceOval(
			pen,
			46 * Math.cos(angle),
			12 + 20 * Math.sin(angle),
			3 + t * 12,
			1 + t * 4,
		);
		lined(pen, 2, fade("#eafaf4", 1 - t));
	});

const phoenix: Motion = (pen, time) => {
	const beat = Math.sin(time * TURN * 2);
	const angle = time * TURN;
	const [x, y] = [Math.cos(angle) * 56, Math.sin(angle) * 22 - 10];
	pen.translate(x, y);
	// On the lower half of its path the bird flies to the left, so it is mirrored there to look
	// ahead. This must follow the move to x, y, or its place would be mirrored too.
	if (Math.sin(angle) > 0) pen.scale(-1, 1);
	glow(pen, 0, 0, 44, "#ff9a3a", 0.5);
	for (const [lean, colour] of [
		[-10, "#e2552f"],
		[0, "#ffb347"],
		[10, "#d9432c"],
	] as const)
		stroke(
			pen,
			[
				[-8, 2],
				[-34, 10 + lean * 0.5],
				[-60, 4 + lean + beat * 4],
			],
			[4, 8, 1],
			colour,
			6,
		);
	for (const side of [-1, 1])
		stroke(
			pen,
			[
				[0, 0],
				[-6, -18 * beat * (side > 0 ? 1 : 0.8) - 8],
				[-18 + side * 8, -34 * beat - 8],
			],
			[10, 14, 1],
			side > 0 ? "#f39a3a" : "#c9401f",
			6,
		);
	stroke(pen, points("-14,4 4,0 18,-8"), [5, 13, 7], "#e2552f", 6);
	traceCircle(pen, 21, -11, 6.4);
	inked(pen, "#ffb347", 1.4, figureInk);
};

/** What drifts over a city, by the name of its look. */
export const weather: Readonly<Record<string, Motion>> = {
	banners,
	clouds,
	golden_light: rising("#ffe08a"),
	lanterns,
	maple_leaves: falling(13, leaf(["#c8442c", "#e07a35", "#a5331f"])),
	petals: falling(14, leaf(["#f3b7bd", "#e9a3a0", "#fbe0dd"])),
	phoenix,
	ripples,
	sand,
	snow: falling(
		20,
		(pen, dice) => {
			traceCircle(pen, 0, 0, dice.between(2.4, 5));
			filled(pen, "#ffffff");
		},
		12,
	),
	stars: (pen, time) =>
		scattered(14, "star", (dice, offset) => {
			pen.globalAlpha = swell(phase(time, offset));
			sparkle(
				pen,
				dice.between(-88, 88),
				dice.between(-88, 50),
				dice.between(6, 13),
				"#fff6c8",
			);
		}),
	torches,
};
