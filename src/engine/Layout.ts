import { Component } from "./Component";
import { clock } from "./clock";
import { heightOf, leftPart, lowerPart, widthOf } from "./footprint";
import { SceneNode } from "./SceneNode";

/** Children beside each other, below each other, or in lines that break. */
export type LayoutKind = "row" | "column" | "grid";
export type Across = "left" | "center" | "right";
export type Upright = "top" | "middle" | "bottom";
/** Left, top, right, bottom. */
export type Sides = readonly [number, number, number, number];

const USUAL: Record<LayoutKind, readonly [Across, Upright]> = {
	row: ["left", "middle"],
	column: ["center", "top"],
	grid: ["left", "top"],
};
/** The part of the free room that lies before the children. */
const BEFORE = {
	left: 0,
	top: 0,
	center: 0.5,
	middle: 0.5,
	right: 1,
	bottom: 1,
};
/** Layouts may change each other's sizes; after so many rounds the rest waits for the next frame. */
const ROUNDS = 8;

interface Line {
	readonly nodes: SceneNode[];
	width: number;
	height: number;
}

const waiting = new Set<Layout>();

function followChanges(): void {
	for (let round = 0; waiting.size && round < ROUNDS; round++) {
		const layouts = [...waiting];
		waiting.clear();
		for (const layout of layouts) layout.updateNow();
	}
}

// The frame's later jobs measure what is laid out by then, and make changes of their own.
clock.onFrame(followChanges);
clock.onFrameEnd(followChanges);

/**
 * Places the active children of its node, in their order. It follows their
 * changes before they are drawn; `updateNow` doesn't wait, and is needed after
 * a change of its own fields. Switched off, it leaves the children alone.
 */
export class Layout extends Component {
	/** The sides on which the node takes the size of its content. */
	hug: "none" | "width" | "height" | "both" = "none";
	/** Free room at the edges: one number, or left, top, right, bottom. */
	padding: number | Sides = 0;
	/** Room between two children: one number, or across and down. */
	gap: number | readonly [number, number] = 0;
	/** Children in a line of a grid; 0: as many as fit. */
	columns = 0;
	direction: LayoutKind = "row";
	/** Whether a short last line of a grid stands in the middle as well. */
	centersLast = false;
	/** Left open, rows and grids begin at the left and columns stand in the middle. */
	align: Across | null = null;
	/** Left open, columns and grids begin at the top and rows stand in the middle. */
	valign: Upright | null = null;

	override onAdd(): void {
		this.node.on(SceneNode.CONTENT_CHANGED, this.ask);
		this.node.on(SceneNode.SIZE_CHANGED, this.ask);
		this.atEnd(() => waiting.delete(this));
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		super.setFields(fields);
		this.updateNow();
	}

	override onEnable(): void {
		this.ask();
	}

	updateNow(): void {
		waiting.delete(this);
		if (!this.isValid || !this.enabled) return;
		const lines = this.lines();
		const width = Math.max(0, ...lines.map((line) => line.width));
		const height = total(lines, (line) => line.height, this.gaps[1]);
		this.embrace(width, height);
		this.place(lines, width, height);
	}

	private readonly ask = () => {
		if (this.enabled && this.isValid) waiting.add(this);
	};

	private get gaps(): readonly [number, number] {
		return typeof this.gap === "number" ? [this.gap, this.gap] : this.gap;
	}

	private get sides(): Sides {
		const all = this.padding;
		return typeof all === "number" ? [all, all, all, all] : all;
	}

	private lines(): Line[] {
		const lines: Line[] = [];
		const [gap] = this.gaps;
		const most = this.mostInLine();
		const room =
			this.direction === "grid" && !this.columns ? this.room : Infinity;
		let line: Line | undefined;
		for (const node of this.node.nodes) {
			if (!node.active) continue;
			const width = widthOf(node);
			const full = line && line.nodes.length >= most;
			if (!line || full || line.width + gap + width > room + 0.5) {
				line = { nodes: [], width: -gap, height: 0 };
				lines.push(line);
			}
			line.nodes.push(node);
			line.width += gap + width;
			line.height = Math.max(line.height, heightOf(node));
		}
		return lines;
	}

	private mostInLine(): number {
		if (this.direction === "column") return 1;
		return (this.direction === "grid" && this.columns) || Infinity;
	}

	private get room(): number {
		const [left, , right] = this.sides;
		return this.node.width - left - right;
	}

	private embrace(width: number, height: number): void {
		const { node, hug } = this;
		const [left, top, right, bottom] = this.sides;
		const both = hug === "both";
		node.resize(
			both || hug === "width" ? width + left + right : node.width,
			both || hug === "height" ? height + top + bottom : node.height,
		);
	}

	private place(lines: Line[], width: number, height: number): void {
		const { node, direction } = this;
		const [gapX, gapY] = this.gaps;
		const [left, top, , bottom] = this.sides;
		const across = BEFORE[this.align ?? USUAL[direction][0]];
		const down = BEFORE[this.valign ?? USUAL[direction][1]];
		const high = node.height - top - bottom;
		let y = (1 - node.anchorY) * node.height - top - (high - height) * down;
		for (const line of lines) {
			// The last line of a grid usually begins, or ends, below the others.
			const begins =
				direction === "grid" && this.align !== "right" && !this.centersLast;
			const taken = begins ? width : line.width;
			let x = left - node.anchorX * node.width + (this.room - taken) * across;
			for (const child of line.nodes) {
				const lower = (line.height - heightOf(child)) * down;
				child.position.set(
					x + leftPart(child),
					y - lower - heightOf(child) + lowerPart(child),
				);
				x += widthOf(child) + gapX;
			}
			y -= line.height + gapY;
		}
	}
}

const total = (lines: Line[], size: (line: Line) => number, gap: number) =>
	lines.reduce((sum, line) => sum + size(line) + gap, lines.length ? -gap : 0);
