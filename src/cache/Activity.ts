import {
	type ActivityRules,
	ActivityTexts,
} from "#cache/activity/ActivityTexts";
import { closeEnded } from "#cache/activity/endedActivities";
import { Exchanges } from "#cache/activity/exchanges";
import {
	type GeneralGoals,
	onGoals,
	type RechargeGoals,
} from "#cache/activity/goals";
import { onLanternNews } from "#cache/activity/lanternNews";
import {
	type LoginRewardDatas,
	loginRewardAt,
	readLoginReward,
} from "#cache/activity/loginReward";
import { type MatrixDraw, toastDrawn } from "#cache/activity/matrixRules";
import { PushGifts } from "#cache/activity/PushGifts";
import { RedBags } from "#cache/activity/RedBags";
import { bookRechargeDay, onRechargeRewards } from "#cache/activity/recharges";
import { SevenStarBox } from "#cache/activity/SevenStarBox";
import { TimeRewards } from "#cache/activity/TimeRewards";
import {
	COLOURFUL,
	COMMON,
	FIRST_LEVEL,
	PAID,
} from "#cache/activity/visibility";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	FESTIVAL_STAT_ENUM,
	MATRIX_STATE,
	PAY_ACTIVITY_STAT_ENUM,
} from "#core/enum/ActivityEnum";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	ACTIVITY_TYPE,
	RechargeGiftEnum as Gift,
	HYPER_TEXT_TYPE,
	type RED_BAG_STATUS_TYPE,
	REWARD_DIALOG_TYPE as Reward,
} from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsIcon } from "#utils/goodsText";
import { toast } from "#utils/ui";

type Info = ReceivedRecord<typeof P.S_2_C_ACTIVITY_INFO>;
type Status = ReceivedRecord<typeof P.S_2_C_ACTIVITY_STATUS_INFO>;
type Decompose = ReceivedRecord<typeof P.S_2_C_REBUILD_GENERAL_INFO>;

/** Whether an activity runs, and for how long; those without times run until they are taken away. */
export interface ActivityDay {
	readonly activityType: number;
	readonly activityName: string;
	/** -1 when it is closed; some activities tell more by it. Below 0 it has no rules. */
	value?: number;
	readonly startTime?: number;
	readonly endTime?: number;
}

const CLOSED = -1;
const SECOND = 1000;
/** Seconds after which a timer looks again; much longer ones would ring at once. */
const LONGEST_WAIT = CommonConfig.DAY;

/** Every set of rules may name it; it is no reward. */
const LIMIT = "lvllimit";

/** Activities whose rules are kept for good, also when the activity ends. */
const KEPT: readonly number[] = [
	ACTIVITY_TYPE.SEVENSTAR_LOGIN,
	ACTIVITY_TYPE.LOGIN,
	ACTIVITY_TYPE.FIRST_CHARGE,
	ACTIVITY_TYPE.LATERN,
	ACTIVITY_TYPE.LINK,
	ACTIVITY_TYPE.PATFACE,
];

/** Events of their own by which activities tell that their rules have come. */
const NEWS = {
	[ACTIVITY_TYPE.SEVENSTAR_LOGIN]: EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE,
	[ACTIVITY_TYPE.LOGIN]: EventEnum.MENU_BTN_LOGIN_REWARD,
	[ACTIVITY_TYPE.PASSPORT]: EventEnum.PASSPORT,
	[ACTIVITY_TYPE.VIP_MANAGEMENT]: EventEnum.VIP_MANAGER,
	[ACTIVITY_TYPE.FIRST_CHARGE]: EventEnum.RECHARGE_GIFT_UPDATE,
	[ACTIVITY_TYPE.LINK]: EventEnum.ACTIVITY_LINK,
	[ACTIVITY_TYPE.PATFACE]: EventEnum.PAT_FACE,
} as const;

/** What is asked for once the rules of a running activity have come. */
const ASKED = {
	[ACTIVITY_TYPE.EIGHT_MATRIX]:
		P.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO,
	[ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT]: P.C_2_S_REBUILD_GENERAL_INFO,
} as const;

/** Activities whose rewards are counted by bits. */
const COUNTED: readonly number[] = [
	ACTIVITY_TYPE.MAIN_CITY_LEVEL,
	ACTIVITY_TYPE.LOGIN_REWARD,
];

