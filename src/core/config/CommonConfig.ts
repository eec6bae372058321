/*
 * Holds values that are worked out once, when the module loads, and has no methods. Nearly all are
 * read-only; `IS_EYE` and `BATTLE_SPEED` can be written from anywhere and are shared by the whole
 * program until it ends. The lists are read-only for the type checker alone and are not frozen at
 * run time. A few values are taken from elsewhere: the item types from their enum, the tap time
 * from the engine, and the remote folder from the settings and `GAME_VERSION`, which therefore has
 * to stand above it.
 */
import { settings } from "#config/settings";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { DOUBLE_TAP } from "#engine/wishes";

/** Fixed values of the game: sizes, marker ids, opening levels, prices, caps. */
export class CommonConfig {
	// Screen, input and delayed rows (ms)

	static readonly DESIGN_WIDTH = 1334;
	/**
	 * Together with `DESIGN_WIDTH` this gives the screen of 1334 by 750 that layouts are measured
	 * in.
	 */
	static readonly DESIGN_HEIGHT = 750;
	static readonly MENU_TASK_LABEL_NUM = 20;

	// Units

	static readonly BAI_NUM = 100;
	/**
	 * The same number as `BAI_NUM` but a field of its own, so changing one leaves the other as it
	 * was.
	 */
	static readonly PERCENT_COUNT = 100;
	static readonly WAN_NUM = 10000;
	/**
	 * The square of `WAN_NUM`: 10000 times 10000.
	 */
	static readonly YI_NUM = 100000000;
	/**
	 * Counted in seconds: 24 times `HOUR`, which is 60 times `MINUTE`. Times in milliseconds must
	 * be divided by 1000 before they are compared with these.
	 */
	static readonly DAY = 86400;
	static readonly HOUR = 3600;
	static readonly MINUTE = 60;

	// Marker values and fixed ids

	/** Largest 32-bit value; in message fields it stands for none. */
	static readonly GENERAL_MAX_VALUE_ID = 4294967295;
	/** Level of a feature that never opens. */
	static readonly CLOSE_LEVEL = 999;
	static readonly INIT_LEVEL = 10;
	static readonly SPECIAL_GENERAL = 99999;
	static readonly SPECIAL_DIALOG_NPC = 9998;
	static readonly SPECIAL_DIALOG_NPC_GM = 9999;
	static readonly COMMON_SKILL_BOOK_ID = 17;
	static readonly TONG_QUE_ID_BASE = 98;
	static readonly NAVY_TECH_ID = 40;
	static readonly UNDERLINGS_PANEL = 70;

	// Version, resources, switches that change while the game runs

	static readonly GAME_VERSION = "master";
	static readonly HOT_UPDATE_CACHE_KEY = "VerE5HotUpdateSearchPaths";
	/** Whether the HUD shows. */
	static IS_EYE: boolean = true;
	/** The replay speed last chosen. */
	static BATTLE_SPEED: number = 1;
	static readonly FCM_TIME = 0;

	// Role levels at which features open

	static readonly TECH_OPEN_LEVEL = 9;
	/**
	 * From here on the list is sorted by level, from 40 up to 280, apart from the one VIP level.
	 * Keeping that order shows at a glance what opens next.
	 */
	static readonly SMASH_OPEN_LEVEL = 40;
	static readonly OFFICE_OPEN_LEVEL = 50;
	static readonly ARENA_OPEN_LEVEL = 60;
	/**
	 * Features that share a level have separate fields, so one can be moved without the other.
	 */
	static readonly CHALLENGE_OPEN_LEVEL = 60;
	static readonly SOLDIER_LIMIT_LEVEL = 80;
	static readonly STABLE_LIMIT = 80;
	static readonly TAVERN_SHOW_LV = 100;
	static readonly ONE_KEY_UPGRADE_TECH_LEVEL = 100;
	/**
	 * A VIP level among role levels. It belongs with the player's VIP level, which ends at
	 * `MAX_VIP_LEVEL`, and not with the 100 above.
	 */
	static readonly ONE_KEY_UPGRADE_TECH_VIP_LEVEL = 4;
	static readonly KAOSHANG_OPEN_LEVEL = 110;
	static readonly ASSISTANT_SHOW_LV = 130;
	static readonly EXPLORE_SECRETS_OPEN_LEVEL = 130;
	static readonly KING_CHALLENGE_OPEN_LEVEL = 130;
	static readonly CHANGE_NAME_OPEN_LEVEL = 150;
	static readonly FRIEND_OPEN_LEVEL = 160;
	static readonly CONFIDANT_LIMIT = 160;
	static readonly ELITE_INSTANCE_OPEN_LEVEL = 170;
	static readonly ACTIVITY_COPY_OPEN_LEVEL = 170;
	static readonly QUN_XIONG_OPEN_LEVEL = 200;
	static readonly PROTECT_OPEN_LEVEL = 201;
	static readonly GENERAL_SOUL_OPEN_LEVEL = 210;
	static readonly TIGER_PRISON_PASS_OPEN_LEVEL = 220;
	static readonly BATTLE_FLAG_OPEN_LEVEL = 220;
	static readonly PURPLE_CHILD_OPEN_LV = 230;
	static readonly REFINE_EQUIPMENT_OPEN_LEVEL = 240;
	static readonly FINAL_APPOINT_LIMIT_LEVEL = 240;
	static readonly MILITARY_BOOK_OPEN_LEVEL = 280;
	static readonly HOLY_BATTLE_OPEN_LEVEL = 280;

