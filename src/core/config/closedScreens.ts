import { MOUDLE_TYPE as Tab } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";

const SMELTING_TAB = 46;

/** A tab of the common window by its menu id, or a view by its id. */
export type Screen = number | string;

/**
 * Screens that the game has ways to, but that this client doesn't have. Tabs,
 * building functions and HUD buttons that lead only there are hidden; any other
 * way ends in a toast. Taking a screen off the list brings its ways back.
 */
const CLOSED: ReadonlySet<Screen> = new Set<Screen>([
	Tab.MOUDLE_MAIN_CITY_LEVY,
	Tab.MOUDLE_TECHNOLOGY_CONSCRIPT,
	Tab.MOUDLE_MARKET,
	Tab.MODULE_WORK_SHOP,
	SMELTING_TAB,
	Tab.MODULE_EQUIP_REBUILD,
	Tab.MODULE_SEEK,
	Tab.MODULE_TRAVEL,
	Tab.MOUDLE_FEUDATORY,
	Tab.MOUDLE_PATROL,
	Tab.MOUDLE_ACHIEVEMENT,
	Tab.MOUDLE_HARD_ACHIEVEMENT,
	Tab.MODULE_ACTIVITY,
	Tab.MODULE_AFFAIRS,
	Tab.MODULE_OFFICIAL,
	Tab.MODULE_EXCHANGE,
	Tab.MODULE_EXCHANGE_CREDIT,
	Tab.MODULE_NEWWORLD_LEGION_MEMBER,
	Tab.MODULE_NEWWORLD_LEGION_APPLY,
	// The nation
	V.NATION_MAIN_VIEW,
	V.NATION_POLICY_VIEW,
	// Generals and equipment
	V.SKILL_VIEW,
	V.APPOINT_AUTO_CFG,
	// Battles
	V.FIGHT_GUIDE_VIEW,
	V.REPEAT_FIGHT_VIEW,
	// Activities
	V.SEVENSTAR_SHOP_VIEW,
	V.INVEST_MONEY_VIEW,
	V.SILK_BAG_PANEL,
	V.COLLECT_REWARD_VIEW,
	V.FIND_UI_VIEW,
	V.BUSINESSMAN_EQUIPMENT,
	V.PURPLE_TO_ORANGE,
	// Settings of what runs by itself
	V.AUTO_SEA_GOOD_NUM_CHOOSE,
	V.ASSISTANT_SET_TAVERN_TALK,
	V.ASSISTANT_SET_SPIN,
	V.ASSISTANT_SET_SMELT,
	V.GENERAL_BEAUTY_AUTO_SET_VIEW,
	// Guild and arena
	V.CROPS_GIFT_VIEW,
	V.ARENA_RANK_VIEW,
	V.ARENA_EXCHANGE_UI,
	// The old world
	V.WORLD_AREA_CITY,
	V.WORLD_AREA_RES,
	V.WORLD_DEV,
	V.ANCIENT_CITY_ENTER,
	V.ANCIENT_CITY_REWARD,
	V.ANCIENT_CITY_BOX_VIEW,
	// Children
	V.CHILD_CITY_INFO_VIEW,
	V.CHILD_CITY_DESC_VIEW,
	V.CHILD_STEP_UP_VIEW,
	V.CHILD_AWAKE_PROGRESS_VIEW,
	V.CHILD_CHOOSE_TEACHER_PANEL,
	V.CHILD_SKILL_PREVIEW,
	V.CHILD_SKILL_INFO_VIEW,
]);

export const isClosed = (screen: Screen): boolean => CLOSED.has(screen);
