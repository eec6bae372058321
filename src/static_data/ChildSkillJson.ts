import { TableReader } from "./TableReader";
import type { ChildSkillRow } from "./Tables";

/** Skills that children learn, by country and lesson. */
export class ChildSkillJson<
	Row extends ChildSkillRow = ChildSkillRow,
> extends TableReader<Row> {
	/** Lessons in which a child of the country learns the skill. */
	getSeriesByCountryAndSkill(countryId: number, skillId: number): Row[] {
		return this.rows.filter(
			(row) => row.countryId === countryId && row.skillId === skillId,
		);
	}
}
