import { DataTable } from "./DataTable";
import { LocalTextData } from "./LocalTextData";
import { PreLoadedJson } from "./PreLoadedJson";
import { TableReader } from "./TableReader";
import type { Rows, Tables } from "./Tables";

type TableName = keyof Tables;

/** The type of the rows that lie directly below the top of a table. */
type RowOf<Name extends TableName> = {
	[Key in keyof Tables[Name]]: Tables[Name][Key] extends Rows<infer Row>
		? Row & object
		: never;
}[keyof Tables[Name]];

/** How to make a reader from its table. */
export interface Maker<Reader> {
	readonly table: () => TableName;
	make(data: Readonly<Record<string, unknown>>): Reader;
}

const baseName = (table: string) => table.slice(table.lastIndexOf("/") + 1);

/** Plain rows, which lie below the table's own name unless told otherwise. */
function rows<Name extends TableName>(
	table: Name,
	topKey: string = baseName(table),
): Maker<TableReader<RowOf<Name>>> {
	return own(table, TableReader<RowOf<Name>>, topKey);
}

/** Rows with a reader of their own. A table may be chosen anew at each reading. */
function own<Name extends TableName, Reader extends TableReader<RowOf<Name>>>(
	table: Name | (() => Name),
	Reader: new (
		data: Readonly<Record<string, unknown>>,
		topKey: string,
	) => Reader,
	topKey?: string,
): Maker<Reader> {
	const name = typeof table === "function" ? table : () => table;
	return {
		table: name,
		make: (data) => new Reader(data, topKey ?? baseName(name())),
	};
}

/** A table that is no plain set of rows. */
function whole<Name extends TableName, Reader extends DataTable<Tables[Name]>>(
	table: Name,
	Reader: new (data: Partial<Tables[Name]>) => Reader,
): Maker<Reader> {
	return {
		table: () => table,
		make: (data) => new Reader(data as Partial<Tables[Name]>),
	};
}

