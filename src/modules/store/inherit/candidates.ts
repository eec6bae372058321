import { GeneralData } from "#cache/general/GeneralData";
import { GeneralTypeEnum } from "#core/enum/GeneralEnum";
import { app } from "#framework/app";
import { INHERIT_QUALITY } from "#rules/inheritRefund";
import { lang } from "#static_data/lang";

/** Soldiers with which the power of an heir is worked out. */
const HEIR_SOLDIERS = 20_000;

/** The role's generals who can hand on their place. */
export const sources = (): GeneralData[] =>
	app.role.general.allGenerals.filter(
		({ general_json: row, mirror_id }) =>
			row &&
			row.type < GeneralTypeEnum.BOY_GENERAL &&
			mirror_id <= 0 &&
			row.qualityType >= INHERIT_QUALITY,
	);

/** The first bearer of each exclusive weapon that the role's country can have. */
export function heirs(): GeneralData[] {
	const { exclusiveWeapon } = app.staticData;
	return exclusiveWeapon.myWeaponsMap.map(({ ident }) =>
		freshGeneral(exclusiveWeapon.getWeaponFirstGeneral(ident)),
	);
}

/** The heir would take the place of a general whom the role has. */
export const isTaken = ({ id }: GeneralData): boolean =>
	app.staticData.general.hasGeneral(id);

/** The text that tells why the role can't part with him now, as it has no other one, or no room for what he wears. */
export function whyHeld(id: number): string | undefined {
	const { general, equipment } = app.role;
	if (general.allGenerals.length === 1) return lang("inherit.text16");
	return equipment.canUndress(id) ? undefined : lang("inherit.text17");
}

/** A general as he would join, at level 1. */
export function freshGeneral(id: number): GeneralData {
	const row = app.staticData.general.getItemById(id);
	const general = new GeneralData();
	general.updateNetInfo({
		id,
		level: 1,
		attack: row?.strength ?? 0,
		leader: row?.leader ?? 0,
		mental: row?.intellect ?? 0,
		skill_id: row?.skillId ?? 0,
		current_soldiers: row?.soldierNum ?? 0,
		max_soldiers: HEIR_SOLDIERS,
	});
	return general;
}
