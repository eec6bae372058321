import type { Component } from "#engine/Component";
import { Sprite } from "#engine/Sprite";

/** Nobody waits longer for pictures, in seconds. */
const PATIENCE = 4;

/** Runs the job once all these pictures are there, for an entrance that would be over before they come. */
export function whenShown(
	owner: Component,
	pictures: readonly Sprite[],
	job: () => void,
): void {
	let hasBegun = false;
	const begin = () => {
		if (!hasBegun) job();
		hasBegun = true;
	};
	const check = () => {
		if (pictures.every(({ texture }) => texture)) begin();
	};
	for (const { node } of pictures) node.once(Sprite.SHOWN, check);
	owner.scheduleOnce(begin, PATIENCE);
	check();
}
