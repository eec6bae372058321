/*
 * Paints a mountain range as one ridge line with a body that fades out at the foot. `drawMountain`
 * lays peaks and saddles into the ridge, smooths it, clips to it and fills it, then has `drawPeak`
 * add folds, snow and light to each top before the gold line goes over the edge. Coordinates are
 * local: the foot is at height 0 and peaks are negative. One Dice serves everything, so an extra
 * roll changes the later shapes.
 */
import {
	type Colours,
	curve,
	Dice,
	downward,
	fade,
	filled,
	lined,
	mix,
	type Pen,
	type Point,
	stroke,
	trace,
	traceOval,
} from "../../brush";

export interface MountainLook {
	/** Peak, slope, foot. */
	readonly colours?: readonly [string, string, string];
	readonly peaks?: number;
	readonly snow?: boolean;
	/** Where its foot begins to fade, as a part of its height. */
	readonly fadesFrom?: number;
	/** How much the gold line along the top shows. */
	readonly gold?: number;
}

const mineral = ["#2f6f86", "#4f9484", "#a9b98a"] as const;

/** Ink folds and the light on the left of one peak. */
function drawPeak(
	pen: Pen,
	dice: Dice,
	[x, y]: Point,
	width: number,
	brushWidth: number,
	dark: string,
	snow: boolean,
) {
	const height = Math.abs(y);
	// Folds alternate between left and right and start lower the further aside they lie.
	for (let i = 0; i < 7; i++) {
		const to = i % 2 ? 1 : -1;
		const aside = dice.between(0.05, 0.34);
		const startX = x + to * aside * width * 0.25;
		const startY = y + height * (0.03 + aside * 0.18);
		stroke(
			pen,
			[
				[startX, startY],
				[startX + to * width * 0.13, startY + height * 0.2],
				[
					startX + to * width * 0.2 * (1 + aside),
					startY + height * dice.between(0.34, 0.55),
				],
			],
			[0.6, Math.max(1.6, brushWidth), 0.4],
			fade(dark, 0.28),
			6,
		);
	}
	if (snow) {
		traceOval(pen, x, y, width * 0.26, height * 0.2);
		filled(pen, fade("#f6fafa", 0.85));
	}
	stroke(
		pen,
		[
			[x - 2, y + 2],
			[x - width * 0.12, y + height * 0.22],
			[x - width * 0.2, y + height * 0.5],
		],
		[1, width * 0.12, 1],
		fade("#d8e6c0", 0.2),
		6,
	);
}

/** A blue-green range in the old manner: its foot, in the middle, at x, y, where it fades into mist. */
export function drawMountain(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	height: number,
	seed: string | number,
	look: MountainLook = {},
) {
	const {
		colours = mineral,
		peaks = 5,
		snow = false,
		fadesFrom = 0.8,
		gold = 0.7,
	} = look;
	const dice = new Dice(seed);
	const step = width / peaks;
	const tops: Point[] = [];
	const ridge: Point[] = [[-width / 2, 0]];
	for (let i = 0; i < peaks; i++) {
		const t = (i + 0.5) / peaks;
		const share = i === Math.floor(peaks / 2) ? 1 : dice.between(0.62, 0.92);
		// The sine arches the range. With five peaks, the middle one has t = 0.5 and share 1 and
		// reaches the full height; the first has t = 0.1 and gets about 0.6 of it, before its
		// share.
		const up = height * (0.42 + 0.58 * Math.sin(t * Math.PI)) * share;
		const across = -width / 2 + width * t + dice.between(-0.03, 0.03) * width;
		tops.push([across, -up]);
		ridge.push(
			[across - step * 0.2, -up * 0.86],
			[across, -up],
			[across + step * 0.16, -up * 0.9],
		);
		// A saddle follows each peak but the last, after which the ridge runs down to the foot.
		if (i < peaks - 1)
			ridge.push([across + step * 0.5, -up * dice.between(0.48, 0.66)]);
	}
	ridge.push([width / 2, 0]);
	const line = curve(ridge, 6);
	const [peak, slope, foot] = colours;
	const body: Colours = [
		[0, peak],
		[0.42, slope],
		[fadesFrom, foot],
		[1, fade(foot, 0)],
	];
	pen.save();
	pen.translate(x, y);
	pen.save();
	trace(pen, line);
	// Keeps the fill, folds and snow inside the ridge; the inner restore lifts it again for the
	// gold line.
	pen.clip();
	pen.fillStyle = downward(pen, -height, 0, body);
	pen.fillRect(-width, -height * 1.2, width * 2, height * 1.25);
	const dark = mix(peak, "#12303c", 0.5);
	for (const top of tops)
		drawPeak(pen, dice, top, step, width * 0.009, dark, snow);
	pen.restore();
	if (gold) {
		trace(pen, line, false);
		lined(
			pen,
			1.1,
			downward(pen, -height, -height * 0.1, [
				fade("#e8c877", gold),
				fade("#e8c877", 0),
			]),
		);
	}
	pen.restore();
}
