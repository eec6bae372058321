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
	result,
	size,
	text,
} from "./ProtocolBase";

export const GeneralInfo = nested({
	id: DT_UINT,
	level: DT_USHORT,
	leader: DT_USHORT,
	attack: DT_USHORT,
	mental: DT_USHORT,
	current_soldiers: DT_UINT,
	max_soldiers: DT_UINT,
	soldier_id_1: DT_UINT,
	soldier_id_2: DT_UINT,
	rebuild_soldier_id_1: DT_UINT,
	rebuild_soldier_id_2: DT_UINT,
	current_exp: DT_UINT,
	train_time: DT_UINT,
	reincarnation_times: DT_CHAR,
	next_reincarnation_level: DT_USHORT,
	battle_soldier_id: DT_UINT,
	train_time_type: DT_CHAR,
	train_type: DT_CHAR,
	navy_level: DT_UINT,
	navy_exp: DT_UINT,
	train_navy_time: DT_INT,
	train_navy_time_type: DT_CHAR,
	train_navy_type: DT_CHAR,
	auto_reincarnation: DT_CHAR,
	skill_id: DT_INT,
	name_len: size(DT_SHORT),
	name: text(Protocol.MAX_ACCOUNT_NAME_LEN),
	wound_type: DT_SHORT,
	tavern_add_soldier_num: DT_UINT,
	tavern_add_mentality: DT_UINT,
	tavern_add_leader: DT_UINT,
	tavern_add_attack: DT_UINT,
	leader_atk: DT_UINT,
	leader_atk_def: DT_UINT,
	policy_atk: DT_UINT,
	policy_atk_def: DT_UINT,
	attack_atk: DT_UINT,
	attack_atk_def: DT_UINT,
	crit_rate: DT_USHORT,
	beat_back_rate: DT_USHORT,
	dec_injury_rate: DT_USHORT,
	dragon_soul: DT_USHORT,
	tiger_soul: DT_USHORT,
	basaitic_soul: DT_USHORT,
	transfer_soldier_times: DT_CHAR,
	skill_level: DT_UINT,
	limit_soldier_num: DT_INT,
	countrol_level: DT_SHORT,
	super_level: DT_SHORT,
	lock_soldier_id: DT_UINT,
	mirror_id: DT_UINT,
	military_id: DT_UINT,
	general_skin_id: DT_UINT,
});

export const GeneralPowerInfo = nested({
	generalId: DT_INT,
	value: DT_INT,
});

export const GeneralUpdateInfo = nested({
	general_id: DT_UINT,
	type: DT_CHAR,
	value: DT_UINT,
});

export const SwornProgressInfo = nested({
	ident: DT_INT,
	progress: DT_INT,
});

/** Load the roster of generals. */
export const C_2_S_ALLGENERAL_INFO = query(Protocol.C_2_S_ALLGENERAL_INFO, {}, [
	Protocol.S_2_C_ALLGENERAL_INFO,
	Protocol.S_2_C_RANK_POWER_ATTRI_INFO,
]);

/** One page of the roster with the soldier-rebuild counters; is_over -1 on the last page. */
export const S_2_C_ALLGENERAL_INFO = ppclass(Protocol.S_2_C_ALLGENERAL_INFO, {
	is_rebuild_soldier_free: DT_CHAR,
	rebuild_soldier_nums: DT_UINT,
	gold_sudden_nums: DT_UINT,
	main_general_id: DT_UINT,
	is_over: DT_CHAR,
	counts: size(DT_CHAR),
	generals: list(GeneralInfo),
});

