/*
 * Ties every name under which callers ask for static data to a table and to the class that reads
 * it. The functions `rows`, `own` and `whole` each build a `Maker`: its `table` says which table
 * is needed, and its `make` turns that table's content into a reader. Loading this module
 * constructs no reader; that happens when somebody calls `make`. A caller asks `table` first and
 * then passes the content of that very table. The two skill entries answer `table` by the role's
 * current flag, so their answer can change while the program runs.
 */
import { app } from "#framework/app";
import { AncientCityJson } from "./AncientCityJson";
import { AppointNewJson } from "./AppointNewJson";
import { ArmiesLevelJson } from "./ArmiesLevelJson";
import { BackJson } from "./BackJson";
import { CampaignJson } from "./CampaignJson";
import { CastleMap } from "./CastleMap";
import { CheatingBoatLevelJson } from "./CheatingBoatLevelJson";
import { ChildAwakeSkillJson } from "./ChildAwakeSkillJson";
import { ChildSkillJson } from "./ChildSkillJson";
import { ChildTrainSeriesJson } from "./ChildTrainSeriesJson";
import { CoexistJson } from "./CoexistJson";
import { CommonTypeJson } from "./CommonTypeJson";
import { DataTable } from "./DataTable";
import { DefaultSettingJson } from "./DefaultSettingJson";
import { DigForTreasureJson } from "./DigForTreasureJson";
import { DropListJson } from "./DropListJson";
import { EliteForceJson } from "./EliteForceJson";
import { EliteForceLvUpJson } from "./EliteForceLvUpJson";
import { EliteForceSkillJson } from "./EliteForceSkillJson";
import { EnchantJson } from "./EnchantJson";
import { EtchedJson } from "./EtchedJson";
import { EtchedUpgradeCostJson } from "./EtchedUpgradeCostJson";
import { EventHitJson } from "./EventHitJson";
import { ExclusiveWeaponAttrsJson } from "./ExclusiveWeaponAttrsJson";
import { ExclusiveWeaponJson } from "./ExclusiveWeaponJson";
import { ExclusiveWeaponStructJson } from "./ExclusiveWeaponStructJson";
import { GeneralJson } from "./GeneralJson";
import { GeneralLinkCfgJson } from "./GeneralLinkCfgJson";
import { GeneralLinkDataJson } from "./GeneralLinkDataJson";
import { GeneralSkinJson } from "./GeneralSkinJson";
import { GeneralTalkJson } from "./GeneralTalkJson";
import { H5CfgJson } from "./H5CfgJson";
import { H5GuideRewardJson } from "./H5GuideRewardJson";
import { HitTankJson } from "./HitTankJson";
import { HolyBattleMapJson } from "./HolyBattleMapJson";
import { HorseBloodJson } from "./HorseBloodJson";
import { HorseTrainingJson } from "./HorseTrainingJson";
import { ImgConfig } from "./ImgConfig";
import { InheritActivationJson } from "./InheritActivationJson";
import { IntensifyJson } from "./IntensifyJson";
import { ItemCastJson } from "./ItemCastJson";
import { ItemCompositeJson } from "./ItemCompositeJson";
import { KnightTowerJson } from "./KnightTowerJson";
import { LevelLimit } from "./LevelLimit";
import { LocalTextData } from "./LocalTextData";
import { MainCityDialogConfig } from "./MainCityDialogConfig";
import { MajestyHeadJson } from "./MajestyHeadJson";
import { MajestySkill } from "./MajestySkill";
import { MapCfg } from "./MapCfg";
import { MaterialJson } from "./MaterialJson";
import { MedalConfig } from "./MedalConfig";
import { MilitaryBookJson } from "./MilitaryBookJson";
import { NewGuideJson } from "./NewGuideJson";
import { NobilityRewardJson } from "./NobilityRewardJson";
import { NpcDialogJson } from "./NpcDialogJson";
import { OnlineRewardJson } from "./OnlineRewardJson";
import { PassPortDataJson } from "./PassPortDataJson";
import { PatrolJson } from "./PatrolJson";
import { PreLoadedJson } from "./PreLoadedJson";
import { PrestigeConfig } from "./PrestigeConfig";
import { PurpleChildrenSkillJson } from "./PurpleChildrenSkillJson";
import { QxIntegralRewardJson } from "./QxIntegralRewardJson";
import { QxRankRewardJson } from "./QxRankRewardJson";
import { RaidCfgJson } from "./RaidCfgJson";
import { RedLandAreaMapJson } from "./RedLandAreaMapJson";
import { RedLandCityBuffJson } from "./RedLandCityBuffJson";
import { RedLandMapJson } from "./RedLandMapJson";
import { ReinforcedSoldierJson } from "./ReinforcedSoldierJson";
import { RequirementTypeJson } from "./RequirementTypeJson";
import { SeaTradeGoodsJson } from "./SeaTradeGoodsJson";
import { SeniorArmiesLevelJson } from "./SeniorArmiesLevelJson";
import { SeniorMedalConfig } from "./SeniorMedalConfig";
import { SimpleReader } from "./SimpleReader";
import { SkillJson } from "./SkillJson";
import { SkillUpgradeCostJson } from "./SkillUpgradeCostJson";
import { SkillUpgradeJson } from "./SkillUpgradeJson";
import { SoldierJson } from "./SoldierJson";
import { SoulSealAttrsJson } from "./SoulSealAttrsJson";
import { SoulSealJson } from "./SoulSealJson";
import { SoulSealStructJson } from "./SoulSealStructJson";
import { SoulSkillsJson } from "./SoulSkillsJson";
import { SoulsJson } from "./SoulsJson";
import { SparseReader } from "./SparseReader";
import { SpeicalEvtJson } from "./SpeicalEvtJson";
import { SupremacyJson } from "./SupremacyJson";
import { TableReader } from "./TableReader";
import type {
	AttStoneRow,
	BattleFlagUpgradeRow,
	BuiltInRow,
	JunYinEXPRow,
	NobilityDataRow,
	Rows,
	SkillCardRow,
	Tables,
	TokenRow,
} from "./Tables";
import { TaskSection } from "./TaskSection";
import { TimeLimitShop } from "./TimeLimitShop";
import { TxCfgJson } from "./TxCfgJson";
import { VipConfig } from "./VipConfig";
import { VipFunc } from "./VipFunc";
import { VipGift } from "./VipGift";
import { WifeEffectJson } from "./WifeEffectJson";
import { WomanLevelJson } from "./WomanLevelJson";
import { WomenJson } from "./WomenJson";
import { WomenTalkJson } from "./WomenTalkJson";
import { WorldBossAchieveReward } from "./WorldBossAchieveReward";
import { WorldMapJson } from "./WorldMapJson";

