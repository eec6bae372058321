import { ColorMatrixFilter } from "pixi.js";
import type { SceneNode } from "./SceneNode";

let filter: ColorMatrixFilter | undefined;

function greyFilter(): ColorMatrixFilter {
	if (!filter) {
		filter = new ColorMatrixFilter();
		filter.desaturate();
	}
	return filter;
}

/** Takes the colour from a node and everything below it, or gives it back. */
export function setGrey(node: SceneNode, grey: boolean): void {
	node.filters = grey ? [greyFilter()] : [];
}
