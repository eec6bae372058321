import { Cache } from "#cache/Cache";
import { checkLevelUp } from "#cache/city/levelUpHint";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	BuildEnum,
	MainCityLockEnum,
	MainCityLockState,
} from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { openView, toast, warn } from "#utils/ui";

export type Building = ReceivedRecord<
	typeof P.S_2_C_CITY_INFOS
>["build_list"][number];

/** Queues that a role may own; so many rows has their window. */
const MOST_QUEUES = 8;
const SECONDS = 0x7fffffff;

/** The role's main city: its buildings, the queues that level them up, and its lock. */
export class MainCity extends Cache {
	/** By id, in the order in which the server named them. */
	readonly buildMap = new Map<number, Building>();
	/** Seconds that each build queue had left when the list came. */
	timeList: number[] = Array(MOST_QUEUES).fill(0);
	/** Whether a queue takes more work while it is busy for less than two hours. */
	timeIsKillList: boolean[] = Array(MOST_QUEUES).fill(true);
	/** Queues that the role owns; unknown until the server has told. */
	timeNum?: number;
	/** The last answer to a level-up, also if it was refused. */
	cityLvlUpInfo?: ReceivedRecord<typeof P.S_2_C_CITY_LVLUP>;
	lockMainCity?: ReceivedRecord<typeof P.S_2_C_MAIN_CITY_LOCK>;
	/** Engine time at which the queues came. */
	private stamp = 0;

	constructor() {
		super("MainCity");
		this.on(P.S_2_C_CITY_INFOS, ({ build_list }) => this.build(build_list));
		this.on(P.S_2_C_CITY_INFO, ({ build_info }) => {
			const { id, cur_level, build_type } = build_info;
			const known = this.buildMap.get(id);
			this.add(id, cur_level, known?.build_type ?? build_type);
			this.addOthers();
			events.emit(EventEnum.UPDATE_CITY);
		});
		this.on(P.S_2_C_CITY_BUILD_TIME, (record) => this.takeQueues(record));
		this.on(P.S_2_C_BUY_BUILD_LIST_RES, ({ result, build_list_num }) => {
			if (result === 0) this.addBuildTeamTime(build_list_num);
			warn(lang(result === 0 ? "build.panel.text11" : "build.panel.text12"));
		});
		this.on(P.S_2_C_CITY_LVLUP, (record) => this.levelUp(record));
		this.on(P.S_2_C_UPDATE_GAMETIME, ({ year, season }) => {
			Object.assign(calendar, { year, season });
			events.emit(EventEnum.UPDATE_GAMETIME);
		});
		this.on(P.S_2_C_MAIN_CITY_LOCK, (record) => {
			this.lockMainCity = record;
			events.emit(EventEnum.UPDATE_MAIN_CITY_LOCK);
		});
		this.on(P.S_2_C_MOVEIN_RES, ({ result, world_area_id, area_id }) => {
			if (result !== 0) return;
			Object.assign(app.role, {
				worldAreaId: world_area_id,
				areaPage: area_id,
			});
			events.emit(EventEnum.ON_WORLD_MOVE_IN);
		});
		this.on(P.S_2_C_FRAM_HARVEST, ({ result, harvest }) => {
			const isFull = app.role.food >= Formula.foodUpLimit();
			if (result !== 0)
				return tellRefusal(isFull ? "build.panel.text9" : undefined);
			sound.playEffect("15-Reap");
			app.role.farmLandHarvestNum--;
			const [before, after] = ["build.panel.text7", "build.panel.text8"];
			toast(`${lang(before)}${harvest}${lang(after)}`);
		});
	}

	/** Buys the next queue. */
	buyQueue(): void {
		send(P.C_2_S_BUY_BUILD_LIST, {});
	}

	// Buildings

	/** 0 when the role has no such building. */
	getBuildLevelById(id: number): number {
		return this.buildMap.get(id)?.cur_level ?? 0;
	}

	/** -1 when the role has none of that type. */
	getBuildIdByBuildType(type: number): number {
		for (const { id, build_type } of this.buildMap.values())
			if (build_type === type) return id;
		return -1;
	}

	showBuildLevelView(type: number): boolean {
		const id = this.getBuildIdByBuildType(type);
		if (id < 0) {
			warn(lang("bug.other3"));
			return false;
		}
		const row = app.staticData.castleMap.getBuildById(id);
		if (!row) {
			console.log("不存在的建筑id = ", id);
			return false;
		}
		const level = this.getBuildLevelById(id);
		openView(V.BUILD_LEVEL_UP_VIEW, level, row);
		return true;
	}

	/** Finds out whether the building of that type could level up now; `IS_BUILD_LEVEL_UP` tells. With `afterPassList` it goes by the beaten foes that are known already. */
	checkBuildLevelUp(type: number, afterPassList = false): void {
		checkLevelUp(type, this, afterPassList);
	}

	// Build queues

