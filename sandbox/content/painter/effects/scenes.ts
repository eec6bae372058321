/*
 * Paints moving scenes around 0, 0, each working out from `time` alone where everything stands, so
 * frames can be painted in any order. Scenes that need a parameter are functions returning a
 * motion, while `drawFallen` paints a still figure. Soldiers, beasts and treasures come from
 * helpers, over which a scene lays its own transforms and opacity. Several motions move, turn or
 * fade the pen and leave it so, hence a caller who goes on drawing must save and restore around
 * them.
 */
import type { Beast } from "../army/beasts";
import { drawSoldier, poseOf } from "../army/soldier";
import type { Soldier } from "../army/troop";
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
	sideways,
	stroke,
	trace,
	traceCircle,
	traceOval,
	traceStar,
} from "../brush";
import { glow } from "../kit/shapes";
import { giltLetters, write } from "../letters";
import { inWords } from "../numerals";
import { cloth, figureInk } from "../palette";
import { drawThing } from "../treasures/treasure";
import { burst } from "./marks";
import { type Motion, phase, scattered, sparkle, swell, TURN } from "./motion";

/**
 * Puts six overlapping circles into one path and fills it once, so that a half transparent cloud
 * shows no denser patches. `size` is a unit, not a width: the circles reach from -1.84 to 1.78
 * times `size` around `x`.
 */
function drawCloud(
	pen: Pen,
	x: number,
	y: number,
	size: number,
	opacity: number,
) {
	pen.beginPath();
	for (const [dx, dy, radius] of [
		[-1.5, 0.1, 0.34],
		[-0.95, -0.1, 0.46],
		[-0.3, -0.26, 0.58],
		[0.38, -0.16, 0.5],
		[0.98, -0.02, 0.42],
		[1.5, 0.12, 0.28],
	] as const) {
		// Starts each circle at its own rightmost point, as `arc` would otherwise add a line from
		// the circle before.
		pen.moveTo(x + (dx + radius) * size, y + dy * size);
		pen.arc(x + dx * size, y + dy * size, radius * size, 0, TURN);
	}
	filled(
		pen,
		downward(pen, y - size, y + size * 0.5, [
			fade("#fffaf0", opacity),
			fade("#ead9b4", opacity * 0.8),
		]),
	);
}

/** Clouds part, and a chapter's number stands there; within 667 by 375 units. */
export const chapter =
	(number: number): Motion =>
	(pen, time) => {
		const shown = Math.min(1, time * 5, (1 - time) * 5);
		// Fades at the sides, for screens may be wider.
		pen.fillStyle = sideways(pen, -334, 334, [
			[0, fade("#120b09", 0)],
			[0.22, fade("#120b09", 0.7 * shown)],
			[0.78, fade("#120b09", 0.7 * shown)],
			[1, fade("#120b09", 0)],
		]);
		pen.fillRect(-334, -188, 668, 376);
		// Despite its name, 1 means closed in and 0 drawn aside. It falls to 0 by time 0.3, rests
		// until 0.75 and ends at 1. At 0.15 it is 0.5, which puts the clouds about 150 from the
		// middle.
		const away =
			time < 0.3 ? 1 - time / 0.3 : Math.max(0, (time - 0.75) / 0.25);
		for (const side of [-1, 1])
			for (const [y, size] of [
				[-96, 62],
				[-18, 84],
				[70, 70],
				[140, 88],
			] as const)
				drawCloud(
					pen,
					side * lerp(230, 70, away) + (y % 7) * 5,
					y,
					size,
					0.95 * shown * Math.min(1, away * 1.6),
				);
		// The number is at full strength from about 0.33 to 0.795. The clamp to 0 matters, as a
		// canvas ignores an opacity below 0 and would keep the previous one, showing the number
		// too early.
		pen.globalAlpha = Math.max(
			0,
			Math.min(1, (time - 0.16) * 6, (0.92 - time) * 8),
		);
		write(pen, `第${inWords(number)}章`, 0, -8, {
			font: "title",
			size: 88,
			spacing: 10,
			align: "center",
			...giltLetters,
			outline: 5,
		});
		for (const side of [-1, 1]) {
			trace(
				pen,
				[
					[side * 40, 56],
					[side * 170, 56],
				],
				false,
			);
			lined(pen, 2, "#e2b962");
		}
		pen.save();
		pen.translate(0, 56);
		pen.rotate(Math.PI / 4);
		pen.fillStyle = "#cf3d29";
		pen.fillRect(-7, -7, 14, 14);
		pen.restore();
	};

