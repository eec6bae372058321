import { EFFECT_TYPE } from "#core/enum/TypeEnum";

/** What the power formula reads of a general. */
export interface GeneralStrength {
	readonly leader: number;
	readonly attack: number;
	readonly mental: number;
	readonly tavern_add_attack: number;
	readonly tavern_add_leader: number;
	readonly tavern_add_mentality: number;
	readonly leader_atk: number;
	readonly leader_atk_def: number;
	readonly policy_atk: number;
	readonly policy_atk_def: number;
	readonly attack_atk: number;
	readonly attack_atk_def: number;
	readonly crit_rate: number;
	readonly beat_back_rate: number;
	readonly dec_injury_rate: number;
	readonly transfer_soldier_times: number;
	readonly skill_level: number;
	readonly max_soldiers: number;
	/** What sworn brothers add, by `EFFECT_TYPE`. */
	readonly sworn_addon: ReadonlyMap<number, number>;
}

/** A contribution to power: plain points, and a share. */
export interface Force {
	readonly forceValue: number;
	readonly forceRate: number;
}

/** What a role's horses add. */
export interface HorseForce {
	readonly horse_general_attr: number;
	readonly horse_eq_attr: number;
	readonly horse_ext_attr: number;
	readonly horse_rate_attr: number;
}

/** What a role's achievements add to each of its generals. */
export interface PowerGains {
	readonly level: number;
	readonly confidants: Force;
	readonly medals: Force;
	readonly technologies: Force;
	readonly books: Force;
	readonly souls: number;
	readonly horses: HorseForce;
	readonly officerRate: number;
	readonly citySkinRate: number;
	readonly appointmentRate: number;
}

/** Fight power of one general, a whole number. */
export function generalPower(
	general: GeneralStrength,
	gains: PowerGains,
): number {
	const sworn = (type: EFFECT_TYPE) => general.sworn_addon.get(type) ?? 0;
	const qualities =
		general.leader +
		general.attack +
		general.mental +
		general.tavern_add_attack +
		general.tavern_add_leader +
		general.tavern_add_mentality +
		sworn(EFFECT_TYPE.LEADER) +
		sworn(EFFECT_TYPE.ATTACK) +
		sworn(EFFECT_TYPE.MENTAL);
	const equipment =
		general.leader_atk +
		general.leader_atk_def +
		general.policy_atk +
		general.policy_atk_def +
		general.attack_atk +
		general.attack_atk_def +
		sworn(EFFECT_TYPE.PHYSICS_ATTACK) +
		sworn(EFFECT_TYPE.PHYSICS_DEFENSE) +
		sworn(EFFECT_TYPE.PLAN_ATTACK) +
		sworn(EFFECT_TYPE.PLAN_DEFENSE) +
		sworn(EFFECT_TYPE.TACTICS_ATTACK) +
		sworn(EFFECT_TYPE.TACTICS_DEFENSE) +
		3 * sworn(EFFECT_TYPE.ALL_ATTACK) +
		3 * sworn(EFFECT_TYPE.ALL_DEFENSE);
	const chances =
		general.crit_rate +
		sworn(EFFECT_TYPE.CRIT_PROBABILITY) +
		general.beat_back_rate +
		sworn(EFFECT_TYPE.BEAT_BACK_PROBABILITY) +
		general.dec_injury_rate +
		sworn(EFFECT_TYPE.REDUCTION_PERCENT);

	// Fractions are dropped at the end: another order of the sums may lose a point.
	const { confidants, medals, technologies, books, horses } = gains;
	const base =
		qualities +
		horses.horse_general_attr +
		(equipment +
			horses.horse_eq_attr +
			confidants.forceValue +
			medals.forceValue +
			gains.souls +
			technologies.forceValue +
			books.forceValue) /
			150 +
		(chances + horses.horse_ext_attr) / 4 +
		general.max_soldiers / 250 +
		35 * (technologies.forceRate + medals.forceRate + horses.horse_rate_attr);
	const factor =
		1 +
		confidants.forceRate +
		gains.level / 200 +
		gains.officerRate / 2 +
		Math.min(0.8, 0.2 * general.transfer_soldier_times) +
		gains.appointmentRate / 2 +
		gains.citySkinRate +
		books.forceRate / 6;
	return Math.trunc(base * factor + skillPower(general.skill_level));
}

/** 20 for every level of the skill, 100 for every tenth one instead. */
function skillPower(level: number): number {
	const tens = Math.trunc(level / 10);
	return 20 * (5 * tens + (level - tens));
}
