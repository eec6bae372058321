/*
 * Keeps the child passed to init for its subclasses, which can't read it earlier.
 */
import type { ChildData } from "#cache/child/ChildData";
import { ViewBase } from "#core/view/ViewBase";

/** A view about one child. */
export abstract class ChildView extends ViewBase {
	protected child!: ChildData;

	override init(child: ChildData): void {
		this.child = child;
	}
}
