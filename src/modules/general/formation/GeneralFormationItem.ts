/*
 * Turns a formation's id and level into texts and an icon from the static tables, and draws it as
 * a row that can be tapped. A tap only changes the shared `selectId` and emits an event; the
 * editors listen and redraw their lists, which moves the mark.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";

/** A formation of generals or of confidants. */
export interface FormationHead {
	readonly formation_id: number;
	readonly lvl: number;
}

/** What the tables tell of a formation at its level. */
export function describeFormation({ formation_id, lvl }: FormationHead) {
	const { formation, tech, types } = app.staticData;
	const row = formation.getItemById(formation_id);
	const type = types.getFormationById(formation_id);
	const technology = row && tech.getItemById(row.techId);
	// Without a technology or an effect both numbers are 0 and the bonus reads 0%. With a base of
	// 0.05, an increase of 0.01 and level 3 it is 0.08, shown as 8%.
	const { baseValue = 0, increase = 0 } = technology?.Effect[0] ?? {};
	return {
		name: type?.name ?? "",
		level: lang("general.handbook.text8", lvl),
		bonus: `${type?.desc ?? ""}${Math.round(100 * (baseValue + increase * lvl))}%`,
		description: technology?.desc ?? "",
		icon: picturePath(row?.icon),
	};
}

/** A formation in a list. It is marked while it is the cache's `selectId`, which a tap makes it. */
export class GeneralFormationItem extends ListItem<FormationHead> {
	/**
	 * Unset until `setData` has run, which `selectItem` relies on.
	 */
	itemData!: FormationHead;

	override setData(formation: FormationHead): void {
		const { node } = this;
		const { selectId, defaultID } = app.role.formation;
		const { name, level, icon } = describeFormation(formation);
		this.itemData = formation;
		node.part("sp", Sprite).replaceBy(icon);
		node.part("name", Label).text = name;
		node.part("level", Label).text = level;
		node.need("default").active = formation.formation_id === defaultID;
		node.ensure(RowFrame).isChosen = formation.formation_id === selectId;
		node.ensure(Button).onClick(() => this.selectItem());
	}

	selectItem(): void {
		// Must come before the event, since the listeners read `selectId` and not the payload.
		app.role.formation.selectId = this.itemData.formation_id;
		events.emit(EventEnum.GENERAL_FORMATION_ITEM_SELECT, { select_com: this });
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_FORMATION_ITEM_SELECT]: {
			readonly select_com: GeneralFormationItem;
		};
	}
}
