/*
 * Lets the player set up the automatic loop and see its price before it begins. A change of the
 * number or of a toggle reckons the price anew from the offer that the awakening panel holds, and
 * confirming emits the same reading of the controls as an event, on which that panel starts its
 * loop. The controls themselves are the only state.
 */
import { RunPrice } from "#core/common/RunPrice";
import { CHILD_AUTO_AWAKE_TYPE as Wanted } from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Toggle } from "#engine/Toggle";
import { events } from "#framework/events";
import { shownView } from "#utils/ui";
import type { ChildAwakeAutoData } from "./AutoAwake";
import { loopPrice } from "./loopPrice";

/** The filter that each choice stands for, from left to right. */
const FILTERS = [Wanted.ALL, Wanted.BLUE, Wanted.PURPLE];

/** How often the awakening shall go on by itself, and with which cards. */
export class ChildAwakeAutoUI extends PopView {
	override onLoad(): void {
		const { node } = this;
		partOf(node, "buttons", ConfirmRow).onConfirm(() => {
			events.emit(EventEnum.CHILD_AWAKE_START_AUTO, this.choice);
			this.disposeSelf();
		});
		const price = partOf(node, "price", RunPrice);
		// Without a shown panel, or before its first offer has come, the price list is empty.
		price.offer(() => {
			const offer = shownView(V.CHILD_AWAKE_PANEL)?.offer;
			return offer ? loopPrice(offer, this.choice) : [];
		});
		partOf(node, "num", NumberPicker).onChange(() => price.refresh());
		for (const toggle of node.all(Toggle))
			toggle.onToggle(() => price.refresh());
	}

	/**
	 * Builds a new object at each reading, which matters because the loop counts `num` down in the
	 * one it is given.
	 */
	private get choice(): ChildAwakeAutoData {
		const { node } = this;
		const isOn = (name: string) => partOf(node, name, Toggle).isOn;
		return {
			num: partOf(node, "num", NumberPicker).value,
			effectValue:
				FILTERS.find((filter) => isOn(`filter${filter}`)) ?? Wanted.ALL,
			isSpeEvent: isOn("isSpeEvent"),
			isSpeSkill: isOn("isSpeSkill"),
			lastSpeEvent: false,
		};
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_AWAKE_START_AUTO]: ChildAwakeAutoData;
	}
}
