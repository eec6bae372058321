import { Protocol } from "#network/protocol/ProtocolBase";
import type { Handler } from "./Feature";
import type { Reply } from "./Reply";

type Id = Reply["id"];

/** What tells "nothing" where it is not zeros and empty lists. */
const NOTHING: Readonly<Partial<Record<Id, Reply["values"]>>> = {
	[Protocol.S_2_C_ACTIVITY_VIP_BUTLER]: { gold: -1 },
};

/** A message that tells that there is nothing: its feature is not played by the sandbox yet. */
export function blank(id: Id): Reply {
	return { id, values: NOTHING[id] ?? {} };
}

/** What a client asks for by itself, and what answers it. A feature's own handler takes the place of a line here. */
const LOADS: Readonly<Partial<Record<Id, readonly Id[]>>> = {
	[Protocol.C_2_S_EQUIPMENT_LOADALL]: [
		Protocol.S_2_C_EQUIPMENT_LOADALL_BEGIN,
		Protocol.S_2_C_EQUIPMENT_LOADALL_END,
	],
	[Protocol.C_2_S_LOAD_COLLECTION_INFO]: [Protocol.S_2_C_LOAD_COLLECTION_INFO],
	[Protocol.C_2_S_MASTER_LOAD_EXP]: [Protocol.S_2_C_MASTER_LOAD_EXP],
	[Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST]: [
		Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST,
	],
	[Protocol.C_2_S_MASTER_LOAD_HEAD_PORTRAIT]: [
		Protocol.S_2_C_MASTER_IMG_BUY_LIST,
		Protocol.S_2_C_MASTER_IMG_CHEST_LIST,
		Protocol.S_2_C_MASTER_IMG_COLLECTION_LIST,
		Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT,
	],
	[Protocol.C_2_S_SEVEN_TASK_INFO]: [Protocol.S_2_C_SEVEN_TASK_INFO],
	[Protocol.C_2_S_LOAD_MARKET_INFO]: [Protocol.S_2_C_LOAD_MARKET_INFO],
	[Protocol.C_2_S_DRAFT_INFO]: [Protocol.S_2_C_DRAFT_INFO],
	[Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO]: [
		Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
	],
	[Protocol.C_2_S_MAIL_INFO]: [Protocol.S_2_C_MAILLIST_ID],
	[Protocol.C_2_S_LOAD_FESTIVAL_INFO]: [Protocol.S_2_C_LOAD_FESTIVAL_INFO],
	[Protocol.C_2_S_SUPREMACY_LIST_INFO]: [Protocol.S_2_C_SUPREMACY_LIST_INFO],
	[Protocol.C_2_S_PATROL_INFO]: [Protocol.S_2_C_PATROL_INFO],
	[Protocol.C_2_S_LOAD_WORKSHOP]: [Protocol.S_2_C_LOAD_WORKSHOP],
	[Protocol.C_2_S_MASTER_LOAD_ALL_INFO]: [Protocol.S_2_C_MASTER_LOAD_ALL_INFO],
	[Protocol.C_2_S_REBUILD_GENERAL_INFO]: [Protocol.S_2_C_REBUILD_GENERAL_INFO],
};

export const blankRequests: readonly (readonly [number, Handler])[] =
	Object.entries(LOADS).map(([id, answers]) => [
		Number(id),
		() => answers.map(blank),
	]);
