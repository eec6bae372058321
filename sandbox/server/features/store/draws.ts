/*
 * Makes draws in three tiers, paid with free draws, coins, tickets or gold, and keeps each role's
 * wish and luck per tier. A request goes through pay, then drawOne picks each prize and moves the
 * luck, handOut gives it, and countDraws reports the number. The draws of drawFree skip pay, so it
 * raises freeUsed itself.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { AppointType } from "#core/enum/AppointEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { COMMON_DRAWING, FULL_LUCK, TEN, WISH_STONES } from "#rules/drawRules";
import { table } from "#sandbox/content/pack";
import { added } from "../../bag/messages";
import { Feature } from "../../Feature";
import type { Goods } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { give } from "../items";
import { drawPrize, weaponOf, wishedPrize } from "./prizes";

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;
/** Kind of the chapter tasks that count draws. */
const DRAWS = 16;

/**
 * Builds a new object for each use, so that wishes, luck and free draws don't share their numbers.
 */
const byTier = () => ({ [BT_SILVER]: 0, [BT_GOLD]: 0, [BT_FINAL]: 0 });

const REFUSAL = {
	buy_num: 0,
	buy_num2: 0,
	buy_num3: 0,
	luck_value: 0,
	goldenLuckValue: 0,
	tenGoldenTimes: 0,
	appoint_times: 0,
	items: [],
};

/** Draws in three tiers; luck grows with each until it brings the wish. */
export const draws = new Feature("draws", {
	fresh: () => ({ wishes: byTier(), luck: byTier() }),
	today: () => ({
		freeUsed: byTier(),
		goldTens: 0,
		/** Final draws that were paid in gold. */
		finals: 0,
	}),
});

draws.measure(DRAWS, (role) => role.count("draw"));

function infoOf(role: Role) {
	const { wishes } = draws.of(role);
	return reply(P.S_2_C_LOAD_APPOINT_INFO, {
		...countsOf(role),
		wishReward: wishes[BT_SILVER],
		goldenWishReward: wishes[BT_GOLD],
		general_id: wishes[BT_FINAL],
	});
}

draws.on(P.C_2_S_LOAD_APPOINT_INFO, infoOf);

draws.on(
	P.C_2_S_EXCLUSIVE_WEAPON_APPOINT,
	(role, { costType: tier, value }) => {
		if (!isTier(tier)) return undefined;
		const { wishes } = draws.of(role);
		// A final wish may be 0, which clears it, or an id for which weaponOf finds something; the
		// other tiers need an entry in WISH_STONES. A refused value leaves the old wish, and the
		// answer reports that one.
		const exists =
			tier === BT_FINAL ? !value || weaponOf(value) : WISH_STONES[tier][value];
		if (exists) wishes[tier] = value;
		return reply(P.S_2_C_APPOINT_EXWEAPON_GENERAL, {
			costType: tier,
			value: wishes[tier],
		});
	},
);

draws.on(P.C_2_S_APPOINT_ITEM, (role, { cost_type: tier, is_auto }) => {
	const times = is_auto ? TEN : 1;
	if (!isTier(tier) || !pay(role, tier, times))
		return reply(P.S_2_C_APPOINT_ITEM, REFUSAL);
	const items = Array.from({ length: times }, () =>
		handOut(role, drawOne(role, tier)),
	);
	countDraws(role, tier, times);
	// Exclusive drawings other than the common one are announced to all players of the game.
	const weapons = items
		.filter(
			({ cost_type, item_id }) =>
				cost_type === Kind.EX_DRAWING && item_id !== COMMON_DRAWING,
		)
		.map((item) => ({ ...item, name: role.name }));
	if (weapons.length)
		for (const player of role.game.players)
			player.send(P.S_2_C_APPOINT_EXWEAPON, { appointExWeapons: weapons });
	return reply(P.S_2_C_APPOINT_ITEM, { ...countsOf(role), items });
});

const isTier = (tier: number): tier is AppointType =>
	tier >= BT_SILVER && tier <= BT_FINAL;

