import { PopView } from "#core/view/PopView";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { bindAutoSwitch, seaSetting } from "./port";

/** The settings of the voyage that starts by itself after each log-in. */
export class AutoSeaTradeView extends PopView {
	override init(): void {
		const setting = seaSetting();
		const downwind = this.node.part("bg/body/switches/downwind", Toggle);
		bindAutoSwitch(this.node.part("bg/body/switches/switch", Toggle));
		downwind.isOn = Number(setting.get("s0")) === 1;
		downwind.onToggle(({ isOn }) =>
			app.role.assistant.keep(setting.ident, "s0", Number(isOn)),
		);
	}
}
