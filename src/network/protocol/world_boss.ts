import {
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
	size,
	text,
} from "./ProtocolBase";

export const WorldBossRankInfo = nested({
	name_len: size(DT_USHORT),
	name: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
	hurt: DT_UINT,
});

/** Ask for the own state and the boss; sent on opening and after every fight. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD = query(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD,
	{},
	[
		Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO,
		Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO,
		Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO,
	],
);

/** Attack the boss; a refusal stays unanswered, as every answer counts as a fight. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK = ppclass(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK,
	{},
	[Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE],
);

/** The player left the boss. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_LEAVE = remark(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LEAVE,
	{},
);

/** Buy 5 attacks: 20 gold the first time, 50 the second, no third; a refusal stays unanswered. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES = ppclass(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
	{},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
	],
);

/** Sweep: have all attacks fought at once, one time, from VIP level 5. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK = ppclass(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
	{},
	[Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK],
);

/** Save the present line-up for the boss; the screen needs no answer. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE = remark(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE,
	{},
	[Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE],
);

/** Draw the reward of a damage achievement; ident is its table row. */
export const C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD = ppclass(
	Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
	{
		ident: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
	],
);

/** Own state: purchases made, own damage, highest damage, achievements drawn (row ids), sweeps done. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO,
	{
		buy_times: DT_INT,
		hurt: DT_UINT,
		max_hurt: DT_UINT,
		reward_ident_count: size(DT_SHORT),
		reward_ident: list(DT_INT),
		auto_attack: DT_INT,
	},
);

/** A fight took place; its battle report. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE,
	{
		battle_report_id: DT_REPORT,
	},
);

/** The boss: row id and level. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_INFO = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO,
	{
		id: DT_INT,
		level: DT_INT,
	},
);

/** Attacks were bought; purchases made so far. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
	{
		buy_times: DT_INT,
	},
);

/** The sweep is done; own damage after it. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
	{
		hurt: DT_UINT,
	},
);

/** An achievement reward was drawn. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
	{
		ident: DT_INT,
	},
);

/** Damage ranking, best first; self_rank is the own place, 0 for none. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO,
	{
		self_rank: DT_INT,
		rank_num: size(DT_SHORT),
		rank_ary: list(WorldBossRankInfo),
	},
);

/** The line-up is saved; no screen listens. */
export const S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE = ppclass(
	Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE,
	{},
);
