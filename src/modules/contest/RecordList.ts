import { DataScrollList } from "#engine/DataScrollList";
import { type Elements, elementsOf } from "#engine/elements";

/** A list that shows its child "empty" while it has no rows. */
export class RecordList<T = never> extends DataScrollList<T> {
	override setData(data: Elements<T>): void {
		const { length } = elementsOf(data);
		this.node.need("empty").active = !length;
		super.setData(data);
	}
}
