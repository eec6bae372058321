import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";
import type { Role } from "../Role";

/** The VIP levels from which each butler serves. */
const BUTLERS = [1, 4, 8];

/** What VIP levels bring: a reward for reaching one, and a gift to buy for each. */
export const vip = new Feature("vip", {
	fresh: () => ({
		/** The highest level whose reward is drawn. */
		rewarded: 0,
		/** Bit n: the gift of level n is bought. */
		gifts: 0,
	}),
});

vip.describe((role) => ({ vip_reward_level: vip.of(role).rewarded }));
vip.onArrival((role) => [
	giftsOf(role),
	reply(P.S_2_C_ACTIVITY_VIP_BUTLER, { gold: butlerOf(role) }),
]);

/** The butler who greets the player, by his row in the activity; -1 for nobody. */
const butlerOf = ({ saved: { vip } }: Role) =>
	BUTLERS.findLastIndex((level) => vip >= level);

vip.on(P.C_2_S_DRAW_VIP_REWARD, (role) => {
	const state = vip.of(role);
	const { vip: level } = role.saved;
	if (state.rewarded >= level) return undefined;
	for (let reached = state.rewarded + 1; reached <= level; reached++)
		role.gain(...goodsOf(table("VipGift").VipGift[reached]?.Reward ?? []));
	state.rewarded = level;
	return reply(P.S_2_C_DRAW_VIP_REWARD, { vip_lv: level });
});

vip.on(P.C_2_S_BUY_VIP_REWAES_GIFT, (role, { vipLevel }) => {
	const state = vip.of(role);
	const row = table("VipShopGift").VipShopGift[vipLevel];
	const bit = 1 << vipLevel;
	const isOffered = row && vipLevel <= role.saved.vip && !(state.gifts & bit);
	if (isOffered && role.payGold(Number(row.nowCost))) {
		state.gifts |= bit;
		for (const { value: id } of row.Reward)
			role.gain({ type: Kind.EQUIPMENT, id, num: 1 });
	}
	return giftsOf(role);
});

const giftsOf = (role: Role) =>
	reply(P.S_2_C_BUY_VIP_REWARD_GIFT, {
		rewardInfo: vip.of(role).gifts,
	});
