/*
 * Keeps the gifts that the player can buy for a limited time, by joining two sources: the
 * activity's rules, which describe the gifts, and the server's offers, which tell when each began
 * and how often it was bought. Every record of offers rebuilds both maps and is announced by an
 * event. A purchase shows its rewards and asks for the offers again, which leads back to the same
 * rebuilding.
 */
import { listedRewards } from "#cache/activity/rewards";
import type { Listen } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Offers = ReceivedRecord<
	typeof P.S_2_C_ACTIVITY_PUSH_GIFT_INFO
>["pushGift"];
type Gain = ReceivedRecord<typeof P.S_2_C_ACTIVITY_PUSH_GIFT_GAIN>;

/** A gift that is cheaper for some hours. */
export interface PushGiftData {
	readonly giftId: number;
	/** What purchases call it. */
	readonly name?: string;
	readonly price: number;
	/** Percentage of the usual price. */
	readonly discount: number;
	readonly limitLevel: number;
	/** Part of the name of its title's picture. */
	readonly lvImageKey?: string;
	readonly rewards: readonly (readonly [
		kind: number,
		id: number,
		num: number,
	])[];
	/** Hours that the offer lasts; once it is made, the server time at which it ends. */
	readonly time: number;
	readonly buyCount: number;
	readonly hasBuyCount?: number;
}

type Gifts = Map<PUSH_GIFT_TYPE, readonly PushGiftData[]>;

/** Gifts offered for a level reached, or for a rule met. */
export class PushGifts {
	/**
	 * Gifts still to be had, soonest end first. Events hand out this very map, and it is changed
	 * in place; after end it has no keys at all. A gift whose time runs out stays until the next
	 * offers arrive.
	 */
	readonly current: Gifts = new Map();
	/**
	 * Every gift of the rules, in their order, whether offered or not.
	 */
	readonly all: Gifts = new Map();

	watch(on: Listen): void {
		on(P.S_2_C_ACTIVITY_PUSH_GIFT_INFO, ({ pushGift }) =>
			this.takeOffers(pushGift),
		);
		on(P.S_2_C_ACTIVITY_PUSH_GIFT_GAIN, (record) => this.takeGain(record));
	}

	/** The operator has closed the activity, whatever time the gifts had left. */
	end(): void {
		this.current.clear();
		events.emit(EventEnum.PUSH_GIFT_INFO, this.current);
	}

	private takeOffers(offers: Offers): void {
		const rules = app.role.activity.getActivityInfo(ACTIVITY_TYPE.PUSH_GIFT);
		// Offers that arrive before the rules are dropped without an event, as there is nothing to
		// match them with.
		if (!rules) return;
		this.sort(PUSH_GIFT_TYPE.LEVEL, rules.level as PushGiftData[], offers);
		this.sort(PUSH_GIFT_TYPE.RULE, rules.ruler as PushGiftData[], offers);
		events.emit(EventEnum.PUSH_GIFT_INFO, this.current);
	}

	private takeGain(record: Gain): void {
		const { role } = app;
		// A zero or absent value leaves what the role already has.
		if (record.vipLv) role.vipLevel = record.vipLv;
		if (record.exp) role.payAllGold = record.exp;
		// Searched among all gifts, since the one just bought may no longer be in the current
		// list.
		const gift = [...this.all.values()]
			.flat()
			.find(({ giftId }) => giftId === record.id);
		if (gift)
			app.guide.postpone(() =>
				app.ui.show(
					V.COMMON_REWARD_UI,
					ViewShowType.NO_LOADING_PUSH,
					null,
					listedRewards(gift.rewards),
				),
			);
		events.emit(EventEnum.PUSH_GIFT_GAIN, record);
		events.emit(EventEnum.ACCOUNT_INFO_UPDATE);
		events.emit(EventEnum.NEW_RECHARGE_UPDATE);
		// Listeners to the events above still see the offers from before the purchase; the answer
		// to this brings the new count.
		send(P.C_2_S_ACTIVITY_PUSH_GIFT_INFO, {});
	}

	private sort(
		kind: PUSH_GIFT_TYPE,
		gifts: readonly PushGiftData[] = [],
		offers: Offers,
	): void {
		const offered = gifts.flatMap((gift) => {
			const offer = offers.find(({ id }) => id === gift.giftId);
			if (!offer) return [];
			// Turns a duration into an end: 2 hours from second 10,000 give 17,200. It goes into a
			// copy, so the gift of the rules keeps its hours.
			const time = offer.startTime + CommonConfig.HOUR * gift.time;
			return { ...gift, time, hasBuyCount: offer.count };
		});
		// A gift without an offer stays as the rules have it: its time is in hours and hasBuyCount
		// is missing.
		this.all.set(
			kind,
			gifts.map(
				(gift) => offered.find((o) => o.giftId === gift.giftId) ?? gift,
			),
		);
		// An offer still counts in the very second of its end. The filter makes a new list, so
		// sorting leaves the other map's order alone.
		this.current.set(
			kind,
			offered
				.filter(
					({ hasBuyCount, buyCount, time }) =>
						hasBuyCount < buyCount && time >= clock.serverUTCTime,
				)
				.sort((a, b) => a.time - b.time || a.limitLevel - b.limitLevel),
		);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.PUSH_GIFT_INFO]: PushGifts["current"];
		[EventEnum.PUSH_GIFT_GAIN]: Gain;
	}
}
