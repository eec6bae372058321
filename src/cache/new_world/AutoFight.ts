import { writeToChat } from "#cache/new_world/warNews";
import {
	chooseTarget,
	type WarCities,
	wayTo,
} from "#cache/new_world/warTargets";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	CountryWarCdEnum,
	CountryWarCdTimeEnum,
	NewWorldAutoFightEnum as Mode,
	NewWorldMoveStateEnum as Move,
	NewWorldAutoFightStateEnum,
} from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock, type Timer } from "#engine/clock";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { localStore } from "#framework/LocalStore";
import { scheduler } from "#framework/scheduler";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import type { CityPath } from "#static_data/CityPath";
import { lang } from "#static_data/lang";
import { MathUtil } from "#utils/MathUtil";
import { ask } from "#utils/spend";
import { isOpen, toast, warn } from "#utils/ui";

const JOB = "NewWorldAutoFight";
const FRAMES_A_STEP = 60;
/** Milliseconds after which the next step no longer waits for its frame. */
const LONGEST_STEP = 1500;
/** Seconds between the arrival and the first attack. */
const WAIT_BEFORE_FIGHT = 10;
/** Seconds between two queries where the army is. */
const ASK_AGAIN = 3;
/** Seconds for which a city is left alone in which there was nothing to do. */
const SPARED = 60;
/** Refused attacks in a row after which the army goes elsewhere, and gives up. The first may only mean that the server lets it rest for longer. */
const FEW_REFUSALS = 3;
const MOST_REFUSALS = 6;

/** Why auto-fight waits, or has ended. */
export const AutoFightNews = {
	BEFORE_WAR: "国战尚未开战，开战后部队自动出征",
	NO_TARGET: "暂无可前往攻打的城池，部队原地待命",
	NO_ENEMY: "城中已无敌军，关闭战场后部队继续进军",
	GOES_ON: "自动战斗继续进行",
	REFUSED: "攻击接连被拒，自动战斗已关闭",
	WAR_OVER: "国战结束，自动战斗已关闭",
} as const;

/** The pause after an attack. */
export const isResting = () =>
	countdowns.getCDTime(CountryWarCdEnum.ATTACK_CD) > 0;
const isMapOpen = () => isOpen(V.NEW_WORLD_VIEW);
/** Where this device notes until when the role's war is fought by itself. */
const noteKey = () => `auto_fight${app.server.ident}_${app.role.accId}`;

/** What the machine reads of the season map, and asks of it. */
export interface Front extends WarCities {
	readonly isWarFighting: boolean;
	readonly myCityId: number;
	readonly curlife: number;
	readonly moveStatus?: {
		readonly status: number;
		readonly move_end_time: number;
		readonly to_city_id: number;
	};
	readonly battlePlayerAry: readonly {
		readonly index: number;
		readonly life: number;
		readonly country_id: number;
	}[];
	getCurCityId(): number;
	battleRealStartTime(): number;
	enterCity(id: number): void;
	reqAttackTeam(): void;
	reqAttack(index: number): void;
	reqAttackWall(): void;
}

/**
 * Marches the role's army leg by leg. Switched on, it also chooses the cities and fights for them, whatever
 * the player looks at. It plans anew whenever the army stands elsewhere than planned, so that no lost
 * message and no refusal ends it.
 */
export class AutoFight {
	isOn = false;
	/** Where the march leads. */
	targetCityId = 0;
	private state: NewWorldAutoFightStateEnum = NewWorldAutoFightStateEnum.NORMAL;
	private mode: Mode = Mode.NEW_WORLD;
	/** The player has ordered this march himself. */
	private isManual = false;
	/** The present leg and those after it. */
	private legs: CityPath[] = [];
	private frames = -1;
	private steppedAt = 0;
	private watch: Timer | undefined;
	private arrivedAt = 0;
	/** The last order to march. */
	private lastOrder?: SentRequest;
	/** When it last asked where the army is, or told it to go elsewhere. */
	private askedAt = 0;
	/** The assembly city in which it has been. */
	private gatheredIn = 0;
	/** Until when each city is left alone. */
	private readonly spared = new Map<number, number>();
	/** What was told last, until an attack succeeds. */
	private told = "";
	/** Attacks that were refused one after the other. */
	private refusals = 0;

	constructor(private readonly world: Front) {}

