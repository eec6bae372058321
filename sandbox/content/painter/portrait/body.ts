/*
 * Paints the bust below the head in layers from back to front: cape, torso with folds, neck,
 * collar, shoulder plates, scarf. `drawBody` fixes that order, since later layers cover parts of
 * earlier ones. The collar also brings the sash, or the breastplate of a warrior, because both
 * must be cut by the torso it clips to. Clips sit between save and restore so that none reaches
 * the next layer.
 */
import {
	downward,
	fade,
	filled,
	inked,
	mix,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceCircle,
	traceSoft,
} from "../brush";
import { cloth, figureInk } from "../palette";
import {
	boss,
	lamellar,
	type Sitter,
	shape,
	strands,
	type Tones,
} from "./sitter";

/**
 * Lists the right side from the shoulder down, mirrors it for the left and walks it back up, so
 * the outline runs round in one direction. `narrow` takes less from the shoulder: 16 moves it from
 * 66 to 59.6, but the hem from 112 to 96.
 */
const torsoOf = (narrow: number): readonly Point[] => {
	const half: readonly Point[] = [
		[66 - narrow * 0.4, 72],
		[96 - narrow, 92],
		[108 - narrow, 140],
		[112 - narrow, 215],
	];
	return [
		[-30, 58],
		...half.map(([x, y]): Point => [-x, y]),
		...half.toReversed(),
		[34, 58],
	];
};

/**
 * Only warriors wear capes, in cinnabar unless the robe or the background already has that colour;
 * then teal keeps the cape apart.
 */
const capeOf = ({ traits: { cape, kind, ground, cloth: worn } }: Sitter) =>
	cape && kind === "warrior"
		? cloth[ground === "cinnabar" || worn === "cinnabar" ? "teal" : "cinnabar"]
		: undefined;

export function drawBody(sitter: Sitter) {
	const { pen, dice, traits, robe } = sitter;
	const [colour, shade, light] = robe;
	const cape = capeOf(sitter);
	if (cape) drawCape(pen, cape);
	const torso = torsoOf(traits.woman ? 16 : 0);
	shape(
		pen,
		torso,
		downward(pen, 60, 200, [mix(colour, light, 0.25), colour, shade]),
		1.8,
	);
	pen.save();
	traceSoft(pen, torso);
	pen.clip();
	// Folds alternate sides and may run past the outline, where the clip cuts them.
	for (let i = 0; i < 12; i++) {
		const x = (i % 2 ? 1 : -1) * dice.between(30, 100);
		stroke(
			pen,
			[
				[x * 0.7, 74 + dice.between(0, 20)],
				[x * 0.95, 120 + dice.between(-10, 10)],
				[x * 1.04, 196],
			],
			[0.6, dice.between(2, 4), 0.6],
			fade(i % 3 ? shade : light, 0.55),
			6,
		);
	}
	pen.restore();
	drawNeck(sitter);
	drawCollar(sitter, torso);
	if (traits.kind === "warrior") drawShoulders(sitter);
	if (cape) drawScarf(pen, cape);
}

function drawCape(pen: Pen, [colour, shade]: Tones) {
	shape(
		pen,
		points("-46,58 -92,80 -122,130 -132,210 132,210 122,132 96,82 50,58"),
		shade,
	);
	strands(pen, 10, 4, fade(colour, 0.9), (_, i) => {
		const x = -120 + i * 26;
		return [
			[x * 0.55, 74],
			[x * 0.9, 120],
			[x, 200],
		];
	});
}

function drawNeck({ pen, traits, skinShade }: Sitter) {
	const neck = points("-20,30 -24,62 -2,90 10,88 26,62 23,30");
	shape(pen, points("-20,36 -24,66 -4,92 8,94 26,66 22,36"), skinShade, 0);
	shape(pen, neck, traits.skin, 1.2);
	pen.save();
	traceSoft(pen, neck);
	pen.clip();
	// Shadow under the chin, drawn wider than the neck and cut to it by the clip.
	traceSoft(pen, points("-30,26 -24,52 4,66 26,50 34,26"));
	filled(pen, fade(skinShade, 0.85));
	pen.restore();
}

