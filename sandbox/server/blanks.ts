import { Protocol } from "#network/protocol/ProtocolBase";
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
	[Protocol.C_2_S_LOAD_COLLECTION_INFO]: Protocol.S_2_C_LOAD_COLLECTION_INFO,
	[Protocol.C_2_S_DRAFT_INFO]: Protocol.S_2_C_DRAFT_INFO,
	[Protocol.C_2_S_LOAD_MARKET_INFO]: Protocol.S_2_C_LOAD_MARKET_INFO,
	[Protocol.C_2_S_LOAD_WORKSHOP]: Protocol.S_2_C_LOAD_WORKSHOP,
	[Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO]:
		Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
	[Protocol.C_2_S_REBUILD_GENERAL_INFO]: Protocol.S_2_C_REBUILD_GENERAL_INFO,
	[Protocol.C_2_S_LOAD_FESTIVAL_INFO]: Protocol.S_2_C_LOAD_FESTIVAL_INFO,
	[Protocol.C_2_S_SEVEN_TASK_INFO]: Protocol.S_2_C_SEVEN_TASK_INFO,
	[Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST]:
		Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST,
};

export const blankRequests: readonly (readonly [number, Handler])[] =
	Object.entries(LOADS).map(([id, answer]) => [
		Number(id),
		() => blank(answer),
	]);