	/** The machine works only while the war is fought. */
	set runs(runs: boolean) {
		this.watch?.cancel();
		this.watch = undefined;
		if (runs) {
			scheduler.registerUpdate(JOB, this.frame);
			// A busy device draws few frames, and a hidden page none.
			this.watch = clock.every(1000, () => {
				if (clock.now - this.steppedAt > LONGEST_STEP) this.step();
			});
		} else scheduler.unRegisterUpdate(JOB);
	}

	/** Asks the player, then begins: on the map, or only in the city where the army stands. */
	switchOn(mode: Mode): void {
		ask(() => ({
			question: lang("newworld.countrywar.info2"),
			consumeTip: ConsumeTipEnum.NEW_WORLD_AUTO_FIGHT,
			run: () => this.begin(mode),
			fail: () => events.emit(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE),
		}));
	}

	switchOff(): void {
		this.isOn = false;
		this.state = NewWorldAutoFightStateEnum.NORMAL;
		localStore.remove(noteKey());
		events.emit(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE);
	}

	/** Goes on after a new log-in in the middle of the war; false if it was off. */
	resume(): boolean {
		if (this.isOn || localStore.get(noteKey(), 0) <= clock.serverUTCTime)
			return false;
		this.begin(Mode.NEW_WORLD);
		this.tell(AutoFightNews.GOES_ON);
		return true;
	}

	endWar(): void {
		if (this.isOn) this.stop(AutoFightNews.WAR_OVER);
	}

	/** Offers to stop. */
	cancelAutoMask(): void {
		ask(() => ({
			question: lang("newworld.countrywar.info7"),
			run: () => this.switchOff(),
			fail: () => events.emit(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE),
		}));
	}

	/** Does something that crosses the machine's plans; while it is on, only after a question. */
	interrupt(action: () => void): void {
		if (this.isOn)
			ask(() => ({
				question: lang("newworld.countrywar.info7"),
				run: action,
			}));
		else action();
	}

	/** The march that the player orders. */
	moveToCity(cityId: number): void {
		const { moveStatus } = this.world;
		if (!isMapOpen()) return;
		if (moveStatus && moveStatus.move_end_time > clock.serverUTCTime) {
			warn(lang("newworld.countrywar.info8"));
			return;
		}
		if (this.world.curlife <= 0 && cityId === this.world.myCityId) {
			// The march on which it was beaten is over.
			this.halt();
			this.order(cityId);
			return;
		}
		this.walk(cityId);
		this.isManual = this.legs.length > 0;
		if (!this.isManual) this.tellNoWay();
	}

	// What the server sends

	/** The army stands, as it was called home or, by some servers, as a leg is over: then the march goes on. */
	onStand(cityId: number): void {
		const [leg] = this.legs;
		const isOnRoad = this.state === NewWorldAutoFightStateEnum.WALK_TIMING;
		const due = isOnRoad ? leg?.toCity : leg?.fromCity;
		if (cityId !== due?.ident) this.halt();
	}

	onInCity(cityId: number): void {
		if (cityId !== this.targetCityId || !(this.isManual || this.isOn)) return;
		this.halt();
		if (this.isOn) this.state = NewWorldAutoFightStateEnum.WALK;
	}

	onEnemies(): void {
		const { world } = this;
		const isFighting =
			this.state === NewWorldAutoFightStateEnum.FIGHT ||
			this.state === NewWorldAutoFightStateEnum.COUNTRY_WAR_FIGHT;
		if (!isFighting || isResting()) return;
		const { countryId } = app.role;
		const city = world.getCityInfo(this.place);
		const enemy = MathUtil.pick(
			world.battlePlayerAry.filter(
				({ life, country_id }) => life > 0 && country_id !== countryId,
			),
		);
		if (enemy) world.reqAttack(enemy.index);
		else if (city.curDefend > 0 && city.countryId !== countryId)
			world.reqAttackWall();
		else if (isOpen(V.NEW_WORLD_COUNTRY_WAR_VIEW))
			this.tell(AutoFightNews.NO_ENEMY);
		else this.leave();
	}

	/** Tells of an attack that it has made. */
	report(line: string | undefined): void {
		if (!this.isOn) return;
		this.told = "";
		this.refusals = 0;
		toast(lang("newworld.countrywar.info5"));
		if (!line) return;
		warn(line);
		writeToChat(line);
	}

