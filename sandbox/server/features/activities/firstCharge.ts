import {
	ACTIVITY_TYPE,
	RechargeGiftEnum as Gift,
	REWARD_DIALOG_TYPE as Reward,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import file from "../../../content/activities/FIRST_CHARGE.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { character } from "../character";
import { ActivityFeature } from "./ActivityFeature";
import { dayRecord } from "./activities";
import { keyedGoods } from "./rewards";

const TIERS = Object.entries(file.text).map(([gold, gift]) => ({
	gold: Number(gold),
	gift,
}));
/** By the number of gifts drawn: the state while the next one is ahead, and once it is due. */
const STATES = [
	[Gift.UN_GIFT, Gift.FIRST_GIFT],
	[Gift.FIRST_GIFT_REWARD, Gift.SUPER_GIFT],
] as const;

/** Two gifts for the first money that a role pays. */
export const firstCharge = new ActivityFeature(ACTIVITY_TYPE.FIRST_CHARGE, {
	fresh: () => ({ drawn: 0 }),
});

firstCharge.announce({ value: stateOf });

// The client finds out by itself when the second gift is due.
firstCharge.onDeed("recharge", (role) =>
	stateOf(role) === Gift.FIRST_GIFT
		? reply(P.S_2_C_ONLINE_REWARD_OK, { rewardType: Reward.FIRSTPAY, ident: 0 })
		: undefined,
);

firstCharge.on(P.C_2_S_ONLINE_REWARD_FIRST_PAY, (role) => {
	const tier = dueTier(role);
	if (!tier) return dayRecord(firstCharge.type, role);
	firstCharge.of(role).drawn++;
	role.gain(...keyedGoods(tier.gift, role));
	return reply(P.S_2_C_ONLINE_REWARD_OK, {
		rewardType: Reward.SUPER_GIFT,
		ident: stateOf(role),
	});
});

function dueTier(role: Role) {
	const tier = TIERS[firstCharge.of(role).drawn];
	return tier && tier.gold <= character.of(role).paid ? tier : undefined;
}

function stateOf(role: Role): number {
	return (
		STATES[firstCharge.of(role).drawn]?.[dueTier(role) ? 1 : 0] ??
		Gift.GIFT_FINISH
	);
}
