import {
	curve,
	dissolve,
	downward,
	fade,
	filled,
	lined,
	mix,
	type Pen,
	picture,
	points,
	stroke,
	trace,
	traceCircle,
	traceOval,
	traceSoft,
} from "../brush";
import { frameSheet } from "../frameSheet";
import type { Painter } from "../painters";
import { figureInk } from "../palette";
import { personOf } from "../portrait/people";
import { drawPerson } from "../portrait/portrait";
import { gilt, type Sitter, seat, shape, strands } from "../portrait/sitter";
import { type Traits, traitsOf } from "../portrait/traits";
import { drawPlain } from "../treasures/treasure";
import { endOf } from "../words";

/** Both arms are bent, so that the sleeves meet before the chest; the pen is at the head's middle as for the portrait. */
function drawSleeve({ pen, robe, trim }: Sitter, side: 1 | -1) {
	const [colour, shade, light] = robe;
	const arm = "80,122 62,136 40,148 18,158 0,172";
	const hem = "0,196 2,232 24,270 70,288 106,276 128,240 130,186 114,126";
	const outline = points(`${arm} ${hem} 97,92 88,98`, side);
	traceSoft(pen, outline);
	filled(pen, downward(pen, 60, 290, [mix(colour, light, 0.3), colour, shade]));
	pen.save();
	pen.clip();
	strands(pen, 5, 3.4, fade(shade, 0.6), (share) => [
		[side * (112 - share * 12), 150 + share * 26],
		[side * (98 - share * 26), 206 + share * 20],
		[side * (34 - share * 8), 206 + share * 36],
	]);
	stroke(
		pen,
		points("100,112 120,160 122,220 104,262", side),
		[0.6, 3, 0.6],
		fade(light, 0.6),
	);
	// The wide cuff, lined with silk and sewn with gold.
	const cuff = points("18,150 15,186 21,236 44,290", side);
	for (const [width, tone] of [
		[37, figureInk],
		[34, trim[0]],
		[3, gilt[2]],
	] as const)
		stroke(pen, cuff, [width, width, width], tone);
	const lining = points("0,160 -1,190 5,236 27,282", side);
	stroke(pen, lining, [7, 8, 7], figureInk);
	stroke(pen, lining, [5, 6, 5], "#f1e6cc");
	pen.restore();
	// No line parts the arm from the shoulder, only a fold.
	trace(pen, curve(points(`${arm} ${hem} 97,92`, side)), false);
	lined(pen, 1.8, figureInk);
	stroke(pen, points("80,122 85,115 88,106", side), [1.8, 1.6, 0.3], figureInk);
}

/** One hand laid over the other fist, as guests are greeted; both come out of white undersleeves. */
function drawClaspedHands({ pen, traits, skinShade }: Sitter) {
	const knuckles = (lines: readonly string[]) => {
		for (const line of lines)
			stroke(pen, points(line), [0.6, 1.5, 0.5], fade(figureInk, 0.75));
	};
	for (const side of [-1, 1]) {
		const sleeve = points("25,177 46,170 50,218 25,214", side);
		shape(pen, sleeve, downward(pen, 170, 218, ["#fffaf0", "#d9ccb0"]), 1.6);
	}
	shape(
		pen,
		points("29,181 18,176 4,177 -4,188 -3,205 8,213 20,213 29,209"),
		traits.skin,
		1.6,
	);
	knuckles(["26,189 17,188 9,190", "27,197 18,197 10,199"]);
	shape(
		pen,
		points("-29,181 -17,177 -4,180 10,184 17,190 17,204 9,211 -10,213 -29,210"),
		traits.skin,
		1.6,
	);
	knuckles([
		"-5,189 6,190 16,194",
		"-7,197 5,198 17,200",
		"-5,205 4,205 13,207",
	]);
	shape(
		pen,
		points("-16,182 -6,171 3,168 7,173 1,181 -6,188"),
		traits.skin,
		1.4,
	);
	stroke(
		pen,
		points("-25,186 -23,197 -25,206"),
		[1, 4, 1],
		fade(skinShade, 0.6),
	);
}