	/** Tries again, later in another city: not every server asks for orders and a reserve. */
	onRefused(): void {
		if (!this.isOn) return;
		if (++this.refusals === MOST_REFUSALS)
			this.stop(weaknessOfArmy() || AutoFightNews.REFUSED);
		else if (this.refusals === FEW_REFUSALS) this.leave();
	}

	// The machine

	private readonly frame = () => {
		if (++this.frames % FRAMES_A_STEP === 0) this.step();
	};

	private step(): void {
		this.steppedAt = clock.now;
		this.steps[this.state]();
		const { moveStatus } = this.world;
		// By the server's clock the march may have ended a little later.
		const isStale = this.isLegOver && moveStatus?.status === Move.MOVING;
		if (isStale && clock.serverUTCTime - this.askedAt >= ASK_AGAIN) this.ask();
	}

	private readonly steps: Readonly<
		Record<NewWorldAutoFightStateEnum, () => void>
	> = {
		[NewWorldAutoFightStateEnum.NORMAL]: () => {},
		[NewWorldAutoFightStateEnum.WAIT]: () => this.decide(),
		[NewWorldAutoFightStateEnum.RE_SEARCH]: () => this.decide(),
		[NewWorldAutoFightStateEnum.WALK]: () => {
			if (!this.isLegOver) return;
			const [leg] = this.legs;
			if (!leg) this.arrive();
			else if (leg.fromCity.ident !== this.place) this.giveUp();
			else {
				const march = () => this.order(leg.toCity.ident);
				if (this.isManual) asWished(march);
				else march();
				this.state = NewWorldAutoFightStateEnum.WALK_TIMING;
			}
		},
		[NewWorldAutoFightStateEnum.WALK_TIMING]: () => {
			if (!this.isLegOver) return;
			if (this.legs[0]?.toCity.ident !== this.place) {
				if (!this.isOrderOpen) this.giveUp();
				return;
			}
			this.legs.shift();
			this.ask();
			if (this.legs.length) this.state = NewWorldAutoFightStateEnum.WALK;
			else this.arrive();
		},
		[NewWorldAutoFightStateEnum.FIGHT_DOWN_TIME]: () => {
			if (clock.serverUTCTime - this.arrivedAt >= WAIT_BEFORE_FIGHT)
				this.state = NewWorldAutoFightStateEnum.FIGHT;
		},
		[NewWorldAutoFightStateEnum.FIGHT]: () => this.fight(),
		[NewWorldAutoFightStateEnum.COUNTRY_WAR_FIGHT]: () => this.fight(),
	};

	/** Where the army's next march begins; a beaten one gathers in the legion's city. */
	private get place(): number {
		const { world } = this;
		return (world.curlife > 0 && world.getCurCityId()) || world.myCityId;
	}

	private get isLegOver(): boolean {
		return (this.world.moveStatus?.move_end_time ?? 0) < clock.serverUTCTime;
	}

	/** The server may still carry out the last order. The player's march waits for that, however late. */
	private get isOrderOpen(): boolean {
		const { isOn, lastOrder } = this;
		if (!lastOrder || lastOrder.outcome === "answered") return false;
		return !isOn || !lastOrder.outcome;
	}

	private begin(mode: Mode): void {
		const { world } = this;
		this.isOn = true;
		this.mode = mode;
		this.told = "";
		this.refusals = 0;
		this.gatheredIn = 0;
		this.spared.clear();
		localStore.set(
			noteKey(),
			world.battleRealStartTime() + CommonConfig.BATTLE_ACTION_TIME,
		);
		events.emit(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE);
		if (!world.isWarFighting) this.tell(AutoFightNews.BEFORE_WAR);
		else if (isResting()) this.tell(lang("newworld.countrywar.enemyinfo6"));
		// A march that the player has ordered is finished first.
		if (!this.isManual) this.decide();
	}

	private stop(reason: string): void {
		this.switchOff();
		warn(reason);
	}

	/** Tells once why the army waits. */
	private tell(reason: string): void {
		if (this.told !== reason) toast(reason);
		this.told = reason;
	}