/** In their status words, the bits of the drawn rewards begin here. */
const DRAWN_BITS = 8;

/** Channels that sell the kit. */
const KIT_CHANNELS: readonly string[] = [
	ChannelEnum.DOVI,
	ChannelEnum.DOVI_TEST_IOS,
	ChannelEnum.DOVI1344,
	ChannelEnum.DOVI1344Pre,
	ChannelEnum.SNORVEL_TAPTAP,
	ChannelEnum.SNORVEL_TOUTIAO,
	ChannelEnum.DOVITRY,
	ChannelEnum.PC,
];

/** The activities of the day, and how far the role has come in them. */
export class Activity extends TimeRewards {
	/** Colourful activities in the order of their window. */
	readonly openActivitys = [...COLOURFUL.keys()];
	readonly sevenStarBox: SevenStarBox;
	/** State of the gifts for the first recharge. */
	firstPayReward: Gift = Gift.UN_GIFT;
	payActivityState = false;
	festivalActivityState?: ReceivedRecord<typeof P.S_2_C_FESTIVAL_STAT>;
	/** What the server has told of these goals since the log-in; the window of the activities asks. */
	rechargeGoals: RechargeGoals | null = null;
	generalGoals: GeneralGoals | null = null;
	readonly exchanges: Exchanges;
	/** Engine time at which the player last asked for help with a lantern. */
	helpTime = 0;

	private readonly days = new Map<number, ActivityDay>();
	/** Any activity has been announced. */
	private isAnnounced = false;
	private nextChange?: Timer;
	private readonly texts = new ActivityTexts();
	private readonly details = new Map<number, ActivityRules>();
	private readonly statuses = new Map<number, Status>();
	/** Tasks that bring double rewards now. */
	private doubled: ReadonlySet<number> = new Set();
	private readonly redBags = new RedBags();
	private readonly pushGifts = new PushGifts();
	private eightMatrix?: ReceivedRecord<
		typeof P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO
	>;
	private decompose?: Decompose;

	constructor() {
		super("Activity");
		this.atEnd(() => this.nextChange?.cancel());
		this.atEnd(() => this.redBags.stop());
		this.atEnd(() => this.sevenStarBox.stopAuto());
		this.onActivities();
		this.onProgress();
		this.onRewards();
		onGoals(this.on);
		onLanternNews(this.on);
		onRechargeRewards(this.on);
		this.pushGifts.watch(this.on);
		this.sevenStarBox = new SevenStarBox(this.on, this);
		this.exchanges = new Exchanges(this.on);
	}

	// Records

	/** The activity's time and state; null when it was never announced. */
	getActivityDayInfo(type: number): ActivityDay | null {
		return this.days.get(type) ?? null;
	}

	delActivityDayInfo(type: number): void {
		this.days.delete(type);
	}

	/** The rules as they came, with the time in which they hold. */
	getActivityTotalData(type: number): Info | null {
		return this.texts.get(type);
	}

	/** The rules, made anew so that the caller may change them. */
	getActivityInfo<Rules = ActivityRules>(type: number): Rules | null {
		return this.texts.parse(type) as Rules | null;
	}

	getRechargeGift(): Info | null {
		return this.texts.get(ACTIVITY_TYPE.FIRST_CHARGE);
	}

	getInvestMoney(): Info | null {
		return this.texts.get(ACTIVITY_TYPE.INVEST_MONEY);
	}

	getLatern(): Info | null {
		return this.texts.get(ACTIVITY_TYPE.LATERN);
	}

	/** Rules that outlive their activity; empty when there are none. */
	getActivityDetailData(type: number): ActivityRules {
		return { ...this.details.get(type) };
	}

	delActivityDetailData(type: number): void {
		this.details.delete(type);
	}

	getActivityStatusInfo(type: number): Status | undefined {
		return this.statuses.get(type);
	}

	setActivityStatusInfo(type: number, status: Status): void {
		this.statuses.set(type, status);
	}

	/** Which rewards are taken, by their places from 0 on. */
	getActivityRewardStatus(type: number): boolean[] {
		const word = this.statuses.get(type)?.status_info ?? 0;
		return COUNTED.includes(type) ? bitsOf(word >>> DRAWN_BITS) : [];
	}

