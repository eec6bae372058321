import { clock } from "#engine/clock";
import { stage } from "#engine/Stage";

/** In milliseconds; the first opening waits for its files. */
const LONGEST_OPENING = 10_000;

/** Opens something, and returns the milliseconds of work until it is there and has been drawn. */
export async function timeOpening(
	name: string,
	open: () => void,
	isThere: () => boolean,
): Promise<number> {
	const begin = await processorTime();
	open();
	await comes(name, isThere);
	stage.draw();
	return (await processorTime()) - begin;
}

export async function comes(
	name: string,
	isThere: () => boolean,
	longest = LONGEST_OPENING,
): Promise<void> {
	const latest = clock.now + longest;
	while (!isThere()) {
		if (clock.now > latest) throw new Error(`${name} has not opened`);
		await nextFrame();
	}
}

export const nextFrame = () => new Promise(requestAnimationFrame);
