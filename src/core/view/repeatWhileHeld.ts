import { LongPress } from "#engine/LongPress";
import type { SceneNode } from "#engine/SceneNode";
import { handleTap } from "#engine/wishes";

const HOLD = 1;
const INTERVAL = 0.05;

/** Takes a step again and again while a finger rests on the node, and one more when it lifts. A tap is one step. */
export function repeatWhileHeld(
	node: SceneNode,
	step: () => void,
	onLift: () => void = step,
): void {
	const press = node.ensure(LongPress);
	press.setFields({ hold: HOLD, interval: INTERVAL });
	press.onBegin(step).onRepeat(step);
	node.onTouch("end", ({ delay }) => handleTap(node, delay, onLift));
}
