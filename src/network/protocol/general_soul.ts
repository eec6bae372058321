import { GeneralInfo } from "./general";
import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	news,
	object,
	Protocol,
	ppclass,
	query,
	remark,
	result,
	size,
} from "./ProtocolBase";

export const MaterialTypeNum = nested({
	material_type: DT_SHORT,
	material_num: DT_INT,
});

export const AttrCompostions = nested({
	vals: list(DT_DOUBLE, Protocol.MAX_GENERAL_ATTRS_COMPOSITION),
});

export const SkinEffect = nested({
	effectId: DT_INT,
	effectValue: DT_INT,
});

export const SoulSealMaterialInfo = nested({
	id: DT_INT,
	num: DT_INT,
});

export const SoulSealInfo = nested({
	id: DT_INT,
	userid: DT_INT,
	level: DT_INT,
	isrecruited: DT_INT,
});

/** Ask for the levels of the general souls. */
export const C_2_S_GENERAL_SOUL_INFO = query(
	Protocol.C_2_S_GENERAL_SOUL_INFO,
	{},
	[Protocol.S_2_C_GENERAL_SOUL_INFO],
);

/** Levels of the six general souls; fight power waits for it. */
export const Protocol_S2C_GeneralSoulInfo = ppclass(
	Protocol.S_2_C_GENERAL_SOUL_INFO,
	{
		dragon: DT_INT,
		tiger: DT_INT,
		basaltic: DT_INT,
		suzaku: DT_INT,
		roc: DT_INT,
		astrology: DT_INT,
	},
);

/** Inject weapon soul into the general souls, 5 for each unit of value. */
export const C_2_S_GENERAL_SOUL_LEVELUP = ppclass(
	Protocol.C_2_S_GENERAL_SOUL_LEVELUP,
	{
		value: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_SOUL_INFO,
		Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP,
	],
);

/** Soul levels after the injection and the experience left over. */
export const Protocol_S2C_GeneralSoulLevelUp = ppclass(
	Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP,
	{
		dragon: DT_INT,
		tiger: DT_INT,
		basaltic: DT_INT,
		suzaku: DT_INT,
		roc: DT_INT,
		extraExp: DT_INT,
	},
);

/** Reset the general souls; resetType names the way. */
export const C_2_S_GENERAL_SOUL_RESET = remark(
	Protocol.C_2_S_GENERAL_SOUL_RESET,
	{
		resetType: DT_INT,
	},
);

/** Lock the general souls. */
export const C_2_S_GENERAL_SOUL_LOCK = remark(
	Protocol.C_2_S_GENERAL_SOUL_LOCK,
	{},
);

/** Ask for the drill ground's slots in use. */
export const C_2_S_SCHOOL_FIELD_INFO = query(
	Protocol.C_2_S_SCHOOL_FIELD_INFO,
	{},
	[Protocol.S_2_C_SCHOOL_FIELD_INFO],
);

/** Drill slots in use, on land and at sea. */
export const S_2_C_SCHOOL_FIELD_INFO = ppclass(
	Protocol.S_2_C_SCHOOL_FIELD_INFO,
	{
		amy_train_nums: DT_CHAR,
		navy_train_nums: DT_CHAR,
	},
);

/** Start a general's drill; style 0 on land. */
export const C_2_S_ADD_TRAIN_GENERAL = ppclass(
	Protocol.C_2_S_ADD_TRAIN_GENERAL,
	{
		general_id: DT_UINT,
		style: DT_CHAR,
	},
	[Protocol.S_2_C_ADD_GENERAL_RES],
);

/** Drill start: res 0 started. */
export const S_2_C_ADD_GENERAL_RES = ppclass(Protocol.S_2_C_ADD_GENERAL_RES, {
	general_id: DT_UINT,
	style: DT_CHAR,
	res: result(DT_CHAR),
	training_num: DT_CHAR,
});

/** End a general's drill. */
export const C_2_S_OVER_TRAIN_GENERAL = ppclass(
	Protocol.C_2_S_OVER_TRAIN_GENERAL,
	{
		general_id: DT_UINT,
		style: DT_CHAR,
	},
	[Protocol.S_2_C_OVER_GENERAL_RES],
);

/** Drill end: res 0 ended. */
export const S_2_C_OVER_GENERAL_RES = ppclass(Protocol.S_2_C_OVER_GENERAL_RES, {
	general_id: DT_UINT,
	style: DT_CHAR,
	res: result(DT_CHAR),
});

/**
 * Raise a general's level at once for merit (sfType 0) or gold (1); a rebirth on the way is told by
 * S_2_CREINCARNATION_RES before the full record, since the client adds its gains itself.
 */
export const C_2_S_SUDDEN_FLIGHT = ppclass(
	Protocol.C_2_S_SUDDEN_FLIGHT,
	{
		general_id: DT_UINT,
		style: DT_CHAR,
		sfType: DT_CHAR,
		level: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERALINFOS,
		Protocol.S_2_C_SUDDLEN_RES,
	],
);

