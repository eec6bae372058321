import { clock } from "./clock";
import type { SceneNode } from "./SceneNode";

/** Milliseconds within which a second tap makes a double one, or is a slip of the finger. */
export const DOUBLE_TAP = 200;

/** What the player has tapped, or agreed to some time before. */
interface Wish {
	/** Only of a tap. */
	readonly node?: SceneNode;
	readonly at: number;
	/** Whether it is no slip of the finger, once that matters. */
	counts?: boolean;
}

/** The one that is being handled. */
let current: Wish | null = null;
/** The latest tap that counted. */
let counted: Wish | null = null;

function handle(wish: Wish | null, job: () => void): void {
	const before = current;
	current = wish;
	try {
		job();
	} finally {
		current = before;
	}
}

/** Runs what a tap on the node leads to. `delay`: milliseconds for which it has waited to be handled. */
export const handleTap = (node: SceneNode, delay: number, job: () => void) =>
	handle({ node, at: clock.now - delay }, job);

/** Runs what the player has tapped for, or agreed to, some time before. */
export const asWished = (job: () => void) =>
	handle(current ?? { at: clock.now }, job);

/** Returns what goes on with the present wish, whenever it is called. */
export function continued(job: () => void): () => void {
	const wish = current;
	return () => handle(wish, job);
}

/** Whether the player waits for what is sent now. */
export const isWished = (): boolean => current !== null;

/** What he has tapped for it. */
export const tappedNode = (): SceneNode | undefined => current?.node;

/**
 * Call it before a tap sends or pays for something. False for a slip of the finger: the second half of a double tap
 * whose first half has done so already, whatever the node offers by now. All other taps stay what they are.
 */
export function countTap(): boolean {
	if (!current?.node) return true;
	const { node, at } = current;
	if (current.counts === undefined) {
		current.counts = counted?.node !== node || at - counted.at >= DOUBLE_TAP;
		if (current.counts) counted = current;
	}
	return current.counts;
}
