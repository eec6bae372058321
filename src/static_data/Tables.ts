/** Name of the file that holds all tables of an edition but the maps. */
export const PACKED_TABLES = "tables";

/** Rows by id, ascending. */
export type Rows<Row> = Readonly<Record<string, Row>>;
/** Rows by their place, from 0 on. */
export type Steps<Row> = Readonly<Record<number, Row>>;
/**
 * Entries by their place in the file, which says nothing about an id, so an entry is searched by
 * its fields and not by an index. A required list that a file leaves out comes as an empty array
 * and is named in a warning, as the test shows with `SubEffect`; an optional list may be undefined
 * and needs `?.`.
 */
export type List<Entry> = readonly Entry[];

/** "0x" and six hex digits. */
export type Color = string;

/** A row whose fields only the game server reads. */
export type UnreadRow = Readonly<Record<string, unknown>>;

/** A list of the table "Types". */
export type Section<Row> = List<{ readonly Type: Rows<Row> }>;

/** Goods to win: their kind, the id or amount, how many. */
export interface Reward {
	readonly costType: number;
	/**
	 * Can be read only together with `costType`, which decides whether this is the id of a thing
	 * or an amount. Two rewards with the same `value` may be quite different goods, so compare
	 * them or add them up by kind.
	 */
	readonly value: number;
	readonly num: number;
}

/** Goods to pay. */
export interface Cost {
	/**
	 * The pair is the one that opens `Reward`, but there is no count. TypeScript compares shapes,
	 * so a `Reward` passes where a `Cost` is wanted and its `num` goes unnoticed; the other way
	 * round the compiler objects.
	 */
	readonly costType: number;
	readonly value: number;
}

/**
 * `StepEffects` reads this pair in two ways. Under `Attr` the type is a place from 1 to 3 among
 * the three types that the caller passes: with types 7, 8 and 9, an `effectType` of 2 becomes 8.
 * Under `Eff` the number is the attribute's type itself and goes through unchanged.
 */
export interface EffectValue {
	readonly effectType: number;
	readonly value: number;
}

/** A description or something said. */
export interface Words {
	/**
	 * The text sits inside an object, so a list of `Words` has to be mapped to `content` before it
	 * is joined; joined as it stands, it gives "[object Object]" for an entry.
	 */
	readonly content: string;
}

/** A place on a map. */
export interface Spot {
	/**
	 * Rows are looked up by their key, and `rows` of a `TableReader` drops the keys. This field is
	 * what still tells the id when a row has been handed on alone.
	 */
	readonly ident: number;
	readonly x: number;
	readonly y: number;
}

/**
 * The path is wrapped in an object, so looking up an id gives a row or undefined; test the row
 * before reading `file`.
 */
export interface MapFile {
	readonly file: string;
}

export interface CampaignCfgRow {
	readonly ident: number;
	readonly name: string;
	readonly type: number;
	readonly parentId: number;
	readonly bindObjectId: number;
	readonly countryType: number;
	readonly mapId: number;
	readonly level: number;
	/**
	 * A text here, but a number in `RaidCfgRow`. A text "0" counts as true in a bare condition
	 * while the number 0 counts as false, so code shared by both rows has to compare the value and
	 * not just test it.
	 */
	readonly isSea: string;
	/**
	 * Two lists deep: the first type is `Exhibitions[0].Exhibition[0].type`. The outer list may be
	 * empty, and then `[0]` is undefined although no member is marked optional, so walk it with
	 * `?.` after the index, as `locks` does for the stages of `SupremacyRow`.
	 */
	readonly Exhibitions: List<{
		readonly Exhibition: List<{ readonly type: number }>;
	}>;
	readonly Achievement: List<{
		/**
		 * Entries of type `unknown` can be counted, but the compiler lets nobody read a field of
		 * them. Whoever needs one has to declare its shape here first.
		 */
		readonly Challenge: List<unknown>;
		readonly Reward: List<unknown>;
		readonly Record: List<unknown>;
	}>;
	readonly Buffs: List<{
		readonly Buff: List<{
			readonly buffType: number;
			readonly tooltip: string;
			/** The share that it adds to the foes' values. */
			readonly value: number;
		}>;
	}>;
}

/**
 * The declared types steer the loader's conversion. The test sends a row with the name 7, the icon
 * "0012", the level " 12 " and an empty price, and gets "7", "0012", 12 and undefined: texts keep
 * their leading zeros, and numbers lose the blanks around them.
 */
export interface ItemsRow {
	readonly ident: number;
	readonly type: number;
	readonly name: string;
	readonly icon: string;
	readonly qualityType: number;
	readonly level: number;
	/**
	 * The test leaves this field out of its row and gets 0. A missing required number can't be
	 * told from a real 0 afterwards; a field for which that difference matters has to be optional.
	 */
	readonly needLevel: number;
	readonly boxType: number;
	readonly effectType: number;
	readonly effectValue: number;
	readonly hasNotch: number;
	readonly battleFlag?: number;
	readonly battleFlagEffect?: number;
	/**
	 * A required number is there even when the file's value is of no use: "dear" becomes 0 and is
	 * named in a warning. The second row of the test has a bad cost too but isn't named, so one
	 * warning may stand for several rows.
	 */
	readonly cost: number;
	/**
	 * Because it is optional, an empty price comes as undefined and without a warning. Dropping
	 * the question mark would change what callers get as well as the type, since required numbers
	 * are filled up with 0.
	 */
	readonly price?: number;
	readonly increase?: number;
	/**
	 * Left out of a row, this becomes an empty list, and the warning reads "Items Items #1
	 * SubEffect is missing": file, member, row, field. Within an entry only `effectType` may be
	 * undefined, so check it before using it as a key.
	 */
	readonly SubEffect: List<{
		readonly effectType?: number;
		readonly value: number;
		readonly increase: number;
	}>;
	readonly Content: List<Words>;
	readonly Reward?: List<Reward>;
}

/**
 * The rows lie one step deeper than in a plain table: map 3 of a campaign is `Campaign[0].Map[3]`.
 * A `TableReader` with "Campaign" as its `topKey` would index the outer list and take its places
 * for map ids.
 */
export interface MapCfgTable {
	readonly Campaign: List<{ readonly Map: Rows<MapFile> }>;
	readonly Elite: List<{ readonly Map: Rows<MapFile> }>;
	readonly Raid: List<{ readonly Map: Rows<MapFile> }>;
}

/**
 * A row here needs two keys, the section and the id within it, which is why `getTypeInfoById`
 * takes a type and a `TypeXmlEnum`. The same id can stand in several sections with unrelated
 * meanings. Because a `Section` is a list that holds `Type`, the full way to a row is
 * `Function[0].Type[id]`.
 */
