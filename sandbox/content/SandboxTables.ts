/*
 * Describes the static tables as the game server reads them: the shared `Tables` joined with
 * fields that only the server needs. These are types alone, so nothing here checks the data when
 * it is loaded, and a field missing from a table shows up as undefined where it is read. A field
 * that the server starts to use has to be declared here or in `Tables`.
 */
import type { FoeTroop } from "#sandbox/server/fight/foes";
import type { CampaignMap, List, Rows, Tables } from "#static_data/Tables";

/**
 * Both raid tables below share this shape, whose rows are the troops that the fight code takes as
 * foes.
 */
interface RaidTroops {
	readonly Troop: Rows<FoeTroop>;
}

/** What these tables hold for the game server alone. */
interface ServerFields {
	readonly GeneralSkin: {
		readonly GeneralSkin: Rows<{
			readonly rewardList: List<{
				readonly costType: number;
				/**
				 * What it means depends on `costType`: `References` reads it as an item's id for
				 * kind 6, but as an amount for kinds it doesn't list.
				 */
				readonly value: number;
			}>;
		}>;
	};
	readonly Hunting: {
		readonly Hunting: Rows<{
			readonly silverCoin: number;
			readonly geste: number;
			/** The chance of a military order. */
			readonly order: number;
			readonly exp: number;
			/** By kind of hunt. */
			readonly weight: List<number>;
		}>;
	};
	readonly Medal: {
		readonly Medal: Rows<{
			readonly Condition: List<{ readonly type: number }>;
		}>;
	};
	readonly HolyBattleMap: {
		readonly HolyBattleMap: Rows<{
			/**
			 * Task and enemy rows carry the same pair of `dayWeek` and `guardType`.
			 */
			readonly dayWeek: number;
			readonly guardType: number;
		}>;
	};
	readonly HolyBattleTask: {
		readonly HolyBattleTask: Rows<{
			readonly dayWeek: number;
			readonly guardType: number;
		}>;
	};
	readonly HolyBattleEnemy: {
		readonly HolyBattleEnemy: Rows<{
			readonly dayWeek: number;
			readonly guardType: number;
			readonly generalId: number;
			readonly strength: number;
		}>;
	};
	readonly WorldBoss: {
		readonly WorldBoss: Rows<{
			readonly soldierId: number;
			readonly skillId: number;
		}>;
	};
	readonly KingTower: {
		readonly Troop: Rows<{
			readonly bossLevel: number;
			readonly soldierId: number;
			readonly soldierNum: number;
		}>;
	};
	readonly "raid/shanyueshili": RaidTroops;
	readonly "raid/shanyue2": RaidTroops;
	readonly ShopItem: {
		readonly ShopItem: Rows<{
			readonly num: number;
			readonly openLevel: number;
		}>;
	};
	readonly OnlineReward: {
		/** Seconds online. */
		readonly Online: Rows<{ readonly time: number }>;
		readonly Offline: Rows<{ readonly level: number }>;
	};
	readonly TaskSection: {
		readonly TaskSection: Rows<{
			/**
			 * Rows within rows: a task is reached through its section first.
			 */
			readonly Task: Rows<{ readonly value: number }>;
		}>;
	};
	readonly Supremacy: {
		readonly Task: Rows<{
			readonly value1: number;
			readonly GlobalRewards: List<{ readonly conditionValue: number }>;
		}>;
	};
}

/** Every table as the game server sees it. */
export type SandboxTables = Tables & ServerFields;

/** A campaign's map as the game server sees it. */
export type SandboxMap = CampaignMap & {
	readonly Troop: Rows<{ readonly level: number }>;
};
