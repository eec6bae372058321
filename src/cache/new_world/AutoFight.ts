import { playersOfCountry } from "#cache/new_world/CountryScores";
import type { NewWorldCityData } from "#cache/new_world/NewWorldCityData";
import { writeToChat } from "#cache/new_world/warNews";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum as E } from "#core/enum/EventEnum";
import {
	CountryWarCdEnum,
	CountryWarCdTimeEnum,
	NewWorldAutoFightEnum as Mode,
	NewWorldAutoFightStateEnum,
	CountryWarStateEnum as War,
} from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { scheduler } from "#framework/scheduler";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { CityPath } from "#static_data/CityPath";
import { lang } from "#static_data/lang";
import { MathUtil } from "#utils/MathUtil";
import { MessageBox } from "#utils/MessageBox";
import { warn } from "#utils/ui";

const JOB = "NewWorldAutoFight";
const FRAMES_A_STEP = 60;
/** Seconds between the arrival and the first attack. */
const WAIT_BEFORE_FIGHT = 10;
const RINGS = 8;
/** An own city needs help when its players are fewer than this share of the others. */
const OUTNUMBERED = 0.6;

/** The pause after an attack. */
export const isResting = () =>
	countdowns.getCDTime(CountryWarCdEnum.ATTACK_CD) > 0;
const isMapOpen = () => app.ui.getView(V.NEW_WORLD_VIEW) !== undefined;

/** What the machine reads of the season map, and asks of it. */
export interface Front {
	readonly isWarFighting: boolean;
	readonly countryWarState: number;
	readonly myCityId: number;
	readonly assembleCityId: number;
	readonly curlife: number;
	readonly moveStatus?: {
		readonly move_end_time: number;
		readonly to_city_id: number;
	};
	readonly battlePlayerAry: readonly { readonly index: number }[];
	getCurCityId(): number;
	getCityInfo(id: number): NewWorldCityData;
	getCityPlayerInfo(
		id: number,
	):
		| ReceivedRecord<typeof P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH>
		| undefined;
	enterCity(id: number): void;
	reqAttackTeam(): void;
	reqAttack(index: number): void;
	reqAttackWall(): void;
}

/** Marches the role's army leg by leg. Switched on, it also chooses the cities and fights for them. */
export class AutoFight {
	isOn = false;
	/** Where the march leads. */
	targetCityId = 0;
	private state: NewWorldAutoFightStateEnum = NewWorldAutoFightStateEnum.NORMAL;
	/** The player has ordered this march himself. */
	private isManual = false;
	private legs: CityPath[] = [];
	private frames = -1;
	private arrivedAt = 0;

	constructor(private readonly world: Front) {}

	/** The machine works only while the war is fought. */
	set runs(runs: boolean) {
		if (runs) scheduler.registerUpdate(JOB, this.frame);
		else scheduler.unRegisterUpdate(JOB);
	}

	/** Asks the player, then begins: on the map, or only in the city where the army stands. */
	switchOn(mode: Mode): void {
		const start = this.world.getCurCityId();
		const announce = () => events.emit(E.NEW_WORLD_AUTO_FIGHT_STATE);
		const begin = () => {
			this.isOn = true;
			announce();
			this.decide(start, mode);
		};
		MessageBox.Show(lang("newworld.countrywar.info2"), {
			consumeTip: ConsumeTipEnum.NEW_WORLD_AUTO_FIGHT,
			success: begin,
			fail: announce,
		});
	}

	switchOff(): void {
		this.isOn = false;
		this.state = NewWorldAutoFightStateEnum.NORMAL;
		events.emit(E.NEW_WORLD_AUTO_FIGHT_STATE);
	}

	/** Offers to stop. */
	cancelAutoMask(): void {
		const redraw = () => events.emit(E.NEW_WORLD_AUTO_FIGHT_STATE);
		MessageBox.Show(
			lang("newworld.countrywar.info7"),
			null,
			() => this.switchOff(),
			redraw,
		);
	}

	/** Does something that crosses the machine's plans; while it is on, only after a question. */
	interrupt(action: () => void): void {
		if (this.isOn)
			MessageBox.Show(lang("newworld.countrywar.info7"), null, action);
		else action();
	}

	/** The march that the player orders. */
	moveToCity(cityId: number): void {
		const { moveStatus } = this.world;
		if (!isMapOpen()) return;
		if (moveStatus && moveStatus.move_end_time > clock.serverUTCTime) {
			app.ui.showHyperText(lang("newworld.countrywar.info8"));
			return;
		}
		this.isManual = true;
		this.walk(this.world.getCurCityId(), cityId);
	}

	// What the server sends

	onRetreat(): void {
		this.state = NewWorldAutoFightStateEnum.NORMAL;
		this.isManual = false;
	}

	onInCity(cityId: number): void {
		if (cityId !== this.targetCityId) return;
		if (this.isManual) this.onRetreat();
		else if (this.isOn) this.state = NewWorldAutoFightStateEnum.WALK;
	}

	onEnemies(): void {
		const { world } = this;
		const enemy = MathUtil.pick(world.battlePlayerAry);
		if (enemy) world.reqAttack(enemy.index);
		else if (world.getCityInfo(world.getCurCityId()).curDefend > 0)
			world.reqAttackWall();
		else if (!app.ui.getView(V.NEW_WORLD_COUNTRY_WAR_VIEW))
			this.state = NewWorldAutoFightStateEnum.RE_SEARCH;
	}

