import type { ViewBase } from "#core/view/ViewBase";
import { guard } from "#engine/fault";
import { resources } from "#engine/Resources";

/** The open views of all layers, in the order in which they were opened. */
export class ViewStack {
	private views: ViewBase[] = [];

	/** The open views, the first opened first. */
	get open(): readonly ViewBase[] {
		return this.views.filter((view) => view.node.isValid);
	}

	/** The earliest view of the id, and of the first argument if one is given. */
	find(viewModule: string, param?: unknown): ViewBase | undefined {
		return this.open.find(
			(view) =>
				view.viewModule === viewModule &&
				(param === undefined || view.matches(param)),
		);
	}

	push(view: ViewBase): void {
		this.views.push(view);
	}

	/** Closes the earliest view that fits and calls `onRestart` of the one that is last now. */
	close(viewModule: string, param?: unknown): void {
		const view = this.find(viewModule, param);
		if (!view) return;
		this.views.splice(this.views.indexOf(view), 1);
		dispose(view);
		const last = this.views.at(-1);
		if (last?.node.isValid)
			guard(`restart ${last.viewModule}`, () => last.onRestart?.());
	}

	/** Closes all views but those of the survivors' ids. */
	sweep(...survivors: readonly (ViewBase | undefined)[]): void {
		const kept = survivors.map((view) => view?.viewModule);
		const closing = this.open.filter((view) => !kept.includes(view.viewModule));
		this.views = this.open.filter((view) => !closing.includes(view));
		for (const view of closing) dispose(view);
	}

	/** Forgets everything without closing it. */
	clear(): void {
		this.views = [];
	}
}

/** Ends a view and gives back its prefab. */
export function dispose(view: ViewBase): void {
	view.node.destroy();
	resources.release(view.viewModule, "prefab");
}
