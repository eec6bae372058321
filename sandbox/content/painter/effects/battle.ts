/*
 * Paints the moving effects of a battle, one frame per call: a `Motion` gets the pen and a time,
 * and works out every position from that time, keeping nothing between frames. Blows such as
 * `slash` and `impact` fade out as time nears 1, while others, such as `ward` and `fire`, come
 * back to their first frame there and can be repeated. Shapes are laid around the origin, which
 * the caller has to place. Several effects leave the pen's opacity or transform changed, so the
 * caller must also save and restore the pen around each call.
 */
import {
	downward,
	fade,
	filled,
	inked,
	lerp,
	lined,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceCircle,
	traceOval,
	traceSoft,
	traceStar,
} from "../brush";
import { drawGlyph } from "../glyph";
import { glow } from "../kit/shapes";
import { figureInk, material } from "../palette";
import { type Motion, phase, scattered, swell, TURN } from "./motion";

/** A crescent that sweeps from above to below. */
export const slash: Motion = (pen, time) => {
	// The front edge arrives at time 0.45, while the tail starts to follow at 0.4, so the arc
	// first grows and then shortens from behind.
	const sweep = Math.min(1, time * 2.2);
	const start = -1.25 + Math.max(0, time - 0.4) * 1.6;
	const crescent = (
		radius: number,
		width: number,
		colour: string,
		shift = 0,
	) => {
		const outer: Point[] = [];
		const inner: Point[] = [];
		for (let i = 0; i <= 24; i++) {
			const t = i / 24;
			const angle = lerp(start, -1.25 + 2.5 * sweep, t);
			// The thickness is zero at both ends, where the outer and inner edges meet in a point.
			const thick = Math.sin(t * Math.PI) * width;
			const at = (r: number, squeeze: number): Point => [
				Math.cos(angle) * r * squeeze + shift - 36,
				Math.sin(angle) * r,
			];
			outer.push(at(radius, 0.8));
			inner.push([
				Math.cos(angle) * (radius * 0.8 - thick) + shift - 36,
				Math.sin(angle) * (radius - thick * 0.2),
			]);
		}
		// The inner edge is walked backwards; otherwise the outline would cross itself.
		trace(pen, [...outer, ...inner.reverse()]);
		filled(pen, colour);
	};
	// Full until 0.6, then down to nothing at 1: at 0.8 the opacity is 0.5.
	pen.globalAlpha = time > 0.6 ? (1 - time) / 0.4 : 1;
	// From wide and dark to narrow and white, since each layer covers the middle of the one
	// before.
	crescent(94, 46, fade("#2f86b0", 0.5));
	crescent(92, 32, fade("#8fd6ee", 0.85));
	crescent(90, 16, "#ffffff");
	for (let i = 0; i < 9; i++) {
		const angle = -1.1 + i * 0.26;
		// Sparks appear only where the front has passed: at time 0.2 it stands at -0.15, so the
		// first four are drawn.
		if (angle > -1.25 + 2.5 * sweep) continue;
		// The remainder scatters the sparks by 0 to 9 units, the same in each frame, so they do
		// not flicker.
		const from = 98 + ((i * 37) % 10) + time * 16;
		stroke(
			pen,
			[
				[Math.cos(angle) * from * 0.8 - 36, Math.sin(angle) * from],
				[
					Math.cos(angle) * (from + 20) * 0.8 - 26,
					Math.sin(angle) * (from + 12),
				],
			],
			[0.8, 4, 0.5],
			i % 2 ? "#ffffff" : "#bfe9f6",
			3,
		);
	}
};

/** Steel that shoots forward. */
export const thrust: Motion = (pen, time) => {
	const reach = Math.min(1, time * 2.4);
	pen.globalAlpha = time > 0.6 ? (1 - time) / 0.4 : 1;
	// The two side streaks come first, then the three layers of the main one, brightest last.
	for (const [y, width, colour] of [
		[-20, 5, "#bfe9f6"],
		[18, 4, "#bfe9f6"],
		[0, 26, fade("#2f86b0", 0.55)],
		[0, 15, "#8fd6ee"],
		[0, 7, "#ffffff"],
	] as const)
		stroke(
			pen,
			[
				[-94, y],
				[lerp(-90, 20, reach), y],
				[lerp(-80, 96, reach), y * 0.5],
			],
			[0.6, width, 0.6],
			colour,
			8,
		);
	// The flash waits until the point has arrived, at about 0.42, and shrinks to 14 at the end.
	if (reach === 1) star(pen, 74, 0, 30 * (1 - time) + 14, "#fff6d8");
};