/** Parts of the role's fight power with the power of each general; pushed after the roster. */
export const Protocol_S2C_RankPowerAttriInfo = ppclass(
	Protocol.S_2_C_RANK_POWER_ATTRI_INFO,
	{
		allPowerVal: DT_INT,
		medalVal: DT_INT,
		confidantVal: DT_INT,
		generalSoulVal: DT_INT,
		horseLeaderAttr: DT_INT,
		horseAttackAttr: DT_INT,
		horseMentalityAttr: DT_INT,
		horseEqAttr: DT_INT,
		horseExAttr: DT_INT,
		techValue: DT_INT,
		bookVal: DT_INT,
		medalRate: DT_DOUBLE,
		techRate: DT_DOUBLE,
		wifeRate: DT_DOUBLE,
		officialRate: DT_DOUBLE,
		horseRateAttr: DT_DOUBLE,
		houseRate: DT_DOUBLE,
		bookRate: DT_DOUBLE,
		count: size(DT_SHORT),
		generalPowerInfos: list(GeneralPowerInfo),
	},
);

/** Choose which of the general's two soldier kinds fights. */
export const C_2_S_GENARAL_SET_BATTLE_SOLDIER = ppclass(
	Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER,
	{
		general_id: DT_UINT,
		soldier_id: DT_UINT,
	},
	[Protocol.S_2_C_UPDATE_GENARALINFO],
);

/** Changed fields of generals, each with the code of the field and its new value. */
export const S_2_C_UPDATE_GENARALINFO = news(
	Protocol.S_2_C_UPDATE_GENARALINFO,
	{
		counts: size(DT_CHAR),
		values: list(GeneralUpdateInfo),
	},
);

/** Lock (state 0) or unlock (1) a soldier kind against rebuilding. */
export const C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK,
	{
		general_id: DT_INT,
		soldier_id: DT_INT,
		state: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK],
);

/** Soldier lock: state 0 locked, anything else unlocked. */
export const S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK,
	{
		general_id: DT_INT,
		soldier_id: DT_INT,
		state: DT_INT,
	},
);

/** Roll a new pair of soldier kinds for a general. */
export const C_2_S_REBUILD_SOLDIER = ppclass(
	Protocol.C_2_S_REBUILD_SOLDIER,
	{
		general_id: DT_UINT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_REBUILD_SOLDIER_IDS],
);

/** The rolled pair of soldier kinds, waiting to be taken over. */
export const S_2_C_REBUILD_SOLDIER_IDS = ppclass(
	Protocol.S_2_C_REBUILD_SOLDIER_IDS,
	{
		general_id: DT_UINT,
		soldier_id_1: DT_USHORT,
		soldier_id_2: DT_USHORT,
	},
);

/** Take the rolled pair over (op 0). */
export const C_2_S_REBUILD_SOLDIER_RES = ppclass(
	Protocol.C_2_S_REBUILD_SOLDIER_RES,
	{
		general_id: DT_UINT,
		op: DT_CHAR,
	},
	[Protocol.S_2_C_REBUILD_SOLDIER_RES],
);

/** Op 0 the rolled pair is now the general's, anything else nothing changed. */
export const S_2_C_REBUILD_SOLDIER_RES = ppclass(
	Protocol.S_2_C_REBUILD_SOLDIER_RES,
	{
		general_id: DT_UINT,
		op: DT_CHAR,
		soldier_id_1: DT_USHORT,
		soldier_id_2: DT_USHORT,
	},
);

/** Ask which soldier skins a general owns and which are active. */
export const C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO = query(
	Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO,
	{
		general_id: DT_INT,
	},
	[
		Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO,
		Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO,
	],
);

/** Soldier skins that the general owns. */
export const S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO,
	{
		general_id: DT_UINT,
		count: size(DT_SHORT),
		skins: list(DT_INT),
	},
);

/** Reinforce a soldier kind by one stage for materials. */
export const C_2_S_REINFORCED_SOLDIER = ppclass(
	Protocol.C_2_S_REINFORCED_SOLDIER,
	{
		general_id: DT_INT,
		soldier_id: DT_INT,
	},
	[Protocol.S_2_C_MATERIALS_COUNT, Protocol.S_2_C_REINFORCED_SOLDIER],
);

/** A soldier kind was reinforced: old kind, new kind and skin. */
export const S_2_C_REINFORCED_SOLDIER = ppclass(
	Protocol.S_2_C_REINFORCED_SOLDIER,
	{
		general_id: DT_INT,
		origin_soldier_id: DT_INT,
		current_soldier_id: DT_INT,
		skin_id: DT_INT,
	},
);

