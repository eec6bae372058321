import { GeneralTypeEnum } from "#core/enum/GeneralEnum";
import type { MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	INSIGHT_GATES,
	INSIGHT_MATERIALS,
	insightCosts,
} from "#rules/trainingRules";
import { table } from "#sandbox/content/pack";
import type { Deed } from "../../deeds";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { changeGeneralId } from "./changes";
import { generalRow } from "./Member";
import { memberOf, roster } from "./roster";
import { recordOf } from "./values";

/** The kind of chapter task that counts insights. */
const INSIGHTS = 21;
/** A role with a past has one group of three materials for every so many levels. */
const LEVELS_A_GROUP = 60;

/** Qualities that tasks ask for. */
const QUALITIES: Readonly<Record<number, Deed>> = {
	2: "reach blue",
	3: "reach green",
	5: "reach red",
};

/** Insights promote a general to the next quality of his family. */
export const insights = new Feature("insights", {
	fresh: () => ({
		/** By general: the styles of the materials that he was given beforehand. */
		eaten: {} as Record<number, number[]>,
	}),
});

insights.measure(INSIGHTS, (role) => role.count("gain insight"));

insights.past((role) => {
	const groups = Math.floor(role.level / LEVELS_A_GROUP);
	for (const [i, { kind }] of INSIGHT_MATERIALS.slice(0, 3 * groups).entries())
		role.gain({ type: kind, num: Math.floor((20 * role.level) / (i + 1)) });
});

const eatenBy = (role: Role, id: number) => insights.of(role).eaten[id] ?? [];

/** The material, if the role has the general and his insight takes it. */
const materialOf = (role: Role, id: number, style: number) =>
	memberOf(role, id) &&
	insightCosts(generalRow(id)).find((material) => material.style === style);

/** The stock of a material, and what a general has been given of it. */
function mealOf(role: Role, general_id: number, style: number) {
	const material = materialOf(role, general_id, style);
	if (!material) return [];
	const isEaten = eatenBy(role, general_id).includes(style);
	return reply(P.S_2_C_GENERAL_EAT_FOOD, {
		general_id,
		style,
		food_num: role.amount(material.kind),
		food_exp: isEaten ? material.cost : 0,
	});
}

insights.on(P.C_2_S_GENERAL_EPIPHANY_INFO, (role, { general_id }) => [
	reply(P.S_2_C_GENERAL_EPIPHANY_INFO, {
		general_id,
		...Object.fromEntries(
			INSIGHT_MATERIALS.map(({ name, kind }) => [
				`${name}_num`,
				role.amount(kind),
			]),
		),
	} as MessageValues<typeof P.S_2_C_GENERAL_EPIPHANY_INFO>),
	// The record tells only of the stocks.
	...eatenBy(role, general_id).flatMap((style) =>
		mealOf(role, general_id, style),
	),
]);

insights.on(P.C_2_S_GENERAL_EAT_FOOD, (role, { general_id, style }) => {
	const material = materialOf(role, general_id, style);
	if (!material) return undefined;
	const { kind: type, cost: num } = material;
	const eaten = eatenBy(role, general_id);
	if (!eaten.includes(style) && role.pay({ type, num }))
		insights.of(role).eaten[general_id] = [...eaten, style];
	return mealOf(role, general_id, style);
});

insights.on(
	P.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD,
	(role, { general_id, style }) => {
		const material = materialOf(role, general_id, style);
		if (!material) return undefined;
		const eaten = eatenBy(role, general_id);
		if (eaten.includes(style))
			role.gain({ type: material.kind, num: material.cost });
		insights.of(role).eaten[general_id] = eaten.filter((one) => one !== style);
		return reply(P.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, {
			general_id,
			style,
			food_num: role.amount(material.kind),
		});
	},
);

insights.on(P.C_2_S_GENERAL_EPIPHANY, (role, { general_id }) => {
	const member = memberOf(role, general_id);
	if (!member || member.beforeStage) return undefined;
	const row = generalRow(general_id);
	if (!row.nextId || row.type >= GeneralTypeEnum.BOY_GENERAL) return undefined;
	const gate = INSIGHT_GATES[generalRow(row.nextId).qualityType];
	const opens = gate && table("Types").Function[0]?.Type[gate]?.level;
	const costs = insightCosts(row)
		.filter(({ style }) => !eatenBy(role, general_id).includes(style))
		.map(({ kind, cost }) => ({ type: kind, num: cost }));
	if (role.level < (opens ?? 0) || !role.pay(...costs)) return undefined;
	delete insights.of(role).eaten[general_id];
	changeGeneralId(role, member, row.nextId);
	role.did("gain insight");
	const reached = QUALITIES[generalRow(row.nextId).qualityType];
	if (reached) role.did(reached);
	return reply(P.S_2_C_GENERAL_EPIPHANY, {
		rm_general_id: general_id,
		main_general_id: roster.of(role).mainGeneral,
		info: recordOf(role, member),
	});
});