function star(pen: Pen, x: number, y: number, size: number, colour: string) {
	traceStar(pen, x, y, size, 8, 0.42);
	filled(pen, colour);
}

/** The earth breaks under a blow. */
export const shock: Motion = (pen, time) => {
	pen.globalAlpha = time > 0.6 ? (1 - time) / 0.4 : 1;
	for (const [size, colour] of [
		[1, "#8c6a3c"],
		[0.8, "#f3dfae"],
	] as const) {
		traceOval(pen, 0, 46, (30 + time * 64) * size, (9 + time * 18) * size);
		lined(pen, 7 * (1 - time) + 2, colour);
	}
	scattered(11, "stone", (dice, _, i) => {
		// All these angles are negative, so every stone starts upwards, fanned from left to right.
		const angle = lerp(-2.9, -0.25, i / 10);
		const speed = dice.between(80, 130);
		const x = Math.cos(angle) * speed * time;
		// The square of the time pulls the stones back down: one thrown straight up at speed 100
		// is at 42 - 50 + 24 = 16 at half time and at 38 at the end.
		const y = 42 + Math.sin(angle) * speed * time + 96 * time * time;
		const size = dice.between(5, 11);
		traceSoft(
			pen,
			[
				[x - size, y],
				[x - size * 0.2, y - size],
				[x + size, y - size * 0.3],
				[x + size * 0.4, y + size * 0.8],
			],
			4,
		);
		inked(pen, "#b39a72", 2, figureInk);
	});
	if (time < 0.35) star(pen, 0, 30, 64 * (0.4 + time), fade("#fff2c8", 0.9));
};

/** The eight signs turn around what has been thought out. */
export const eightSigns: Motion = (pen, time) => {
	glow(pen, 0, 0, 94, "#8fd6c0", 0.3);
	pen.rotate((time * TURN) / 8);
	for (const radius of [88, 52]) {
		traceCircle(pen, 0, 0, radius);
		lined(pen, 4, "#d9fff0");
	}
	// The three lowest bits of the number are the three lines, the outermost first; a set bit is a
	// whole bar, a clear one a broken bar. Sign 5 is whole, broken, whole.
	for (let sign = 0; sign < 8; sign++) {
		pen.save();
		pen.rotate((sign * TURN) / 8);
		pen.fillStyle = sign % 2 ? "#ffe9a8" : "#bff3df";
		for (let line = 0; line < 3; line++) {
			const y = -80 + line * 9;
			if ((sign >> line) & 1) pen.fillRect(-15, y, 30, 5);
			else {
				pen.fillRect(-15, y, 12, 5);
				pen.fillRect(3, y, 12, 5);
			}
		}
		pen.restore();
	}
	pen.beginPath();
	// The right half of the disc, from top to bottom. The next arc cuts a bay into its lower part
	// and the last adds a bulge to the left above. Each arc starts where the one before ended, so
	// no stray line joins them.
	pen.arc(0, 0, 34, -Math.PI / 2, Math.PI / 2);
	pen.arc(0, 17, 17, Math.PI / 2, -Math.PI / 2, true);
	pen.arc(0, -17, 17, Math.PI / 2, -Math.PI / 2);
	filled(pen, "#1d463e");
	traceCircle(pen, 0, 0, 34);
	lined(pen, 3, "#d9fff0");
};

/** Sound that rolls away from a drum. */
export const drumRoll: Motion = (pen, time) => {
	// Doubling the time makes the drum beat twice in one run.
	drawGlyph(
		pen,
		"drum",
		0,
		14,
		84 + 8 * swell((time * 2) % 1),
		material.cinnabar,
		{
			outline: 4,
		},
	);
	// Three waves, a third of a run apart, widen from radius 44 to 94 while they thin out and
	// fade.
	for (let i = 0; i < 3; i++) {
		const t = phase(time, i / 3);
		pen.lineWidth = lerp(7, 2, t);
		pen.strokeStyle = fade("#ffe9a8", 1 - t);
		for (const side of [0, Math.PI]) {
			pen.beginPath();
			pen.arc(0, 4, 44 + t * 50, side - 0.55, side + 0.55);
			pen.stroke();
		}
	}
};

/**
 * The outline of one flame for `traceSoft`. The lean counts once at the shoulder and twice at the
 * tip, while the foot stays where it is.
 */
