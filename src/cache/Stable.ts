import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";
import { type AttrMap, HorseData } from "#cache/stable/HorseData";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import type { HorseInfo } from "#network/protocol/stable";
import { send } from "#network/send";
import {
	achievementHourExp,
	commonHourExp,
	extraRushMinutes,
	type Forage,
	horseForce,
	rushesADay,
	rushPrice,
	specialHourExp,
} from "#rules/stableRules";
import type { HorseForce } from "#utils/GeneralPower";
import { sum } from "#utils/sum";

type Rush = ReceivedRecord<typeof P.S_2_C_HORSE_TRAIN_RUSH>;
type Feeding = ReceivedRecord<typeof P.S_2_C_HORSE_FEED_FORAGE>;

const training = () => app.staticData.horseTrainingJson.settings;

/** The role's horses: at most one of each bloodline. */
export class Stable extends Cache {
	/** Rushes of today and of all days, bought places, and the score of achievements. */
	curRushTrainNum = 0;
	rushTotalNum = 0;
	trainNum = 0;
	achSorce = 0;
	/** The bloodline that has inspired last, and the server time at which that ends. */
	buffId = -1;
	buffTimes = 0;
	/** What the horses add to power. */
	horseForceValue = horseForce([]);

	private readonly byBlood = new Map<number, HorseData>();
	private records?: ReadonlyMap<number, HorseData>;

