import {
	downward,
	fade,
	filled,
	inked,
	lerp,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceOval,
} from "../brush";
import { figureInk } from "../palette";
import { drawHead } from "./headgear";
import { drawHorse } from "./horse";
import {
	armour,
	blade,
	from,
	limb,
	type Metal,
	metals,
	pole,
	shape,
	tassel,
} from "./limbs";
import type { Action, Dye, Pose, Soldier } from "./troop";
import { drawArm, drawGlaive, drawShield, strikes } from "./weapons";

export function poseOf(action: Action, time: number): Pose {
	const sway = Math.sin(time * Math.PI * 2);
	const arc = Math.sin(Math.min(1, time) * Math.PI);
	return {
		action,
		sway,
		thrust: action === "attack" ? arc : 0,
		recoil: action === "hit" ? arc : 0,
		stride: action === "walk" ? sway : 0,
	};
}

function drawShoe(pen: Pen, x: number, colour: string) {
	shape(
		pen,
		[
			[x - 5, -5],
			[x + 3, -6],
			[x + 9, -1],
			[x - 5, 1],
		],
		colour,
	);
}

function drawQuiver(pen: Pen, [x, y]: Point, dye: Dye) {
	pole(pen, [x - 13, y - 13], [x - 6, y + 16], 6, "#8a5a32");
	for (let i = 0; i < 3; i++)
		stroke(
			pen,
			[
				[x - 13 - i, y - 13],
				[x - 16 - i * 2.5, y - 23 + i],
			],
			[1.2, 2, 1.6],
			i % 2 ? dye[2] : "#efe3c6",
			3,
		);
}

function drawCape(pen: Pen, [x, y]: Point, sway: number, dye: Dye) {
	shape(
		pen,
		[
			[x - 6, y - 9],
			[x + 2, y - 8],
			[x - 4, y + 14],
			[x - 14, y + 40],
			[x - 25, y + 38 + sway * 2],
			[x - 16, y + 8],
		],
		downward(pen, y - 9, y + 40, [dye[0], dye[1]]),
		1.4,
	);
}

/** Small flags on their poles, tied to the back. */
function drawPennants(pen: Pen, [x, y]: Point, sway: number, dye: Dye) {
	for (const [lean, top] of [
		[-13, -42],
		[-27, -32],
	] as const) {
		const tip: Point = [x + lean, y + top];
		pole(pen, [x - 3, y + 4], tip, 1.8);
		trace(pen, [
			tip,
			[tip[0] - 12, tip[1] + 3 + sway],
			[tip[0] - 25, tip[1] + 4 + sway * 2],
			[tip[0] - 10, tip[1] + 12 + sway],
			[tip[0] + 4, tip[1] + 17],
		]);
		inked(pen, dye[0], 1.3, figureInk);
	}
}

const robed = ({ headgear }: Soldier) => headgear === "hat";

function drawOnFoot(pen: Pen, soldier: Soldier, pose: Pose) {
	const { dye, arms, metal = metals.iron } = soldier;
	const { thrust, recoil, stride, sway, action } = pose;
	const lean = thrust * 7 - recoil * 9;
	const bob = action === "idle" ? sway * 0.8 : Math.abs(stride) * -2;
	const hip: Point = [lean * 0.3, -36 + bob];
	const chest: Point = [lean * 0.8, -60 + bob];
	if (soldier.finery === "pennants") drawPennants(pen, chest, sway, dye);
	if (soldier.cape) drawCape(pen, chest, sway, dye);
	for (const [to, cloth, shoe] of [
		[-1, "#5b4433", "#2e211b"],
		[1, "#735640", "#3a2a22"],
	] as const) {
		const foot = to * (9 + stride * 9 + thrust * 7.5);
		const knee = (hip[0] + foot) / 2 + (to > 0 ? 3 : -1) + stride * 2;
		limb(
			pen,
			[
				[hip[0] + to * 3, hip[1]],
				[knee, -19],
				[foot, -3],
			],
			7.5,
			cloth,
		);
		drawShoe(pen, foot, shoe);
	}
	if (arms === "bow" || arms === "crossbow") drawQuiver(pen, chest, dye);
	const hem = robed(soldier) ? 30 : 15;
	shape(
		pen,
		[
			[hip[0] - 11, hip[1] + hem],
			[hip[0] - 10, hip[1] - 4],
			[chest[0] - 11, chest[1] - 8],
			[chest[0] + 10, chest[1] - 8],
			[hip[0] + 11, hip[1] - 3],
			[hip[0] + 14, hip[1] + hem - 1],
			[hip[0] + 2, hip[1] + hem + 2],
		],
		downward(pen, chest[1] - 8, hip[1] + hem, [dye[0], dye[1]]),
	);
	if (robed(soldier))
		stroke(
			pen,
			[
				[chest[0] - 7, chest[1] - 8],
				[chest[0] + 2, chest[1] + 6],
				[hip[0] + 9, hip[1] - 4],
			],
			[3, 4, 3],
			dye[2],
			4,
		);
	else
		armour(
			pen,
			[
				[chest[0] - 10, chest[1] + 18],
				[chest[0] - 11, chest[1] - 6],
				[chest[0] - 3, chest[1] - 11],
				[chest[0] + 8, chest[1] - 9],
				[chest[0] + 11, chest[1] + 4],
				[chest[0] + 10, chest[1] + 19],
			],
			metal,
		);
	stroke(
		pen,
		[
			[hip[0] - 11, hip[1] - 3],
			[hip[0], hip[1] - 1],
			[hip[0] + 11, hip[1] - 3],
		],
		[2.6, 3.2, 2.6],
		dye[2],
		4,
	);
	drawHead(pen, [lean * 1.1 + 1, -78 + bob], soldier);
	const shoulder: Point = [chest[0] + 1, chest[1] - 4];
	if (arms !== "glaive") strikes[arms](pen, shoulder, pose, soldier);
	if (soldier.shield) drawShield(pen, shoulder, thrust, dye);
}