	getEightMatrixInfo() {
		return this.eightMatrix ?? null;
	}

	getActivityDecomposeData() {
		return this.decompose ?? null;
	}

	get seaFestLimitNum(): Exchanges["counts"] {
		return this.exchanges.counts;
	}

	/** Whether a kind of task brings double rewards now. */
	isBuiltInExit(taskType: number): boolean {
		return this.doubled.has(taskType);
	}

	/** What a task's reward is multiplied by. Built-in activities leave it as it is. */
	getBuildRewardValue(_taskType: number, value: number): number {
		return value;
	}

	getLoginRewardDatas(): LoginRewardDatas {
		return readLoginReward(this.getActivityDetailData(ACTIVITY_TYPE.LOGIN));
	}

	get redBagStatus(): RED_BAG_STATUS_TYPE {
		return this.redBags.status;
	}

	get curPushGiftMap(): PushGifts["current"] {
		return this.pushGifts.current;
	}

	get allPushGiftMap(): PushGifts["all"] {
		return this.pushGifts.all;
	}

	// What shows

	/** Whether the activity runs now, for roles that hear of activities. */
	checkActivityOpen(type: number): boolean {
		const day = this.days.get(type);
		if (!day || app.role.level < FIRST_LEVEL) return false;
		const { startTime = 0, endTime = Number.POSITIVE_INFINITY } = day;
		const now = clock.serverUTCTime;
		return startTime <= now && now <= endTime;
	}

	/** Whether the server has closed it. When its time is over, there may still be something to use up. */
	isOver(type: number): boolean {
		return this.days.get(type)?.value === CLOSED;
	}

	/** Whether it was announced, and not closed since. */
	isRunning(type: number): boolean {
		return this.days.has(type) && !this.isOver(type);
	}

	isActivityOpen(type: number): boolean {
		return this.isRunning(type) && this.texts.has(type);
	}

	/** Whether the role may see a colourful activity. */
	checkActivityIsShow(type: number): boolean {
		const level = COLOURFUL.get(type);
		if (level === undefined || app.role.level < level) return false;
		if (PAID.has(type) && !app.role.pay.getCanPay()) return false;
		return type !== ACTIVITY_TYPE.SUPPRESS || !this.isSuppressFinish;
	}

	checkShowColorfulBtn(): boolean {
		return this.openActivitys.some(
			(type) => this.isActivityOpen(type) && this.checkActivityIsShow(type),
		);
	}

	checkShowActivityBtn(): boolean {
		return COMMON.some(
			(type) => this.checkActivityOpen(type) && !this.isOver(type),
		);
	}

	/** Whether something waits to be taken in a colourful activity. */
	checkShowActivityHint(type: number): boolean {
		if (type === ACTIVITY_TYPE.CHEATING_BOAT)
			return (
				this.checkActivityIsShow(type) && app.role.borrowArrow.leftSailNum() > 0
			);
		if (
			type !== ACTIVITY_TYPE.SEVENSTAR_BOX &&
			type !== ACTIVITY_TYPE.SEVENSTAR_SPIN
		)
			return false;
		const { keyNum, openIndex } = this.sevenStarBox;
		return this.isRunning(type) && (keyNum > 0 || openIndex > 0);
	}

	checkShowActivityHintAll(): boolean {
		return this.openActivitys.some((type) => this.checkShowActivityHint(type));
	}

	emitCheckPoint(type: number): void {
		events.emit(EventEnum.ACTIVITY_POINT_CHECK, type);
	}

	/** All rewards for putting down the rebels are taken. */
	get isSuppressFinish(): boolean {
		const rewards = this.getActivityInfo(ACTIVITY_TYPE.SUPPRESS)?.reward;
		const taken = this.days.get(ACTIVITY_TYPE.SUPPRESS)?.value;
		if (!Array.isArray(rewards) || taken === undefined) return true;
		return rewards.every((_, index) => (taken >> index) & 1);
	}

	checkShowSevenDay1334(): boolean {
		const day = this.days.get(ACTIVITY_TYPE.SEVENSTAR_LOGIN);
		const now = clock.serverUTCTime;
		const { startTime = 0, endTime = 0 } = day ?? {};
		const rewards = this.details.get(ACTIVITY_TYPE.SEVENSTAR_LOGIN) ?? {};
		return (
			startTime <= now &&
			now <= endTime &&
			this.takenDays < Object.keys(rewards).length
		);
	}

