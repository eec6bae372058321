import {
	DT_CHAR,
	DT_INT,
	DT_UINT,
	news,
	Protocol,
	ppclass,
	result,
} from "./ProtocolBase";

/** A warehouse item was used up or its stack shrank: left_num above 0 is the new count, 0 removes the item. */
export const S_2_C_EQUIPMENT_DELETE = news(Protocol.S_2_C_EQUIPMENT_DELETE, {
	ep_db_id: DT_UINT,
	left_num: DT_INT,
});

/** Claim one temporary item (warehouse item, battle flag or solo weapon) by its database id. */
export const C_2_S_DRAW_EQUIPMENT = ppclass(
	Protocol.C_2_S_DRAW_EQUIPMENT,
	{
		ep_db_id: DT_UINT,
	},
	[Protocol.S_2_C_DRAW_EQUIPMENT],
);

/** Ret 0: the item now belongs to the role for good; no new-item message goes with it. */
export const S_2_C_DRAW_EQUIPMENT = ppclass(Protocol.S_2_C_DRAW_EQUIPMENT, {
	ret: result(DT_CHAR),
	ep_db_id: DT_UINT,
});

/**
 * Cast an item into its next form; all three are database ids, a material is 0 where none is needed and
 * both may name the same stack; refusals stay unanswered.
 */
export const C_2_S_ETCHED_HOUSE_CASTING = ppclass(
	Protocol.C_2_S_ETCHED_HOUSE_CASTING,
	{
		srcEqid: DT_UINT,
		materialId1: DT_UINT,
		materialId2: DT_UINT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_ETCHED_HOUSE_CASTING,
	],
);

/**
 * The cast succeeded: materials used (0 none), the source item and the new one with database id, template
 * id and level; no new-item message goes with it.
 */
export const S_2_C_ETCHED_HOUSE_CASTING = ppclass(
	Protocol.S_2_C_ETCHED_HOUSE_CASTING,
	{
		materialId1: DT_UINT,
		materialId2: DT_UINT,
		srcEqid: DT_UINT,
		epId: DT_UINT,
		epTemplateId: DT_INT,
		epLevel: DT_INT,
	},
);
