import { BoundList } from "#engine/BoundList";
import type { ListItem } from "#engine/ListItem";
import type { ComponentKind, SceneNode } from "#engine/SceneNode";
import { RowFrame } from "./RowFrame";

/** A list of which one row is always picked; that row shows it by its `RowFrame` or its child "selected". */
export class PickList<T = never> extends BoundList<T> {
	get picked(): T | undefined {
		return this.elements[this.selectedIndex];
	}

	override of<Data>(row: ComponentKind<ListItem<Data>>): PickList<Data> {
		return super.of(row) as PickList<Data>;
	}

	/** What a pick does. An empty list has none. */
	onPick(handler: (element: T) => void): this {
		return this.onSelect((index, _row, element) => {
			if (index < this.elements.length) handler(element);
		});
	}

	/** Takes new data and picks the first element that fits, or else the first of all. If another row than before is picked, it comes into sight. */
	show(
		elements: readonly T[],
		fits: (element: T) => boolean = () => true,
	): void {
		const before = this.selectedIndex;
		this.setData(elements);
		this.select(Math.max(0, elements.findIndex(fits)));
		if (before !== this.selectedIndex)
			this.scrollToShowItem(this.selectedIndex);
	}

	override select(index: number): void {
		this.selectedIndex = index;
		this.redraw();
		super.select(index);
	}

	protected override draw(row: SceneNode, index: number): void {
		super.draw(row, index);
		const isPicked = index === this.selectedIndex;
		const frame = row.get(RowFrame);
		if (frame) frame.isChosen = isPicked;
		const mark = row.find("selected");
		if (mark) mark.active = isPicked;
	}
}
