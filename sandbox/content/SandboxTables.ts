import type {
	Cost,
	List,
	Reward,
	Rows,
	Tables,
	Words,
} from "#static_data/Tables";

export interface CampaignCfgRow {
	readonly ident: number;
	readonly name: string;
	readonly type: number;
	readonly parentId: number;
	readonly bindObjectId: number;
	readonly countryType: number;
	readonly mapId: number;
	readonly level: number;
	readonly isSea: string;
	readonly Exhibitions: List<{
		readonly Exhibition: List<{
			readonly type: number;
			readonly value: number;
		}>;
	}>;
	readonly Achievement: List<{
		readonly Challenge: List<unknown>;
		readonly Reward: List<unknown>;
		readonly Record: List<unknown>;
	}>;
	readonly Buffs: List<{
		readonly Buff: List<{
			readonly buffType: number;
			readonly tooltip: string;
			readonly value: number;
		}>;
	}>;
	readonly place: string;
	readonly desc: string;
}

export interface GeneralTalkRow {
	readonly content: string;
	readonly ident: number;
}

export interface ShopItemRow {
	readonly ident: number;
	readonly buyType: number;
	readonly buyCost: number;
	readonly resourceType: number;
	readonly value: number;
	readonly num: number;
	readonly openLevel: number;
}

export interface AttStoneRow {
	readonly ident: number;
	readonly name: string;
	readonly qualityType: number;
	readonly icon: string;
	readonly effectType: number;
	readonly level: number;
	readonly compNum: number;
	readonly content: string;
	readonly value: number;
}

export interface EtchedsRow {
	readonly type: number;
	readonly name: string;
	readonly Level: Rows<{
		readonly ident: number;
		readonly level: number;
		readonly jade: number;
		readonly value: number;
		readonly coin: number;
		readonly quality: number;
		readonly icon: string;
	}>;
	readonly ident: number;
}

export interface NationPosSalLevelRow {
	readonly ident: number;
	readonly position: number;
	readonly minLevel: number;
	readonly maxLevel: number;
	readonly salary: number;
}

export interface ExclusiveWeaponRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly familyKey: number;
	readonly drawingId: number;
	readonly generalId: number;
	readonly attackType: number;
	readonly attr1: number;
	readonly attr2: number;
	readonly attr3: number;
	readonly Rank: Rows<{
		readonly Level: Rows<{
			readonly skillId: number;
			readonly skillIcon: string;
			readonly skillPos: number;
		}>;
	}>;
	readonly movie: string;
}

export interface LegionCfgRow {
	readonly ident: number;
	readonly memberNum: number;
	readonly contribute: number;
}

export interface OnlineRewardTable {
	readonly SevenDay: Rows<{
		readonly ident: number;
		readonly Reward: List<Cost>;
	}>;
	readonly Online: Rows<{
		readonly ident: number;
		readonly Reward: List<Cost>;
		readonly time: number;
	}>;
	readonly Offline: Rows<{
		readonly ident: number;
		readonly Reward: List<Cost>;
		readonly level: number;
	}>;
}

export interface EliteCfgRow {
	readonly ident: number;
	readonly name: string;
	readonly needLevel: number;
	readonly desc: string;
}

export interface ArenaShopItemRow {
	readonly ident: number;
	readonly resourceType: number;
	readonly value: number;
	readonly num: number;
	readonly buyType: number;
	readonly buyCost: number;
	readonly openLevel: number;
	readonly count: number;
}

export interface CityFightExchangeRow {
	readonly ident: number;
	readonly resourceType: number;
	readonly value: number;
	readonly num: number;
	readonly buyType: number;
	readonly buyCost: number;
	readonly openLevel: number;
	readonly count: number;
}

export interface PatrolTable {
	readonly maxAtkCount: number;
	readonly Npc: Rows<{
		readonly ident: number;
		readonly iconClass: number;
		readonly name: string;
		readonly content: string;
		readonly Reward: List<{
			readonly costType: number;
			readonly value: number;
			readonly multiplyLv: number;
			readonly num: number;
		}>;
		readonly Path: List<{ readonly x: number; readonly y: number }>;
	}>;
}

export interface CityFeatureRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	readonly featureType: number;
}

export interface SeniorArmiesLevelRow {
	readonly ident: number;
	readonly levelLimit: number;
	readonly Effect: Rows<{
		readonly value: number;
		readonly effectType: number;
	}>;
	readonly Cost: List<Cost>;
}

export interface WomenRow {
	readonly ident: number;
	readonly name: string;
	readonly type: number;
	readonly iconType: number;
	readonly attrType: number;
	readonly temperaType: number;
	readonly famousType: number;
	readonly effectValue: string;
	readonly effectValue2: string;
	readonly icon: string;
	readonly Event?: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly Reward: List<{
			readonly costType: number;
			readonly value: number;
			readonly multiplyLv: number;
			readonly num: number;
		}>;
		readonly Talk: List<Words>;
	}>;
	readonly order?: number;
}

