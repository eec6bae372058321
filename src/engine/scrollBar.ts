import type { SceneNode } from "./SceneNode";
import type { ScrollView } from "./ScrollView";

const MARGIN = 4;
const SHORTEST = 24;

/** Lets a bar show how much there is and which part is visible; without more, it hides. */
export function placeBar(bar: SceneNode, view: ScrollView): void {
	bar.active = view.hasMore;
	if (!bar.active) return;
	const { node, content } = view;
	const box = node.ownBox();
	const side = view.vertical ? "height" : "width";
	const whole = content[side] * content.scale[view.vertical ? "y" : "x"];
	const room = node[side] - 2 * MARGIN;
	const length = Math.max(SHORTEST, (room * node[side]) / whole);
	const before = MARGIN + (room - length) * view.ratio;
	if (view.vertical) {
		bar.height = length;
		bar.y = box.y + box.height - before - (1 - bar.anchorY) * length;
	} else {
		bar.width = length;
		bar.x = box.x + before + bar.anchorX * length;
	}
}
