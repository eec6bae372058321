import { ColorConfig } from "#core/config/ColorConfig";
import { GENERAL_SOLDIER } from "#core/enum/GeneralEnum";
import { SOLDIER_LEVEL } from "#core/enum/TypeEnum";
import { colorText } from "#core/look/colors";
import { byTwoKeys } from "./indexes";
import { TableReader } from "./TableReader";
import type { SoldierRow } from "./Tables";

type ByKind = ReadonlyMap<number, ReadonlyMap<number, SoldierRow>>;

/** Soldiers of every kind and step, with their skins. */
export class SoldierJson extends TableReader<SoldierRow> {
	/** Soldiers that can be reinforced, by kind and id. */
	readonly intensifySoldierMap: ByKind = this.byKind(
		(row) =>
			row.level === SOLDIER_LEVEL.LVL_MAX &&
			row.isSkin === GENERAL_SOLDIER.SOLDIER,
	);
	/** Skins by the kind of soldier that wears them, and id. */
	readonly skinsMap: ByKind = this.byKind(
		(row) => row.isSkin === GENERAL_SOLDIER.SOLDIER_SKIN,
	);

	getSoldierById(soldierId: number | string): SoldierRow | undefined {
		return this.getItemById(soldierId);
	}

	/** Name of the battle pictures, empty when there are none. */
	getSoldierFileNameById(soldierId: number | string): string {
		return this.getItemById(soldierId)?.file ?? "";
	}

	/** Colour of the soldier's name for rich text; reinforced soldiers have their own. */
	getSoldierColorStr(soldierId: number | string): string {
		const level = this.getItemById(soldierId)?.level ?? 0;
		const color =
			ColorConfig.ARMY_NAME_COLOR[level - SOLDIER_LEVEL.LVL_MAX] ??
			ColorConfig.WHITE;
		return colorText(color);
	}

	private byKind(accepts: (row: SoldierRow) => boolean): ByKind {
		return byTwoKeys(
			this.rows.filter(accepts),
			(row) => row.type,
			(row) => row.ident,
			(row) => row,
		);
	}
}
