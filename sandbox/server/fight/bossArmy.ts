import type { Army } from "./Army";
import { foeArmy } from "./foes";

/** The general who stands in for every boss. */
const BEAST_MASTER = 9014;
const CENTRE = 5;
/** A fair army has so many generals. */
const GENERALS = 5;

interface Boss {
	readonly name: string;
	readonly level: number;
	readonly soldierId: number;
	readonly skillId?: number;
	readonly soldiers: number;
}

/** A lone boss. He strikes like a fair army of his level, whatever men he has left. */
export function bossArmy({
	name,
	level,
	soldierId,
	skillId = 0,
	soldiers,
}: Boss): Army {
	const army = foeArmy({
		name,
		level,
		formationId: 2,
		Army: [{ index: CENTRE, generalId: BEAST_MASTER, soldierId }],
	});
	const fighters = army.fighters.map((fair) => ({
		...fair,
		name,
		skillId,
		soldiers,
		maxSoldiers: soldiers,
		strikesWith: GENERALS * fair.soldiers,
	}));
	return { ...army, fighters };
}
