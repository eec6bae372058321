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
	remark,
	size,
	text,
} from "./ProtocolBase";

export const BattleDropInfo = nested({
	geste: DT_INT,
	jade_type: DT_INT,
	jade_num: DT_INT,
	material_id: DT_INT,
	material_num: DT_INT,
	item_id: DT_INT,
	skill_card_id: DT_INT,
	skill_card_num: DT_INT,
});

export const PowerProgressInfo = nested({
	type: DT_INT,
	value: DT_INT,
	total: DT_INT,
});

/**
 * A battle report is ready to be replayed: its id, the server that keeps it (length 0: the role's own) and
 * its kind (single, group or challenge); the report file must exist before.
 */
export const S_2_C_BATTLE_RES = ppclass(Protocol.S_2_C_BATTLE_RES, {
	report_id: DT_REPORT,
	server_id_len: size(DT_USHORT),
	server_id: text(),
	battle_type: DT_INT,
});

/** A fight was refused; each code has its own text. */
export const S_2_C_BATTLE_FAILED = ppclass(Protocol.S_2_C_BATTLE_FAILED, {
	failed_res: DT_CHAR,
});

/**
 * Outcome and drops of a campaign fight: win_type 3 won, 4 lost, 5 even; merit, then jade, material or item
 * (the first that is not 0 is shown) and skill cards; a lost one offers a retry, so it is sent only when no
 * replay was asked for.
 */
export const Protocol_S2C_BattleDropedInfo = ppclass(
	Protocol.S_2_C_BATTLE_DROPED_INFO,
	{
		win_type: DT_CHAR,
		geste: DT_INT,
		jade_type: DT_INT,
		jade_num: DT_INT,
		material_id: DT_INT,
		material_num: DT_INT,
		item_id: DT_INT,
		skill_card_id: DT_INT,
		skill_card_num: DT_INT,
	},
);

/** Ask how often a campaign NPC may still be fought. */
export const C_2_S_LOOKUP_INSTANCE_NPC_INFO = query(
	Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO,
	{
		instance_id: DT_INT,
		npc_id: DT_INT,
	},
	[Protocol.S_2_C_INSTANCE_NPCINFO],
);

/** Give a hard-campaign NPC its attacks back for 20 gold. */
export const C_2_S_LOOKUP_INSTANCE_NPC_RESET = ppclass(
	Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET,
	{
		instance_id: DT_INT,
		npc_id: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_INSTANCE_NPCINFO],
);

/**
 * State of a campaign NPC: beaten before, may be fought, attacks left, paid attacks or resets used, and
 * grade (1 SSS to 8 N).
 */
export const S_2_C_INSTANCE_NPCINFO = ppclass(Protocol.S_2_C_INSTANCE_NPCINFO, {
	instance_id: DT_INT,
	npc_id: DT_INT,
	is_pass: DT_CHAR,
	is_can_atk: DT_CHAR,
	counts: DT_INT,
	force_couts: DT_INT,
	evaluate: DT_INT,
});

/**
 * Fight a campaign NPC; is_force_atk 1 ordinary, 0 paid (2 gold per paid attack used, plus 6); is_show 1
 * wants the replay, 0 only the drops; a refusal is answered by S_2_C_BATTLE_FAILED alone.
 */
export const C_2_S_REQUEST_BATTLE_PVE = ppclass(
	Protocol.C_2_S_REQUEST_BATTLE_PVE,
	{
		battle_type: DT_INT,
		instance_id: DT_INT,
		npc_id: DT_INT,
		is_force_atk: DT_CHAR,
		is_show: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_UPDATE_GENARALINFO,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_BATTLE_DROPED_INFO,
		Protocol.S_2_C_ADD_PASS_NPCID,
		Protocol.S_2_C_ADD_NEW_INSTANCE,
		Protocol.S_2_C_ADD_GENARAL_CRUITED,
	],
);

/**
 * Fight an NPC of a hard or skill-book campaign; is_auto 0 with replay, 1 swept, with the drops only; the
 * skill cards come before the drop state.
 */
