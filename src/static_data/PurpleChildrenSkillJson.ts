import { ChildSkillJson } from "./ChildSkillJson";
import { byTwoKeys } from "./indexes";
import type { PurpleChildrenSkillRow } from "./Tables";

/** Skills of purple children. */
export class PurpleChildrenSkillJson extends ChildSkillJson<PurpleChildrenSkillRow> {
	/** By country and skill. */
	readonly skillMap: ReadonlyMap<
		number,
		ReadonlyMap<number, PurpleChildrenSkillRow>
	> = byTwoKeys(
		this.rows,
		(row) => row.countryId,
		(row) => row.skillId,
		(row) => row,
	);
}
