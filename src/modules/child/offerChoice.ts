/*
 * Wires a list so that a selection redraws its rows and then reports the element.
 */
import { RowFrame } from "#core/look/RowFrame";
import type { BoundList } from "#engine/BoundList";
import { ListItem } from "#engine/ListItem";

/** Fills a list of which one element is always chosen. */
export function offerChoice<T>(
	list: BoundList<T>,
	elements: readonly T[],
	onChoice: (element: T) => void,
	first = 0,
): void {
	list.onRow((row, element, index) => {
		row.get(ListItem)?.setData(element);
		row.ensure(RowFrame).isChosen = index === list.selectedIndex;
	});
	list.onSelect((_index, _row, element) => {
		// The chosen mark is worked out in the row handler, so a new selection needs a redraw.
		list.redraw();
		onChoice(element);
	});
	list.setData(elements);
	if (elements.length) list.select(first);
}
