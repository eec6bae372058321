/*
 * Works out how much the role can still pay into a technology and puts a limit of zero into words.
 * Dialog and buttons thus rest on the same calculation.
 */
import type { CropsTech } from "#cache/Crops";
import { CropsContiributeEnum } from "#core/enum/CropsEnum";
import { app } from "#framework/app";
import { dailyCoinCap, goldCap } from "#rules/guildRules";
import { lang } from "#static_data/lang";
import { increaseOf } from "./CropTechCard";

const mostGoldAt = (vipLevel: number): number | undefined =>
	app.staticData.vipConfig.getVipConfigByLvl(vipLevel)?.pay;

/** The most that the role can pay into the technology now. */
export function contributionLimit(
	kind: CropsContiributeEnum,
	tech: CropsTech,
): number {
	const { crops, level, gold, vipLevel } = app.role;
	// With a cap of 1200 and 500 given, 700 coin are left; Math.max keeps the limit from falling
	// below zero.
	return kind === CropsContiributeEnum.GOLD
		? Math.min(gold, goldCap(tech, increaseOf(tech), mostGoldAt(vipLevel) ?? 0))
		: Math.max(0, dailyCoinCap(level) - crops.preDayMoneyContribute);
}

/** Why the role can pay nothing; empty when it can. */
export function refusalOf(kind: CropsContiributeEnum, tech: CropsTech): string {
	if (contributionLimit(kind, tech) > 0) return "";
	if (kind === CropsContiributeEnum.MONEY) return "今日捐银已达上限";
	const { gold, vipLevel } = app.role;
	if (gold <= 0) return lang("dialog.intensify.error8");
	let next = vipLevel + 1;
	// Skips levels that allow no gold either: if 1 and 2 have 0 and 3 has 500, a role at 0 is told
	// 3. A level without a config gives undefined, which ends the loop.
	while (mostGoldAt(next) === 0) next++;
	return lang("vip.error.text1", next);
}
