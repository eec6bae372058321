import { stage } from "#engine/Stage";

/** In frames; the first opening waits for its files. */
const LONGEST_OPENING = 1200;

/** Opens something, and returns the milliseconds of work until it is there and has been drawn. */
export async function timeOpening(
	open: () => void,
	isThere: () => boolean,
): Promise<number> {
	const before = await processorTime();
	open();
	await comes(isThere);
	stage.draw();
	return (await processorTime()) - before;
}

async function comes(isThere: () => boolean): Promise<void> {
	for (let frame = 0; !isThere(); frame++) {
		if (frame > LONGEST_OPENING) throw new Error("It has not opened.");
		await nextFrame();
	}
}

const nextFrame = () => new Promise(requestAnimationFrame);
