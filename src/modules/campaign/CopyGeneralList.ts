/*
 * Wraps the drags of the general list so that the tray sinks when a general is picked up and rises
 * again when the drag ends.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { partOf } from "#core/view/lookup";
import { Component } from "#engine/Component";
import type { Drag } from "#engine/Draggable";
import { ease, stopTweens, tween } from "#engine/Tween";
import { GeneralListUI } from "#modules/general/list/GeneralListUI";

const SLIDE = 0.18;

/** The tray of generals below the grid. It sinks out of the way while one of them is carried. */
export class CopyGeneralList extends Component {
	offer(dragOf: (general: GeneralData) => Drag): void {
		partOf(this.node, "generals", GeneralListUI).dragOf = (general) => {
			const drag = dragOf(general);
			return {
				...drag,
				// Asking for the ghost marks the start of a drag, so the tray is sent down here.
				ghost: () => {
					this.closeListUI();
					return drag.ghost();
				},
				onEnd: () => {
					drag.onEnd?.();
					this.slideTo(0);
				},
			};
		};
	}

	closeListUI(): void {
		this.slideTo(-this.node.height);
	}

	private slideTo(y: number): void {
		// A drag can end after the view is gone.
		if (!this.isValid) return;
		const tray = this.node.need("tray");
		stopTweens(tray);
		tween(tray).to(SLIDE, { y }, ease.cubicOut).start();
	}
}
