import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { TEN } from "#rules/drawRules";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { describeDrawn, showGain } from "#utils/rewardNotice";
import { isOpen, warn } from "#utils/ui";

type Draw = ReceivedRecord<typeof P.S_2_C_APPOINT_ITEM>;
type Weapons = ReceivedRecord<typeof P.S_2_C_APPOINT_EXWEAPON>;

type DrawnReward = Draw["items"][number];

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;

/** The draws in their three tiers: silver, gold and final. */
export class Appoint extends Cache {
	/** Draws of each tier that count against its free ones. */
	buyNum = 0;
	buyNum2 = 0;
	buyNum3 = 0;
	/** Luck of the final and of the gold tier, out of 100. */
	luckValue = 0;
	goldLuckValue = 0;
	/** Final draws that count against their cap. */
	appointTimes = 0;
	/** Gold ten-draws made; the price of the next one goes by it. */
	tenGoldTimes = 0;
	/** The wishes: a choice from 0 to 2 for silver and gold, a weapon's family (0 for none) for the final tier. */
	wishReward = 0;
	goldWishReward = 0;
	familyKey = 0;
	/** Rewards of the last draw. */
	items: readonly DrawnReward[] = [];
	/** Exclusive weapons that were drawn, oldest first. */
	readonly weaponLogs: Weapons["appointExWeapons"][number][] = [];

	/** The server has told the counts, on which every price depends. */
	isKnown = false;

	constructor() {
		super("Appiont");
		this.on(P.S_2_C_APPOINT_ITEM, (record) => {
			this.items = record.items;
			if (record.items.length) this.takeCounts(record);
			else {
				// Not every refusal names the counts.
				tellRefusal();
				send(P.C_2_S_LOAD_APPOINT_INFO, {});
			}
			const request = answeredRequest(P.C_2_S_APPOINT_ITEM);
			events.emit(EventEnum.ON_APPIONT_ITEM, request);
			// The window of ten draws reveals them one by one.
			if (isOpen(V.APPOINT_TEN)) return;
			for (const reward of record.items.map(describeDrawn)) showGain(reward);
		});
		this.on(P.S_2_C_LOAD_APPOINT_INFO, (record) => {
			this.takeCounts(record);
			this.familyKey = record.general_id;
			this.wishReward = record.wishReward;
			this.goldWishReward = record.goldenWishReward;
			events.emit(EventEnum.ON_APPIONT_INFO);
		});
		this.on(P.S_2_C_APPOINT_EXWEAPON, (record) => {
			this.weaponLogs.push(...record.appointExWeapons);
			events.emit(EventEnum.ON_APPIONT_EXWEAPON, record);
		});
		this.on(P.S_2_C_APPOINT_EXWEAPON_GENERAL, ({ costType, value }) => {
			if (costType === BT_SILVER) this.wishReward = value;
			else if (costType === BT_GOLD) this.goldWishReward = value;
			else if (costType === BT_FINAL) this.familyKey = value;
			events.emit(EventEnum.ON_APPIONT_EXWEAPON_GENERAL_CHANGE);
		});
	}

	/** Each pays for one final draw. */
	get tokens(): number {
		return app.role.resourcesInfo?.appointToken ?? 0;
	}

	get goldTenCost(): number {
		return app.staticData.appoint.getGoldTenCost(this.tenGoldTimes);
	}

	/** Asks for one draw or for ten. */
	appointItemReq(cost_type: AppointType, is_auto: 0 | 1): void {
		send(P.C_2_S_APPOINT_ITEM, { cost_type, is_auto });
	}

	appointRewardTypeReq(costType: AppointType, value: number): void {
		send(P.C_2_S_EXCLUSIVE_WEAPON_APPOINT, { costType, value });
	}

	/** Below 0 when the server counts more draws than are free. */
	leftFreeNum(tier: AppointType): number {
		const made = {
			[BT_SILVER]: this.buyNum,
			[BT_GOLD]: this.buyNum2,
			[BT_FINAL]: this.buyNum3,
		};
		return app.staticData.appoint.getFreeNum(tier) - made[tier];
	}

	/** Warns when not. */
	canTenAppoint(tier: AppointType): boolean {
		const refusal = this.tenRefusal(tier);
		if (refusal) warn(lang(refusal));
		return !refusal;
	}

	private tenRefusal(tier: AppointType): string | null {
		const { money, gold } = app.role;
		if (tier === BT_SILVER)
			return money < CommonConfig.SILVER_APPOINT_TEN_COST
				? "dialog.appoint.error1"
				: null;
		if (tier === BT_GOLD)
			return gold < this.goldTenCost ? "dialog.appoint.error2" : null;
		if (this.tokens >= TEN) return null;
		if (gold < CommonConfig.FINAL_APPOINT_TEN_COST)
			return "dialog.appoint.error2";
		return this.appointTimes + TEN > CommonConfig.FINAL_APPOINT_MAX_NUM
			? "skill.upgrade.text22"
			: null;
	}

	private takeCounts(record: Omit<Draw, "items" | "items_count">): void {
		this.isKnown = true;
		this.buyNum = record.buy_num;
		this.buyNum2 = record.buy_num2;
		this.buyNum3 = record.buy_num3;
		this.luckValue = record.luck_value;
		this.goldLuckValue = record.goldenLuckValue;
		this.tenGoldTimes = record.tenGoldenTimes;
		this.appointTimes = record.appoint_times;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The request that was answered, if one was under way. */
		[EventEnum.ON_APPIONT_ITEM]: { readonly cost_type: number } | undefined;
		[EventEnum.ON_APPIONT_EXWEAPON]: Weapons;
	}
}
