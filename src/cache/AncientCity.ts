import { AncientCityMsg } from "#cache/ancient_city/AncientCityMsg";
import {
	AncientCityOneKeyConfig,
	configToJson,
	jsonToConfig,
} from "#cache/ancient_city/AncientCityOneKeyConfig";
import { AssistantData } from "#cache/assistant/AssistantData";
import { Cache } from "#cache/Cache";
import {
	AncientExChangeType,
	AncientMode,
	AncientShopType,
} from "#core/enum/AncientCityEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { MessageId, ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	buyableExplorations,
	detourPrice,
	explorationPrice,
	FirstPass,
	freeExplorations,
	LAST_LAYER,
} from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";

type Sent<Id extends MessageId> = Omit<ReceivedRecord<Id>, "pp">;
type Troop = Sent<typeof P.S_2_C_ANCIENT_CITY_MEET_NPC>;

/** The day's explorations of the ancient cities, and the one that is running. */
export class AncientCity extends Cache {
	static get instance(): AncientCity {
		return app.role.ancientCity;
	}

	readonly msg: AncientCityMsg = new AncientCityMsg(this);
	/** Tells which view answers what is met. */
	mode: AncientMode = AncientMode.NORMAL;
	curCityId = 0;
	enterData: Sent<typeof P.S_2_C_ANCIENT_CITY_ENTER> | null = null;
	/** An exploration was begun since `enterData` came. */
	isUnderWay = false;

	sceneData: Sent<typeof P.S_2_C_ANCIENT_CITY_ENTER_SCENE> | null = null;
	player: Sent<typeof P.S_2_C_ANCIENT_CITY_MEET_PLAYER> | null = null;
	/** The last ones that were handed out. */
	rewards: Sent<typeof P.S_2_C_ANCIENT_CITY_GET_REWARD> | null = null;
	/** What the final reward holds. */
	treasure: Sent<typeof P.S_2_C_ANCIENT_CITY_MEET_TREASURE> | null = null;
	/** Of the final reward; 0 until it is raised. */
	rate = 0;
	secretRoom: { readonly exists: boolean } | null = null;
	/** The last layer is passed: the secret room or the final reward waits. */
	isAtEnd = false;
	meetshopType: AncientShopType = AncientShopType.NONE;

	npc: Troop | null = null;
	/** Attack and defence bought against this troop. */
	inspire: readonly [number, number] = [0, 0];
	/** Paid further attacks on it. */
	challengeNum = 0;
	hasLost = false;

	private troopLayer = 0;
	private readonly jadeCounts = new Map<number, number>();
	private readonly goldCounts = new Map<number, number>();

	constructor() {
		super("AncientCity");
		this.msg.regist(this.on);
		// Nobody knows which steps and purchases were lost with the connection.
		this.listen(EventEnum.RELOGIN_SUCCESS, () => {
			if (!this.enterData) return;
			if (this.isUnderWay) {
				warn("连接曾中断，本次探索已结束");
				this.resetRun();
				events.emit(EventEnum.ON_ANCIENT_RESET);
			}
			this.msg.enterReq();
		});
		// With a new day come new explorations.
		this.listen(EventEnum.DAY_OVER, () => {
			if (!this.enterData || this.isUnderWay) return;
			const none = { used_times: 0, extra_times: 0, merchantNum: 0 };
			this.enterData = { ...this.enterData, ...none };
			events.emit(EventEnum.ON_ANCIENT_ENTER);
		});
	}

	/** From 1; 0 outside an exploration. */
	get layer(): number {
		return this.sceneData?.cur_layer ?? 0;
	}

	/** A secret room waits behind this layer, whatever a server goes on to tell within it. */
	get hasRoomAhead(): boolean {
		return !!this.secretRoom?.exists && this.layer <= LAST_LAYER;
	}

	/** The table's rows of the chosen city, and of the troop that was met last. */
	get city() {
		return app.staticData.ancientCity.getItemById(this.curCityId);
	}

