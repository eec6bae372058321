import { fade, type Pen, type Point } from "../brush";
import { drawGlyph } from "../glyph";
import { write } from "../letters";
import {
	BARE,
	type Drawing,
	disc,
	form,
	gold,
	mark,
	redSilk,
	THIN,
	type Tones,
} from "./form";

function drawCoin(
	pen: Pen,
	x: number,
	y: number,
	radius: number,
	tones: Tones,
) {
	pen.save();
	pen.translate(x, y);
	pen.scale(radius / 40, radius / 40);
	form(pen, "M0,-40 a40,40 0 1 0 0.1,0Z M-12,-12 H12 V12 H-12Z", tones, {
		edge: 3,
	});
	mark(pen, "M0,-33 a33,33 0 1 0 0.1,0Z", 1.6, fade(tones[2], 0.9));
	mark(pen, "M-14,-14 V14 H14 V-14Z", 3, fade(tones[2], 0.9));
	for (const [letter, u, v] of [
		["太", 0, -23],
		["平", 0, 23],
		["通", 23, 0],
		["宝", -23, 0],
	] as const)
		write(pen, letter, u, v, {
			font: "title",
			size: 17,
			colour: tones[2],
			align: "center",
		});
	pen.restore();
}

export const coin: Drawing = (pen, tones) => drawCoin(pen, 50, 50, 46, tones);

export const coins: Drawing = (pen, tones) => {
	mark(pen, "M18,4 C10,30 40,20 50,50 C60,80 86,70 84,98", 3.4, redSilk[2]);
	drawCoin(pen, 28, 30, 25, tones);
	drawCoin(pen, 74, 32, 22, [tones[1], tones[1], tones[2]]);
	drawCoin(pen, 52, 62, 33, tones);
};

export const ingot: Drawing = (pen, tones) => {
	form(
		pen,
		"M2,36 C14,50 86,50 98,36 C103,72 78,90 50,90 C22,90 -3,72 2,36Z",
		tones,
		{ edge: 5 },
		() => {
			mark(pen, "M12,62 C20,78 34,83 46,84", 3.4, fade("#ffffff", 0.75));
			mark(pen, "M84,60 C80,70 74,76 66,79", 2, fade(tones[2], 0.7));
		},
	);
	form(
		pen,
		"M2,36 C16,22 84,22 98,36 C86,52 14,52 2,36Z",
		[tones[0], tones[1], tones[1]],
		THIN,
	);
	form(
		pen,
		"M26,38 C26,10 74,10 74,38 C64,47 36,47 26,38Z",
		tones,
		{ edge: 4 },
		() => mark(pen, "M36,24 C42,17 50,16 56,17", 3, fade("#ffffff", 0.85)),
	);
};

/** A cut stone: the finer it is, the more facets it has; from the fifth grade on it is set in gold. */
export const gem: Drawing = (pen, tones, { grade = 4, emblem }) => {
	const sides = grade + 4;
	const isSet = grade > 4;
	if (isSet)
		for (let i = 0; i < grade; i++) {
			const angle = (i / grade) * Math.PI * 2 - Math.PI / 2;
			const [x, y] = [50 + 42 * Math.cos(angle), 50 + 42 * Math.sin(angle)];
			form(pen, disc(x, y, 7), gold, THIN);
		}
	const radius = isSet ? 41 : 46;
	const ring = (share: number): Point[] =>
		Array.from({ length: sides }, (_, i): Point => {
			const angle = ((i + 0.5) / sides) * Math.PI * 2 - Math.PI / 2;
			return [
				50 + Math.cos(angle) * radius * share,
				50 + Math.sin(angle) * radius * share,
			];
		});
	const [rim, table] = [ring(1), ring(0.6)];
	const at = (list: readonly Point[], i: number) =>
		(list[i % sides] ?? [50, 50]).join(",");
	for (let i = 0; i < sides; i++) {
		// How far the facet turns to the light.
		const light = Math.cos(((i + 1) / sides) * Math.PI * 2 + Math.PI / 4);
		const tone = light > 0.4 ? tones[0] : light > -0.4 ? tones[1] : tones[2];
		form(
			pen,
			`M${at(rim, i)} L${at(rim, i + 1)} L${at(table, i + 1)} L${at(table, i)}Z`,
			[tone, tone, light > 0 ? tones[1] : tones[2]],
			{ edge: 0, line: 1.3 },
		);
	}
	form(
		pen,
		`M${table.map((point) => point.join(",")).join(" L")}Z`,
		[tones[0], tones[1], tones[1]],
		{ edge: 0, line: 1.3 },
	);
	if (emblem) drawGlyph(pen, emblem, 50, 50, 32, fade(tones[2], 0.95));
	else mark(pen, "M34,42 L46,34 M35,52 L56,36", 2.6, fade("#ffffff", 0.85));
};