	/** What to do next. While that can't be done yet, the next step asks again. */
	private decide(): void {
		const { world } = this;
		this.state = NewWorldAutoFightStateEnum.WAIT;
		if (!world.isWarFighting || isResting() || !this.isLegOver) return;
		if (!app.role.legion.isInLegion) this.stop(lang("bug.other25"));
		else if (!world.moveStatus?.to_city_id) this.callHome();
		else if (world.curlife <= 0) {
			this.tell(lang("bug.other58"));
			this.callHome();
		} else if (this.mode === Mode.NEW_WORLD_COUNTRY_WAR) {
			this.state = NewWorldAutoFightStateEnum.COUNTRY_WAR_FIGHT;
			this.rest();
		} else this.advance();
	}

	private advance(): void {
		const { place, world } = this;
		if (place === world.assembleCityId) this.gatheredIn = place;
		const target = chooseTarget(
			world,
			place,
			this.gatheredIn === world.assembleCityId,
			(id) => (this.spared.get(id) ?? 0) > clock.serverUTCTime,
		);
		if (target) this.walk(target);
		else if (place !== world.myCityId) this.callHome();
		else this.tell(AutoFightNews.NO_TARGET);
	}

	/** From there other roads lead on, and a beaten army is given new life. */
	private callHome(): void {
		const { myCityId } = this.world;
		if (myCityId && !this.isOrderOpen) this.order(myCityId);
	}

	private ask(): void {
		this.askedAt = clock.serverUTCTime;
		send(P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
	}

	private order(to_city_id: number): void {
		this.askedAt = clock.serverUTCTime;
		const order = send(P.C_2_S_NEWWORLD_MOVE_TO_CITY, { to_city_id });
		order?.ifInDoubt(() => this.ask());
		// None is sent while the same is under way.
		this.lastOrder = order ?? this.lastOrder;
	}

	private walk(to: number): void {
		const { place } = this;
		this.targetCityId = to;
		this.legs = wayTo(this.world, place, to);
		if (this.legs.length || (this.isOn && to === place))
			this.state = NewWorldAutoFightStateEnum.WALK;
		else this.halt();
	}

	/** Forgets the march. */
	private halt(): void {
		this.isManual = false;
		this.legs = [];
		this.state = this.isOn
			? NewWorldAutoFightStateEnum.WAIT
			: NewWorldAutoFightStateEnum.NORMAL;
	}

	/** The army doesn't go where it should. */
	private giveUp(): void {
		if (this.isManual && this.lastOrder?.outcome === "answered")
			this.tellNoWay();
		this.spare(this.targetCityId);
		this.halt();
	}

	private tellNoWay(): void {
		const isBeaten = this.world.curlife <= 0;
		warn(isBeaten ? lang("bug.other58") : "找不到移动路径");
	}

	private arrive(): void {
		this.world.enterCity(this.targetCityId);
		if (this.isOn) {
			this.isManual = false;
			this.state = NewWorldAutoFightStateEnum.FIGHT_DOWN_TIME;
			this.arrivedAt = clock.serverUTCTime;
			this.rest();
		} else {
			this.order(this.targetCityId);
			this.halt();
		}
		events.emit(EventEnum.NEW_WORLD_MOVE_STATUS);
	}

	private rest(): void {
		countdowns.setCD(
			CountryWarCdEnum.ATTACK_CD,
			CountryWarCdTimeEnum.ATTACK_CD,
		);
	}

	/** Asks for the enemies; the answer leads to the attack. */
	private fight(): void {
		const { world } = this;
		const isAsking = countdowns.getCDTime(CountryWarCdEnum.REFRESH_TEAM_CD) > 0;
		if (isResting() || isAsking) return;
		if (world.curlife > 0 && world.getCityInfo(this.place).canAttack)
			world.reqAttackTeam();
		else this.leave();
	}

	/** There is nothing more to do in this city. */
	private leave(): void {
		if (this.world.curlife > 0) this.spare(this.place);
		this.mode = Mode.NEW_WORLD;
		this.state = NewWorldAutoFightStateEnum.RE_SEARCH;
	}

	private spare(cityId: number): void {
		this.spared.set(cityId, clock.serverUTCTime + SPARED);
	}
}

/** What may keep the role's army from every fight; empty if nothing does. */
function weaknessOfArmy(): string {
	const { formation, charInfo, militaryOrder } = app.role;
	if (formation.getDefaultFormation()?.generals.size === 0)
		return lang("battle.failed.text1");
	if (charInfo?.soldier_num === 0) return lang("battle.failed.text4");
	return militaryOrder > 0 ? "" : lang("battle.failed.text5");
}
