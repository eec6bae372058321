/*
 * Draws one chore of the assistant's list and gives other views its name and picture. A row works
 * on the stored setting itself: the switch changes it, saves it and has the open assistant view
 * redraw its run button and price, while the gear hands the same setting to the options panel.
 */
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { CHORE_OPTIONS, panelOf } from "#modules/assistant/choreOptions";
import { openView, shownView } from "#utils/ui";

export interface ChoreRow {
	readonly ident: number;
	readonly name: string;
}

/** These go on by themselves while they are switched on. */
export const isScheduled = (ident: number): boolean =>
	ident === ASSISTANT_TYPE.SEATRADE || ident === ASSISTANT_TYPE.INVEST;

/**
 * Empty for an ident that the static data doesn't know.
 */
export const choreName = (ident: number): string =>
	app.staticData.types.getAssistantInfoById(ident)?.name ?? "";

export const chorePicture = (ident: number): string =>
	`ui/assistant/chore_${ident}`;

/** One chore: its switch, its options, and whether it can run now. */
export class AssistantItem extends ListItem<ChoreRow> {
	override setData({ ident, name }: ChoreRow): void {
		const { node } = this;
		const { assistant } = app.role;
		const entry = assistant.getSettingInfoById(ident);
		// Without a setting there is nothing to switch, and the row stays as it was.
		if (!entry) return;
		// A scheduled chore isn't shown as limited even if the map lists it, because it doesn't
		// wait for a run.
		const isLimited = assistant.limitIdMap.has(ident) && !isScheduled(ident);
		const ready = isScheduled(ident) ? "开启后自动进行" : "可执行";
		node.part("icon", Sprite).replaceBy(chorePicture(ident));
		node.part("name", Label).text = name;
		node.part("state", Label).setFields({
			text: isLimited ? "暂不可执行" : ready,
			color: isLimited ? colors.quiet : colors.gain,
		});
		const toggle = node.part("switch", Toggle);
		toggle.isOn = entry.isOpen;
		toggle.onToggle(({ isOn }) => {
			// Changed before drawRun, which reads isOpen to find the chores that count.
			entry.isOpen = isOn;
			assistant.saveSettingData();
			shownView(V.ASSISTANT_VIEW)?.drawRun();
		});
		// Chores without options have no panel to open.
		node.need("gear").active = ident in CHORE_OPTIONS;
		node.part("gear", Button).onClick(() => openView(panelOf(ident), entry));
	}
}