/**
 * The names are the keys of `Tables`, so a misspelt table in an entry below fails to compile. The
 * name also fixes which rows a reader class must accept: `own` and `whole` refuse a class made for
 * the rows or the content of another, incompatible table.
 */
type TableName = keyof Tables;

/** The type of the rows that lie directly below the top of a table. */
type RowOf<Name extends TableName> = {
	/**
	 * Goes through the top keys of a table and takes the row type out of each one that holds
	 * `Rows`. Other keys become `never`, which vanishes when the result is indexed by all keys and
	 * so turned into a union. A table with rows of type X below one key and a plain number below
	 * another thus gives `X & object`. If no key holds rows, the whole type is `never`, and the
	 * table belongs in `whole` instead.
	 */
	[Key in keyof Tables[Name]]: Tables[Name][Key] extends Rows<infer Row>
		? Row & object
		: never;
}[keyof Tables[Name]];

/** How to make a reader from its table. */
export interface Maker<Reader> {
	/**
	 * A function and not a plain name, because the answer may change: for `skill` it is "Skill" or
	 * "HegemonySkill", depending on the role at the moment of the call. Code that keeps a reader
	 * must ask again before using it, or it could go on with the set of skills that no longer
	 * applies.
	 */
	readonly table: () => TableName;
	/**
	 * Takes the content as a loose record by top key, so the compiler can't tell whether it
	 * belongs to the table that `table` named; the caller has to see to that. A call makes a new
	 * reader each time and keeps none, so whoever needs the same reader twice must hold on to it.
	 */
	make(data: Readonly<Record<string, unknown>>): Reader;
}

/**
 * The part after the last slash, since a table in a folder has its rows below its own name without
 * the folder: "a/b" gives "b". Without a slash `lastIndexOf` is -1, the slice starts at 0, and the
 * name stays whole, so "Items" remains "Items".
 */
const baseName = (table: string) => table.slice(table.lastIndexOf("/") + 1);

