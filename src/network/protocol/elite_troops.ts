import {
	DT_CHAR,
	DT_DOUBLE,
	DT_INT,
	DT_SHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
} from "./ProtocolBase";

export const eliteForceSoldierSkill = nested({
	skill_id: DT_INT,
	pos: DT_INT,
	level: DT_INT,
});

export const eliteForceSoldier = nested({
	soldier_id: DT_INT,
	general_id: DT_INT,
	nerve: DT_INT,
	will: DT_INT,
	endurance: DT_INT,
	combat: DT_INT,
	obey: DT_INT,
	assign: DT_INT,
	train_state: DT_INT,
	add_up_time: DT_INT,
	leader_atk: DT_DOUBLE,
	leader_atk_def: DT_DOUBLE,
	attack_atk: DT_DOUBLE,
	attack_atk_def: DT_DOUBLE,
	policy_atk: DT_DOUBLE,
	policy_atk_def: DT_DOUBLE,
	skill_reset_cd: DT_INT,
	level: DT_INT,
	free_reset_count: DT_INT,
	needPush: DT_CHAR,
	skill_list: list(eliteForceSoldierSkill, 3),
});

export const eliteForcePos = nested({
	pos: DT_INT,
	soldier_id: DT_INT,
	state: DT_INT,
	cd_time: DT_INT,
});

export const DispatchTaskGeneralItem = nested({
	soldier_type: DT_INT,
	general_id: DT_INT,
	isFitGeneral: DT_CHAR,
});

export const DispatchTaskItem = nested({
	id: DT_INT,
	ident: DT_INT,
	name_id: DT_INT,
	state: DT_INT,
	fitNum: DT_INT,
	cd_time: DT_INT,
	generals: list(DispatchTaskGeneralItem, 4),
});

export const DispatchRewardItem = nested({
	id: DT_INT,
	num: DT_INT,
});

export const DispatchGeneralItem = nested({
	general_id: DT_INT,
	task_id: DT_INT,
});

/** Load the elite troops. */
export const C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST = query(
	Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
	{},
	[Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST],
);

/** All elite troops of the role with skills, ends of running unlocks and upgrades, and unlock limits. */
export const Protocol_S2C_ExtraEliteForceSoldierList = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
	{
		canUnclokPos: DT_INT,
		allUnclokPos: DT_INT,
		enmeyCountryNum: DT_INT,
		neutralCountryNum: DT_INT,
		military_reset_cd: DT_INT,
		soldierNum: size(DT_SHORT),
		soldierList: list(eliteForceSoldier),
	},
);

/** Load the command positions. */
export const C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST = query(
	Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST,
	{},
	[Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST],
);

/** The command positions; the client builds its own from the troops. */
export const Protocol_S2C_ExtraEliteForcePosList = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST,
	{
		posNum: size(DT_SHORT),
		posList: list(eliteForcePos),
	},
);

/** Put a general in command of a troop. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL,
	{
		soldier_id: DT_INT,
		general_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL],
);

/** A general took command of a troop. */
export const Protocol_S2C_ExtraMilitaryMansionGeneral = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL,
	{
		soldier_id: DT_INT,
		general_id: DT_INT,
	},
);

/** Start to unlock a troop of another country. */
export const C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
	{
		soldier_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
	],
);

/** Unlocking has started; cd_time is its end. */
export const S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY,
	{
		soldier_id: DT_INT,
		cd_time: DT_INT,
	},
);

/** Start to raise a troop by one level. */
export const C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION,
	{
		soldier_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION],
);

/** A troop's upgrade has started; cd_time is its end. */
export const S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION,
	{
		soldier_id: DT_INT,
		cd_time: DT_INT,
	},
);

/** Speed a troop's upgrade up with num items. */
export const C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
	{
		soldier_id: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD],
);

/** A troop's level after speeding up. */
export const S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
	{
		soldier_id: DT_INT,
		level: DT_INT,
	},
);

/** Raise a troop's skill at slot pos for materials. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP,
	{
		soldier_id: DT_INT,
		pos: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP],
);

/** New level of a troop's skill; the client takes the materials off by itself. */
export const Protocol_S2C_ExtraMilitaryMasionSkillLevelUp = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP,
	{
		soldier_id: DT_INT,
		pos: DT_INT,
		skill_level: DT_INT,
	},
);

