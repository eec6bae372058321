import type { SceneNode } from "./SceneNode";

/** Milliseconds within which a second tap makes a double one, or is a slip of the finger. */
export const DOUBLE_TAP = 200;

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
			if (touch.answeredBy === job) job();
		}),
	];
	return () => {
		for (const end of ends) end();
	};
}