	constructor() {
		super("Stable");
		this.on(P.S_2_C_HORSE_INFO, (info) => {
			const { material } = app.role;
			material.updateResourceById(Kind.FORAGE, info.forageNum);
			material.updateResourceById(Kind.LOW_FORAGE, info.lowForageNum);
			this.curRushTrainNum = info.rushTrainNum;
			this.rushTotalNum = info.rushTotalNum;
			this.trainNum = info.trainNum;
			this.achSorce = info.achSorce;
			for (const horse of info.horseInfos) this.take(horse);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE);
			this.updatePower();
			events.emit(EventEnum.STABLE_INFO);
		});
		this.on(P.S_2_C_HORSE_SINGLE_INFO, ({ horseInfo }) => {
			this.take(horseInfo);
			this.updatePower();
			events.emit(EventEnum.STABLE_HORSE_INFO, horseInfo.ident);
		});
		this.on(P.S_2_C_HORSE_UNLOCK, ({ ident }) => {
			const horse = this.getHorseJsonById(ident);
			if (horse) this.hold(horse);
			this.updatePower();
			events.emit(EventEnum.STABLE_UNLOCK_HORSE, ident);
		});
		this.on(P.S_2_C_HORSE_LEVEL_UP, ({ ident: curId, nextId }) => {
			const horse = this.getHorseById(curId);
			if (horse) this.moveOn(horse, nextId);
			else events.emit(EventEnum.STABLE_UPGRADE_STAR, { curId, nextId });
		});
		this.on(P.S_2_C_HORSE_TRAIN, ({ blood, isTrain: flag }) => {
			const horse = this.getHorseByBloodId(blood);
			const isTrain = flag === 1;
			if (horse) horse.isTrain = isTrain;
			events.emit(EventEnum.STABLE_TRAIN_HORSE, { blood, isTrain });
		});
		this.on(P.S_2_C_HORSE_TRAIN_RUSH, (rush) => this.takeRush(rush));
		this.on(P.S_2_C_HORSE_BUY_TRAIN_NUM, ({ trainNum }) => {
			this.trainNum = trainNum;
			events.emit(EventEnum.STABLE_BUY_POS, trainNum);
		});
		this.on(P.S_2_C_HORSE_INSPIRE, ({ effectId, effectTime }) => {
			// A load of the stable tells of it, too, and has counted it already.
			const isNew = effectId !== this.buffId || effectTime !== this.buffTimes;
			this.buffId = effectId;
			this.buffTimes = effectTime;
			if (isNew && answeredRequest(P.C_2_S_HORSE_INSPIRE))
				this.curRushTrainNum++;
			events.emit(EventEnum.STABLE_BUFF);
		});
		this.on(P.S_2_C_HORSE_FEED_FORAGE, (feeding) =>
			this.takeFeeding(Kind.FORAGE, feeding),
		);
		this.on(P.S_2_C_HORSE_FEED_LOW_FORAGE, (feeding) =>
			this.takeFeeding(Kind.LOW_FORAGE, feeding),
		);
	}

	/** Has a finished horse inspire the others, which costs one of the day's rushes. */
	inspire(blood: number): void {
		send(P.C_2_S_HORSE_INSPIRE, { blood });
	}

	/** One record for each row of the table, by ident. The role's horses are these same records. */
	get horseJsonInfoMap(): ReadonlyMap<number, HorseData> {
		this.records ??= new Map(
			app.staticData.horseJson.rows.map((row) => [
				row.ident,
				new HorseData(row),
			]),
		);
		return this.records;
	}

	/** The horses that the role has. */
	get horses(): HorseData[] {
		return [...this.byBlood.values()];
	}

	get horsePosNum(): number {
		return 1 + this.trainNum;
	}

	get curTrainNum(): number {
		return this.horses.filter(({ isTrain }) => isTrain).length;
	}

	get remainTrainNum(): number {
		return this.horsePosNum - this.curTrainNum;
	}

	/** Rushes and inspirations that are left today. */
	get lashRushNum(): number {
		return rushesADay(app.role.vipLevel) - this.curRushTrainNum;
	}

	/** Negative once the inspiration is over. */
	get buffLeftTime(): number {
		return this.buffTimes - clock.serverUTCTime;
	}

	getHorseJsonById(ident: number): HorseData | undefined {
		return this.horseJsonInfoMap.get(ident);
	}

	getHorseById(ident: number): HorseData | undefined {
		return this.horses.find((horse) => horse.ident === ident);
	}

	getHorseByBloodId(blood: number): HorseData | undefined {
		return this.byBlood.get(blood);
	}

	/** The strength of a bloodline's inspiration, in hundredths. */
	getBuffParamById(blood: number): number {
		return app.staticData.horseBloodJson.findItem(blood)?.buffParam ?? 0;
	}

	/** The steps of a bloodline, lowest first. */
	getBloodList(blood: number): HorseData[] {
		return [...this.horseJsonInfoMap.values()]
			.filter((horse) => horse.blood === blood)
			.sort((a, b) => a.level - b.level);
	}

	getMaxLevel(blood: number): number {
		return this.getBloodList(blood).at(-1)?.level ?? 0;
	}

	/** For each listed bloodline the role's horse, or else the lowest step. */
	getShowList(): HorseData[] {
		return app.staticData.horseBloodJson
			.getHorseBloodList()
			.filter(({ canShow }) => canShow)
			.flatMap(
				({ ident }) =>
					this.getHorseByBloodId(ident) ?? this.getBloodList(ident)[0] ?? [],
			);
	}

	getCommonHourExp(): number {
		return commonHourExp(training(), app.role.level);
	}

	getSpecialHourExp(): number {
		return specialHourExp(training(), this.rushTotalNum);
	}

	getAchievementExp(): number {
		return achievementHourExp(this.achSorce);
	}

	getRushSpecialExpTime(): number {
		return extraRushMinutes(training(), this.rushTotalNum);
	}

	/** Gold for the next rush, before the discount. */
	getCurPaymentVal(): number {
		return rushPrice(training(), this.curRushTrainNum + 1);
	}

	/** Level and gold for the next training place, while one is for sale. */
	getBuyPosSetting(): readonly number[] | undefined {
		return CommonConfig.HORSE_POSITION_TO_BUY[this.trainNum];
	}

	/** The six values of all horses' stars together; nothing without a horse. */
	getTotalEqAttrs(): number[] | undefined {
		const lists = this.horses.map((one) => one.getAttrListByStar(one.starLv));
		return lists[0]?.map((_, i) => sum(lists, (values) => values[i]));
	}

	getTotalHorseLvMap(): AttrMap {
		return this.total((horse) => [
			...horse.getGeneralAttrMap(),
			...horse.getExAttrMap(),
		]);
	}

	getTotalRateAttrs(): AttrMap {
		return this.total((horse) => [...horse.getGeneralRateAttrMap()]);
	}

	/** What the horses' further attributes add up to; the type doesn't narrow the sum. */
	getHorseEffectByType(_type: number): number {
		return sum(
			this.horses.flatMap(({ row }) => row.exAttr),
			({ value }) => Math.trunc(value),
		);
	}

	doSpeedUp(blood: number): void {
		send(P.C_2_S_HORSE_TRAIN_RUSH, { blood });
	}

	private total(entriesOf: (horse: HorseData) => [number, number][]): AttrMap {
		const sums = new Map<number, number>();
		for (const [type, value] of this.horses.flatMap(entriesOf))
			sums.set(type, (sums.get(type) ?? 0) + value);
		return sums;
	}

	private take({ ident, exp, isTrain }: RecordOf<typeof HorseInfo>): void {
		const horse = this.getHorseJsonById(ident);
		if (!horse) return;
		horse.exp = exp;
		horse.isTrain = isTrain === 1;
		this.hold(horse);
	}

	/** It takes the place of the bloodline's former step. */
	private hold(horse: HorseData): void {
		const former = this.byBlood.get(horse.blood);
		if (former && former !== horse)
			Object.assign(former, { exp: 0, isTrain: false, isGot: false });
		horse.isGot = true;
		this.byBlood.set(horse.blood, horse);
	}

	private moveOn(horse: HorseData, nextId: number, exp?: number): void {
		const next = this.getHorseJsonById(nextId);
		if (!next) return;
		next.exp = exp ?? next.exp;
		next.isTrain = horse.isTrain;
		this.hold(next);
		this.updatePower();
		events.emit(EventEnum.STABLE_UPGRADE_STAR, { curId: horse.ident, nextId });
	}

	private takeRush(rush: Rush): void {
		const { ident, blood, exp, rushTrainNum, rate } = rush;
		this.rushTotalNum = rush.rushTotalNum;
		this.curRushTrainNum = rushTrainNum;
		const horse = this.getHorseByBloodId(blood);
		if (!horse) return;
		const expAdd = exp - horse.exp;
		if (ident === horse.ident) horse.exp = exp;
		else this.moveOn(horse, ident, exp);
		this.updatePower();
		const payload = { blood, exp, rushTrainNum, expAdd, rate };
		events.emit(EventEnum.STABLE_SPEEDUP, payload);
	}

	private takeFeeding(kind: Forage, { num, ident, blood, exp }: Feeding): void {
		app.role.material.updateResourceById(kind, num);
		const horse = this.getHorseByBloodId(blood);
		if (horse) horse.exp = exp;
		events.emit(EventEnum.STABLE_FEED_FORAGE, { blood, exp });
		if (horse && ident !== horse.ident) this.moveOn(horse, ident, exp);
		this.updatePower();
	}

	private updatePower(): void {
		const before = this.horseForceValue;
		const now = horseForce(this.horses);
		this.horseForceValue = now;
		const hasChanged = Object.entries(now).some(
			([name, value]) => before[name as keyof HorseForce] !== value,
		);
		if (!hasChanged) return;
		this.updateGenerals(now);
		RolePower.instance.computeTotalPower();
	}

	/** Generals show what horses add to their qualities. */
	private updateGenerals(force: HorseForce): void {
		const { fightForceAttrs } = app.role.general;
		if (!fightForceAttrs) return;
		const sums = this.getTotalHorseLvMap();
		fightForceAttrs.horseRateAttr = force.horse_rate_attr;
		fightForceAttrs.horseEqAttr = force.horse_eq_attr;
		fightForceAttrs.horseExAttr = force.horse_ext_attr;
		fightForceAttrs.horseLeaderAttr = sums.get(EFFECT_TYPE.LEADER) ?? 0;
		fightForceAttrs.horseAttackAttr = sums.get(EFFECT_TYPE.ATTACK) ?? 0;
		fightForceAttrs.horseMentalityAttr = sums.get(EFFECT_TYPE.MENTAL) ?? 0;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The horse's ident. */
		[EventEnum.STABLE_UNLOCK_HORSE]: number;
		[EventEnum.STABLE_HORSE_INFO]: number;
		/** Places bought so far. */
		[EventEnum.STABLE_BUY_POS]: number;
		[EventEnum.STABLE_UPGRADE_STAR]: { curId: number; nextId: number };
		[EventEnum.STABLE_TRAIN_HORSE]: { blood: number; isTrain: boolean };
		[EventEnum.STABLE_FEED_FORAGE]: { blood: number; exp: number };
		/** `expAdd` may be 0 or less when the horse has moved to its next step. */
		[EventEnum.STABLE_SPEEDUP]: {
			blood: number;
			exp: number;
			rushTrainNum: number;
			expAdd: number;
			rate: number;
		};
	}
}
