/*
 * Paints an animated horse as a sheet of eight frames in one movement, play. The file name gives
 * the breed, which picks coat and cloth, and the grade.
 */
import { drawSteed } from "../army/steed";
import { halfFrame, TURN } from "../effects/motion";
import { frameSheet } from "../frameSheet";
import { glow } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import { cloth } from "../palette";
import { fileOf } from "../words";

/** Coats and cloths of the bloodlines. */
const horses = {
	hequ: ["#8a6243", cloth.ochre],
	dawan: ["#a9713f", cloth.teal],
	baihu: ["#e6ded0", cloth.azure],
	jingfan: ["#5c4434", cloth.plum],
	zhuahuang: ["#d9c49a", cloth.cinnabar],
	jueying: ["#3b302c", cloth.cinnabar],
	dilu: ["#b9aa98", cloth.malachite],
	chitu: ["#a5381f", cloth.ochre],
} as const;

const FRAMES = 8;

/** A saddled horse that shifts its weight. */
const horse: Painter = (path, scale) => {
	const [breed = "", number] = fileOf(path).split("_");
	// A missing number becomes NaN, and NaN and 0 both fall back to 2.
	const grade = Number(number) || 2;
	// A breed need only begin with a known name; if none fits, the empty list leaves the pair
	// undefined and hequ's colours step in.
	const [, [coat, dye] = horses.hequ] =
		Object.entries(horses).find(([name]) => breed.startsWith(name)) ?? [];
	return frameSheet(
		{
			path,
			scale,
			width: 330,
			height: 290,
			x: 165,
			y: 145,
			movements: { play: FRAMES },
		},
		(pen, { time }) => {
			const sway = Math.sin((time + halfFrame(FRAMES)) * TURN);
			pen.translate(-10, 134);
			// Drawn before the steed, so it lies behind; the last argument swings between 0.55 and
			// 0.85.
			if (grade > 4) glow(pen, 12, -110, 150, "#ffd66e", 0.7 + 0.15 * sway);
			drawSteed(pen, coat, dye, sway, grade);
		},
	);
};

export const rules: readonly PictureRule[] = [
	[/^images\/horses\/[a-z]+_\d/, horse],
];
