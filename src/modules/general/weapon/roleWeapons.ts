/*
 * Gathers the exclusive weapons into one ordered list and holds small helpers for drawings.
 * roleWeapons walks three sources from the most to the least relevant and ties each table weapon
 * to a general through borneBy. The list is built anew on each call, so callers match weapons by
 * general and not by index.
 */
import { QUALITY_TYPE, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { openView } from "#utils/ui";

/** The weapons that the role has woken, then those of its generals, then all others, each in the hands of its bearer. */
export function roleWeapons(): ExclusiveWeaponData[] {
	const { exclusiveWeapon: table } = app.staticData;
	const { exclusiveWeapon, general, child } = app.role;
	const weapons: ExclusiveWeaponData[] = [];
	const listed = new Set<ExclusiveWeaponData>();
	const add = (
		weapon: ExclusiveWeaponData | undefined,
		general: number,
		isOwned: boolean,
	) => {
		// The first source wins: a weapon added as owned is not added again by the last loop,
		// which would mark it as not owned.
		if (!weapon || listed.has(weapon)) return;
		listed.add(weapon);
		weapons.push(weapon.borneBy({ general, isOwned }));
	};
	for (const id of exclusiveWeapon.exclusiveWeaponMap.keys()) {
		// A weapon held by the general's child data goes in as it is, without borneBy.
		const borne = child.getChildDataByGeneralId(id)?.weapon;
		if (borne) weapons.push(borne);
		else add(table.getWeaponByGid(id), id, true);
	}
	// Only generals of QUALITY_6 or above bring a weapon.
	for (const { id, quality_type } of general.allGenerals)
		if (quality_type >= QUALITY_TYPE.QUALITY_6)
			add(table.getWeaponByGid(id), id, true);
	for (const weapon of table.myWeaponsMap)
		add(weapon, table.getWeaponFirstGeneral(weapon.ident), false);
	return weapons;
}

/**
 * An unknown id gives an empty name.
 */
export const drawingName = (id: number): string =>
	app.staticData.exclusiveWeaponDrawing.getItemById(id)?.name ?? "";

export const showDrawingSources = (): void =>
	openView(V.ITEM_WAY_VIEW, 1, SWEEP_POP_TYPE.EXCLUSIVE_EQUIPMENT);