export interface TypesTable {
	readonly Assistant: Section<{
		readonly ident: number;
		readonly level: number;
		readonly showIndex: number;
		readonly name: string;
	}>;
	readonly AttackCount: Section<{
		/**
		 * Optional in this section and required in others, such as `Assistant`. Code that works on
		 * any section can't rely on it and has to take the id from the row's key, for example with
		 * `Object.entries`.
		 */
		readonly ident?: number;
		readonly minAttackCount: number;
		readonly maxAttackCount: number;
		readonly name: string;
		readonly color: Color;
	}>;
	readonly AttackQuotiety: Section<{
		/**
		 * Ranges are spelled in three ways across the sections: `min` and `max` here,
		 * `minAttackCount` and `maxAttackCount` in `AttackCount`, `minValue` and `maxValue` in
		 * `ThreeValue`. A shared search needs to be told the names, or it compares with undefined,
		 * which is false for any number.
		 */
		readonly ident?: number;
		readonly min: number;
		readonly max: number;
		readonly name: string;
		readonly color: Color;
	}>;
	readonly RecoveryQuotiety: Section<{
		readonly ident?: number;
		readonly min: number;
		readonly max: number;
		readonly name: string;
		readonly color: Color;
	}>;
	readonly BattleFlag: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly value: number;
	}>;
	readonly BattleFlagEffect: Section<{
		readonly ident?: number;
		readonly name?: string;
	}>;
	readonly Boost: Section<{ readonly ident?: number; readonly name?: string }>;
	readonly Buff: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly skillDesc: string;
		readonly iconClass: string;
		readonly buffIcon: string;
		readonly isBuff: number;
		readonly tooltip: string;
	}>;
	readonly Building: Section<{
		readonly ident?: number;
		readonly name?: string;
	}>;
	readonly CDGold: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly value: number;
		readonly max: number;
	}>;
	readonly ChildTrain: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	/**
	 * Not the table `CityDevelop`, which is a file of its own with a row type of its own. This is
	 * a section inside `Types`, and its `ident` may be missing.
	 */
	readonly CityDevelop: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly value: number;
	}>;
	readonly ConfidantScene: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly icon: string;
	}>;
	readonly Cost: Section<{
		/**
		 * Required here, unlike in many sections around it, so a row taken out of the list can be
		 * matched by its own number without its key.
		 */
		readonly ident: number;
		readonly name: string;
		readonly desc: string;
		/** 1 where it is left empty. */
		readonly quality?: number;
		readonly icon: string;
		readonly icon1: string;
		readonly icon72: string;
		readonly icon96: string;
		readonly color?: Color;
		readonly forward?: string;
	}>;
	readonly Country: Section<{ readonly ident?: number; readonly name: string }>;
	readonly Damage: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly type: number;
	}>;
	readonly DearType: Section<{
		readonly ident?: number;
		readonly rank: number;
		readonly name: string;
	}>;
	readonly Effect: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly display: string;
	}>;
	readonly EventType: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly EventTypeReward: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly Face: Section<{ readonly ident?: number; readonly name: string }>;
	readonly FindType: Section<{
		readonly ident: number;
		readonly name?: string;
		readonly level: number;
	}>;
	readonly Formation: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly desc: string;
	}>;
	readonly Forward: Section<{
		readonly ident: number;
		readonly name: string;
		readonly icon: string;
	}>;
	readonly Function: Section<{
		readonly ident?: number;
		/**
		 * `getFunctionInfoByType` hands this out as `limitLevel`, unless a fixed level holds for
		 * the feature while the role doesn't play by the supremacy skills. With a row level of 80
		 * the result is `{ type, limitLevel: 80 }`. A row that lacks the level arrives with 0, so
		 * the feature would then seem to have no lower bound.
		 */
		readonly level: number;
		readonly name: string;
	}>;
	readonly GeneralLinkType: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	/**
	 * Prices asked for by type through `getGoldPayValByType`. A type without a row answers 0 and
	 * is named once as "GoldPay 5", for example, so a 0 from there may mean an unknown type as
	 * well as a price of nothing.
	 */
	readonly GoldPay: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly value: number;
	}>;
	readonly Hobby: Section<{ readonly ident?: number; readonly name: string }>;
	readonly HorseGrowth: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly HorseQuality: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly Item: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly costCoefficient: number;
	}>;
	readonly ItemQuality: Section<{
		readonly ident?: number;
		readonly name: string;
		/**
		 * Field names are the very keys that the loader looks up in the file. One that is renamed
		 * here alone would be missing in the data: a number such as `coef` would become 0, with no
		 * error from the compiler.
		 */
		readonly color: Color;
		readonly colerlight: Color;
		readonly coef: number;
	}>;
	readonly Level: Section<{ readonly ident?: number; readonly name?: string }>;
	readonly MaxLimit: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly value: number;
	}>;
	readonly MilitaryBookFrags: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly value: number;
	}>;
	readonly MilitaryBooks: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly value: number;
	}>;
	readonly Occupation: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly soldierId1: number;
		readonly soldierId2: number;
		readonly soldierNumIncrease: number;
	}>;
	readonly Position: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly right: string;
	}>;
	readonly Rate: Section<{
		readonly ident: number;
		readonly min: number;
		readonly max: number;
		readonly name: string;
	}>;
	readonly Recast: Section<{ readonly ident?: number; readonly name?: string }>;
	readonly RedLandAttackCount: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly minAttackCount: number;
		readonly maxAttackCount: number;
	}>;
	readonly RedLandCity: Section<{
		readonly ident?: number;
		readonly isCity: number;
		readonly name: string;
	}>;
	readonly RedLandYield: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly Season: Section<{ readonly ident?: number; readonly name: string }>;
	readonly Series: Section<{ readonly ident: number; readonly name: string }>;
	/**
	 * Shares its name with the table `Soldier`, whose rows are `SoldierRow`. The ids of the two
	 * are separate sets; what leads from a row of this section to a single soldier is `soldierId`.
	 */
	readonly Soldier: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly shortName: string;
		readonly soldierId: number;
	}>;
	readonly Task: Section<{ readonly ident?: number; readonly name: string }>;
	readonly TavernNpc: Section<{
		readonly ident?: number;
		readonly name?: string;
		readonly color: Color;
	}>;
	readonly TavernScene: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly Team: Section<{ readonly ident: number; readonly name: string }>;
	readonly TemperaType: Section<{
		readonly ident?: number;
		readonly name: string;
		readonly plus: number;
	}>;
	readonly ThreeValue: Section<{
		readonly ident: number;
		readonly minValue: number;
		readonly maxValue: number;
		readonly name: string;
	}>;
	/**
	 * Has exactly the shape of `ThreeValue`. The compiler can't tell rows of the two sections
	 * apart, so a reader that asks for the wrong section gets a plausible name and no warning.
	 */
	readonly ThreeGrowUp: Section<{
		readonly ident: number;
		readonly minValue: number;
		readonly maxValue: number;
		readonly name: string;
	}>;
	readonly TrainingIntensity: Section<{
		readonly ident: number;
		readonly name: string;
		readonly effect: number;
	}>;
	readonly WomanTemperaType: Section<{
		readonly ident?: number;
		readonly name: string;
	}>;
	readonly Yield: Section<{ readonly ident: number; readonly name: string }>;
	/**
	 * From here on the sections are optional, and a file may come without them. Reach them with
	 * `?.` on the section itself and again after `[0]`; for the sections above, only the second
	 * check is needed once the tables are loaded.
	 */
	readonly AttackType?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly BattleRank?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly BoostBuff?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly BuffEffect?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly ConfidantType?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly ExclusiveWeaponAttackType?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly FillSoldier?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly Invest?: Section<{
		readonly ident: number;
		readonly name: string;
		readonly value: number;
	}>;
	readonly Npc?: Section<{ readonly ident: number; readonly name: string }>;
	readonly SkillTarget?: Section<{
		readonly ident: number;
		readonly name: string;
		readonly desc: string;
		readonly type: number;
	}>;
	readonly SkillTargetType?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly SkillType?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
	readonly SupremacyCondition?: Section<{
		readonly ident: number;
		readonly name: string;
	}>;
}

export interface FamousRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly qualityType?: number;
	readonly effectVal: number;
	/**
	 * Optional, unlike the `Content` of `ItemsRow`, so it may be undefined and not just empty. The
	 * loading test sends a row with nothing but a name, and the name can be read all the same.
	 */
	readonly Content?: List<Words>;
}

/**
 * Has no `ident`: the id of a talk is its key and nothing else. `rows` of a `TableReader` gives
 * the values without their keys, so code that needs the id has to go through `json`.
 */
export type GeneralTalkRow = Words;

export interface ShopItemRow {
	readonly ident: number;
	readonly buyType: number;
	readonly buyCost: number;
	readonly resourceType: number;
	readonly value: number;
}

export interface AttStoneRow {
	readonly ident: number;
	readonly name: string;
	readonly qualityType: number;
	readonly icon: string;
	readonly effectType: number;
	readonly level: number;
	readonly compNum: number;
	/**
	 * One plain text, while `ItemsRow` and `MaterialRow` have `Content`, a list of `Words`. The
	 * names differ in the first letter alone, and code for one kind finds undefined in the other.
	 */
	readonly content: string;
}

export interface EtchedsRow {
	readonly type: number;
	readonly name: string;
	/**
	 * Levels have their own keys inside the row, so a level is found in two steps: first the row,
	 * then `Level[key]`. Either step can come up empty, and the second lookup must not run on a
	 * missing row.
	 */
	readonly Level: Rows<{
		readonly ident: number;
		readonly level: number;
		readonly jade: number;
		readonly value: number;
		readonly coin: number;
		readonly quality: number;
		readonly icon: string;
	}>;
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
		/**
		 * Ranks are filed by id and levels by place from 0 on. The first level of rank 1 is
		 * therefore `Rank[1].Level[0]`; starting to count at 1 would skip it. In `SoulSealRow` the
		 * levels are `Rows` by id instead, so the two walks can't share their index.
		 */
		readonly Level: Steps<{
			readonly skillId: number;
			readonly skillIcon: string;
			readonly skillPos: number;
		}>;
	}>;
	readonly movie: string;
}

export interface MaterialRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly type: number;
	readonly qualityType?: number;
	readonly desc?: string;
	readonly Content: List<Words>;
}

export interface GeneralSuperRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly generalId?: number;
	readonly qualityType?: number;
}

export interface TechRow {
	readonly ident: number;
	readonly type: number;
	readonly name: string;
	readonly desc: string;
	readonly icon: string;
	readonly initLevel: number;
	/**
	 * May be undefined, and a comparison such as `level >= maxLevel` is then false for any level.
	 * A technology without this field would look as if it could rise for ever, so decide on the
	 * missing case before comparing.
	 */
	readonly maxLevel?: number;
	readonly Effect: List<{
		readonly effectType: number;
		readonly baseValue: number;
		readonly increase: number;
	}>;
	/**
	 * Has just an `increase`, whereas `Effect` and `LevelLimit` also have a base to start from. A
	 * helper that adds base and increase would get NaN from the costs.
	 */
	readonly Cost: List<{ readonly costType: number; readonly increase: number }>;
	readonly LevelLimit: List<{
		readonly baseLevel: number;
		readonly increase: number;
	}>;
}

export interface SkillCardRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly qualityType?: number;
	readonly color: Color;
	readonly desc: string;
}

export interface MainCityDialogConfigTable {
	readonly MenuItem: List<{
		readonly id: number;
		readonly label: string;
		/**
		 * A number, where `Color` is a text such as "0xff0000". The two are equal in meaning only
		 * after a conversion: `Number("0xff0000")` is 16711680, and a strict comparison of text
		 * and number is false.
		 */
		readonly color: number;
		readonly lvlLimit: number;
		readonly passcam: number;
		readonly path: string;
		readonly resType?: string;
	}>;
	readonly MenuGroup: List<{
		readonly id: number;
		readonly default: number;
		/**
		 * Spelled `lvLimit` in the groups and `lvlLimit` in `MenuItem` and in the items of
		 * `Dialog`. Code that handles groups and items together has to read both names, since the
		 * wrong one gives undefined.
		 */
		readonly lvLimit: number;
		readonly passcam: number;
		readonly menusId: string;
		readonly label: string;
	}>;
	/**
	 * A list, so the dialog with id 3 isn't `Dialog[3]`; it has to be searched by `id`. The same
	 * goes for `MenuItem` and `MenuGroup` above and for the items inside a dialog.
	 */
	readonly Dialog: List<{
		readonly id: number;
		readonly title: string;
		readonly desc: string;
		readonly icon: string;
		readonly Item: List<{
			readonly id: number;
			readonly label: string;
			readonly lvlLimit: number;
			readonly default: number;
			readonly menusId: string;
			readonly icon: string;
		}>;
	}>;
}

export interface CastleMapH5Row {
	readonly ident: number;
	readonly type: number;
	readonly icon: string;
	readonly x: number;
	readonly y: number;
	readonly coefficient: number;
	readonly cost: number;
	readonly buildTime: number;
	readonly maxLevel: number;
	readonly level: number;
}

export interface JugRow {
	readonly ident: number;
	readonly beginLv: number;
	/**
	 * Won goods in the shape of `Cost`: a kind and a value, but no `num`. Code written for
	 * `Reward` that multiplies by the count would get NaN here.
	 */
	readonly Reward: List<Cost>;
}

export interface LivenessTable {
	readonly RewardList: List<{
		readonly LivenessReward: Rows<{
			readonly ident: number;
			readonly Reward: List<{
				readonly costType: number;
				readonly value: number;
				readonly num: number;
				readonly multiplyLv: number;
				readonly levelLimit?: number;
			}>;
		}>;
	}>;
	readonly LivenessList: List<{
		readonly Liveness: Rows<{
			readonly credit: number;
			readonly rewards: string;
		}>;
	}>;
	/**
	 * Repeats the shape of `LivenessList`, down to the inner member `Liveness`. A row doesn't show
	 * which of the two lists it came from, so that has to be remembered by whoever took it out.
	 */
	readonly RLLivenessList: List<{
		readonly Liveness: Rows<{
			readonly credit: number;
			readonly rewards: string;
		}>;
	}>;
	readonly CheckinList: List<{
		readonly Checkin: Rows<{ readonly rewards: string }>;
	}>;
	readonly ItemList: List<{
		readonly LivenessTask: Rows<{
			readonly ident: number;
			readonly needlevel: number;
			readonly total: number;
			readonly detail: string;
			/**
			 * A number in the tasks, but a text under the same name in the rows of `Liveness` and
			 * `Checkin`. Adding this to a text joins digits instead of summing: "10" and 5 give
			 * "105".
			 */
			readonly rewards: number;
			readonly credit: number;
			readonly type: number;
		}>;
	}>;
}

