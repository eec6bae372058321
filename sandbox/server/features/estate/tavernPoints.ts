import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	isPointKind,
	POINT_FIELDS,
	type PointKind,
	pointCap,
} from "#rules/tavernRules";
import { Feature } from "../../Feature";
import type { Goods } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { sendGenerals } from "../generals/changes";
import { type Effect, influenceGenerals } from "../generals/influences";
import { memberOf } from "../generals/roster";

type Given = Partial<Record<(typeof POINT_FIELDS)[PointKind], number>>;

/** The kinds of goods as which the pool is kept. */
const POOLS = {
	[EFFECT_TYPE.LEADER]: Kind.LEADERTAVERN,
	[EFFECT_TYPE.ATTACK]: Kind.STRENGTHTAVERN,
	[EFFECT_TYPE.MENTAL]: Kind.INTELLECTTAVERN,
	[EFFECT_TYPE.MILITARY_STRENGTH]: Kind.SOLDIERSTAVERN,
} as const;

/** The points that generals have got from the tavern's pool. */
export const tavernPoints = new Feature("tavernPoints", {
	fresh: () => ({ given: {} as Record<number, Given> }),
});

export const pointsAsGoods = ({ effectType, value }: Effect): Goods[] =>
	isPointKind(effectType) ? [{ type: POOLS[effectType], num: value }] : [];

/** Moves points from the pool to a general. Returns his new total, or 0 when it is refused. */
export function allot(role: Role, generalId: number, points: Effect): number {
	const { effectType: kind, value } = points;
	const member = memberOf(role, generalId);
	if (!member || !isPointKind(kind) || value <= 0) return 0;
	const { given } = tavernPoints.of(role);
	const total = value + (given[generalId]?.[POINT_FIELDS[kind]] ?? 0);
	if (total > pointCap(kind, member.reincarnations)) return 0;
	if (!role.pay(...pointsAsGoods(points))) return 0;
	given[generalId] = { ...given[generalId], [POINT_FIELDS[kind]]: total };
	sendGenerals(role, member);
	return total;
}

/** For a general whose points have been refunded. */
export function clearTavernPoints(role: Role, generalId: number): void {
	delete tavernPoints.of(role).given[generalId];
}

tavernPoints.on(P.C_2_S_TAVERN_ATTRI_ADD, (role, request) => {
	const { generalId, attriType: effectType, addNum: value } = request;
	const isDone = allot(role, generalId, { effectType, value }) > 0;
	return reply(P.S_2_C_TAVERN_ATTRI_ADD, {
		...request,
		addNum: isDone ? value : 0,
	});
});

tavernPoints.past((role) => {
	const num = Math.floor(role.level / 4);
	role.gain(
		{ type: Kind.LEADERTAVERN, num },
		{ type: Kind.STRENGTHTAVERN, num: num - 6 },
		{ type: Kind.INTELLECTTAVERN, num: num - 12 },
		{ type: Kind.SOLDIERSTAVERN, num: num * 100 },
	);
});

influenceGenerals("tavern", {
	record: (role, { id }) => tavernPoints.of(role).given[id] ?? {},
	follow: (role, from, to) => {
		const { given } = tavernPoints.of(role);
		// A dismissed general keeps his points for the day when he comes back.
		if (!to || !given[from]) return;
		given[to] = given[from];
		delete given[from];
	},
});