/** Plates over breast and flanks, down to the knees. */
function drawBarding(pen: Pen, bob: number, metal: Metal, dye: Dye) {
	const hem = points("31,-19 14,-15 -6,-17 -24,-14 -35,-18");
	pen.save();
	pen.translate(0, bob);
	armour(
		pen,
		[...points("-32,-46 -16,-55 6,-52 20,-58 32,-46 33,-32"), ...hem],
		metal,
	);
	stroke(pen, hem, [2.4, 3.4, 2.4], dye[2], 6);
	pen.restore();
}

function drawRider(pen: Pen, soldier: Soldier, pose: Pose, horse: string) {
	const { dye, arms, metal = metals.iron } = soldier;
	const { action, sway, thrust, recoil } = pose;
	const running = action === "walk" || action === "attack";
	const bob = (running ? -2 : 0) + sway * 0.8;
	drawHorse(pen, horse, dye, running ? sway : 0, bob);
	const seat = -56 + bob;
	if (soldier.barded) drawBarding(pen, bob, metal, dye);
	if (soldier.finery === "pennants")
		drawPennants(pen, [-4, seat - 20], sway, dye);
	const lean = thrust * 6 - recoil * 7;
	limb(
		pen,
		[
			[-1, seat + 2],
			[9, seat + 9],
			[7, seat + 24],
		],
		8,
		"#6b4d38",
	);
	shape(
		pen,
		[
			[3, seat + 22],
			[9, seat + 21],
			[15, seat + 27],
			[4, seat + 28],
		],
		"#2e211b",
	);
	if (soldier.cape)
		shape(
			pen,
			[
				[-6, seat - 28],
				[4, seat - 28],
				[2, seat - 6],
				[-14, seat + 14],
				[-30, seat + 12 + sway * 3],
				[-24, seat - 8],
			],
			downward(pen, seat - 28, seat + 12, [dye[0], dye[1]]),
			1.4,
		);
	shape(
		pen,
		[
			[-10, seat + 8],
			[-10 + lean * 0.5, seat - 18],
			[9 + lean * 0.5, seat - 20],
			[12, seat + 7],
		],
		downward(pen, seat - 20, seat + 8, [dye[0], dye[1]]),
	);
	pen.save();
	pen.translate(lean * 0.5, seat + 42);
	armour(pen, points("-10,-46 -11,-66 -3,-71 8,-69 11,-58 10,-46"), metal);
	pen.restore();
	drawHead(pen, [lean + 1, seat - 36], soldier);
	const shoulder: Point = [lean * 0.6 + 1, seat - 22];
	if (arms === "bow" || arms === "sword" || arms === "fan") {
		strikes[arms](pen, shoulder, pose, soldier);
		return;
	}
	const angle = lerp(-0.75, 0.02, thrust);
	const hand: Point = [shoulder[0] + 13 + thrust * 9, shoulder[1] + 10];
	const tip = from(hand, angle, 50);
	pole(pen, from(hand, angle, -34), tip, 2.4);
	if (arms === "glaive") drawGlaive(pen, tip, angle);
	else blade(pen, tip, angle, 15, 3.2);
	tassel(pen, tip);
	drawArm(pen, shoulder, hand, dye[0]);
}

/** One fighter about 100 high, feet at 0, 0, facing right; `time` runs from 0 to 1 through the movement. */
export function drawSoldier(
	pen: Pen,
	soldier: Soldier,
	action: Action = "idle",
	time = 0,
) {
	const { horse } = soldier;
	traceOval(pen, 0, 0, horse ? 40 : 20, horse ? 8 : 5.5);
	filled(pen, fade("#2d1c10", 0.3));
	const pose = poseOf(action, time);
	if (horse) drawRider(pen, soldier, pose, horse);
	else drawOnFoot(pen, soldier, pose);
}
