import { DataTable } from "./DataTable";
import type { PatrolNpcRow, PatrolTable } from "./Tables";

/** Those who are met on patrol. */
export class PatrolJson extends DataTable<PatrolTable> {
	getNpcInfo(npcId: number): PatrolNpcRow | undefined {
		return this.data.Npc?.[npcId];
	}

	/** Patrols of one day. */
	maxAtkCount(): number {
		return this.data.maxAtkCount ?? 0;
	}
}
