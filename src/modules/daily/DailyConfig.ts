/*
 * Fixes which entries the daily hub has, in what order, and from which level each one opens. The
 * hub walks the table by index and gives each entry to an item together with the shared daily
 * record.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { DailyTypeEnum as Daily } from "#core/enum/DailyEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

/** The daily record, and what the hub needs of the tournament's, which comes later. */
export type DailyRecord = ReceivedRecord<typeof P.S_2_C_SHOW_DAILY_INFO> & {
	/**
	 * Undefined until the tournament's answer; until then the tournament counts as open.
	 */
	tournament_start_time?: number;
	/**
	 * Undefined until the same answer, and shown as blank meanwhile, whereas a score of 0 is shown
	 * as 0.
	 */
	cur_integral?: number;
};

export interface DailyEntry {
	/**
	 * Selects the tip and the red point. The table of tips is keyed by the whole enum, so a new
	 * value needs a tip there too.
	 */
	readonly ident: Daily;
	readonly name: string;
	/**
	 * Serves both as the node's label and as the picture's file name under the daily folder.
	 */
	readonly icon: string;
	readonly openLevel: number;
	/** The view that it opens. */
	readonly prefab: string;
}

/** The entries of the daily hub, from left to right. */
export const DAILY_CONFIG: readonly DailyEntry[] = [
	{
		ident: Daily.CHALLENGE,
		name: "挑战赛",
		icon: "challenge",
		openLevel: CommonConfig.CHALLENGE_OPEN_LEVEL,
		prefab: V.CHALLENGE_VIEW,
	},
	{
		ident: Daily.TIGER_PRISON_PASS,
		name: "虎牢关",
		icon: "boss",
		openLevel: CommonConfig.TIGER_PRISON_PASS_OPEN_LEVEL,
		prefab: V.WORLD_BOSS_VIEW,
	},
	{
		ident: Daily.EXPLORE_SECRETS,
		name: "古城探秘",
		icon: "ancient",
		openLevel: CommonConfig.EXPLORE_SECRETS_OPEN_LEVEL,
		prefab: V.ANCIENT_CITY,
	},
	{
		ident: Daily.ELITE_INSTANCE,
		name: "精英战役",
		icon: "elite",
		openLevel: CommonConfig.ELITE_INSTANCE_OPEN_LEVEL,
		prefab: V.ELITE_VIEW,
	},
	{
		ident: Daily.QUN_XIONG,
		name: "群雄争霸",
		icon: "tournament",
		openLevel: CommonConfig.QUN_XIONG_OPEN_LEVEL,
		prefab: V.TOURNAMENT_VIEW,
	},
	{
		ident: Daily.HOLY_BATTLE,
		name: "圣地之战",
		icon: "holy",
		openLevel: CommonConfig.HOLY_BATTLE_OPEN_LEVEL,
		prefab: V.HOLY_BATTLE_VIEW,
	},
	{
		ident: Daily.SMASH_JAR,
		name: "砸陶罐",
		icon: "jars",
		openLevel: CommonConfig.SMASH_OPEN_LEVEL,
		prefab: V.HIT_TANK_VIEW,
	},
];
