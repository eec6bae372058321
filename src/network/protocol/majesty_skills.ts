import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	question,
	remark,
	size,
} from "./ProtocolBase";

export const MasterSkillInfo = nested({
	skill_type: DT_CHAR,
	effect_type: DT_SHORT,
	point: DT_SHORT,
});

/** Limits for soldier orders, children and confidants that the lord's skills give. */
export const S_2_C_MASTER_LOAD_OTHER_SKILL = ppclass(
	Protocol.S_2_C_MASTER_LOAD_OTHER_SKILL,
	{
		orderNumLimit: DT_SHORT,
		childNumLimit: DT_SHORT,
		confidantNumLimit: DT_SHORT,
	},
);

/**
 * Ask for the limits that the lord's skills give.
 * Answered by `S_2_C_MASTER_LOAD_OTHER_SKILL`.
 */
export const C_2_S_MASTER_LOAD_OTHER_SKILL = question(
	Protocol.C_2_S_MASTER_LOAD_OTHER_SKILL,
	{},
);

/**
 * Load everything about the lord: level, points and skills.
 * Answered by `S_2_C_MASTER_LOAD_ALL_INFO`.
 */
export const C_2_S_MASTER_LOAD_ALL_INFO = question(
	Protocol.C_2_S_MASTER_LOAD_ALL_INFO,
	{},
);

/** Everything about the lord; point_ary holds the free points of five skill trees. */
export const Protocol_S2C_MasterLoadAllInfo = ppclass(
	Protocol.S_2_C_MASTER_LOAD_ALL_INFO,
	{
		charac_level: DT_SHORT,
		master_level: DT_SHORT,
		exp: DT_INT,
		point_num: DT_SHORT,
		point_ary: list(DT_SHORT, 5),
		skill_num: size(DT_SHORT),
		skill_info_ary: list(MasterSkillInfo),
	},
);

/**
 * Ask for the lord's level and experience.
 * Answered by `S_2_C_MASTER_LOAD_EXP`.
 */
export const C_2_S_MASTER_LOAD_EXP = question(
	Protocol.C_2_S_MASTER_LOAD_EXP,
	{},
);

/** The lord's level and experience; also pushed on a change. */
export const Protocol_S2C_MasterLoadExp = ppclass(
	Protocol.S_2_C_MASTER_LOAD_EXP,
	{
		level: DT_SHORT,
		exp: DT_INT,
	},
);

/**
 * Reset a skill tree of the lord; lock_friend and lock_child keep those two limits.
 * Answered by `S_2_C_MASTER_RESET_SKILL`.
 */
export const C_2_S_MASTER_RESET_SKILL = ppclass(
	Protocol.C_2_S_MASTER_RESET_SKILL,
	{
		skill_type: DT_CHAR,
		lock_friend: DT_CHAR,
		lock_child: DT_CHAR,
	},
);

/** A skill tree was reset; point its free points. */
export const Protocol_S2C_MasterResetSkill = ppclass(
	Protocol.S_2_C_MASTER_RESET_SKILL,
	{
		skill_type: DT_CHAR,
		point: DT_SHORT,
	},
);

/**
 * Put a point into a skill of the lord.
 * Answered by `S_2_C_MASTER_ALLOC_SKILL`.
 */
export const C_2_S_MASTER_ALLOC_SKILL = ppclass(
	Protocol.C_2_S_MASTER_ALLOC_SKILL,
	{
		skill_type: DT_CHAR,
		effect_type: DT_SHORT,
	},
);

/** A skill of the lord has grown; point and extra_point left. */
export const Protocol_S2C_MasterAllocSkill = ppclass(
	Protocol.S_2_C_MASTER_ALLOC_SKILL,
	{
		skill_type: DT_CHAR,
		effect_type: DT_SHORT,
		point: DT_SHORT,
		extra_point: DT_SHORT,
	},
);

/**
 * Learn a strategy skill of the lord.
 * Answered by `S_2_C_MASTER_LOAD_ALL_INFO`.
 */
export const C_2_S_MASTER_ALLOC_TAOLUE = ppclass(
	Protocol.C_2_S_MASTER_ALLOC_TAOLUE,
	{
		id: DT_INT,
	},
);

/**
 * Choose the strategy skill that the lord fights with, 0 for none.
 * Answered by `S_2_C_MASTER_SELECT_TAOLUE_SKILL`.
 */
export const C_2_S_MASTER_SELECT_TAOLUE_SKILL = ppclass(
	Protocol.C_2_S_MASTER_SELECT_TAOLUE_SKILL,
	{
		id: DT_INT,
	},
);

