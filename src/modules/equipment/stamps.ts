import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import type { ItemCell } from "#core/look/ItemCell";
import { lang, langById } from "#static_data/lang";
import type { EtchedsRow } from "#static_data/Tables";
import { fileNameOf } from "#utils/fileNameOf";

const { STAMP_TEXT_LVL_INDEX, STAMP_TEXT_VAL_INDEX, STAMP_TEXT_QUALITY } =
	CommonConfig;

export type Stamp = EtchedsRow["Level"][string];

/** What the stamps of a slot, 1 to 3, raise. */
export const stampAttribute = (slot: number): string =>
	langById(STAMP_TEXT_LVL_INDEX + slot);

export const stampTitle = (slot: number, { level, quality }: Stamp): string =>
	level +
	langById(STAMP_TEXT_VAL_INDEX + slot + (quality - 1) * STAMP_TEXT_QUALITY);

/** Shows a stamp in a cell; without one the cell is empty. */
export function drawStamp(cell: ItemCell, stamp: Stamp | undefined): void {
	const file = stamp && fileNameOf(stamp.icon);
	cell.picture = file ? MavoPath.ITEMS_UI + file : "";
	cell.quality = stamp?.quality ?? 0;
	cell.count = stamp ? stamp.level + lang("eq.lvl") : "";
}
