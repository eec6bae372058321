import { DataScrollList } from "#engine/DataScrollList";
import { type Elements, elementsOf } from "#engine/elements";

const FEWEST_ROWS = 2;
const MOST_ROWS = 6;

/** A list that shows its child "empty" while it has no rows. */
export class RecordList<T = never> extends DataScrollList<T> {
	/** A row's height and the gap below it, for a list in a `Popup` that is to follow its rows. */
	step = 0;

	override setData(data: Elements<T>): void {
		const { length } = elementsOf(data);
		if (this.step)
			this.node.height =
				Math.min(Math.max(length, FEWEST_ROWS), MOST_ROWS) * this.step;
		this.node.need("empty").active = !length;
		super.setData(data);
	}
}