/** A general's level after the sudden flight. */
export const S_2_C_SUDDLEN_RES = ppclass(Protocol.S_2_C_SUDDLEN_RES, {
	style: DT_CHAR,
	general_id: DT_UINT,
	cool_down_time: DT_UINT,
	level: DT_INT,
});

/** Buy drill slots, always one at a time. */
export const C_2_S_ADD_TRAIN_SOLT = ppclass(
	Protocol.C_2_S_ADD_TRAIN_SOLT,
	{
		nums: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ADD_TRAINSOLT_RES],
);

/** Slot purchase: res 0 bought, nums slots now. */
export const S_2_C_ADD_TRAINSOLT_RES = ppclass(
	Protocol.S_2_C_ADD_TRAINSOLT_RES,
	{
		res: result(DT_CHAR),
		nums: DT_CHAR,
	},
);

/** A general has become recruitable. */
export const S_2_C_ADD_GENARAL_CRUITED = news(
	Protocol.S_2_C_ADD_GENARAL_CRUITED,
	{
		genaralId: DT_UINT,
	},
);

/** A general was reborn: times so far and the level of the next rebirth. */
export const S_2_CREINCARNATION_RES = news(Protocol.S_2_CREINCARNATION_RES, {
	general_id: DT_UINT,
	reincarnation_nums: DT_CHAR,
	next_lvl: DT_USHORT,
	style: DT_CHAR,
});

/** Switch a general's automatic rebirth on or off. */
export const C_2_S_AUTO_REINCARNATION = ppclass(
	Protocol.C_2_S_AUTO_REINCARNATION,
	{
		generalId: DT_UINT,
		autoReincarnation: DT_CHAR,
	},
	[Protocol.S_2_C_AUTO_REINCARNATION],
);

/** A general's automatic rebirth, 1 on. */
export const S_2_C_AUTO_REINCARNATION = ppclass(
	Protocol.S_2_C_AUTO_REINCARNATION,
	{
		generalId: DT_INT,
		autoReincarnation: DT_CHAR,
	},
);

/** Counts of all materials held, at arrival and after each change: it replaces the whole list. */
export const Protocol_S2C_MaterialsCount = news(
	Protocol.S_2_C_MATERIALS_COUNT,
	{
		material_num: size(DT_SHORT),
		materail_ary: list(MaterialTypeNum),
	},
);

/** Demote a general to level 1 with a demotion token. */
export const C_2_S_REBUILD_GENERAL_BY_ITEM = ppclass(
	Protocol.C_2_S_REBUILD_GENERAL_BY_ITEM,
	{
		ep_db_id: DT_INT,
		general_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_MATERIALS_COUNT,
		Protocol.S_2_C_SKILL_CARD_INFO,
		Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
		Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM,
	],
);

/** Demotion done: token spent, old general's id, main general and the record of the new one. */
export const Protocol_S2C_RebuildGeneralByItem = ppclass(
	Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM,
	{
		ep_db_id: DT_INT,
		remove_general_id: DT_INT,
		main_general_id: DT_INT,
		general: object(GeneralInfo),
	},
);

/** Ask for a general's soldier transfers and reinforced soldiers. */
export const C_2_S_GENERAL_REINFORCED_SOLDIER = query(
	Protocol.C_2_S_GENERAL_REINFORCED_SOLDIER,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER],
);

/** A general's soldier transfers and reinforced soldier kinds. */
export const Protocol_S2C_GeneralReinforcedSoldier = ppclass(
	Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER,
	{
		general_id: DT_INT,
		transfer_times: DT_INT,
		count: size(DT_SHORT),
		soldier_id: list(DT_INT),
	},
);

/** Buy room for more generals. */
export const C_2_S_ADD_GENERAL_NUMS = ppclass(
	Protocol.C_2_S_ADD_GENERAL_NUMS,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ADD_GENERAL_NUMS],
);

/** The most generals that the role may own now. */
export const S_2_C_ADD_GENERAL_NUMS = ppclass(Protocol.S_2_C_ADD_GENERAL_NUMS, {
	generalNums: DT_INT,
});

/** Ask where a general's three main attributes come from. */
export const C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS = query(
	Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS,
	{
		id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS],
);

/** For each of three main attributes nine amounts by source. */
export const Protocol_S2C_ExtraAttrCompositions = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS,
	{
		attr: list(AttrCompostions, Protocol.MAX_GENERAL_ATTRS),
		general_id: DT_INT,
	},
);

/** Activate a general skin. */
export const C_2_S_GENERAL_EXTRA_SKIN_ACTIVITE = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SKIN_ACTIVITE,
	{
		skinId: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST,
		Protocol.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE,
	],
);

/** A general skin was won: is_skin 1 new, 0 owned already and turned into its rewards. */
export const Protocol_S2C_ExtraGeneralSkinActive = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE,
	{
		skin_id: DT_INT,
		is_skin: DT_CHAR,
	},
);

/** Put a skin on a general, 0 for the base skin. */
export const C_2_S_GENERAL_EXTRA_SKIN_USE = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SKIN_USE,
	{
		skinId: DT_INT,
		generalId: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE],
);