/** The strategy skill that the lord fights with, 0 for none. */
export const Protocol_S2C_MasterSelectTaolueSkill = ppclass(
	Protocol.S_2_C_MASTER_SELECT_TAOLUE_SKILL,
	{
		id: DT_INT,
	},
);

/** The role's avatar now: kind and id. */
export const Protocol_S2C_MasterSendImg = ppclass(
	Protocol.S_2_C_MASTER_SEND_IMG,
	{
		img_type: DT_SHORT,
		img_id: DT_SHORT,
	},
);

/**
 * Load the avatars owned; the kinds come last, as the window draws its list on them and can draw it again
 * only 50 seconds later.
 * Answered by `S_2_C_MASTER_IMG_BUY_LIST`, `S_2_C_MASTER_IMG_CHEST_LIST`,
 * `S_2_C_MASTER_IMG_COLLECTION_LIST`, `S_2_C_MASTER_LOAD_HEAD_PORTRAIT`.
 */
export const Protocol_C2S_LoadMasterHeadPortrait = question(
	Protocol.C_2_S_MASTER_LOAD_HEAD_PORTRAIT,
	{},
);

/** Kinds of the avatars that the role may use. */
export const Protocol_S2C_LoadMasterHeadPortrait = ppclass(
	Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT,
	{
		len: size(DT_SHORT),
		portrait_type: list(DT_SHORT),
	},
);

/** Avatars bought. */
export const Protocol_S2C_MasterImgBuyList = ppclass(
	Protocol.S_2_C_MASTER_IMG_BUY_LIST,
	{
		count: size(DT_INT),
		img_list: list(DT_INT),
	},
);

/**
 * Change the role's avatar.
 * Answered by `S_2_C_MASTER_SEND_IMG`.
 */
export const Protocol_C2S_SetMasterHeadPortrait = ppclass(
	Protocol.C_2_S_MASTER_SET_HEAD_PORTRAIT,
	{
		img_type: DT_SHORT,
		img_id: DT_SHORT,
	},
);

/** Avatars won from boxes. */
export const Protocol_S2C_MasterImgChestList = ppclass(
	Protocol.S_2_C_MASTER_IMG_CHEST_LIST,
	{
		count: size(DT_INT),
		img_list: list(DT_INT),
	},
);

/** Avatars of collected generals. */
export const Protocol_S2C_MasterImgCollectionList = ppclass(
	Protocol.S_2_C_MASTER_IMG_COLLECTION_LIST,
	{
		count: size(DT_INT),
		img_list: list(DT_INT),
	},
);

/**
 * Buy an avatar.
 * Answered by `S_2_C_UPDATE_BENEFIT`, `S_2_C_MASTER_IMG_BUY`, `S_2_C_MASTER_IMG_BUY_LIST`.
 */
export const Protocol_C2S_MasterImgBuy = ppclass(
	Protocol.C_2_S_MASTER_IMG_BUY,
	{
		img_id: DT_INT,
	},
);

/** An avatar was bought. */
export const Protocol_S2C_MasterImgBuy = ppclass(
	Protocol.S_2_C_MASTER_IMG_BUY,
	{
		img_id: DT_INT,
	},
);

/**
 * Open an avatar box and take the avatar at index.
 * Answered by `S_2_C_EQUIPMENT_DELETE`, `S_2_C_MASTER_CHEST_USE`, `S_2_C_MASTER_IMG_CHEST_LIST`.
 */
export const Protocol_C2S_MasterChestUse = ppclass(
	Protocol.C_2_S_MASTER_CHEST_USE,
	{
		ep_db_id: DT_INT,
		index: DT_INT,
	},
);

/** Avatar taken from a box. */
export const Protocol_S2C_MasterChestUse = ppclass(
	Protocol.S_2_C_MASTER_CHEST_USE,
	{
		ep_db_id: DT_INT,
		index: DT_INT,
		img_id: DT_INT,
	},
);

/**
 * Load the role's titles.
 * Answered by `S_2_C_MASTER_TITLE_INFO`.
 */
export const C_2_S_MASTER_TITLE_INFO = question(
	Protocol.C_2_S_MASTER_TITLE_INFO,
	{},
);

/** Show another title: 1 officer, 2 arena rank, 3 tournament rank. */
export const C_2_S_MASTER_TITLE_SELECT = remark(
	Protocol.C_2_S_MASTER_TITLE_SELECT,
	{
		title: DT_INT,
	},
);

/** The title shown and the role's rank in each kind. */
export const Protocol_S2C_MasterTitleInfo = ppclass(
	Protocol.S_2_C_MASTER_TITLE_INFO,
	{
		select: DT_INT,
		officer: DT_INT,
		athletics_rank: DT_INT,
		tournament_rank: DT_INT,
	},
);
