/** A value for each kind of blow: ordinary (by leadership), tactic (by strength) and stratagem (by intellect). */
export interface BlowValues {
	readonly normal: number;
	readonly tactic: number;
	readonly stratagem: number;
}

/** A general with his soldiers, as he goes into a fight. */
export interface Fighter {
	/** Place in the formation, 1 to 9. */
	readonly pos: number;
	readonly generalId: number;
	/** Left out, the table's name is shown. */
	readonly name?: string;
	readonly level: number;
	readonly soldierId: number;
	/** 0: he has only the ordinary blow. */
	readonly skillId: number;
	readonly skillLevel: number;
	readonly soldiers: number;
	readonly maxSoldiers: number;
	/** Final values: equipment and the soldiers' rates are counted in. */
	readonly attack: BlowValues;
	readonly defence: BlowValues;
	/** Chances from 0 to 1, beside those that everybody has. */
	readonly critical?: number;
	readonly counter?: number;
	/** Share of every loss that he is spared, 0 to 1. */
	readonly protection?: number;
	/** Skills of his weapon, seal or troops: one of them may follow any blow. */
	readonly extraSkills?: readonly number[];
	/** A boss strikes like so many soldiers, whatever he has left. */
	readonly strikesWith?: number;
	/** Item id of his war flag. */
	readonly flag?: number;
	/** Id of the skin that he wears. */
	readonly collectionId?: number;
}

/** One side of a fight. */
export interface Army {
	readonly name: string;
	readonly level: number;
	readonly formationId: number;
	readonly fighters: readonly Fighter[];
	/** The lord's own skill, used before the first blow. */
	readonly masterSkill?: number;
	/** As a defender it strikes first, unless the attacker is swift too. */
	readonly isSwift?: boolean;
	/** Hundredths of a percent of every loss that the side is spared. */
	readonly decHurt?: number;
	readonly book?: {
		readonly id: number;
		readonly rank: number;
		readonly level: number;
	};
}

/** The army as a fight has left it, for the next one. */
export const afterFight = (
	army: Army,
	left: ReadonlyMap<number, number>,
): Army => ({
	...army,
	fighters: army.fighters
		.map((one) => ({ ...one, soldiers: left.get(one.pos) ?? one.soldiers }))
		.filter(({ soldiers }) => soldiers > 0),
});

/** The army at full strength. */
export const rested = (army: Army): Army => ({
	...army,
	fighters: army.fighters.map((one) => ({ ...one, soldiers: one.maxSoldiers })),
});

/** The army with these factors on all its attack and defence. */
export function strengthened(
	army: Army,
	attack: number,
	defence: number,
): Army {
	const times = (values: BlowValues, factor: number) => ({
		normal: values.normal * factor,
		tactic: values.tactic * factor,
		stratagem: values.stratagem * factor,
	});
	const fighters = army.fighters.map((one) => ({
		...one,
		attack: times(one.attack, attack),
		defence: times(one.defence, defence),
	}));
	return { ...army, fighters };
}

/** One side of a team battle. Its armies enter in this order. */
export interface Party {
	readonly name: string;
	readonly armies: readonly Army[];
}