export function band(
	pen: Pen,
	line: readonly Point[],
	colour: string,
	width: number,
) {
	// Leaves 1.3 of ink on either side, so `width` must be more than 2.6; a band of 14 gets 11.4
	// of colour.
	const inner = width - 2.6;
	stroke(pen, line, [width, width, width * 0.9], figureInk);
	stroke(pen, line, [inner, inner, inner * 0.9], colour);
}

/** Robes close right over left, also on those who look the other way. */
function drawCollar(sitter: Sitter, torso: readonly Point[]) {
	const { pen, traits, trim } = sitter;
	const side = traits.mirrored ? -1 : 1;
	const lining = "#f1e6cc";
	pen.save();
	// This region bounds the lower lapel; the upper one comes second and crosses over it, bounded
	// by the torso alone.
	trace(pen, points("-60,40 60,40 60,110 4,112 -4,128 -60,60", side));
	pen.clip();
	band(pen, points("-33,54 -22,80 4,108 30,130", side), lining, 12);
	band(pen, points("-42,54 -30,84 0,114 30,140", side), trim[0], 14);
	pen.restore();
	pen.save();
	traceSoft(pen, torso);
	pen.clip();
	band(pen, points("33,54 24,78 0,106 -40,150 -62,190", side), lining, 12);
	band(pen, points("42,54 32,82 4,114 -36,160 -58,220", side), trim[0], 15);
	if (traits.kind === "warrior") drawBreastplate(sitter);
	else drawSash(sitter, side);
	pen.restore();
}

function drawSash({ pen, trim: [colour, shade, light] }: Sitter, side: number) {
	// Ends at 140, beyond the widest torso of 112, so the clip makes both ends flush with the
	// body.
	const line = points("-140,194 0,204 140,194");
	stroke(pen, line, [20, 22, 20], figureInk, 6);
	stroke(pen, line, [17, 19, 17], shade, 6);
	stroke(pen, points("-140,191 0,201 140,191"), [2, 2, 2], light, 6);
	traceCircle(pen, -4 * side, 203, 9);
	inked(pen, "#dfeee0");
	traceCircle(pen, -4 * side, 203, 3.4);
	filled(pen, colour);
}

function drawBreastplate({ pen, metal, trim: [colour] }: Sitter) {
	const rim = points("-51,90 -34,117 0,127 36,117 53,90");
	const middle = points("0,128 0,170 0,215");
	lamellar(
		pen,
		points("-50,92 -34,118 0,128 36,118 52,92 62,130 64,220 -64,220 -62,130"),
		metal,
		8,
	);
	// Ink first and a narrower colour over it, which leaves a dark edge; the seam down the middle
	// does the same.
	stroke(pen, rim, [5, 6, 5], figureInk, 7);
	stroke(pen, rim, [3, 4, 3], colour, 7);
	boss(pen, -29, 150, 15);
	boss(pen, 29, 150, 15);
	stroke(pen, middle, [4, 4, 4], figureInk, 5);
	stroke(pen, middle, [2.2, 2.2, 2.2], colour, 5);
}

function drawShoulders({ pen, metal, trim: [colour] }: Sitter) {
	for (const side of [-1, 1]) {
		lamellar(
			pen,
			points("50,74 78,72 108,88 120,124 112,156 78,150 58,120", side),
			metal,
			6,
		);
		stroke(
			pen,
			points("112,157 92,156 72,147 56,118", side),
			[2, 5, 2],
			colour,
			6,
		);
		boss(pen, side * 72, 90, 13);
		traceCircle(pen, side * 72, 90, 3.6);
		inked(pen, "#b5392a", 1);
		for (let i = 0; i < 8; i++) {
			// Eight dots, 45 degrees apart, on a circle of radius 6 inside the boss of 13.
			const angle = (i / 8) * Math.PI * 2;
			traceCircle(
				pen,
				side * 72 + Math.cos(angle) * 6,
				90 + Math.sin(angle) * 6,
				0.9,
			);
			filled(pen, fade(figureInk, 0.7));
		}
	}
}

function drawScarf(pen: Pen, [colour, shade]: Tones) {
	shape(
		pen,
		points("-50,54 -58,76 -20,98 8,104 40,94 62,72 52,54 24,76 0,82 -26,74"),
		colour,
		1.7,
	);
	strands(pen, 6, 2.2, fade(shade, 0.8), (_, i) => [
		[-46 + i * 17, 64 - Math.abs(i - 2.5) * 2],
		[-30 + i * 12, 80],
		[-14 + i * 8, 94],
	]);
}
