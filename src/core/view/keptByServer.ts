import type { Toggle } from "#engine/Toggle";
import { WAIT } from "#utils/ActionLine";
import { warn } from "#utils/ui";

/** Lets a tap turn a switch that the server keeps, once its state is known: before that, nobody could tell which way. */
export function keptByServer(
	toggle: Toggle,
	isKnown: () => boolean,
	turn: () => void,
): void {
	toggle.onToggle(() => {
		if (isKnown()) {
			turn();
			return;
		}
		toggle.isOn = !toggle.isOn;
		warn(WAIT);
	});
}
