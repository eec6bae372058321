/*
 * Opens gifts to a role for a limited time and sells them while they last. Level gifts are looked
 * for on a timer and when the client asks; rule gifts follow from deeds or from running out of
 * orders. Both ways end in `offer`, which notes the start time and resets the purchases. A sale
 * then checks that time and the number bought.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import file from "../../../content/activities/PUSH_GIFT.json";
import { type Answer, reply } from "../../Reply";
import type { Role } from "../../Role";
import { character } from "../character";
import { ActivityFeature } from "./ActivityFeature";
import { listedGoods } from "./rewards";

const { HOUR } = CommonConfig;
/**
 * A new level or a lack of orders is noticed within this time.
 */
const CHECK_SECONDS = 5;

const { level: LEVEL_GIFTS, ruler: RULE_GIFTS } = file.text;
/**
 * The two lists share most fields, but not all: a name has to be tested for before use.
 */
type Gift = (typeof LEVEL_GIFTS | typeof RULE_GIFTS)[number];

/** Gifts that are cheaper for some hours: once when a role reaches a level, and whenever it meets a rule. */
export const pushGifts = new ActivityFeature(ACTIVITY_TYPE.PUSH_GIFT, {
	fresh: () => ({
		/** When each gift was offered, by its id. */
		offers: {} as Record<number, number>,
		/** How often each was bought. */
		bought: {} as Record<number, number>,
	}),
});

pushGifts.on(
	P.C_2_S_ACTIVITY_PUSH_GIFT_INFO,
	(role) => offerLevelGifts(role) ?? offersOf(role),
);

pushGifts.every(CHECK_SECONDS, (game) => {
	for (const role of game.players) {
		if (!pushGifts.runsFor(role)) continue;
		role.sendAll(offerLevelGifts(role));
		// This runs on every tick while the role has no orders; `offerRuleGift` skips gifts still
		// on offer, so their time is not restarted.
		if (!role.amount(Kind.ORDERS)) role.sendAll(offerRuleGift(role, "orders"));
	}
});

pushGifts.onDeed("gain insight", (role) => offerRuleGift(role, "insight"));
pushGifts.onDeed("lose in the tower", (role) => offerRuleGift(role, "tower"));

pushGifts.sell((role, id) => {
	const { bought } = pushGifts.of(role);
	const gift = [...LEVEL_GIFTS, ...RULE_GIFTS].find(
		({ giftId }) => giftId === id,
	);
	const count = bought[id] ?? 0;
	if (!gift || !isOnOffer(role, gift) || count >= gift.buyCount)
		return undefined;
	return {
		name: "name" in gift ? gift.name : `${gift.limitLevel}级特惠礼包`,
		price: gift.price,
		// Nothing is counted or given until this is called.
		handOut() {
			bought[id] = count + 1;
			role.gain(...listedGoods(gift.rewards, role));
			return reply(P.S_2_C_ACTIVITY_PUSH_GIFT_GAIN, {
				id,
				vipLv: role.saved.vip,
				exp: character.of(role).paid,
			});
		},
	};
});

function isOnOffer(role: Role, { giftId, time }: Gift): boolean {
	const since = pushGifts.of(role).offers[giftId];
	// A gift never offered has no start time and is refused. The last second still counts.
	return since !== undefined && clock.serverUTCTime <= since + time * HOUR;
}

function offerLevelGifts(role: Role): Answer {
	const { offers } = pushGifts.of(role);
	return offer(
		role,
		LEVEL_GIFTS.filter(({ giftId }) => !offers[giftId]),
	);
}

function offerRuleGift(role: Role, rule: string): Answer {
	return offer(
		role,
		RULE_GIFTS.filter((gift) => gift.rule === rule && !isOnOffer(role, gift)),
	);
}

/** Opens the gifts whose level the role has reached. Returns the offers if there is a new one. */
function offer(role: Role, gifts: readonly Gift[]): Answer {
	const { offers, bought } = pushGifts.of(role);
	const reached = gifts.filter(({ limitLevel }) => limitLevel <= role.level);
	for (const { giftId } of reached) {
		offers[giftId] = clock.serverUTCTime;
		// A reopened gift can be bought up to its full `buyCount` again.
		delete bought[giftId];
	}
	return reached.length ? offersOf(role) : undefined;
}

function offersOf(role: Role) {
	const { offers, bought } = pushGifts.of(role);
	// Expired offers are listed too, with the time at which they started.
	return reply(P.S_2_C_ACTIVITY_PUSH_GIFT_INFO, {
		pushGift: Object.entries(offers).map(([id, startTime]) => ({
			id: Number(id),
			startTime,
			count: bought[Number(id)] ?? 0,
		})),
	});
}
