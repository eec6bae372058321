/*
 * Builds one weapon record per row when constructed, then serves lookups by weapon id or through
 * the general's family. The role's country is read only when its weapons are asked for, so that
 * list is filtered afresh each time.
 */
import { app } from "#framework/app";
import { ExclusiveWeaponData } from "./ExclusiveWeaponData";
import { GeneralJsonData } from "./GeneralJsonData";
import { TableReader } from "./TableReader";
import type { ExclusiveWeaponRow } from "./Tables";

/** Exclusive weapons. There is one record of each, which nobody changes. */
export class ExclusiveWeaponJson extends TableReader<ExclusiveWeaponRow> {
	readonly dataMap: ReadonlyMap<number, ExclusiveWeaponData> = new Map(
		this.rows.map((row) => [row.ident, new ExclusiveWeaponData(row)]),
	);
	/**
	 * Built from dataMap, so it must stay declared after it; if weapons share a familyKey, the
	 * last one wins.
	 */
	private readonly byFamily = new Map(
		[...this.dataMap.values()].map((weapon) => [weapon.familyKey, weapon]),
	);

	getWeaponById(weaponId: number): ExclusiveWeaponData | undefined {
		return this.dataMap.get(weaponId);
	}

	getWeaponByGid(generalId: number): ExclusiveWeaponData | undefined {
		const { general } = app.staticData;
		// A general without a family is looked up under his own id instead.
		const family = general.getFamilyKeyByGeneralId(generalId) ?? generalId;
		return this.byFamily.get(family);
	}

	/** The general who bears the weapon first. */
	getWeaponFirstGeneral(weaponId: number): number {
		return this.findItem(weaponId)?.generalId ?? 0;
	}

	/** Weapons of generals who serve the role's country. */
	get myWeaponsMap(): ExclusiveWeaponData[] {
		const { general } = app.staticData;
		return [...this.dataMap.values()].filter((weapon) => {
			const bearer = general.getGeneralById(
				this.getWeaponFirstGeneral(weapon.ident),
			);
			return bearer && new GeneralJsonData(bearer).serves(app.role.countryId);
		});
	}
}
