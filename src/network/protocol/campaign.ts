import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

/** Buy military orders for gold. */
export const C_2_S_BUY_MILITARY_ORDERS = ppclass(
	Protocol.C_2_S_BUY_MILITARY_ORDERS,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_BUY_MILITYORDER_RES],
);

/** Result of an order purchase: 0 bought; the new order count comes before it with the benefit update. */
export const S_2_C_BUY_MILITYORDER_RES = ppclass(
	Protocol.S_2_C_BUY_MILITYORDER_RES,
	{
		result: DT_CHAR,
	},
);

/** Enter a normal, hard, sea, skill or eight-troops campaign; battle_type is the campaign kind. */
export const C_2_S_ENTER_INSTANCE = ppclass(
	Protocol.C_2_S_ENTER_INSTANCE,
	{
		battle_type: DT_INT,
		instance_id: DT_INT,
	},
	[Protocol.S_2_C_INSTANCE_INFO],
);

/** Ask for the passed NPCs of any campaign without entering it. */
export const C_2_S_LOAD_INSTANCE_PASSED_NPC = query(
	Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC,
	{
		instance_id: DT_INT,
	},
	[Protocol.S_2_C_INSTANCE_INFO],
);

/** A campaign with its passed NPCs (map object ids); answers both entering and the passed-NPC query. */
export const S_2_C_INSTANCE_INFO = ppclass(Protocol.S_2_C_INSTANCE_INFO, {
	instance_id: DT_INT,
	counts: size(DT_SHORT),
	npc_id_ary: list(DT_INT),
});

/** An NPC of a campaign was beaten for the first time; npc_id is its map object id. */
export const S_2_C_ADD_PASS_NPCID = ppclass(Protocol.S_2_C_ADD_PASS_NPCID, {
	instance_id: DT_INT,
	npc_id: DT_INT,
});

/** Campaigns newly opened to the role, in opening order. */
export const S_2_C_ADD_NEW_INSTANCE = ppclass(Protocol.S_2_C_ADD_NEW_INSTANCE, {
	counts: size(DT_SHORT),
	instance_id_ary: list(DT_INT),
});

/**
 * Enter the campaign of an activity: activity_type 2 the activity campaign, 46 the skill-book campaign; the
 * answer names the campaign.
 */
export const C_2_S_ACTIVITY_INSTANCE_INFO = ppclass(
	Protocol.C_2_S_ACTIVITY_INSTANCE_INFO,
	{
		activity_type: DT_INT,
	},
	[Protocol.S_2_C_ACTIVITY_INSTANCE_INFO],
);

/** The activity campaign entered, with its passed NPCs (map object ids). */
export const S_2_C_ACTIVITY_INSTANCE_INFO = ppclass(
	Protocol.S_2_C_ACTIVITY_INSTANCE_INFO,
	{
		instance_id: DT_INT,
		count: size(DT_SHORT),
		npc_id_ary: list(DT_INT),
	},
);

/** Enter an elite campaign; ident is its id in the elite table. */
export const C_2_S_ELITE_INSTANCE_ENTER = ppclass(
	Protocol.C_2_S_ELITE_INSTANCE_ENTER,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_ELITE_INSTANCE_PROCESS],
);

/**
 * The elite campaign entered; index is the position of the next NPC in fighting order, so as many are
 * beaten.
 */
export const S_2_C_ELITE_INSTANCE_PROCESS = ppclass(
	Protocol.S_2_C_ELITE_INSTANCE_PROCESS,
	{
		ident: DT_INT,
		index: DT_INT,
	},
);

/**
 * Outcome of an elite fight: index is the position of the NPC fought, result 1 won (the position then moves
 * on by one).
 */
export const S_2_C_ELITE_INSTANCE_ATTACK = ppclass(
	Protocol.S_2_C_ELITE_INSTANCE_ATTACK,
	{
		ident: DT_INT,
		index: DT_INT,
		result: DT_CHAR,
	},
);
