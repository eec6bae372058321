/*
 * Turns bonds into strength for the generals, in three ways. Each confidant gives points of her
 * attribute to all generals, and a share of it to the one whose place she supports in a fight. The
 * wife adds a rate to the power instead. Levels are read from `household` each time, so a changed
 * bond counts at the next reckoning.
 */
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { addRateOf, forceOf, wifeRateOf } from "#rules/confidantRules";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import type { Role } from "../../Role";
import { type Effect, influenceGenerals } from "../generals/influences";
import { lineUp, roster } from "../generals/roster";
import { bondOf, household, personRow } from "./household";

/** From an attribute's points to its share. */
const TO_SHARE =
	EFFECT_TYPE.PHYSICS_ATTACK_PERCENT - EFFECT_TYPE.PHYSICS_ATTACK;

/** What a confidant gives the general on her place. */
export function supportOf(role: Role, id: number): Effect {
	// At level 50 and a rate of 4 the value is 50 * 4 / 100 = 2. `TO_SHARE` moves the type from
	// points to the percentage of the same attribute.
	const { attrType = 0, iconType = 0 } = personRow(id) ?? {};
	return {
		effectType: attrType + TO_SHARE,
		value: (bondOf(role, id).level * addRateOf(iconType)) / 100,
	};
}

/** What the confidants give every general. */
const pointsOf = (role: Role): Effect[] =>
	household.of(role).confidants.flatMap((id) => {
		const row = personRow(id);
		const { level, happy } = bondOf(role, id);
		return row
			? { effectType: row.attrType, value: forceOf(row, level, happy) }
			: [];
	});

function wifeRate(role: Role): number {
	const { wife } = household.of(role);
	const row = personRow(wife);
	if (!row) return 0;
	const { value1, value2, value3 } =
		table("WifeEffect").WifeEffect[bondOf(role, wife).level] ?? {};
	// `iconType` counts from 1, so type 2 picks `value2`; a type or level that the table lacks
	// gives 0.
	const thousandths = [value1, value2, value3][row.iconType - 1] ?? 0;
	return wifeRateOf(thousandths, role.level);
}

influenceGenerals("confidants", {
	power: (role) => ({
		confidants: {
			forceValue: sum(pointsOf(role), ({ value }) => value),
			forceRate: wifeRate(role),
		},
	}),
	forAll: pointsOf,
	inFight: (role, member) => {
		const { formations } = household.of(role);
		const place = lineUp(role).find((one) => one.member === member)?.pos ?? 0;
		// Follows the role's default formation; a place without a confidant gives no effect.
		const beside = formations[roster.of(role).defaultFormation]?.[place];
		return beside ? [supportOf(role, beside)] : [];
	},
});
