/*
 * Pure arithmetic on boxes given by their lowest x and y plus a size; no argument is changed.
 */
import { Point } from "pixi.js";
import type { Box } from "./SceneNode";

/** What two boxes share. */
export function common(a: Box, b: Box): Box | null {
	// Boxes from 0 to 10 and from 6 to 16 share 10 - 6 = 4; boxes that merely touch share 0, which
	// gives null.
	const x = Math.max(a.x, b.x);
	const y = Math.max(a.y, b.y);
	const width = Math.min(a.x + a.width, b.x + b.width) - x;
	const height = Math.min(a.y + a.height, b.y + b.height) - y;
	return width > 0 && height > 0 ? { x, y, width, height } : null;
}

/**
 * Compares exactly, without tolerance; an undefined box fails at the first comparison.
 */
export const isSameBox = (a: Box, b: Box | undefined): boolean =>
	a.x === b?.x && a.y === b.y && a.width === b.width && a.height === b.height;

/** Whether the inner box sticks out by no more than the tolerance. */
export const contains = (outer: Box, inner: Box, tolerance = 0): boolean =>
	inner.x >= outer.x - tolerance &&
	inner.y >= outer.y - tolerance &&
	inner.x + inner.width <= outer.x + outer.width + tolerance &&
	inner.y + inner.height <= outer.y + outer.height + tolerance;

export const middleOf = ({ x, y, width, height }: Box): Point =>
	new Point(x + width / 2, y + height / 2);