/** Ask for the reinforcement stages of a general's soldiers. */
export const C_2_S_REINFORCED_SOLDIER_INFO = query(
	Protocol.C_2_S_REINFORCED_SOLDIER_INFO,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_REINFORCED_SOLDIER_INFO],
);

/** Reinforcement pairs "base,now" joined by vertical bars; soldier_num is the byte length of the text. */
export const S_2_C_REINFORCED_SOLDIER_INFO = ppclass(
	Protocol.S_2_C_REINFORCED_SOLDIER_INFO,
	{
		general_id: DT_INT,
		soldier_num: size(DT_USHORT),
		reinforced_soldiers: text(Protocol.NETWORK_MAX_PACKET_BYTES >> 1),
	},
);

/** Raise a general's soldiers to the next level. */
export const C_2_S_TRANSFER_SOLDIER = ppclass(
	Protocol.C_2_S_TRANSFER_SOLDIER,
	{
		general_id: DT_UINT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_TRANSFER_SOLDIER_RES],
);

/** Soldier transfer: ret 0 done with the new pair, else failed_type tells why not. */
export const S_2_C_TRANSFER_SOLDIER_RES = ppclass(
	Protocol.S_2_C_TRANSFER_SOLDIER_RES,
	{
		ret: DT_CHAR,
		failed_type: DT_CHAR,
		general_id: DT_UINT,
		soldier_id_1: DT_UINT,
		soldier_id_2: DT_UINT,
	},
);

/** Soldier skins active on the general. */
export const Protocol_S2C_SoldierSkinsActivateInfo = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO,
	{
		general_id: DT_UINT,
		count: size(DT_SHORT),
		skins: list(DT_INT),
	},
);

/** Activate a soldier skin on a general. */
export const C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION,
	{
		general_id: DT_INT,
		skin_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE],
);

/** A soldier skin was activated (b_action 1) or taken off. */
export const S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE,
	{
		general_id: DT_INT,
		skin_id: DT_INT,
		origin_skin_id: DT_INT,
		battle_id: DT_INT,
		b_action: DT_INT,
	},
);

/** Take a soldier skin off a general. */
export const C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL,
	{
		general_id: DT_INT,
		skin_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE],
);

/** Raise a general's skill with its own cards (is_spec 0) or common books (1). */
export const C_2_S_GENERAL_SKILL_LEVEL_UP = ppclass(
	Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP,
	{
		general_id: DT_INT,
		is_spec: DT_CHAR,
	},
	[Protocol.S_2_C_SKILL_CARD_INFO, Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP],
);

/** New skill level of a general. */
export const S_2_C_GENERAL_SKILL_LEVEL_UP = ppclass(
	Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP,
	{
		general_id: DT_INT,
		skill_level: DT_INT,
		is_spec: DT_CHAR,
	},
);

/** Ask how far a general's sworn bonds have come. */
export const C_2_S_SWORN_CONDITION_INFO = query(
	Protocol.C_2_S_SWORN_CONDITION_INFO,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_SWORN_CONDITION_INFO],
);

/** Progress of each sworn bond of a general. */
export const S_2_C_SWORN_CONDITION_INFO = ppclass(
	Protocol.S_2_C_SWORN_CONDITION_INFO,
	{
		general_id: DT_INT,
		count: size(DT_INT),
		items: list(SwornProgressInfo),
	},
);

/** Feed a general one kind of insight material; style names the kind. */
export const C_2_S_GENERAL_EAT_FOOD = ppclass(
	Protocol.C_2_S_GENERAL_EAT_FOOD,
	{
		general_id: DT_INT,
		style: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EAT_FOOD],
);

/** Stock left of the material and what the general has eaten of it so far. */
export const S_2_C_GENERAL_EAT_FOOD = ppclass(Protocol.S_2_C_GENERAL_EAT_FOOD, {
	general_id: DT_INT,
	style: DT_INT,
	food_num: DT_INT,
	food_exp: DT_INT,
});