export interface BattleFlagUpgradeRow {
	readonly ident: number;
	readonly successRate: number;
	readonly injureRate: number;
	readonly costCloth: number;
	readonly costCoefficient: number;
	readonly upgradeEffect: number;
}

export interface IntensifyRow {
	readonly ident: number;
	readonly qualityType: number;
	readonly itemType: number;
	readonly increase: number;
}

/**
 * Kept in a list and not by id, and `ident` may be missing. The row for an item is found by
 * comparing `originItemId` or one of the material ids; its place in the list is no key to
 * anything.
 */
export interface ItemCastRow {
	readonly ident?: number;
	readonly originItemId: number;
	readonly toItemId: number;
	readonly itemId1: number;
	readonly itemId2: number;
	readonly costType: number;
	readonly costValue: number;
	readonly levelLimit: number;
	readonly jugValue: number;
}

export interface GeneralLinkDataRow {
	readonly ident: number;
	readonly name: string;
	readonly type?: number;
	readonly linkId: number;
	readonly Effect: List<EffectValue>;
}

export interface ReinforcedSoldierRow {
	readonly ident: number;
	readonly oriSoldierId: number;
	readonly toSoldierId: number;
	readonly Item: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly num: number;
	}>;
}

export interface GeneralLinkCfgRow {
	readonly ident: number;
	readonly name?: string;
	readonly type?: number;
	readonly general: string;
}

/**
 * Serves two tables, `SkillUpgrade` and `HegemonySkillUpgrade`, both with their rows under
 * `SkillUpgrade`. A required field added here is expected in both files; where one lacks it, the
 * loader fills it up and warns.
 */
export interface SkillUpgradeRow {
	readonly ident: number;
	readonly type: number;
	readonly toolTip: string;
	readonly Effect: List<{
		readonly effectId: number;
		readonly Level: List<{
			/**
			 * Optional, so an entry may not say which level it belongs to. A search by `level`
			 * misses such entries without any error.
			 */
			readonly level?: number;
			readonly value1: number;
			readonly value2: number;
		}>;
	}>;
}

export interface SoldierRow {
	readonly ident: number;
	readonly name: string;
	readonly file: string;
	readonly level: number;
	readonly type: number;
	readonly fillType: number;
	readonly isSkin: number;
	readonly connectSoldier: number;
	readonly occupationType: number;
	readonly Content: List<Words>;
	/**
	 * Like the `Item` of `ReinforcedSoldierRow`, except that here the whole member and the `name`
	 * inside it may be missing. Code that takes both kinds has to follow this looser form.
	 */
	readonly Item?: Rows<{
		readonly ident: number;
		readonly name?: string;
		readonly num: number;
	}>;
	/**
	 * These six rates return under the same names in `EliteForceRow`. A function that reads
	 * nothing but them can take either row, provided its parameter asks for these fields and not
	 * for `SoldierRow`.
	 */
	readonly strengthAtkRate: number;
	readonly strengthDefRate: number;
	readonly leaderAtkRate: number;
	readonly leaderDefRate: number;
	readonly intellectAtkRate: number;
	readonly intellectDefRate: number;
}

export interface SkillUpgradeCostRow {
	readonly ident: number;
	readonly num: number;
}

/**
 * Three sets of rows in one file, each with ids of its own. A `TableReader` opens a single
 * `topKey`, so one reader's `json` covers just one of the sets, and an id says nothing unless the
 * set is known.
 */
export interface OnlineRewardTable {
	readonly SevenDay: Rows<{
		readonly ident: number;
		readonly Reward: List<Cost>;
	}>;
	readonly Online: Rows<{
		readonly ident: number;
		readonly Reward: List<Cost>;
	}>;
	readonly Offline: Rows<{
		readonly ident: number;
		readonly Reward: List<Cost>;
	}>;
}

export interface EliteCardRow {
	readonly ident: number;
	readonly name: string;
	readonly Reward: List<{
		readonly costType: number;
		readonly value: number;
		readonly minValue: number;
		readonly maxValue: number;
		readonly multiplyLv: number;
	}>;
}

export interface EtchedUpgradeCostRow {
	readonly ident: number;
	readonly jade: number;
	readonly coin: number;
}

export interface GeneralCardCfgRow {
	readonly ident: number;
	readonly countryId: number;
	readonly generalId: number;
	readonly eqId: number;
	readonly needSoul: number;
	readonly preLayerId: number;
}

export interface NPCDialogRow {
	readonly ident: number;
	readonly name: string;
	readonly npcType: number;
	readonly icon: string;
	readonly Content: List<Words>;
	readonly tooltip: string;
	readonly levelLimit: number;
	readonly getRate: number;
	readonly generalLink: number;
	readonly Reward: List<{
		readonly costType: number;
		readonly value: number;
		readonly multiplyLv: number;
		readonly weight: number;
		readonly minValue: number;
		readonly maxValue: number;
		readonly rewardType: number;
		readonly num: number;
	}>;
	/**
	 * Effects lie two lists deep, and their amount is called `effectValue`. They don't fit
	 * `EffectValue`, whose field is `value`, so they need mapping before they can go through code
	 * written for that type.
	 */
	readonly Effect: List<{
		readonly Attr: List<{
			readonly effectType: number;
			readonly effectValue: number;
		}>;
	}>;
}

export interface EliteCfgRow {
	readonly ident: number;
	readonly name: string;
	readonly needLevel: number;
}

/** What an area is known for. */
export interface CityFeatureRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
}

export interface CityDevelopRow {
	readonly ident: number;
	readonly name: string;
	readonly value: number;
}

export interface ExchangeTable {
	readonly DeityStones: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly displace: number;
		readonly replace: number;
		readonly scale: number;
		readonly exchangeType: number;
	}>;
	/**
	 * Same fields as `DeityStones`, but ids of its own. An `ident` is unique only within its
	 * member, so a lookup has to know which kind is exchanged.
	 */
	readonly Materials: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly displace: number;
		readonly replace: number;
		readonly scale: number;
		readonly exchangeType: number;
	}>;
}

export interface MajestyHeadRow {
	readonly ident: number;
	readonly name: string;
	readonly level: number;
	readonly cost: number;
	readonly headTips: string;
	readonly type: number;
	readonly icon: string;
}

export interface ExclusiveWeaponDrawingRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly desc: string;
	readonly countryType: number;
	readonly type: number;
	readonly weaponId: number;
	readonly needDrawing: string;
	readonly needCost: number;
	readonly skillId: number;
}

export interface NationPosCfgRow {
	readonly ident: number;
	readonly name: string;
}

export interface PatrolNpcRow {
	readonly ident: number;
	/** Number in the names of its animations. */
	readonly iconClass: number;
	readonly name: string;
	readonly content: string;
	/**
	 * The usual goods with one more field. The rewards can be passed on as `Reward`, but
	 * `multiplyLv` is then out of sight, so code that needs it has to read it before that point.
	 */
	readonly Reward: List<Reward & { readonly multiplyLv: number }>;
	readonly Path: List<{ readonly x: number; readonly y: number }>;
}

export interface PatrolTable {
	/**
	 * A single value beside the rows of `Npc`. It belongs to the table as a whole and isn't
	 * reached through `rows` or `getItemById`, which look at the rows alone.
	 */
	readonly maxAtkCount: number;
	readonly Npc: Rows<PatrolNpcRow>;
}

/**
 * One shape for the five areas "DQ1" to "DQ5". An `ident` under `Object` holds only within its own
 * area, so carry the area along with it.
 */
export interface AreaMap {
	readonly ident: number;
	readonly type: string;
	readonly background: string;
	readonly Object: Rows<Spot>;
}

export interface WorldMapRow {
	readonly ident: number;
	readonly name: string;
	readonly type: number;
	readonly featureType: number;
	readonly x: number;
	readonly y: number;
	readonly maxLevel: number;
	readonly areaMapId: number;
	readonly resourcePage: number;
	readonly premiseCampaignId: number;
	readonly premiseObjectId: number;
	readonly cityFeature: number;
	readonly defObjectId: number;
	readonly attackable: number;
	readonly npcCount: number;
	readonly lossRate: number;
	readonly resourceRate: number;
	readonly initDev: number;
	readonly initCountryType: number;
	readonly moveCondition: string;
	readonly Troop: List<{ readonly battleBg: string }>;
}

export interface VipCfgRow {
	readonly ident: number;
	readonly pay: number;
	readonly trainingQueue: number;
	/**
	 * A list of texts in spite of its name: the entries are `Words`, not goods. `Item` in
	 * `SoldierRow`, by contrast, holds rows with ids and amounts.
	 */
	readonly Item: List<Words>;
}

export interface VipShopGiftRow {
	readonly ident: number;
	readonly originalCost: number;
	readonly nowCost: number;
	/**
	 * Just the value is declared, with neither a kind nor a count, so the entries don't pass as
	 * `Cost` or `Reward`. Another field has to be declared here before code can read it.
	 */
	readonly Reward: List<{ readonly value: number }>;
}

export interface ArmiesLevelRow {
	readonly ident: number;
	readonly exp: number;
	readonly troop: number;
}

export interface SeniorArmiesLevelRow {
	readonly ident: number;
	readonly levelLimit: number;
	readonly Effect: Rows<{ readonly value: number }>;
	readonly Cost: List<Cost>;
}

export interface FormationRow {
	readonly ident: number;
	readonly name?: string;
	readonly icon?: string;
	readonly techId: number;
	/**
	 * The values are numbers themselves, not rows with fields. Tell a missing key by comparing
	 * with undefined, because a bare test would treat a stored 0 as missing too.
	 */
	readonly new_location: Rows<number>;
}

export interface LevelLimitRow {
	readonly ident: number;
	readonly campaignId: number;
	readonly Condition: List<{
		readonly type: number;
		readonly value0: number;
		readonly value1: number;
	}>;
}

export interface PrestigeCfgRow {
	readonly ident: number;
	readonly name: string;
	readonly needExp: number;
	readonly salary: number;
	readonly jade?: number;
	readonly defDamageRate: number;
	readonly atkDamageRate: number;
	readonly recruitNum: number;
	/**
	 * May be missing altogether, as may `Recruit`. A rank without it isn't a slip in the table, so
	 * a reader should treat undefined like an empty list and not as a row that wasn't found.
	 */
	readonly Function?: List<{
		readonly funcType: number;
		readonly value: number;
	}>;
	readonly Recruit?: List<{
		readonly countryType: number;
		readonly generalId: number;
	}>;
}

