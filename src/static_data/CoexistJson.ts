import { TableReader } from "./TableReader";
import type { CoexistRow } from "./Tables";

/** Skills that several children may have. */
export class CoexistJson extends TableReader<CoexistRow> {
	getAllSkillIds(): number[] {
		return this.rows.map((row) => row.skillId);
	}
}
