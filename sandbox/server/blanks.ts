import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Handler } from "./Feature";
import type { Reply } from "./Reply";

type Id = Reply["id"];

/** A message that tells that there is nothing, or that something is off. */
export const blank = (id: Id): Reply => ({ id, values: {} });

/**
 * What a client asks for by itself although nothing here needs it: the state of closed screens, of
 * activities that don't run, and records that it only keeps. A feature's own handler goes first.
 */
const LOADS: Readonly<Partial<Record<Id, Id>>> = {
	[P.C_2_S_LOAD_COLLECTION_INFO]: P.S_2_C_LOAD_COLLECTION_INFO,
	[P.C_2_S_DRAFT_INFO]: P.S_2_C_DRAFT_INFO,
	[P.C_2_S_LOAD_MARKET_INFO]: P.S_2_C_LOAD_MARKET_INFO,
	[P.C_2_S_LOAD_WORKSHOP]: P.S_2_C_LOAD_WORKSHOP,
	[P.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO]:
		P.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
	[P.C_2_S_REBUILD_GENERAL_INFO]: P.S_2_C_REBUILD_GENERAL_INFO,
	[P.C_2_S_LOAD_FESTIVAL_INFO]: P.S_2_C_LOAD_FESTIVAL_INFO,
	[P.C_2_S_SEVEN_TASK_INFO]: P.S_2_C_SEVEN_TASK_INFO,
	[P.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST]:
		P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST,
};

export const blankRequests: readonly (readonly [number, Handler])[] =
	Object.entries(LOADS).map(([id, answer]) => [
		Number(id),
		() => blank(answer),
	]);