export interface WomenRow {
	readonly ident: number;
	readonly name: string;
	readonly type: number;
	readonly iconType: number;
	readonly attrType: number;
	readonly temperaType: number;
	readonly famousType: number;
	/**
	 * A text, as in `SeniorMedalRow`, while `ItemsRow` and `AwakeRow` have a number of this name.
	 * With `+`, two such texts are joined, "1" and "2" giving "12", so they have to be taken apart
	 * or converted before any sum.
	 */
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
		}>;
		readonly Talk: List<Words>;
	}>;
	readonly order?: number;
}

export interface BuiltInRow {
	readonly ident: number;
	readonly Double: Rows<{ readonly taskType: number }>;
}

export interface WomanLevelRow {
	readonly ident: number;
	readonly exp1: number;
	readonly exp2: number;
	readonly exp3: number;
}

/**
 * Has no id and lies in a list, so a talk is found by matching its fields. Several rows can match
 * the same values; `find` then gives the first in the file's order and `filter` all of them.
 */
export interface WomenTalkRow {
	readonly functionType: number;
	readonly dear: number;
	readonly talkType: number;
	readonly temperaType: number;
	readonly sendTo: number;
	readonly gicon: string;
	readonly Content: List<Words>;
}

export interface WomenSpeakTextRow {
	readonly ident: number;
	readonly content: string;
}

/**
 * `SoulsJson` groups these rows by `type` and takes the last one whose `value` isn't above the
 * amount. With levels 1, 2 and 3 at 10, 30 and 60, an amount of 45 gives level 2, and 9 gives 0.
 * This holds only if the rows of a type stand with rising values, and their order is that of their
 * ids.
 */
export interface SoulsRow {
	readonly ident: number;
	readonly type: number;
	readonly value: number;
	/**
	 * `getLevelValue` searches by this field for the way back from a level to its amount. In the
	 * example of 10, 30 and 60, level 3 answers 60 and level 4 undefined, which tells callers that
	 * nothing higher can be reached.
	 */
	readonly level: number;
}

export interface PointGeneralLvUpRow {
	readonly ident: number;
	readonly effectAttack: number;
	readonly effectDefense: number;
	readonly cityLv: number;
	readonly purpleNum: number;
	readonly Reward: List<Cost>;
}

export interface AncientCityTable {
	readonly City: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly levelLimit: number;
		readonly Treasure: List<Reward>;
		readonly FirstReward: List<Reward>;
		/**
		 * Layers belong to a city and troops to a layer, so a troop needs three keys:
		 * `City[c].Layer[l].Troop[t]`. Neither a layer's nor a troop's key means anything by
		 * itself.
		 */
		readonly Layer: Rows<{
			/**
			 * A single object, where nearby members are lists or rows. It is read directly,
			 * without `[0]`.
			 */
			readonly Npc: { readonly icon: string };
			readonly Reward: List<Reward>;
			readonly Troop: Rows<{
				readonly name: string;
				readonly difficulty: number;
				readonly armys: string;
				readonly formationId: number;
			}>;
		}>;
	}>;
}

/**
 * Rows of both `AncientTrade` and `AncientGoldTrade`, which keep them under `Item`. The row
 * doesn't say which trade it belongs to, so the reader that was asked decides that.
 */
export interface AncientTradeRow {
	readonly ident: number;
	readonly levelLimit: number;
	readonly cost: number;
	readonly exchange: number;
	readonly qtyLimit: number;
	/** One unit. */
	readonly Reward: List<Reward>;
}

export interface VipFuncRow {
	readonly ident: number;
	readonly type: number;
	readonly name: string;
	readonly content: string;
}

/**
 * Nearly the shape of `SoulSealStructRow`, which has a second cost, `unlockCost2`, in addition. A
 * row of that table passes as this type, and its second cost would then go unread without a
 * complaint.
 */
export interface ExclusiveWeaponStructRow {
	readonly ident: number;
	readonly unlockCost: number;
	readonly Level: Rows<{ readonly ident: number; readonly cost: number }>;
}

export interface CoexistRow {
	readonly ident: number;
	readonly skillId: number;
}

export interface WifeEffectRow {
	readonly ident: number;
	readonly value1: number;
	readonly value2: number;
	readonly value3: number;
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
		readonly effectType: number;
		readonly value: number;
	}>;
	/** Type 0: a level of the main city; 1: horse `ident` with so many stars, or a later step of it. */
	readonly Condition: List<{
		readonly type: number;
		/**
		 * Needed for conditions of type 1, which name a horse; the level of the main city in type
		 * 0 belongs to no horse. Check `type` before using it as an id.
		 */
		readonly ident?: number;
		/**
		 * Reads as a level for type 0 and as stars for type 1. `{ type: 1, ident: 3, value: 5 }`
		 * asks for horse 3 with five stars, and a horse at a later step fulfils it too.
		 */
		readonly value: number;
	}>;
	readonly eqAttr: List<number>;
}

/**
 * Mostly single values that hold for the whole table. `MainCityAdds` is a list with the level as a
 * field, so it is searched; `TrainPayments` is looked up by key and gives a bare number.
 */
export interface HorseTrainingTable {
	readonly commonExp: number;
	readonly perRushAddsCommonExp: number;
	readonly commonExpAddLimit: number;
	readonly perRushAddsMins: number;
	readonly rushAddsMinsLimit: number;
	readonly rushMins: number;
	readonly MainCityAdds: List<{
		readonly level: number;
		readonly percentage: number;
	}>;
	readonly TrainPayments: Rows<number>;
}

export interface HorseBloodRow {
	readonly ident: number;
	readonly order: number;
	readonly canShow: number;
	readonly buffParam: number;
	readonly level: number;
}

export interface StepEffectsTable {
	/**
	 * Just the first entry is read, by `base` in `StepEffects`. Its way is
	 * `Attr[0].Rank[rank].Level[level].Attr`, and a gap at any step gives undefined, which the
	 * sums count as no effect.
	 */
	readonly Attr: List<{
		readonly Rank: Rows<{
			/**
			 * Levels start at place 0. `getEffectsByRankLvlType` takes the base attributes from
			 * level 0 alone and so counts them once a rank, while `getTotalAttrs` adds those of
			 * each level it passes. The two sums differ as soon as a rank has base values on
			 * several levels.
			 */
			readonly Level: Steps<{ readonly Attr: List<EffectValue> }>;
		}>;
	}>;
	/**
	 * The key is the kind of the thing that rises. For rank 2 and level 3,
	 * `getEffectsByRankLvlType` reads levels 0 to 9 of rank 1 and 0 to 3 of rank 2, which makes
	 * fourteen steps. A level that isn't there adds nothing.
	 */
	readonly Eff: Rows<{
		readonly Rank: Rows<{
			readonly Level: Steps<{ readonly Eff: List<EffectValue> }>;
		}>;
	}>;
}

export interface NobilityDataRow {
	readonly ident: number;
	readonly needExp: number;
}

export interface CityFacadeRow {
	readonly ident: number;
	readonly name: string;
	readonly type: number;
	readonly icon: string;
	readonly file: string;
	readonly effer: string;
	readonly increase: number;
	readonly explain: string;
	readonly value: string;
}

export interface AreaResRow {
	readonly ident: number;
	/**
	 * The place is given as `nx` and `ny`, while `RLRes1Row` has `x` and `y`. Code that serves
	 * both tables has to map one pair to the other first.
	 */
	readonly nx: number;
	readonly ny: number;
	readonly type: number;
	readonly icon: string;
}

export interface MajestySkillTable {
	/**
	 * Skills are divided by type first, so an id alone doesn't lead to one; a caller who knows
	 * just the id has to look through the types. The skill's own `type` is optional and can't
	 * replace this outer key.
	 */
	readonly Type: Steps<{
		readonly Skill: Rows<{
			readonly ident: number;
			readonly name: string;
			readonly icon: string;
			readonly content: string;
			readonly desc: string;
			readonly type?: number;
			readonly minLevel: number;
			readonly maxPoint?: number;
			readonly effectType?: number;
			readonly increase?: number;
			readonly Point?: Rows<{ readonly gSkillId: number }>;
		}>;
	}>;
}

export interface MedalRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly level: number;
	readonly cost: number;
	readonly Condition: List<{ readonly desc: string; readonly count: number }>;
	readonly Effects: List<{
		readonly Effect: List<{
			readonly effectType: number;
			readonly value: number;
			/**
			 * A text, whereas `FormationRow` has a number of the same name. `getItemById` takes
			 * both forms as a key, but `===` between them is false.
			 */
			readonly techId: string;
		}>;
	}>;
}

export interface SeniorMedalRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly mm1: number;
	readonly mm2: number;
	/**
	 * The first pair has no digit: `attrType` and `effectValue`, followed by the pairs with 2, 3
	 * and 4. A loop over the four has to use the endings "", "2", "3" and "4"; one that starts
	 * with "1" finds undefined.
	 */
	readonly attrType: number;
	readonly effectValue: string;
	readonly attrType2: number;
	readonly effectValue2: string;
	readonly attrType3: number;
	readonly effectValue3: string;
	readonly attrType4: number;
	readonly effectValue4: string;
	readonly actType: number;
	readonly actType2: number;
	readonly actAttr: string;
	readonly actAttr2: string;
}

export interface JunYinEXPRow {
	readonly ident: number;
	readonly exp: number;
	/**
	 * The name is the key in the file and has to be written the same way by readers. With a
	 * spelling that the file doesn't have, the required number would come out as 0.
	 */
	readonly retrn: number;
}

export interface AwakeRow {
	readonly ident: number;
	readonly effectType: number;
	readonly effectValue: number;
	readonly icon: string;
	readonly name: string;
	readonly Cost: List<{
		readonly costType: number;
		readonly minValue: number;
		readonly isMultiplyLv: number;
	}>;
	readonly awakeIncrease: number;
	readonly strengthIncrease: number;
	readonly leaderIncrease: number;
	readonly intellectIncrease: number;
	readonly strengthRateIncrease: number;
	readonly leaderRateIncrease: number;
	readonly intellectRateIncrease: number;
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
}

export interface ChildAwakeSkillRow {
	readonly ident: number;
	readonly seriesId: number;
	readonly countryId: number;
	readonly costType: number;
	readonly cost: number;
	readonly limitCareer: number;
	readonly skillId: number;
	readonly minValue: number;
	readonly isDiscount: number;
}

export interface SpeicalEvtRow {
	readonly ident: number;
	readonly name: string;
	/**
	 * Kept in the order in which the lines are told, and `getContentList` hands the list out as it
	 * is. An event without a row gives an empty list, so callers can walk the result unchecked.
	 */
	readonly Content: List<{ readonly ident: number; readonly content: string }>;
	readonly Type: Rows<{
		/**
		 * `getTypeMap` files the outcomes under this number instead of their row key. Rows 1 and 2
		 * with the characters 5 and 8 are then found under 5 and 8. If two rows had the same
		 * character, the later one would replace the earlier.
		 */
		readonly characterId: number;
		readonly name: string;
		readonly content: string;
		readonly rate: number;
		readonly minValue: number;
	}>;
}