export const C_2_S_REQUEST_BATTLE_HARD_PVE = ppclass(
	Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE,
	{
		instance_id: DT_INT,
		npc_id: DT_INT,
		is_auto: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_UPDATE_GENARALINFO,
		Protocol.S_2_C_SKILL_CARD_INFO,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_BATTLE_DROPED_INFO,
		Protocol.S_2_C_BATTLE_DROPED_STATE,
		Protocol.S_2_C_ADD_PASS_NPCID,
		Protocol.S_2_C_ADD_NEW_INSTANCE,
		Protocol.S_2_C_ADD_GENARAL_CRUITED,
	],
);

/** Fight a beaten NPC fight_num times without replay. */
export const C_2_S_INSTANCE_SWEEP = ppclass(
	Protocol.C_2_S_INSTANCE_SWEEP,
	{
		instance_id: DT_INT,
		npc_id: DT_INT,
		fight_num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_INSTANCE_SWEEP_RES],
);

/**
 * Drops of each swept fight and why the sweep ended: 0 all fights made, 1 no attacks left, 2 out of
 * soldiers, 3 out of military orders.
 */
export const S_2_C_INSTANCE_SWEEP_RES = ppclass(
	Protocol.S_2_C_INSTANCE_SWEEP_RES,
	{
		end_cause: DT_CHAR,
		drop_item_count: size(DT_SHORT),
		drop_items: list(BattleDropInfo),
	},
);

/** Fight the next NPC of an elite campaign; is_show 1 wants the replay. */
export const C_2_S_ELITE_INSTANCE_ATTACK = ppclass(
	Protocol.C_2_S_ELITE_INSTANCE_ATTACK,
	{
		ident: DT_INT,
		is_show: DT_CHAR,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_BATTLE_RES,
		Protocol.S_2_C_ELITE_INSTANCE_ATTACK,
	],
);

/** Ask for the attacks left on an elite campaign. */
export const C_2_S_ELITE_INSTANCE_INFO = query(
	Protocol.C_2_S_ELITE_INSTANCE_INFO,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_ELITE_INSTANCE_INFO],
);

/** Attacks left on an elite campaign; auto_attack not 0 when it may be swept. */
export const S_2_C_ELITE_INSTANCE_INFO = ppclass(
	Protocol.S_2_C_ELITE_INSTANCE_INFO,
	{
		ident: DT_INT,
		attack_left: DT_INT,
		auto_attack: DT_CHAR,
	},
);

/** Sweep an elite campaign attack_num times. */
export const C_2_S_ELITE_INSTANCE_AUTO_ATTACK = ppclass(
	Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK,
	{
		ident: DT_INT,
		attack_num: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK],
);

/**
 * An elite campaign was swept count times, with the merit gained in all; the client works out the other
 * goods itself.
 */
export const S_2_C_ELITE_INSTANCE_AUTO_ATTACK = ppclass(
	Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK,
	{
		ident: DT_INT,
		count: DT_INT,
		geste: DT_INT,
	},
);

/** Attack a front (1 to 16) of the eight troops at difficulty level. */
export const C_2_S_EIGHT_TROOS_BATTLE = ppclass(
	Protocol.C_2_S_EIGHT_TROOS_BATTLE,
	{
		level: DT_INT,
		fronts: DT_INT,
		instanceId: DT_INT,
		npcId: DT_INT,
		bShow: DT_CHAR,
	},
	[Protocol.S_2_C_BATTLE_RES, Protocol.S_2_C_EIGHT_TROOS_BATTLE],
);

/** Ask for the achievements of a campaign after a fight; nobody waits for an answer. */
export const C_2_S_LOAD_ACHIEVEMENT = remark(Protocol.C_2_S_LOAD_ACHIEVEMENT, {
	instance_id: DT_INT,
});

/** Ask, after a lost fight, how the role can grow stronger. */
export const C_2_S_RANK_POWER_PROGRESS = query(
	Protocol.C_2_S_RANK_POWER_PROGRESS,
	{},
	[Protocol.S_2_C_RANK_POWER_PROGRESS],
);

/**
 * For each way to grow stronger the strength reached and the most possible now; the client offers the four
 * with the lowest share.
 */
export const S_2_C_RANK_POWER_PROGRESS = ppclass(
	Protocol.S_2_C_RANK_POWER_PROGRESS,
	{
		count: size(DT_SHORT),
		progress: list(PowerProgressInfo),
	},
);
