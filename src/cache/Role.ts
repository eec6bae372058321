import { handlersOf } from "#cache/Cache";
import { EightTroops } from "#cache/EightTroops";
import {
	greet,
	reportArrival,
	sendLoadBurst,
	startCountdowns,
} from "#cache/role/arrival";
import { type Caches, caches } from "#cache/role/caches";
import { FightForce } from "#cache/role/FightForce";
import { GameConfig } from "#cache/role/GameConfig";
import { RolePower } from "#cache/role/RolePower";
import { KEPT, type Kept, NEWS } from "#cache/role/records";
import { watchRefusals } from "#cache/role/refusals";
import {
	takeBenefit,
	takeCredit,
	takeJades,
	takeResources,
	takeStones,
	takeTavernPoints,
} from "#cache/role/resources";
import {
	canBuyOrder,
	canFind,
	discountOf,
	withFestival,
} from "#cache/role/roleChecks";
import { TopLanternBar } from "#core/common/TopLanternBar";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { MavoCostEnum } from "#core/enum/MavoCostEnum";
import { PURPLE_GENERAL_LIMIT_STATE } from "#core/enum/SupremacyEnum";
import { ACTIVITY_TYPE, STORAGE_KEY } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { platformStorage } from "#framework/PlatformStorage";
import { scheduler } from "#framework/scheduler";
import { triggers } from "#framework/triggers";
import type { ReceivedRecord } from "#network/Connection";
import { type Id, Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { toast } from "#utils/ui";

type Character = ReceivedRecord<typeof P.S_2_C_CHAR_INFO>;
type Account = ReceivedRecord<typeof P.S_2_C_ACCOUNT_INFO>;
type Officer = ReceivedRecord<typeof P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO>;

/** Windows show a row for each place, so no server may name numbers that take all memory. */
const MOST_PLACES = 1000;

/** Gives the role a member for each cache, and one for each kept message once it has come. */
const Members = class {
	constructor() {
		for (const [name, Cache] of Object.entries(caches))
			Object.assign(this, { [name]: new Cache() });
	}
} as new () => Caches & Kept;

/**
 * All that the client knows of the player's role on the server that it has
 * entered. Every entry makes a new one with new caches, so read `app.role` when
 * you need it, and keep neither it nor a cache for longer.
 */
export class Role extends Members {
	charInfo?: Character;
	account?: Account;
	/** The role's rank among the officers. */
	prestigeInfo?: Officer;

	// Who the role is
	accId: Id = 0;
	/** A `COUNTRY_TYPE`. */
	countryId = 0;
	accName = "";
	roleName = "";
	initGeneralId = 0;
	hasFreeChangeName = 0;
	/** Gold that the next new name costs. */
	modifyAccountNameCost = 0;
	/** Not 0: it may write to beginners. */
	isInstrctor = 0;
	/** The server has just accepted it as a new role. */
	isCreateRole = false;
	/** It comes back after a lost connection. */
	isRelogin = false;

	// VIP and payments
	vipLevel = 0;
	/** The VIP level before the last rise. */
	vipFrom = 0;
	/** A rise waits to be shown. */
	vipUpflag = false;
	/** Gold paid for in all. */
	payAllGold = 0;
	extremeVipTime = 0;
	/** Bit n: the gift of VIP level n is bought. */
	vipBuyGiftInfo = 0;

	// What it owns
	money = 0;
	gold = 0;
	food = 0;
	geste = 0;
	merit = 0;
	prestige = 0;
	weaponSoul = 0;
	insigniaNum = 0;
	purpleJade = 0;
	orangeJade = 0;
	cloth = 0;
	resourcesInfo?: ReceivedRecord<typeof P.S_2_C_RESOURCES_INFO>;
	materialsDeityStonesInfo?: ReceivedRecord<
		typeof P.S_2_C_MATERIALS_DEITYSTONES_INFO
	>;
	/** Solo weapons in use, and in the slots for composing; 0 for an empty one. */
	gfItemId: number[] = [];
	compItemId: number[] = [];

	// How far it has come
	worldAreaId = 0;
	areaPage = 0;
	towerTierCount = 0;
	trainNums = 0;
	farmLandHarvestNum = 0;
	/** 0: the officer rank decides. */
	generalMaxNum = 0;
	purpleGeneralStateValue: number = PURPLE_GENERAL_LIMIT_STATE.NO_LIMIT_PUPLE;
	warehouseCellInfo?: ReceivedRecord<typeof P.S_2_C_LOAD_WAREHOUSE_CELL_INFO>;
	mutiNpcAttackInfo?: ReceivedRecord<typeof P.S_2_C_MUTI_NPC_ATTACK_INFO>;
	/** Today's red envelopes; missing once one was taken. */
	walletInfo?: ReceivedRecord<typeof P.S_2_C_LOAD_WALLET_INFO>;
	/** When today's time online would have begun without a break, in server seconds. */
	onlineSince = 0;

	/** The player hasn't looked at the bonds of sworn brothers yet. */
	showSwornRedPoint = true;
	/** Values of red points by prompt type; 1 shows one. */
	readonly redPointMap = new Map<number, number>();
	readonly firstStartFuns: (() => void)[] = [];

	private isGreeted = false;
	/** Whoever runs the page or the app has heard of the last log-in. */
	private isReported = false;
	private _militaryOrder = 0;
	private _pointLevel = 0;
	/** Seconds online, and the engine time at which they were counted. */
	private online = { seconds: 0, since: Number.NaN };
	/** Percentages by `DISCOUNT_TYPE`. */
	private readonly discounts = new Map<number, number>();
	private readonly force = new FightForce();
	private readonly config = new GameConfig();
	private readonly on = handlersOf("Role");

	constructor() {
		super();
		this.register();
	}

	/** Makes everything ready for another server: a new role takes the place of this one. */
	resetVars(): void {
		countdowns.clearCD();
		triggers.clear();
		TopLanternBar.dataList.length = 0;
		app.staticData.timeLimitShop.refreshBuyNum({ items: [] });
		for (const name of Object.keys(caches))
			this[name as keyof Caches].dispose();
		app.role = new Role();
		EightTroops.enter();
		scheduler.registerUpdate("compute_power", RolePower.instance.run);
	}

	/** Logs in again on a socket that replaces a lost one. */
	reLogin(): void {
		this.isRelogin = true;
		this.newWorld.keepPlace();
		app.login.onConnectOpen();
	}

	/** True once on every device. */
	checkIsFirstInGame(): boolean {
		const isFirst = !platformStorage.get(STORAGE_KEY.IS_FIRST_IN_GAME);
		if (isFirst) platformStorage.set(STORAGE_KEY.IS_FIRST_IN_GAME, "1");
		return isFirst;
	}

	registFirstFun(job: () => void): void {
		this.firstStartFuns.push(job);
	}

	// Values that follow from others

	/** The level of the main city is the role's own. */
	get level(): number {
		return this.mainCity.buildMap.get(0)?.cur_level ?? 0;
	}

	get isVip(): boolean {
		return this.vipLevel > 0;
	}

	get militaryOrder(): number {
		return this._militaryOrder;
	}

	set militaryOrder(orders: number) {
		this._militaryOrder = orders;
		if (this.charInfo) this.charInfo.military_order = orders;
	}

	/** Level of the appointment stage. */
	get pointLevel(): number {
		return this._pointLevel;
	}

	set pointLevel(level: number) {
		const hasChanged = this._pointLevel !== level;
		this._pointLevel = level;
		if (hasChanged) RolePower.instance.computeTotalPower();
	}

	get onlineSecond(): number {
		const { seconds, since } = this.online;
		return seconds + (Number.isNaN(since) ? 0 : (clock.now - since) / 1000);
	}

	set onlineSecond(seconds: number) {
		this.online = { seconds, since: clock.now };
	}

	get purpleGeneralStatus(): boolean {
		return (
			this.purpleGeneralStateValue === PURPLE_GENERAL_LIMIT_STATE.LIMIT_PURPLE
		);
	}

	get credit(): number {
		return this.charInfo?.city_defense_battle_credit ?? 0;
	}

	set credit(credit: number) {
		this.write("city_defense_battle_credit", credit);
	}

	get currentInstanceId(): number {
		return this.charInfo?.current_instance_id ?? 0;
	}

	set currentInstanceId(id: number) {
		this.write("current_instance_id", id);
	}

	get navyLevel(): number {
		return this.charInfo?.navy_level ?? 0;
	}

	set navyLevel(level: number) {
		this.write("navy_level", level);
	}

	get warehouseNum(): number {
		return Math.min(this.charInfo?.warehouse_num ?? 0, MOST_PLACES);
	}

	set warehouseNum(cells: number) {
		this.write("warehouse_num", cells);
	}

	get usedWarehouseNum(): number {
		return this.charInfo?.used_warehouse_num ?? 0;
	}

	set usedWarehouseNum(cells: number) {
		this.write("used_warehouse_num", cells);
	}

	get remainWareHouse(): number {
		return this.warehouseNum - this.usedWarehouseNum;
	}

	/** The campaigns that the role has passed. */
	get campaignProgressAry(): number[] {
		return this.charInfo?.counterpart_loc ?? [];
	}

	/** Adds a passed campaign. */
	set campaignProgressId(id: number | string) {
		const passed = this.campaignProgressAry;
		const campaign = Number(id);
		if (campaign && !passed.includes(campaign)) passed.push(campaign);
	}

	// Settings that the server keeps

	/** One of the settings, or all of them; null while none have arrived. */
	getGameConfig(key?: string): unknown {
		return this.config.get(key);
	}

	sendGameConfigData(): void {
		this.config.send((settings) => {
			this.tavern.saveTavernData(settings);
			this.confidant.searches.autoCache.saveTavernData(settings);
			settings.sworn_redpoint = this.showSwornRedPoint ? "1" : "0";
		});
	}

	saveSwornRedPointGameConfigData(): void {
		this.showSwornRedPoint = false;
		events.emit(EventEnum.GENERAL_UPDATE_SWORN_RED_POINT);
		this.sendGameConfigData();
	}

	// Fight power

	/** The total that the player saw last. */
	get fightForce(): number {
		return this.force.shown;
	}

	set fightForce(power: number) {
		this.force.shown = power;
	}

	/** The data of something that adds to the total have arrived. */
	setFightEffectItem(contributor: number): void {
		if (!this.force.mark(contributor)) return;
		if (this.force.isSettled) RolePower.instance.computeTotalPower();
		else RolePower.instance.complete();
	}

	clearFightLastRoleValue(): void {
		this.force.clear();
	}

	canComputeFight(): boolean {
		return this.force.canCompute(this.level);
	}

	/** Takes a total that was worked out from more data than before. */
	correctFightForce(power: number): void {
		this.force.correct(power);
	}

	/** Shows a changed total. */
	requestChangeFightForce(power: number, height?: number): void {
		this.force.change(power, height);
	}

	/** What was done on the day before counts no more. How often the new one brings a harvest, only the server knows. */
	resetDay(): void {
		this.write("buy_military_times", 0);
		this.write("plunder_nums", 0);
		this.write("tavern_talk_nums", 0);
		this.write("farmland_harvest_num", Number.POSITIVE_INFINITY);
		this.farmLandHarvestNum = Number.POSITIVE_INFINITY;
	}

	// Checks

	checkShowRedPoint(type: number): boolean {
		return this.redPointMap.get(type) === 1;
	}

	clearDiscounts(): void {
		this.discounts.clear();
	}

	setDiscountInfo(type: number, percentage: number): void {
		this.discounts.set(type, percentage);
	}

	/** The factor of a price or a duration. Discounts end with their activity. */
	getDiscountById(type: number): number {
		const isOver = this.activity.isOver(ACTIVITY_TYPE.DISCOUNTS);
		return discountOf(isOver ? undefined : this.discounts.get(type));
	}

	/** Whether one more purchase of military orders is allowed today. */
	isCanBuyOrder(): boolean {
		return canBuyOrder(this);
	}

	/** Whether the lost income of a daily chore can be found back now. */
	_isCouldFind(kind: number): boolean {
		return canFind(this, kind);
	}

	/** The value with the bonus of a festival. */
	getFestivalAddValue(index: number, value: number): number {
		return withFestival(this.festivalInfo, index, value);
	}

	// Messages

	private register(): void {
		for (const [name, id] of Object.entries(KEPT))
			this.on(id, (record) => {
				Object.assign(this, { [name]: record });
				const news = NEWS[name as keyof Kept];
				if (news) events.emit(news);
			});
		this.registerIdentity();
		this.registerGoods();
		this.registerProgress();
		watchRefusals();
	}

	private registerIdentity(): void {
		this.on(P.S_2_C_LOGIN_RESULT, () => {
			this.isReported = false;
		});
		this.on(P.S_2_C_CHAR_INFO, (record) => this.takeCharacter(record));
		this.on(P.S_2_C_CHAR_TIMELIST_INFO, startCountdowns);
		this.on(P.S_2_C_CHAR_LOAD_END, (record) => {
			if (!this.isGreeted) greet(this.chatMgr, record);
			this.isGreeted = true;
			events.emit(EventEnum.UPDATE_CITY);
		});
		this.on(P.S_2_C_ACCOUNT_INFO, (record) => this.takeAccount(record));
		this.on(P.S_2_C_USE_CASH_GIFT, ({ vip, cashGift }) => {
			this.vipLevel = vip;
			this.payAllGold = cashGift;
			events.emit(EventEnum.ACCOUNT_INFO_UPDATE);
		});
		this.on(P.S_2_C_PROMPT_INFO, ({ promptInfo }) => {
			const shown = Number.parseInt(promptInfo, 10);
			this.vipUpflag = shown < this.vipLevel;
			if (this.vipUpflag) this.vipFrom = shown;
		});
		this.on(P.S_2_C_BUY_VIP_REWARD_GIFT, ({ rewardInfo }) => {
			this.vipBuyGiftInfo = rewardInfo;
		});
		this.on(P.S_2_C_DRAW_VIP_REWARD, ({ vip_lv }) => {
			if (app.staticData.vipGift.getVipRewardByLvl(vip_lv)?.Reward)
				this.write("vip_reward_level", this.vipLevel);
		});
		this.on(P.S_2_C_GlOBAL_COMPENSATION_DRAW, () => {
			if (this.compensationInfo) this.compensationInfo.deadline = 0;
		});
		this.on(P.S_2_C_MODITY_ACCNAME_COST, ({ cost }) => {
			this.modifyAccountNameCost = cost;
		});
		this.on(P.S_2_C_INSTRUCTOR, ({ isInstructor }) => {
			this.isInstrctor = isInstructor;
		});
		this.on(P.S_2_C_GAME_CONFIG, ({ config_info }) => {
			const settings = this.config.read(config_info);
			if (!settings) return;
			this.tavern.parseTavernData(settings);
			this.showSwornRedPoint = Number(settings.sworn_redpoint ?? 1) !== 0;
		});
	}

	private registerGoods(): void {
		this.on(P.S_2_C_UPDATE_BENEFIT, (record) => takeBenefit(this, record));
		this.on(P.S_2_C_SHOW_JADES_NUM, (record) =>
			takeJades(this, record.jades_mum),
		);
		this.on(P.S_2_C_RESOURCES_INFO, (record) => takeResources(this, record));
		this.on(P.S_2_C_MATERIALS_DEITYSTONES_INFO, (record) =>
			takeStones(this, record),
		);
		this.on(P.S_2_C_TIME_LIMIT_SHOP_INFO, (record) =>
			app.staticData.timeLimitShop.refreshBuyNum(record),
		);
		this.on(P.S_2_C_TIME_LIMIT_SHOP_BUY, (record) =>
			app.staticData.timeLimitShop.onItemBuy(record),
		);
		this.on(P.S_2_C_GENERAL_SOUL_TAVERN_ATTRI, (record) =>
			takeTavernPoints(this, record),
		);
		this.on(P.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, ({ credit }) =>
			takeCredit(this, credit),
		);
		this.on(P.S_2_C_LOAD_WAREHOUSE_CELL_INFO, (record) => {
			this.warehouseCellInfo = record;
			this.onlineSecond = record.online_second;
		});
		this.on(P.S_2_C_GLOBAL_MAIL_COMPENSATION_NOTICE, ({ id }) =>
			send(P.C_2_S_GET_GLOBAL_COMPENSATION_MAIL, { id }),
		);
	}

	private registerProgress(): void {
		this.on(P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, (record) =>
			this.takeOfficer(record),
		);
		this.on(P.S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE, ({ exp }) =>
			this.takePrestige(exp),
		);
		this.on(P.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL, ({ index }) => {
			const known = this.prestigeInfo;
			if (!known || known.recruits.includes(index)) return;
			known.recruits.push(index);
			known.recruits_count = known.recruits.length;
		});
		this.on(P.S_2_C_LOAD_TRIALS_TOWER_INFO, ({ curMaxLayerNo }) => {
			this.towerTierCount = Math.min(
				MavoCostEnum.TOWER_MAX_LAYER,
				curMaxLayerNo,
			);
		});
		this.on(P.S_2_C_PURPLE_GENERAL_FUNCTION, ({ status }) => {
			this.purpleGeneralStateValue = status;
		});
		this.on(P.S_2_C_COMPETITION_STATUS, (record) => {
			this.competition.init(record);
			events.emit(EventEnum.COMPETITION_ON_STATUS);
		});
		this.on(P.S_2_C_LOAD_WALLET_INFO, (record) => {
			this.walletInfo = record;
			this.onlineSince = clock.serverUTCTime - record.daily_online_time;
		});
		this.on(P.S_2_C_GET_WALLET_REWARD, ({ WalletReward }) => {
			const { walletInfo } = this;
			if (!walletInfo) return;
			const taken = WalletReward.map(({ index }) => index);
			const wallet = walletInfo.wallet.map((one) =>
				taken.includes(one.show_time) ? { ...one, reward_status: 0 } : one,
			);
			this.walletInfo = { ...walletInfo, wallet };
		});
		this.on(P.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, ({ cur_credit }) => {
			this.credit = cur_credit;
		});
		this.on(P.S_2_C_MUTI_NPC_ATTACK_INFO, (record) => {
			this.mutiNpcAttackInfo = record;
			events.emit(EventEnum.ON_CROPS_GIFT_UPDATE, record);
		});
		this.on(P.S_2_C_PROMPT_POINT_UPDATE, ({ promptType: type, value }) => {
			this.redPointMap.set(type, value);
			events.emit(EventEnum.RED_POINT_UPDATE, { type, value });
		});
		this.on(P.S_2_C_DELETE_CD_TIME, (record) => {
			if (record.result !== 0) return;
			if (record.cd_type === CDTimeEnum.BUILD) {
				this.mainCity.timeList[record.index] = 0;
				this.mainCity.timeIsKillList[record.index] = true;
				events.emit(EventEnum.UPDATE_BUILD_TEAM_TIME);
			} else countdowns.setCDTime(record.cd_type, 0);
			events.emit(EventEnum.ON_DELETE_CD_TIME, record);
		});
	}

	private takeCharacter(record: Character): void {
		this.accId = record.accid;
		this.countryId = record.country_id;
		this.pointLevel = record.point_level;
		this.gfItemId = record.gf_item_id;
		this.compItemId = record.comp_item_id;
		this.crops.cropsId = record.corps_id;
		this.crops.cropsState = record.corps_stat;
		this.crops.cropsContribute = record.corps_contribute;
		this.money = record.money;
		this.vipLevel = record.vip_level;
		this.gold = record.golden_coins;
		this.merit = record.city_defense_battle_credit;
		this.hasFreeChangeName = record.has_free_change_name;
		this.charInfo = record;
		this.militaryOrder = record.military_order;
		this.worldAreaId = record.world_area_id;
		this.areaPage = record.area_id;
		this.prestige = record.prestige;
		this.weaponSoul = record.soul;
		this.food = record.food;
		this.farmLandHarvestNum = record.farmland_harvest_num;
		this.geste = record.geste;
		this.trainNums = Math.min(record.train_nums, MOST_PLACES);
		this.insigniaNum = record.insignia_num;
		this.extremeVipTime = record.extreme_vip_time;
		this.initGeneralId = record.init_general_id;
		this.generalMaxNum = record.general_nums_max;
		events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
		sendLoadBurst();
		this.report();
	}

	/** Once its name has come, too. */
	private report(): void {
		if (this.isReported || !this.charInfo || !this.accName) return;
		this.isReported = true;
		reportArrival(this.isCreateRole);
		this.isCreateRole = false;
	}

	private takeAccount(record: Account): void {
		this.account = record;
		this.accName = record.acc_name;
		this.report();
		const hasPaid = record.golden > this.payAllGold;
		this.payAllGold = record.golden;
		if (record.vip_level !== this.vipLevel) {
			this.vipUpflag = true;
			this.vipFrom = this.vipLevel;
			events.emit(EventEnum.VIP_UPGRADE);
		}
		this.vipLevel = record.vip_level;
		this.activity.updateFirstPayReward();
		events.emit(EventEnum.ACCOUNT_INFO_UPDATE);
		if (hasPaid) events.emit(EventEnum.NEW_RECHARGE_UPDATE);
	}

	private takeOfficer(record: Officer): void {
		const known = this.prestigeInfo;
		this.prestigeInfo = record;
		events.emit(EventEnum.OFFICER_UPDATE, record);
		this.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_OFFICER);
		if (known && known.exp !== record.exp)
			RolePower.instance.computeTotalPower();
	}

	private takePrestige(exp: number): void {
		const { prestigeInfo } = this;
		const { prestigeConfig } = app.staticData;
		if (!prestigeInfo || prestigeConfig.isMax(prestigeInfo.exp)) return;
		const before = prestigeConfig.getOfficerByExp(prestigeInfo.exp);
		this.takeOfficer({ ...prestigeInfo, exp });
		if (prestigeConfig.getOfficerByExp(exp) !== before)
			toast(lang("protect.prestige.officer.uplevel"));
	}

	private write(field: NumberField, value: number): void {
		if (this.charInfo) this.charInfo[field] = value;
	}
}

type NumberField = {
	[F in keyof Character]: Character[F] extends number ? F : never;
}[keyof Character];

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.RED_POINT_UPDATE]: {
			readonly type: number;
			readonly value: number;
		};
		[EventEnum.ON_CROPS_GIFT_UPDATE]: ReceivedRecord<
			typeof P.S_2_C_MUTI_NPC_ATTACK_INFO
		>;
		[EventEnum.ON_DELETE_CD_TIME]: ReceivedRecord<
			typeof P.S_2_C_DELETE_CD_TIME
		>;
		[EventEnum.OFFICER_UPDATE]: ReceivedRecord<
			typeof P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO
		>;
	}
}
