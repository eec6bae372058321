import type { ChildData } from "#cache/child/ChildData";
import { QUALITY_TYPE, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { openView } from "#utils/ui";

/** Writes on a weapon who bears it and how far it has come. */
function noteBearer(
	weapon: ExclusiveWeaponData,
	currentGeneral: number,
	hasGeneral: boolean,
	generalName?: string,
): ExclusiveWeaponData {
	const entry = app.role.exclusiveWeapon.exclusiveWeaponMap.get(currentGeneral);
	weapon.updateSkillStats(entry ? [entry.skillId1, entry.skillId2] : []);
	return Object.assign(weapon, {
		currentGeneral,
		currentRank: entry?.ex_rank ?? 0,
		currentLevel: entry?.ex_level ?? 0,
		hasGeneral,
		generalName,
	});
}

export const weaponOfChild = ({ weapon, generalId, name }: ChildData) =>
	weapon && noteBearer(weapon, generalId, true, name);

/** The weapons that the role has woken, then those of its generals, then all others, each with its bearer and state written on it. */
export function roleWeapons(): ExclusiveWeaponData[] {
	const { exclusiveWeapon: table } = app.staticData;
	const { exclusiveWeapon, general, child } = app.role;
	const weapons = new Set<ExclusiveWeaponData>();
	const add = (
		weapon: ExclusiveWeaponData | undefined,
		bearer: number,
		hasGeneral: boolean,
	) => {
		if (weapon && !weapons.has(weapon))
			weapons.add(noteBearer(weapon, bearer, hasGeneral));
	};
	for (const id of exclusiveWeapon.exclusiveWeaponMap.keys()) {
		const heir = child.getChildDataByGeneralId(id);
		const borne = heir && weaponOfChild(heir);
		if (borne) weapons.add(borne);
		else add(table.getWeaponByGid(id), id, true);
	}
	for (const { id, quality_type } of general.allGenerals)
		if (quality_type >= QUALITY_TYPE.QUALITY_6)
			add(table.getWeaponByGid(id), id, true);
	for (const weapon of table.myWeaponsMap)
		add(weapon, table.getWeaponFirstGeneral(weapon.ident), false);
	return [...weapons];
}

export const drawingName = (id: number): string =>
	app.staticData.exclusiveWeaponDrawing.getItemById(id)?.name ?? "";

export const showDrawingSources = (): void =>
	openView(ViewModule.ITEM_WAY_VIEW, 1, SWEEP_POP_TYPE.EXCLUSIVE_EQUIPMENT);
