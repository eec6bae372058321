import { byTwoKeys } from "./indexes";
import { TableReader } from "./TableReader";
import type { EliteForceSkillRow } from "./Tables";

/** What the skills of elite troops cost. */
export class EliteForceSkillJson extends TableReader<EliteForceSkillRow> {
	/** By slot and level. */
	readonly skillMap: ReadonlyMap<
		number,
		ReadonlyMap<number, EliteForceSkillRow>
	> = byTwoKeys(
		this.rows,
		(row) => row.pos,
		(row) => row.level,
		(row) => row,
	);
}
