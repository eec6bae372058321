import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import {
	COUNTRY_TYPE,
	NEW_WORLD_PALYER_STATUS,
	SHOW_DOWN_TIME_TYPE,
} from "#core/enum/TypeEnum";
import { ViewModule, ViewShowType } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { MessageBox } from "#utils/MessageBox";
import { warn } from "#utils/ui";

const { OLD_WORLD } = NEW_WORLD_PALYER_STATUS;
const OPEN_LEVEL = 210;
/** Stands for a season without an end. */
const NO_END = CommonConfig.GENERAL_MAX_VALUE_ID;

/** The season map, its legions and the country war. Times are server times. */
export class NewWorld extends Cache {
	/** Where the role is: `OLD_WORLD`, or any other value on the season map. */
	playerStatus: number = OLD_WORLD;
	/** Until then the role may not enter. */
	playerCdTime = 0;
	/** Its legion, and its post there. */
	myLegionId = 0;
	legionPosition = 0;
	legionCdTime = 0;
	nextWarStartTime = 0;
	seasonStartTime = -1;
	seasonEndTime = -1;
	/** The land that the role holds. */
	personalRes?: ReceivedRecord<typeof P.S_2_C_NEWWORLD_PERSONAL_RESOURCE>;
	/** The reward for cities that its country holds. */
	getCityReward?: ReceivedRecord<
		typeof P.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO
	>;
	/** One of its spies is out. */
	isSpying = false;
	/** The player has just chosen to enter from the old world. */
	isFirstEnter = false;
	/** He gives up his guild for it. */
	isJionNewWorld = false;
	private war: number = War.NONE;

	constructor() {
		super("NewWorld");
		this.onStatus();
		this.on(P.S_2_C_EXIT_CROPS, ({ result }) => {
			if (this.isJionNewWorld && result === 0) this.begin();
			this.isJionNewWorld = false;
		});
		this.on(P.S_2_C_NEWWORLD_PERSONAL_RESOURCE, (land) => {
			const held = this.personalRes?.end_time ?? 0;
			if (held > clock.serverUTCTime) land.end_time = held;
			this.personalRes = land;
			events.emit(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE);
		});
		this.on(P.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, (reward) => {
			this.getCityReward = reward;
			events.emit(EventEnum.NEW_WORLD_GET_CITY_REWARD);
		});
		this.on(P.S_2_C_NEWWORLD_RETURN_OLD_WORLD, () => {
			this.playerStatus = OLD_WORLD;
			const { WORLD_MAP_VIEW } = ViewModule;
			if (!app.ui.getView(WORLD_MAP_VIEW))
				app.ui.show(WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
		});
	}

	/** The role is on the season map, not in the old world. */
	get isInSeason(): boolean {
		return this.playerStatus !== OLD_WORLD;
	}

	/** The first three ids are those of the countries. */
	get hasLegion(): boolean {
		return this.myLegionId > COUNTRY_TYPE.WEI;
	}

	/** A `CountryWarStateEnum`. */
	get countryWarState(): number {
		return this.war;
	}

	set countryWarState(state: number) {
		this.war = state;
		events.emit(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS);
	}

	get isWarOpening(): boolean {
		return this.war === War.COUNTRY_WAR_READY || this.isWarFighting;
	}

	get isWarFighting(): boolean {
		return this.war === War.COUNTRY_WAR_FIGHT;
	}

	/** When the fighting begins, after the time to get ready. */
	battleRealStartTime(): number {
		return this.nextWarStartTime + CommonConfig.BATTLE_PREPARE_TIME;
	}

	inSeason(): boolean {
		const now = clock.serverUTCTime;
		const { seasonStartTime: start, seasonEndTime: end } = this;
		return start > 0 && start <= now && (end < 0 || now < end);
	}

	/** Whether the role may enter; tells the player why not. */
	canEnterNewWorld(tells = true): boolean {
		const refusal = this.refusal();
		if (refusal && tells) warn(refusal);
		return !refusal;
	}

	/** Asks the player whether he wants to leave the old world, and the server to let him in. */
	enterNewWorld(): void {
		if (!this.canEnterNewWorld()) return;
		if (this.isInSeason) this.enter();
		else if (this.isWarOpening) warn(lang("newworld.tip.44"));
		else
			MessageBox.Show(lang("newworld.tip.4"), null, () => {
				if (app.role.crops.cropsState === CropsStateEnum.CROPS)
					MessageBox.Show(lang("newworld.tip.3"), null, () =>
						this.leaveGuild(),
					);
				else this.begin();
			});
	}

	private refusal(): string {
		if (app.role.level < OPEN_LEVEL) return lang("newworld.tip.43");
		const left = this.playerCdTime - clock.serverUTCTime;
		if (left > 0)
			return (
				lang("newworld.tip.45") +
				DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE)
			);
		return this.inSeason() ? "" : lang("newworld.tip.25");
	}

	private begin(): void {
		this.isFirstEnter = true;
		this.enter();
	}

	/** Whoever fights for a legion has no guild. */
	private leaveGuild(): void {
		this.isJionNewWorld = true;
		send(P.C_2_S_EXIT_CROPS, {});
	}

	/** Opens the resource lands; as a listener for the world's arrival, it runs once. */
	enterResouceView(): void {
		events.off(EventEnum.NEW_WORLD_LOADED, this.enterResouceView, this);
		if (!app.ui.getView(ViewModule.NEW_WORLD_RESOURCE_VIEW))
			app.ui.show(ViewModule.NEW_WORLD_RESOURCE_VIEW, ViewShowType.REPLACE_ALL);
	}

	private enter(): void {
		send(P.C_2_S_NEWWORLD_ENTER, {});
	}

	private onStatus(): void {
		this.on(P.S_2_C_NEWWORLD_PLAYER_STATUS, ({ cross_index, cd_time }) => {
			this.playerStatus = cross_index;
			this.playerCdTime = cd_time;
		});
		this.on(P.S_2_C_NEWWORLD_STATUS, (record) => {
			this.myLegionId = record.legion_id;
			this.legionPosition = record.position;
			this.legionCdTime = record.legion_cd_time;
			this.countryWarState = record.war_status;
		});
		this.on(P.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, ({ war_status }) => {
			this.countryWarState = war_status;
		});
		this.on(P.S_2_C_NEWWORLD_TIME_REFRESH, (record) => {
			const { season_end_time: end } = record;
			this.nextWarStartTime = record.war_start_time;
			this.seasonStartTime = record.season_start_time;
			this.seasonEndTime = end === NO_END ? -1 : end;
			events.emit(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME);
		});
		this.on(P.S_2_C_NEWWORLD_LEGION_RANK, ({ cd_time }) => {
			this.legionCdTime = cd_time;
		});
	}
}