/** Every reader by the name under which callers ask for it. */
export const readers = {
	preLoaded: whole("PreLoaded", PreLoadedJson),
	localText: whole("Text", LocalTextData),
	general: rows("General"),
	skill: rows("Skill"),
	mapCfg: whole("MapCfg", DataTable),
	equipment: rows("Items"),
	campaign: rows("CampaignCfg", "Campaign"),
	types: whole("Types", DataTable),
	shopItem: rows("ShopItem"),
	famous: rows("Famous"),
	etched: rows("Etcheds", "Etched"),
	etchedUpgradeCost: rows("EtchedUpgradeCost"),
	attrStone: rows("AttStone"),
	skillCard: rows("SkillCard"),
	generalSuper: rows("GeneralSuper"),
	tech: rows("Tech"),
	castleMap: rows("CastleMapH5"),
	mainCityDialogConfig: whole("MainCityDialogConfig", DataTable),
	hitTankJson: rows("Jug"),
	livenessJson: whole("Liveness", DataTable),
	material: rows("Material"),
	legionCfg: rows("LegionCfg"),
	itemCast: whole("ItemCast", DataTable),
	intensify: rows("Intensify"),
	battleFlagUpgrade: rows("BattleFlagUpgrade"),
	generalLinkCfg: rows("GeneralLinkCfg"),
	generalLinkData: rows("GeneralLinkData"),
	skillUpgrade: rows("SkillUpgrade"),
	soldier: rows("Soldier"),
	reinforceSoldier: rows("ReinforcedSoldier"),
	skillUpgradeCost: rows("SkillUpgradeCost"),
	onlineRewardJson: whole("OnlineReward", DataTable),
	eliteCard: rows("EliteCard"),
	generalCard: rows("GeneralCardCfg"),
	npcDialog: rows("NPCDialog", "Dialog"),
	eliteCfg: rows("EliteCfg"),
	cityDevelopJson: rows("CityDevelop"),
	majestyHead: rows("MajestyHead", "Head"),
	arenaShopItem: rows("ArenaShopItem"),
	cityFightExchange: rows("CityFightExchange"),
	exclusiveWeaponDrawing: rows("ExclusiveWeaponDrawing"),
	businessExchange: whole("Exchange", DataTable),
	timeLimitShop: rows("TimeLimitShop", "Item"),
	nationPosJson: rows("NationPosCfg", "Position"),
	worldMap: rows("WorldMap", "Object"),
	cityFeature: rows("CityFeature"),
	patrol: whole("Patrol", DataTable),
	vipConfig: rows("VipCfg"),
	vipShopGift: rows("VipShopGift"),
	armiesLevel: rows("ArmiesLevel"),
	seniorArmiesLevel: rows("SeniorArmiesLevel"),
	formation: rows("Formation"),
	levelLimit: rows("LevelLimit"),
	task: rows("Task"),
	taskText: rows("TaskText"),
	collectionEventConfig: rows("LevyEventCfg"),
	prestigeConfig: rows("PrestigeCfg"),
	womenJson: rows("Women", "Woman"),
	builtIn: rows("BuiltIn"),
	womanLevelJson: rows("WomanLevel"),
	womenTalkJson: whole("WomenTalk", DataTable),
	womenSpeakTalkJson: rows("WomenSpeakText"),
	souls: rows("Souls"),
	productCfg: rows("ProductCfg"),
	pointGeneralLvUp: rows("PointGeneralLvUp"),
	ancientCity: whole("AncientCity", DataTable),
	vipFunc: rows("VipFunc"),
	exclusiveWeapon: rows("ExclusiveWeapon"),
	exclusiveWeaponStruct: rows("ExclusiveWeaponStruct", "Rank"),
	exclusiveWeaponAttrs: whole("ExclusiveWeaponAttrs", DataTable),
	soulSeal: rows("SoulSeal", "Seal"),
	soulSealStruct: rows("SoulSealStruct", "Rank"),
	soulSealAttrs: whole("SoulSealAttrs", DataTable),
	soulSkills: rows("SoulSkill"),
	coexistJson: rows("Coexist"),
	wifeEffectJson: rows("WifeEffect"),
	horseJson: rows("Horses"),
	horseTrainingJson: whole("HorseTraining", DataTable),
	horseBloodJson: rows("HorseBlood"),
	nobilityData: rows("NobilityData"),
	cityFacade: rows("CityFacade"),
	majestySkill: whole("MajestySkill", DataTable),
	junYinEXP: rows("JunYinEXP"),
	medal: rows("Medal"),
	seniorMedal: rows("SeniorMedal"),
	expower: rows("ExPower"),
	awakeJson: rows("Awake"),
	eventHitJson: rows("EventHit"),
	childAwakeSkillJson: rows("ChildAwakeSkill", "Skill"),
	speicalEvtJson: rows("SpeicalEvt"),
	childCity: rows("RedChildrenCity"),
	requirementTypeJson: rows("RequirementType"),
	requirementIncidentJson: rows("RequirementIncident"),
	digTreasure: rows("DigForTreasure"),
	hobby: rows("Hobby"),
	childTrainSeries: rows("ChildTrainSeries", "Type"),
	childSkill: rows("ChildSkill"),
	redChildSkill: rows("RedChildrenSkill"),
	itemComposite: whole("ItemComposite", DataTable),
	token: rows("Token"),
	txCfg: rows("TxCfg"),
	battleSoldier: rows("BattleSoldier"),
	defaultSetting: rows("DefaultSettings"),
	huntingJson: rows("Hunting"),
	affairsJson: rows("Affairs"),
	nationPosSalLevelJson: rows("NationPosSalLevel"),
	eliteForceJson: rows("EliteForce"),
	eliteForceLvUp: rows("EliteForceLvUp"),
	eliteForceSkill: rows("EliteForceSkill"),
	eliteForcePosJson: rows("EliteForcePos", "Soldier"),
	legionGift: rows("LegionGift"),
	sevenLoginJson: rows("SevenLogin"),
	sevenRegisterJson: rows("SevenRegister"),
	sevenDayRegisterJson: rows("SevenDayRegister"),
	seaTradeGoods: rows("SeaTradeGoods"),
	knightTower: whole("KingTower", DataTable),
	qxIntegralReward: rows("QxIntegralReward", "Rewards"),
	qxRankReward: rows("QxRankReward"),
	qxMatchReward: rows("QxMatchReward"),
	generalTalkJson: rows("GeneralTalk"),
	enchantJson: rows("Enchant"),
	raidCfgJson: rows("RaidCfg"),
	redLandMap: whole("RedLandMap", DataTable),
	generalSkin: rows("GeneralSkin"),
	passPortData: whole("PassPortData", DataTable),
	dispatchTaskName: rows("DispatchTask"),
	disptachInfo: rows("EliteForceDispatch"),
	RedLandAreaMapJson: whole("RedLandAreaMap", DataTable),
	towerConfig: rows("TowerCfg", "Layer"),
	newGuide: rows("NewGuide"),
	h5GuideReward: rows("H5GuideReward"),
	resouceMap: rows("AreaRes", "Object"),
	taskSection: rows("TaskSection"),
	worldBossAchieveReward: rows("WorldBossAchieveReward"),
	worldBoss: rows("WorldBoss"),
	worldBossReward: rows("WorldBossReward"),
	imgConfig: whole("config", DataTable),
	cheatingBoat: rows("CheatingBoatLevel"),
	flagCompose: rows("BattleFlagCompose"),
	inheritActivation: whole("InheritActivation", DataTable),
	dropListJson: whole("DropList", DataTable),
	supremacy: rows("Supremacy", "Task"),
	h5Cfg: rows("H5Cfg"),
	redLandOccupyReward: rows("RedLandOccupyReward"),
	purpleDigForTreasure: rows("PurpleDigForTreasure"),
	purpleAchievement: rows("PurpleAchievement"),
	purpleChildrenSkill: rows("PurpleChildrenSkill"),
	nobilityReward: rows("NobilityReward"),
	redLandBattleRewards: rows("RedLandBattleRewards"),
	vipGift: rows("VipGift"),
	holyBattleMap: rows("HolyBattleMap"),
	holyBattleTask: rows("HolyBattleTask"),
	holyBattleEnemy: rows("HolyBattleEnemy"),
	militaryBook: rows("MilitaryBook"),
	levelFunction: rows("LevelFunction"),
	appoint: whole("AppointNew", DataTable),
	redlandCityBuff: rows("RedLandCityBuff"),
	backJson: whole("BackActivity", DataTable),
};