export interface BuiltInRow {
	readonly ident: number;
	readonly Double: Rows<{ readonly taskType: number }>;
	readonly name: string;
}

export interface AncientCityTable {
	readonly City: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly Layer: Rows<{
			readonly Npc: { readonly icon: string };
			readonly Troop: Rows<{
				readonly name: string;
				readonly difficulty: number;
				readonly armys: string;
				readonly formationId: number;
			}>;
			readonly Reward: List<Reward>;
		}>;
		readonly levelLimit: number;
		readonly Treasure: List<Reward>;
		readonly FirstReward: List<Reward>;
	}>;
}

export interface AncientTradeRow {
	readonly ident: number;
	readonly levelLimit: number;
	readonly cost: number;
	readonly exchange: number;
	readonly qtyLimit: number;
	readonly Reward: List<Reward>;
}

export interface HorsesRow {
	readonly ident: number;
	readonly blood: number;
	readonly level: number;
	readonly name: string;
	readonly icon: string;
	readonly star: number;
	readonly starExp: number;
	readonly unlockDesc: string;
	readonly generalAttr: Rows<number>;
	readonly generalRateAttr: Rows<number>;
	readonly exAttr: List<{
		readonly value: number;
		readonly effectType: number;
	}>;
	readonly eqAttr: List<number>;
	readonly Condition: List<{
		readonly type: number;
		readonly value: number;
		readonly ident?: number;
	}>;
}

export interface MedalRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly level: number;
	readonly cost: number;
	readonly Condition: List<{
		readonly desc: string;
		readonly count: number;
		readonly type: number;
	}>;
	readonly Effects: List<{
		readonly Effect: List<{
			readonly effectType: number;
			readonly value: number;
			readonly techId: string;
		}>;
	}>;
}

export interface EventHitRow {
	readonly ident: number;
	readonly event1: number;
	readonly event2: number;
	readonly event3: number;
	readonly event4: number;
	readonly event5: number;
	readonly eventRewardType: number;
	readonly eventRewardValue: number;
	readonly Reward: List<Reward>;
	readonly name: string;
}

export interface RequirementIncidentRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	readonly type: number;
}

export interface AncientGoldTradeRow {
	readonly ident: number;
	readonly levelLimit: number;
	readonly cost: number;
	readonly exchange: number;
	readonly qtyLimit: number;
	readonly Reward: List<Reward>;
}

export interface HuntingRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly speed: number;
	readonly hit: number;
	readonly silverCoin: number;
	readonly geste: number;
	readonly order: number;
	readonly exp: number;
	readonly weight: List<number>;
}

export interface EliteForceLvUpRow {
	readonly soldierId: number;
	readonly level: number;
	readonly needTime: number;
	readonly Reward: List<{
		readonly value: number;
		readonly num: number;
		readonly costType: number;
	}>;
}

export interface KingTowerTable {
	readonly Boss: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly icon: string;
		readonly mcName: string;
		readonly lvLimit: number;
		readonly minCount: number;
		readonly maxCount: number;
	}>;
	readonly Troop: Rows<{
		readonly bossId: number;
		readonly level: number;
		readonly Reward: List<Reward>;
		readonly ident: number;
		readonly bossLevel: number;
		readonly soldierId: number;
		readonly soldierNum: number;
	}>;
}

export interface RaidMap {
	readonly Object: Rows<{
		readonly ident: string;
		readonly name: string;
		readonly x: number;
		readonly y: number;
		readonly troops: string;
		readonly Reward: List<Cost>;
		readonly Talk: List<Words>;
		readonly level: number;
		readonly headIcon: string;
	}>;
	readonly Troop: Rows<{
		readonly Army: List<{
			readonly generalId: number;
			readonly index: number;
			readonly soldierId: number;
			readonly soldierNum: number;
		}>;
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly formationId: number;
	}>;
	readonly ident: number;
	readonly type: string;
	readonly background: string;
}

export interface Shanyue2Table {
	readonly Object: Rows<{
		readonly ident: string;
		readonly name: string;
		readonly x: number;
		readonly y: number;
		readonly troops: string;
		readonly Reward: List<Cost>;
		readonly Talk: List<Words>;
		readonly level: number;
		readonly headIcon: string;
	}>;
	readonly Troop: Rows<{
		readonly Army: List<{
			readonly generalId: number;
			readonly index: number;
			readonly soldierId: number;
			readonly soldierNum: number;
		}>;
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly formationId: number;
	}>;
	readonly ident: number;
	readonly type: string;
	readonly background: string;
}

