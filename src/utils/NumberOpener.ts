import type { AdjustNumNewView } from "#core/common/AdjustNumNewView";
import { ViewModule as V } from "#core/enum/ViewModule";
import { openView } from "#utils/ui";

/** Lets the player choose a number. */
export class NumberOpener {
	static ShowNew(
		max: number,
		confirm: (value: number) => void,
		/** Gives the line below the number. */
		describe?: ((value: number) => string) | null,
		/** May set the picker's minimum and step. */
		ready?: ((picker: AdjustNumNewView) => void) | null,
		/** Takes the place of the jump to the maximum, which it may do by `funMax`. */
		askForMax?: ((picker: AdjustNumNewView) => void) | null,
	): void {
		openView(V.ADJUST_NUM_UI1, max, confirm, describe, ready, askForMax);
	}
}