const tongue = (
	x: number,
	y: number,
	width: number,
	height: number,
	lean: number,
) =>
	[
		[x - width, y],
		[x - width * 1.1, y - height * 0.3],
		[x - width * 0.3 + lean, y - height * 0.66],
		[x + lean * 2, y - height],
		[x + width * 0.9, y - height * 0.5],
		[x + width * 1.1, y - height * 0.12],
		[x + width * 0.4, y + 3],
	] as const;

/** Fire on the ground, its foot on `base`. */
export const fire =
	(base = 70, size = 1): Motion =>
	(pen, time) => {
		// Dark to bright, each layer smaller than the last, so the darker colours remain as rims.
		for (const [colour, share, count] of [
			["#7c2014", 1.12, 9],
			["#d9472b", 1, 9],
			["#f39a3a", 0.76, 8],
			["#ffe38c", 0.46, 6],
		] as const)
			for (let i = 0; i < count; i++) {
				const across = (i + 0.5) / count - 0.5;
				// Adding the share puts the layers out of step with one another, and the index
				// does the same for neighbours.
				const lick = Math.sin((time + i * 0.29 + share) * TURN);
				// Flames get lower towards the sides. In the second layer at size 1, the middle
				// one moves between about 83 and 120.
				const height =
					118 *
					size *
					share *
					(1 - Math.abs(across) * 1.25) *
					(0.86 + 0.16 * lick);
				traceSoft(
					pen,
					tongue(
						across * 138 * size * share,
						base,
						14 * size * share,
						height,
						lick * 5,
					),
					5,
				);
				filled(pen, colour);
			}
	};

export const heal: Motion = (pen, time) => {
	pen.fillStyle = downward(pen, -90, 62, [
		fade("#a8f0c0", 0),
		fade("#5fc58c", 0.5),
	]);
	pen.fillRect(-36, -90, 72, 152);
	for (let i = 0; i < 3; i++) {
		const t = phase(time, i / 3);
		traceOval(pen, 0, 62 - t * 90, 58 - t * 14, 17 - t * 4);
		lined(pen, 4, fade("#c9ffd8", 1 - t));
	}
	scattered(7, "leaf", (dice, offset, i) => {
		const t = phase(time, offset);
		pen.save();
		// Multiplied rather than set, so an opacity given by the caller still holds.
		pen.globalAlpha *= swell(t);
		drawGlyph(
			pen,
			"three-leaves",
			Math.sin((t + i) * 5) * 40,
			56 - t * 140,
			dice.between(16, 24),
			"#d9ffe0",
		);
		pen.restore();
	});
};

/** A golden bell that lets nothing through. */
export const ward: Motion = (pen, time) => {
	glow(pen, 0, 0, 88, "#f7d98a", 0.3 + 0.1 * Math.sin(time * TURN));
	for (const [radius, width] of [
		[84, 5],
		[70, 2],
	] as const) {
		traceCircle(pen, 0, 0, radius);
		lined(pen, width, "#f6d37e");
	}
	for (let i = 0; i < 8; i++) {
		// In one run each diamond moves to the place of the next, and as all eight are alike the
		// ring closes without a jump.
		const angle = ((i + time) * TURN) / 8;
		pen.save();
		pen.translate(Math.cos(angle) * 77, Math.sin(angle) * 77);
		pen.rotate(angle);
		trace(pen, points("-7,0 0,-10 7,0 0,10"));
		inked(pen, "#fff0b8", 1.4, "#8d6128");
		pen.restore();
	}
};

/** Small arrows that rise or sink: better or worse for a while. */
export const change =
	(up: boolean): Motion =>
	(pen, time) => {
		const colours = up
			? ["#fff6cf", "#ffb347", "#e2552f"]
			: ["#d9e6ff", "#7d8fd9", "#41408c"];
		scattered(6, up ? "up" : "down", (dice, _, i) => {
			// The dice are drawn twice per arrow, first for the moment and then for the size;
			// swapping the draws changes the picture.
			const t = phase(time, dice.next());
			pen.save();
			pen.globalAlpha *= swell(t);
			pen.translate(-58 + i * 23, (up ? 1 : -1) * (60 - t * 118));
			// The negative height turns the arrow over, and its colours with it, because the
			// gradient is made under the same transform.
			pen.scale(0.8 + dice.next() * 0.3, up ? 1 : -1);
			trace(pen, points("0,-26 16,-4 7,-4 7,22 -7,22 -7,-4 -16,-4"));
			inked(pen, downward(pen, -26, 22, colours), 2.6, figureInk);
			pen.restore();
		});
	};