export interface RedChildrenCityRow {
	readonly ident: number;
	readonly name: string;
	readonly quality: number;
}

export interface RequirementTypeRow {
	readonly ident: number;
	readonly name: string;
}

export interface RequirementIncidentRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	/** The affair that it raises, a row of `RequirementType`. */
	readonly type: number;
}

export interface DigForTreasureRow {
	readonly ident: number;
	readonly name: string;
	readonly Reward: List<Reward>;
}

export interface HobbyRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly effectValue: number;
	readonly effectType: number;
	readonly Success: List<Words>;
	readonly Failed: List<Words>;
}

export interface ChildTrainSeriesRow {
	readonly ident: number;
	readonly serid: number;
	readonly name: string;
	readonly Before: List<Words>;
	readonly After: List<Words>;
	readonly leader: number;
	readonly strength: number;
	readonly intellect: number;
	readonly soldierNum: number;
}

/**
 * Describes both `ChildSkill` and `RedChildrenSkill`. `PurpleChildrenSkillRow` has the same fields
 * and `random` besides, so its rows can go through the same code, which then doesn't see that
 * extra field.
 */
export interface ChildSkillRow {
	readonly ident: number;
	readonly countryId: number;
	readonly skillId: number;
	readonly seriesId: number;
}

export interface ItemCompositeRow {
	/**
	 * The two parts are separate fields, so a search that compares them in one order misses a pair
	 * given the other way round. For parts 4 and 9, test both 4 with 9 and 9 with 4 if the order
	 * isn't fixed.
	 */
	readonly itemId1: number;
	readonly itemId2: number;
	readonly toItemId: number;
}

export interface TokenRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly desc: string;
	readonly generalId: number;
	readonly compNum: number;
}

export interface TxCfgRow {
	readonly name: string;
	readonly shiftX: number;
	readonly shiftY: number;
	readonly scaleX: number;
	readonly scaleY: number;
	readonly flyStartX: number;
	readonly flyStartY: number;
	readonly flyEndX: number;
	readonly flyEndY: number;
	readonly Top: number;
}

export interface NewGuideRow {
	/**
	 * A text, as in `H5GuideRewardRow`, so a strict comparison with a number is false. JavaScript
	 * lists keys that are whole numbers in ascending order, but others in the order in which they
	 * were added; ids like "a2" wouldn't be sorted.
	 */
	readonly ident: string;
	readonly showType: number;
	readonly views: List<{
		readonly view: string;
		readonly showType: number;
		readonly params: string;
	}>;
	readonly btn: string;
	readonly desc: string;
	readonly descPos: string;
	readonly condition: string;
	readonly relyId: string;
	readonly tempRelys: string;
	readonly tempRelyDesc: string;
	readonly noneView: string;
	readonly rewardId: string;
	readonly textFile: string;
	readonly hideMask: string;
	readonly arrowDir: string;
}

export interface DefaultSettingsRow {
	readonly ident: number;
	readonly level: number;
}

export interface HuntingRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	readonly speed: number;
	readonly hit: number;
}

export interface EliteForceLvUpRow {
	/**
	 * There is no `ident`, and the soldier and the level together tell which row is meant.
	 * Searching by the soldier alone would stop at the first of that soldier's rows.
	 */
	readonly soldierId: number;
	readonly level: number;
	readonly needTime: number;
	readonly Reward: List<{ readonly value: number; readonly num: number }>;
}

export interface EliteForceSkillRow {
	readonly pos: number;
	readonly level: number;
	readonly exclusiveItemNum: number;
	readonly itemNum: number;
}

export interface LegionGiftRow {
	readonly ident: number;
	readonly Reward: List<{
		readonly costType: number;
		readonly value: number;
		readonly minValue: number;
		readonly maxValue: number;
		readonly rate: number;
		readonly weight: number;
		readonly num: number;
		readonly rewardType: number;
		readonly multiplyLv: number;
	}>;
}

export interface SeaTradeGoodsRow {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
	/**
	 * One side of the trade, with `toType` and `toValue` as the other. Both are pairs of a kind
	 * and a value, but neither uses the field names of `Cost`, so they have to be mapped before
	 * they can be treated as such.
	 */
	readonly costType: number;
	readonly costValue: number;
	readonly toType: number;
	readonly toValue: number;
	readonly level: number;
}

export interface EliteForceRow {
	readonly ident: number;
	readonly name: string;
	readonly campId: number;
	readonly openLv: number;
	readonly connectSoldier: number;
	readonly Content: List<Words>;
	readonly exclusiveItems: string;
	readonly strengthAtkRate: number;
	readonly strengthDefRate: number;
	readonly leaderAtkRate: number;
	readonly leaderDefRate: number;
	readonly intellectAtkRate: number;
	readonly intellectDefRate: number;
	/**
	 * Texts in this table, while `SkillRow` has a number as its `ident`. A lookup by key works
	 * with either form; a search that compares with `ident` needs a conversion first.
	 */
	readonly skillId1: string;
	readonly skillId2: string;
	readonly skillId3: string;
	readonly skillIcon1: string;
	readonly skillIcon2: string;
	readonly skillIcon3: string;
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
		/**
		 * The link runs from the troop to the boss and not back. The troops of one boss are found
		 * by filtering on this field, and by `level` as well when a single one is wanted.
		 */
		readonly bossId: number;
		readonly level: number;
		readonly Reward: List<Reward>;
	}>;
}

export interface QxIntegralRewardRow {
	readonly ident: number;
	readonly name: string;
	readonly integralMin: number;
	readonly integralLimit: number;
	readonly toplimit: number;
	readonly Reward: List<{
		readonly costType: number;
		/**
		 * Stands where `Reward` has `value`, and so do the entries of the other two `Qx` tables.
		 * They can't be passed on as `Reward` without renaming: code that reads `value` from them
		 * gets undefined.
		 */
		readonly ident: number;
		readonly num: number;
	}>;
}

export interface QxRankRewardRow {
	readonly rewardRankLimit: number;
	readonly name: string;
	readonly Reward: List<{
		readonly costType: number;
		readonly ident: number;
		readonly num: number;
	}>;
}

export interface QxMatchRewardRow {
	readonly ident: number;
	readonly matchType: number;
	readonly matchNum: number;
	readonly Reward: List<{
		readonly costType: number;
		readonly ident: number;
		readonly num: number;
	}>;
}

export interface EnchantRow {
	readonly ident?: number;
	readonly itemType: number;
	readonly itemId1: number;
	readonly itemNum1: number;
	readonly Attr: Rows<{
		readonly ident: number;
		readonly name: string;
		/**
		 * Optional together with `value`, so an attribute may have a name and no effect. Leave
		 * such rows out before summing, since undefined turns a sum into NaN.
		 */
		readonly effectType?: number;
		readonly value?: number;
	}>;
}

export interface RaidCfgRow {
	readonly ident: number;
	readonly name: string;
	readonly need_level: number;
	readonly mapId: number;
	readonly type: number;
	readonly isSea: number;
	readonly countryType: number;
}

export interface PassPortDataTable {
	readonly Level: Rows<{ readonly ident: number; readonly needExp: number }>;
	readonly DayTask: Rows<{
		readonly ident: number;
		readonly taskData: number;
		readonly detail: string;
		readonly level: number;
		readonly Reward: List<Cost>;
	}>;
	/**
	 * Same shape as `DayTask`, with ids of its own. A task number is clear only along with the
	 * member that it was taken from.
	 */
	readonly WeekTask: Rows<{
		readonly ident: number;
		readonly taskData: number;
		readonly detail: string;
		readonly level: number;
		readonly Reward: List<Cost>;
	}>;
}

export interface RaidMap {
	readonly background: string;
	readonly Object: Rows<{
		/**
		 * A text here, but a number in the objects of `CampaignMap`. Code for both kinds of map
		 * has to bring the ids to one form before comparing them.
		 */
		readonly ident: string;
		readonly name: string;
		readonly x: number;
		readonly y: number;
		readonly troops: string;
		readonly headIcon: string;
		readonly Reward: List<Cost>;
		readonly Talk: List<Words>;
	}>;
	readonly Troop: Rows<{
		readonly Army: List<{ readonly generalId: number; readonly index: number }>;
	}>;
}

export interface RedLandMapTable {
	readonly Object: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly x: number;
		readonly y: number;
		readonly icon: string;
		readonly country: number;
		readonly cityType: number;
		readonly origin: number;
		readonly maxDefend: number;
	}>;
	readonly Path: Rows<{
		readonly fromCity: number;
		readonly toCity: number;
		/**
		 * Points and lines are separate sets of rows within a path. Only the lines have a
		 * `pathType` and only the points have coordinates, so neither set is enough to describe
		 * the path alone.
		 */
		readonly Point: Rows<{ readonly x: number; readonly y: number }>;
		readonly Line: Rows<{ readonly pathType: number }>;
	}>;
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
	readonly rewardList: List<{ readonly name: string; readonly num: number }>;
	readonly linkGenerals: List<{ readonly ident: number }>;
}

/**
 * An `AreaMap` has these members and more, so it can be passed where this type is asked for. The
 * reverse fails, because `ident` and `type` are missing here.
 */
export interface RedLandAreaMapTable {
	readonly background: string;
	readonly Object: Rows<Spot>;
}

export interface WorldBossAchieveRewardRow {
	readonly Reward?: List<Reward>;
	readonly ident: number;
	readonly value: number;
}

export interface DispatchTaskRow {
	readonly ident: number;
	readonly name: string;
}

export interface EliteForceDispatchRow {
	readonly ident: number;
	readonly Reward: List<{ readonly num: number; readonly rate: number }>;
}

/**
 * The base for two tables that add their own conditions: `RedLandOccupyReward` a `score`,
 * `RedLandBattleRewards` a range from `rankMin` to `rankMax`. Code that wants nothing but the
 * goods can accept this type and serve both.
 */
export interface SeasonRewardRow {
	readonly ident: number;
	readonly name: string;
	readonly Reward: List<Reward>;
}

export interface RLRes1Row {
	readonly ident: number;
	readonly type: number;
	readonly x: number;
	readonly y: number;
	readonly icon: string;
}

export interface TowerCfgRow {
	readonly ident: number;
	readonly icon: string;
	readonly Reward: List<Cost>;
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
	}>;
}

export interface WorldBossRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
}

