import { stage } from "#engine/Stage";
import { runtime } from "#framework/runtime";

/** On these systems the game never reaches under a notch. */
export const staysClear = () =>
	runtime.isDouyin || (runtime.isNative && runtime.os === "android");

/** How far what stands at the left and at the right edge moves in because of notches. */
export function notches(): { left: number; right: number } {
	return staysClear() ? { left: 0, right: 0 } : stage.insets;
}
