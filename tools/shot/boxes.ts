import type { Box } from "#engine/SceneNode";

/** Outlines and slanted strokes may reach this far over an edge. */
const TOLERANCE = 3;

/** What two boxes share. */
export function common(a: Box, b: Box): Box | null {
	const x = Math.max(a.x, b.x);
	const y = Math.max(a.y, b.y);
	const width = Math.min(a.x + a.width, b.x + b.width) - x;
	const height = Math.min(a.y + a.height, b.y + b.height) - y;
	return width > 0 && height > 0 ? { x, y, width, height } : null;
}

export const contains = (outer: Box, inner: Box): boolean =>
	inner.x >= outer.x - TOLERANCE &&
	inner.y >= outer.y - TOLERANCE &&
	inner.x + inner.width <= outer.x + outer.width + TOLERANCE &&
	inner.y + inner.height <= outer.y + outer.height + TOLERANCE;