export interface CheatingBoatLevelRow {
	readonly ident: number;
	readonly arrow: number;
	readonly exp: number;
}

export interface ConfigTable {
	readonly campaign: Rows<{ readonly name: string }>;
}

export interface BattleFlagComposeRow {
	readonly ident: number;
	readonly name: string;
	readonly cost: number;
	readonly Flag: List<{ readonly value: number }>;
}

export interface InheritActivationTable {
	readonly Generals: Rows<{
		readonly ident: number;
		readonly type: number;
		readonly name: string;
		readonly ActivationPos: List<{
			readonly pos: number;
			readonly name: string;
			readonly level: number;
		}>;
	}>;
	readonly Counsellors: Rows<{
		readonly ident: number;
		readonly type: number;
		readonly name: string;
		readonly ActivationPos: List<{
			readonly pos: number;
			readonly name: string;
			readonly level: number;
		}>;
	}>;
}

export interface DropListTable {
	/**
	 * Filed by what drops, not by where: the entry leads from an item to its places. To learn what
	 * one place drops, all entries have to be searched, and those under `Skill` separately.
	 */
	readonly Item: Rows<{
		readonly Drop: List<{
			readonly campaignType: string;
			readonly mapId: number;
			readonly objId: number;
			readonly valueId: number;
		}>;
	}>;
	readonly Skill: Rows<{
		readonly Drop: List<{
			readonly campaignType: string;
			readonly mapId: number;
			readonly objId: number;
			readonly valueId: number;
		}>;
	}>;
}

export interface TextTable {
	/**
	 * Texts by name, with numbered marks for the parts to fill in: "{0}，请登录" with "关羽" gives
	 * "关羽，请登录". A name without a text gives "#", and some callers count on that when they walk
	 * "rule.1", "rule.2" until one is missing.
	 */
	readonly Key: Rows<{ readonly text: string; readonly color?: Color }>;
	readonly Id: Rows<{ readonly text: string }>;
}

/**
 * Holds for the two skill tables, `Skill` and `HegemonySkill`, so the same id can stand for a row
 * in each. Which table counts must be settled before the lookup; the row itself doesn't tell.
 */
export interface SkillRow {
	readonly ident: number;
	readonly name: string;
	readonly tooltip: string;
	readonly type: number;
	readonly icon?: string;
	readonly target?: number;
	readonly launchSound?: string;
	readonly effectSound?: string;
	readonly launchIcon?: string;
	readonly shotIcon?: string;
	readonly effectIcon?: string;
	readonly effectBuffIcon?: string;
	readonly onBuffIcon?: string;
	readonly onDebuffIcon?: string;
	readonly onOtherBuffIcon?: string;
	readonly moraleIcon?: string;
	readonly demoraleIcon?: string;
	/**
	 * Optional as a whole, as is `Buff`. A skill may have one, both or neither, so walk them with
	 * `Object.values(row.Effect ?? {})` and don't take a missing one for a missing skill.
	 */
	readonly Effect?: Rows<{
		readonly kind?: number;
		readonly side?: number;
		readonly value: number;
		readonly effectValue?: number;
		readonly damageType: number;
	}>;
	readonly Buff?: Rows<{
		readonly buffType: number;
		readonly effectValue: number;
		readonly round?: number;
		readonly rate?: number;
		readonly target?: number;
	}>;
}

export interface GeneralRow {
	readonly ident: number;
	readonly name: string;
	readonly nameSpell: string;
	readonly icon: string;
	readonly type: number;
	readonly qualityType: number;
	readonly camp: number;
	readonly familyKey: number;
	readonly nextId: number;
	readonly pointType: number;
	readonly occupationType: number;
	readonly identification: number;
	readonly skillId: number;
	readonly cost: number;
	readonly arenaPoint: number;
	readonly soldierNum: number;
	readonly strength: number;
	readonly strengthIncrease: number;
	readonly leader: number;
	readonly leaderIncrease: number;
	readonly intellect: number;
	readonly intellectIncrease: number;
	/**
	 * This and the following amounts are optional. A missing one is undefined and not 0, and it
	 * would turn a sum into NaN; use `?? 0` when adding them up.
	 */
	readonly bun?: number;
	readonly meat?: number;
	readonly wine?: number;
	readonly pearl?: number;
	readonly jade?: number;
	readonly censer?: number;
	readonly amber?: number;
	readonly sapphire?: number;
	readonly langyaJade?: number;
	readonly snowLotus?: number;
	readonly ganoderma?: number;
	readonly polygonumMultiflorum?: number;
	readonly blueLotus?: number;
	readonly flatPeach?: number;
	readonly ginsengFruit?: number;
}

export interface SupremacyRow {
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	readonly value2: number;
	/**
	 * `locks` looks at the first entry and at no further one. With `[{ Function: [{ type: 7 }] }]`
	 * the stage holds feature 7 back. A stage without this member, or with an empty list, locks
	 * nothing, and if several stages lock a feature, `getTaskByFuntion` gives the one with the
	 * lowest id.
	 */
	readonly Functions?: List<{
		readonly Function: List<{ readonly type: number }>;
	}>;
	readonly FirstRewards?: List<{ readonly Reward: List<Reward> }>;
	readonly GlobalRewards: List<{
		readonly conditionType: number;
		readonly conditionDesc: string;
		readonly Reward: List<Reward>;
	}>;
}

export interface H5CfgRow {
	readonly ident: number;
	readonly x: number;
	readonly y: number;
	readonly name_x: number;
	readonly name_y: number;
	readonly shadow_x: number;
	readonly shadow_y: number;
	readonly zIndex: number;
}

export interface PurpleAchievementRow {
	readonly ident: number;
	readonly skillId: number;
	readonly name: string;
	readonly desc: string;
}

export interface PurpleChildrenSkillRow {
	readonly ident: number;
	readonly countryId: number;
	readonly skillId: number;
	readonly seriesId: number;
	readonly random: number;
}

export interface NobilityRewardRow {
	readonly ident: number;
	readonly Reward: List<Reward>;
}

export interface VipGiftRow {
	readonly ident: number;
	readonly Reward: List<Reward>;
}

export interface HolyBattleTaskRow {
	readonly ident: number;
	readonly desc: string;
	readonly num: number;
	readonly Reward: List<Reward>;
}

export interface HolyBattleEnemyRow {
	readonly ident: number;
	readonly name: string;
	readonly headIcon: string;
	readonly Reward: List<Reward>;
}

export interface HolyBattleMapRow {
	readonly ident: number;
	readonly name?: string;
}

export interface MilitaryBookRow {
	readonly ident: number;
	readonly bookId: number;
	readonly name: string;
	readonly icon: string;
	readonly skillId: number;
	readonly tooltip: string;
	readonly fragment: number;
	readonly exp: number;
	/**
	 * The attribute's number is called `type` here and `effectType` in `EffectValue`. The two
	 * shapes don't fit each other, so map the entries before using them with code for effects.
	 */
	readonly Attr: List<{ readonly type: number; readonly value: number }>;
}

export interface AppointNewTable {
	/**
	 * A lookup gives the number itself. A key that isn't there gives undefined, which must be kept
	 * apart from a stored 0, for example with `?? 0` only where both mean the same to the caller.
	 */
	readonly FreeNum: Rows<number>;
	/**
	 * Counted by place from 0 on, unlike `FreeNum`, which goes by id. The first price is
	 * `GoldTenCost[0]`, and behind the last one the lookup gives undefined, not the last price
	 * again.
	 */
	readonly GoldTenCost: Steps<number>;
}

export interface EliteForcePosRow {
	readonly ident: number;
	readonly type: number;
	readonly name: string;
	readonly ActivationPos: List<{
		readonly soldierId: number;
		readonly pos: number;
		readonly name: string;
		readonly level: number;
	}>;
}

export interface RedLandCityBuffRow {
	readonly ident: number;
	readonly score: number;
	readonly name: string;
	readonly desc: string;
	readonly value: number;
}

export interface H5GuideRewardRow {
	readonly ident: string;
	readonly Reward: List<Reward>;
}

export interface SoulSealRow {
	/**
	 * `SoulSealJson` builds its map from this field, while `getItemById` goes by the key of the
	 * row. Both ways find the same seal only as long as the two numbers agree, and a repeated
	 * `ident` would leave just the later row in the map.
	 */
	readonly ident: number;
	readonly name: string;
	readonly desc: string;
	/**
	 * `getSoulSealByGeneralId` compares this with the family key that it is given, and takes the
	 * first seal that fits. It goes through all seals in the order of their ids.
	 */
	readonly generalId: number;
	readonly uiMovie: string;
	readonly icon: string;
	readonly attackType: number;
	readonly attr1: number;
	readonly attr2: number;
	readonly attr3: number;
	readonly picName: string;
	readonly brokenMaterial: string;
	readonly Rank: Rows<{
		readonly ident: number;
		readonly unlockCost: number;
		readonly movie: string;
		readonly Level: Rows<{
			readonly ident: number;
			readonly cost: number;
			/**
			 * `SoulSealJson` uses this number twice: in the soul skills, to learn which soldiers
			 * it serves, and in the skills, to get its name. A number that is missing in one of
			 * those tables still works for the other.
			 */
			readonly skillId: number;
			readonly skillIcon: string;
			readonly skillPos: number;
		}>;
	}>;
}

export interface SoulSealStructRow {
	readonly ident: number;
	/**
	 * Paid for reaching the rank of this row, not for leaving it. `getBreakCostByRank(2)` gives
	 * row 3, so these are the costs of the step from 2 to 3, and for rank 0 it gives row 1. Where
	 * the next rank has no row, the caller gets undefined.
	 */
	readonly unlockCost: number;
	readonly unlockCost2: number;
	readonly Level: Rows<{ readonly ident: number; readonly cost: number }>;
}

export interface SoulSkillRow {
	readonly ident: number;
	/**
	 * `canSoldierUse` asks whether a soldier's type is among these. For types 1 and 3 it says yes
	 * to 3 and no to 2. An empty list, or a skill without a row, says no to everyone.
	 */
	readonly Soldier: List<{ readonly type: number }>;
}

export interface BackActivityTable {
	/**
	 * A list, while `Task` below holds rows by id. The entry for a day is searched by `days` or
	 * `ident`; `Day[1]` would be the second entry, whatever its number.
	 */
	readonly Day: List<{
		readonly ident: number;
		readonly days: number;
		readonly Reward: List<{
			readonly costType: number;
			readonly value: number;
			readonly rate: number;
			readonly num: number;
		}>;
	}>;
	readonly Task: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly total: number;
		readonly getSuc: number;
		readonly Reward: List<{
			readonly costType: number;
			readonly value: number;
			readonly rate: number;
			readonly num: number;
		}>;
	}>;
}

