import { fade, filled, traceOval } from "../brush";
import { type Motion, scattered } from "./motion";

/** From this moment on nothing moves any more, so that the last frame shows the end. */
const STILL = 0.85;

/** Clouds that close over the screen from both sides, or part again. */
export const cloudCurtain =
	(closes: boolean): Motion =>
	(pen, time) => {
		const done = Math.min(1, time / STILL);
		const open = closes ? 1 - done : done;
		pen.fillStyle = fade("#e9e6d8", (1 - open) ** 3);
		pen.fillRect(-350, -210, 700, 420);
		scattered(150, "cloud", (dice, offset) => {
			const x = dice.between(-350, 350);
			const size = dice.between(44, 84);
			const [u, v] = [x + Math.sign(x) * 460 * open, 420 * offset - 210];
			for (const [drop, colour] of [
				[5, "#b9c7c4"],
				[0, "#f7f1e1"],
			] as const) {
				traceOval(pen, u, v + drop, size, size * 0.42);
				filled(pen, fade(colour, 0.9));
			}
		});
	};
