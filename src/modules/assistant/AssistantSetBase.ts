/*
 * Builds the options panel of a chore from CHORE_OPTIONS and writes the player's choice back into
 * its setting. addGroup makes the toggles and notes in boxes which option each stands for; save
 * goes through that map, so an option that was never drawn isn't touched. Saving also asks for the
 * chores' limits anew and closes the panel.
 */
import type { AssistantData } from "#cache/assistant/AssistantData";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_SET_STATE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import {
	CHORE_OPTIONS,
	type Option,
	type OptionGroup,
} from "#modules/assistant/choreOptions";

/** The options of one chore. They are stored when the player saves. */
export class AssistantSetBase extends PopView {
	/** Prefabs. */
	group: Element | null = null;
	/**
	 * For groups in which several options can be on.
	 */
	check: Element | null = null;
	/**
	 * For groups that allow one choice.
	 */
	radio: Element | null = null;
	private readonly boxes = new Map<Toggle, Option>();

	override init(entry: AssistantData): void {
		for (const group of CHORE_OPTIONS[entry.ident]?.() ?? [])
			this.addGroup(group, entry);
		this.node
			.part("bg/body/buttons", ConfirmRow)
			.onConfirm(() => this.save(entry));
	}

	private addGroup(
		{ title, isChoice, options }: OptionGroup,
		entry: AssistantData,
	): void {
		const prefab = isChoice ? this.radio : this.check;
		// A group without its prefab is passed over. Its options don't get into boxes, so save
		// leaves their slots alone.
		if (!this.group || !prefab) return;
		const node = this.node
			.need("bg/body/groups")
			.addChild(instantiate(this.group));
		node.part("heading/title", Label).text = title;
		const layout = node.need("layout");
		// Sits on the common parent of the boxes, so that choosing one switches the others off.
		if (isChoice) layout.add(ToggleGroup);
		for (const [i, option] of options.entries()) {
			const {
				text,
				picture,
				slot,
				value,
				unset = 0,
				isHidden = false,
				isLocked = false,
			} = option;
			const box = instantiate(prefab);
			const toggle = box.ensure(Toggle);
			box.label = `toggle${i + 1}`;
			box.active = !isHidden;
			box
				.part("text", Label)
				.setFields({ text, color: isLocked ? colors.quiet : colors.title });
			if (picture) box.part("picture", Sprite).path = picture;
			// A stored 0 counts as an answer; unset stands in only where nothing is stored. With
			// unset 1 and nothing stored, the option of value 1 is on, but with 0 stored it is
			// off. A locked option is off whatever is stored.
			toggle.isOn =
				!isLocked && Number((slot && entry.get(slot)) ?? unset) === value;
			toggle.interactable = !isLocked;
			layout.addChild(box);
			this.boxes.set(toggle, option);
		}
	}

	private save(entry: AssistantData): void {
		// All slots are cleared before any is set, since the options of a choice can share one.
		// With values 1 and 2 in the same slot and 1 chosen, clearing in a single pass would let
		// the second option wipe out the first.
		for (const { slot } of this.boxes.values()) if (slot) entry.set(slot, 0);
		for (const [toggle, { slot, value }] of this.boxes)
			if (slot && toggle.isOn) entry.set(slot, value);
		app.role.assistant.saveSettingData();
		// Makes an open AssistantUI ask again which chores can run.
		events.emit(EventEnum.ASSISTANT_LOAD_LIMIT);
		this.disposeSelf();
	}
}

/** Draws that were never switched count as off once the player has seen them here. */
export class AssistantSetDelegate extends AssistantSetBase {
	override init(entry: AssistantData): void {
		// Done before super.init, which reads the slots to set the toggles. A stored value is
		// kept, and a missing one becomes CLOSE in the setting at once, even if the player doesn't
		// save here.
		for (const slot of ["s0", "s1", "s3"] as const)
			entry.set(slot, entry.get(slot) ?? ASSISTANT_SET_STATE.CLOSE);
		// Reset each time the panel opens, whatever was stored.
		entry.set("s2", 0);
		super.init(entry);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ASSISTANT_SET_VIEW]: AssistantSetBase;
		[V.ASSISTANT_SET_JAR]: AssistantSetBase;
		[V.ASSISTANT_SET_DELEGATE]: AssistantSetDelegate;
	}
}
