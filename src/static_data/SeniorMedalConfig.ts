import { CommonConfig } from "#core/config/CommonConfig";
import { TableReader } from "./TableReader";
import type { SeniorMedalRow } from "./Tables";

/** Seals made of two others, with four effects that grow level by level. */
export class SeniorMedalConfig extends TableReader<SeniorMedalRow> {
	getEffectValue(
		medalId: number | string,
		effectType: number,
		level: number,
	): number {
		const row = this.getItemById(medalId);
		if (!row) return 0;
		const fields: Readonly<Record<string, unknown>> = { ...row };
		const place = CommonConfig.SEAL_EFFECT_INDEX_ARRAY.find(
			(ending) => fields[`attrType${ending}`] === effectType,
		);
		if (place === undefined) return 0;
		const values = String(fields[`effectValue${place}`]).split("|");
		// A share has one value for all levels.
		return Number(values[values.length > 1 ? level - 1 : 0]) || 0;
	}
}
