/*
 * Turns a role's generals into the numbers that a fight needs and books what the fight costs them.
 * armyOf takes the line-up of a formation and lets fighterOf combine each general's record,
 * effects and soldier rates; influences may then override single fields. After the fight
 * spendSoldiers needs that same army, since it measures losses against the soldiers counted there.
 * It adds them to each member's missing count, and fillUp pays these off from the reserve.
 */
import { GeneralUpdateEnum } from "#core/enum/GeneralEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Army, Fighter } from "../../fight/Army";
import type { Role } from "../../Role";
import { SOLDIERS } from "../../stocks";
import { formationEffects } from "./formationLevels";
import { influences } from "./influences";
import { type Member, soldierRow } from "./Member";
import { lineUp, membersOf, roster } from "./roster";
import {
	effectsForAll,
	effectsInFight,
	effectsOf,
	recordOf,
	skillOf,
	sumOf,
} from "./values";

/** Points of attack and of defence that one point of an attribute is worth. */
const POINTS_AN_ATTRIBUTE = 10;

/** A general's fighting values, on a place of a formation. */
export function fighterOf(
	role: Role,
	member: Member,
	pos: number,
	formation = roster.of(role).defaultFormation,
): Fighter {
	// Gathered once and handed to both calls below, so that the record and the fight effects rest
	// on the same list.
	const forAll = effectsForAll(role);
	const record = recordOf(role, member, forAll);
	const parts = influences().map(({ fighter }) => fighter?.(role, member));
	// Where two influences set the same field, the later one wins. Extra skills are the exception:
	// they are joined from all parts, and the list exists even when no part gives any.
	const extra: Partial<Fighter> = Object.assign({}, ...parts, {
		extraSkills: parts.flatMap((part) => part?.extraSkills ?? []),
	});
	// An influence may put other soldiers under him; the attack and defence rates then come from
	// that row.
	const soldierId = extra.soldierId ?? record.battle_soldier_id;
	const rates = soldierRow(soldierId);
	const hidden = effectsInFight(role, member, forAll);
	const more = sumOf(hidden);
	// Unlike more, which sees just the hidden effects, this sum also holds his own and the
	// formation's. Formation chances come multiplied by 100, so the division by 100 below turns 5
	// back into 0.05.
	const all = sumOf([
		...effectsOf(role, member),
		...hidden,
		...formationEffects(role, formation),
	]);
	const leader =
		record.leader + record.tavern_add_leader + more(EFFECT_TYPE.LEADER);
	const strength =
		record.attack + record.tavern_add_attack + more(EFFECT_TYPE.ATTACK);
	const mental =
		record.mental + record.tavern_add_mentality + more(EFFECT_TYPE.MENTAL);
	// Points are added before the rate and the share multiply. An attribute of 200 with 300
	// points, a rate of 1.2 and a share of 0.1 gives (2000 + 300) * 1.2 * 1.1 = 3036.
	const valueWith =
		(allPoints: number, allShare: number) =>
		(attribute: number, rate: number, points: number, share: number) =>
			Math.round(
				(POINTS_AN_ATTRIBUTE * attribute + all(points, allPoints)) *
					rate *
					(1 + all(share, allShare)),
			);
	const attack = valueWith(
		EFFECT_TYPE.ALL_ATTACK,
		EFFECT_TYPE.ALL_ATTACK_PERCENT,
	);
	const defence = valueWith(
		EFFECT_TYPE.ALL_DEFENSE,
		EFFECT_TYPE.ALL_DEFENSE_PERCENT,
	);
	// The spread of extra must stay last, or the influences could not replace the values computed
	// here.
	return {
		pos,
		generalId: member.id,
		name: record.name,
		level: member.level,
		soldierId,
		skillId: skillOf(role, member, record),
		skillLevel: record.skill_level,
		soldiers: Math.min(record.current_soldiers, member.limit || Infinity),
		maxSoldiers: record.max_soldiers,
		attack: {
			normal: attack(
				leader,
				rates.leaderAtkRate,
				EFFECT_TYPE.PHYSICS_ATTACK,
				EFFECT_TYPE.PHYSICS_ATTACK_PERCENT,
			),
			tactic: attack(
				strength,
				rates.strengthAtkRate,
				EFFECT_TYPE.PLAN_ATTACK,
				EFFECT_TYPE.PLAN_ATTACK_PERCENT,
			),
			stratagem: attack(
				mental,
				rates.intellectAtkRate,
				EFFECT_TYPE.TACTICS_ATTACK,
				EFFECT_TYPE.TACTICS_ATTACK_PERCENT,
			),
		},
		defence: {
			normal: defence(
				leader,
				rates.leaderDefRate,
				EFFECT_TYPE.PHYSICS_DEFENSE,
				EFFECT_TYPE.PHYSICS_DEFENSE_PERCENT,
			),
			tactic: defence(
				strength,
				rates.strengthDefRate,
				EFFECT_TYPE.PLAN_DEFENSE,
				EFFECT_TYPE.PLAN_DEFENSE_PERCENT,
			),
			stratagem: defence(
				mental,
				rates.intellectDefRate,
				EFFECT_TYPE.TACTICS_DEFENSE,
				EFFECT_TYPE.TACTICS_DEFENSE_PERCENT,
			),
		},
		critical: all(EFFECT_TYPE.CRIT_PROBABILITY) / 100,
		counter: all(EFFECT_TYPE.BEAT_BACK_PROBABILITY) / 100,
		protection: all(EFFECT_TYPE.REDUCTION_PERCENT) / 100,
		collectionId: member.skin,
		...extra,
	};
}

