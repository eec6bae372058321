import { TableReader } from "./TableReader";
import type { RequirementTypeRow } from "./Tables";

/** Affairs of a child's city, and the attributes that they raise. */
export class RequirementTypeJson extends TableReader<RequirementTypeRow> {
	getTypeName(type: number): string {
		return this.getItemById(type)?.name ?? "";
	}
}
