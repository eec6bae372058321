import { CONFIDANT_RELATE_TYPE } from "#core/enum/ConfidantEnum";
import type { WomenRow } from "#static_data/Tables";

const valuesOf = (list: string) => list.split(",").map(Number);

/** Somebody whom the role has met. */
export class ConfidantData {
	dearLv = 0;
	dearExp = 0;
	happyLv = 0;
	relateType: CONFIDANT_RELATE_TYPE = CONFIDANT_RELATE_TYPE.NPC;

	constructor(readonly row: WomenRow) {}

	get id(): number {
		return this.row.ident;
	}

	/** What the bond adds to power; beyond the last level known, nothing. */
	get force(): number {
		const bond = valuesOf(this.row.effectValue)[this.dearLv];
		if (bond === undefined) return 0;
		return bond + (valuesOf(this.row.effectValue2)[this.happyLv] ?? 0);
	}
}
