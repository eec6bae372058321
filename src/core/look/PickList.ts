import { BoundList } from "#engine/BoundList";
import type { SceneNode } from "#engine/SceneNode";
/** A list of which one row is always picked; that row shows its child "selected". */
export class PickList<T = never> extends BoundList<T> {
	get picked(): T | undefined {
		return this.elements[this.selectedIndex];
	}

	/** Takes new data and picks the first element that fits, or else the first of all. */
	show(
		elements: readonly T[],
		fits: (element: T) => boolean = () => true,
	): void {
		this.setData(elements);
		this.select(Math.max(0, elements.findIndex(fits)));
	}

	override select(index: number): void {
		this.selectedIndex = index;
		this.redraw();
		super.select(index);
	}

	protected override fill(row: SceneNode, element: T, index: number): void {
		super.fill(row, element, index);
		const mark = row.find("selected");
		if (mark) mark.active = index === this.selectedIndex;
	}
}