const BLADE = { glyph: "broadsword", material: "steel" } as const;
const SWORDS = { glyph: "crossed-swords", material: "steel" } as const;
const TRIPOD = { glyph: "ding", material: "bronze" } as const;

/** Two blades meet. */
export const duel: Motion = (pen, time) => {
	// Shrinks from 110 to 0 at about time 0.385, ever more slowly; at 0.2 it is 0.48 squared times
	// 110, about 25.
	const apart = Math.max(0, 1 - time * 2.6) ** 2 * 110;
	pen.globalAlpha = Math.min(1, time * 5, (1 - time) * 5);
	// The maximum above makes `apart` exactly 0 once the blades have met. The burst's own time
	// then runs from about 0.007 to 0.992.
	if (!apart) burst("#ffb347")(pen, Math.min(1, (time - 0.38) * 1.6));
	for (const side of [-1, 1]) {
		pen.save();
		// Both blades are drawn on the left of their own coordinates; the mirror carries the one
		// for side 1 to the right.
		pen.scale(-side, 1);
		drawThing(pen, BLADE, -apart - 6, apart * 0.3, 130);
		pen.restore();
	}
};

/** Hearts for those who were moved. */
export const hearts: Motion = (pen, time) =>
	scattered(9, "heart", (dice, offset) => {
		// Each heart starts anew at its own moment. `swell` is 0 at both ends, which hides the
		// jump from top to bottom.
		const t = phase(time, offset);
		pen.save();
		pen.globalAlpha = swell(t);
		pen.translate(dice.between(-60, 60) + Math.sin(t * TURN) * 8, 70 - t * 144);
		const size = dice.between(9, 19);
		pen.scale(size / 10, size / 10);
		pen.beginPath();
		pen.moveTo(0, 9);
		pen.bezierCurveTo(-16, -2, -8, -14, 0, -5);
		pen.bezierCurveTo(8, -14, 16, -2, 0, 9);
		inked(pen, "#e8657a", 1.2, "#7a1c2c");
		pen.restore();
	});

/** Dust, with blades in it. */
export const melee: Motion = (pen, time) => {
	for (let i = 0; i < 9; i++) {
		const angle = (i * TURN) / 9 + time * 2;
		const size = 26 + 9 * Math.sin((time + i * 0.3) * TURN);
		traceCircle(pen, Math.cos(angle) * 40, Math.sin(angle) * 24 + 16, size);
		filled(pen, fade(i % 2 ? "#f3e4be" : "#dcc69a", 0.85));
	}
	for (let i = 0; i < 3; i++) {
		// Holds each spark for a tenth of the run, then moves it on by 2.4 radians into the place
		// of the next one: steps 2, 3, 4 at time 0.25 become 3, 4, 5 at 0.35.
		const angle = Math.floor(time * 10 + i) * 2.4;
		sparkle(pen, Math.cos(angle) * 46, Math.sin(angle) * 30, 24, "#ffffff");
	}
	drawThing(pen, SWORDS, 0, -8, 70 + 8 * Math.sin(time * TURN * 2));
};

/** Smoke into which somebody vanishes. */
export const smoke: Motion = (pen, time) =>
	scattered(12, "smoke", (dice, _, i) => {
		const angle = (i * TURN) / 12;
		const out = time * dice.between(40, 66);
		traceCircle(
			pen,
			Math.cos(angle) * out,
			20 + Math.sin(angle) * out * 0.6 - time * 36,
			(1 - time) * 24 + 7,
		);
		filled(pen, fade(i % 2 ? "#efe6d2" : "#cbbfa6", (1 - time) * 0.85));
	});

/** A bomb on its way, with a burning fuse. */
export const bomb: Motion = (pen, time) => {
	pen.rotate(time * TURN);
	traceCircle(pen, 0, 6, 40);
	inked(pen, downward(pen, -34, 46, ["#6a6f76", "#2f3338"]), 5, figureInk);
	stroke(pen, points("10,-30 24,-50 38,-54"), [6, 6, 4], "#b98a4c", 5);
	sparkle(pen, 40, -56, 24 + 8 * Math.sin(time * TURN * 3), "#ffb347");
	sparkle(pen, 40, -56, 13, "#fffbe8");
};

