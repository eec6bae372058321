import { clock } from "#engine/clock";
import { stage } from "#engine/Stage";

/** Milliseconds from one frame to the next, and without a picture after each one. */
const FRAME = 50;
const REST = 1000;

/**
 * Pages that programs look at draw without a graphics card, which takes all of
 * the processor. The game goes on at its own pace meanwhile. What they see is
 * the end of a frame, as for a player: between two, new rows aren't laid out.
 */
export function drawSeldom(): void {
	window.requestAnimationFrame = (frame) =>
		window.setTimeout(() => frame(performance.now()), FRAME);
	// The next frame is drawn: touches find nothing before the first picture.
	let due = 0;
	stage.isDrawing = false;
	clock.onFrame(() => {
		if (stage.isDrawing) due = clock.now + REST;
		stage.isDrawing = clock.now >= due;
	});
}
