import { DataTable } from "./DataTable";
import type { InheritActivationTable, List } from "./Tables";

type Position =
	InheritActivationTable["Generals"][string]["ActivationPos"][number];

/** Positions of the appointment stage. */
export class InheritActivationJson extends DataTable<InheritActivationTable> {
	/** Positions of the main generals (kind 1) or the advisers (2). */
	generalPosConfig(kind: number): List<Position> {
		const rows = [
			...Object.values(this.data.Generals ?? {}),
			...Object.values(this.data.Counsellors ?? {}),
		];
		return rows.find((row) => row.type === kind)?.ActivationPos ?? [];
	}
}
