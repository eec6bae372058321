/*
 * Feeds FramePace ten seconds of evenly spaced display beats and counts those it lets through.
 */
import { expect, test } from "vitest";
import { FramePace } from "./FramePace";

test.each([
	[30, 30],
	[60, 60],
	[75, 60],
	[90, 60],
	[120, 60],
	[144, 60],
	[240, 60],
])("a display of %i Hz gets %i frames a second", (rate, frames) => {
	const pace = new FramePace();
	const beats = Array.from({ length: rate * 10 }, (_, i) => (i * 1000) / rate);
	const drawn = beats.filter((time) => pace.isDue(5000 + time));
	// Precision 0 allows a difference below half a frame per second.
	expect(drawn.length / 10).toBeCloseTo(frames, 0);
});