const petal = (
	pen: Pen,
	angle: number,
	length: number,
	width: number,
	tones: Tones,
) => {
	pen.save();
	pen.translate(50, 78);
	pen.rotate(angle);
	form(
		pen,
		`M0,0 C${-width},${-length * 0.3} ${-width},${-length * 0.72} 0,${-length} C${width},${-length * 0.72} ${width},${-length * 0.3} 0,0Z`,
		tones,
		{ edge: 2, line: 1.4 },
		() =>
			mark(
				pen,
				`M0,-6 V${-length + 10} M-4,-6 C-8,${-length * 0.4} -6,${-length * 0.7} -3,${-length + 14} M4,-6 C8,${-length * 0.4} 6,${-length * 0.7} 3,${-length + 14}`,
				0.8,
				fade(tones[2], 0.6),
			),
	);
	pen.restore();
};

export const lotus: Drawing = (pen, tones) => {
	form(pen, "M4,82 C20,70 80,70 96,82 C84,98 16,98 4,82Z", [
		"#a9d6b0",
		"#4f8f6c",
		"#245243",
	]);
	const back: Tones = [tones[1], tones[1], tones[2]];
	for (const angle of [-1.15, 1.15, -0.62, 0.62])
		petal(pen, angle, 56, 16, back);
	petal(pen, 0, 66, 18, back);
	for (const angle of [-0.9, 0.9, -0.34, 0.34])
		petal(pen, angle, 52, 15, tones);
	petal(pen, 0, 42, 15, tones);
};

export const southPointer: Drawing = (pen, tones) => {
	form(pen, "M6,22 L94,22 L94,94 L6,94Z", tones, { edge: 3 });
	form(pen, "M50,28 a30,30 0 1 0 0.1,0Z", gold, { edge: 2 }, () => {
		for (let i = 0; i < 24; i++) {
			const [x, y] = [Math.cos(i * 0.2618), Math.sin(i * 0.2618)];
			mark(
				pen,
				`M${50 + 22 * x},${58 + 22 * y} L${50 + 30 * x},${58 + 30 * y}`,
				i % 6 ? 0.9 : 2.2,
			);
		}
		mark(pen, "M50,37 a21,21 0 1 0 0.1,0Z", 1);
	});
	for (const [letter, x, y] of [
		["南", 50, 90],
		["北", 50, 26],
		["东", 13, 58],
		["西", 87, 58],
	] as const)
		write(pen, letter, x, y, {
			font: "title",
			size: 9,
			colour: "#fff3c4",
			align: "center",
		});
	form(
		pen,
		"M40,52 C34,64 42,74 52,72 C60,70 62,62 60,56 L82,20 L76,16 L53,48 C48,46 43,47 40,52Z",
		["#ffffff", "#aebbc0", "#58656c"],
		{ edge: 2 },
	);
};

/** A rocket's fire in the night sky over its paper tube. */
export const firework: Drawing = (pen, tones) => {
	for (const [x, y, radius, colour] of [
		[50, 34, 32, "#ffd66e"],
		[24, 64, 18, "#ff9a7a"],
		[80, 62, 16, "#9fe0c0"],
	] as const)
		for (let i = 0; i < 14; i++) {
			const [u, v] = [Math.cos(i * 0.4488), Math.sin(i * 0.4488)];
			const line = `M${x + u * radius * 0.25},${y + v * radius * 0.25} Q${x + u * radius * 0.8},${y + v * radius * 0.7} ${x + u * radius},${y + v * radius + radius * 0.12}`;
			mark(pen, line, 2.6, fade("#5a1a12", 0.5));
			mark(pen, line, 1.5, colour);
			form(
				pen,
				disc(x + u * radius, y + v * radius + radius * 0.12, 1.8),
				["#ffffff", "#ffffff", colour],
				BARE,
			);
		}
	form(pen, "M40,72 H60 V98 H40Z", tones, THIN);
	form(pen, "M40,78 H60 V83 H40Z", gold, THIN);
	write(pen, "喜", 50, 91, {
		font: "title",
		size: 12,
		colour: "#fff3c4",
		align: "center",
	});
};

/** A heap of cut stones. */
export const gems: Drawing = (pen, _tones, details) => {
	for (const [x, y, size, tones] of [
		[24, 46, 0.44, ["#f0fff4", "#86d3ac", "#2f8062"]],
		[54, 40, 0.46, ["#fbeaff", "#cc93e0", "#7b3f98"]],
		[2, 56, 0.42, ["#ffe2cc", "#ea7552", "#a52c1d"]],
		[34, 54, 0.46, ["#f0fbff", "#83c1de", "#2b6f95"]],
		[66, 54, 0.4, ["#fff6cf", "#eebf5a", "#a8692a"]],
		[30, 12, 0.42, ["#fff6cf", "#eebf5a", "#a8692a"]],
	] as const) {
		pen.save();
		pen.translate(x - 4, y);
		pen.scale(size, size);
		gem(pen, tones, { ...details, grade: 4 });
		pen.restore();
	}
};
