/*
 * Draws five kinds of tree from strokes, ovals and circles. `drawTree` moves the origin to the
 * foot, lays a soft shadow and hands one shared `Leaves` to the drawer for the kind; up is
 * negative y. `branch` takes shares of the height and scales them itself, while direct calls to
 * `traceOval` and `traceCircle` must multiply by `size`. The Dice is shared too, so the order of
 * rolls decides the look.
 */
import {
	Dice,
	fade,
	filled,
	lerp,
	mix,
	type Pen,
	type Point,
	points,
	stroke,
	traceCircle,
	traceOval,
} from "../../brush";
import { land, type Season } from "./seasons";

export type Tree = "pine" | "willow" | "bamboo" | "blossom" | "round";

const bark = "#3b2a1e";

interface Leaves {
	readonly pen: Pen;
	readonly dice: Dice;
	readonly season: Season;
	readonly size: number;
}

/** A brush stroke whose points and widths are shares of the tree's height. */
function branch(
	{ pen, size }: Leaves,
	points: readonly Point[],
	widths: readonly [number, number, number],
	colour = bark,
	steps = 8,
) {
	const [first, middle, last] = widths;
	stroke(
		pen,
		points.map(([x, y]): Point => [x * size, y * size]),
		[first * size, middle * size, last * size],
		colour,
		steps,
	);
}

function drawPine(tree: Leaves) {
	const { pen, dice, size } = tree;
	// Pines do not use the leaf colours of the season; only snow changes their three tones.
	const [colour, shade, light] = land[tree.season].snow
		? ["#5d7a70", "#3f5c55", "#eef3f1"]
		: ["#3f7358", "#28503f", "#6fa07a"];
	branch(tree, points("0,0 0.05,-0.4 -0.04,-0.75 0.03,-1"), [0.11, 0.07, 0.02]);
	const height = size * 0.095;
	// Five pads climb from 0.42 to 1.02 of the height while narrowing from 0.4 to 0.17, swinging
	// from side to side less and less; at the top t is 1 and only the random shift is left.
	for (let i = 0; i < 5; i++) {
		const t = i / 4;
		const x =
			(i % 2 ? 1 : -1) * size * 0.13 * (1 - t) +
			dice.between(-0.03, 0.03) * size;
		const y = -size * lerp(0.42, 1.02, t);
		const width = size * lerp(0.4, 0.17, t);
		// Dark lies lowest, and each later oval is higher and narrower, so the shade shows below
		// and the light on top.
		for (const [lower, tone, share, flat] of [
			[0.55, shade, 1, 1],
			[0, colour, 0.94, 1],
			[-0.45, light, 0.66, 0.62],
		] as const) {
			traceOval(pen, x, y + height * lower, width * share, height * flat);
			filled(pen, tone);
		}
	}
}

function drawWillow(tree: Leaves) {
	const { dice, season } = tree;
	branch(tree, points("0,0 -0.05,-0.35 0.04,-0.7"), [0.12, 0.08, 0.04]);
	for (let i = 0; i < 26; i++) {
		const aside = dice.between(-1, 1);
		const x = aside * 0.36;
		// Strands far from the middle start lower: at aside = 1 or -1 the height shrinks to 0.88
		// of what was rolled.
		const y = -dice.between(0.68, 0.98) * (1 - 0.12 * aside * aside);
		const length = dice.between(0.3, 0.55);
		branch(
			tree,
			[
				[x * 0.5, y - 0.05],
				[x, y],
				[x * 1.18 + dice.between(-0.04, 0.04), y + length],
			],
			[0.01, 0.032, 0.008],
			land[season].leaves[i % 3],
			5,
		);
	}
}

