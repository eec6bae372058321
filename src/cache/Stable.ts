import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";
import { HorseData } from "#cache/stable/HorseData";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { HorseForce } from "#utils/GeneralPower";

type Info = ReceivedRecord<typeof P.S_2_C_HORSE_INFO>;

const NO_FORCE: HorseForce = {
	horse_general_attr: 0,
	horse_eq_attr: 0,
	horse_ext_attr: 0,
	horse_rate_attr: 0,
};

/** The role's horses. */
export class Stable extends Cache {
	forageNum = 0;
	lowForageNum = 0;
	/** Rushes of today and of all days, bought places, and the score of achievements. */
	curRushTrainNum = 0;
	rushTotalNum = 0;
	trainNum = 0;
	achSorce = 0;
	/** What the horses add to power. */
	horseForceValue = NO_FORCE;
	/** One horse of each bloodline that the role has, by id. */
	horseDataMap: ReadonlyMap<number, HorseData> = new Map();

	constructor() {
		super("Stable");
		this.on(P.S_2_C_HORSE_INFO, (info) => {
			this.forageNum = info.forageNum;
			this.lowForageNum = info.lowForageNum;
			this.curRushTrainNum = info.rushTrainNum;
			this.rushTotalNum = info.rushTotalNum;
			this.trainNum = info.trainNum;
			this.achSorce = info.achSorce;
			this.takeHorses(info.horseInfos);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_STABLE);
			this.weigh();
			events.emit(EventEnum.STABLE_INFO);
		});
	}

	/** What the horses' further attributes add up to; the type doesn't narrow the sum. */
	getHorseEffectByType(_type: number): number {
		return [...this.horseDataMap.values()]
			.flatMap(({ row }) => row.exAttr)
			.reduce((sum, { value }) => sum + Math.trunc(value), 0);
	}

	private takeHorses(infos: Info["horseInfos"]): void {
		const horses = new Map<number, HorseData>();
		for (const { ident, exp, isTrain } of infos) {
			const row = app.staticData.horseJson.getItemById(ident);
			if (!row) continue;
			const horse = new HorseData(row);
			horse.exp = exp;
			horse.isTrain = isTrain === 1;
			horse.isGot = true;
			horses.set(ident, horse);
		}
		this.horseDataMap = horses;
	}

	private weigh(): void {
		const before = this.horseForceValue;
		const horses = [...this.horseDataMap.values()];
		const sum = (value: (horse: HorseData) => number) =>
			horses.reduce((total, horse) => total + value(horse), 0);
		const now = {
			horse_general_attr: sum((horse) => horse.horseGeneralAttr),
			horse_eq_attr: sum((horse) => horse.horseEqAttr),
			horse_ext_attr: sum((horse) => horse.horseExAttr),
			horse_rate_attr: sum((horse) => horse.horseGeneralRateAttr),
		};
		this.horseForceValue = now;
		const hasChanged = Object.entries(now).some(
			([name, value]) => before[name as keyof HorseForce] !== value,
		);
		if (!hasChanged) return;
		this.tellGenerals(now, (effect) =>
			sum((horse) => horse.getGeneralAttrMap().get(effect) ?? 0),
		);
		RolePower.instance.computeTotalPower();
	}

	/** Generals show what horses add to their qualities. */
	private tellGenerals(
		force: HorseForce,
		sumOf: (effect: number) => number,
	): void {
		const { fightForceAttrs } = app.role.general;
		if (!fightForceAttrs) return;
		fightForceAttrs.horseRateAttr = force.horse_rate_attr;
		fightForceAttrs.horseEqAttr = force.horse_eq_attr;
		fightForceAttrs.horseExAttr = force.horse_ext_attr;
		fightForceAttrs.horseLeaderAttr = sumOf(EFFECT_TYPE.LEADER);
		fightForceAttrs.horseAttackAttr = sumOf(EFFECT_TYPE.ATTACK);
		fightForceAttrs.horseMentalityAttr = sumOf(EFFECT_TYPE.MENTAL);
	}
}