/** A medallion with a plum blossom, sewn with gold thread, on white with coloured silk. */
function drawRoundel(
	{ pen, traits, trim }: Sitter,
	x: number,
	y: number,
	radius: number,
) {
	const thread = traits.cloth === "white" ? trim[0] : gilt[2];
	pen.save();
	pen.translate(x, y);
	pen.strokeStyle = fade(thread, 0.85);
	pen.lineWidth = 1.3;
	for (const part of [1, 0.84]) {
		traceCircle(pen, 0, 0, radius * part);
		pen.stroke();
	}
	for (let i = 0; i < 5; i++) {
		pen.rotate((Math.PI * 2) / 5);
		traceOval(pen, 0, -radius * 0.42, radius * 0.26, radius * 0.3);
		pen.stroke();
	}
	traceCircle(pen, 0, 0, radius * 0.14);
	filled(pen, thread);
	pen.restore();
}

function drawSkirt({ pen, robe }: Sitter) {
	const [colour, shade] = robe;
	shape(
		pen,
		points("-96,190 -104,260 -112,360 112,360 104,260 96,190"),
		downward(pen, 200, 340, [colour, shade]),
		1.8,
	);
	strands(pen, 9, 3.6, fade(shade, 0.7), (share) => [
		[-70 + share * 140, 250],
		[-84 + share * 168, 350],
	]);
}

function drawCourtier(
	pen: Pen,
	traits: Traits,
	seed: string,
	holdsSlips = false,
) {
	const sitter = seat(pen, traits, seed);
	drawSkirt(sitter);
	drawPerson(pen, traits, seed);
	drawSleeve(sitter, -1);
	drawSleeve(sitter, 1);
	drawRoundel(sitter, 97, 134, 14);
	drawRoundel(sitter, -97, 134, 14);
	if (holdsSlips) drawPlain(pen, ["slips", "straw"], 0, 116, 92);
	pen.save();
	pen.translate(0, -24);
	drawClaspedHands(sitter);
	pen.restore();
}

/** The lords who receive a new player, by country: 1 Shu, 2 Wu, 3 Wei. */
const lords = ["", "liubei", "sunquan", "caocao"];
const LORD = { width: 560, height: 680, head: 200, unit: 1.86 };

export const lord: Painter = (path, scale) =>
	picture(LORD.width, LORD.height, scale, (pen) => {
		const country = Number(path.at(-1));
		const { seed, traits } = personOf(lords[country] ?? "");
		pen.translate(LORD.width / 2, LORD.head);
		// The client mirrors the lord of Shu.
		pen.scale(country === 1 ? -LORD.unit : LORD.unit, LORD.unit);
		drawCourtier(pen, { ...traits, mirrored: false }, seed);
		dissolve(pen, 196, 258);
	});

/** The adviser who leads newcomers, an old steward whom every country could have: he opens and shuts his eyes. */
const ADVISER: Partial<Traits> = {
	woman: false,
	kind: "scholar",
	hat: "small cap",
	cloth: "teal",
	trim: "ochre",
	beard: "long",
	brow: "silk",
	hair: "#8d8880",
	age: 0.75,
	skin: "#f1cfa4",
	mirrored: false,
};
const TEACHER = { width: 400, height: 440, head: 142, unit: 1.42 };

export const teacher: Painter = (path, scale) =>
	frameSheet(
		{
			path,
			scale,
			width: TEACHER.width,
			height: TEACHER.height,
			x: TEACHER.width / 2,
			y: TEACHER.height / 2,
			movements: { blink: 3 },
		},
		(pen, { index }) => {
			const traits = traitsOf("adviser", { ...ADVISER, lids: index / 2 });
			pen.translate(0, TEACHER.head - TEACHER.height / 2);
			pen.scale(TEACHER.unit, TEACHER.unit);
			drawCourtier(pen, traits, "adviser", true);
		},
	);

/** He greets the player, or holds up what is written to explain something. */
export const adviser: Painter = (path, scale) =>
	picture(480, 540, scale, (pen) => {
		pen.translate(240, 176);
		pen.scale(1.76, 1.76);
		const holdsSlips = path.endsWith("2");
		drawCourtier(pen, traitsOf("adviser", ADVISER), "adviser", holdsSlips);
	});

/** Heroes who greet a player in the name of their country. */
const heroes: Readonly<Record<string, string>> = {
	shu: "zhaoyun",
	wu: "ganning",
	wei: "zhangliao",
};

export const hero: Painter = (path, scale) =>
	picture(640, 820, scale, (pen) => {
		const name = heroes[endOf(path)] ?? "";
		const { seed, traits } = personOf(name);
		// Long feathers still end below the upper edge of the screen.
		pen.translate(320, 420);
		pen.scale(1.85, 1.85);
		drawPerson(pen, { ...traits, mirrored: false, cape: true }, seed);
		dissolve(pen, 168, 212);
	});
