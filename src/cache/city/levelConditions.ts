import { LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { app } from "#framework/app";
import type { LevelLimitRow } from "#static_data/Tables";

export type LevelCondition = LevelLimitRow["Condition"][number];

const MOST = 2;

/** What the main city needs, beside silver and a queue, to rise from this level. */
export function conditionsOf(level: number): readonly LevelCondition[] {
	const row = app.staticData.levelLimit.getLevelLimitByLevel(level);
	return row?.Condition.slice(0, MOST) ?? [];
}

export const conditionOf = (
	level: number,
	type: LevelLimitTypeEnum,
): LevelCondition | undefined =>
	conditionsOf(level).find((condition) => condition.type === type);

/** Whether it is met; of campaigns only once their beaten foes are known. */
export function isMet({ type, value0, value1 }: LevelCondition): boolean {
	const { campaign, mainCity } = app.role;
	if (type === LevelLimitTypeEnum.CAMPAIGN) return campaign.isNpcPass(value1);
	return mainCity.getBuildLevelById(value0) >= value1;
}
