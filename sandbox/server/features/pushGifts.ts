/*
 * Offers gifts by role level for a limited time and sells them for real money. The info request
 * stamps the time at which a gift was first offered, and the seller refuses gifts without a stamp,
 * so an offer has to be listed before it can be bought.
 */
import { clock } from "#engine/clock";
import { Protocol } from "#network/protocol/ProtocolBase";
import rules from "../../content/activities/PUSH_GIFT.json";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";

const HOUR = 3600;

/** Gifts that are cheaper for some hours, offered when a role reaches a level. */
export const pushGifts = new Feature("push gifts", {
	fresh: () => ({
		/** When each gift was offered first, by its id. */
		offers: {} as Record<number, number>,
		/** How often each was bought. */
		bought: {} as Record<number, number>,
	}),
});

pushGifts.on(Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO, (role) => {
	const { offers } = pushGifts.of(role);
	// A stamp that exists is kept, so asking again doesn't prolong the offer.
	for (const { giftId, limitLevel } of rules.text.level)
		if (role.level >= limitLevel) offers[giftId] ??= clock.serverUTCTime;
	return offersOf(role);
});

pushGifts.sell((role, id) => {
	const { offers, bought } = pushGifts.of(role);
	const gift = rules.text.level.find(({ giftId }) => giftId === id);
	const [since, count = 0] = [offers[id], bought[id]];
	if (!gift || since === undefined || count >= gift.buyCount) return undefined;
	// A gift with time 2 is sold until 7200 seconds after its stamp, that second included.
	if (clock.serverUTCTime > since + gift.time * HOUR) return undefined;
	return {
		name: `${gift.limitLevel}级特惠礼包`,
		price: gift.price,
		// The first id is that of the gift; inside the loop the same name means the goods. The
		// count dates from when the ware was made, so each purchase needs a fresh ware.
		handOut() {
			bought[id] = count + 1;
			for (const [type = 0, id, num = 0] of gift.rewards)
				role.gain({ type, id, num });
			return offersOf(role);
		},
	};
});

function offersOf(role: Role) {
	const { offers, bought } = pushGifts.of(role);
	return reply(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, {
		pushGift: Object.entries(offers).map(([id, startTime]) => ({
			id: Number(id),
			startTime,
			count: bought[Number(id)] ?? 0,
		})),
	});
}
