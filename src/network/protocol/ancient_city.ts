import {
	DT_CHAR,
	DT_INT,
	DT_REPORT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

export const AncientCityInfo = nested({
	id: DT_INT,
	pass_layer: DT_INT,
	first_pass: DT_CHAR,
});

export const AncientRewardInfo = nested({
	cost_type: DT_INT,
	id: DT_INT,
	value: DT_INT,
});

export const AncientGuideInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	level: DT_INT,
	power: DT_INT,
	report_id: DT_REPORT,
});

export const AncientGoodsInfo = nested({
	ident: DT_INT,
	num: DT_INT,
});

/** Get the day's counters and the list of cities; ends an exploration that was left. */
export const C_2_S_ANCIENT_CITY_ENTER = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_ENTER,
	{},
	[Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES, Protocol.S_2_C_ANCIENT_CITY_ENTER],
);

/**
 * Enter a layer (from 1) of a city; layer 7 is the repaired secret room; a layer that is not there gets no
 * answer.
 */
export const C_2_S_ANCIENT_CITY_ENTER_SCENE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE,
	{
		city_id: DT_INT,
		layer: DT_INT,
	},
	[Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, Protocol.S_2_C_ANCIENT_CITY_ENTER],
);

/**
 * Go on in the layer; flag 1 buys in the secret room, else 0; one of the answers comes, after a beaten
 * troop the last three.
 */
export const C_2_S_ANCIENT_CITY_MOVE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_MOVE,
	{
		flag: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_MOVE,
		Protocol.S_2_C_ANCIENT_CITY_MEET_PLAYER,
		Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT,
		Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT,
		Protocol.S_2_C_ANCIENT_CITY_MEET_NPC,
		Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM,
		Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE,
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/**
 * Pay gold to pass the troop of the layer: bribe 0 a detour (20 + 10 for each before), 1 a bribe after a
 * lost fight (20).
 */
export const C_2_S_ANCIENT_CITY_DETOUR = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_DETOUR,
	{
		bribe: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_DETOUR,
		Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM,
		Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE,
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Fight the troop of the layer. */
export const C_2_S_ANCIENT_CITY_ATTACK = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_ATTACK,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Run away from the troop of the layer; ends the exploration. */
export const C_2_S_ANCIENT_CITY_ESCAPE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_ESCAPE,
	{},
	[
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Ask who has beaten the troop of a layer. */
export const C_2_S_ANCIENT_CITY_LOOKUP_GUIDE = query(
	Protocol.C_2_S_ANCIENT_CITY_LOOKUP_GUIDE,
	{
		city_id: DT_INT,
		layer: DT_INT,
	},
	[Protocol.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE],
);

/** Pay gold to strengthen the army against the troop of the layer. */
export const C_2_S_ANCIENT_CITY_INSPIRE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_INSPIRE,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_INSPIRE,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Repair the secret room; the treasure record follows only in a one-key exploration, which it leads on. */
export const C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM,
		Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/**
 * Answer a met player: agree 1 fights him, 0 refuses and gets no answer; a won fight brings a reward of
 * type 3, a lost one costs a jade, both told before the outcome, on which the client moves on.
 */
export const C_2_S_ANCIENT_CITY_CHALLENGE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_CHALLENGE,
	{
		agree: DT_CHAR,
	},
	[
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_GET_LOSE_JADE,
		Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Search the layer for goods. */
export const C_2_S_ANCIENT_CITY_FIND_REWARD = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_FIND_REWARD,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_FIND_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Take the final reward; type always 0. */
export const C_2_S_ANCIENT_CITY_GET_REWARD = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_GET_REWARD,
	{
		type: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Buy count units of a good from the merchant just met. */
export const C_2_S_ANCIENT_CITY_EXCHANGE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_EXCHANGE,
	{
		ident: DT_INT,
		count: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_SHOW_JADES_NUM,
		Protocol.S_2_C_ANCIENT_CITY_EXCHANGE,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Give up the exploration after a lost fight. */
export const C_2_S_ANCIENT_CITY_QUIT_SCENE = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_QUIT_SCENE,
	{},
	[
		Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Draw the reward for passing a city for the first time. */
export const C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD,
	{
		city_id: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD,
	],
);

/** Buy all that the gold merchant offers to a role of this level. */
export const C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Start an exploration that goes on by itself: type 0 a sweep for 5 gold, 1 one of a one-key series. */
export const C_2_S_ANCIENT_CITY_SWEEP = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_SWEEP,
	{
		city_id: DT_INT,
		type: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_SWEEP,
		Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE,
	],
);

/** Raise the rate of the final reward: type 1 the small raise (20 gold), 0 the big one (100 gold). */
export const C_2_S_ANCIENT_CITY_CHANGE_REWARD = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_CHANGE_REWARD,
	{
		type: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD,
		Protocol.S_2_C_ANCIENT_CITY_ENTER,
	],
);

/** Buy one exploration more for today. */
export const C_2_S_ANCIENT_CITY_BUY_TIMES = ppclass(
	Protocol.C_2_S_ANCIENT_CITY_BUY_TIMES,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES],
);

/**
 * The cities (highest layer passed; first-pass reward 0 not earned, 1 waiting, 2 drawn), explorations used
 * and bought, merchants met today; never sent during an exploration, since it starts the next of a one-key
 * series.
 */
export const S_2_C_ANCIENT_CITY_ENTER = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_ENTER,
	{
		count: size(DT_SHORT),
		citys: list(AncientCityInfo),
		used_times: DT_INT,
		extra_times: DT_INT,
		merchantNum: DT_INT,
	},
);

/** The role stands in layer cur_layer (from 1); detours already paid set the next price. */
export const S_2_C_ANCIENT_CITY_ENTER_SCENE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE,
	{
		cur_layer: DT_INT,
		detour_times: DT_INT,
	},
);

/** Nothing was met; the client goes on. */
export const S_2_C_ANCIENT_CITY_MOVE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MOVE,
	{},
);