function countsOf(role: Role) {
	const { freeUsed, luck, goldTens, finals } = draws.of(role);
	return {
		buy_num: freeUsed[BT_SILVER],
		buy_num2: freeUsed[BT_GOLD],
		buy_num3: freeUsed[BT_FINAL],
		luck_value: luck[BT_FINAL],
		goldenLuckValue: luck[BT_GOLD],
		tenGoldenTimes: goldTens,
		appoint_times: finals,
	};
}

export function freeDrawsLeft(role: Role, tier: AppointType): number {
	const free =
		tier === BT_FINAL
			? CommonConfig.FINAL_APPOINT_FREE_NUM
			: (table("AppointNew").FreeNum[tier] ?? 0);
	return free - draws.of(role).freeUsed[tier];
}

/** Makes the free draws that are left of a tier, and returns their prizes. */
export function drawFree(role: Role, tier: AppointType): Goods[] {
	// The length is worked out once, before freeUsed grows; with no free draws left the array is
	// empty.
	const prizes = Array.from({ length: freeDrawsLeft(role, tier) }, () =>
		drawOne(role, tier),
	);
	draws.of(role).freeUsed[tier] += prizes.length;
	for (const prize of prizes) handOut(role, prize);
	countDraws(role, tier, prizes.length);
	return prizes;
}

function countDraws(role: Role, tier: number, times: number): void {
	role.did("draw", times);
	if (tier === BT_FINAL) role.did("draw a final", times);
}

function pay(role: Role, tier: AppointType, times: number): boolean {
	const state = draws.of(role);
	const { GoldTenCost } = table("AppointNew");
	const isTen = times === TEN;
	// Only single draws use up free ones; a ten is paid for even when some are left.
	if (!isTen && freeDrawsLeft(role, tier) > 0) {
		state.freeUsed[tier]++;
		return true;
	}
	if (tier === BT_SILVER)
		return role.pay({
			type: Kind.COIN,
			num: isTen
				? CommonConfig.SILVER_APPOINT_TEN_COST
				: CommonConfig.SILVER_APPOINT_COST,
		});
	if (tier === BT_GOLD) {
		// The price depends on the tens already bought today, and past the end of the table the
		// highest one holds. With entries 0 to 2, the fourth ten finds none at 3 and costs the
		// maximum.
		const tenPrice =
			GoldTenCost[state.goldTens] ?? Math.max(...Object.values(GoldTenCost));
		const isPaid = role.payGold(
			isTen ? tenPrice : CommonConfig.GOLD_APPOINT_COST,
		);
		if (isPaid && isTen) state.goldTens++;
		return isPaid;
	}
	// Tickets go first and don't count towards the limit of finals paid in gold.
	if (role.pay({ type: Kind.EX_APPOINT_TICKET, num: times })) return true;
	// The whole batch must fit under the limit, and this is tested before gold is taken. With a
	// limit of 50 and 45 made, a ten is refused but a single draw still goes.
	const isPaid =
		state.finals + times <= CommonConfig.FINAL_APPOINT_MAX_NUM &&
		role.payGold(
			isTen
				? CommonConfig.FINAL_APPOINT_TEN_COST
				: CommonConfig.FINAL_APPOINT_COST,
		);
	if (isPaid) state.finals += times;
	return isPaid;
}

function drawOne(role: Role, tier: AppointType): Goods {
	const { wishes, luck } = draws.of(role);
	// The draw that fills the luck brings the wish and sets the luck back to 0: with a FULL_LUCK
	// of 100, that is 99 ordinary prizes and then the wish. Silver draws don't touch the luck.
	if (tier === BT_SILVER || ++luck[tier] < FULL_LUCK)
		return drawPrize(role, tier, wishes[tier]);
	luck[tier] = 0;
	return wishedPrize(role, tier, wishes[tier]);
}

/** Gives the prize and returns it as the answer names it: equipment by its database id. */
function handOut(role: Role, prize: Goods) {
	const { type: cost_type, id = 0, num: value } = prize;
	// The first item that give returns supplies the id for the answer; without one, the prize goes
	// through gain.
	const [item] = cost_type === Kind.EQUIPMENT ? give(role, id, value) : [];
	if (item) role.sendAll(added(item));
	else role.gain(prize);
	return { cost_type, item_id: item?.id ?? id, value };
}
