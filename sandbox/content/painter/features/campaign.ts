/*
 * Paints the markers of a campaign map and the ground cells of a formation. The flags and cells
 * come from functions that take a colour and return a painter, so the rules get several variants
 * out of one drawing.
 */
import { drawFlag } from "../army/flag";
import type { Dye } from "../army/troop";
import { fade, filled, inked, lined, picture, points, trace } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { cloth, figureInk } from "../palette";

const flag =
	(dye: Dye, letter: string): Painter =>
	(_, scale) =>
		picture(64, 96, scale, (pen) => drawFlag(pen, 6, 94, 82, dye, { letter }));

/** A stepping stone of the road from foe to foe. */
const roadMark: Painter = (_, scale) =>
	picture(16, 12, scale, (pen) => {
		pen.ellipse(8, 6, 6, 4, 0, 0, 2 * Math.PI);
		pen.fillStyle = fade("#f6ead0", 0.85);
		pen.strokeStyle = fade("#2b1a14", 0.55);
		pen.fill();
		pen.stroke();
	});

const flagpole: Painter = (_, scale) =>
	picture(20, 200, scale, (pen) => {
		trace(pen, points("6,26 14,26 14,198 6,198"), true);
		inked(pen, "#8a5a32", 1.6, figureInk);
		// The tip goes on after the pole and reaches one unit below its top, which hides the
		// joint.
		trace(pen, points("4,27 10,3 16,27"), true);
		inked(pen, "#e8c06a", 1.6, figureInk);
	});

/** The ground of a place in a formation. */
const cell =
	(colour: string, strength = 1): Painter =>
	(_, scale) =>
		picture(164, 72, scale, (pen) => {
			// Weakens everything drawn after it, on top of the fade of each colour: the fill of a
			// locked cell comes to 0.34 × 0.2, about 0.07.
			pen.globalAlpha = strength;
			pen.ellipse(82, 36, 79, 33, 0, 0, 2 * Math.PI);
			filled(pen, fade(colour, 0.34));
			lined(pen, 3, colour);
			// Without a new path the outer oval would be stroked again along with the inner one.
			pen.beginPath();
			pen.ellipse(82, 36, 71, 28, 0, 0, 2 * Math.PI);
			lined(pen, 1.2, fade("#f6ead0", 0.8));
		});

export const rules: readonly PictureRule[] = [
	[/^ui\/map\/flagpole$/, flagpole],
	[/^ui\/campaign\/flag_foe$/, flag(cloth.cinnabar, "敌")],
	[/^ui\/campaign\/flag_won$/, flag(cloth.azure, "胜")],
	[/^ui\/campaign\/flag_elite$/, flag(cloth.ochre, "胜")],
	[/^ui\/campaign\/road_mark$/, roadMark],
	[/^ui\/campaign\/cell_l$/, cell("#2f6f8f")],
	[/^ui\/campaign\/cell_r$/, cell("#b5392a")],
	[/^ui\/campaign\/cell_aimed$/, cell("#ffd84d")],
	[/^ui\/campaign\/cell_locked$/, cell("#2b1a14", 0.2)],
];
