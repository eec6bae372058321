/*
 * Pairs an id and a level with the general's row of the table, looked up once at construction;
 * what can't be found reads as empty text or 0.
 */
import { app } from "#framework/app";
import type { GeneralRow } from "#static_data/Tables";

/** A general who waits to be taken in. */
export class RecruitGeneralData {
	readonly general_json: GeneralRow | undefined;

	constructor(
		readonly id: number,
		readonly lvl = 1,
	) {
		this.general_json = app.staticData.general.getItemById(id);
	}

	get name(): string {
		// A child's own name goes before the table's, which serves when no child has this id.
		const child = app.role.child.getChildDataByGeneralId(this.id);
		return child?.name ?? this.general_json?.name ?? "";
	}

	get generalIconFile(): string {
		return app.staticData.general.getGeneralHeadIconById(this.id) ?? "";
	}

	get quality_type(): number {
		return this.general_json?.qualityType ?? 0;
	}

	get nameSpell(): string {
		return this.general_json?.nameSpell ?? "";
	}
}
