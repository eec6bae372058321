/*
 * Builds an uneven oval island from stacked fills: three shores from a pale rim to sand, then a
 * green top and seven tufts of grass. Every shore uses the same random bends, so the edges follow
 * each other.
 */
import {
	Dice,
	downward,
	fade,
	filled,
	type Pen,
	type Point,
	stroke,
	traceSoft,
} from "../../brush";

/** Dry land in the water for something to stand on, its middle at x, y. */
export function drawIslet(pen: Pen, x: number, y: number, half: number) {
	const dice = new Dice(`islet ${x} ${y}`);
	const bends = Array.from({ length: 14 }, () => dice.between(0.9, 1.08));
	const shore = (reach: number, down: number): Point[] =>
		bends.map((bend, i): Point => {
			const angle = (i / bends.length) * Math.PI * 2;
			return [
				x + Math.cos(angle) * half * reach * bend,
				y + down + Math.sin(angle) * half * 0.42 * reach * bend,
			];
		});
	for (const [reach, down, colour] of [
		[1.14, 5, fade("#eef8ef", 0.5)],
		[1.06, 5, "#8a7448"],
		[1, 0, "#dcc68c"],
	] as const) {
		traceSoft(pen, shore(reach, down));
		filled(pen, colour);
	}
	// Pulled in to 0.78 of the shore and raised by 1, so that a strip of sand stays visible around
	// the green.
	traceSoft(pen, shore(0.78, -1));
	filled(
		pen,
		downward(pen, y - half * 0.4, y + half * 0.4, ["#b9bd7c", "#8fa35f"]),
	);
	for (let i = 0; i < 7; i++) {
		const [u, v] = [
			x + dice.between(-0.8, 0.8) * half,
			y + dice.between(0.02, 0.26) * half,
		];
		for (const lean of [-3, 0, 3])
			stroke(
				pen,
				[
					[u + lean * 0.4, v],
					[u + lean, v - 8],
				],
				[1.5, 1.5, 0.4],
				"#5f7a44",
				3,
			);
	}
}
