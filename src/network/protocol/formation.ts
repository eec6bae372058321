import { GeneralInfo } from "./general";
import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	list,
	nested,
	object,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const StagePositionInfo = nested({
	pos: DT_INT,
	type: DT_INT,
	general_id: DT_INT,
	old_general_id: DT_INT,
	old_level: DT_INT,
	cd_time: DT_UINT,
});

export const FormationPosInfo = nested({
	index: DT_INT,
	general_id: DT_INT,
});

export const FormationInfo = nested({
	formation_id: DT_INT,
	lvl: DT_INT,
	count: size(DT_SHORT),
	formationInfos: list(FormationPosInfo),
});

export const ConfidantPosInfo = nested({
	index: DT_INT,
	id: DT_INT,
});

export const ConfidantFormationInfo = nested({
	formation_id: DT_INT,
	lvl: DT_INT,
	num: size(DT_SHORT),
	battle: list(ConfidantPosInfo),
});

export const ConfidantSetInfo = nested({
	pos: DT_INT,
	id: DT_INT,
});

/** Ask for the role's formations. */
export const C_2_S_FORMATION_INFO = query(Protocol.C_2_S_FORMATION_INFO, {}, [
	Protocol.S_2_C_ALL_FORMATION_INFOS,
]);

/**
 * All formations of generals: level and the general (0 none) in each slot 1 to 9; default_id is the one
 * that fights.
 */
export const S_2_C_ALL_FORMATION_INFOS = ppclass(
	Protocol.S_2_C_ALL_FORMATION_INFOS,
	{
		count: size(DT_SHORT),
		formations: list(FormationInfo),
		default_id: DT_INT,
	},
);

/** Put a general into slot formation_pos (1 to 9) of a formation, or move him there. */
export const C_2_S_FORMATION_GENARAL_BATTLE = ppclass(
	Protocol.C_2_S_FORMATION_GENARAL_BATTLE,
	{
		formation_id: DT_INT,
		genaral_battle_id: DT_INT,
		formation_pos: DT_INT,
	},
	[Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES],
);

/** Take a general out of a formation; replace_genaral_id is always empty and travels as 0. */
export const C_2_S_FORMATION_REMOVEGENARAL = ppclass(
	Protocol.C_2_S_FORMATION_REMOVEGENARAL,
	{
		formation_id: DT_INT,
		genaral_battle_id: DT_INT,
		replace_genaral_id: DT_INT,
	},
	[Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES],
);

/**
 * Change_res 0 put up, 1 refused, 2 taken out (formation_pos -1, effect general 0, effect_formation_pos the
 * slot left), 3 refused; the effect general is the one displaced, with his new slot in an exchange,
 * 4294967295 or 0 for none.
 */
export const S_2_C_FORMATION_GENARAL_CHANGE_RES = ppclass(
	Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES,
	{
		formation_id: DT_INT,
		change_res: DT_CHAR,
		genaral_id: DT_INT,
		formation_pos: DT_INT,
		effect_genaral_id: DT_UINT,
		effect_formation_pos: DT_INT,
	},
);

/** Make a formation the one that fights. */
export const C_2_S_SET_DEFAULTFORMATION = ppclass(
	Protocol.C_2_S_SET_DEFAULTFORMATION,
	{
		formation_id: DT_INT,
	},
	[Protocol.S_2_C_SET_DEFAULTFORMATION_RES],
);

/** The formation that fights from now on; sent for a success only. */
export const S_2_C_SET_DEFAULTFORMATION_RES = ppclass(
	Protocol.S_2_C_SET_DEFAULTFORMATION_RES,
	{
		formation_id: DT_INT,
	},
);

/** Ask for the confidants of all formations. */
export const C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE = query(
	Protocol.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE,
	{},
	[Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE],
);

/** The confidant (0 none) behind each slot of every formation. */
export const S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE = ppclass(
	Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE,
	{
		count: size(DT_SHORT),
		battle_info: list(ConfidantFormationInfo),
	},
);

/** Set the confidants of a formation: one entry for each of its five slots, id 0 for none. */
export const C_2_S_BOSOM_FRIEND_BATTLE = ppclass(
	Protocol.C_2_S_BOSOM_FRIEND_BATTLE,
	{
		formation_id: DT_INT,
		num: size(DT_SHORT),
		battle: list(ConfidantSetInfo),
	},
	[Protocol.S_2_C_BOSOM_FRIEND_BATTLE],
);

/** Let the server choose the confidants of a formation. */
export const C_2_S_AUTO_BOSOM_FRIEND_BATTLE = ppclass(
	Protocol.C_2_S_AUTO_BOSOM_FRIEND_BATTLE,
	{
		formation_id: DT_INT,
	},
	[Protocol.S_2_C_BOSOM_FRIEND_BATTLE],
);

/** The confidants of one formation as they now are, one entry per slot. */
export const S_2_C_BOSOM_FRIEND_BATTLE = ppclass(
	Protocol.S_2_C_BOSOM_FRIEND_BATTLE,
	{
		formation_id: DT_INT,
		num: size(DT_SHORT),
		battle: list(ConfidantPosInfo),
	},
);

/** A general was returned to level 1: his new record, the id that leaves the roster and the main general. */
export const S_2_C_REBUILD_GENERAL = ppclass(Protocol.S_2_C_REBUILD_GENERAL, {
	info: object(GeneralInfo),
	rmGeneralId: DT_INT,
	mainGeneral: DT_INT,
});

/** Ask for the appointment stage. */
export const C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY = query(
	Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY,
	{},
	[Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY],
);

/** A general was appointed: the position as it now is (old_general_id is his former id) and his new record. */
export const S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP,
	{
		inherit_cell: object(StagePositionInfo),
		general_info: object(GeneralInfo),
	},
);

/**
 * A general left his position: his id there, the unix time until which the position rests, and the record
 * that takes his place in the roster.
 */
export const S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN,
	{
		pos: DT_INT,
		pos_type: DT_INT,
		old_general_id: DT_INT,
		cd_time: DT_UINT,
		general_info: object(GeneralInfo),
	},
);