	checkShowLoginReward(): boolean {
		const levels = Object.keys(
			this.details.get(ACTIVITY_TYPE.LOGIN)?.reward ?? {},
		);
		return (
			!this.isOver(ACTIVITY_TYPE.LOGIN) &&
			levels.some((level) => Number(level) < app.role.level)
		);
	}

	// The first recharge

	/** Works out which gifts the role's payments have earned. */
	updateFirstPayReward(): void {
		const gifts = this.details.get(ACTIVITY_TYPE.FIRST_CHARGE);
		if (!gifts) return;
		const reached = Object.entries(gifts).filter(
			([gold, gift]) =>
				typeof gift === "object" && Number(gold) <= app.role.payAllGold,
		).length;
		if (reached === 1 && this.firstPayReward === Gift.UN_GIFT)
			this.firstPayReward = Gift.FIRST_GIFT;
		else if (reached === 2 && this.firstPayReward === Gift.FIRST_GIFT_REWARD)
			this.firstPayReward = Gift.SUPER_GIFT;
		events.emit(EventEnum.RECHARGE_GIFT_UPDATE);
	}

	protected override takeFirstPay({
		rewardType,
		ident,
	}: ReceivedRecord<typeof P.S_2_C_ONLINE_REWARD_OK>): void {
		if (rewardType === Reward.FIRSTPAY) this.firstPayReward = Gift.FIRST_GIFT;
		else {
			this.firstPayReward = ident as Gift;
			this.updateFirstPayReward();
		}
		const day = this.days.get(ACTIVITY_TYPE.FIRST_CHARGE);
		if (day) day.value = this.firstPayReward;
		events.emit(EventEnum.RECHARGE_GIFT_REWARD);
	}

	// Messages

	private onActivities(): void {
		this.on(P.S_2_C_LOGIN_RESULT, () => this.texts.dropPieces());
		this.on(P.S_2_C_ACTIVITY_DAY, (day) => this.announce(day));
		this.on(P.S_2_C_ACTIVITY_INFO, (info) => this.takeInfo(info));
		this.on(P.S_2_C_FESTIVAL_STAT, (record) => {
			const runs = record.state === FESTIVAL_STAT_ENUM.FS_START;
			this.festivalActivityState = record;
			this.run(ACTIVITY_TYPE.FESTIVAL, runs, "allactivity.festivalactivity");
			events.emit(EventEnum.FESTIVAL_ACTIVITY_STAT_UPDATE, runs);
		});
		this.on(P.S_2_C_PAY_ACTIVITY_STATE, ({ state }) => {
			const runs = state === PAY_ACTIVITY_STAT_ENUM.SUCCESS;
			this.payActivityState = runs;
			if (!runs) this.rechargeGoals = null;
			this.run(ACTIVITY_TYPE.ACCUMULATE, runs, "allactivity.payactivity");
			events.emit(EventEnum.PAY_ACTIVITY_STATE_UPDATE, runs);
		});
		this.on(P.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, (record) => {
			const row = app.staticData.builtIn.getItemById(record.activityType);
			if (!row) return;
			this.doubled = new Set(
				Object.values(row.Double).map(({ taskType }) => taskType),
			);
			events.emit(EventEnum.PLAYER_ACTIVITY_INFO, record);
		});
	}

