import type { Elements } from "./elements";
import type { ListItem } from "./ListItem";
import { RecyclingList } from "./RecyclingList";
import type { ComponentKind, SceneNode } from "./SceneNode";
import { onTap } from "./tap";

type Select<T> = (index: number, row: SceneNode | null, element: T) => void;

/** A recycling list of which one row can be selected, by a tap or by code. */
export class BoundList<T = never> extends RecyclingList<T> {
	/** Emitted on the node with index, row (null while it isn't visible) and element. */
	static readonly SELECTED: string = "list-selected";

	/** -1: none. Setting it is silent; new data keeps it as long as there is such a row. */
	selectedIndex = -1;

	override of<Data>(row: ComponentKind<ListItem<Data>>): BoundList<Data> {
		return super.of(row) as BoundList<Data>;
	}

	override setData(data: Elements<T>): void {
		super.setData(data);
		if (this.selectedIndex >= this.elements.length) this.selectedIndex = -1;
	}

	/** Selects a row as a tap does, with the event. */
	select(index: number): void {
		this.selectedIndex = index;
		const row = this.rows.get(index) ?? null;
		this.node.emit(BoundList.SELECTED, index, row, this.elements[index]);
	}

	/** What a selection does. A new handler takes the place of the old one. */
	onSelect(handler: Select<T> | null): this {
		return this.handle(BoundList.SELECTED, handler);
	}

	protected override make(): SceneNode {
		const row = super.make();
		onTap(row, () => {
			for (const [index, shown] of this.rows)
				if (shown === row && index !== this.selectedIndex) this.select(index);
		});
		return row;
	}
}
