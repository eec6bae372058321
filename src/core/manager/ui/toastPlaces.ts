import type { SceneNode } from "#engine/SceneNode";
import { sum } from "#utils/sum";

const GAP = 5;
/** Toasts rise from this height above the middle of the screen. */
const START_Y = 90;

interface Place {
	readonly x: number;
	readonly y: number;
}

/** Where toasts stand in rows, out of the way. */
export interface Shelf {
	/** The middle of its rows. */
	readonly x: number;
	/** The edge at which the first row begins. */
	readonly y: number;
	readonly width: number;
	/** Rows stay within it, so that they don't climb over what lies beyond. */
	readonly height?: number;
	/** Only their beginnings must: the last row may reach further. */
	readonly isOpen?: boolean;
	/** The next row stands above the one before, or below it. */
	readonly grows: "up" | "down";
}

/** One above the other, the newest at the bottom. */
export function risen(
	newestFirst: readonly SceneNode[],
): Map<SceneNode, Place> {
	const places = new Map<SceneNode, Place>();
	let y = START_Y;
	for (const [i, node] of newestFirst.entries()) {
		const below = newestFirst[i - 1];
		if (below) y += (below.height + node.height) / 2 + GAP;
		places.set(node, { x: 0, y });
	}
	return places;
}

/** Side by side, in as few rows as the shelf is wide enough for. */
function rowsOn({ width }: Shelf, nodes: readonly SceneNode[]): SceneNode[][] {
	const rows: SceneNode[][] = [];
	for (const node of nodes) {
		const row = rows.at(-1);
		if (row && widthOf([...row, node]) <= width) row.push(node);
		else rows.push([node]);
	}
	return rows;
}

/** Whether another one would probably begin a row beyond the shelf's height. */
export function isShelfFull(
	nodes: readonly SceneNode[],
	shelf: Shelf,
): boolean {
	const rows = rowsOn(shelf, nodes);
	const [last = []] = rows.slice(-1);
	return widthOf(last) > shelf.width / 2 && isBeyond(shelf, rows, last);
}

/** Whether this one begins a row beyond the shelf's height. */
export function isTooMuch(
	nodes: readonly SceneNode[],
	coming: SceneNode,
	shelf: Shelf,
): boolean {
	const rows = rowsOn(shelf, [...nodes, coming]);
	const last = rows.pop() ?? [];
	return rows.length > 0 && last.length === 1 && isBeyond(shelf, rows, last);
}

function isBeyond(
	{ height = Infinity, isOpen }: Shelf,
	rows: readonly SceneNode[][],
	next: readonly SceneNode[],
): boolean {
	const own = isOpen ? 0 : heightOf(next);
	return sum(rows, heightOf) + own >= height;
}

export function shelved(
	nodes: readonly SceneNode[],
	shelf: Shelf,
): Map<SceneNode, Place> {
	const places = new Map<SceneNode, Place>();
	const step = shelf.grows === "up" ? 1 : -1;
	let { y } = shelf;
	for (const row of rowsOn(shelf, nodes)) {
		let x = shelf.x - widthOf(row) / 2;
		for (const node of row) {
			const place = { x: x + node.width / 2, y: y + (step * node.height) / 2 };
			places.set(node, place);
			x += node.width + GAP;
		}
		y += step * heightOf(row);
	}
	return places;
}

const heightOf = (row: readonly SceneNode[]) =>
	Math.max(...row.map(({ height }) => height)) + GAP;

const widthOf = (row: readonly SceneNode[]) =>
	row.reduce((sum, { width }) => sum + width + GAP, -GAP);
