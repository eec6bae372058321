import { Protocol } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { reply } from "../Reply";

/** How many walk in the city at once. */
const WALKERS = 4;

/** Those who walk in the city; other ones every day. */
export const patrols = new Feature("patrols");

patrols.on(Protocol.C_2_S_PATROL_INFO, ({ game }) => {
	const all = Object.values(table("Patrol").Npc);
	return reply(Protocol.S_2_C_PATROL_INFO, {
		atkCount: 0,
		npcInfos: Array.from({ length: WALKERS }, (_, place) => ({
			ident: all[(game.day + place) % all.length]?.ident ?? 0,
		})),
	});
});
