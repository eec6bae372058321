import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import type { SceneNode } from "#engine/SceneNode";

/** Lets the player choose one of the legion flags. */
export class LegionChangeIconView extends PopView {
	private selected = 1;

	override init(onChoose?: (flag: number) => void, inUse = 1): void {
		for (const [i, cell] of this.cells.entries()) {
			cell.need("inUse").active = i + 1 === inUse;
			cell.ensure(Button).onClick(() => this.select(i + 1));
		}
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			onChoose?.(this.selected);
			this.disposeSelf();
		});
		this.select(1);
	}

	private get cells(): SceneNode[] {
		return this.node.need("bg/body/flags").nodes;
	}

	private select(flag: number): void {
		this.selected = flag;
		for (const [i, cell] of this.cells.entries())
			cell.need("selected").active = i + 1 === flag;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_CHANGE_ICON_VIEW]: LegionChangeIconView;
	}
}
