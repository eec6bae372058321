/*
 * Keeps what the server last told of the season map and turns its messages into state, events and
 * follow-up requests. The `follow…` methods register the handlers once at construction, and the
 * `req…` and city methods send what the player asks for. The war state steers much of the rest:
 * its setter resets the army's leg, the battle statuses and the automatic fight, so the handlers
 * set it before they ask for scores or garrison the army. Marches, scores, spying and automatic
 * fighting are left to helper objects, to which the handlers pass on what concerns them.
 */
import { AutoFight } from "#cache/new_world/AutoFight";
import { CountryScores } from "#cache/new_world/CountryScores";
import { Marches, pathKey } from "#cache/new_world/Marches";
import { NewWorldCityData } from "#cache/new_world/NewWorldCityData";
import { NewWorldSpy } from "#cache/new_world/NewWorldSpy";
import { SeasonGate } from "#cache/new_world/SeasonGate";
import { type FightRecord, getFightHistoryStr } from "#cache/new_world/warNews";
import { EventEnum } from "#core/enum/EventEnum";
import {
	CountryWarCdEnum,
	CountryWarCdTimeEnum,
	NewWorldMoveStateEnum as Move,
	CountryWarStateEnum as War,
} from "#core/enum/NewWorldEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { openView, toast, warn } from "#utils/ui";

export type EnemyTeam = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN
>["battle_player_ary"][number];
type CityStatus = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_CITY_STATUS_REFRESH
>["city_status_ary"][number];
type CityPlayers = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH
>;
type MoveStatus = ReceivedRecord<typeof P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS>;

/**
 * The one `enter_status` with which `arrive` goes on; with another value it drops the lands and
 * tells the refusal.
 */
const ENTERED = 3;
const ON_THE_MAP = 131;
/**
 * Text keys by `enter_status`. A status that isn't listed yields undefined, which goes to
 * `tellRefusal` as it is.
 */
const ENTRY_REFUSALS: Readonly<Record<number, string>> = {
	4: "bug.other71",
	5: "bug.other72",
};

/** The season map: its cities, the role's army and land, and the country war. Times are server times. */
export class NewWorld extends SeasonGate {
	// The legion
	myLegionId = 0;
	/** The role's post in it, a `NEW_WORLD_LEGION_POS`. */
	legionPosition = 0;
	legionCdTime = 0;
	/** Its city, and until when it may not move again. */
	myCityId = 0;
	/**
	 * `isLegionMoved` compares this with the server's clock, so a time that has passed needs no
	 * clearing.
	 */
	legionMoveTime = 0;
	/** Where it gathers, 0 for nowhere, and until when that can't be changed. */
	assembleCityId = 0;
	assembleCd = 0;

	// The cities
	readonly cityMap = new Map<number, NewWorldCityData>();
	/**
	 * The latest status by city. A message replaces only the cities it names, and the whole map is
	 * emptied whenever the war state is set to anything but fighting.
	 */
	readonly battleStatusMap = new Map<number, CityStatus>();
	/** The reward for cities that the role's country holds. */
	getCityReward?: ReceivedRecord<
		typeof P.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO
	>;

	// The role's army
	moveStatus?: MoveStatus;
	/** Its present leg. */
	fromCityId = 0;
	/**
	 * Both ends are 0 outside the fighting; when it begins both are the legion's city, until a
	 * move status tells the real leg.
	 */
	toCityId = 0;
	curIntegral = 0;
	curlife = 0;
	/**
	 * Set when the request to enter goes out, not when an answer comes.
	 */
	isEneterCity = false;
	/** The enemies in its city. */
	battlePlayerAry: readonly EnemyTeam[] = [];

	// The role's land
	personalRes?: ReceivedRecord<typeof P.S_2_C_NEWWORLD_PERSONAL_RESOURCE>;
	/** Until then no land can be taken by force. */
	resAttackTime = 0;

	/**
	 * Field initialisers run in order before the constructor's body, so the helper gets an object
	 * whose later fields don't exist yet. Its own constructor must not read them.
	 */
	readonly autoFight: AutoFight = new AutoFight(this);
	readonly marches = new Marches();
	readonly scores = new CountryScores();
	/**
	 * `on` is handed over as a bare function, so it must not depend on being called as a method of
	 * this object.
	 */
	readonly spy = new NewWorldSpy(this.on);

