import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { type Goods, goodsOf } from "../goods";
import { reply } from "../Reply";
import type { Role } from "../Role";

/** How many walk in the city at once. */
const WALKERS = 4;

/** Those who walk in the city, other ones every day. Each has something for the lord who speaks to him. */
export const patrols = new Feature("patrols", {
	today: () => ({ met: [] as number[] }),
});

export const walkers = (role: Role) => {
	const all = Object.values(table("Patrol").Npc);
	const { met } = patrols.of(role);
	return Array.from(
		{ length: WALKERS },
		(_, place) => all[(role.game.day + place) % all.length]?.ident ?? 0,
	).filter((ident) => !met.includes(ident));
};

export const patrolRecord = (role: Role) =>
	reply(P.S_2_C_PATROL_INFO, {
		atkCount: 0,
		npcInfos: walkers(role).map((ident) => ({ ident })),
	});

patrols.on(P.C_2_S_PATROL_INFO, patrolRecord);

patrols.on(
	P.C_2_S_PATROL_NPC_REWARD,
	(role, { ident }) =>
		meet(role, ident) && reply(P.S_2_C_PATROL_REWARD, { ident }),
);

/** Speaks to a walker and returns his gift; nothing when he isn't there. */
export function meet(role: Role, ident: number): Goods[] | undefined {
	const row = table("Patrol").Npc[ident];
	if (!row || !walkers(role).includes(ident)) return undefined;
	patrols.of(role).met.push(ident);
	const goods = goodsOf(row.Reward, role.level);
	role.gain(...goods);
	return goods;
}
