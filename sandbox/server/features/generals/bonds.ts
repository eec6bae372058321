import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { type Effect, influenceGenerals } from "./influences";
import { generalRow, type Member } from "./Member";
import { membersOf } from "./roster";

/** Sworn groups by general, for each version of the table. */
const groups = new WeakMap<object, Map<number, number>>();

function groupOf(id: number): number {
	const rows = table("GeneralLinkCfg").GeneralLinkCfg;
	if (!groups.has(rows))
		groups.set(
			rows,
			new Map(
				Object.values(rows).flatMap(({ ident, general }) =>
					general.split("|").map((one) => [Number(one), ident] as const),
				),
			),
		);
	return groups.get(rows)?.get(id) ?? 0;
}

/** Every step of quality of his sworn brothers in the roster wakes one more effect, bond after bond. */
function bondsOf(role: Role, member: Member) {
	const group = groupOf(member.id);
	if (!group) return [];
	let steps = sum(
		membersOf(role).filter(
			({ id }) => id !== member.id && groupOf(id) === group,
		),
		({ id }) => generalRow(id).qualityType,
	);
	return Object.values(table("GeneralLinkData").GeneralLinkData)
		.filter(({ linkId }) => linkId === group)
		.map(({ ident, Effect }) => {
			const active = Effect.slice(0, steps);
			steps -= active.length;
			return { ident, active };
		});
}

export const swornEffects = (role: Role, member: Member): Effect[] =>
	bondsOf(role, member).flatMap(({ active }) => active);

influenceGenerals("sworn", { source: "sworn", inFight: swornEffects });

/** The others of the roster who are sworn to this general. */
export function brothersOf(role: Role, id: number): Member[] {
	const group = groupOf(id);
	return membersOf(role).filter(
		(other) => group && other.id !== id && groupOf(other.id) === group,
	);
}

/** How far his bonds have come; nothing for a general without any. */
export function swornRecord(role: Role, member: Member): Reply[] {
	const items = bondsOf(role, member).map(({ ident, active }) => ({
		ident,
		progress: active.length,
	}));
	return items.length
		? [reply(P.S_2_C_SWORN_CONDITION_INFO, { general_id: member.id, items })]
		: [];
}
