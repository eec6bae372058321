import type { Role } from "#cache/Role";
import { CommonConfig } from "#core/config/CommonConfig";
import { VipFuncEnum } from "#core/enum/RoleEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

const TALKS_A_DAY = 6;
const ORDERS_WITHOUT_VIP = 2;

/** Chores of the day whose lost income can be found back, by kind: is the day's allowance used up? */
const USED_UP: Readonly<Record<number, (role: Role) => boolean>> = {
	1: ({ collectionInfo: c }) =>
		Boolean(c && c.perDayCollectionTotalNum <= c.perDayCollectionNum),
	2: ({ charInfo }) => charInfo?.farmland_harvest_num === 0,
	3: ({ workShop }) => workShop.leftCount === 0,
	4: ({ charInfo }) => (charInfo?.tavern_talk_nums ?? 0) >= TALKS_A_DAY,
	5: ({ jar }) => jar.hitCount === 0,
	6: ({ seaTradeInfo }) => seaTradeInfo.selfInfo?.remainVoyageNums === 0,
	7: ({ confidant }) =>
		confidant.searches.talkNum >= CommonConfig.CONFIDANT_TOTAL_TALKS,
	8: ({ dailyActivity }) => dailyActivity.left_quest_times === 0,
	9: ({ dailyActivity }) => dailyActivity.city_challenge_num >= 1,
	12: ({ dailyActivity }) => dailyActivity.elite_attack_left_num === 0,
	14: ({ patrol }) => patrol.atkCount === app.staticData.patrol.maxAtkCount(),
};

/** Whether the lost income of a daily chore can be found back now. */
export function canFind(role: Role, kind: number): boolean {
	const state = role.charInfo?.income_find_state ?? 0;
	const isOffered = (state & 1) === 1 && (state & (1 << kind)) === 0;
	return isOffered && (USED_UP[kind]?.(role) ?? false);
}

/** Whether one more purchase of military orders is allowed today. */
export function canBuyOrder({ charInfo, vipLevel: vip }: Role): boolean {
	if (!charInfo) return false;
	const { buy_military_times: bought } = charInfo;
	const limit = vip
		? app.staticData.vipFunc.getVipPowerCountByLevel(
				VipFuncEnum.BUY_MILITARY,
				vip,
			)
		: ORDERS_WITHOUT_VIP;
	return bought < limit + 1;
}

/** The factor of a price for a discount of so many percent; 1 for none. */
export function discountOf(percentage = 0): number {
	const isOne = percentage > 0 && percentage < CommonConfig.BAI_NUM;
	return isOne ? percentage / CommonConfig.BAI_NUM : 1;
}

type Festival = ReceivedRecord<typeof P.S_2_C_LOAD_FESTIVAL_INFO>;

/** What a bonus makes of 100 percent; plainly more, where nothing else is said. */
const FESTIVAL: Readonly<Record<number, (bonus: number) => number>> = {
	4: (bonus) => 200 - bonus,
	5: (bonus) => 200 - bonus,
	8: (bonus) => 100 - 100 * bonus,
	9: (bonus) => 100 - 100 * bonus,
};

/** The value with the bonus that the festivals give under an index. */
export function withFestival(
	info: Festival | undefined,
	index: number,
	value: number,
): number {
	const bonus = info?.add[index] ?? 0;
	if (bonus <= 0) return value;
	const percent = FESTIVAL[index]?.(bonus) ?? 100 + 100 * bonus;
	return percent > 0 ? (value * percent) / 100 : value;
}
