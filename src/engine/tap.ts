import type { SceneNode } from "./SceneNode";
import { handleTap } from "./wishes";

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