	private readonly cityPlayers = new Map<number, CityPlayers>();
	/**
	 * Written by the `countryWarState` setter alone, so that leg, battle statuses and automatic
	 * fight can't fall out of step with it.
	 */
	private war: number = War.NONE;

	constructor() {
		super();
		this.followLegion();
		this.followWar();
		this.followCities();
		this.followArmy();
		this.followFights();
		this.followLand();
		// Stops the automatic fight together with this cache, as no further war state would do it
		// then.
		this.atEnd(() => {
			this.autoFight.runs = false;
		});
	}

	/** The first three ids are those of the countries. */
	get hasLegion(): boolean {
		return this.myLegionId > COUNTRY_TYPE.WEI;
	}

	/**
	 * At the very second of `legionMoveTime` the legion is free again.
	 */
	get isLegionMoved(): boolean {
		return this.legionMoveTime > clock.serverUTCTime;
	}

	/** A `CountryWarStateEnum`. */
	get countryWarState(): number {
		return this.war;
	}

	/**
	 * Runs in full even if the state is the same as before. Setting the fighting state again
	 * therefore puts the leg back to the legion's city, and the true leg has to be asked for
	 * afterwards.
	 */
	set countryWarState(state: number) {
		// Has to be read before `war` is overwritten, since `isWarFighting` is derived from it.
		const wasFighting = this.isWarFighting;
		this.war = state;
		if (this.isWarFighting) this.setLeg(this.myCityId, this.myCityId);
		else {
			// Only the step out of the fighting asks for the report and ends the automatic war.
			// Going from one peaceful state to another does neither.
			if (wasFighting) {
				send(P.C_2_S_NEWWORLD_LEGION_REPORT_INFO, {});
				this.autoFight.endWar();
			}
			this.setLeg(0, 0);
			this.battleStatusMap.clear();
			events.emit(EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS);
		}
		this.autoFight.runs = this.isWarFighting;
		events.emit(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS);
	}

	get isWarOpening(): boolean {
		return this.war === War.COUNTRY_WAR_READY || this.isWarFighting;
	}

	get isWarFighting(): boolean {
		return this.war === War.COUNTRY_WAR_FIGHT;
	}

	/** The city that the map's arrow points at. */
	get curCityId(): number {
		// One end that isn't 0 is enough for the leg to count. With from 0 and to 12 it gives 12;
		// with both 0 it gives the legion's city.
		return this.fromCityId || this.toCityId ? this.toCityId : this.myCityId;
	}

	/** Where the army stands or goes, by the server's last word. */
	getCurCityId(): number {
		// Falls back to the legion's city only while no move status has come. A status with
		// `to_city_id` 0 gives 0, unlike `curCityId` with an empty leg.
		return this.moveStatus?.to_city_id ?? this.myCityId;
	}

	/**
	 * A city that is asked for before the server's list gets an entry of its own, without the
	 * list's values. The list later replaces that object, so fetch it anew instead of keeping it.
	 */
	getCityInfo(cityId: number): NewWorldCityData {
		const known = this.cityMap.get(cityId);
		if (known) return known;
		const city = new NewWorldCityData().parseByCityId(cityId);
		this.cityMap.set(cityId, city);
		return city;
	}

	getCityPlayerInfo(cityId: number): CityPlayers | undefined {
		return this.cityPlayers.get(cityId);
	}

	/**
	 * A city without a known status counts as not attacked.
	 */
	isUnderAttack(cityId: number): boolean {
		return (this.battleStatusMap.get(cityId)?.atk_num ?? 0) > 0;
	}

	// Requests

	reqAttackTeam(): void {
		// The old teams go at once, so nobody picks one by an index that the new list gives to
		// another. The answer fills the list again.
		this.battlePlayerAry = [];
		countdowns.setCD(
			CountryWarCdEnum.REFRESH_TEAM_CD,
			CountryWarCdTimeEnum.REFRESH_TEAM_CD,
		);
		send(P.C_2_S_NEWWORLD_REFRESH_TEAM, {});
	}

	/**
	 * Shares its cooldown with the attack on the wall. It starts with the sending, so a refused
	 * attack costs it too.
	 */
	reqAttack(battle_index: number): void {
		send(P.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM, { battle_index });
		countdowns.setCD(
			CountryWarCdEnum.ATTACK_CD,
			CountryWarCdTimeEnum.ATTACK_CD,
		);
	}