	// Prices in silver or gold

	static readonly SILVER_APPOINT_COST = 1000;
	/**
	 * Ten at once cost less than ten single ones: 9500 instead of 10 times 1000.
	 */
	static readonly SILVER_APPOINT_TEN_COST = 9500;
	static readonly GOLD_APPOINT_COST = 60;
	static readonly FINAL_APPOINT_COST = 200;
	/**
	 * Here too ten are cheaper together, at 1800 instead of 10 times 200.
	 */
	static readonly FINAL_APPOINT_TEN_COST = 1800;
	static readonly FINAL_APPOINT_FREE_NUM = 3;
	static readonly FINAL_APPOINT_MAX_NUM = 300;
	static readonly EXPLORE_SECRETS_SMALL_RATE_COST = 20;
	static readonly EXPLORE_SECRETS_BIG_RATE_COST = 100;
	static readonly CHILD_CHANGE_NAME_COST = 200;
	static readonly CHILD_AWAKE_COST = 100;
	static readonly CHILD_AWAKE_SPECIAL_COST = 50;
	static readonly CHILD_AWAKE_REFRESH_COST = 20;
	static readonly CHILD_STOP_AWAKE_COST = 10;

	// Caps of generals, items and stamps

	static readonly MAX_VIP_LEVEL = 15;
	static readonly FORMATION_MAX_GENERAL = 5;
	/**
	 * `MAX_WEAR_NUMS` repeats this 7 on its own and does not follow a change made here.
	 */
	static readonly GENERAL_MAX_EQUIP = 7;
	static readonly MAX_GENERAL_POS_COUNT = 50;
	/**
	 * Five entries against four in `DRILL_LVL_LIMIT`. The index 4 gives 6 here but `undefined`
	 * there, so the two can't be walked with one length.
	 */
	static readonly DRILL_VIP_LIMIT: readonly number[] = [0, 1, 4, 5, 6];
	static readonly DRILL_LVL_LIMIT: readonly number[] = [0, 150, 200, 250];
	/**
	 * Seven days in seconds: 7 times 86400.
	 */
	static readonly DRILL_TIME = 604800;
	/** Endings of the four pairs of effect fields of a seal. */
	static readonly SEAL_EFFECT_INDEX_ARRAY: readonly string[] = [
		"",
		"2",
		"3",
		"4",
	];
	static readonly SOUL_MULIPLE_COUNT = 5;
	static readonly STAMP_TEXT_LVL_INDEX = 79;
	static readonly STAMP_TEXT_VAL_INDEX = 82;
	static readonly STAMP_TEXT_QUALITY = 3;
	/**
	 * Names the members of the enum and not their numbers, so the list stays right if the enum is
	 * renumbered. A new item type is not part of it until it is added here.
	 */
	static readonly CAN_USED_TYPE: readonly number[] = [
		ITEM_TYPE.ITEM_BOX,
		ITEM_TYPE.ITEM_EQUIP_STONE_BOX,
		ITEM_TYPE.ITEM_LUCKY_BAG,
		ITEM_TYPE.ITEM_SOLIDER_AVATAR_BOX,
		ITEM_TYPE.ITEM_CAST_TOKEN,
		ITEM_TYPE.ITEM_PEERLESS_KEY,
		ITEM_TYPE.ITEM_CITY_SKIN_BOX,
		ITEM_TYPE.ITEM_TOKEN_BOX,
		ITEM_TYPE.ITEM_NEW_ROLE_GENERAL_BOX,
		ITEM_TYPE.ITEM_ROLE_GENERAL_BOX,
		ITEM_TYPE.ITEM_COLLECTED_GENERAL_BOX,
		ITEM_TYPE.ITEM_BOOK_BOX,
		ITEM_TYPE.ITEM_INHERIT_TOKEN,
		ITEM_TYPE.ITEM_REWARD_PACA,
		ITEM_TYPE.ITEM_ELITE_TROOPS_RESET,
	];

