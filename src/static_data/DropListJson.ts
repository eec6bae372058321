/*
 * Indexes the drop sources of items and skill cards when the reader is constructed; an absent
 * section gives an empty map.
 */
import { DataTable } from "./DataTable";
import type { DropListTable, List, Rows } from "./Tables";

/** A foe that drops something. */
type DropSource = DropListTable["Item"][string]["Drop"][number];
type Sources = ReadonlyMap<number, List<DropSource>>;

/** Where items and skill cards drop. */
export class DropListJson extends DataTable<DropListTable> {
	readonly dropItemMap: Sources = sources(this.data.Item);
	readonly dropSkillMap: Sources = sources(this.data.Skill);
}

function sources(
	rows: Rows<{ readonly Drop: List<DropSource> }> = {},
): Sources {
	// Object keys are text; `Number` makes "12" the key 12 that the map's type promises.
	return new Map(
		Object.entries(rows).map(([id, { Drop }]) => [Number(id), Drop]),
	);
}
