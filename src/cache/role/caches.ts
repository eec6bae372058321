/*
 * Ties each feature's cache class to the name under which the role offers it, and derives from
 * that one table the type of the finished caches. The table holds classes, not instances, so
 * nothing is constructed here. Its check demands that each class can be made without arguments and
 * yields a Cache, yet keeps the exact class for each name, which the derived type needs. The names
 * are plain strings, so walking through the object follows the order in which they are written:
 * moving an entry changes when its cache is made, which matters if one relies on another while
 * being constructed.
 */
import { Activity } from "#cache/Activity";
import { AncientCity } from "#cache/AncientCity";
import { Appoint } from "#cache/Appoint";
import { AreaResource } from "#cache/AreaResource";
import { Arena } from "#cache/Arena";
import { Assistant } from "#cache/Assistant";
import { Battle } from "#cache/Battle";
import { BorrowArrow } from "#cache/BorrowArrow";
import type { Cache } from "#cache/Cache";
import { Campaign } from "#cache/Campaign";
import { Challenge } from "#cache/Challenge";
import { ChatMgr } from "#cache/ChatMgr";
import { Child } from "#cache/Child";
import { CityShape } from "#cache/CityShape";
import { Command } from "#cache/Command";
import { Competition } from "#cache/Competition";
import { Confidant } from "#cache/Confidant";
import { CorpBattle } from "#cache/CorpBattle";
import { Crops } from "#cache/Crops";
import { CrossBattle } from "#cache/CrossBattle";
import { DailyActivity } from "#cache/DailyActivity";
import { DraftSoldier } from "#cache/DraftSoldier";
import { EmperorEditct } from "#cache/EmperorEditct";
import { Equipment } from "#cache/Equipment";
import { EtchedHouse } from "#cache/EtchedHouse";
import { ExclusiveWeapon } from "#cache/ExclusiveWeapon";
import { Fcm } from "#cache/Fcm";
import { Formation } from "#cache/Formation";
import { General } from "#cache/General";
import { HolyBattle } from "#cache/HolyBattle";
import { Hunting } from "#cache/Hunting";
import { Jade } from "#cache/Jade";
import { Jar } from "#cache/Jar";
import { KnightTower } from "#cache/KnightTower";
import { Legion } from "#cache/Legion";
import { Mail } from "#cache/Mail";
import { MainCity } from "#cache/MainCity";
import { Master } from "#cache/Master";
import { Material } from "#cache/Material";
import { Medal } from "#cache/Medal";
import { MilitaryBook } from "#cache/MilitaryBook";
import { MilitaryOrders } from "#cache/MilitaryOrders";
import { Nation } from "#cache/Nation";
import { NewDay } from "#cache/NewDay";
import { NewTask } from "#cache/NewTask";
import { NewWorld } from "#cache/NewWorld";
import { PatFace } from "#cache/PatFace";
import { Patrol } from "#cache/Patrol";
import { Pay } from "#cache/Pay";
import { Peers } from "#cache/Peers";
import { Protect } from "#cache/Protect";
import { RewardResource } from "#cache/RewardResource";
import { Sacrifice } from "#cache/Sacrifice";
import { SeaTrade } from "#cache/SeaTrade";
import { SoloWeapons } from "#cache/SoloWeapons";
import { SoulSeal } from "#cache/SoulSeal";
import { Stable } from "#cache/Stable";
import { Supremacy } from "#cache/Supremacy";
import { Tavern } from "#cache/Tavern";
import { Tech } from "#cache/Tech";
import { TipsSetting } from "#cache/TipsSetting";
import { TroopTeam } from "#cache/TroopTeam";
import { WorkShop } from "#cache/WorkShop";
import { World } from "#cache/World";

/** The caches of all features by the names under which the role offers them, in the order in which they are made. */
export const caches = {
	crops: Crops,
	equipment: Equipment,
	formation: Formation,
	general: General,
	etchedhouse: EtchedHouse,
	mainCity: MainCity,
	material: Material,
	tavern: Tavern,
	assistant: Assistant,
	activity: Activity,
	jade: Jade,
	rewardResource: RewardResource,
	nation: Nation,
	world: World,
	campaign: Campaign,
	battle: Battle,
	troopTeam: TroopTeam,
	challenge: Challenge,
	confidant: Confidant,
	draft: DraftSoldier,
	appoint: Appoint,
	child: Child,
	stable: Stable,
	cityShape: CityShape,
	areaResouce: AreaResource,
	ancientCity: AncientCity,
	master: Master,
	exclusiveWeapon: ExclusiveWeapon,
	tipSetting: TipsSetting,
	hunting: Hunting,
	chatMgr: ChatMgr,
	command: Command,
	sacrifice: Sacrifice,
	borrowArrow: BorrowArrow,
	competition: Competition,
	crossBattle: CrossBattle,
	corpBattle: CorpBattle,
	knightTower: KnightTower,
	seaTradeInfo: SeaTrade,
	emperorEdict: EmperorEditct,
	patFace: PatFace,
	pay: Pay,
	newWorld: NewWorld,
	patrol: Patrol,
	legion: Legion,
	tech: Tech,
	mail: Mail,
	supremacy: Supremacy,
	militaryBook: MilitaryBook,
	militaryOrders: MilitaryOrders,
	newDay: NewDay,
	arena: Arena,
	newTask: NewTask,
	protect: Protect,
	fcm: Fcm,
	medal: Medal,
	holyBattle: HolyBattle,
	dailyActivity: DailyActivity,
	workShop: WorkShop,
	jar: Jar,
	soloWeapons: SoloWeapons,
	soulSeal: SoulSeal,
	peers: Peers,
} as const satisfies Record<string, new () => Cache>;

/**
 * The caches as they are once made, with one instance for each class in the table. It follows the
 * table by itself: a new feature needs only its import and its entry, and a renamed entry makes
 * the compiler point out typed readers that still use the old name. For example, the entry that
 * pairs formation with the class Formation becomes a readonly field formation that holds a
 * Formation, with all of that class's own members.
 */
export type Caches = {
	/**
	 * The table's values are constructors, so InstanceType is needed to get from a class to what
	 * it makes; without it, readers would be offered static members instead. Here readonly only
	 * forbids typed code to put another cache in a field's place; the cache itself may still
	 * change its contents.
	 */
	readonly [Name in keyof typeof caches]: InstanceType<(typeof caches)[Name]>;
};