/**
 * Lays four stars over one another, the largest and darkest first, so that each leaves a rim
 * around the next. They start at 0.3 of their reach and are full at about time 0.29. The fade
 * begins at (1 - 0.6) / 0.4 = 1, so without a jump.
 */
export const explosion: Motion = (pen, time) => {
	pen.globalAlpha = time > 0.6 ? (1 - time) / 0.4 : 1;
	for (const [size, colour] of [
		[1, "#7c2014"],
		[0.86, "#d9472b"],
		[0.64, "#f39a3a"],
		[0.38, "#ffe38c"],
	] as const) {
		const reach = size * 94 * Math.min(1, 0.3 + time * 2.4);
		traceStar(pen, 0, 0, reach, 12, 0.68);
		filled(pen, colour);
	}
};

/** A mallet that strikes. */
export const mallet: Motion = (pen, time) => {
	// Swings to -0.9 during the first half, then quickly to 0.5, where it rests from time 0.75.
	// Both formulas give -0.9 at 0.5, so they join.
	const blow =
		time < 0.5
			? -0.9 * Math.sin(time * TURN * 0.5)
			: lerp(-0.9, 0.5, Math.min(1, (time - 0.5) * 4));
	pen.translate(40, 60);
	pen.rotate(blow);
	for (const [width, colour] of [
		[18, figureInk],
		[12, "#a8703c"],
	] as const)
		stroke(pen, points("0,0 -60,-50"), [width, width, width], colour, 2);
	// Goes on in the handle's turned coordinates, so the head follows the swing; it sits just past
	// the handle's end.
	pen.translate(-66, -55);
	pen.rotate(-0.7);
	pen.beginPath();
	pen.roundRect(-26, -40, 52, 80, 9);
	inked(pen, downward(pen, -40, 40, ["#d9a35f", "#9a6230"]), 5, figureInk);
	pen.fillStyle = "#e2b962";
	pen.fillRect(-26, -26, 52, 7);
	pen.fillRect(-26, 19, 52, 7);
};

/** A sail that is hoisted or lowered. */
export const sail =
	(opens: boolean): Motion =>
	(pen, time) => {
		const up = opens ? time : 1 - time;
		const top = lerp(66, -84, up);
		for (const [width, colour] of [
			[11, figureInk],
			[7, "#8a5a32"],
		] as const)
			stroke(pen, points("-36,86 -36,-94"), [width, width, width], colour, 2);
		pen.beginPath();
		pen.moveTo(-34, top);
		pen.quadraticCurveTo(30, top + 8, 46, lerp(70, -20, up));
		pen.quadraticCurveTo(54, 50, 40, 76);
		pen.lineTo(-34, 76);
		pen.closePath();
		inked(pen, downward(pen, top, 76, ["#f4e6c2", "#d9bd86"]), 4, figureInk);
		const battens = 5;
		for (let i = 1; i < battens; i++) {
			// Spreads the battens evenly between upper edge and foot, so they close up with the
			// sail: 32 units apart when hoisted, 2 when lowered.
			const y = lerp(top, 76, i / battens);
			stroke(
				pen,
				[
					[-34, y],
					[42, y + 3],
				],
				[2, 3, 2],
				"#9c7442",
				2,
			);
		}
	};

/** Water that parts around a hull; flat, the middle stays free. */
export const wake: Motion = (pen, time) => {
	for (const side of [-1, 1])
		for (let i = 0; i < 4; i++) {
			const t = phase(time, i / 4);
			const x = side * (24 + t * 66);
			stroke(
				pen,
				[
					[x - 18, 10 + t * 12],
					[x - 6, 2 + t * 12],
					[x + 6, 9 + t * 12],
					[x + 20, 4 + t * 12],
				],
				[0.6, 6, 0.6],
				fade("#f4fbf4", (1 - t) * 0.9),
				5,
			);
		}
};

