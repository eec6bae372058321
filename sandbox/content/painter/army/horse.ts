/*
 * Draws a horse in side view, facing right, from the far legs forward to the saddle cloth. The
 * body, neck and tops of the legs take `bob` while the hooves ignore it, so the horse rises and
 * sinks over planted feet. Tones for the far side and the highlights are mixed from the one coat
 * colour given.
 */
import { downward, filled, mix, type Pen, stroke, traceCircle } from "../brush";
import { figureInk } from "../palette";
import { limb, shape } from "./limbs";
import type { Dye } from "./troop";

const mane = "#2a1a13";

/** A saddled horse, its feet on 0; `run` (-1 to 1) moves the legs, `bow` and `swish` (0 to 1) head and tail. */
export function drawHorse(
	pen: Pen,
	colour: string,
	dye: Dye,
	run: number,
	bob: number,
	{ bow = 0, swish = 0 } = {},
) {
	const shade = mix(colour, "#1d0f0a", 0.35);
	const light = mix(colour, "#f0c898", 0.25);
	const leg = (x: number, phase: number, tone: string, hind: boolean) => {
		// Far hind and near fore share phase 1, the other two -1, so diagonal pairs swing together
		// as in a trot. A run of 1 shifts a hoof 11 units.
		const step = run * phase * 11;
		limb(
			pen,
			[
				[x, -36 + bob],
				[x + (hind ? -4 : 3) + step * 0.5, -19],
				[x + step + (hind ? 1 : 0), -4],
			],
			7,
			tone,
		);
		shape(
			pen,
			[
				[x + step - 4, -5],
				[x + step + 3, -5],
				[x + step + 6, 0],
				[x + step - 4, 1],
			],
			"#241612",
		);
	};
	leg(-20, 1, shade, true);
	leg(17, -1, shade, false);
	// The tail is laid down before the body, which hides its root. Swish 1 lifts the tip from
	// -42,-14 to -62,-30.
	stroke(
		pen,
		[
			[-28, -48 + bob],
			[-42, -46],
			[-46 - 7 * swish, -28 + run * 2 - 8 * swish],
			[-42 - 20 * swish, -14 - 16 * swish],
		],
		[3, 9, 1],
		mane,
		6,
	);
	shape(
		pen,
		[
			[-28, -50 + bob],
			[-14, -55 + bob],
			[4, -52 + bob],
			[18, -54 + bob],
			[25, -45 + bob],
			[22, -33 + bob],
			[4, -29 + bob],
			[-16, -30 + bob],
			[-29, -36 + bob],
		],
		downward(pen, -56, -28, [light, colour, shade]),
		1.5,
	);
	leg(-24, -1, colour, true);
	leg(21, 1, colour, false);
	pen.save();
	// Turns the neck, head, mane and reins about the neck's base at 18,-46. A bow of 1 brings the
	// muzzle from 51,-57 to about 37,-17, close to the ground. The restore must come before the
	// saddle cloth, or that would tilt too.
	pen.translate(18, -46);
	pen.rotate(1.3 * bow);
	pen.translate(-18, 46);
	shape(
		pen,
		[
			[12, -48 + bob],
			[22, -66 + bob],
			[30, -77 + bob],
			[38, -76 + bob],
			[50, -63 + bob],
			[51, -57 + bob],
			[45, -56 + bob],
			[36, -62 + bob],
			[30, -50 + bob],
			[24, -38 + bob],
		],
		downward(pen, -78, -38, [light, colour]),
		1.5,
	);
	shape(
		pen,
		[
			[31, -76 + bob],
			[32, -84 + bob],
			[36, -77 + bob],
		],
		colour,
		1.1,
	);
	traceCircle(pen, 40, -69 + bob, 1.4);
	filled(pen, figureInk);
	stroke(
		pen,
		[
			[32, -79 + bob],
			[20, -70 + bob],
			[12, -54 + bob],
		],
		[2, 7, 1],
		mane,
		6,
	);
	stroke(
		pen,
		[
			[49, -58 + bob],
			[30, -55 + bob],
			[8, -58 + bob],
		],
		[0.8, 1, 0.8],
		"#e8c06a",
		6,
	);
	stroke(
		pen,
		[
			[24, -42 + bob],
			[29, -46 + bob],
			[34, -55 + bob],
		],
		[2, 2.4, 2],
		dye[0],
		4,
	);
	pen.restore();
	shape(
		pen,
		[
			[-13, -56 + bob],
			[9, -55 + bob],
			[13, -36 + bob],
			[3, -31 + bob],
			[-13, -34 + bob],
		],
		downward(pen, -56, -32, [dye[0], dye[1]]),
		1.4,
	);
	stroke(
		pen,
		[
			[-13, -34 + bob],
			[2, -31 + bob],
			[13, -36 + bob],
		],
		[1.6, 2.2, 1.6],
		"#e8c06a",
		4,
	);
}