function drawBamboo(tree: Leaves) {
	const { dice, season } = tree;
	const { snow } = land[season];
	for (let i = 0; i < 6; i++) {
		const foot = (i - 2.5) * 0.09;
		const height = dice.between(0.7, 1.05);
		const lean = dice.between(-0.1, 0.12);
		branch(
			tree,
			[
				[foot, 0],
				[foot + lean * 0.4, -height * 0.5],
				[foot + lean, -height],
			],
			[0.028, 0.026, 0.01],
			snow ? "#7f9a80" : "#5d8a4c",
			5,
		);
		for (let j = 0; j < 7; j++) {
			const t = dice.between(0.35, 1);
			// Squaring t bends the leaf's root along with the leaning stem; at t = 1 it meets the
			// tip.
			const [x, y] = [foot + lean * t * t, -height * t];
			const to = dice.next() < 0.5 ? -1 : 1;
			const green = dice.pick(["#4c7d45", "#6d9c55", "#3c6b3e"]);
			branch(
				tree,
				[
					[x, y],
					[x + to * 0.07, y + 0.02],
					[x + to * 0.14, y + 0.07],
				],
				[0.008, 0.03, 0.005],
				snow && j % 2 ? "#eef3f1" : green,
				4,
			);
		}
	}
}

type Ball = readonly [x: number, y: number, radius: number];
/**
 * Circles in shares of the height; the tuple type rules out an empty crown.
 */
const CROWN: readonly [Ball, ...Ball[]] = [
	[-0.22, -0.62, 0.19],
	[0.22, -0.66, 0.18],
	[0, -0.84, 0.22],
	[-0.1, -0.66, 0.2],
	[0.12, -0.58, 0.18],
];

function drawRound(tree: Leaves, blossoms: boolean) {
	const { pen, dice, size } = tree;
	const { leaves, blossom, snow } = land[tree.season];
	const [colour, shade, light] = blossoms
		? [
				snow ? "#d9768a" : blossom,
				mix(blossom, "#7a2f2a", 0.35),
				mix(blossom, "#fff4ea", 0.55),
			]
		: leaves;
	branch(tree, points("0,0 0.03,-0.3 -0.02,-0.62"), [0.12, 0.075, 0.03]);
	for (const to of [1, -1])
		branch(
			tree,
			[
				[0, to > 0 ? -0.35 : -0.3],
				[to * 0.14, to > 0 ? -0.5 : -0.46],
				[to * 0.22, to > 0 ? -0.66 : -0.6],
			],
			[0.05, 0.04, 0.015],
			bark,
			5,
		);
	// All shadows come before the coloured balls, or a shadow would darken a neighbour painted
	// earlier.
	for (const [x, y, radius] of CROWN) {
		traceCircle(pen, x * size, (y + 0.04) * size, radius * size);
		filled(pen, shade);
	}
	for (const [x, y, radius] of CROWN) {
		traceCircle(
			pen,
			(x - 0.015) * size,
			(y - 0.01) * size,
			radius * 0.86 * size,
		);
		filled(pen, colour);
	}
	for (let i = 0; i < 30; i++) {
		const [x, y, radius] = dice.pick(CROWN);
		const angle = dice.between(0, Math.PI * 2);
		// The square root spreads the dots evenly over the disc; without it they would crowd at
		// the centre.
		const out = Math.sqrt(dice.next()) * radius * 0.85;
		traceCircle(
			pen,
			(x + Math.cos(angle) * out) * size,
			(y + Math.sin(angle) * out - 0.03) * size,
			size * dice.between(0.018, 0.042),
		);
		filled(pen, snow ? "#f3f6f5" : i % 3 ? light : colour);
	}
}

/** A tree with its foot at x, y; `size` is its height. */
export function drawTree(
	pen: Pen,
	x: number,
	y: number,
	size: number,
	kind: Tree,
	season: Season,
	seed: string | number,
) {
	// The kind is part of the seed, so a pine and a willow with the same number do not share their
	// rolls.
	const tree = { pen, dice: new Dice(`${kind} ${seed}`), season, size };
	pen.save();
	pen.translate(x, y);
	traceOval(pen, size * 0.12, 0, size * 0.36, size * 0.11);
	filled(pen, fade("#322314", 0.25));
	if (kind === "pine") drawPine(tree);
	else if (kind === "willow") drawWillow(tree);
	else if (kind === "bamboo") drawBamboo(tree);
	else drawRound(tree, kind === "blossom");
	pen.restore();
}