/**
 * How many were bought is no part of the row; the reader keeps that, as the test shows with
 * `buyNum`. The count outlives the loading of a map but is tied to the reader, and new tables
 * bring a new one.
 */
export interface TimeLimitShopRow {
	readonly ident: number;
	readonly resourceType: number;
	readonly value: number;
	readonly num: number;
	readonly buyType: number;
	readonly buyCost: number;
	readonly openLevel: number;
	readonly count: number;
	readonly discount: number;
}

/** A campaign's map, elite maps included. */
export interface CampaignMap {
	/**
	 * A number, but a text in `TowerMap`. Convert one of them before the maps of both kinds are
	 * kept under a common key.
	 */
	readonly ident: number;
	readonly type: string;
	readonly background: string;
	/** 1: the camps lie in water, and ships beside them. */
	readonly ships?: number;
	readonly pkTroops: number;
	readonly pkGeneralIDs: number;
	/**
	 * If another map doesn't come, the shared `instanceMap` keeps the objects of the last one. An
	 * id that is found there proves nothing about the map just asked for; the undefined from
	 * `checkInstanceMap` does.
	 */
	readonly Object: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly type: number;
		readonly x: number;
		readonly y: number;
		readonly premiseObjectId: number;
		/**
		 * A text here and a number in `TowerMap`. The keys of `Troop` are texts in JavaScript
		 * either way, but a text that held more than one id would have to be split before the
		 * lookup.
		 */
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
		/**
		 * Optional for campaigns and required on the tower's floors. `Army` is required in both,
		 * so code for both kinds can rely on that one and needs a check for this one.
		 */
		readonly armys?: string;
		readonly Army: List<{
			/**
			 * The entry brings its own number, so the position in the list mustn't be taken for
			 * it; filtering or sorting the list changes the positions but not this.
			 */
			readonly index: number;
			readonly generalId: number;
			readonly soldierId: number;
		}>;
	}>;
}

/** A floor of the trial tower. */
export interface TowerMap {
	readonly ident: string;
	readonly type: string;
	readonly background: string;
	readonly Object: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly dieIconId: number;
		readonly troops: number;
		readonly soul: number;
		readonly baseMerit: number;
		readonly crystal: number;
		readonly premiseObjectId: number;
		readonly x: number;
		readonly y: number;
		readonly icon: string;
	}>;
	readonly Troop: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly level: number;
		readonly battleBg: string;
		readonly formationId: number;
		readonly armys: string;
		/**
		 * Has the three fields of a campaign's army and four more. Code written for the campaign's
		 * entries can read these as well, but not the other way round.
		 */
		readonly Army: List<{
			readonly index: number;
			readonly generalId: number;
			readonly soldierId: number;
			readonly level: number;
			readonly soldierNum: number;
			readonly skillLevel: number;
			readonly recruitType: number;
		}>;
	}>;
}

/** Texts and heroes for the screens before log-in. */
export interface PreLoadedTable {
	/**
	 * `Key` and `Id` are laid out as in `TextTable`, which lets the same text reader answer before
	 * log-in. The test reads "login.name" from here first and gets the new text once `Text` has
	 * come.
	 */
	readonly Key: Rows<{ readonly text: string }>;
	readonly Id: Rows<{ readonly text: string }>;
	/**
	 * A short form of the generals with three fields. Code that may run before log-in can rely on
	 * no more than these; a `GeneralRow` passes for such an entry, but not the reverse.
	 */
	readonly General: Rows<{
		readonly ident: number;
		readonly name: string;
		readonly icon: string;
	}>;
}

