import { contains } from "#engine/boxes";
import type { Box } from "#engine/SceneNode";

/** Outlines and slanted strokes may reach this far over an edge. */
const TOLERANCE = 3;

export const holds = (outer: Box, inner: Box): boolean =>
	contains(outer, inner, TOLERANCE);