	private onProgress(): void {
		this.on(P.S_2_C_ACTIVITY_STATUS_INFO, (status) => {
			this.statuses.set(status.activity_type, status);
			events.emit(EventEnum.ACTIVITY_STATUS_INFO_UPDATE, status);
		});
		this.on(P.S_2_C_ACTIVITY_REWAERD_INFO, (record) => {
			const { activity_type: type, ident } = record;
			// Log-in days count from 1.
			const index = type === ACTIVITY_TYPE.LOGIN_REWARD ? ident - 1 : ident;
			const status = this.statuses.get(type);
			if (status && COUNTED.includes(type))
				status.status_info |= 1 << (index + DRAWN_BITS);
			if (type === ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW)
				bookRechargeDay(ident);
			events.emit(EventEnum.ACTIVITY_DRAW_REWARD_UPDATE, record);
		});
		this.on(P.S_2_C_ACTIVITY_DRAW_REWARD, ({ index }) => {
			const day = this.days.get(ACTIVITY_TYPE.SUPPRESS);
			if (!day) return;
			day.value = (day.value ?? 0) | (1 << index);
			events.emit(EventEnum.ACTIVIT_DRAW_REWARD, { index });
		});
		this.on(P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW, (draw) => {
			const board = this.getEightMatrixInfo();
			if (!board) return;
			board.drawState = MATRIX_STATE.HAS_GET;
			board.cellNum = board.cell.push(draw.index);
			if (draw.bigIndex) board.bigCellNum = board.bigCell.push(draw.bigIndex);
			board.greatReward ||= draw.greatReward;
			if (!events.emit(EventEnum.ACTIVITY_EIGHT_MATRIX_DRAWN, draw))
				toastDrawn(draw);
		});
		this.on(P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, (record) => {
			this.eightMatrix = record;
			events.emit(EventEnum.ACTIVITY_EIGHT_MATRIX);
		});
		const takeDecompose = (record: Decompose) => {
			this.decompose = record;
			events.emit(EventEnum.ACTIVITY_REBUILD_GENERAL_INFO, record);
		};
		this.on(P.S_2_C_REBUILD_GENERAL_INFO, takeDecompose);
		this.on(P.S_2_C_REBUILD_GENERAL, ({ rmGeneralId }) => {
			const { decompose } = this;
			if (!decompose) return;
			const generalId = [...decompose.generalId, rmGeneralId];
			takeDecompose({ ...decompose, generalId });
		});
	}

	private onRewards(): void {
		this.on(P.S_2_C_ACTIVITY_DAY_ITEM_DROP, ({ item_res_ary }) => {
			for (const { cost_type, value, num } of item_res_ary) {
				const info = Goods.getCostInfo(cost_type, value);
				const isPerLevel = value === 1 && Goods.getIsRes(cost_type);
				const count = isPerLevel ? num * app.role.level : num;
				const text = `${lang("lucydial.newseven.text4")}:${goodsIcon(info)}${info.name}*${count}`;
				app.role.battle.afterReport(() => toast(text));
			}
		});
		this.on(P.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, ({ rate }) => {
			for (const reward of this.getLoginRewardDatas().rewards) {
				const info = loginRewardAt(reward, rate);
				app.ui.showHyperText(
					[goodsIcon(info), { text: info.desc, color: info.color }],
					HYPER_TEXT_TYPE.GET_REWAED,
					"",
				);
			}
			this.details.delete(ACTIVITY_TYPE.LOGIN);
			this.texts.delete(ACTIVITY_TYPE.LOGIN);
			this.days.delete(ACTIVITY_TYPE.LOGIN);
			events.emit(EventEnum.MENU_BTN_LOGIN_REWARD);
		});
		this.on(P.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, ({ day }) =>
			this.takeLoginDay(
				day,
				this.getActivityDetailData(ACTIVITY_TYPE.SEVENSTAR_LOGIN),
			),
		);
	}

	private announce(day: ActivityDay): void {
		const { activityType, value = 0 } = day;
		this.days.set(activityType, day);
		this.isAnnounced = true;
		this.awaitChange();
		if (activityType === ACTIVITY_TYPE.TAVERN_GENERAL)
			events.emit(EventEnum.ACTIVITY_TAVER_GENERAL_UPDATE);
		if (value < 0) {
			this.texts.delete(activityType);
			if (activityType === ACTIVITY_TYPE.PUSH_GIFT) this.pushGifts.end();
			if (activityType === ACTIVITY_TYPE.HONGBAO) this.redBags.end();
			this.tellChange();
			return;
		}
		if (activityType === ACTIVITY_TYPE.FIRST_CHARGE) {
			this.firstPayReward = value as Gift;
			this.updateFirstPayReward();
		}
		send(P.C_2_S_ACTIVITY_INFO, { activityType });
	}