	// Caps and counts of other features (times in seconds)

	static readonly CONFIDANT_TOTAL_TALKS = 10;
	static readonly CONFIDANT_BASE_LV = 15;
	/** By VIP level; 99999 is without limit. */
	static readonly RUSH_LIST: readonly number[] = [
		3, 5, 7, 9, 12, 15, 20, 25, 30, 40, 99999, 99999, 99999, 99999, 99999,
		99999,
	];
	/** Level and price of each extra place. */
	static readonly HORSE_POSITION_TO_BUY: readonly (readonly number[])[] = [
		[175, 1000],
		[190, 2500],
	];
	static readonly HORSE_FORAGE_EXP = 700000;
	/**
	 * One seventieth of `HORSE_FORAGE_EXP`: 700000 divided by 70.
	 */
	static readonly HORSE_LOW_FORAGE_EXP = 10000;
	static readonly TAVERN_TALK_NUM = 6;
	static readonly TAVERN_MAX_GOD_VAL = 100;
	static readonly TAVERN_MAX_ATTR_RATE = 2;
	static readonly TAVERN_MAX_SOLIDER_RATE = 4000;
	static readonly CHILD_TRAIN_RANK1 = 120;
	static readonly CHILD_TRAIN_RANK2 = 168;
	static readonly CHILD_AWAKE_HIT_MAX = 5;
	static readonly CHILD_AWAKE_USE_MAX = 30;
	static readonly CHILD_AWAKE_MAX_PROGRESS = 600;
	static readonly CHILD_AWAKE_PER_VALUE = 12;
	static readonly CHILD_ATTR_LIMIT = 103;
	/**
	 * Not a whole number, and 3.2 has no exact binary form. A sum of small steps can miss it by a
	 * rounding error, so it suits a comparison by size better than a test for equality.
	 */
	static readonly CHILD_ATTR_INC_LIMIT = 3.2;
	static readonly ADD_SOLIDER_LIMIT = 35000;
	static readonly CHILD_MAX_ACTION_VAL = 32;
	/**
	 * Two separate runs, 54 to 59 and 561 to 563, so the ids have to be listed and can't be
	 * counted up from the first.
	 */
	static readonly CHILD_ACHIEVE_IDS: readonly number[] = [
		54, 55, 56, 57, 58, 59, 561, 562, 563,
	];
	static readonly CHILD_AFFAIRS_TYPE_DIFF = 7;
	static readonly CHILD_AFFAIRS_ADD_INDEX = 6686;
	/**
	 * In each pair the second number is a quarter more than the first: 8 and 10, 12 and 15, 16 and
	 * 20.
	 */
	static readonly CHILD_AFFAIRS_ADD_COUNT: readonly (readonly number[])[] = [
		[8, 10],
		[12, 15],
		[16, 20],
	];
	static readonly MAX_PURPLE_TRAIN_TIMES = 50;
	static readonly HUNTING_TOTAL_ARROW = 70;
	static readonly DISPATCH_GENERAL_MAX_COUNT = 4;
	static readonly SEA_TRADE_GOOD_MAX_NUM = 20;
	/**
	 * Divides `SEA_TRADE_GOOD_MAX_NUM` without a rest: four steps of 5 reach 20 exactly.
	 */
	static readonly SEA_TRADE_GOOD_ADD_STEP = 5;
	static readonly BASE_SPY_NUM = 3;
	static readonly BASE_SEEK_NUM = 1;
	static readonly MAX_MILITY = 2000;
	/**
	 * Runs from "SSS" at index 0 to "N" at index 7, so a smaller index stands nearer to "SSS". A
	 * grade put in between would move the index of those after it.
	 */
	static readonly EVALUATE_ARY: readonly string[] = [
		"SSS",
		"SS",
		"S",
		"A",
		"B",
		"C",
		"D",
		"N",
	];
	/**
	 * Twenty minutes.
	 */
	static readonly NEW_WORLD_SPY_SINGLE_TIME = 1200;
	/**
	 * One hour, twice as long as `BATTLE_ACTION_TIME`.
	 */
	static readonly BATTLE_PREPARE_TIME = 3600;
	static readonly BATTLE_ACTION_TIME = 1800;
	static readonly MAIN_CITY_WAR_TIPS = 600;
	/**
	 * Two hours, the same as 2 times `HOUR`.
	 */
	static readonly BUILD_CD_LIMIT = 7200;

