import {
	CONFIDANT_ICON_TYPE,
	CONFIDANT_RELATE_TYPE,
} from "#core/enum/ConfidantEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { WomenRow } from "#static_data/Tables";

const valuesOf = (list: string) => list.split(",").map(Number);

/** Percent that each level of the bond adds in a formation, by her grade. */
const ADD_RATES: Readonly<Record<number, number>> = {
	[CONFIDANT_ICON_TYPE.TYPE_1]: 0.15,
	[CONFIDANT_ICON_TYPE.TYPE_2]: 0.2,
	[CONFIDANT_ICON_TYPE.TYPE_3]: 0.25,
};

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

	get effectAddRate(): number {
		return ADD_RATES[this.row.iconType] ?? 1;
	}

	/** What she gives the general on her place of a formation, in words. */
	get formationBonus(): string {
		const { types, womanLevelJson } = app.staticData;
		const value =
			this.dearLv > womanLevelJson.getWomanMaxLv()
				? lang("wifeandson.arrive100")
				: `+${Number((this.dearLv * this.effectAddRate).toFixed(2))}%`;
		return `${types.getEffectTypeDisplay(this.row.attrType) ?? ""}${value}`;
	}

	/** What the bond adds to power; beyond the last level known, nothing. */
	get force(): number {
		const bond = valuesOf(this.row.effectValue)[this.dearLv];
		if (bond === undefined) return 0;
		return bond + (valuesOf(this.row.effectValue2)[this.happyLv] ?? 0);
	}
}
