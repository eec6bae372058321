/*
 * Turns a material id into its name, or an empty string when it is unknown.
 */
import { SimpleReader } from "./SimpleReader";
import type { MaterialRow } from "./Tables";

/** Materials. */
export class MaterialJson extends SimpleReader<MaterialRow> {
	getMaterialNameById(materialId: number | string): string {
		return this.getItemById(materialId)?.name ?? "";
	}
}