/** Plain rows, which lie below the table's own name unless told otherwise. */
function rows<Name extends TableName>(
	table: Name,
	topKey: string = baseName(table),
): Maker<TableReader<RowOf<Name>>> {
	// `TableReader<RowOf<Name>>` without a call only fixes the type parameter for the compiler; at
	// run time it is the plain class, shared by all these entries. The key is already settled here
	// by the default: `rows("Items")` reads below "Items", while `rows("NationPosCfg",
	// "Position")` reads below "Position". An entry that needs lookups beyond those of
	// `TableReader` has to go through `own` with its own class.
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
	// Brings both kinds of argument to one shape, a function. A chooser is passed on and not
	// called here: `own` runs while the module loads, and a choice made then would hold for good,
	// whatever the role's flag says later. Before there is a role, the choosers below fall back to
	// the plain set, as their check runs through optional chaining.
	const name = typeof table === "function" ? table : () => table;
	return {
		table: name,
		// The key is settled only when a reader is made. An explicit `topKey` wins; otherwise it
		// is the base name of whatever table is chosen at that moment. That is why `skill` and
		// `skillUpgrade` pass their key: the second set lies in "HegemonySkill", but its rows are
		// looked up below "Skill" just like the first, and without the explicit key the reader
		// would look below "HegemonySkill". The same goes for names that merely differ from the
		// key, such as "Etcheds" with its rows below "Etched".
		make: (data) => new Reader(data, topKey ?? baseName(name())),
	};
}

/** A table that is no plain set of rows. */
function whole<Name extends TableName, Reader extends DataTable<Tables[Name]>>(
	table: Name,
	Reader: new (data: Partial<Tables[Name]>) => Reader,
): Maker<Reader> {
	// For tables whose content isn't one set of rows below one key: the reader gets everything and
	// finds its own way in it, as `CommonTypeJson` does with its many sections. Hence there is no
	// `topKey`. Where no special lookups are needed, `DataTable` itself serves as the class, as
	// for `livenessJson` and `businessExchange`.
	return {
		// The name is fixed, as `whole` takes no chooser. It is still wrapped in a function, so
		// that callers can treat all makers alike.
		table: () => table,
		// The cast only tells the compiler which table this is; nothing is checked at run time.
		// `Partial` makes every top key optional, so a reader class has to reckon with a section
		// that isn't there instead of taking it for granted.
		make: (data) => new Reader(data as Partial<Tables[Name]>),
	};
}

/** The server may play by a second set of skills. */
const isSupremacySkill = () => !!app.role?.supremacy?.isSupremacySkill;

