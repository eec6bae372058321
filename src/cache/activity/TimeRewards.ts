import type { ActivityRules } from "#cache/activity/ActivityTexts";
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import {
	REWARD_DIALOG_TYPE as Reward,
	SEVEN_LOGIN_REWARD,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { LAST_ONLINE, offlineAmount } from "#rules/timeRewardRules";
import { lang } from "#static_data/lang";
import type { Cost } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsIcon } from "#utils/goodsText";

type Index = ReceivedRecord<typeof P.S_2_C_ONLINE_REWARD_INDEX>;
type Confirmation = ReceivedRecord<typeof P.S_2_C_ONLINE_REWARD_OK>;
type Day = ReceivedRecord<
	typeof P.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO
>["dayData"][number];

/** Rewards for time: for staying, for having been away, for coming back day after day. */
export abstract class TimeRewards extends Cache {
	onceRewardId = 0;
	/** Days on which the role has logged in, and rewards that it has taken for them. */
	loginDay = 0;
	getDayNum = 0;
	private readonly indexes = new Map<number, Index>();
	private loginDays: Day[] = [];

	constructor(name: string) {
		super(name);
		this.on(P.S_2_C_ONLINE_REWARD_INDEX, (index) => this.takeIndex(index));
		this.on(P.S_2_C_ONLINE_REWARD_OK, (record) => this.confirm(record));
		this.on(P.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, ({ loginDay, count }) => {
			this.loginDay = loginDay;
			this.getDayNum = count;
			events.emit(EventEnum.SEVEN_DAY_UPDATE);
		});
		this.on(P.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, ({ dayData }) => {
			this.SevenDayLoginDays = dayData;
		});
		// What still waits is told again; it may have been paid when the connection was lost.
		this.listen(EventEnum.RELOGIN_SUCCESS, () => this.forgetOffline());
	}

	/** The days of the week of log-ins. */
	get SevenDayLoginDays(): readonly Day[] {
		return this.loginDays;
	}

	set SevenDayLoginDays(days: Day[]) {
		this.loginDays = days;
		events.emit(EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE);
	}

	/** The reward of that kind, a `REWARD_DIALOG_TYPE`, that comes next. */
	getOnlineRewardIndexData(kind: number): Index | undefined {
		return this.indexes.get(kind);
	}

	delOnlineRewardIndexData(kind: number): void {
		this.indexes.delete(kind);
	}

	/** The player has stayed as long as the next reward asks for. */
	endOnlineWait(): void {
		const index = this.indexes.get(Reward.ONLINE);
		if (index) index.leaveTime = 0;
	}

	checkShowOnceReward(): boolean {
		return (
			this.indexes.has(Reward.ONCE) &&
			this.getDayNum <= sevenDays().length &&
			this.loginDay >= this.getDayNum
		);
	}

	/** Rewards taken of the week of log-ins. */
	protected get takenDays(): number {
		return this.loginDays.filter(({ stat }) => stat === SEVEN_LOGIN_REWARD.GOT)
			.length;
	}

	/** The first recharge and its greater sister have another state now. */
	protected abstract takeFirstPay(confirmation: Confirmation): void;

	/** The reward of a day of the week of log-ins was drawn. */
	protected takeLoginDay(day: number, rules: ActivityRules): void {
		for (const [place, entry] of this.loginDays.entries()) {
			if (entry.day !== day) continue;
			entry.stat = SEVEN_LOGIN_REWARD.GOT;
			const reward = loginDayReward(rules, place);
			if (reward) showReward(reward);
		}
		events.emit(EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE);
	}

	private takeIndex(index: Index): void {
		this.indexes.set(index.rewardType, index);
		if (index.rewardType === Reward.ONCE) {
			this.onceRewardId = index.ident;
			send(P.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO, {});
		} else if (index.rewardType === Reward.ONLINE)
			events.emit(EventEnum.MENU_BTN_ONLINE_REWARD);
		else if (index.rewardType === Reward.OFFLINE)
			events.emit(EventEnum.MENU_BTN_OFFLINE_REWARD);
	}

	private confirm(confirmation: Confirmation): void {
		const { rewardType, ident } = confirmation;
		if (rewardType === Reward.ONCE) this.takeOnce(ident);
		else if (rewardType === Reward.ONLINE) this.takeOnline(ident);
		else if (rewardType === Reward.OFFLINE) this.takeOffline(ident);
		else if (rewardType === Reward.FIRSTPAY || rewardType === Reward.SUPER_GIFT)
			this.takeFirstPay(confirmation);
	}

	private takeOnce(ident: number): void {
		if (this.onceRewardId <= ident) {
			const day = sevenDays().find((row) => row.ident === ident);
			if (!day) return;
			showRewards(day.Reward);
			if (this.getDayNum < sevenDays().length)
				send(P.C_2_S_ONLINE_REWARD_BETA_INDEX, {});
			// Until the next days are known, a second tap would ask for the same one.
			this.getDayNum = ident;
			events.emit(EventEnum.SEVEN_DAY_UPDATE);
		}
		this.onceRewardId = ident;
	}

	private takeOnline(ident: number): void {
		const row = app.staticData.onlineRewardJson.getOnlineInfoById(ident);
		if (!row) return;
		showRewards(row.Reward);
		this.delOnlineRewardIndexData(Reward.ONLINE);
		if (ident < LAST_ONLINE) send(P.C_2_S_ONLINE_REWARD_INDEX, {});
	}

	private takeOffline(ident: number): void {
		const { onlineRewardJson } = app.staticData;
		const goods = onlineRewardJson.getOfflineRewardsById(ident);
		const index = this.indexes.get(Reward.OFFLINE);
		if (!goods || !index) return;
		showRewards(goods, ({ value }) =>
			offlineAmount(value, index.leaveTime, app.role.level),
		);
		this.forgetOffline();
	}

	private forgetOffline(): void {
		this.delOnlineRewardIndexData(Reward.OFFLINE);
		events.emit(EventEnum.MENU_BTN_OFFLINE_REWARD);
	}
}

const sevenDays = () =>
	Object.values(app.staticData.onlineRewardJson.getAllSevenDayData());

/** What the week of log-ins gives for the day at that place in its list. The rules tell kind, id and amount in this order, under any names. */
export function loginDayReward(
	rules: ActivityRules,
	place: number,
): CostInfoData | undefined {
	const [kind, id = 0, num = 0] = Object.values<number>({
		...(rules[place] as object),
	});
	return kind ? Goods.getActivityCostData([kind, id, num]) : undefined;
}

/** Tells the player what he has got, as much of it as its description says if nothing else is known. */
function showRewards(
	rewards: readonly Cost[],
	amount?: (goods: Cost) => number,
): void {
	for (const goods of rewards) {
		const info = Goods.getCostInfo(goods.costType, goods.value);
		showReward(info, amount?.(goods));
	}
}

function showReward(info: CostInfoData, num = info.num): void {
	app.ui.showHyperText(
		[
			lang("battleFlagHouse.text6"),
			goodsIcon(info),
			{ text: info.name, color: info.color },
			`*${num}`,
		],
		undefined,
		"",
	);
}
