import { table } from "#sandbox/content/pack";
import {
	generalRow,
	occupationOf,
	soldierRow,
} from "../features/generals/Member";
import type { Army, Fighter } from "./Army";

/** A unit of a troop, as map files write it. */
export interface FoeUnit {
	/** Its place, 1 to 9. */
	readonly index: number;
	readonly generalId: number;
	/** Left out, the first kind of the general's occupation. */
	readonly soldierId?: number;
	/** Left out, as many as a fair army of the level has. */
	readonly soldierNum?: number;
}

/** A troop, as map files write it. */
export interface FoeTroop {
	readonly name: string;
	readonly level: number;
	readonly formationId: number;
	readonly skillLevel?: number;
	readonly masterSkill?: number;
	readonly fastAttack?: number;
	readonly Army: readonly FoeUnit[];
}

/** Factors on what a foe of the level has. */
export interface Might {
	readonly attack?: number;
	readonly defence?: number;
	readonly soldiers?: number;
}

/** A troop that no player leads. Its level stands in for equipment. */
export function foeArmy(troop: FoeTroop, might: Might = {}): Army {
	const { name, level, formationId, masterSkill, fastAttack } = troop;
	const fighters = troop.Army.map((unit) => foeOf(unit, troop, might));
	const isSwift = Boolean(fastAttack);
	return { name, level, formationId, masterSkill, isSwift, fighters };
}

/** A fair army of these generals, on the places of a formation in the order in which they open. */
export function fairArmy(
	lord: { name: string; level: number; generals: readonly number[] },
	might: Might = {},
	formationId = 2,
): Army {
	const { name, level, generals } = lord;
	const places = Object.entries(
		table("Formation").Formation[formationId]?.new_location ?? {},
	)
		.filter(([, opens]) => opens > 0)
		.sort(([, a], [, b]) => a - b);
	const units = places.flatMap(([index], at) => {
		const generalId = generals[at];
		return generalId ? [{ index: Number(index), generalId }] : [];
	});
	return foeArmy({ name, level, formationId, Army: units }, might);
}

function foeOf(
	unit: FoeUnit,
	{ level, skillLevel = 1 }: FoeTroop,
	{ attack = 1, defence = 1, soldiers: share = 1 }: Might,
): Fighter {
	const { index: pos, generalId } = unit;
	const row = generalRow(generalId);
	const soldierId = unit.soldierId ?? occupationOf(generalId).soldierId1;
	const rates = soldierRow(soldierId);
	const points = (base: number, increase: number) =>
		10 * (base + increase * (level - 1)) + 7 * level + level ** 2 / 12;
	const leader = points(row.leader, row.leaderIncrease);
	const strength = points(row.strength, row.strengthIncrease);
	const intellect = points(row.intellect, row.intellectIncrease);
	const fair = row.soldierNum + 170 * level + 1.4 * level ** 2;
	const soldiers = Math.round((unit.soldierNum ?? fair) * share);
	return {
		pos,
		generalId,
		level,
		soldierId,
		skillId: row.skillId,
		skillLevel,
		soldiers,
		maxSoldiers: soldiers,
		attack: {
			normal: leader * rates.leaderAtkRate * attack,
			tactic: strength * rates.strengthAtkRate * attack,
			stratagem: intellect * rates.intellectAtkRate * attack,
		},
		defence: {
			normal: leader * rates.leaderDefRate * defence,
			tactic: strength * rates.strengthDefRate * defence,
			stratagem: intellect * rates.intellectDefRate * defence,
		},
	};
}