/** Every reader by the name under which callers ask for it. */
export const readers = {
	preLoaded: whole("PreLoaded", PreLoadedJson),
	localText: whole("Text", LocalTextData),
	general: own("General", GeneralJson),
	skill: own(
		() => (isSupremacySkill() ? "HegemonySkill" : "Skill"),
		SkillJson,
		"Skill",
	),
	mapCfg: whole("MapCfg", MapCfg),
	equipment: rows("Items"),
	campaign: own("CampaignCfg", CampaignJson, "Campaign"),
	types: whole("Types", CommonTypeJson),
	shopItem: rows("ShopItem"),
	famous: rows("Famous"),
	etched: own("Etcheds", EtchedJson, "Etched"),
	etchedUpgradeCost: own("EtchedUpgradeCost", EtchedUpgradeCostJson),
	attrStone: own("AttStone", SimpleReader<AttStoneRow>),
	skillCard: own("SkillCard", SimpleReader<SkillCardRow>),
	generalSuper: rows("GeneralSuper"),
	tech: rows("Tech"),
	castleMap: own("CastleMapH5", CastleMap),
	mainCityDialogConfig: whole("MainCityDialogConfig", MainCityDialogConfig),
	hitTankJson: own("Jug", HitTankJson),
	livenessJson: whole("Liveness", DataTable<Tables["Liveness"]>),
	material: own("Material", MaterialJson),
	legionCfg: rows("LegionCfg"),
	itemCast: whole("ItemCast", ItemCastJson),
	intensify: own("Intensify", IntensifyJson),
	battleFlagUpgrade: own(
		"BattleFlagUpgrade",
		SparseReader<BattleFlagUpgradeRow>,
	),
	generalLinkCfg: own("GeneralLinkCfg", GeneralLinkCfgJson),
	generalLinkData: own("GeneralLinkData", GeneralLinkDataJson),
	skillUpgrade: own(
		() => (isSupremacySkill() ? "HegemonySkillUpgrade" : "SkillUpgrade"),
		SkillUpgradeJson,
		"SkillUpgrade",
	),
	soldier: own("Soldier", SoldierJson),
	reinforceSoldier: own("ReinforcedSoldier", ReinforcedSoldierJson),
	skillUpgradeCost: own("SkillUpgradeCost", SkillUpgradeCostJson),
	onlineRewardJson: whole("OnlineReward", OnlineRewardJson),
	eliteCard: rows("EliteCard"),
	generalCard: rows("GeneralCardCfg"),
	npcDialog: own("NPCDialog", NpcDialogJson, "Dialog"),
	eliteCfg: rows("EliteCfg"),
	cityDevelopJson: rows("CityDevelop"),
	majestyHead: own("MajestyHead", MajestyHeadJson, "Head"),
	arenaShopItem: rows("ArenaShopItem"),
	cityFightExchange: rows("CityFightExchange"),
	exclusiveWeaponDrawing: rows("ExclusiveWeaponDrawing"),
	businessExchange: whole("Exchange", DataTable<Tables["Exchange"]>),
	timeLimitShop: own("TimeLimitShop", TimeLimitShop, "Item"),
	nationPosJson: rows("NationPosCfg", "Position"),
	worldMap: own("WorldMap", WorldMapJson, "Object"),
	cityFeature: rows("CityFeature"),
	patrol: whole("Patrol", PatrolJson),
	vipConfig: own("VipCfg", VipConfig),
	vipShopGift: rows("VipShopGift"),
	armiesLevel: own("ArmiesLevel", ArmiesLevelJson),
	seniorArmiesLevel: own("SeniorArmiesLevel", SeniorArmiesLevelJson),
	formation: rows("Formation"),
	levelLimit: own("LevelLimit", LevelLimit),
	task: rows("Task"),
	taskText: rows("TaskText"),
	collectionEventConfig: rows("LevyEventCfg"),
	prestigeConfig: own("PrestigeCfg", PrestigeConfig),
	womenJson: own("Women", WomenJson, "Woman"),
	builtIn: own("BuiltIn", SparseReader<BuiltInRow>),
	womanLevelJson: own("WomanLevel", WomanLevelJson),
	womenTalkJson: whole("WomenTalk", WomenTalkJson),
	womenSpeakTalkJson: rows("WomenSpeakText"),
	souls: own("Souls", SoulsJson),
	productCfg: rows("ProductCfg"),
	pointGeneralLvUp: rows("PointGeneralLvUp"),
	ancientCity: whole("AncientCity", AncientCityJson),
	vipFunc: own("VipFunc", VipFunc),
	exclusiveWeapon: own("ExclusiveWeapon", ExclusiveWeaponJson),
	exclusiveWeaponStruct: own(
		"ExclusiveWeaponStruct",
		ExclusiveWeaponStructJson,
		"Rank",
	),
	exclusiveWeaponAttrs: whole("ExclusiveWeaponAttrs", ExclusiveWeaponAttrsJson),
	soulSeal: own("SoulSeal", SoulSealJson, "Seal"),
	soulSealStruct: own("SoulSealStruct", SoulSealStructJson, "Rank"),
	soulSealAttrs: whole("SoulSealAttrs", SoulSealAttrsJson),
	soulSkills: own("SoulSkill", SoulSkillsJson),
	coexistJson: own("Coexist", CoexistJson),
	wifeEffectJson: own("WifeEffect", WifeEffectJson),
	horseJson: rows("Horses"),
	horseTrainingJson: whole("HorseTraining", HorseTrainingJson),
	horseBloodJson: own("HorseBlood", HorseBloodJson),
	nobilityData: own("NobilityData", SparseReader<NobilityDataRow>),
	cityFacade: rows("CityFacade"),
	majestySkill: whole("MajestySkill", MajestySkill),
	junYinEXP: own("JunYinEXP", SparseReader<JunYinEXPRow>),
	medal: own("Medal", MedalConfig),
	seniorMedal: own("SeniorMedal", SeniorMedalConfig),
	expower: rows("ExPower"),
	awakeJson: rows("Awake"),
	eventHitJson: own("EventHit", EventHitJson),
	childAwakeSkillJson: own("ChildAwakeSkill", ChildAwakeSkillJson, "Skill"),
	speicalEvtJson: own("SpeicalEvt", SpeicalEvtJson),
	childCity: rows("RedChildrenCity"),
	requirementTypeJson: own("RequirementType", RequirementTypeJson),
	requirementIncidentJson: rows("RequirementIncident"),
	digTreasure: own("DigForTreasure", DigForTreasureJson),
	hobby: rows("Hobby"),
	childTrainSeries: own("ChildTrainSeries", ChildTrainSeriesJson, "Type"),
	childSkill: own("ChildSkill", ChildSkillJson),
	redChildSkill: own("RedChildrenSkill", ChildSkillJson),
	itemComposite: whole("ItemComposite", ItemCompositeJson),
	token: own("Token", SimpleReader<TokenRow>),
	txCfg: own("TxCfg", TxCfgJson),
	battleSoldier: rows("BattleSoldier"),
	defaultSetting: own("DefaultSettings", DefaultSettingJson),
	huntingJson: rows("Hunting"),
	affairsJson: rows("Affairs"),
	nationPosSalLevelJson: rows("NationPosSalLevel"),
	eliteForceJson: own("EliteForce", EliteForceJson),
	eliteForceLvUp: own("EliteForceLvUp", EliteForceLvUpJson),
	eliteForceSkill: own("EliteForceSkill", EliteForceSkillJson),
	eliteForcePosJson: rows("EliteForcePos", "Soldier"),
	legionGift: rows("LegionGift"),
	sevenLoginJson: rows("SevenLogin"),
	sevenRegisterJson: rows("SevenRegister"),
	sevenDayRegisterJson: rows("SevenDayRegister"),
	seaTradeGoods: own("SeaTradeGoods", SeaTradeGoodsJson),
	knightTower: whole("KingTower", KnightTowerJson),
	qxIntegralReward: own("QxIntegralReward", QxIntegralRewardJson, "Rewards"),
	qxRankReward: own("QxRankReward", QxRankRewardJson),
	qxMatchReward: rows("QxMatchReward"),
	generalTalkJson: own("GeneralTalk", GeneralTalkJson),
	enchantJson: own("Enchant", EnchantJson),
	raidCfgJson: own("RaidCfg", RaidCfgJson),
	redLandMap: whole("RedLandMap", RedLandMapJson),
	generalSkin: own("GeneralSkin", GeneralSkinJson),
	passPortData: whole("PassPortData", PassPortDataJson),
	dispatchTaskName: rows("DispatchTask"),
	disptachInfo: rows("EliteForceDispatch"),
	RedLandAreaMapJson: whole("RedLandAreaMap", RedLandAreaMapJson),
	towerConfig: rows("TowerCfg", "Layer"),
	newGuide: own("NewGuide", NewGuideJson),
	h5GuideReward: own("H5GuideReward", H5GuideRewardJson),
	resouceMap: rows("AreaRes", "Object"),
	taskSection: own("TaskSection", TaskSection),
	worldBossAchieveReward: own("WorldBossAchieveReward", WorldBossAchieveReward),
	worldBoss: rows("WorldBoss"),
	worldBossReward: rows("WorldBossReward"),
	imgConfig: whole("config", ImgConfig),
	cheatingBoat: own("CheatingBoatLevel", CheatingBoatLevelJson),
	flagCompose: rows("BattleFlagCompose"),
	inheritActivation: whole("InheritActivation", InheritActivationJson),
	dropListJson: whole("DropList", DropListJson),
	supremacy: own("Supremacy", SupremacyJson, "Task"),
	h5Cfg: own("H5Cfg", H5CfgJson),
	redLandOccupyReward: rows("RedLandOccupyReward"),
	purpleDigForTreasure: own("PurpleDigForTreasure", DigForTreasureJson),
	purpleAchievement: rows("PurpleAchievement"),
	purpleChildrenSkill: own("PurpleChildrenSkill", PurpleChildrenSkillJson),
	nobilityReward: own("NobilityReward", NobilityRewardJson),
	redLandBattleRewards: rows("RedLandBattleRewards"),
	vipGift: own("VipGift", VipGift),
	holyBattleMap: own("HolyBattleMap", HolyBattleMapJson),
	holyBattleTask: rows("HolyBattleTask"),
	holyBattleEnemy: rows("HolyBattleEnemy"),
	militaryBook: own("MilitaryBook", MilitaryBookJson),
	levelFunction: rows("LevelFunction"),
	appoint: whole("AppointNew", AppointNewJson),
	redlandCityBuff: own("RedLandCityBuff", RedLandCityBuffJson),
	backJson: whole("BackActivity", BackJson),
};