/** The role's side of a fight, by default in the formation that it has chosen. */
export function armyOf(
	role: Role,
	formationId = roster.of(role).defaultFormation,
): Army {
	// Influences are assigned over the finished army, so one of them can replace even the list of
	// fighters.
	return Object.assign(
		{
			name: role.name,
			level: role.level,
			formationId,
			fighters: lineUp(role, formationId).map(({ pos, member }) =>
				fighterOf(role, member, pos, formationId),
			),
		},
		...influences().map(({ army }) => army?.(role)),
	);
}

/** Books the losses of a fight, from the soldiers left on each place, and replaces them from the reserve. */
export function spendSoldiers(
	role: Role,
	army: Army,
	left: ReadonlyMap<number, number>,
): void {
	for (const { pos, generalId, soldiers } of army.fighters) {
		const member = membersOf(role).find(({ id }) => id === generalId);
		if (!member) continue;
		// A place absent from the map counts as unhurt, and more soldiers left than had started is
		// no gain.
		const lost = Math.max(0, soldiers - (left.get(pos) ?? soldiers));
		const effect = sumOf(effectsInFight(role, member));
		const healed = Math.min(1, effect(EFFECT_TYPE.POSTWAR_RECOVER_PERCENT));
		// With 1000 soldiers, 400 left and a recovery of 0.25, 600 are lost and 450 go missing.
		// The cap of 1 above keeps recovery from lowering older losses.
		member.missing += Math.round(lost * (1 - healed));
	}
	fillUp(role);
}

/** Replaces lost soldiers as far as the reserve lasts, first for those who fight. */
export function fillUp(role: Role): void {
	const fighting = lineUp(role).map(({ member }) => member);
	// The set drops the second mention of a general but keeps the first position, which leaves the
	// fighters in front.
	const wounded = [...new Set([...fighting, ...membersOf(role)])].filter(
		({ missing }) => missing > 0,
	);
	if (!wounded.length) return;
	for (const member of wounded) {
		// The reserve is read anew for each general because the payment before has shrunk it. With
		// 500 in reserve and 300 and 400 missing, the first is made whole and the second still
		// lacks 200.
		const num = Math.min(member.missing, role.amount(SOLDIERS));
		if (num && role.pay({ type: SOLDIERS, num })) member.missing -= num;
	}
	// Everyone who was wounded is listed, even if the reserve had nothing left for him.
	role.send(P.S_2_C_UPDATE_GENARALINFO, {
		values: wounded.map((member) => ({
			general_id: member.id,
			type: GeneralUpdateEnum.CURRENT_SOLDIER_NUM,
			value: recordOf(role, member).current_soldiers,
		})),
	});
}