	/** Tells of an attack that it has made. */
	report(line: string | undefined): void {
		if (!this.isOn) return;
		app.ui.showHyperText(lang("newworld.countrywar.info5"));
		if (!line) return;
		warn(line);
		writeToChat(line);
	}

	// The machine

	private readonly frame = () => {
		if (++this.frames % FRAMES_A_STEP === 0) this.steps[this.state]();
	};

	private readonly steps: Readonly<
		Record<NewWorldAutoFightStateEnum, () => void>
	> = {
		[NewWorldAutoFightStateEnum.NORMAL]: () => {},
		[NewWorldAutoFightStateEnum.WAIT]: () =>
			this.decide(this.world.getCurCityId()),
		[NewWorldAutoFightStateEnum.WALK]: () => {
			if (!this.isLegOver) return;
			const leg = this.legs.shift();
			if (leg) {
				send(P.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: leg.toCity.ident });
				this.state = NewWorldAutoFightStateEnum.WALK_TIMING;
			} else if (this.isOn) this.arrive();
		},
		[NewWorldAutoFightStateEnum.WALK_TIMING]: () => {
			if (!this.isLegOver) return;
			send(P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
			if (this.legs.length) this.state = NewWorldAutoFightStateEnum.WALK;
			else if (this.isOn) this.arrive();
			else if (this.isManual) this.endMarch();
		},
		[NewWorldAutoFightStateEnum.FIGHT_DOWN_TIME]: () => {
			if (clock.serverUTCTime - this.arrivedAt >= WAIT_BEFORE_FIGHT)
				this.state = NewWorldAutoFightStateEnum.FIGHT;
		},
		[NewWorldAutoFightStateEnum.FIGHT]: () => {
			if (isResting()) return;
			if (this.isDoneHere) this.state = NewWorldAutoFightStateEnum.RE_SEARCH;
			else this.world.reqAttackTeam();
		},
		[NewWorldAutoFightStateEnum.COUNTRY_WAR_FIGHT]: () => {
			if (!isResting()) this.world.reqAttackTeam();
		},
		[NewWorldAutoFightStateEnum.RE_SEARCH]: () =>
			this.decide(
				this.isDoneHere ? this.world.myCityId : this.world.getCurCityId(),
			),
	};

	private get isLegOver(): boolean {
		return (this.world.moveStatus?.move_end_time ?? 0) < clock.serverUTCTime;
	}

	private get isDoneHere(): boolean {
		const { world, targetCityId } = this;
		// Without a march there is no target: the army fights where it stands.
		const city = targetCityId ? world.getCityInfo(targetCityId) : undefined;
		return world.curlife <= 0 || city?.canAttack === false;
	}

	private arrive(): void {
		this.state = NewWorldAutoFightStateEnum.FIGHT_DOWN_TIME;
		this.arrivedAt = clock.serverUTCTime;
		countdowns.setCD(
			CountryWarCdEnum.ATTACK_CD,
			CountryWarCdTimeEnum.ATTACK_CD,
		);
		this.world.enterCity(this.targetCityId);
		events.emit(E.NEW_WORLD_MOVE_STATUS);
	}

	private endMarch(): void {
		this.world.enterCity(this.targetCityId);
		send(P.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id: this.targetCityId });
		this.state = NewWorldAutoFightStateEnum.NORMAL;
		events.emit(E.NEW_WORLD_MOVE_STATUS);
	}

	private decide(from: number, mode: Mode = Mode.NEW_WORLD): void {
		const { assembleCityId, countryWarState } = this.world;
		if (isResting()) return;
		if (mode === Mode.NEW_WORLD_COUNTRY_WAR) {
			this.state = NewWorldAutoFightStateEnum.COUNTRY_WAR_FIGHT;
			countdowns.setCD(
				CountryWarCdEnum.ATTACK_CD,
				CountryWarCdTimeEnum.ATTACK_CD,
			);
		} else if (countryWarState === War.COUNTRY_WAR_READY)
			this.state = NewWorldAutoFightStateEnum.WAIT;
		else {
			const isNear = app.staticData.redLandMap
				.searchCity(from)
				.includes(assembleCityId);
			this.state = NewWorldAutoFightStateEnum.WALK;
			this.walk(from, isNear ? assembleCityId : this.nearestTo(from));
		}
	}

	/** One of the nearest cities that are worth fighting for; 0 when there is none. */
	private nearestTo(from: number): number {
		for (const ring of app.staticData.redLandMap.searchCityList(from, RINGS)) {
			const found = MathUtil.pick(
				ring.filter((id) => this.isWorthFighting(id)),
			);
			if (found) return found;
		}
		return 0;
	}

	private isWorthFighting(cityId: number): boolean {
		const { countryId } = app.role;
		const city = this.world.getCityInfo(cityId);
		if (city.canAttack && (city.countryId !== countryId || !city.countryId))
			return true;
		const players = this.world.getCityPlayerInfo(cityId);
		if (players?.country_id !== countryId) return false;
		const own = playersOfCountry(players, countryId);
		return (
			own <
			OUTNUMBERED * (players.shu_num + players.wu_num + players.wei_num - own)
		);
	}

	private walk(from: number, to: number): void {
		if (!isMapOpen()) return;
		this.targetCityId = to;
		this.legs = app.staticData.redLandMap.getPath(from, to);
		if (this.legs.length) this.state = NewWorldAutoFightStateEnum.WALK;
		else {
			this.onRetreat();
			app.ui.showHyperText("找不到移动路径");
		}
	}
}