	/** Seconds that a build queue is still busy; without such a queue it never ends. */
	getBuildTeamTime(index: number): number {
		const seconds = this.timeList[index];
		if (seconds === undefined) return Number.MAX_VALUE;
		if (seconds <= 0) return 0;
		return Math.max(0, Math.ceil(seconds - (clock.now - this.stamp) / 1000));
	}

	/** The queue that had least to do; the first one when there are several. */
	getBuildkillCdIndex(): number {
		return Math.max(0, this.timeList.indexOf(Math.min(...this.timeList)));
	}

	/** The queue was idle when the server told of it. */
	isBuildTeam(index: number): boolean {
		return this.timeList[index] === 0;
	}

	/** Queues that take a level-up now. */
	getBuildTeamCount(): number {
		return this.timeList.filter((_, index) => this.isUsable(index)).length;
	}

	getBuildQueueCount(): number {
		return this.timeList.length;
	}

	/** Queues that are busy. */
	getBuildTeamCdCount(): number {
		return this.timeList.filter((_, index) => this.getBuildTeamTime(index) > 0)
			.length;
	}

	/** The role owns so many queues now. */
	addBuildTeamTime(told: number): void {
		const count = Math.min(told, MOST_QUEUES);
		while (this.timeList.length < count) {
			this.timeIsKillList[this.timeList.length] = true;
			this.timeList.push(0);
		}
		this.timeNum = count;
	}

	private isUsable(index: number): boolean {
		const seconds = this.getBuildTeamTime(index);
		if (!seconds) return true;
		return (
			seconds < CommonConfig.BUILD_CD_LIMIT &&
			this.timeIsKillList[index] === true
		);
	}

	// The lock of the main city's level

	/** The level may rise, or is about to be locked. */
	getCityIsLock(): boolean {
		const type = this.lockMainCity?.lock_type ?? MainCityLockState.UNLOCK;
		return type === MainCityLockState.UNLOCK;
	}

	getCityLockEnum(): MainCityLockEnum {
		const { NONE, LOCKING, LOCKED, UNLOCKING } = MainCityLockEnum;
		const isDone = clock.serverUTCTime >= (this.lockMainCity?.lock_time ?? 0);
		if (this.getCityIsLock()) return isDone ? NONE : LOCKING;
		return isDone ? LOCKED : UNLOCKING;
	}

	// Messages

	private build(buildings: readonly Building[]): void {
		for (const building of buildings) this.buildMap.set(building.id, building);
		this.addOthers();
		events.emit(EventEnum.UPDATE_CITY);
	}

	/** Buildings that the server doesn't name: they have the level of another one, or none and open with the main city's. */
	private addOthers(): void {
		const level = this.getBuildLevelById(BuildEnum.MAIN_CITY);
		const navy = this.getBuildLevelById(BuildEnum.NAVY_HALL);
		this.add(BuildEnum.COIN_STORE, level, BuildEnum.COIN_STORE);
		this.add(BuildEnum.BARN, level, BuildEnum.COIN_STORE);
		this.add(BuildEnum.MINT, navy, BuildEnum.COIN_STORE);
		this.add(BuildEnum.MANSION, 0);
		if (level >= CommonConfig.ARENA_OPEN_LEVEL) this.add(BuildEnum.ARENA, 0);
		if (level >= CommonConfig.TAVERN_SHOW_LV) this.add(BuildEnum.PUB, 0);
	}

	private add(id: number, cur_level: number, build_type = id): void {
		this.buildMap.set(id, { id, cur_level, build_type });
	}

	private takeQueues({
		nums,
		time_list,
	}: ReceivedRecord<typeof P.S_2_C_CITY_BUILD_TIME>): void {
		this.timeNum = nums;
		this.timeList = time_list.map((queue) => queue & SECONDS);
		for (const [index, queue] of time_list.entries())
			this.timeIsKillList[index] = queue >>> 31 === 1 || !(queue & SECONDS);
		this.stamp = clock.now;
		events.emit(EventEnum.UPDATE_BUILD_TEAM_TIME);
	}

	private levelUp(record: ReceivedRecord<typeof P.S_2_C_CITY_LVLUP>): void {
		this.cityLvlUpInfo = record;
		// The mint has the navy hall's level.
		const { MINT, NAVY_HALL } = BuildEnum;
		const hall = record.build_id === MINT && this.buildMap.get(NAVY_HALL);
		const building = hall || this.buildMap.get(record.build_id);
		if (!building) {
			console.log("找不到升级的建筑了");
			return;
		}
		// Not every refusal names the level.
		if (record.level > 0) building.cur_level = record.level;
		this.addOthers();
		events.emit(EventEnum.BUILD_LEVEL_UP);
		if (record.build_id !== BuildEnum.MAIN_CITY) return;
		events.emit(EventEnum.UPDATE_CITY);
		// Generals are as strong as the level of their lord allows.
		RolePower.instance.computeTotalPower();
		void app.server.getChannel.reportPlayerInfo({
			accid: app.role.accId,
			lvl: building.cur_level,
			role: encodeURI(app.role.accName),
		});
	}
}
