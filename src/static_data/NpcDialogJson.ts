import { isSpecialGeneral } from "#rules/tavernRules";
import { TableReader } from "./TableReader";
import type { NPCDialogRow } from "./Tables";

/** Guests of the tavern. */
export class NpcDialogJson extends TableReader<NPCDialogRow> {
	/** Guests of a `TAVERN_NPC_TYPE`. */
	getInfosByType(type: number): NPCDialogRow[] {
		return this.rows.filter((row) => row.npcType === type);
	}

	getNpcInfosByType(type: number): NPCDialogRow[] {
		return this.getInfosByType(type);
	}

	/** Special guests who join the role in the end. */
	getSpeGetGenerals(): NPCDialogRow[] {
		return this.rows.filter(({ npcType }) => isSpecialGeneral(npcType));
	}
}
