import type { BoundList } from "#engine/BoundList";
import { ListItem } from "#engine/ListItem";
import { RowFrame } from "./RowFrame";

/** Lets the `RowFrame` of a list's rows show the selection, and runs the job when it changes. */
export function markSelected<T>(
	list: BoundList<T>,
	onSelect: () => void,
): void {
	list.onRow((row, element, index) => {
		row.get(ListItem<T>)?.setData(element);
		row.ensure(RowFrame).isChosen = index === list.selectedIndex;
	});
	list.onSelect((_, chosen) => {
		for (const row of list.node.all(RowFrame))
			row.isChosen = row.node === chosen;
		onSelect();
	});
}
