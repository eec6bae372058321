import { clock } from "#engine/clock";
import { Protocol } from "#network/protocol/ProtocolBase";
import rules from "../../content/activities/PUSH_GIFT.json";
import { Feature } from "../Feature";
import { reply } from "../Reply";

/** Gifts that are cheaper for some hours, offered when a role reaches a level. */
export const pushGifts = new Feature("push gifts", {
	/** When each gift was offered first, by its id. */
	fresh: () => ({ offers: {} as Record<number, number> }),
});

pushGifts.on(Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO, (role) => {
	const { offers } = pushGifts.of(role);
	for (const { giftId, limitLevel } of rules.text.level)
		if (role.level >= limitLevel) offers[giftId] ??= clock.serverUTCTime;
	return reply(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, {
		pushGift: Object.entries(offers).map(([id, startTime]) => ({
			id: Number(id),
			startTime,
			count: 0,
		})),
	});
});