/** Every table by its path below the edition's folder. */
export interface Tables {
	/** The only one that is there before log-in, in a file of its own. */
	readonly PreLoaded: PreLoadedTable;
	/**
	 * The outer key names the file and the inner one the member that holds its rows, and the two
	 * may differ, as here. A `TableReader` gets the inner name as its `topKey`; a wrong one
	 * doesn't fail but gives a table without rows.
	 */
	readonly CampaignCfg: { readonly Campaign: Rows<CampaignCfgRow> };
	readonly Items: { readonly Items: Rows<ItemsRow> };
	readonly MapCfg: MapCfgTable;
	readonly Types: TypesTable;
	readonly Famous: { readonly Famous: Rows<FamousRow> };
	readonly GeneralTalk: { readonly GeneralTalk: Rows<GeneralTalkRow> };
	readonly ShopItem: { readonly ShopItem: Rows<ShopItemRow> };
	readonly AttStone: { readonly AttStone: Rows<AttStoneRow> };
	readonly Etcheds: { readonly Etched: Rows<EtchedsRow> };
	/**
	 * The fields of an `UnreadRow` are `unknown`, so the rows can be counted or looked up but not
	 * used. To read one, give the table a row type of its own first, which also tells the loader
	 * what to convert.
	 */
	readonly NationPosSalLevel: { readonly NationPosSalLevel: Rows<UnreadRow> };
	readonly ExclusiveWeapon: {
		readonly ExclusiveWeapon: Rows<ExclusiveWeaponRow>;
	};
	readonly Material: { readonly Material: Rows<MaterialRow> };
	readonly GeneralSuper: { readonly GeneralSuper: Rows<GeneralSuperRow> };
	readonly Tech: { readonly Tech: Rows<TechRow> };
	readonly SkillCard: { readonly SkillCard: Rows<SkillCardRow> };
	readonly MainCityDialogConfig: MainCityDialogConfigTable;
	readonly CastleMapH5: { readonly CastleMapH5: Rows<CastleMapH5Row> };
	readonly Jug: { readonly Jug: Rows<JugRow> };
	readonly Liveness: LivenessTable;
	readonly LegionCfg: { readonly LegionCfg: Rows<UnreadRow> };
	readonly BattleFlagUpgrade: {
		readonly BattleFlagUpgrade: Rows<BattleFlagUpgradeRow>;
	};
	readonly Intensify: { readonly Intensify: Rows<IntensifyRow> };
	/**
	 * A list and not rows by id, as `WomenTalk` and `ItemComposite` have it too. `getItemById`
	 * would take the id for a place in the array and hand out an unrelated entry.
	 */
	readonly ItemCast: { readonly Cast: List<ItemCastRow> };
	readonly GeneralLinkData: {
		readonly GeneralLinkData: Rows<GeneralLinkDataRow>;
	};
	readonly ReinforcedSoldier: {
		readonly ReinforcedSoldier: Rows<ReinforcedSoldierRow>;
	};
	readonly Affairs: { readonly Affairs: Rows<UnreadRow> };
	readonly GeneralLinkCfg: { readonly GeneralLinkCfg: Rows<GeneralLinkCfgRow> };
	readonly SkillUpgrade: { readonly SkillUpgrade: Rows<SkillUpgradeRow> };
	readonly Soldier: { readonly Soldier: Rows<SoldierRow> };
	readonly SkillUpgradeCost: {
		readonly SkillUpgradeCost: Rows<SkillUpgradeCostRow>;
	};
	readonly OnlineReward: OnlineRewardTable;
	readonly EliteCard: { readonly EliteCard: Rows<EliteCardRow> };
	readonly EtchedUpgradeCost: {
		readonly EtchedUpgradeCost: Rows<EtchedUpgradeCostRow>;
	};
	readonly GeneralCardCfg: { readonly GeneralCardCfg: Rows<GeneralCardCfgRow> };
	readonly NPCDialog: { readonly Dialog: Rows<NPCDialogRow> };
	readonly EliteCfg: { readonly EliteCfg: Rows<EliteCfgRow> };
	readonly CityDevelop: { readonly CityDevelop: Rows<CityDevelopRow> };
	readonly Exchange: ExchangeTable;
	readonly MajestyHead: { readonly Head: Rows<MajestyHeadRow> };
	readonly ArenaShopItem: { readonly ArenaShopItem: Rows<UnreadRow> };
	readonly CityFightExchange: { readonly CityFightExchange: Rows<UnreadRow> };
	readonly ExclusiveWeaponDrawing: {
		readonly ExclusiveWeaponDrawing: Rows<ExclusiveWeaponDrawingRow>;
	};
	readonly NationPosCfg: { readonly Position: Rows<NationPosCfgRow> };
	readonly Patrol: PatrolTable;
	/**
	 * Kept and asked for by the part behind the last slash, "DQ1" here. `loadTables` cuts the
	 * folder off, so two files of one name in different folders would replace each other, and the
	 * later one would stay.
	 */
	readonly "Area/DQ1": AreaMap;
	readonly "Area/DQ2": AreaMap;
	readonly "Area/DQ3": AreaMap;
	readonly "Area/DQ4": AreaMap;
	readonly "Area/DQ5": AreaMap;
	readonly WorldMap: { readonly Object: Rows<WorldMapRow> };
	readonly CityFeature: { readonly CityFeature: Rows<CityFeatureRow> };
	readonly VipCfg: { readonly VipCfg: Rows<VipCfgRow> };
	readonly VipShopGift: { readonly VipShopGift: Rows<VipShopGiftRow> };
	readonly ArmiesLevel: { readonly ArmiesLevel: Rows<ArmiesLevelRow> };
	readonly SeniorArmiesLevel: {
		readonly SeniorArmiesLevel: Rows<SeniorArmiesLevelRow>;
	};
	readonly Formation: { readonly Formation: Rows<FormationRow> };
	readonly LevelLimit: { readonly LevelLimit: Rows<LevelLimitRow> };
	/**
	 * Not to be mixed up with the member `Task` of `Supremacy`: that one holds the stages of the
	 * server, under a file name of its own.
	 */
	readonly Task: { readonly Task: Rows<UnreadRow> };
	readonly TaskText: { readonly TaskText: Rows<UnreadRow> };
	readonly LevyEventCfg: { readonly LevyEventCfg: Rows<UnreadRow> };
	readonly PrestigeCfg: { readonly PrestigeCfg: Rows<PrestigeCfgRow> };
	readonly Women: { readonly Woman: Rows<WomenRow> };
	readonly BuiltIn: { readonly BuiltIn: Rows<BuiltInRow> };
	readonly WomanLevel: { readonly WomanLevel: Rows<WomanLevelRow> };
	readonly WomenTalk: { readonly Talk: List<WomenTalkRow> };
	readonly WomenSpeakText: { readonly WomenSpeakText: Rows<WomenSpeakTextRow> };
	readonly Souls: { readonly Souls: Rows<SoulsRow> };
	readonly ProductCfg: { readonly ProductCfg: Rows<UnreadRow> };
	readonly PointGeneralLvUp: {
		readonly PointGeneralLvUp: Rows<PointGeneralLvUpRow>;
	};
	readonly AncientCity: AncientCityTable;
	readonly AncientTrade: { readonly Item: Rows<AncientTradeRow> };
	readonly VipFunc: { readonly VipFunc: Rows<VipFuncRow> };
	readonly ExclusiveWeaponStruct: {
		readonly Rank: Rows<ExclusiveWeaponStructRow>;
	};
	readonly Coexist: { readonly Coexist: Rows<CoexistRow> };
	readonly WifeEffect: { readonly WifeEffect: Rows<WifeEffectRow> };
	readonly Horses: { readonly Horses: Rows<HorsesRow> };
	readonly HorseTraining: HorseTrainingTable;
	readonly HorseBlood: { readonly HorseBlood: Rows<HorseBloodRow> };
	/**
	 * Shares its type with `SoulSealAttrs`, and `StepEffects` is written against that type. A
	 * change to `StepEffectsTable` for the one therefore reaches the other.
	 */
	readonly ExclusiveWeaponAttrs: StepEffectsTable;
	readonly NobilityData: { readonly NobilityData: Rows<NobilityDataRow> };
	readonly CityFacade: { readonly CityFacade: Rows<CityFacadeRow> };
	readonly AreaRes: { readonly Object: Rows<AreaResRow> };
	readonly ResCfg: { readonly ResCfg: Rows<UnreadRow> };
	readonly MajestySkill: MajestySkillTable;
	readonly Medal: { readonly Medal: Rows<MedalRow> };
	readonly SeniorMedal: { readonly SeniorMedal: Rows<SeniorMedalRow> };
	readonly JunYinEXP: { readonly JunYinEXP: Rows<JunYinEXPRow> };
	readonly ExPower: { readonly ExPower: Rows<UnreadRow> };
	readonly Awake: { readonly Awake: Rows<AwakeRow> };
	readonly EventHit: { readonly EventHit: Rows<EventHitRow> };
	readonly ChildAwakeSkill: { readonly Skill: Rows<ChildAwakeSkillRow> };
	readonly SpeicalEvt: { readonly SpeicalEvt: Rows<SpeicalEvtRow> };
	readonly RedChildrenCity: {
		readonly RedChildrenCity: Rows<RedChildrenCityRow>;
	};
	readonly RequirementType: {
		readonly RequirementType: Rows<RequirementTypeRow>;
	};
	readonly RequirementIncident: {
		readonly RequirementIncident: Rows<RequirementIncidentRow>;
	};
	readonly DigForTreasure: { readonly DigForTreasure: Rows<DigForTreasureRow> };
	readonly Hobby: { readonly Hobby: Rows<HobbyRow> };
	readonly ChildTrainSeries: { readonly Type: Rows<ChildTrainSeriesRow> };
	readonly ChildSkill: { readonly ChildSkill: Rows<ChildSkillRow> };
	readonly RedChildrenSkill: { readonly RedChildrenSkill: Rows<ChildSkillRow> };
	readonly AncientGoldTrade: { readonly Item: Rows<AncientTradeRow> };
	readonly ItemComposite: { readonly Composite: List<ItemCompositeRow> };
	readonly Token: { readonly Token: Rows<TokenRow> };
	readonly TxCfg: { readonly TxCfg: Rows<TxCfgRow> };
	readonly NewGuide: { readonly NewGuide: Rows<NewGuideRow> };
	readonly DefaultSettings: {
		readonly DefaultSettings: Rows<DefaultSettingsRow>;
	};
	readonly Hunting: { readonly Hunting: Rows<HuntingRow> };
	readonly EliteForceLvUp: { readonly EliteForceLvUp: Rows<EliteForceLvUpRow> };
	readonly EliteForceSkill: {
		readonly EliteForceSkill: Rows<EliteForceSkillRow>;
	};
	readonly BattleSoldier: { readonly BattleSoldier: Rows<UnreadRow> };
	readonly LegionGift: { readonly LegionGift: Rows<LegionGiftRow> };
	readonly SevenLogin: { readonly SevenLogin: Rows<UnreadRow> };
	readonly SevenRegister: { readonly SevenRegister: Rows<UnreadRow> };
	readonly SevenDayRegister: { readonly SevenDayRegister: Rows<UnreadRow> };
	readonly SeaTradeGoods: { readonly SeaTradeGoods: Rows<SeaTradeGoodsRow> };
	readonly EliteForce: { readonly EliteForce: Rows<EliteForceRow> };
	readonly KingTower: KingTowerTable;
	readonly QxIntegralReward: { readonly Rewards: Rows<QxIntegralRewardRow> };
	readonly QxRankReward: { readonly QxRankReward: Rows<QxRankRewardRow> };
	readonly QxMatchReward: { readonly QxMatchReward: Rows<QxMatchRewardRow> };
	readonly Enchant: { readonly Enchant: Rows<EnchantRow> };
	readonly RaidCfg: { readonly RaidCfg: Rows<RaidCfgRow> };
	readonly PassPortData: PassPortDataTable;
	/**
	 * Unlike the campaign's maps, these two belong to the packed tables. They are kept as
	 * "shanyueshili" and "shanyue2", without the folder, whereas a map from `loadMap` is kept
	 * under its whole path.
	 */
	readonly "raid/shanyueshili": RaidMap;
	readonly "raid/shanyue2": RaidMap;
	readonly RedLandMap: RedLandMapTable;
	readonly GeneralSkin: { readonly GeneralSkin: Rows<GeneralSkinRow> };
	readonly RedLandAreaMap: RedLandAreaMapTable;
	readonly WorldBossAchieveReward: {
		readonly WorldBossAchieveReward: Rows<WorldBossAchieveRewardRow>;
	};
	readonly DispatchTask: { readonly DispatchTask: Rows<DispatchTaskRow> };
	readonly EliteForceDispatch: {
		readonly EliteForceDispatch: Rows<EliteForceDispatchRow>;
	};
	readonly "redlandres/RLRes1": { readonly Object: Rows<RLRes1Row> };
	readonly "redlandres/RLRes2": { readonly Object: Rows<RLRes1Row> };
	readonly TowerCfg: { readonly Layer: Rows<TowerCfgRow> };
	readonly TaskSection: { readonly TaskSection: Rows<TaskSectionRow> };
	readonly WorldBoss: { readonly WorldBoss: Rows<WorldBossRow> };
	readonly CheatingBoatLevel: {
		readonly CheatingBoatLevel: Rows<CheatingBoatLevelRow>;
	};
	readonly config: ConfigTable;
	readonly BattleFlagCompose: {
		readonly BattleFlagCompose: Rows<BattleFlagComposeRow>;
	};
	readonly InheritActivation: InheritActivationTable;
	readonly DropList: DropListTable;
	readonly Text: TextTable;
	readonly Skill: { readonly Skill: Rows<SkillRow> };
	readonly General: { readonly General: Rows<GeneralRow> };
	/**
	 * The stages lie under `Task`, in the order of their ids. That order matters:
	 * `getTaskByFuntion` gives the first stage that locks a feature.
	 */
	readonly Supremacy: { readonly Task: Rows<SupremacyRow> };
	readonly H5Cfg: { readonly H5Cfg: Rows<H5CfgRow> };
	readonly RedLandOccupyReward: {
		/** By the type of the city. */
		readonly RedLandOccupyReward: Rows<
			SeasonRewardRow & { readonly score: number }
		>;
	};
	readonly PurpleDigForTreasure: {
		readonly PurpleDigForTreasure: Rows<DigForTreasureRow>;
	};
	readonly PurpleAchievement: {
		readonly PurpleAchievement: Rows<PurpleAchievementRow>;
	};
	readonly PurpleChildrenSkill: {
		readonly PurpleChildrenSkill: Rows<PurpleChildrenSkillRow>;
	};
	readonly NobilityReward: { readonly NobilityReward: Rows<NobilityRewardRow> };
	readonly RedLandBattleRewards: {
		readonly RedLandBattleRewards: Rows<
			SeasonRewardRow & { readonly rankMin: number; readonly rankMax: number }
		>;
	};
	readonly VipGift: { readonly VipGift: Rows<VipGiftRow> };
	readonly HolyBattleMap: { readonly HolyBattleMap: Rows<HolyBattleMapRow> };
	readonly HolyBattleTask: { readonly HolyBattleTask: Rows<HolyBattleTaskRow> };
	readonly HolyBattleEnemy: {
		readonly HolyBattleEnemy: Rows<HolyBattleEnemyRow>;
	};
	readonly MilitaryBook: { readonly MilitaryBook: Rows<MilitaryBookRow> };
	readonly WorldBossReward: { readonly WorldBossReward: Rows<UnreadRow> };
	readonly LevelFunction: { readonly LevelFunction: Rows<UnreadRow> };
	/**
	 * Holds the second set of skills in the shape of the table `Skill`, member name included. A
	 * reader can be pointed at either file without other changes, and the store makes a separate
	 * reader for each path.
	 */
	readonly HegemonySkill: { readonly Skill: Rows<SkillRow> };
	readonly HegemonySkillUpgrade: {
		readonly SkillUpgrade: Rows<SkillUpgradeRow>;
	};
	readonly AppointNew: AppointNewTable;
	readonly EliteForcePos: { readonly Soldier: Rows<EliteForcePosRow> };
	readonly RedLandCityBuff: {
		readonly RedLandCityBuff: Rows<RedLandCityBuffRow>;
	};
	readonly H5GuideReward: { readonly H5GuideReward: Rows<H5GuideRewardRow> };
	/**
	 * The member is called `Seal`, not `SoulSeal`. Its readers need the rank table
	 * `SoulSealStruct` and the effects in `SoulSealAttrs` as companions; the three have to agree
	 * on their ranks.
	 */
	readonly SoulSeal: { readonly Seal: Rows<SoulSealRow> };
	readonly SoulSealStruct: { readonly Rank: Rows<SoulSealStructRow> };
	readonly SoulSealAttrs: StepEffectsTable;
	readonly SoulSkill: { readonly SoulSkill: Rows<SoulSkillRow> };
	readonly BackActivity: BackActivityTable;
	readonly TimeLimitShop: { readonly Item: Rows<TimeLimitShopRow> };
}

/** What each file holds. Those of a folder are alike. */
export interface TableFiles extends Tables {
	/**
	 * A key that ends in a slash stands for the files of that folder, such as "instance/zhuojun".
	 * They aren't in `Tables`, so `getByName` offers no type for them and gives their content as
	 * `unknown`, under the whole path with the edition's folder in front.
	 */
	readonly "instance/": CampaignMap;
	readonly "elite/": CampaignMap;
	/**
	 * A floor such as "tower/lv_3" is a file of its own, fetched by `loadFile` and converted by
	 * the shape named here. `loadFile` returns it without keeping it, so a caller who needs the
	 * floor again has to hold on to it.
	 */
	readonly "tower/": TowerMap;
}