/** Take fed insight material back; style names the kind. */
export const C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD = ppclass(
	Protocol.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD,
	{
		general_id: DT_INT,
		style: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD],
);

/** Stock of the material after it came back. */
export const S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD = ppclass(
	Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD,
	{
		general_id: DT_INT,
		style: DT_INT,
		food_num: DT_INT,
	},
);

/** Ask for the role's stocks of the insight materials, for a general's insight. */
export const C_2_S_GENERAL_EPIPHANY_INFO = query(
	Protocol.C_2_S_GENERAL_EPIPHANY_INFO,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_EPIPHANY_INFO],
);

/** The role's stocks of the fifteen insight materials (not what the general was given); general_id as asked. */
export const Protocol_S2C_GeneralEpiphanyInfo = ppclass(
	Protocol.S_2_C_GENERAL_EPIPHANY_INFO,
	{
		general_id: DT_INT,
		bun_num: DT_INT,
		meat_num: DT_INT,
		wine_num: DT_INT,
		pearl_num: DT_INT,
		jade_num: DT_INT,
		censer_num: DT_INT,
		amber_num: DT_INT,
		sapphire_num: DT_INT,
		langyaJade_num: DT_INT,
		snowLotus_num: DT_INT,
		ganoderma_num: DT_INT,
		polygonumMultiflorum_num: DT_INT,
		blueLotus_num: DT_INT,
		flatPeach_num: DT_INT,
		ginsengFruit_num: DT_INT,
	},
);

/** Promote a general to the next quality by insight. */
export const C_2_S_GENERAL_EPIPHANY = ppclass(
	Protocol.C_2_S_GENERAL_EPIPHANY,
	{
		general_id: DT_INT,
	},
	[
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_GENERAL_EPIPHANY,
	],
);

/** Insight done: the old general's id, the main general and the record of the new one. */
export const S_2_C_GENERAL_EPIPHANY = ppclass(Protocol.S_2_C_GENERAL_EPIPHANY, {
	rm_general_id: DT_INT,
	main_general_id: DT_INT,
	info: object(GeneralInfo),
});

/** Ask for the generals that can be recruited. */
export const C_2_S_GETRECRUIT_GENERAL_IDS = query(
	Protocol.C_2_S_GETRECRUIT_GENERAL_IDS,
	{},
	[Protocol.S_2_C_CRUITEGENRALIDS],
);

/** Recruitable generals, each with level in the high and id in the low 16 bits; id 0 is none. */
export const S_2_C_CRUITEGENRALIDS = ppclass(Protocol.S_2_C_CRUITEGENRALIDS, {
	counts: size(DT_UINT),
	ids: list(DT_UINT),
});

/** Recruit a general from the list. */
export const C_2_S_RECRUIT_GENRAL = ppclass(
	Protocol.C_2_S_RECRUIT_GENRAL,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_CRUITEGENERAL_RES],
);

/** Recruiting: res 0 done; the client then asks for the general's record. */
export const S_2_C_CRUITEGENERAL_RES = ppclass(
	Protocol.S_2_C_CRUITEGENERAL_RES,
	{
		res: result(DT_CHAR),
		general_id: DT_UINT,
	},
);

/** Dismiss a general back to the recruit list. */
export const C_2_S_DISMISSGENERAL = ppclass(
	Protocol.C_2_S_DISMISSGENERAL,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_DISMISSGENERAL_RES],
);

/** Dismissal: res 0 done. */
export const S_2_C_DISMISSGENERAL_RES = ppclass(
	Protocol.S_2_C_DISMISSGENERAL_RES,
	{
		res: result(DT_CHAR),
		general_id: DT_UINT,
	},
);

/** Ask for one general's full record, owned or to preview. */
export const C_2_S_GENERAL_INFOS = query(
	Protocol.C_2_S_GENERAL_INFOS,
	{
		general_id: DT_INT,
	},
	[Protocol.S_2_C_GENERALINFOS],
);