/** Stars turn around a dazed head. */
export const dazed: Motion = (pen, time) => {
	// Sorted from top to bottom, so the stars in front are painted over those behind the head.
	const stars = Array.from({ length: 5 }, (_, i) => {
		const angle = ((i + time * 5) * TURN) / 5;
		return { x: Math.cos(angle) * 62, y: Math.sin(angle) * 18 - 30 };
	}).sort((a, b) => a.y - b.y);
	traceOval(pen, 0, -30, 62, 18);
	lined(pen, 2, fade("#ffe9a8", 0.5));
	for (const { x, y } of stars) {
		// Nearer stars are larger: the size goes from 11.4 at the back to 18.6 in front.
		traceStar(pen, x, y, 15 + (y + 30) * 0.2, 5, 0.45, -Math.PI / 2);
		inked(pen, "#ffd84d", 2.4, "#6e4414");
	}
};

/** Bubbles of something that should not be breathed. */
export const poison: Motion = (pen, time) => {
	glow(pen, 0, 20, 80, "#8f6ab0", 0.35);
	scattered(11, "bubble", (dice, offset) => {
		const t = phase(time, offset);
		// A bubble swells from 0.6 to 1.1 times its drawn size as it rises.
		const size = dice.between(6, 15) * (0.6 + t * 0.5);
		pen.save();
		pen.globalAlpha *= swell(t);
		traceCircle(pen, dice.between(-56, 56), 62 - t * 116, size);
		inked(pen, fade("#9fd17a", 0.75), 2.4, "#3d5a2c");
		pen.restore();
	});
};

/** Ropes pulled tight. */
export const bound: Motion = (pen, time) => {
	const pull = 1 + 0.05 * Math.sin(time * TURN);
	for (const [width, colour] of [
		[15, figureInk],
		[10, "#b98a4c"],
	] as const)
		for (const y of [-34, 2, 38]) {
			stroke(
				pen,
				[
					[-62 * pull, y],
					[0, y + 15],
					[62 * pull, y],
				],
				[width * 0.7, width, width * 0.7],
				colour,
				6,
			);
			// The dark pass only lays the outline; the strands belong on the rope itself.
			if (colour === figureInk) continue;
			// The square makes the strands follow the sag of the rope, deepest in the middle and
			// nothing at 62.
			for (let x = -50; x < 54; x += 13)
				stroke(
					pen,
					[
						[x, y + 4 + 9 * (1 - (x / 62) ** 2)],
						[x + 6, y + 12 * (1 - (x / 62) ** 2)],
					],
					[2, 2.4, 2],
					"#7a5528",
					2,
				);
		}
};

/** A flag with rays behind it. */
export const inspired: Motion = (pen, time) => {
	for (let i = 0; i < 12; i++) {
		const angle = ((i + time) * TURN) / 12;
		stroke(
			pen,
			[
				[Math.cos(angle) * 34, Math.sin(angle) * 34],
				[Math.cos(angle) * 90, Math.sin(angle) * 90],
			],
			[3, 9, 1],
			fade("#ffd66e", 0.55),
			3,
		);
	}
	// Painted after the rays, so the banner hides their inner ends.
	drawGlyph(
		pen,
		"vertical-banner",
		0,
		Math.sin(time * TURN) * 4,
		92,
		material.cinnabar,
		{
			outline: 4,
		},
	);
};

/** Flies to the right. */
export const arrow: Motion = (pen, time) => {
	for (const [y, width] of [
		[-13, 3],
		[0, 7],
		[12, 3],
	] as const) {
		// The height shifts the phase, so the three streaks do not lengthen together.
		const start = -96 + 26 * Math.sin((time + y / 30) * TURN);
		stroke(
			pen,
			[
				[start, y],
				[start / 2, y],
				[0, y],
			],
			[0.3, width, 0.8],
			fade("#fff6df", 0.7),
			4,
		);
	}
	for (const [width, colour] of [
		[8, figureInk],
		[4.4, "#c9a36a"],
	] as const)
		stroke(pen, points("-30,0 60,0"), [width, width, width], colour, 2);
	trace(pen, points("56,-11 92,0 56,11"));
	inked(pen, "#e6ecea", 3, figureInk);
	for (const side of [-1, 1]) {
		trace(pen, [
			[-32, 0],
			[-48, side * 13],
			[-24, side * 13],
			[-10, 0],
		]);
		inked(pen, "#c8402c", 2, figureInk);
	}
};