	/** The time of an activity begins and ends without a word. */
	private awaitChange(): void {
		this.nextChange?.cancel();
		const now = clock.serverUTCTime;
		const waits = [...this.days.values()]
			.flatMap(({ startTime = 0, endTime = 0 }) => [startTime, endTime + 1])
			.map((time) => time - now)
			.filter((wait) => wait > 0);
		if (!waits.length) return;
		const wait = Math.min(LONGEST_WAIT, ...waits);
		this.nextChange = clock.after(wait * SECOND, () => {
			this.tellChange();
			this.awaitChange();
		});
	}

	/** Prices and windows follow the activities. */
	private tellChange(): void {
		events.emit(EventEnum.ACTIVITY_DAY);
		this.tellPrices();
		closeEnded(this);
	}

	/** Discounts are an activity, and prices are drawn again when the role's goods change. */
	private tellPrices(): void {
		events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
	}

	/** Starts or ends an activity that has neither times nor rules. */
	private run(activityType: number, runs: boolean, name: string): void {
		if (runs) {
			this.days.set(activityType, {
				activityType,
				// The news may come before the tables.
				get activityName() {
					return lang(name);
				},
			});
			this.isAnnounced = true;
			events.emit(EventEnum.ACTIVITY_DAY);
		} else this.days.delete(activityType);
	}

	private takeInfo(info: Info): void {
		const { activityType: type, startTime, endTime } = info;
		if (
			type === ACTIVITY_TYPE.KIT &&
			!KIT_CHANNELS.includes(app.server.platform)
		)
			return;
		if (!this.texts.add(info)) return;
		const rules = this.getActivityInfo(type);
		if (type === ACTIVITY_TYPE.HONGBAO)
			this.redBags.check(rules, startTime, endTime);
		if (this.isAnnounced) this.start(type, rules ?? {});
		events.emit(EventEnum.ACTIVITY_DAY);
	}

	/** Does what new rules ask for. */
	private start(type: number, rules: ActivityRules): void {
		if (type === ACTIVITY_TYPE.DISCOUNTS) {
			app.role.clearDiscounts();
			for (const [kind, value] of Object.entries(rules))
				if (kind !== LIMIT)
					app.role.setDiscountInfo(Number(kind), Number(value));
			this.tellPrices();
		}
		if (type === ACTIVITY_TYPE.CHEATING_BOAT) app.role.borrowArrow.infoReq();
		if (type === ACTIVITY_TYPE.SACRIFICE)
			app.role.sacrifice.loadItemDatas(rules);
		if (type === ACTIVITY_TYPE.PUSH_GIFT)
			send(P.C_2_S_ACTIVITY_PUSH_GIFT_INFO, {});
		if (KEPT.includes(type)) this.details.set(type, rules);
		if (isKeyOf(NEWS, type)) events.emit(NEWS[type]);
		const runs = (this.days.get(type)?.value ?? -1) >= 0;
		if (runs && isKeyOf(ASKED, type)) send(ASKED[type], {});
	}
}

/** The lowest bit first. */
const bitsOf = (word: number): boolean[] =>
	[...word.toString(2)].reverse().map((bit) => bit === "1");

function isKeyOf<T extends object>(
	table: T,
	key: number,
): key is keyof T & number {
	return key in table;
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ACTIVITY_POINT_CHECK]: number;
		[EventEnum.ACTIVITY_STATUS_INFO_UPDATE]: ReceivedRecord<
			typeof P.S_2_C_ACTIVITY_STATUS_INFO
		>;
		[EventEnum.ACTIVITY_DRAW_REWARD_UPDATE]: ReceivedRecord<
			typeof P.S_2_C_ACTIVITY_REWAERD_INFO
		>;
		[EventEnum.ACTIVIT_DRAW_REWARD]: { readonly index: number };
		[EventEnum.ACTIVITY_EIGHT_MATRIX_DRAWN]: MatrixDraw;
		[EventEnum.ACTIVITY_REBUILD_GENERAL_INFO]: ReceivedRecord<
			typeof P.S_2_C_REBUILD_GENERAL_INFO
		>;
		[EventEnum.PLAYER_ACTIVITY_INFO]: ReceivedRecord<
			typeof P.S_2_C_LOAD_PLAYER_ACTIVITY_INFO
		>;
		[EventEnum.FESTIVAL_ACTIVITY_STAT_UPDATE]: boolean;
		[EventEnum.PAY_ACTIVITY_STATE_UPDATE]: boolean;
	}
}