/**
 * One general's full record; res 0 when it exists; also sent before the reply of whatever changed an owned
 * general's values (items, levels, feasts), since no other message carries his attack and defence values
 * and rates, on which fight power rests.
 */
export const S_2_C_GENERALINFOS = news(Protocol.S_2_C_GENERALINFOS, {
	res: DT_CHAR,
	data: object(GeneralInfo),
});

/** Set the most soldiers that a general may lead. */
export const C_2_S_GENERAL_LIMIT_SOLDIER_NUM = ppclass(
	Protocol.C_2_S_GENERAL_LIMIT_SOLDIER_NUM,
	{
		generalId: DT_INT,
		soldierNum: DT_INT,
	},
	[Protocol.S_2_C_GENERAL_LIMIT_SOLDIER_NUM],
);

/** The general's new soldier limit. */
export const S_2_C_GENERAL_LIMIT_SOLDIER_NUM = ppclass(
	Protocol.S_2_C_GENERAL_LIMIT_SOLDIER_NUM,
	{
		generalId: DT_INT,
		soldierNum: DT_INT,
	},
);

/** Choose the main general. */
export const C_2_S_SET_MAIN_GENERAL = ppclass(
	Protocol.C_2_S_SET_MAIN_GENERAL,
	{
		general_id: DT_UINT,
	},
	[Protocol.S_2_C_SET_MAIN_GENERAL],
);

/** Main general: ret 0 chosen. */
export const S_2_C_SET_MAIN_GENERAL = ppclass(Protocol.S_2_C_SET_MAIN_GENERAL, {
	ret: result(DT_CHAR),
	general_id: DT_UINT,
});

/** Ask for the stocks of feast food and treasures. */
export const C_2_S_LOAD_REWARD_RESOURCE_INFO = query(
	Protocol.C_2_S_LOAD_REWARD_RESOURCE_INFO,
	{},
	[Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO],
);

/** Stocks of feast food, reward orders and six treasures. */
export const S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO = news(
	Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
	{
		bun_num: DT_UINT,
		meat_num: DT_UINT,
		wine_num: DT_UINT,
		reward_order: DT_UINT,
		pearl: DT_UINT,
		jade: DT_UINT,
		censer: DT_UINT,
		amber: DT_UINT,
		sapphire: DT_UINT,
		langyaJade: DT_UINT,
	},
);

/** Ask for a general's command level. */
export const C_2_S_LOAD_REWARD_GENERAL_INFO = query(
	Protocol.C_2_S_LOAD_REWARD_GENERAL_INFO,
	{
		general_id: DT_UINT,
	},
	[Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO],
);

/** Command level of a general and the experience within it. */
export const S_2_C_LOAD_REWARD_GENERAL_INFO = ppclass(
	Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO,
	{
		general_id: DT_UINT,
		lvl: DT_UINT,
		current_exp: DT_UINT,
	},
);

/** Hold a feast for a general; type 0 bun, 1 meat, 2 wine, 3 silver, 4 reward order. */
export const C_2_S_REWARD_GENERAL = ppclass(
	Protocol.C_2_S_REWARD_GENERAL,
	{
		general_id: DT_UINT,
		type: DT_UINT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_REWARD_GENERAL],
);

/** Hold a senior feast that raises the command level by upLevel, always 1. */
export const C_2_S_SENIOR_REWARD_GENERAL = ppclass(
	Protocol.C_2_S_SENIOR_REWARD_GENERAL,
	{
		general_id: DT_UINT,
		upLevel: DT_UINT,
	},
	[
		Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO,
		Protocol.S_2_C_RESOURCES_INFO,
		Protocol.S_2_C_REWARD_GENERAL,
	],
);

/**
 * Feast done: command level, experience, food kind and what is left of it; style 3 after a senior feast,
 * since 0, 1, 2 and 4 overwrite a stock with food_num.
 */
export const S_2_C_REWARD_GENERAL = ppclass(Protocol.S_2_C_REWARD_GENERAL, {
	general_id: DT_UINT,
	lvl: DT_UINT,
	current_exp: DT_UINT,
	style: DT_UINT,
	food_num: DT_UINT,
});
