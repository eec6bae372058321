/*
 * Paints four battle skills over the whole field, as they look at one moment `time` of a loop.
 * Arrows and fires get their places from dice with fixed seeds, so they stay put from frame to
 * frame while time moves them through their cycle. `flood` leaves its opacity on the pen, so the
 * caller has to save and restore around it.
 */
import {
	Dice,
	fade,
	filled,
	lined,
	type Point,
	stroke,
	trace,
	traceCircle,
	traceOval,
} from "../brush";
import { glow } from "../kit/shapes";
import { arrow, fire } from "./battle";
import { type Motion, phase, scattered, sparkle, swell, TURN } from "./motion";

// Over the whole field: 476 by 268 units, the middle at 0, 0.

export const arrowRain: Motion = (pen, time) => {
	scattered(46, "rain", (dice, offset) => {
		const t = phase(time * 2, offset);
		const [x, y] = [dice.between(-260, 230), dice.between(-40, 120)];
		if (t > 0.75) {
			stroke(
				pen,
				[
					[x, y],
					[x - 6, y - 13],
				],
				[1, 2.4, 2],
				"#7a4a2a",
				2,
			);
			return;
		}
		// Until 0.75 the arrow is on its way: at t = 0.5 it is 82.5 units above its mark and about
		// 35 to the left, at 0.75 it arrives. The turn of 1.17 matches this slope.
		const away = (0.75 - t) * 330;
		pen.save();
		pen.translate(x - away * 0.42, y - away);
		pen.rotate(1.17);
		pen.scale(0.32, 0.32);
		arrow(pen, 0);
		pen.restore();
	});
};

export const seaOfFire: Motion = (pen, time) => {
	glow(pen, 0, 60, 230, "#ff9a3a", 0.35);
	// Sorted by y, so that fires lower on the field cover those behind them. Each keeps its own
	// `i`, which sets its rhythm whatever its place in the order.
	const fires = Array.from({ length: 13 }, (_, i) => {
		const dice = new Dice(`fire ${i}`);
		return {
			x: -220 + i * 37,
			y: dice.between(20, 124),
			size: dice.between(0.4, 0.68),
			i,
		};
	}).sort((a, b) => a.y - b.y);
	for (const { x, y, size, i } of fires) {
		pen.save();
		pen.translate(x, y);
		fire(0, size * (0.6 + 0.4 * swell(phase(time, i / 13))))(
			pen,
			phase(time * 2, i / 7),
		);
		pen.restore();
	}
};

export const flood: Motion = (pen, time) => {
	pen.globalAlpha = Math.min(1, time * 5, (1 - time) * 4);
	for (const [low, colour, speed, height] of [
		[10, "#2f6f8f", 1, 56],
		[48, "#4d98ab", -1, 48],
		[90, "#8fd0d6", 1, 40],
	] as const) {
		const crest = Array.from({ length: 33 }, (_, i): Point => {
			const x = -250 + i * 15.6;
			// One whole turn per loop, so the last wave runs into the first; the sign of `speed`
			// sends the middle layer the other way.
			const wave = Math.sin(i * 0.78 + speed * time * TURN);
			return [x, low + 50 * (1 - swell(time)) - height * (0.45 + 0.3 * wave)];
		});
		trace(pen, [...crest, [250, 140], [-250, 140]]);
		filled(pen, fade(colour, 0.82));
		stroke(pen, crest, [2, 6, 2], fade("#f4fbf4", 0.9), 2);
		crest.forEach(([x, y], i) => {
			if ((i + 1) % 4) return;
			traceCircle(pen, x, y - 7, 4.4);
			filled(pen, "#f4fbf4");
		});
	}
};

export const storm: Motion = (pen, time) => {
	const flash = Math.max(0, Math.sin(time * TURN * 3));
	pen.fillStyle = fade("#dfeeff", 0.2 * flash);
	pen.fillRect(-238, -134, 476, 268);
	for (let i = 0; i < 4; i++) {
		// The seed holds the fifth of the loop, so a bolt keeps its shape for that long and then
		// strikes along another path.
		const dice = new Dice(`bolt ${i} ${Math.floor(time * 5)}`);
		if (phase(time * 2, i / 4) > 0.6) continue;
		let x = -180 + i * 110 + dice.between(-24, 24);
		const bolt: Point[] = [];
		for (let y = -134; y <= 84; y += 24) {
			bolt.push([x, y]);
			x += dice.between(-17, 19);
		}
		for (const [width, colour] of [
			[14, fade("#7fb8ff", 0.45)],
			[7, "#cfe6ff"],
			[3, "#ffffff"],
		] as const) {
			trace(pen, bolt, false);
			lined(pen, width, colour);
		}
		const [endX, endY] = bolt.at(-1) ?? [0, 0];
		traceOval(pen, endX, endY, 40, 11);
		filled(pen, fade("#dfeeff", 0.7));
		sparkle(pen, endX, endY, 22, "#ffffff");
	}
};
