import { callRow } from "./callRow";
import { type Elements, elementsOf } from "./elements";
import { guard } from "./fault";
import { heightOf, leftPart, lowerPart, widthOf } from "./footprint";
import { type Element, instantiate } from "./jsx-runtime";
import type { ListItem } from "./ListItem";
import { needRowClass } from "./rowClass";
import { type ComponentKind, SceneNode } from "./SceneNode";
import { type Offset, ScrollView } from "./ScrollView";

/**
 * A list of which only the visible rows exist: a row serves one element after
 * the other. All rows have the size of their prefab. New data keeps the place
 * to which the list was scrolled.
 */
export class RecyclingList<T = never> extends ScrollView {
	/** A row is to show an element; emitted on the node with row, element and index. */
	static readonly ROW: string = "list-row";

	/** Prefab of a row, or a node to copy. */
	row: Element | SceneNode | null = null;
	/** Rows beside each other. */
	columns = 1;
	gap = 0;
	/** Free room before the first and after the last row. */
	padding = 0;

	protected elements: readonly T[] = [];
	private readonly shown = new Map<number, SceneNode>();
	private readonly spare: SceneNode[] = [];
	/** Visible rows whose element is another one now. */
	private readonly stale = new Set<SceneNode>();
	/** From one row to the next. */
	private step: Offset | null = null;

	override onAdd(): void {
		super.onAdd();
		this.node.on(ScrollView.SCROLLING, () => this.roll());
		this.node.on(SceneNode.SIZE_CHANGED, () => this.arrange());
	}

	/** The same list, typed by the class of its rows. Throws if they are of another class. */
	of<Data>(row: ComponentKind<ListItem<Data>>): RecyclingList<Data> {
		needRowClass(this, row);
		return this as unknown as RecyclingList<Data>;
	}

	get data(): readonly T[] {
		return this.elements;
	}

	/** The rows that exist now, by the index of their element. */
	get rows(): ReadonlyMap<number, SceneNode> {
		return this.shown;
	}

	setData(data: Elements<T>): void {
		this.elements = elementsOf(data);
		this.redraw();
	}

	/** Draws the visible rows again. */
	redraw(): void {
		for (const row of this.shown.values()) this.stale.add(row);
		this.arrange();
	}

	/**
	 * What draws a row; without it, the row's `setData` gets the element. A new
	 * handler takes the place of the old one.
	 */
	onRow(
		handler: ((row: SceneNode, element: T, index: number) => void) | null,
	): this {
		return this.handle(RecyclingList.ROW, handler);
	}

	/** Brings a row to the upper or left edge, as far as the content reaches. */
	scrollToItem(index: number, seconds = 0): void {
		if (!this.elements.length) return;
		this.scrollTo(this.placeOf(index), seconds);
	}

	/** Scrolls no further than it takes to show a row whole. */
	scrollToShowItem(index: number): void {
		const { node, step, gap, offset } = this;
		if (!step || !(index in this.elements)) return;
		const place = this.placeOf(index);
		const near = (key: keyof Offset, length: number) =>
			Math.min(
				place[key],
				Math.max(place[key] + step[key] - gap - length, offset[key]),
			);
		this.scrollTo({ x: near("x", node.width), y: near("y", node.height) });
	}

	protected make(): SceneNode {
		if (!this.row) throw new Error(`${this.node.path} has no row prefab`);
		return this.content.addChild(instantiate(this.row));
	}

	private arrange(): void {
		const { node, content, elements, gap, vertical } = this;
		if (!this.step && elements.length) {
			const row = this.make();
			this.spare.push(row);
			this.step = { x: widthOf(row) + gap, y: heightOf(row) + gap };
		}
		const lines = Math.ceil(elements.length / this.columns);
		const step = this.step?.[vertical ? "y" : "x"] ?? 0;
		const length = 2 * this.padding + Math.max(0, lines * step - gap);
		this.change(() =>
			vertical
				? content.resize(node.width, length)
				: content.resize(length, node.height),
		);
		for (const [index, row] of this.shown) this.place(row, index);
		this.roll();
	}

	/** Gives rows that left the view to elements that came into it. */
	private roll(): void {
		const [first, end] = this.visible();
		for (const [index, row] of this.shown) {
			if (index >= first && index < end) continue;
			this.shown.delete(index);
			this.stale.delete(row);
			this.spare.push(row);
		}
		for (let index = first; index < end; index++) {
			const old = this.shown.get(index);
			if (!old || this.stale.delete(old))
				this.draw(old ?? this.spare.pop() ?? this.make(), index);
		}
		for (const row of this.spare) this.rest(row);
	}

	/** Until it is needed again, a row holds no element. */
	private rest(row: SceneNode): void {
		if (!row.active) return;
		row.active = false;
		callRow(row, "clearData");
	}

	/** The first visible element, and the first one behind them. */
	private visible(): readonly [number, number] {
		const { node, offset, columns, elements, step, vertical } = this;
		if (!step) return [0, 0];
		const from = (vertical ? offset.y : offset.x) - this.padding;
		const length = vertical ? node.height : node.width;
		const one = vertical ? step.y : step.x;
		const first = Math.max(0, Math.floor(from / one));
		const last = Math.ceil((from + length) / one);
		return [first * columns, Math.min(elements.length, last * columns)];
	}

	protected draw(row: SceneNode, index: number): void {
		this.shown.set(index, row);
		row.label = `listItem${index}`;
		this.place(row, index);
		row.active = true;
		const element = this.elements[index] as T;
		guard(
			() => `draw ${row.path}`,
			() => {
				const isHeard = this.node.emit(RecyclingList.ROW, row, element, index);
				if (!isHeard) callRow(row, "setData", element);
			},
		);
	}

	private place(row: SceneNode, index: number): void {
		const { x, y } = this.placeOf(index);
		const box = this.content.ownBox();
		row.position.set(
			box.x + x + leftPart(row),
			box.y + box.height - y - heightOf(row) + lowerPart(row),
		);
	}

	/** Where a row begins, from the left and the top of the content. */
	private placeOf(index: number): Offset {
		const { columns, gap, padding, vertical, content } = this;
		const step = this.step ?? { x: 0, y: 0 };
		const along = Math.floor(index / columns);
		const beside = index % columns;
		if (vertical) {
			const free = content.width - columns * step.x + gap;
			return { x: free / 2 + beside * step.x, y: padding + along * step.y };
		}
		const free = content.height - columns * step.y + gap;
		return { x: padding + along * step.x, y: free / 2 + beside * step.y };
	}
}
