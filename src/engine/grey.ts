import { ColorMatrixFilter, type Container } from "pixi.js";

let filter: ColorMatrixFilter | undefined;

function greyFilter(): ColorMatrixFilter {
	if (!filter) {
		filter = new ColorMatrixFilter();
		filter.desaturate();
	}
	return filter;
}

/** Takes the colour from a node and everything below it, or gives it back. */
export function setGrey(node: Container, grey: boolean): void {
	node.filters = grey ? [greyFilter()] : [];
}