/** The skin that a general wears now. */
export const Protocol_S2C_GeneralExtraSkinUse = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE,
	{
		skinId: DT_INT,
		generalId: DT_INT,
	},
);

/** Ask for the summed effects of all collected skins. */
export const C_2_S_GENERAL_EXTRA_SKIN_LIST = query(
	Protocol.C_2_S_GENERAL_EXTRA_SKIN_LIST,
	{
		generalId: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SKIN_LIST],
);

/** Summed effects of all collected skins. */
export const Protocol_S2C_GeneralExtraSkinList = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SKIN_LIST,
	{
		skinId: DT_INT,
		generalId: DT_INT,
		allEffectCount: size(DT_INT),
		allEffectList: list(SkinEffect),
	},
);

/** Ids of all general skins that the role has collected. */
export const Protocol_S2C_GeneralExtraAllSkinList = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST,
	{
		count: size(DT_INT),
		skinList: list(DT_INT),
	},
);

/** Ids of linked skin sets; registered, nothing is done with them. */
export const Protocol_S2C_GeneralExtraSkinLink = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SKIN_LINK,
	{
		count: size(DT_INT),
		skinLink: list(DT_INT),
	},
);

/** Merge a general's token into the general, who can then be recruited. */
export const Protocol_C2S_GeneralExchangeByToken = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_ADD_GENARAL_CRUITED,
		Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
	],
);

/** Token merged; num tokens of that kind left. */
export const Protocol_S2C_GeneralExchangeByToken = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
	{
		ident: DT_INT,
		num: DT_INT,
	},
);

/** Sell general tokens. */
export const Protocol_C2S_GeneralTokenSell = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_TOKEN_SELL,
	{
		ident: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL],
);

/** Tokens sold; num tokens of that kind left. */
export const Protocol_GeneralTokenSell = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL,
	{
		ident: DT_INT,
		num: DT_INT,
	},
);

/** Ask which general tokens are merged already. */
export const Protocol_C2S_GeneralTokenExchangeInfo = query(
	Protocol.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO,
	{},
	[Protocol.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO],
);

/** Kinds of the general tokens merged already. */
export const Protocol_S2C_GeneralTokenExchangeInfo = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO,
	{
		count: size(DT_SHORT),
		tokens: list(DT_INT),
	},
);

/** Hand a general's development on to another with an inherit token. */
export const C_2_S_Inherit = ppclass(
	Protocol.C_2_S_Inherit,
	{
		ep_db_id: DT_INT,
		demotion_general_id: DT_INT,
		inherit_general_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_MATERIALS_COUNT,
		Protocol.S_2_C_SKILL_CARD_INFO,
		Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
		Protocol.S_2_C_Inherit,
	],
);

/** Inheritance done: token spent, the two generals and the record of the new one. */
export const Protocol_S2C_Inherit = ppclass(Protocol.S_2_C_Inherit, {
	ep_db_id: DT_INT,
	demotion_general_id: DT_INT,
	inherit_general_id: DT_INT,
	general: object(GeneralInfo),
});

/** Load all soul seals. */
export const Protocol_C2S_SoulSealInfo = query(
	Protocol.C_2_S_SOUL_SEAL_INFO,
	{},
	[Protocol.S_2_C_SOUL_SEAL_INFO],
);

/** Let a general wear a soul seal, 0 takes it off. */
export const Protocol_C2S_SoulSealEquip = ppclass(
	Protocol.C_2_S_SOUL_SEAL_EQUIP,
	{
		soulSealId: DT_INT,
		userId: DT_INT,
	},
	[Protocol.S_2_C_SOUL_SEAL_EQUIP],
);

/** Activate a soul seal, raise it or break its skill; materialInfo lists weapon drawings for a break only. */
export const Protocol_C2S_SoulSealLevelUp = ppclass(
	Protocol.C_2_S_SOUL_SEAL_LEVEL_UP,
	{
		owerId: DT_INT,
		count: size(DT_SHORT),
		materialInfo: list(SoulSealMaterialInfo),
	},
	[Protocol.S_2_C_RESOURCES_INFO, Protocol.S_2_C_SOUL_SEAL_LEVEL_UP],
);

/** All soul seals of the role with wearer and total level; fight power waits for it. */
export const Protocol_S2C_SoulSealInfo = ppclass(
	Protocol.S_2_C_SOUL_SEAL_INFO,
	{
		count: size(DT_SHORT),
		soulSealInfo: list(SoulSealInfo),
	},
);

/** A soul seal changed hands: new wearer, and the seal and family that lost theirs. */
export const Protocol_S2C_SoulSealEquip = ppclass(
	Protocol.S_2_C_SOUL_SEAL_EQUIP,
	{
		soulSealId: DT_INT,
		userId: DT_INT,
		rmSoulSealId: DT_INT,
		rmFamilyId: DT_INT,
	},
);

/** A soul seal's new total level, 1 right after activation. */
export const Protocol_S2C_SoulSealLevelUp = ppclass(
	Protocol.S_2_C_SOUL_SEAL_LEVEL_UP,
	{
		soulSealId: DT_INT,
		userId: DT_INT,
		level: DT_INT,
	},
);
