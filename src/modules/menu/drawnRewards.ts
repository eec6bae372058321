import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { showGain } from "#utils/rewardNotice";
import { toast } from "#utils/ui";

type Compensation = ReceivedRecord<typeof P.S_2_C_GlOBAL_COMPENSATION_DRAW>;

/** Goods of a compensation by the names of its fields, in the order in which the player hears of them. */
const COMPENSATION: readonly (readonly [keyof Compensation, number])[] = [
	["silver", Kind.COIN],
	["gold", Kind.GOLD],
	["order", Kind.ORDERS],
	["geste", Kind.MILITARY],
	["soul", Kind.SOULWILL],
	["jade", Kind.ORANGE_JADE],
	["bun", Kind.BUN],
	["meat", Kind.MEAT],
	["wine", Kind.WINE],
	["purplejade", Kind.PURPLE_JADE],
	["cityBattleCredit", Kind.EXPLOIT],
	["insigniaNum", Kind.ARMYSOUL],
	["pear", Kind.PEARL],
	["newjade", Kind.JADE],
	["censer", Kind.CENSER],
	["rewardorder", Kind.KAOSHANG],
	["amber", Kind.AMBER],
	["sapphire", Kind.SAPPHIRE],
	["langyaJade", Kind.LANGYA_JADE],
];

/** The reward for a VIP level has been drawn. */
export function announceVipReward(level: number): void {
	const rewards = app.staticData.vipGift.getVipRewardByLvl(level)?.Reward;
	if (!rewards) return;
	toast(lang("token.text9"));
	for (const { costType, value, num } of rewards) {
		const info = Goods.getCostInfo(costType, value);
		// Of a resource the value is its amount, of all else it names one piece.
		showGain(info, "", info.num === 1 ? num : info.num);
	}
}

/** The compensation has been drawn. */
export function announceCompensation(goods: Compensation): void {
	toast(lang("notice.get"));
	for (const [field, kind] of COMPENSATION) {
		const amount = Number(goods[field]);
		if (amount > 0) showGain(Goods.getCostInfo(kind, amount));
	}
}