export const boulder: Motion = (pen, time) => {
	for (const y of [-22, 0, 20])
		stroke(
			pen,
			[
				[-96, y],
				[-30, y],
				[10, y],
			],
			[0.4, 9, 1],
			fade("#e9d7ab", 0.55),
			4,
		);
	// Moved and turned only after the streaks, which stay level; the rock, its shading and its
	// crack roll together.
	pen.translate(30, 0);
	pen.rotate(time * TURN);
	traceSoft(
		pen,
		points("-34,-8 -22,-32 8,-36 32,-18 34,12 14,34 -16,32 -34,14"),
		5,
	);
	inked(
		pen,
		downward(pen, -36, 34, ["#cfc6b4", "#9a8f7c", "#645a4a"]),
		4,
		figureInk,
	);
	stroke(pen, points("-14,-12 2,-2 -4,14"), [1, 4, 1], fade(figureInk, 0.6), 5);
};

export const fireball: Motion = (pen, time) => {
	glow(pen, 34, 0, 64, "#ff9a3a", 0.5);
	for (const [colour, size] of [
		["#7c2014", 1.15],
		["#d9472b", 1],
		["#f39a3a", 0.74],
		["#ffe38c", 0.46],
	] as const) {
		// The sway reaches only the rear points, so the head stays steady, and each layer sways at
		// a slightly different moment.
		const lick = Math.sin(time * TURN + size * 4) * 10;
		traceSoft(
			pen,
			[
				[34 + 40 * size, 0],
				[34 + 20 * size, -34 * size],
				[14, -36 * size],
				[-40 * size, -16 * size + lick],
				[-94 * size, lick * 0.6],
				[-44 * size, 16 * size - lick],
				[14, 36 * size],
				[34 + 20 * size, 34 * size],
			],
			5,
		);
		filled(pen, colour);
	}
};

/** Where something strikes: a flash and flying bits of its colour. */
export const impact =
	(colour: string, bits: string): Motion =>
	(pen, time) => {
		pen.globalAlpha = time > 0.6 ? (1 - time) / 0.4 : 1;
		// The colour passes through `fade`, which reads six-digit hex or rgb; a three-digit hex
		// would come out as another colour.
		star(
			pen,
			0,
			0,
			34 + 50 * Math.min(1, time * 2.4),
			fade(colour, 0.9 - time * 0.5),
		);
		star(
			pen,
			0,
			0,
			22 + 30 * Math.min(1, time * 2.4),
			fade("#fffbe8", 1 - time),
		);
		for (let i = 0; i < 10; i++) {
			const angle = (i * TURN) / 10 + 0.3;
			// The bits fly from 26 to 92 units out while they shrink from radius 8 to 1.
			const out = 26 + time * 66;
			traceCircle(
				pen,
				Math.cos(angle) * out,
				Math.sin(angle) * out,
				7 * (1 - time) + 1,
			);
			inked(pen, bits, 1.6, figureInk);
		}
	};

/** The jerk with which something is sent off. */
export const launch =
	(colour: string): Motion =>
	(pen, time) => {
		pen.globalAlpha = 1 - time;
		// The strokes fan out, 9 units apart at the start and 15 at the end, and the middle one is
		// the thickest.
		for (let i = -3; i <= 3; i++)
			stroke(
				pen,
				[
					[-20, i * 9],
					[10 + time * 40, i * 12],
					[40 + time * 54, i * 15],
				],
				[1, 9 - Math.abs(i) * 1.6, 0.6],
				i % 2 ? colour : "#fffbe8",
				4,
			);
		traceOval(pen, -20, 0, 12 + time * 14, 34 + time * 26);
		lined(pen, 5, colour);
	};

/** Blue fire of a heart that can wait no longer. */
export const ardour: Motion = (pen, time) => {
	for (const [colour, share] of [
		["#5a1f6e", 1.1],
		["#a750ff", 0.94],
		["#e2a8ff", 0.6],
	] as const)
		for (let i = 0; i < 9; i++) {
			// Unlike in `fire`, the place does not depend on the share, so the flames of all
			// layers stand on the same feet and flicker together.
			const across = (i + 0.5) / 9 - 0.5;
			const lick = Math.sin((time + i * 0.31) * TURN);
			const height =
				(76 - Math.abs(across) * 60) * share * (0.85 + 0.15 * lick);
			traceSoft(pen, tongue(across * 136, 76, 10 * share, height, lick * 4), 4);
			filled(pen, fade(colour, 0.8));
		}
};