export interface GeneralSkinRow {
	readonly ident: number;
	readonly skinType: number;
	readonly generalId: number;
	readonly name: string;
	readonly icon: string;
	readonly iconFile: string;
	readonly res: string;
	readonly content: string;
	readonly qualityType: number;
	readonly leader: number;
	readonly strength: number;
	readonly intellect: number;
	readonly leaderIncrease: number;
	readonly strengthIncrease: number;
	readonly intellectIncrease: number;
	readonly skillID: number;
	readonly rewardList: List<{
		readonly name: string;
		readonly num: number;
		readonly costType: number;
		readonly value: number;
	}>;
	readonly linkGenerals: List<{ readonly ident: number }>;
}

export interface WorldBossAchieveRewardRow {
	readonly ident: number;
	readonly value: number;
	readonly Reward: List<Reward>;
}

export interface EliteForceDispatchRow {
	readonly ident: number;
	readonly Reward: List<{
		readonly num: number;
		readonly rate: number;
		readonly costType: number;
		readonly value: number;
	}>;
}

export interface TaskSectionRow {
	readonly ident: number;
	readonly name: string;
	readonly Reward: List<{
		readonly costType: number;
		readonly value: number;
		readonly rate: number;
		readonly num: number;
	}>;
	readonly Task: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly forward: number;
		readonly key: number;
		readonly taskType: number;
		readonly Reward: List<{
			readonly costType: number;
			readonly value: number;
			readonly rate: number;
			readonly num: number;
		}>;
		readonly value: number;
	}>;
}

export interface WorldBossRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	readonly skillId: number;
	readonly soldierId: number;
}

export interface DropListTable {
	readonly Item: Rows<{
		readonly Drop: List<{
			readonly campaignType: string;
			readonly mapId: number;
			readonly objId: number;
			readonly valueId: number;
			readonly rate: number;
		}>;
	}>;
	readonly Skill: Rows<{
		readonly Drop: List<{
			readonly campaignType: string;
			readonly mapId: number;
			readonly objId: number;
			readonly valueId: number;
			readonly rate: number;
		}>;
	}>;
}

export interface SupremacyRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	readonly value2: number;
	readonly Functions?: List<{
		readonly Function: List<{ readonly type: number }>;
	}>;
	readonly FirstRewards?: List<{ readonly Reward: List<Reward> }>;
	readonly GlobalRewards: List<{
		readonly conditionType: number;
		readonly conditionDesc: string;
		readonly Reward: List<Reward>;
		readonly conditionValue: number;
	}>;
	readonly value1: number;
}

export interface RedLandOccupyRewardRow {
	readonly ident: number;
	readonly name: string;
	readonly score: number;
	readonly Reward: List<Reward>;
}

export interface RedLandBattleRewardsRow {
	readonly ident: number;
	readonly name: string;
	readonly rankMin: number;
	readonly rankMax: number;
	readonly Reward: List<Reward>;
}

export interface HolyBattleMapRow {
	readonly ident: number;
	readonly name: string;
	readonly dayWeek: number;
	readonly guardType: number;
}

export interface HolyBattleTaskRow {
	readonly ident: number;
	readonly dayWeek: number;
	readonly guardType: number;
	readonly num: number;
	readonly desc: string;
	readonly Reward: List<Reward>;
}

export interface HolyBattleEnemyRow {
	readonly ident: number;
	readonly dayWeek: number;
	readonly guardType: number;
	readonly name: string;
	readonly generalId: number;
	readonly soldierKind: number;
	readonly strength: number;
	readonly headIcon: string;
	readonly Reward: List<Reward>;
}

export interface WorldBossRewardRow {
	readonly ident: number;
	readonly minRank: number;
	readonly maxRank: number;
	readonly Reward: List<Reward>;
}

export interface CampaignMap {
	readonly ident: number;
	readonly type: string;
	readonly background: string;
	readonly pkTroops: number;
	readonly pkGeneralIDs: number;
	readonly Object: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly type: number;
		readonly x: number;
		readonly y: number;
		readonly premiseObjectId: number;
		readonly troops: string;
		readonly iconId?: number;
		readonly icon?: string;
		readonly dieIconId?: number;
		readonly headIcon: string;
		readonly GeneralIcon?: string;
		readonly baseMerit: number;
		readonly soul?: number;
		readonly qtyLimit: number;
		readonly sweepType: number;
		readonly fronts?: number;
		readonly condition?: string;
		readonly Talk: List<Words>;
		readonly DropItem?: List<{
			readonly itemId: number;
			readonly rate: number;
		}>;
		readonly Reward: List<{
			readonly costType: number;
			readonly value: number;
			readonly rate: number;
			readonly num: number;
		}>;
		readonly Legion?: List<{
			readonly teamType: number;
			readonly maxVictory: number;
			readonly minPlayer: number;
			readonly maxPlayer: number;
		}>;
	}>;
	readonly Troop: Rows<{
		readonly name: string;
		readonly battleBg: string;
		readonly masterSkill: number;
		readonly fastAttack: number;
		readonly dragonSoul: number;
		readonly basaltSoul: number;
		readonly rosefinchSoul: number;
		readonly tigerSoul: number;
		readonly rocSoul: number;
		readonly formationId: number;
		readonly armys?: string;
		readonly Army: List<{
			readonly index: number;
			readonly generalId: number;
			readonly soldierId: number;
			readonly soldierNum: number;
		}>;
		readonly ident: number;
		readonly level: number;
		readonly skillLevel: number;
	}>;
}

