/*
 * Keeps the state of a country donation event: points, country totals, claimed boxes, shop
 * purchases and the ranking. Server records come in through the handlers set up in the
 * constructor, which store them first and then, in most cases, emit an event for listeners to read
 * the new state. The activity's rules arrive separately through `loadItemDatas`; the getters join
 * them with that state on each read, so rules and records may come in either order. Totals and
 * times are both looked up by `curActivityIdx`, which the info record sets.
 */
import type { ActivityRules } from "#cache/activity/ActivityTexts";
import { listedRewards, toastRewards } from "#cache/activity/rewards";
import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { type ActivityReward, Goods } from "#utils/Goods";
import { WAIT } from "#utils/refusal";
import { showReward } from "#utils/rewardNotice";

type Totals = ReceivedRecord<
	typeof P.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK
>;
type Time = ReceivedRecord<
	typeof P.S_2_C_SACRIFICE_HEAVEN_TIME_LIST
>["timeInfos"][number];
type Giver = ReceivedRecord<
	typeof P.S_2_C_SACRIFICE_HEAVEN_SUB_RANK
>["rankInfos"][number];

/** Goods that can be donated: each lot of `num` is worth `point`. */
export interface DonateRecord {
	readonly resourceType: number;
	readonly value: number;
	readonly num: number;
	readonly point: number;
}

export interface ShopRow {
	readonly shopId: number;
	/** The price, in points. */
	readonly donate: number;
	readonly limitNum: number;
	readonly buyNum: number;
	readonly itemInfo: CostInfoData;
}

/**
 * Each part may be absent; the getters then give an empty list, as they do before any rules are
 * loaded.
 */
interface SacrificeRules {
	readonly donate?: readonly DonateRecord[];
	readonly nation?: readonly {
		readonly donate: number;
		readonly rewards: readonly ActivityReward[];
	}[];
	readonly shop?: readonly (Pick<ShopRow, "shopId" | "donate" | "limitNum"> & {
		readonly reward: ActivityReward;
	})[];
	readonly rank?: readonly (readonly ActivityReward[])[];
}

/** The sacrifice to heaven. */
export class Sacrifice extends Cache {
	/** The running sacrifice; 0 when there is none. */
	curActivityIdx = 0;
	/** Points to spend, and all that the role has earned in this sacrifice. */
	sacrificeNum = 0;
	sacrificeAddNum = 0;
	/**
	 * Keyed by activity index, so totals of an earlier sacrifice stay beside those of the running
	 * one.
	 */
	readonly countryRankMap = new Map<number, Totals>();
	/** Thresholds of the country boxes claimed. */
	hasGetBoxDonateMap = new Set<number>();
	/** Missing until the server has told of it. */
	ranking?: { selfRank: number; selfValue: number; givers: Giver[] };
	private rules: SacrificeRules = {};
	/** Missing while those of the running sacrifice are on their way. */
	times?: readonly Time[];
	/**
	 * Shop id to the count bought so far. An id that is absent counts as 0.
	 */
	private bought = new Map<number, number>();
	readonly load = () => send(P.C_2_S_SACRIFICE_HEAVEN_INFO, {});

