/*
 * Sells packs that are limited both for a role and for the whole server. The server's total adds
 * what all roles bought to an estimate of what sample people bought, which is worked out from the
 * time and stored nowhere. A purchase sends the new total to the players, and a timer does so when
 * the estimate alone has grown.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Dice } from "#sandbox/Dice";
import { text as packs } from "../../../content/activities/REBATE_SHOP.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "./ActivityFeature";
import { listedGoods } from "./rewards";

const CHECK_SECONDS = 60;
/** Of what the sample people buy in a round, this part goes in its first moment. */
const RUSH = 0.3;

/** Packs at a discount, limited for each player and for the whole server. */
export const market = new ActivityFeature(ACTIVITY_TYPE.REBATE_SHOP, {
	// One counter for each pack, in the order of the file; the position serves as the pack's id.
	fresh: () => ({ bought: packs.map(() => 0) }),
});

market.on(P.C_2_S_DISCOUNT_SHOP_INFO, (role) => [
	reply(P.S_2_C_DISCOUNT_SHOP_INFO, {
		gift: market.of(role).bought.map((buyNum, id) => ({ id, buyNum })),
	}),
	reply(P.S_2_C_DISCOUNT_SHOP_GIFT_BUY_NUM, {
		gift: packs.map((_, id) => ({ id, buyNum: sold(role, id) })),
	}),
]);

market.on(P.C_2_S_DISCOUNT_SHOP_GIFT_BUY, (role, { index }) => {
	const { bought } = market.of(role);
	const pack = packs[index];
	const buyNum = (bought[index] ?? 0) + 1;
	// Gold is taken last, once every limit has passed. A `limitNum` of 0 means no limit for the
	// role, but the server's count still holds.
	const isSold =
		pack &&
		role.level >= pack.level &&
		role.saved.vip >= pack.viplevel &&
		(!pack.limitNum || buyNum <= pack.limitNum) &&
		sold(role, index) < pack.count &&
		role.payGold(pack.price);
	if (!isSold) return undefined;
	bought[index] = buyNum;
	// Each reward is a text of numbers: "1x2x3" becomes [1, 2, 3].
	const rewards = pack.reward.map((goods) => goods.split("x").map(Number));
	role.gain(...listedGoods(rewards, role));
	role.send(P.S_2_C_DISCOUNT_SHOP_GIFT_BUY, { index, buyNum });
	for (const player of role.game.players) sendTotal(player, index);
	return undefined;
});

market.every(CHECK_SECONDS, (game) => {
	// Comparing with the estimate one interval earlier shows growth without storing the last
	// number sent.
	const before = clock.serverUTCTime - CHECK_SECONDS;
	for (const role of game.players)
		for (const index of packs.keys())
			if (soldToRivals(role, index) > soldToRivals(role, index, before))
				sendTotal(role, index);
});

function sendTotal(role: Role, index: number): void {
	if (market.runsFor(role))
		role.send(P.S_2_C_DISCOUNT_SHOP_GIFT_BUY_TOTAL_NUM, {
			index,
			buyTotalNum: sold(role, index),
		});
}

function sold(role: Role, index: number): number {
	const total = role.game.allRoles.reduce(
		(sum, buyer) => sum + (market.of(buyer).bought[index] ?? 0),
		soldToRivals(role, index),
	);
	// Purchases and the estimate together can exceed the stock, so the total is capped.
	return Math.min(total, packs[index]?.count ?? 0);
}

function soldToRivals(role: Role, index: number, time = clock.serverUTCTime) {
	const round = market.roundOf(role);
	if (!round) return 0;
	const { startTime, endTime } = round;
	// Seeded by round and pack, because the share has to be the same at each call for the total to
	// grow steadily. With 100 packs and a share of 0.5, 15 are gone at the start, 32 halfway and
	// 50 at the end.
	const share = new Dice(`market ${startTime} ${index}`).between(0.4, 0.8);
	const passed = (time - startTime) / (endTime - startTime);
	const count = packs[index]?.count ?? 0;
	return Math.floor(count * share * (RUSH + (1 - RUSH) * passed));
}
