/*
 * Builds the texts about a building: its purpose comes from a key in the dialog table, its gains
 * from a function kept under the building's number. Both give an empty string for a building they
 * have no entry for.
 */
import { BuildEnum } from "#core/enum/BuildEnum";
import { colors } from "#core/look/colors";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

const SOLDIERS_A_LEVEL = 1500;
const DRILL_A_LEVEL = 66;

const value = (number: number) => StringUtil.rich(String(number), colors.title);
const line = (key: string, number: number) => lang(key) + value(number);

/** What a building is good for. */
export function purposeOf(building: number, level: number): string {
	const key = app.staticData.mainCityDialogConfig.getDialogById(building)?.desc;
	if (!key) return "";
	return lang(key, level, `<color=${colors.title}>`, "</color>");
}

/** What its level gives, in lines. */
export function gainsOf(building: number, level: number): string {
	return (GAINS[building]?.(level) ?? []).join("\n");
}

/**
 * These are functions, so the role's amounts are read when the text is asked for, not when the
 * module loads.
 */
const GAINS: Partial<Record<number, (level: number) => string[]>> = {
	[BuildEnum.GROUND]: (level) => [
		line("intro.drillGround.text1", DRILL_A_LEVEL * level),
	],
	[BuildEnum.MARKET]: (level) => {
		const traded = app.role.marketInfo?.cumulate_trade_num;
		// Without the role's market data there is nothing to subtract from, so the market shows no
		// lines.
		if (traded === undefined) return [];
		const most = Formula.getTradeFoodNum(level);
		return [
			lang("intro.market.text1"),
			line("intro.market.text2", most),
			line("intro.market.text3", most - traded),
		];
	},
	// At level 2 this gives 3000 soldiers now and 4500 at the next level.
	[BuildEnum.CAMP]: (level) => [
		line("intro.barracks.text1", SOLDIERS_A_LEVEL * level),
		line("bug.other19", app.role.draft.freeNum),
		line("intro.barracks.text2", SOLDIERS_A_LEVEL * (level + 1)),
	],
};