/** Load the dispatch tasks. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST = query(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
	{},
	[
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END,
	],
);

/** One packet of dispatch tasks with the two chosen wishes. */
export const Protocol_S2C_ExtraMilitaryMasionDispatchList = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
	{
		reward_choose1: DT_INT,
		reward_choose2: DT_INT,
		taskNum: size(DT_SHORT),
		task: list(DispatchTaskItem),
	},
);

/** The dispatch tasks follow; the client empties its list. */
export const Protocol_S2C_ExtraMilitaryMasionDispatchListBegin = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN,
	{},
);

/** The dispatch tasks are complete. */
export const Protocol_S2C_ExtraMilitaryMasionDispatchListEnd = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END,
	{},
);

/** Send up to four generals on a dispatch task, 0 for an empty place. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH,
	{
		id: DT_INT,
		general_id1: DT_INT,
		general_id2: DT_INT,
		general_id3: DT_INT,
		general_id4: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH],
);

/** A dispatch task is under way until cd_time. */
export const S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH,
	{
		id: DT_INT,
		cd_time: DT_INT,
	},
);

/** Call the generals of a dispatch task back. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
	{
		id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH],
);

/** A dispatch task was called off. */
export const S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
	{
		id: DT_INT,
	},
);

/** Collect one finished dispatch task; rate is always 1. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH,
	{
		id: DT_INT,
		rate: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH],
);

/** Collect all finished dispatch tasks; rate is always 1. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_REWARD,
	{
		rate: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST],
);

/** Rewards of one dispatch task. */
export const S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH,
	{
		id: DT_INT,
		rate: DT_INT,
		itemNum: size(DT_SHORT),
		items: list(DispatchRewardItem),
	},
);

/** Rewards of all collected dispatch tasks together. */
export const Protocol_S2C_DispatchListReward = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST,
	{
		rate: DT_INT,
		itemNum: size(DT_SHORT),
		items: list(DispatchRewardItem),
	},
);

/** Take a general out of command. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN],
);

/** A general left command. */
export const Protocol_S2C_ExtraMilitaryMansionGeneralDown = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN,
	{
		general_id: DT_INT,
	},
);

/** Speed a troop's unlocking up with num items. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD,
	{
		soldier_id: DT_INT,
		num: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD],
);

/** A troop is unlocked after speeding up. */
export const S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD,
	{
		soldier_id: DT_INT,
	},
);

/** Wish for a dispatch reward: wishType 1 with a material, 2 at random with itemId 0. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH,
	{
		wishType: DT_INT,
		itemId: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH],
);

/** The wish that holds now. */
export const Protocol_S2C_ExtraTrainMilitaryMasionWish = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH,
	{
		wishType: DT_INT,
		itemId: DT_INT,
	},
);

/** Draw new waiting dispatch tasks. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_FLUSH_TASK,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END,
	],
);

/** Reset a troop and get materials back. */
export const C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET,
	{
		soldier_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET,
	],
);

/** Materials returned by a troop's reset. */
export const Protocol_S2C_ExtraMilitaryMasionGeneralReset = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET,
	{
		soldier_id: DT_INT,
		itemNum: size(DT_SHORT),
		items: list(DispatchRewardItem),
	},
);

/** A troop's reset level-up runs until cd_time; the client ignores it. */
export const Protocol_S2C_ExtraMilitaryMasionLevelUp = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_RESET_LEVEL_UP,
	{
		soldier_id: DT_INT,
		cd_time: DT_INT,
	},
);

/** Generals on dispatch tasks; nobody listens. */
export const S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_GENERAL_LIST =
	ppclass(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_GENERAL_LIST, {
		generalNum: size(DT_SHORT),
		generals: list(DispatchGeneralItem),
	});

/** Counts of the elite troops' materials. */
export const Protocol_S2C_ExtraMilitaryMasionMaterialList = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_LIST,
	{
		itemNum: size(DT_SHORT),
		items: list(DispatchRewardItem),
	},
);

/** Reset a troop with a reset item instead of gold. */
export const C_2_S_USE_ELITE_TROOPS_RESET = ppclass(
	Protocol.C_2_S_USE_ELITE_TROOPS_RESET,
	{
		soldier_id: DT_INT,
		eqId: DT_INT,
	},
	[
		Protocol.S_2_C_EQUIPMENT_DELETE,
		Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET,
	],
);