	reqAttackWall(): void {
		send(P.C_2_S_NEWWORLD_ATTACK_WALL, {});
		countdowns.setCD(
			CountryWarCdEnum.ATTACK_CD,
			CountryWarCdTimeEnum.ATTACK_CD,
		);
	}

	enterCity(city_id: number): void {
		send(P.C_2_S_NEWWORLD_ENTER_CITY, { city_id });
		this.isEneterCity = true;
	}

	leaveCity(): void {
		this.isEneterCity = false;
		send(P.C_2_S_NEWWORLD_CITY_LEAVE, {});
	}

	retreatCity(): void {
		send(P.C_2_S_NEWWORLD_RETIRE_FROM_CITY, {});
	}

	/** In the war, puts the army into the legion's city. */
	private garrison(): void {
		// A city id of 0 means that none is known, and then nothing is sent. Callers must have set
		// the war state and `myCityId` before.
		if (this.isWarFighting && this.myCityId)
			send(P.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: this.myCityId });
	}

	/** Asks anew for the role's own lands, if they are known. */
	private reloadLands(): void {
		if (this.personalRes)
			send(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});
	}

	// Messages

	private followLegion(): void {
		this.on(P.S_2_C_NEWWORLD_ENTER, (record) => this.arrive(record));
		this.on(P.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, ({ city_id, cd_time }) => {
			this.assembleCityId = city_id;
			this.assembleCd = cd_time;
			events.emit(EventEnum.NEW_WORLD_SET_ASSEMBLE);
		});
		this.on(
			P.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM,
			({ legion_id, city_id }) => {
				this.myCityId = city_id;
				events.emit(EventEnum.NEW_WORLD_CHANGE_CITY_MSG, {
					legion_id,
					city_id,
				});
			},
		);
		// Before the map is opened, and after a lost connection, nothing else tells of it.
		this.on(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, ({ city_id }) => {
			// A 0 in the record doesn't wipe out a city that is already known.
			this.myCityId = city_id || this.myCityId;
		});
		this.on(P.S_2_C_NEWWORLD_LEGION_RANK, ({ cd_time }) => {
			this.legionCdTime = cd_time;
		});
		this.on(P.S_2_C_NEWWORLD_PLAYER_INFO, ({ legion_name }) => {
			app.role.legion.updateLegionName = legion_name;
		});
	}

	private arrive(record: ReceivedRecord<typeof P.S_2_C_NEWWORLD_ENTER>): void {
		// A refused entry leaves the legion's fields as they were; only the lands are forgotten.
		if (record.enter_status !== ENTERED) {
			this.forgetLands();
			tellRefusal(ENTRY_REFUSALS[record.enter_status]);
			return;
		}
		this.assembleCd = record.assembly_cd_time;
		this.assembleCityId = record.assembly_city_id;
		this.joinLegion(record.legion_id);
		this.myCityId = record.city_id;
		this.legionMoveTime = record.move_time;
		this.resAttackTime = record.res_attack_time;
		this.playerStatus = ON_THE_MAP;
		// Comes after the fields are filled, so that whatever the map reads on opening is from
		// this record.
		this.showMap();
		send(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});
		send(P.C_2_S_NEWWORLD_GET_CITIES_LIST, {});
		this.garrison();
	}

	/**
	 * Going from 0 to 7 asks for nothing, since no legion was known before. Going from 7 to 9, or
	 * from 7 to 0, asks for the details.
	 */
	private joinLegion(id: number): void {
		const hasChanged = this.myLegionId && id !== this.myLegionId;
		this.myLegionId = id;
		// What is known tells of the former one; a log-in asks by itself.
		if (!hasChanged) return;
		send(P.C_2_S_NEWWORLD_LEGION_DETAILINFO, {});
	}

	private followWar(): void {
		// The state goes first because the question after it reads the new one. Buffs are
		// announced for a change during play, not for the status that a log-in brings.
		const change = (state: number, announcesBuffs: boolean) => {
			this.countryWarState = state;
			if (this.isWarFighting) this.scores.request(announcesBuffs);
		};
		/** The connection has come back by itself: that is no new arrival. */
		let isBack = false;
		this.listen(EventEnum.RELOGIN_SUCCESS, () => {
			isBack = true;
		});
		this.on(P.S_2_C_NEWWORLD_STATUS, (record) => {
			// This and the next line must be read before `change`, as they tell how things stood
			// when the connection was lost.
			const hasMissed = isBack && this.isInSeason;
			const isPlaced = isBack && this.isWarFighting;
			// Counts for one status only; the next one without a reconnection is a new arrival
			// again.
			isBack = false;
			this.joinLegion(record.legion_id);
			this.legionPosition = record.position;
			this.legionCdTime = record.legion_cd_time;
			change(record.war_status, false);
			// `resume` is called only while the war is fought, and its result tells whether the
			// automatic fight goes on.
			const goesOn = this.isWarFighting && this.autoFight.resume();
			if (hasMissed || goesOn) {
				this.reloadLands();
				send(P.C_2_S_NEWWORLD_GET_CITIES_LIST, {});
			}
			// An army that was in the fight before the connection was lost may stand anywhere, so
			// its place is asked for instead of ordering it home. If the war began during the
			// loss, `isPlaced` is false and the army is garrisoned, unless the automatic fight
			// goes on.
			if (isPlaced || goesOn)
				send(P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
			else this.garrison();
		});
		this.listen(EventEnum.NEW_DAY, () => this.reloadLands());
		this.on(P.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, ({ war_status }) => {
			change(war_status, true);
			this.garrison();
		});
		this.on(P.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, (scores) =>
			this.scores.take(scores, false),
		);
		this.on(P.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, (report) =>
			openView(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW, report),
		);
		this.on(P.S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION, ({ result }) => {
			if (result === 1) toast(lang("new.city.battle.text17"));
			else warn(lang("newworld.tip.24"));
		});
	}

	private followCities(): void {
		this.on(P.S_2_C_NEWWORLD_CITY_LIST, ({ city_ary }) => {
			for (const { city_id, country_id, defense, protect_time } of city_ary) {
				// Each listed city gets a new object, so what was written to the former one is
				// dropped. Cities that aren't listed keep theirs.
				const city = new NewWorldCityData().parseByCityId(city_id);
				this.cityMap.set(city_id, city);
				Object.assign(city, {
					countryId: country_id,
					curDefend: defense,
					protectTime: protect_time,
				});
			}
			events.emit(EventEnum.NEW_WORLD_ALL_CITY_UPDATE);
		});
		this.on(P.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, ({ city_status_ary }) => {
			for (const status of city_status_ary)
				this.battleStatusMap.set(status.city_id, status);
			events.emit(EventEnum.NEW_WORLD_UPDATE_CITY_BATTLE_STATUS);
		});
		this.on(P.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH, (record) => {
			for (const { city_id, def_val } of record.city_def_ary) {
				const city = this.cityMap.get(city_id);
				// An unknown city is passed over here, not created as in `getCityInfo`.
				if (city) city.curDefend = def_val;
			}
			events.emit(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, record);
		});
		this.on(P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, (players) => {
			this.cityPlayers.set(players.city_id, players);
			events.emit(EventEnum.NEW_WORLD_CITY_PLAYER_REFRESH);
		});
		this.on(P.S_2_C_NEWWORLD_ATTACK_CITY_SUC, (record) => {
			const { cityId, cityDef, protectTime, countryId } = record;
			const city = this.cityMap.get(cityId);
			if (city)
				Object.assign(city, { curDefend: cityDef, protectTime, countryId });
			this.scores.take(record, true);
			events.emit(EventEnum.NEW_WORLD_ATTACK_SUC, record);
		});
		this.on(P.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, (reward) => {
			this.getCityReward = reward;
			events.emit(EventEnum.NEW_WORLD_GET_CITY_REWARD);
		});
	}

	private followArmy(): void {
		this.on(P.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, ({ move_info_ary }) =>
			this.marches.add(move_info_ary),
		);
		this.on(P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, (status) => {
			// The former status is needed to know which march has ended, because the new one no
			// longer names its start.
			const before = this.moveStatus;
			this.moveStatus = status;
			this.setStanding(status);
			// No start and no end time after an earlier status means that the army stands. After a
			// leg from 3 to 8, a status with from 0, to 8 and end time 0 finishes the march 3 to 8
			// and reports standing in 8. The first status of all can't do this and reaches the
			// automatic fight only through `IN_CITY`.
			if (before && !status.from_city_id && !status.move_end_time) {
				this.marches.finish(
					pathKey(before.from_city_id, before.to_city_id, app.role.countryId),
				);
				this.autoFight.onStand(status.to_city_id);
			} else if (status.status === Move.IN_CITY)
				this.autoFight.onInCity(status.to_city_id);
			// The automatic fight has been told by now, so during its calls `curCityId` still
			// follows the old leg, while `getCurCityId` already gives the new place.
			this.setLeg(status.from_city_id, status.to_city_id);
			// A server that won't place it says so each time it is told to.
			const isRefused = answeredRequest(P.C_2_S_NEWWORLD_MOVE_TO_CITY);
			// Without the check for an own order, each refusal would send the next order and the
			// two would go on without end.
			if (!status.status && this.hasLegion && !isRefused) this.garrison();
			events.emit(EventEnum.NEW_WORLD_MOVE_STATUS);
		});
	}

	private followFights(): void {
		const refuse = () => {
			warn(lang("newworld.countrywar.info6"));
			this.autoFight.onRefused();
		};
		this.on(
			P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN,
			({ battle_player_ary }) => {
				this.battlePlayerAry = battle_player_ary;
			},
		);
		this.on(P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, ({ city_id }) => {
			// The teams came with the begin message; this one says that they can be used. While
			// the automatic fight is on it takes them, and the event for the views stays out.
			if (this.autoFight.isOn) this.autoFight.onEnemies();
			else events.emit(EventEnum.NEW_WORLD_BATTLE_PLAYER_UPDATE, { city_id });
		});
		this.on(P.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, (data) => {
			if (data.result !== 0) return refuse();
			// The history may be empty; then `fight` is undefined and the report goes out without
			// a text.
			const [fight] = data.history;
			this.afterFight(data);
			this.autoFight.report(fight && getFightHistoryStr(fight));
			events.emit(EventEnum.NEW_WORLD_ATTACK_RETURN, { data });
		});
		this.on(P.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM, (data) => {
			this.afterFight(data);
			events.emit(EventEnum.NEW_WORLD_DEFENSE_RETURN, { data });
		});
		this.on(P.S_2_C_NEWWORLD_ATTACK_WALL, (data) => {
			if (data.result > 0) return refuse();
			const city = this.cityMap.get(data.city_id);
			this.setStanding(data);
			// The text shows the defence that the city data holds at this moment, such as
			// "300/500". For an unknown city the report has no text.
			this.autoFight.report(
				city &&
					lang(
						"newworld.countrywar.info9",
						`${city.curDefend}/${city.maxDefend}`,
					),
			);
			events.emit(EventEnum.NEW_WORLD_ATTACK_WALL, { data });
		});
	}

	private followLand(): void {
		// Changes the known record in place and tells of it. Before the first record it does
		// nothing, not even emit, so partial values never pass for a whole land.
		const change = (
			values: Partial<NewWorld["personalRes"]>,
			event:
				| typeof EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE
				| typeof EventEnum.NEW_WORLD_RES_LAND_PLUNDER_UPDATE = EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE,
		) => {
			if (!this.personalRes) return;
			Object.assign(this.personalRes, values);
			events.emit(event);
		};
		this.on(P.S_2_C_NEWWORLD_PERSONAL_RESOURCE, (land) => {
			// Must be read before the record is replaced. If the old end was 5000 and the clock
			// says 4000, a new record with index 2 gets 5000 as its end, whereas one with index 0
			// keeps its own.
			const held = this.personalRes?.end_time ?? 0;
			this.personalRes = land;
			// Without a land, he was driven off the one that he held.
			const isHeld = land.index > 0 && held > clock.serverUTCTime;
			change(isHeld ? { end_time: held } : {});
		});
		this.on(
			P.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
			({ index, occupy_info: { ident, country_id } }) => {
				const { personalRes: held } = this;
				// Both `ident` and `index` must match, and an `ident` of 0 never does. A single
				// mine is booked with `ident` 0, so these broadcasts leave it alone.
				const isOwn =
					ident > 0 && held?.ident === ident && held.index === index;
				// A change within the role's own country takes nothing away. Otherwise the land is
				// cleared, but the counts of occupying and plundering stay.
				if (isOwn && country_id !== app.role.countryId)
					change({ ident: 0, index: 0, res_pos: 0, end_time: 0 });
			},
		);
		this.on(
			P.S_2_C_NEWWORLD_OCCUPY_MINE,
			({ result, occupy, occupy_num, end_time, ident, index, res_pos }) => {
				if (result !== 0) {
					warn(lang("newWorld.redland.error.occupy"));
					return;
				}
				change({ occupy_num, end_time, ident, index, res_pos });
				if (occupy) toast(lang("newWorld.redland.occupySuccess"));
				else toast(lang("newWorld.redland.occupyFollowSuccess"));
			},
		);
		this.on(P.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, ({ occupy_num, end_time }) =>
			change({ occupy_num, end_time, index: 1, ident: 0 }),
		);
		this.on(
			P.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE,
			({ occupy_num, attack_time, report_id, add_ress }) => {
				// Kept outside `change`, so the time is stored even if the land's record isn't
				// known yet.
				this.resAttackTime = attack_time;
				change({ occupy_num });
				app.role.battle.showBattle(report_id, add_ress);
				// Whether the land is the role's now, only its own record tells.
				send(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});
			},
		);
		this.on(
			P.S_2_C_NEWWORLD_PLUNDER_MINE,
			({ plunder_num, report_id, add_ress }) => {
				change({ plunder_num }, EventEnum.NEW_WORLD_RES_LAND_PLUNDER_UPDATE);
				app.role.battle.showBattle(report_id, add_ress);
			},
		);
	}

	/**
	 * Sets both ends together, so that `curCityId` never mixes two legs, and emits even if nothing
	 * has changed.
	 */
	private setLeg(from: number, to: number): void {
		this.fromCityId = from;
		this.toCityId = to;
		events.emit(EventEnum.NEW_WORLD_MOVE_CITY_UPDATE);
	}

	private setStanding({
		cur_integral,
		life,
	}: Pick<MoveStatus, "cur_integral" | "life">): void {
		this.curIntegral = cur_integral;
		this.curlife = life;
	}

	/** Books the lives of both sides; the enemy is the one whom the fight's record names. */
	private afterFight(
		outcome: Pick<MoveStatus, "cur_integral" | "life"> & {
			opp_life: number;
			history: FightRecord[];
		},
	): void {
		const [fight] = outcome.history;
		// Only the first fight of the history counts. Names are compared together with the server,
		// as the same name may occur on two of them. Without a fight no team matches, and the
		// first comparison keeps `fight.server_name` from being read.
		const enemy = this.battlePlayerAry.find(
			({ name, server_name }) =>
				name === fight?.name && server_name === fight.server_name,
		);
		// Changes the team inside `battlePlayerAry`, so the list shows the loss without being
		// asked for again. An attacker who isn't in the list is skipped, and only the role's own
		// standing is booked.
		if (enemy) enemy.life = outcome.opp_life;
		this.setStanding(outcome);
	}
}

/**
 * Adds the payload types of this cache's events, so that what is emitted and what listeners
 * receive are checked against each other. It has no effect at run time.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.NEW_WORLD_CHANGE_CITY_MSG]: {
			readonly legion_id: number;
			readonly city_id: number;
		};
		[EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH]: ReceivedRecord<
			typeof P.S_2_C_NEWWORLD_CITY_DEFENCE_REFRESH
		>;
		[EventEnum.NEW_WORLD_ATTACK_SUC]: ReceivedRecord<
			typeof P.S_2_C_NEWWORLD_ATTACK_CITY_SUC
		>;
		[EventEnum.NEW_WORLD_BATTLE_PLAYER_UPDATE]: { readonly city_id: number };
		[EventEnum.NEW_WORLD_ATTACK_RETURN]: {
			readonly data: ReceivedRecord<typeof P.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM>;
		};
		[EventEnum.NEW_WORLD_DEFENSE_RETURN]: {
			readonly data: ReceivedRecord<typeof P.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM>;
		};
		[EventEnum.NEW_WORLD_ATTACK_WALL]: {
			readonly data: ReceivedRecord<typeof P.S_2_C_NEWWORLD_ATTACK_WALL>;
		};
	}
}