/** Tables whose rows also hold what only the game server needs. */
interface ServerTables {
	readonly CampaignCfg: { readonly Campaign: Rows<CampaignCfgRow> };
	readonly GeneralTalk: { readonly GeneralTalk: Rows<GeneralTalkRow> };
	readonly ShopItem: { readonly ShopItem: Rows<ShopItemRow> };
	readonly AttStone: { readonly AttStone: Rows<AttStoneRow> };
	readonly Etcheds: { readonly Etched: Rows<EtchedsRow> };
	readonly NationPosSalLevel: {
		readonly NationPosSalLevel: Rows<NationPosSalLevelRow>;
	};
	readonly ExclusiveWeapon: {
		readonly ExclusiveWeapon: Rows<ExclusiveWeaponRow>;
	};
	readonly LegionCfg: { readonly LegionCfg: Rows<LegionCfgRow> };
	readonly OnlineReward: OnlineRewardTable;
	readonly EliteCfg: { readonly EliteCfg: Rows<EliteCfgRow> };
	readonly ArenaShopItem: { readonly ArenaShopItem: Rows<ArenaShopItemRow> };
	readonly CityFightExchange: {
		readonly CityFightExchange: Rows<CityFightExchangeRow>;
	};
	readonly Patrol: PatrolTable;
	readonly CityFeature: { readonly CityFeature: Rows<CityFeatureRow> };
	readonly SeniorArmiesLevel: {
		readonly SeniorArmiesLevel: Rows<SeniorArmiesLevelRow>;
	};
	readonly Women: { readonly Woman: Rows<WomenRow> };
	readonly BuiltIn: { readonly BuiltIn: Rows<BuiltInRow> };
	readonly AncientCity: AncientCityTable;
	readonly AncientTrade: { readonly Item: Rows<AncientTradeRow> };
	readonly Horses: { readonly Horses: Rows<HorsesRow> };
	readonly Medal: { readonly Medal: Rows<MedalRow> };
	readonly EventHit: { readonly EventHit: Rows<EventHitRow> };
	readonly RequirementIncident: {
		readonly RequirementIncident: Rows<RequirementIncidentRow>;
	};
	readonly AncientGoldTrade: { readonly Item: Rows<AncientGoldTradeRow> };
	readonly Hunting: { readonly Hunting: Rows<HuntingRow> };
	readonly EliteForceLvUp: { readonly EliteForceLvUp: Rows<EliteForceLvUpRow> };
	readonly KingTower: KingTowerTable;
	readonly "raid/shanyueshili": RaidMap;
	readonly "raid/shanyue2": Shanyue2Table;
	readonly GeneralSkin: { readonly GeneralSkin: Rows<GeneralSkinRow> };
	readonly WorldBossAchieveReward: {
		readonly WorldBossAchieveReward: Rows<WorldBossAchieveRewardRow>;
	};
	readonly EliteForceDispatch: {
		readonly EliteForceDispatch: Rows<EliteForceDispatchRow>;
	};
	readonly TaskSection: { readonly TaskSection: Rows<TaskSectionRow> };
	readonly WorldBoss: { readonly WorldBoss: Rows<WorldBossRow> };
	readonly DropList: DropListTable;
	readonly Supremacy: { readonly Task: Rows<SupremacyRow> };
	readonly RedLandOccupyReward: {
		readonly RedLandOccupyReward: Rows<RedLandOccupyRewardRow>;
	};
	readonly RedLandBattleRewards: {
		readonly RedLandBattleRewards: Rows<RedLandBattleRewardsRow>;
	};
	readonly HolyBattleMap: { readonly HolyBattleMap: Rows<HolyBattleMapRow> };
	readonly HolyBattleTask: { readonly HolyBattleTask: Rows<HolyBattleTaskRow> };
	readonly HolyBattleEnemy: {
		readonly HolyBattleEnemy: Rows<HolyBattleEnemyRow>;
	};
	readonly WorldBossReward: {
		readonly WorldBossReward: Rows<WorldBossRewardRow>;
	};
}

/** Every table as the game server sees it. */
export type SandboxTables = ServerTables & Omit<Tables, keyof ServerTables>;
