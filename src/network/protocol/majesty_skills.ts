import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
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

/** Ask for the limits that the lord's skills give. */
export const C_2_S_MASTER_LOAD_OTHER_SKILL = query(
	Protocol.C_2_S_MASTER_LOAD_OTHER_SKILL,
	{},
	[Protocol.S_2_C_MASTER_LOAD_OTHER_SKILL],
);

/** Load everything about the lord: level, points and skills. */
export const C_2_S_MASTER_LOAD_ALL_INFO = query(
	Protocol.C_2_S_MASTER_LOAD_ALL_INFO,
	{},
	[Protocol.S_2_C_MASTER_LOAD_ALL_INFO],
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

/** Ask for the lord's level and experience. */
export const C_2_S_MASTER_LOAD_EXP = query(Protocol.C_2_S_MASTER_LOAD_EXP, {}, [
	Protocol.S_2_C_MASTER_LOAD_EXP,
]);

/** The lord's level and experience; also pushed on a change. */
export const Protocol_S2C_MasterLoadExp = news(Protocol.S_2_C_MASTER_LOAD_EXP, {
	level: DT_SHORT,
	exp: DT_INT,
});

/** Reset a skill tree of the lord; lock_friend and lock_child keep those two limits. */
export const C_2_S_MASTER_RESET_SKILL = ppclass(
	Protocol.C_2_S_MASTER_RESET_SKILL,
	{
		skill_type: DT_CHAR,
		lock_friend: DT_CHAR,
		lock_child: DT_CHAR,
	},
	[Protocol.S_2_C_MASTER_RESET_SKILL],
);

/** A skill tree was reset; point its free points. */
export const Protocol_S2C_MasterResetSkill = ppclass(
	Protocol.S_2_C_MASTER_RESET_SKILL,
	{
		skill_type: DT_CHAR,
		point: DT_SHORT,
	},
);

/** Put a point into a skill of the lord. */
export const C_2_S_MASTER_ALLOC_SKILL = ppclass(
	Protocol.C_2_S_MASTER_ALLOC_SKILL,
	{
		skill_type: DT_CHAR,
		effect_type: DT_SHORT,
	},
	[Protocol.S_2_C_MASTER_ALLOC_SKILL],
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

/** Learn a strategy skill of the lord. */
export const C_2_S_MASTER_ALLOC_TAOLUE = ppclass(
	Protocol.C_2_S_MASTER_ALLOC_TAOLUE,
	{
		id: DT_INT,
	},
	[Protocol.S_2_C_MASTER_LOAD_ALL_INFO],
);

/** Choose the strategy skill that the lord fights with, 0 for none. */
export const C_2_S_MASTER_SELECT_TAOLUE_SKILL = ppclass(
	Protocol.C_2_S_MASTER_SELECT_TAOLUE_SKILL,
	{
		id: DT_INT,
	},
	[Protocol.S_2_C_MASTER_SELECT_TAOLUE_SKILL],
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
 */
export const Protocol_C2S_LoadMasterHeadPortrait = query(
	Protocol.C_2_S_MASTER_LOAD_HEAD_PORTRAIT,
	{},
	[
		Protocol.S_2_C_MASTER_IMG_BUY_LIST,
		Protocol.S_2_C_MASTER_IMG_CHEST_LIST,
		Protocol.S_2_C_MASTER_IMG_COLLECTION_LIST,
		Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT,
	],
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

/** Change the role's avatar. */
export const Protocol_C2S_SetMasterHeadPortrait = ppclass(
	Protocol.C_2_S_MASTER_SET_HEAD_PORTRAIT,
	{
		img_type: DT_SHORT,
		img_id: DT_SHORT,
	},
	[Protocol.S_2_C_MASTER_SEND_IMG],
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

/** Buy an avatar. */
export const Protocol_C2S_MasterImgBuy = ppclass(
	Protocol.C_2_S_MASTER_IMG_BUY,
	{
		img_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_MASTER_IMG_BUY,
		Protocol.S_2_C_MASTER_IMG_BUY_LIST,
	],
);

/** An avatar was bought. */
export const Protocol_S2C_MasterImgBuy = ppclass(
	Protocol.S_2_C_MASTER_IMG_BUY,
	{
		img_id: DT_INT,
	},
);

/** Open an avatar box and take the avatar at index. */
export const Protocol_C2S_MasterChestUse = ppclass(
	Protocol.C_2_S_MASTER_CHEST_USE,
	{
		ep_db_id: DT_INT,
		index: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_DELETE,
		Protocol.S_2_C_MASTER_CHEST_USE,
		Protocol.S_2_C_MASTER_IMG_CHEST_LIST,
	],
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

/** Load the role's titles. */
export const C_2_S_MASTER_TITLE_INFO = query(
	Protocol.C_2_S_MASTER_TITLE_INFO,
	{},
	[Protocol.S_2_C_MASTER_TITLE_INFO],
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
