/*
 * Adds up what the confidants give to each attribute and writes every sum as a line of a list. The
 * sums are made in one pass over the persons, keyed by attribute type.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { effectAt } from "#rules/confidantRules";
import { effectName } from "#utils/effectName";

/** What all confidants add to one attribute: by their dear levels, and by their happiness. */
export interface Bonus {
	readonly type: number;
	readonly attr: number;
	readonly happy: number;
}

/**
 * Gives one entry per type found, in rising order of type, and an empty array for no confidants. A
 * missing effect counts as 0. Two persons of type 3 with dear effects of 10 and 15 give one entry
 * with attr 25.
 */
export function bonusesOf(confidants: readonly ConfidantData[]): Bonus[] {
	const sums = new Map<number, Bonus>();
	for (const person of confidants) {
		const type = person.attrType;
		const { attr = 0, happy = 0 } = sums.get(type) ?? {};
		sums.set(type, {
			type,
			attr: attr + (effectAt(person.effectValue, person.dearLv) ?? 0),
			happy: happy + (effectAt(person.effectValue2, person.happyLv) ?? 0),
		});
	}
	return [...sums.values()].sort((a, b) => a.type - b.type);
}

/** A line of the confidants' bonuses. */
export class ConfidantStateItem extends ListItem<Bonus> {
	override setData({ type, attr, happy }: Bonus): void {
		const { node } = this;
		node.part("name", Label).text = effectName(type);
		node.part("attr", Label).text = `+${attr}`;
		node.part("happy", Label).text = `愉悦+${happy}`;
	}
}
