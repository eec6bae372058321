import { DataScrollList } from "#engine/DataScrollList";
import { type Elements, elementsOf } from "#engine/elements";

/** Frames reach so far above their rows: the list ends earlier, or it would show that of the first hidden row. */
const RIM = 2;

/** A list that is as high as its rows, so that a `Popup` around it is never half empty. */
export class ShortList<T = never> extends DataScrollList<T> {
	/** A row's height and the gap below it. */
	step = 0;
	/** More rows than this scroll. */
	mostRows = 5;
	/** It has room for so many, where buttons below it change the rows: they stay in their place. */
	leastRows = 0;

	override setData(data: Elements<T>): void {
		const rows = Math.max(
			this.leastRows,
			Math.ceil(elementsOf(data).length / this.columns),
		);
		this.node.height =
			rows > this.mostRows ? this.mostRows * this.step - RIM : rows * this.step;
		super.setData(data);
	}
}
