import { SUPREMACY_FUNTION_TYPE as FUNCTION } from "#core/enum/SupremacyEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import { app } from "#framework/app";
import { TableReader } from "./TableReader";
import type { SupremacyRow } from "./Tables";

/** When a feature opens. */
export interface SupremacyFunction {
	readonly type: number;
	/** The role's level from which it can. */
	readonly limitLevel: number;
	/** It opens by the level alone. */
	readonly obj?: { readonly allways_pass: boolean };
}

const byLevel = { obj: { allways_pass: true } };

/** Levels that hold while the server doesn't play by the supremacy skills. */
const FIXED: Readonly<Record<number, Omit<SupremacyFunction, "type">>> = {
	[FUNCTION.INSIGHT_PURPLE]: { limitLevel: 230 },
	[FUNCTION.EXCLUSIVE_WEAPON]: { limitLevel: 230, ...byLevel },
	[FUNCTION.CHILD_INSGHT_PURPLE]: { limitLevel: 230 },
	[FUNCTION.EXCLUSIVE_WEAPON_6_10]: { limitLevel: 230, ...byLevel },
	[FUNCTION.INSIGHT_ORANGE]: { limitLevel: 300 },
	[FUNCTION.SOUL_SEAL_LV_1_2]: { limitLevel: 300, ...byLevel },
	[FUNCTION.SOUL_SEAL_LV_3_5]: { limitLevel: 300, ...byLevel },
};

/** Stages of the whole server, and the features that each keeps locked until it ends. */
export class SupremacyJson extends TableReader<SupremacyRow> {
	getAllTasks(): readonly SupremacyRow[] {
		return this.rows;
	}

	getFunctionInfoByType(type: number): SupremacyFunction | undefined {
		const fixed = FIXED[type];
		if (fixed && !app.role.supremacy.isSupremacySkill)
			return { type, ...fixed };
		if (type < FUNCTION.INSIGHT_BLUE || type >= FUNCTION.END) return undefined;
		const row = app.staticData.types.getTypeInfoById(
			type,
			TypeXmlEnum.FUNCTION,
		);
		return row && { type, limitLevel: row.level };
	}

	/** The first stage that locks the feature. */
	getTaskByFuntion({
		type,
	}: Pick<SupremacyFunction, "type">): SupremacyRow | undefined {
		return this.rows.find((row) => locks(row, type));
	}
}

/** Whether the stage keeps the feature locked until it ends. */
export const locks = ({ Functions }: SupremacyRow, type: number): boolean =>
	Functions?.[0]?.Function.some((locked) => locked.type === type) ?? false;