	get troop() {
		const { curCityId, layer, npc } = this;
		const position = npc?.npc_pos ?? 0;
		return app.staticData.ancientCity.getTroop(curCityId, layer, position);
	}

	get leftTimes(): number {
		const used = this.enterData?.used_times ?? 0;
		return freeExplorations(app.role.vipLevel) - used + this.boughtTimes;
	}

	get leftBuyTimes(): number {
		const most = buyableExplorations(app.role.vipLevel);
		return Math.max(0, most - this.boughtTimes);
	}

	get buyTimesCost(): number {
		return explorationPrice(this.boughtTimes);
	}

	get detourCost(): number {
		return detourPrice(this.sceneData?.detour_times ?? 0);
	}

	/** Whether an exploration may start; otherwise offers to buy one. */
	exploreTimesCheck(): boolean {
		if (this.leftTimes > 0) return true;
		this.buyExploreTime();
		return false;
	}

	buyExploreTime(): void {
		spend(() => {
			const { buyTimesCost: price, leftTimes, msg } = this;
			if (!this.leftBuyTimes) return lang("ancientCity.buyMoreTimes");
			const gold = StringUtil.goldstr(price);
			return {
				price,
				question: lang("dialog.ancientCity.text59", leftTimes, gold),
				consumeTip: ConsumeTipEnum.ANCIENT_CITY_1,
				run: () => msg.buyTimesReq(),
			};
		});
	}

	getCityInfo(cityId: number) {
		return this.enterData?.citys.find(({ id }) => id === cityId) ?? null;
	}

	markFirstPassDrawn(cityId: number): void {
		this.enterData &&= {
			...this.enterData,
			citys: this.enterData.citys.map((city) =>
				city.id === cityId ? { ...city, first_pass: FirstPass.DRAWN } : city,
			),
		};
	}

	/** The server tells of a troop again when the role moves while it stands there. */
	meetTroop(npc: Troop): void {
		if (this.troopLayer !== this.layer || this.npc?.npc_pos !== npc.npc_pos)
			this.forgetTroop();
		this.npc = npc;
		this.troopLayer = this.layer;
	}

	/** Units bought in this exploration by good, from the merchant of an `AncientExChangeType`. */
	boughtFrom(type: number): Map<number, number> {
		return type === AncientExChangeType.GOLD
			? this.goldCounts
			: this.jadeCounts;
	}

	/** Units of a good bought from the merchant who is being traded with. */
	getExchangedNum(goodId: number): number {
		if (this.meetshopType === AncientShopType.NONE) return 0;
		const isGold = this.meetshopType === AncientShopType.GOLD;
		return (isGold ? this.goldCounts : this.jadeCounts).get(goodId) ?? 0;
	}

	/** For a view that has led an exploration and closes. */
	reset(): void {
		this.mode = AncientMode.NORMAL;
		this.resetRun();
	}

	resetRun(): void {
		this.rewards = this.sceneData = this.secretRoom = this.treasure = null;
		this.rate = 0;
		this.isAtEnd = false;
		this.meetshopType = AncientShopType.NONE;
		this.jadeCounts.clear();
		this.goldCounts.clear();
		this.forgetTroop();
	}

	getConfig(): AncientCityOneKeyConfig {
		const config = new AncientCityOneKeyConfig();
		const { assistant } = app.role;
		const setting = assistant.getSettingInfoById(ASSISTANT_TYPE.EXPLORE);
		return setting ? jsonToConfig(setting, config) : config;
	}

	saveConfig(config: AncientCityOneKeyConfig): void {
		const { assistant } = app.role;
		const type = ASSISTANT_TYPE.EXPLORE;
		const setting =
			assistant.getSettingInfoById(type) ?? new AssistantData(type);
		assistant.settingInfoMap.set(type, configToJson(config, setting));
		assistant.saveSettingData();
	}

	private get boughtTimes(): number {
		return this.enterData?.extra_times ?? 0;
	}

	private forgetTroop(): void {
		this.inspire = [0, 0];
		this.challengeNum = this.troopLayer = 0;
		this.hasLost = false;
	}
}