	// Parts of the fight power that must have arrived before the total is told

	static readonly COMPUTE_FIGHT_EFFECT_SWORN = 0;
	static readonly COMPUTE_FIGHT_EFFECT_FRIEND = 1;
	static readonly COMPUTE_FIGHT_EFFECT_MEDAL = 2;
	static readonly COMPUTE_FIGHT_EFFECT_TECH = 3;
	static readonly COMPUTE_FIGHT_EFFECT_SOUL = 4;
	static readonly COMPUTE_FIGHT_EFFECT_OFFICER = 5;
	static readonly COMPUTE_FIGHT_EFFECT_STABLE = 6;
	static readonly COMPUTE_FIGHT_EFFECT_CITY_SKIN = 7;
	static readonly COMPUTE_FIGHT_EFFECT_BOOK = 8;

	// Agreed names that nothing uses

	static readonly REMOTE_DIR =
		`${settings.hosts.makerResources}vere5/resFile/${CommonConfig.GAME_VERSION}/resources/`;
	/**
	 * Taken from the engine, so the time between two taps is set in one place.
	 */
	static readonly DOUBLE_CLICK_TIME = DOUBLE_TAP;
	static readonly DRAG_LIMIT = 150;
	static readonly DELAY_GENERAL_COUNT = 3;
	static readonly DELAY_EQUIP_COUNT = 30;
	static readonly DELAY_LOAD_TIME = 100;
	static readonly FIRST_LOGIN = "FIRST_LOGIN";
	static readonly MEDAL_OPEN_LEVEL = 40;
	static readonly CAST_OPEN_LEVEL = 60;
	static readonly REBUILD_OPEN_LEVEL = 110;
	static readonly INPOUR_OPEN_LEVEL = 110;
	static readonly NATION_SHOW_LV = 130;
	static readonly GENERAL_NAVY_OPEN_LEVEL = 130;
	static readonly GENERAL_SWORN_OPEN_LEVEL = 140;
	static readonly MAJESTY_OPEN_LEVEL = 150;
	static readonly MANSION_SHOW_LV = 160;
	static readonly PARCTICE_LIMIT = 180;
	static readonly EXCLUSIVE_WEAPON_OPEN_LEVEL = 230;
	static readonly JUFU_OPEN_LV = 240;
	static readonly SILVER_APPOINT_FIFTY_COST = 4500;
	/**
	 * Ten single ones at 60 would come to 600, so this is 30 less.
	 */
	static readonly GOLD_APPOINT_TEN_COST = 570;
	static readonly TRAVEL_ADD_VAL = 12;
	static readonly TRAVEL_BASE_GOLD = 20;
	static readonly TRAVEL_GOLD_MAX = 100;
	static readonly COST_MAX_VAL = 100;
	static readonly COST_EACH_VAL = 20;
	static readonly INVEST_COST_ARR: readonly number[] = [
		100, 100, 200, 400, 1000,
	];
	static readonly MAX_WEAR_NUMS = 7;
	static readonly ADD_GENERAL_POS_PRESTIGE_LIMIT = 1000000;
	static readonly MAX_TRANS_TIMES = 5;
	static readonly MAX_SKILL_LEVEL_TOTAL = 500;
	static readonly SINGLE_MEDAL_MAX_LEVEL = 200;
	static readonly MAX_GENERAL_SOUL_LEVEL = 200;
	static readonly KAOSHANG_MAX_LEVEL = 1500;
	static readonly EQUIPMENT_STAMPS_COUNT = 3;
	static readonly STAMPS_UPGRADE_LEVEL = 8;
	static readonly STAMPS_SHOW = 100;
	static readonly STAMP_TEXT_COST_OFFSET = 54;
	/**
	 * Plain strings, so the type checker does not notice a misspelt name.
	 */
	static readonly STAMPS_ETCHED_ATTR_TYPE: readonly string[] = [
		"etched_attack",
		"etched_defense",
		"etched_soldier_num",
	];
	static readonly BOSOM_FRIEND_MAX_LEVEL = 900;
	static readonly BOSOM_FRIEND_ADDING_STORY = 105;
	static readonly BASE_TRAIN_NUM = 30;
	static readonly DISPATCH_INFO_MAX_LENGTH = 12;
	static readonly DISPATCH_MAX_COUNT = 30;
	static readonly NATION_THRESHOLD_VALUE = 200;
	static readonly NATION_TREASURY_LIMIT = 1000;
	static readonly BATTLE_YAER_LIMIT = 20;
	static readonly NEW_WORLD_SPY_FIND_ATK_BUFF_TIME = 120;
}
