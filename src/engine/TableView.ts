import { RecyclingList } from "./RecyclingList";
import type { SceneNode } from "./SceneNode";
import { tellRow } from "./tellRow";

/** A recycling list whose rows are told their element by `init`, as `TableCell` has it. */
export class TableView extends RecyclingList {
	/** Shows the first `count` of these rows. */
	init(count: number, rows: readonly unknown[]): void {
		this.setData(rows.slice(0, count));
	}

	getCellData(): readonly unknown[] {
		return this.elements;
	}

	/** For the rows that are drawn from now on; what shows already stays as it is. */
	setCellData(rows: readonly unknown[]): void {
		this.elements = rows;
	}

	protected override fill(
		row: SceneNode,
		element: unknown,
		index: number,
	): void {
		tellRow(row, "init", element, index);
	}
}
