import { Toggle } from "./Toggle";
import { ToggleHost } from "./ToggleHost";

/** Lets at most one of the toggles below it be on. */
export class ToggleGroup extends ToggleHost {
	/** A tap or `check` has changed a toggle; emitted on the group's node with that toggle. */
	static readonly CHANGED: string = "toggle";

	/** A tap may switch the last one off. */
	allowNone = false;

	/** In the order of the nodes. */
	get toggles(): Toggle[] {
		return this.node
			.all(Toggle)
			.filter((toggle) => toggle.node.getAbove(ToggleHost) === this);
	}

	get chosen(): Toggle | null {
		return this.toggles.find((toggle) => toggle.isOn) ?? null;
	}

	/** Place of the chosen toggle among them; -1 when none is on. */
	get index(): number {
		return this.toggles.findIndex((toggle) => toggle.isOn);
	}

	/** Changes the choice without an event. */
	set index(index: number) {
		for (const [i, toggle] of this.toggles.entries()) toggle.isOn = i === index;
	}

	/** What a change does. A new handler takes the place of the old one. */
	onChange(handler: ((toggle: Toggle) => void) | null): this {
		return this.handle(ToggleGroup.CHANGED, handler);
	}

	override maySwitchOff(): boolean {
		return this.allowNone;
	}

	override comeOn(chosen: Toggle): void {
		for (const toggle of this.toggles)
			if (toggle !== chosen) toggle.isOn = false;
	}

	override tell(toggle: Toggle): void {
		this.node.emit(ToggleGroup.CHANGED, toggle);
	}
}
