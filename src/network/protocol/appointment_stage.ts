import { StagePositionInfo } from "./formation";
import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	Protocol,
	ppclass,
	size,
} from "./ProtocolBase";

export const StageTopGeneralInfo = nested({
	pos: DT_INT,
	general_id: DT_INT,
});

/** Appoint a general to a position; type 1 main general, 2 adviser; pos counts from 0 within the type. */
export const C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
	{
		pos: DT_INT,
		type: DT_INT,
		general_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP],
);

/** Take the general of a position down; the position then rests. */
export const C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
	{
		type: DT_INT,
		pos: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN],
);

/** Raise the stage by one level for materials. */
export const C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
	],
);

/** End the rest of a position for 1 gold per started 600 seconds. */
export const C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
	{
		pos_type: DT_INT,
		pos: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
	],
);

/**
 * The whole stage: stage_lvl below 0 not active, else 0 to 10; the five top generals (pos 0 to 4); one
 * record per position, general_id 0 when empty, cd_time the end of its rest in unix seconds; then the
 * stage's attributes.
 */
export const S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY,
	{
		stage_lvl: DT_INT,
		pur_gen_num: DT_INT,
		base_general_cell_num: size(DT_SHORT),
		base_general_cell: list(StageTopGeneralInfo),
		inherit_cell_num: size(DT_SHORT),
		inherit_cell: list(StagePositionInfo),
		quality: DT_INT,
		level: DT_INT,
		reincarnation_times: DT_INT,
		leader: DT_INT,
		attack: DT_INT,
		mental: DT_INT,
		tavern_soldiers: DT_INT,
		navl_lvl: DT_INT,
	},
);

/** Ret 0 raised to level, 1 materials short. */
export const S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
	{
		ret: DT_CHAR,
		level: DT_INT,
	},
);

/** New end of a position's rest in unix seconds, 0 for none. */
export const S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD,
	{
		pos_type: DT_INT,
		pos: DT_INT,
		cd_time: DT_UINT,
	},
);
