import { checkKnown } from "#core/view/checkKnown";
import type { Toggle } from "#engine/Toggle";

/** Lets a tap turn a switch that the server keeps, once its state is known: before that, nobody could tell which way. */
export function keptByServer(
	toggle: Toggle,
	isKnown: () => boolean,
	turn: () => void,
): void {
	toggle.onToggle(() => {
		if (checkKnown(isKnown())) turn();
		else toggle.isOn = !toggle.isOn;
	});
}
