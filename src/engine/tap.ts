import { clock } from "./clock";
import type { SceneNode } from "./SceneNode";

/** Milliseconds within which a second tap makes a double one, or is a slip of the finger. */
export const DOUBLE_TAP = 200;

/** A tap of the player, or a click by code. */
interface Tap {
	readonly node: SceneNode;
	readonly at: number;
}

/** The one that is being handled. */
let current: Tap | null = null;
/** The latest one that counted. */
let counted: Tap | null = null;

/** What the player has tapped, while that is being handled. */
export const tappedNode = (): SceneNode | null => current?.node ?? null;

/** Runs what a tap on the node leads to. `delay`: milliseconds for which it has waited to be handled. */
export function handleTap(node: SceneNode, delay: number, job: () => void) {
	const before = current;
	current = { node, at: clock.now - delay };
	try {
		job();
	} finally {
		current = before;
	}
}

/**
 * Call it before a tap sends or pays for something. False for a slip of the finger: the second half of a double tap
 * whose first half has done so already, whatever the node offers by now. All other taps stay what they are.
 */
export function countTap(): boolean {
	if (!current || current === counted) return true;
	const { node, at } = current;
	if (counted?.node === node && at - counted.at < DOUBLE_TAP) return false;
	counted = current;
	return true;
}

/**
 * Runs the job when the node is tapped, unless a button or the like on it was.
 * The returned function ends it.
 */
export function onTap(node: SceneNode, job: () => void): () => void {
	const ends = [
		node.onTouch("start", (touch) => {
			touch.answeredBy ??= job;
		}),
		node.onTouch("end", (touch) => {
			if (touch.answeredBy === job) handleTap(node, touch.delay, job);
		}),
	];
	return () => {
		for (const end of ends) end();
	};
}
