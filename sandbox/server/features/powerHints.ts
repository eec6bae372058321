/*
 * Answers one request with five measures of strength, each as a value reached and the total
 * possible. It gathers the generals lined up, what they wear, their soldiers and the open places
 * of the default formation, then reduces each to sums. Nothing is stored or changed.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { PowerKindEnum } from "#core/enum/BattleEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { TRANSFER_RULES } from "#rules/generalRules";
import { sum } from "#utils/sum";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import { openPlaces } from "./generals/formationLevels";
import { soldierRow } from "./generals/Member";
import { lineUp, roster } from "./generals/roster";
import { recordOf } from "./generals/values";
import { wornBy } from "./items";

/** Tells a beaten player how far his fighting generals are from what his level allows. */
export const powerHints = new Feature("power hints");

powerHints.on(P.C_2_S_RANK_POWER_PROGRESS, (role) => {
	const members = lineUp(role).map(({ member }) => member);
	const worn = members.flatMap(({ id }) => wornBy(role, id));
	const { defaultFormation } = roster.of(role);
	const places = openPlaces(role, defaultFormation);
	const soldierLevels = members.map(
		(member) => soldierRow(recordOf(role, member).battle_soldier_id).level,
	);
	// Rules without a level are skipped. The number of rules that the role's level has reached
	// serves as the highest soldier level to expect.
	const transfers = TRANSFER_RULES.filter(
		({ level }) => level && level <= role.level,
	);
	// Each value is capped by itself, so a surplus can't hide a gap elsewhere: levels 30 and 50
	// with a cap of 40 give 70 of 80. Equipment and formation pass one count as their single
	// value. An empty list gives 0 of 0.
	const measure = (type: number, values: readonly number[], most: number) => ({
		type,
		value: sum(values, (value) => Math.min(value, most)),
		total: most * values.length,
	});
	return reply(P.S_2_C_RANK_POWER_PROGRESS, {
		progress: [
			measure(
				PowerKindEnum.LEVEL,
				members.map(({ level }) => level),
				role.level,
			),
			measure(
				PowerKindEnum.EQUIPMENT,
				[worn.length],
				members.length * CommonConfig.GENERAL_MAX_EQUIP,
			),
			measure(
				PowerKindEnum.INTENSIFY,
				worn.map(({ level }) => level),
				role.level,
			),
			measure(PowerKindEnum.FORMATION, [members.length], places.length),
			measure(PowerKindEnum.SOLDIERS, soldierLevels, transfers.length),
		],
	});
});
