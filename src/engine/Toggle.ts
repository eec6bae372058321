import { Button } from "./Button";
import { ToggleHost } from "./ToggleHost";

/**
 * A button that stays on or off. Its child "on" shows while it is on, its child
 * "off" while it is off.
 */
export class Toggle extends Button {
	/** A tap or `check` has changed it; emitted on the node with the toggle. */
	static readonly TOGGLED: string = "toggle";

	private on = false;

	override onLoad(): void {
		this.draw();
		if (this.on) this.host?.comeOn(this);
	}

	get isOn(): boolean {
		return this.on;
	}

	/** Sets the state without an event. */
	set isOn(on: boolean) {
		if (on === this.on) return;
		this.on = on;
		this.draw();
		if (on) this.host?.comeOn(this);
	}

	/** Switches it on as a tap would, with the event; also when it is on already. */
	check(): void {
		this.isOn = true;
		this.tell();
	}

	/** What a change does. A new handler takes the place of the old one. */
	onToggle(handler: ((toggle: Toggle) => void) | null): this {
		return this.handle(Toggle.TOGGLED, handler);
	}

	protected override react(): void {
		const changes = !this.on || (this.host?.maySwitchOff(this) ?? true);
		if (changes) this.isOn = !this.on;
		super.react();
		if (changes) this.tell();
	}

	private get host(): ToggleHost | null {
		return this.node.getAbove(ToggleHost);
	}

	private tell(): void {
		this.node.emit(Toggle.TOGGLED, this);
		this.host?.tell(this);
	}

	private draw(): void {
		const { node, on } = this;
		for (const name of ["on", "off"]) {
			const mark = node.find(name);
			if (mark) mark.active = on === (name === "on");
		}
	}
}
