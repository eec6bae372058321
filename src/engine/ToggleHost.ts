import { Component } from "./Component";
import type { Toggle } from "./Toggle";

/** What a toggle asks about its neighbours; `ToggleGroup` answers. */
export abstract class ToggleHost extends Component {
	/** Whether a tap may switch this toggle off. */
	abstract maySwitchOff(toggle: Toggle): boolean;
	/** The toggle has come on. */
	abstract comeOn(toggle: Toggle): void;
	/** The user or `check` has changed the toggle. */
	abstract tell(toggle: Toggle): void;
}
