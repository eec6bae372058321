import { callRow } from "./callRow";
import { clock } from "./clock";
import { type Elements, elementsOf } from "./elements";
import { type Element, instantiate } from "./jsx-runtime";
import { Layout } from "./Layout";
import type { ListItem } from "./ListItem";
import { needRowClass } from "./rowClass";
import { type ComponentKind, SceneNode } from "./SceneNode";
import { type Offset, ScrollView } from "./ScrollView";

/** Rows that one frame builds at most, and the milliseconds after which it stops earlier. */
const ROWS_A_FRAME = 8;
const LONGEST_BUILD = 6;

/**
 * A row from its prefab for each element, built over several frames. Rows are
 * named "listItem" and their place, and their component's `setData` gets the
 * element. New data keeps the place to which the list was scrolled.
 */
export class DataScrollList<T = never> extends ScrollView {
	/** The last row has been built; emitted on the node, never inside `setData`. */
	static readonly BUILT: string = "list-built";

	/** Prefab of a row, or a node to copy. */
	row: Element | SceneNode | null = null;
	/** Looks of the content's `Layout`, unless the prefab brings its own. */
	gap: Layout["gap"] = 0;
	padding: Layout["padding"] = 0;
	columns = 1;
	align: Layout["align"] = null;

	private elements: T[] = [];
	private made: SceneNode[] = [];
	private building = false;

	override onAdd(): void {
		super.onAdd();
		this.node.on(SceneNode.SIZE_CHANGED, () => this.widen());
	}

	/** The same list, typed by the class of its rows. Throws if they are of another class. */
	of<Data>(row: ComponentKind<ListItem<Data>>): DataScrollList<Data> {
		needRowClass(this, row);
		return this as unknown as DataScrollList<Data>;
	}

	get isBuilding(): boolean {
		return this.building;
	}

	get data(): readonly T[] {
		return this.elements;
	}

	/** The rows that have been built, in the order of the data. */
	get rows(): readonly SceneNode[] {
		return this.made;
	}

	setData(data: Elements<T>): void {
		const { offset } = this;
		this.change(() => {
			this.clearRows();
			this.elements = elementsOf(data);
			this.building = true;
			this.buildUntil(() => this.reaches(offset));
		});
		this.schedule(this.buildMore);
	}

	/** What happens once all rows are there. A new handler takes the place of the old one. */
	onBuilt(handler: (() => void) | null): this {
		return this.handle(DataScrollList.BUILT, handler);
	}

	appendItem(element: T): void {
		this.insertItem(this.elements.length, element);
	}

	insertItem(index: number, element: T): void {
		this.elements.splice(index, 0, element);
		if (index < this.made.length || !this.building) this.build(index);
		this.layout.updateNow();
	}

	removeItem(index: number): void {
		this.elements.splice(index, 1);
		this.made.splice(index, 1)[0]?.destroy();
		this.nameFrom(index);
	}

	/** Destroys all rows and forgets the data. */
	release(): void {
		this.clearRows();
		this.elements = [];
		this.building = false;
		this.unschedule(this.buildMore);
	}

	/** Brings a row to the upper or left edge, as far as the content reaches. */
	scrollToItem(index: number, seconds = 0): void {
		this.buildUntil(() => {
			const place = this.placeOf(index);
			return place !== null && this.reaches(place);
		});
		const place = this.placeOf(index);
		if (place) this.scrollTo(place, seconds);
	}

	/** Where a row begins, from the left and the top of the content. */
	private placeOf(index: number): Offset | null {
		const row = this.made[index];
		if (!row) return null;
		const whole = this.content.ownBox();
		const box = row.boxInParent();
		return {
			x: box.x - whole.x,
			y: whole.y + whole.height - box.y - box.height,
		};
	}

	private get layout(): Layout {
		const found = this.content.get(Layout);
		if (found) return found;
		const { gap, padding, columns, align } = this;
		const layout = this.content.add(Layout);
		const flat = this.horizontal && !this.vertical;
		layout.setFields({
			gap,
			padding,
			columns,
			align,
			direction: flat ? "row" : columns > 1 ? "grid" : "column",
			hug: flat ? "width" : "height",
		});
		return layout;
	}

	private readonly buildMore = () => {
		const begun = clock.now;
		let left = ROWS_A_FRAME;
		while (this.made.length < this.elements.length) {
			if (!left-- || clock.now - begun > LONGEST_BUILD) return;
			this.build(this.made.length);
		}
		this.building = false;
		this.unschedule(this.buildMore);
		this.layout.updateNow();
		this.node.emit(DataScrollList.BUILT);
	};

	private buildUntil(enough: () => boolean): void {
		const { layout, made, elements } = this;
		layout.updateNow();
		while (made.length < elements.length && !enough()) {
			const goal = Math.min(elements.length, made.length + ROWS_A_FRAME);
			while (made.length < goal) this.build(made.length);
			layout.updateNow();
		}
	}

	/** The rows fill the view when it is scrolled this far. */
	private reaches({ x, y }: Offset): boolean {
		const { node, content } = this;
		return this.vertical
			? content.height >= y + node.height
			: content.width >= x + node.width;
	}

	private build(index: number): void {
		if (!this.row) throw new Error(`${this.node.path} has no row prefab`);
		const row = instantiate(this.row);
		const next = this.made[index];
		this.made.splice(index, 0, row);
		this.nameFrom(index);
		this.content.addChild(row);
		if (next) row.siblingIndex = next.siblingIndex;
		callRow(row, "setData", this.elements[index]);
	}

	private nameFrom(index: number): void {
		for (let i = index; i < this.made.length; i++) {
			const row = this.made[i];
			if (row) row.label = `listItem${i}`;
		}
	}

	private clearRows(): void {
		for (const row of this.made.splice(0)) row.destroy();
	}

	/** A content of the prefab's own keeps its width. */
	private widen(): void {
		const content = this.node.find("content");
		if (this.vertical && content && !content.source)
			content.width = this.node.width;
	}
}
