/*
 * Lets the player pick a soldier type and an attribute, and emits the pair as a `FlagFilter`. The
 * attribute buttons are built from the flags in the static data, so positions have to be
 * translated to effect types and back, while a soldier type serves directly as its button's index.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { isFlag } from "#core/enum/itemKinds";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { effectName } from "#utils/effectName";

/** A flag's `effectType` and `battleFlagEffect`; 0 is any. */
export interface FlagFilter {
	readonly attrType: number;
	readonly soldierType: number;
}

/** Asks for which soldiers and with which attribute flags shall be listed. */
export class GeneralFlagFilterView extends PopView {
	/** Prefab of an attribute's radio button. */
	choice: Element | null = null;

	override init({ attrType, soldierType }: FlagFilter): void {
		const { equipment } = app.staticData;
		const soldiers = this.node.part("bg/body/soldiers", ToggleGroup);
		const attributes = this.node.part("bg/body/attributes", ToggleGroup);
		// Many flags may share an effect type; the set yields one button for each, in the order of
		// first appearance.
		const known = new Set(
			equipment.rows.filter(isFlag).map(({ effectType }) => effectType),
		);
		for (const type of known)
			if (this.choice)
				attributes.node
					.addChild(instantiate(this.choice))
					.part("text", Label).text = effectName(type);
		// Translates button positions to types, with 0 for the button that stands before the added
		// ones. If the known types are 4 and 7, the list is 0, 4, 7: a filter of 7 selects index
		// 2, and confirming index 2 gives 7 again.
		const attrTypes = [0, ...known];
		soldiers.index = soldierType;
		attributes.index = attrTypes.indexOf(attrType);
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			// The groups are read at confirmation, so changes in between aren't reported. A
			// position outside the list counts as 0, which is any attribute.
			events.emit(EventEnum.GENERAL_FLAG_FILTER, {
				attrType: attrTypes[attributes.index] ?? 0,
				soldierType: soldiers.index,
			});
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_FLAG_FILTER_UI]: GeneralFlagFilterView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_FLAG_FILTER]: FlagFilter;
	}
}
