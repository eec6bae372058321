import {
	DT_CHAR,
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	DT_UINT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	remark,
	result,
	size,
	text,
} from "./ProtocolBase";

export const TowerRewardInfo = nested({
	costType: DT_INT,
	value: DT_INT,
});

export const TowerGuideInfo = nested({
	playerName_len: size(DT_USHORT),
	playerName: text(),
	countryId: DT_INT,
	battleReport: DT_REPORT,
});

/** Ask for the highest floor passed, the free rushes and the ranking. */
export const C_2_S_LOAD_TRIALS_TOWER_INFO = query(
	Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO,
	{},
	[Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO],
);

/** Enter floor layerId (1 to 400). */
export const C_2_S_ENTER_TRIALS_TOWER = ppclass(
	Protocol.C_2_S_ENTER_TRIALS_TOWER,
	{
		isForce: DT_CHAR,
		layerId: DT_INT,
	},
	[Protocol.S_2_C_ENTER_TRIALS_TOWER],
);

/** 0 entered; any other value leaves the floor undrawn. */
export const S_2_C_ENTER_TRIALS_TOWER = ppclass(
	Protocol.S_2_C_ENTER_TRIALS_TOWER,
	{
		ret: result(DT_CHAR),
	},
);

/** Fight the guard npcId of the floor; after the tenth guard the floor is passed and its rewards follow. */
export const C_2_S_ATTACK_TRIALS_TOWER_NPC = ppclass(
	Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC,
	{
		layerId: DT_INT,
		npcId: DT_INT,
	},
	[
		Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC,
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER,
	],
);

/** 0 the guard is beaten, any other value the fight is lost; with the battle report. */
export const S_2_C_ATTACK_TRIALS_TOWER_NPC = ppclass(
	Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC,
	{
		ret: DT_CHAR,
		battleReport: DT_REPORT,
	},
);

/** The floor is passed: its rewards as goods type and amount. */
export const S_2_C_PASS_TRIALS_TOWER_LAYER = ppclass(
	Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER,
	{
		rewardCount: size(DT_SHORT),
		layReward: list(TowerRewardInfo),
	},
);

/** Leave the floor; nobody waits for an answer. */
export const C_2_S_LEAVE_TRIALS_TOWER = remark(
	Protocol.C_2_S_LEAVE_TRIALS_TOWER,
	{},
);

/** 0 the floor was left; not awaited. */
export const S_2_C_LEAVE_TRIALS_TOWER = ppclass(
	Protocol.S_2_C_LEAVE_TRIALS_TOWER,
	{
		ret: DT_CHAR,
	},
);

/** Fight on after a lost fight: three times free on a floor, then 20 gold each. */
export const C_2_S_CONTINUE_RUSH_TOWER = ppclass(
	Protocol.C_2_S_CONTINUE_RUSH_TOWER,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CONTINUE_RUSH_TOWER],
);

/** 0 the player may fight on. */
export const S_2_C_CONTINUE_RUSH_TOWER = ppclass(
	Protocol.S_2_C_CONTINUE_RUSH_TOWER,
	{
		ret: DT_CHAR,
	},
);

/** Ask how far the tower generals are recruited. */
export const C_2_S_LOAD_TOWER_RECRUIT_INFO = query(
	Protocol.C_2_S_LOAD_TOWER_RECRUIT_INFO,
	{},
	[Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO],
);

/** The card recruited last (0 none yet), the highest floor passed and the weapon soul held. */
export const S_2_C_LOAD_TOWER_RECRUIT_INFO = ppclass(
	Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO,
	{
		latestRecGeneralId: DT_INT,
		passLayerId: DT_INT,
		soul: DT_UINT,
	},
);

/**
 * Recruit the next card for weapon soul; generalId is the ident of the card; an item card brings a new item
 * instead of a general.
 */
export const C_2_S_RECRUIT_TOWER_GENERAL = ppclass(
	Protocol.C_2_S_RECRUIT_TOWER_GENERAL,
	{
		generalId: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ADD_GENARAL_CRUITED,
		Protocol.S_2_C_RECRUIT_TOWER_GENERAL,
	],
);

/** 0 recruited; 2 the card was recruited before; other values change nothing. */
export const S_2_C_RECRUIT_TOWER_GENERAL = ppclass(
	Protocol.S_2_C_RECRUIT_TOWER_GENERAL,
	{
		ret: DT_CHAR,
	},
);

/** Ask for the weapon soul that can be melted. */
export const C_2_S_LOAD_TOWER_MELT_INFO = query(
	Protocol.C_2_S_LOAD_TOWER_MELT_INFO,
	{},
	[Protocol.S_2_C_LOAD_TOWER_MELT_INFO],
);

/** The weapon soul held. */
export const S_2_C_LOAD_TOWER_MELT_INFO = ppclass(
	Protocol.S_2_C_LOAD_TOWER_MELT_INFO,
	{
		soul: DT_UINT,
	},
);

/** Melt an amount of weapon soul. */
export const C_2_S_MELT_SOUL = ppclass(
	Protocol.C_2_S_MELT_SOUL,
	{
		value: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_MELT_SOUL],
);

/** 0 melted, with the weapon soul left. */
export const S_2_C_MELT_SOUL = ppclass(Protocol.S_2_C_MELT_SOUL, {
	ret: DT_CHAR,
	soul: DT_UINT,
});

/** Raise the attack or defence inspiration of the floor: inspireType 0 normal, 1 with gold. */
export const C_2_S_TOWER_INSPIRE = ppclass(
	Protocol.C_2_S_TOWER_INSPIRE,
	{
		inspireType: DT_CHAR,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_TOWER_INSPIRE],
);

/** 0 done; the inspiration in attack and defence as it is now, each at most 5. */
export const S_2_C_TOWER_INSPIRE = ppclass(Protocol.S_2_C_TOWER_INSPIRE, {
	ret: DT_CHAR,
	atkVal: DT_INT,
	defVal: DT_INT,
});

/** Spend a free rush to take the rewards up to floor layerId at once. */
export const C_2_S_AUTORUSH_TOWER_EXCHANGE = ppclass(
	Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE,
	{
		layerId: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE],
);

/** 0 done, with the free rushes left and the rewards paid. */
export const S_2_C_AUTORUSH_TOWER_EXCHANGE = ppclass(
	Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE,
	{
		ret: result(DT_CHAR),
		leftfreeRushNum: DT_INT,
		rewardCount: size(DT_SHORT),
		layReward: list(TowerRewardInfo),
	},
);

/** Ask how others beat a guard of a floor; npcId 0 means the whole floor. */
export const C_2_S_TOWER_NPC_GUIDE = query(
	Protocol.C_2_S_TOWER_NPC_GUIDE,
	{
		layerId: DT_INT,
		npcId: DT_INT,
	},
	[Protocol.S_2_C_TOWER_NPC_GUIDE],
);

/** Won fights of other players on a floor, with their country (1 to 3) and the battle report. */
export const S_2_C_TOWER_NPC_GUIDE = ppclass(Protocol.S_2_C_TOWER_NPC_GUIDE, {
	layerId: DT_INT,
	npcId: DT_INT,
	guideCount: size(DT_SHORT),
	guideInfo: list(TowerGuideInfo),
});
