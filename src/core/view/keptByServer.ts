import { checkKnown } from "#core/view/checkKnown";
import type { Toggle } from "#engine/Toggle";
import { spend } from "#utils/spend";

/** Lets a tap turn a switch that the server keeps, once its state is known: before that, nobody could tell which way. Only the answer moves it. */
export function keptByServer(
	toggle: Toggle,
	isKnown: () => boolean,
	turn: () => void,
): void {
	toggle.onToggle(() => {
		toggle.isOn = !toggle.isOn;
		const { path } = toggle.node;
		// In a new window, too, it's the same switch, and what the player has seen is its state.
		if (checkKnown(isKnown()))
			spend(() => ({ target: `${path} ${toggle.isOn}`, run: turn }));
	});
}