	constructor() {
		super("Sacrifice");
		this.on(P.S_2_C_SACRIFICE_HEAVEN_INFO, (info) => {
			const isNew = this.curActivityIdx !== info.activityIdenx;
			this.curActivityIdx = info.activityIdenx;
			// This must follow the assignment above, since `loadRanking` sends the stored index.
			// With index 0 it sends nothing.
			if (isNew) this.loadRanking();
			this.sacrificeNum = info.sacrificeNum;
			this.sacrificeAddNum = info.sacrificeAddNum;
			this.hasGetBoxDonateMap = new Set(info.box);
			this.bought = new Map(
				info.shopInfos.map((row) => [row.shopIndex, row.buyNum]),
			);
			// The list is asked for only when it lacks this sacrifice. Clearing it makes `refusal`
			// answer WAIT instead of judging by a list without the right entry.
			if (!this.getTimeDataById(info.activityIdenx)) {
				this.times = undefined;
				send(P.C_2_S_SACRIFICE_HEAVEN_TIME_LIST, {});
			}
			// The info record carries the country totals too. Storing them comes last because it
			// emits the event, and listeners should find all fields above up to date.
			this.takeTotals(info);
		});
		this.on(P.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK, (totals) =>
			this.takeTotals(totals),
		);
		this.on(P.S_2_C_SACRIFICE_HEAVEN_TIME_LIST, ({ timeInfos }) => {
			this.times = timeInfos;
			events.emit(EventEnum.SACRIFICE_HEAVEN_TIME_LIST);
		});
		this.on(P.S_2_C_SACRIFICE_HEAVEN_DONATE, (record) => {
			this.sacrificeNum = record.sacrificeNum;
			this.sacrificeAddNum = record.sacrificeAddNum;
			events.emit(EventEnum.SACRIFICE_HEAVEN_DONATE);
		});
		this.on(P.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX, ({ box }) => {
			this.hasGetBoxDonateMap.add(box);
			// The answer names the box only by its threshold, so the rewards are looked up in the
			// rules.
			toastRewards(
				this.nationItemDatas.find(({ donate }) => donate === box)?.rewards ??
					[],
			);
			events.emit(EventEnum.SACRIFICE_GET_REWARD_BOX);
		});
		this.on(
			P.S_2_C_SACRIFICE_HEAVEN_BUY,
			({ shopIndex, buyNum, sacrificeNum }) => {
				// Read before `bought` changes: the row still holds the old count, while the
				// answer brings the new total. With 5 goods a lot and a count going from 2 to 4,
				// the notice shows 5 * (4 - 2) = 10.
				const row = this.shopRows.find(({ shopId }) => shopId === shopIndex);
				if (row)
					showReward(
						row.itemInfo.type,
						row.itemInfo.ident,
						row.itemInfo.num * (buyNum - row.buyNum),
					);
				this.bought.set(shopIndex, buyNum);
				this.sacrificeNum = sacrificeNum;
				events.emit(EventEnum.SACRIFICE_EXCHANGE_ITEM);
			},
		);
		this.on(P.S_2_C_SACRIFICE_HEAVEN_RANK, ({ selfRank, selfValue }) => {
			// Starts an empty list, which the following records fill piece by piece. Pieces that
			// come before any ranking are dropped, and listeners hear of it only at the end
			// record.
			this.ranking = { selfRank, selfValue, givers: [] };
		});
		this.on(P.S_2_C_SACRIFICE_HEAVEN_SUB_RANK, ({ rankInfos }) => {
			this.ranking?.givers.push(...rankInfos);
		});
		this.on(P.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END, () =>
			events.emit(EventEnum.SACRIFICE_SELF_UPDATE),
		);
	}

	loadItemDatas(rules: ActivityRules): void {
		this.rules = rules;
	}

	get donateItemDatas(): readonly DonateRecord[] {
		return this.rules.donate ?? [];
	}

	/** The country's boxes, each with the total that opens it. */
	get nationItemDatas(): { donate: number; rewards: CostInfoData[] }[] {
		return (this.rules.nation ?? []).map(({ donate, rewards }) => ({
			donate,
			rewards: listedRewards(rewards),
		}));
	}

	get shopRows(): ShopRow[] {
		// Rows are built anew on each read, so a row that someone holds keeps its old `buyNum`
		// after a purchase.
		return (this.rules.shop ?? []).map(({ reward, ...row }) => ({
			...row,
			buyNum: this.bought.get(row.shopId) ?? 0,
			itemInfo: Goods.getActivityCostData(reward),
		}));
	}

	/** By rank, the first one first. */
	get rankRewards(): CostInfoData[][] {
		return (this.rules.rank ?? []).map(listedRewards);
	}

	getTimeDataById(index: number): Time | undefined {
		return this.times?.find(({ activityIdenx }) => activityIdenx === index);
	}

	/** Donations end a day before the sacrifice does; 0 while that isn't known. */
	get donationEnd(): number {
		const time = this.getTimeDataById(this.curActivityIdx);
		return time ? time.endTime - CommonConfig.DAY : 0;
	}

	/** Why nobody can donate now. */
	get refusal(): string | undefined {
		// No list means the end is unknown. With a list that lacks the running sacrifice,
		// `donationEnd` is 0, which lies before the server time and so counts as over.
		if (!this.times) return WAIT;
		return this.donationEnd < clock.serverUTCTime
			? lang("colorful.activity.82")
			: undefined;
	}

	/** A country's total in the running sacrifice. */
	totalOf(country: number): number {
		const totals = this.countryRankMap.get(this.curActivityIdx);
		// A country other than these three, or totals that haven't come yet, gives 0.
		const byCountry: Record<number, number | undefined> = {
			[COUNTRY_TYPE.SHU]: totals?.pointShu,
			[COUNTRY_TYPE.WU]: totals?.pointWu,
			[COUNTRY_TYPE.WEI]: totals?.pointWei,
		};
		return byCountry[country] ?? 0;
	}

	/** Asks for the totals and the ranking of the running sacrifice. */
	loadRanking(): void {
		if (this.curActivityIdx)
			send(P.C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK, {
				activityIdenx: this.curActivityIdx,
			});
	}

	private takeTotals(totals: Totals): void {
		this.countryRankMap.set(totals.activityIdenx, totals);
		events.emit(EventEnum.SACRIFICE_HEAVEN_INFO);
	}
}
