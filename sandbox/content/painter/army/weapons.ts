/*
 * Draws the weapons of soldiers on foot together with the arms that hold them. Each entry of
 * `strikes` works out a hand from the shoulder and the pose, lays the weapon through that hand and
 * draws the arm last, so that it covers the grip. The glaive has no entry there: `drawGlaive`
 * paints only its blade, and `drawShield` also stands by itself. Where a function moves or turns
 * the pen, it does so between save and restore, so the arm is drawn in the soldier's own
 * coordinates.
 */
import {
	downward,
	inked,
	lerp,
	lined,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
} from "../brush";
import { figureInk } from "../palette";
import { ball, blade, from, limb, pole, skin, tassel } from "./limbs";
import type { Arms, Dye, Pose, Soldier } from "./troop";

/** Arm from the shoulder to the hand. */
export function drawArm(
	pen: Pen,
	shoulder: Point,
	hand: Point,
	colour: string,
) {
	const [x, y] = shoulder;
	// The bend stays at a fixed offset from the shoulder, so only the part below it follows the
	// hand.
	limb(pen, [shoulder, [x + 4, y + 11], hand], 6, colour);
	ball(pen, hand[0], hand[1], 3, skin);
}

type Strike = (pen: Pen, shoulder: Point, pose: Pose, soldier: Soldier) => void;

const drawSpear: Strike = (pen, shoulder, { thrust, recoil }, { dye }) => {
	// y grows downwards, so a negative angle points up: the spear goes from steep at -1.15 to
	// almost level at -0.05, and a recoil of 1 lifts it by 0.3.
	const angle = lerp(-1.15, -0.05, thrust) - recoil * 0.3;
	const hand: Point = [
		shoulder[0] + 13 + thrust * 15,
		shoulder[1] + 11 - thrust * 3,
	];
	const tip = from(hand, angle, 46);
	pole(pen, from(hand, angle, -34), tip);
	blade(pen, tip, angle, 14, 3);
	tassel(pen, tip);
	drawArm(pen, shoulder, hand, dye[0]);
};

const drawAxe: Strike = (pen, shoulder, { thrust }, { dye }) => {
	const angle = lerp(-1.1, 0.35, thrust);
	// The sine peaks near thrust 0.65: the hand rises from 8 below the shoulder to level with it,
	// then sinks to about 2.6 below.
	const hand: Point = [
		shoulder[0] + 12 + thrust * 12,
		shoulder[1] + 8 - 8 * Math.sin(thrust * 2.4),
	];
	const tip = from(hand, angle, 30);
	pole(pen, from(hand, angle, -12), tip, 2.4);
	pen.save();
	pen.translate(...tip);
	pen.rotate(angle);
	// The origin is the tip and x runs along the shaft, so positive y is the side that leads as
	// the axe swings down.
	trace(pen, points("-9,1 -13,11 2,13 0,1"));
	inked(pen, "#dfe6e6", 1.2, figureInk);
	pen.restore();
	drawArm(pen, shoulder, hand, dye[0]);
};

const drawSword: Strike = (pen, shoulder, { thrust }, { dye }) => {
	const hand: Point = [
		shoulder[0] + 12 + thrust * 12,
		shoulder[1] + 6 - 8 * Math.sin(thrust * 2.4),
	];
	blade(pen, hand, lerp(-1.05, 0.25, thrust), 32, 2.6);
	drawArm(pen, shoulder, hand, dye[0]);
};

export function drawShield(
	pen: Pen,
	shoulder: Point,
	thrust: number,
	dye: Dye,
) {
	pen.save();
	pen.translate(shoulder[0] + 11 - thrust * 2, shoulder[1] + 20);
	// A quadratic curve goes only halfway to its control point: a bulge of 4.8 lifts the top edge
	// by 2.4 and lowers the bottom one by about 4.6.
	const board = (x: number, top: number, bottom: number, bulge: number) => {
		pen.beginPath();
		pen.moveTo(-x, top);
		pen.quadraticCurveTo(0, top - bulge, x, top);
		pen.lineTo(x + 1, bottom);
		pen.quadraticCurveTo(0, bottom + bulge * 1.9, -x - 1, bottom);
		pen.closePath();
	};
	board(9, -19, 12, 4.8);
	// Must be painted before the next `board` call, which begins a new path.
	inked(pen, downward(pen, -20, 20, [dye[0], dye[1]]), 1.5, figureInk);
	board(6, -15, 10, 3);
	lined(pen, 1.2, "#e8c06a");
	ball(pen, 0, -2, 4, "#d9a94f");
	pen.restore();
}