/** Smoke of incense before the heavens open. */
export const offering: Motion = (pen, time) => {
	// Is 0 at both ends, which hides that the rays turn by just half a radian and don't end where
	// they began. The tripod doesn't depend on it and stays visible.
	const bright = swell(time);
	glow(pen, 0, -40, 96, "#ffe9a8", 0.6 * bright);
	for (let i = 0; i < 12; i++) {
		const angle = (i * TURN) / 12 + time * 0.5;
		stroke(
			pen,
			[
				[Math.cos(angle) * 24, -40 + Math.sin(angle) * 24],
				[Math.cos(angle) * 92, -40 + Math.sin(angle) * 92],
			],
			[2, 7, 0.6],
			fade("#fff2c0", 0.6 * bright),
			3,
		);
	}
	drawThing(pen, TRIPOD, 0, 46, 92);
	for (let i = 0; i < 3; i++)
		stroke(
			pen,
			Array.from(
				{ length: 7 },
				(_, k): Point => [
					(i - 1) * 15 + Math.sin(k * 1.1 + time * TURN + i) * (3 + k * 1.5),
					8 - k * 15,
				],
			),
			[3, 7, 1],
			fade("#f1ead8", 0.7 * bright),
			5,
		);
};

/** Somebody of an army at his ordinary business, feet near the lower edge. */
export const fighter =
	(
		soldier: Soldier,
		action: "idle" | "walk" | "attack" | "hit",
		size = 1.5,
	): Motion =>
	(pen, time) => {
		pen.translate(-8, 82);
		pen.scale(size, size);
		drawSoldier(pen, soldier, action, time);
	};

/** A leader with two of his men behind him, who await the enemy from the left. */
export const guardPost =
	(leader: Soldier): Motion =>
	(pen, time) => {
		const man: Soldier = { dye: leader.dye, arms: "spear" };
		// Mirrors around x 2, so the x values in the list below count leftwards: 34 ends up at
		// -32. The men come first there, so that the leader is painted over them.
		pen.translate(2, 80);
		pen.scale(-1, 1);
		traceOval(pen, 2, -10, 92, 26);
		inked(pen, fade("#b5392a", 0.3), 2, fade("#b5392a", 0.85));
		for (const [soldier, x, y, size, lag] of [
			[man, 34, -20, 1.05, 0.3],
			[man, -44, -16, 1.05, 0.6],
			[leader, -8, 0, 1.25, 0],
		] as const) {
			pen.save();
			pen.translate(x, y);
			pen.scale(size, size);
			drawSoldier(pen, soldier, "idle", (time + lag) % 1);
			pen.restore();
		}
	};

/** Somebody of an army on his back, with his head at 0. */
export function drawFallen(pen: Pen, soldier: Soldier): void {
	// Stands him at -88 and turns him clockwise by a quarter, so that up becomes right. Time 0
	// keeps him still.
	pen.save();
	pen.translate(-88, 8);
	pen.rotate(Math.PI / 2);
	drawSoldier(pen, soldier, "hit", 0);
	pen.restore();
}

/** A beast from its tail to its whiskers. */
export const beast =
	(creature: Beast, action: "idle" | "attack"): Motion =>
	(pen, time) => {
		pen.translate(-9, 54);
		pen.scale(0.87, 0.87);
		creature(pen, poseOf(action, time), cloth.cinnabar);
	};

/** Three riders or soldiers marching behind one another. */
export const column =
	(soldier: Soldier, leftwards: boolean): Motion =>
	(pen, time) => {
		if (leftwards) pen.scale(-1, 1);
		for (const [i, x] of [-58, -4, 50].entries()) {
			pen.save();
			pen.translate(x, 62 - (i % 2) * 8);
			pen.scale(soldier.horse ? 0.72 : 0.9, soldier.horse ? 0.72 : 0.9);
			drawSoldier(pen, soldier, "walk", phase(time, i / 3));
			pen.restore();
		}
	};

/** A ring on the ground around somebody's feet. */
export const footRing: Motion = (pen, time) => {
	for (const [size, colour] of [
		[1, "#ffd66e"],
		[0.76, "#e2552f"],
	] as const) {
		pen.setLineDash([26, 16]);
		// A dash and its gap measure 26 + 16 = 42, so each ring shifts by exactly one pattern per
		// run and closes the loop. The inner one goes the other way.
		pen.lineDashOffset = (size === 1 ? 1 : -1) * time * 42;
		traceOval(pen, 0, 0, 88 * size, 34 * size);
		lined(pen, 7, fade(colour, 0.9));
	}
	// Without this, later lines of the same pen would be dashed.
	pen.setLineDash([]);
};

export const infantry: Soldier = { dye: cloth.azure, arms: "spear" };
