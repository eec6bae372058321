import { callRow } from "./callRow";
import { RecyclingList } from "./RecyclingList";
import type { ComponentKind, SceneNode } from "./SceneNode";
import type { TableCell } from "./TableCell";

/** A recycling list whose rows get their element through `init`, as `TableCell` has it. */
export class TableView<T = never> extends RecyclingList<T> {
	override of<Data>(row: ComponentKind<TableCell<Data>>): TableView<Data> {
		return super.of(row) as TableView<Data>;
	}

	/** Shows the first `count` of these rows. */
	init(count: number, rows: readonly T[]): void {
		this.setData(rows.slice(0, count));
	}

	getCellData(): readonly T[] {
		return this.elements;
	}

	/** For the rows that are drawn from now on; what shows already stays as it is. */
	setCellData(rows: readonly T[]): void {
		this.elements = rows;
	}

	protected override fill(row: SceneNode, element: T, index: number): void {
		callRow(row, "init", element, index);
	}
}