/** The troop of the layer blocks the way; npc_pos tells which of the layer's troops. */
export const S_2_C_ANCIENT_CITY_MEET_NPC = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MEET_NPC,
	{
		npc_pos: DT_INT,
	},
);

/** Another player challenges the role. */
export const S_2_C_ANCIENT_CITY_MEET_PLAYER = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MEET_PLAYER,
	{
		name_len: size(DT_USHORT),
		name: text(),
		level: DT_INT,
		power: DT_INT,
	},
);

/** The jade merchant was met. */
export const S_2_C_ANCIENT_CITY_MEET_MERCHANT = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT,
	{},
);

/** What the final reward holds by now; the client asks for the next layer. */
export const S_2_C_ANCIENT_CITY_MEET_TREASURE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE,
	{
		count: size(DT_SHORT),
		rewards: list(AncientRewardInfo),
	},
);

/**
 * Whether the exploration has a secret room still to enter (1) or not (0); sent before every layer reward
 * from layer 6 on.
 */
export const S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM,
	{
		exists: DT_CHAR,
	},
);

/** The troop was passed; detours paid so far. */
export const S_2_C_ANCIENT_CITY_DETOUR = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_DETOUR,
	{
		detour_times: DT_INT,
	},
);

/** Players who have beaten the troop, with the reports of their fights. */
export const S_2_C_ANCIENT_CITY_LOOKUP_GUIDE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_LOOKUP_GUIDE,
	{
		count: size(DT_SHORT),
		guides: list(AncientGuideInfo),
	},
);

/** Res 1: strengthened, 0: refused; the bonus on attack and defence bought so far. */
export const S_2_C_ANCIENT_CITY_INSPIRE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_INSPIRE,
	{
		res: DT_CHAR,
		attack: DT_INT,
		defence: DT_INT,
	},
);

/**
 * Goods handed out: reward_type 0 after an escape or giving up (the exploration is over), 1 the final
 * reward, 2 found, 3 won from a player, 4 of the layer.
 */
export const S_2_C_ANCIENT_CITY_GET_REWARD = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_GET_REWARD,
	{
		reward_type: DT_CHAR,
		count: size(DT_SHORT),
		rewards: list(AncientRewardInfo),
	},
);

/** Res 1: goods were found and follow as a reward, 0: none. */
export const S_2_C_ANCIENT_CITY_FIND_REWARD = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_FIND_REWARD,
	{
		res: DT_CHAR,
	},
);

/**
 * Bought: type 0 from the jade merchant, 1 from the gold merchant; count units of the good bought in this
 * exploration.
 */
export const S_2_C_ANCIENT_CITY_EXCHANGE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_EXCHANGE,
	{
		type: DT_CHAR,
		ident: DT_INT,
		count: DT_INT,
	},
);

/** Outcome of a fight: battle_type 0 troop, 1 player; res 1 won, 0 lost; sent before its replay ends. */
export const S_2_C_ANCIENT_CITY_BATTLE_RES = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES,
	{
		battle_type: DT_CHAR,
		res: DT_CHAR,
	},
);

/** The secret room is repaired; a refusal gets no answer. */
export const S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM,
	{},
);

/** Explorations left today. */
export const S_2_C_ANCIENT_CITY_QUEST_TIMES = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES,
	{
		left_quest_times: DT_INT,
	},
);

/** The first-pass reward of a city was drawn. */
export const S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD,
	{
		city_id: DT_INT,
		count: size(DT_SHORT),
		rewards: list(AncientRewardInfo),
	},
);

/** The role has lost one of these goods to a player. */
export const S_2_C_ANCIENT_CITY_GET_LOSE_JADE = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_GET_LOSE_JADE,
	{
		cost_type: DT_INT,
	},
);

/** All goods of the gold merchant were bought; num units of each. */
export const S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL,
	{
		count: size(DT_SHORT),
		goods: list(AncientGoodsInfo),
	},
);

/** The gold merchant was met. */
export const S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT,
	{},
);

/** Ret 0: the exploration has started, any other value: refused. */
export const S_2_C_ANCIENT_CITY_SWEEP = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_SWEEP,
	{
		ret: DT_CHAR,
	},
);

/** The final reward's rate now. */
export const S_2_C_ANCIENT_CITY_CHANGE_REWARD = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD,
	{
		rate: DT_INT,
	},
);

/** Explorations bought today, the new one included. */
export const S_2_C_ANCIENT_CITY_BUY_TIMES = ppclass(
	Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES,
	{
		extra_times: DT_INT,
	},
);
