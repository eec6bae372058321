/*
 * Draws the head of a weapon's general as a list row and reports when it is picked. A tap and a
 * row set up with selects both go through onClick, which lights the row and then emits the row
 * itself, so that a listener can read itemData and node from it. The row does not put its own
 * light out; its owner calls selectStatus for that.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { onTap } from "#engine/tap";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";

type Arguments = readonly [
	weapon: ExclusiveWeaponData,
	selects: boolean,
	isActivated?: boolean,
];

/** The general who bears an exclusive weapon, in a list of weapons. */
export class GeneralWeaponHeadItem extends ListItem<Arguments> {
	itemData!: ExclusiveWeaponData;

	override onLoad(): void {
		onTap(this.node, () => this.onClick());
	}

	override setData(element: Arguments): void {
		this.initItem(...element);
	}

	initItem(
		weapon: ExclusiveWeaponData,
		selects: boolean,
		isActivated = false,
	): void {
		const { currentGeneral: id = 0, generalName } = weapon;
		// Must be set before onClick may run below, because listeners of the select event read it.
		this.itemData = weapon;
		// A general that the role does not have is handed on as its bare id.
		this.node
			.part("head", GeneralHead)
			.show(app.role.general.getGeneralById(id) ?? id);
		// Comes after show, so that a name carried by the weapon replaces what the head has put
		// there.
		if (generalName) this.node.part("head/name", Label).text = generalName;
		this.node.need("weapon").active = isActivated;
		if (selects) this.onClick();
	}

	onClick(): void {
		this.selectStatus(true);
		events.emit(EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT, this);
	}

	selectStatus(isSelected: boolean): void {
		this.node.need("selected").active = isSelected;
	}

	/** Marks the weapon that is wished from the draws. */
	chooseStatus(isChosen: boolean): void {
		this.node.need("chosen").active = isChosen;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT]: GeneralWeaponHeadItem;
	}
}