const drawBow: Strike = (pen, shoulder, { thrust, action }, { dye }) => {
	const hand: Point = [shoulder[0] + 20, shoulder[1] + 3 - thrust * 4];
	const drawn = thrust * 14;
	pen.save();
	pen.translate(...hand);
	pen.rotate(-0.12 - thrust * 0.25);
	pen.beginPath();
	pen.moveTo(-5, -23);
	pen.quadraticCurveTo(9, -13, 2, 0);
	pen.quadraticCurveTo(9, 13, -5, 23);
	// One path is stroked twice, so the wider dark line shows on both sides as an outline.
	for (const [width, colour] of [
		[4, figureInk],
		[2.3, "#9c5a2c"],
	] as const) {
		lined(pen, width, colour);
	}
	trace(
		pen,
		[
			[-5, -23],
			[-6 - drawn, 0],
			[-5, 23],
		],
		false,
	);
	lined(pen, 0.9, "#f1e6cc");
	if (action !== "hit") {
		pole(pen, [-6 - drawn, 0], [16, 0], 1.2, "#c9a36a");
		blade(pen, [14, 0], 0, 7, 2);
	}
	pen.restore();
	// The rear hand goes from 8 to 20 units behind the bow hand, while the middle of the string
	// goes from 6 to 20.
	limb(
		pen,
		[
			[shoulder[0] - 2, shoulder[1]],
			[shoulder[0] + 4 - thrust * 8, shoulder[1] + 8],
			[hand[0] - 8 - thrust * 12, hand[1] + 1],
		],
		6,
		dye[1],
	);
	limb(pen, [shoulder, [shoulder[0] + 10, shoulder[1] + 4], hand], 6, dye[0]);
	ball(pen, hand[0], hand[1], 3, skin);
};

const drawCrossbow: Strike = (pen, shoulder, { thrust }, { dye }) => {
	const hand: Point = [shoulder[0] + 15 - thrust * 4, shoulder[1] + 7];
	const kick = -0.12 * thrust;
	pole(pen, from(hand, kick, -12), from(hand, kick, 20), 3.4, "#8a5a32");
	const [x, y] = from(hand, kick, 17);
	stroke(
		pen,
		[
			[x - 5, y - 17],
			[x + 3, y],
			[x - 5, y + 17],
		],
		[3, 4.6, 3],
		figureInk,
		6,
	);
	stroke(
		pen,
		[
			[x - 5, y - 16],
			[x + 3, y],
			[x - 5, y + 16],
		],
		[1.4, 2.8, 1.4],
		"#c08a4a",
		6,
	);
	if (thrust < 0.5) blade(pen, from(hand, kick, 20), kick, 8, 1.8);
	drawArm(pen, shoulder, hand, dye[0]);
};

/** A feather fan that calls wind and fire. */
const drawFan: Strike = (pen, shoulder, { thrust, sway }, { dye }) => {
	const hand: Point = [
		shoulder[0] + 13 + thrust * 8,
		shoulder[1] + 9 - thrust * 16,
	];
	const angle = -1.1 - thrust * 0.5 + sway * 0.06;
	// The middle feather is 24 long and the outermost 21. An odd negative `i` leaves -1, which
	// still counts as true when the colour is chosen.
	for (let i = -3; i <= 3; i++) {
		const tip = from(hand, angle + i * 0.2, 24 - Math.abs(i));
		stroke(pen, [hand, tip], [2, 8.4, 3], figureInk, 4);
		stroke(pen, [hand, tip], [1, 6, 1.4], i % 2 ? "#f7f0de" : "#e2d6bb", 4);
	}
	const glow = from(hand, angle, 26);
	if (thrust > 0.3)
		for (let i = 0; i < 5; i++)
			ball(
				pen,
				...from(glow, i * 1.26 + thrust * 2, 8 + thrust * 5),
				1.8,
				"#ffe38c",
			);
	drawArm(pen, shoulder, hand, dye[0]);
};

const ribbons = ["#4f9a7c", "#f7f0de", "#c8432c", "#e8b650"];

/** A staff hung with coloured ribbons, which calls the elements. */
const drawStaff: Strike = (pen, shoulder, { thrust, sway }, { dye }) => {
	const angle = lerp(-1.5, -0.7, thrust);
	const hand: Point = [
		shoulder[0] + 14 + thrust * 8,
		shoulder[1] + 12 - thrust * 8,
	];
	const tip = from(hand, angle, 42);
	pole(pen, from(hand, angle, -40), tip, 2.8);
	// At rest the first ribbon falls at 1.15 radians and the last at 0.13; a full thrust adds 1.4
	// to each.
	for (const [i, colour] of ribbons.entries()) {
		const [x, y] = from(tip, angle, -3);
		const fall = 1.15 - i * 0.34 + sway * 0.06 + thrust * 1.4;
		const line: Point[] = [
			[x, y],
			from([x, y], fall - 0.5, 11),
			from([x, y], fall, 23),
		];
		stroke(pen, line, [2, 6, 5.4], figureInk, 5);
		stroke(pen, line, [1, 4.4, 3.8], colour, 5);
	}
	ball(pen, ...from(tip, angle, 2), 5, "#e8b650");
	drawArm(pen, shoulder, hand, dye[0]);
};

/** How each weapon is held on foot. */
export const strikes: Readonly<Record<Exclude<Arms, "glaive">, Strike>> = {
	spear: drawSpear,
	sword: drawSword,
	axe: drawAxe,
	bow: drawBow,
	crossbow: drawCrossbow,
	fan: drawFan,
	staff: drawStaff,
};

export function drawGlaive(pen: Pen, tip: Point, angle: number) {
	pen.save();
	pen.translate(...tip);
	pen.rotate(angle);
	pen.beginPath();
	pen.moveTo(-2, -2);
	pen.quadraticCurveTo(12, -13, 30, -9);
	pen.quadraticCurveTo(22, 5, 2, 4);
	pen.closePath();
	inked(pen, "#e6ecea", 1.3, figureInk);
	pen.restore();
}
