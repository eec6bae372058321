import { Component } from "#engine/Component";
import { Toggle } from "#engine/Toggle";
import { leaveOut, leftOut } from "./chatFilter";

/** Lets the player choose which lines the chat shows. */
export class FilterLayer extends Component {
	/** Emitted on the node after each choice. */
	static readonly CHANGED = "filter-changed";

	override onLoad(): void {
		const out = leftOut();
		for (const toggle of this.node.all(Toggle)) {
			const id = Number(toggle.node.label.replace("tog_", ""));
			toggle.isOn = !out.includes(id);
			toggle.onToggle(() => {
				leaveOut(id, !toggle.isOn);
				this.node.emit(FilterLayer.CHANGED);
			});
		}
	}

	onChange(handler: () => void): this {
		return this.handle(FilterLayer.CHANGED, handler);
	}
}
