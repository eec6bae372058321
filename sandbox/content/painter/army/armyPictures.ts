import { downward, type Pen, picture } from "../brush";
import { frameSheet, type Moment } from "../frameSheet";
import type { Painter } from "../painters";
import { cloth } from "../palette";
import { paintedBounds } from "../trimmed";
import { fileOf } from "../words";
import { drawSoldier, poseOf } from "./soldier";
import type { Action } from "./troop";
import { type Troop, troopOf, wearsUniform } from "./troops";

const movements = { idle: 4, walk: 6, attack: 6, hit: 3, dead: 5 } as const;

/** Pixels a unit of common soldiers: armies show them at little more than half their size. */
const MOST_PIXELS = 1.5;
/** Ends the names of movements in the enemy's colours. */
const FOE = "_foe";
const movementsOfBoth = Object.fromEntries(
	["", FOE].flatMap((side) =>
		Object.entries(movements).map(([name, count]) => [name + side, count]),
	),
);

export function drawTroop(
	pen: Pen,
	troop: Troop,
	action: Action,
	time: number,
) {
	if ("beast" in troop) {
		troop.beast(pen, poseOf(action, time), troop.dye);
		return;
	}
	pen.scale(troop.size ?? 1, troop.size ?? 1);
	drawSoldier(pen, troop.soldier, action, time);
}

/** Half of it lies on either side of the feet. */
function roomOf(troop: Troop) {
	if ("beast" in troop) return { width: 240, height: 190, x: 110, y: 176 };
	if (troop.size) return { width: 230, height: 170, x: 104, y: 156 };
	return troop.soldier.horse
		? { width: 210, height: 150, x: 96, y: 138 }
		: { width: 180, height: 130, x: 84, y: 118 };
}

function drawMoment(
	pen: Pen,
	troop: Troop,
	action: string,
	{ time, last }: Moment,
) {
	if (action === "dead") {
		// Sinks back and fades.
		pen.globalAlpha = 1 - 0.8 * last * last;
		pen.translate(-18 * last, 0);
		pen.transform(1, 0, -0.5 * last, 1 - 0.72 * last, 0, 0);
		drawTroop(pen, troop, "hit", last / 2);
		return;
	}
	const started = action === "attack" || action === "hit" ? 0.08 : 0;
	drawTroop(pen, troop, action as Action, time + started);
}

/** A fighter with all that he does in battle, facing right. */
export const army: Painter = (path, scale) => {
	const file = fileOf(path);
	if (wearsUniform(file)) return uniformedArmy(path, scale);
	const troop = troopOf(file);
	// Screens show beasts twice as large.
	const sharp = "beast" in troop ? 2 * scale : scale;
	return frameSheet(
		{ path, scale: sharp, ...roomOf(troop), movements },
		(pen, moment) => drawMoment(pen, troop, moment.movement, moment),
	);
};

/** Each movement twice: in the blue of one's own side and in the red of the enemy's. */
const uniformedArmy: Painter = (path, scale) => {
	const own = troopOf(fileOf(path), cloth.azure);
	const foe = troopOf(fileOf(path), cloth.cinnabar);
	return frameSheet(
		{
			path,
			scale: Math.min(scale, MOST_PIXELS),
			...roomOf(own),
			movements: movementsOfBoth,
		},
		(pen, moment) => {
			const [action = "", isFoe] = moment.movement.split("_");
			drawMoment(pen, isFoe ? foe : own, action, moment);
		},
	);
};

/** The same fighter on silk, as large as the card allows. */
export const soldierCard: Painter = (path, scale) => {
	const troop = troopOf(fileOf(path).replace(/_u$/, ""));
	const { width, height, x, y } = roomOf(troop);
	const stand = (pen: Pen) => {
		pen.translate(x, y);
		drawTroop(pen, troop, "idle", 0.2);
	};
	const bounds = paintedBounds(picture(width, height, 1, stand));
	const size = Math.min(86 / bounds.width, 86 / bounds.height, 1);
	return picture(96, 96, scale, (pen) => {
		pen.fillStyle = downward(pen, 0, 96, ["#ead9b4", "#c8b083"]);
		pen.fillRect(0, 0, 96, 96);
		pen.translate(48, 92);
		pen.scale(size, size);
		pen.translate(-bounds.left - bounds.width / 2, -bounds.top - bounds.height);
		stand(pen);
	});
};

/** Guards of the tower, each with his own arms; other names show the officer who waits behind them. */
export const towerGuard: Painter = (path, scale) =>
	picture(150, 150, scale, (pen) => {
		const file = fileOf(path);
		const troop = /_\d[a-c]$/.test(file) ? file : "cavalry_5a";
		pen.translate(70, 142);
		drawTroop(pen, troopOf(troop, cloth.cinnabar), "idle", 0.2);
	});

const KNIGHT_BOSSES = ["taotie", "qiongqi", "yazi", "hundun"];

/** A boss of the knights' tower, large; their pictures are numbered from 6022. */
export const knightBoss: Painter = (path, scale) =>
	picture(600, 500, scale, (pen) => {
		const name =
			KNIGHT_BOSSES[Number(/bz(\d+)/.exec(path)?.[1]) - 6022] ?? "taotie";
		pen.translate(280, 440);
		pen.scale(2.6, 2.6);
		drawTroop(pen, troopOf(name), "idle", 0.2);
	});
