import type { PushGifts } from "#cache/activity/PushGifts";
import type { ChatMessage } from "#cache/ChatMgr";
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { FormationData } from "#cache/Formation";
import type { GeneralData } from "#cache/general/GeneralData";
import type { PatrolNpc } from "#cache/Patrol";
import type { Role } from "#cache/Role";
import type { TechInfo } from "#cache/Tech";
import type { RED_BAG_STATUS_TYPE } from "#core/enum/TypeEnum";
import type { NewGuideMgr } from "#core/manager/NewGuideMgr";
import type { UIManager } from "#core/manager/UIManager";
import type { Clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import type { Login } from "#login/Login";
import type { CommonSdk } from "#login/pc/CommonSdk";
import type { ServerConfig } from "#login/ServerConfig";
import type { ReceivedRecord as Received } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { StaticData } from "#static_data/StaticData";
import type {
	GeneralSkinRow,
	MainCityDialogConfigTable,
	MajestyHeadRow,
} from "#static_data/Tables";

/**
 * The hub: running instances that a lower room needs from a higher one. It
 * imports types alone, so no module needs another one while it loads. Read it
 * when something is called, never while a module loads.
 */
export interface App {
	readonly clock: Clock;
	/** Tables and texts; tables are empty until they have been loaded. */
	staticData: StaticData;
	/** Opens windows and shows toasts. */
	ui: UIManager;
	/** Looks for new versions of phone apps; browsers have none. */
	hotUpdate?: {
		readonly hasNewVersion: boolean;
		readonly currentVersion: string;
	};
	/** All that the server knows of the player's role. */
	role: Role;
	/** Replays one battle in a page of its own, which sends nothing. */
	easyBattle: {
		readonly isBattle: boolean;
		load(parameters: ReadonlyMap<string, string>): Promise<void>;
	};
	/** Leads new players through their first steps. */
	guide: NewGuideMgr;
	/** The log-in flow. */
	login: Login;
	/** The chosen server and the server lists. */
	server: ServerConfig;
	/** The page around the game, where one runs it. */
	parentPage: CommonSdk;
	minGameCtl: {
		/** Asks the mini-game's host whether players may read the text. */
		msgSecCheck(text: string): Promise<boolean>;
	};
}

interface WornItem {
	readonly equip_data: EquipmentData;
	/** An `ITEM_TYPE`. */
	readonly type: number;
	readonly general_id: number;
}

/** What events carry, by event name. An event that is missing here carries nothing. */
export interface EventPayloads {
	/** A tab of the common window stands; its menu id. */
	ON_COMMON_MENU_CREATE: number;
	ON_COMMON_MENU_REDPOINT_STATE_CHANGE: {
		readonly menu_id: number;
		readonly is_show: boolean;
	};
	ROOT_TOUCH_START: Touch;
	/** The tutorial wants an army's figures on this node, or gives them back. */
	GUIDE_CHANGE_BATTLE_TIPS: {
		readonly is_change: boolean;
		readonly target: SceneNode;
	};
	/** A map has moved; its position now. */
	SCALE_DRAG_DELTA: {
		readonly data: { readonly x: number; readonly y: number };
	};
	/** Whether the building that was asked about could level up. */
	IS_BUILD_LEVEL_UP: { readonly is_level_up: boolean };
	/** The main city stands with its HUD: for the first time since the log-in, or again. */
	MAINCITY_LOAD: boolean;
	/** Somebody else walks in the city. */
	ON_PATROL_NPC_ADD: PatrolNpc;
	ON_PATROL_NPC_REMOVE: PatrolNpc;
	/** A function of a building without a window of its own: the building's dialog and the function's id. */
	ON_COMMON_EVENT: {
		readonly json: MainCityDialogConfigTable["Dialog"][number];
		readonly id: number;
	};
	/** 1: the player doesn't want his VIP level to be seen. */
	UPDATE_VIP_BTN: number;
	/** By how much silver and gold have changed. */
	CHARACTER_RES_UPDATE: { readonly money: number; readonly gold: number };
	GENERAL_POWER_UPGRADE: number;
	ON_CITY_DEFENSE_CREDIT_UPDATE: number;
	RED_POINT_UPDATE: { readonly type: number; readonly value: number };
	ON_CROPS_GIFT_UPDATE: Received<typeof P.S_2_C_MUTI_NPC_ATTACK_INFO>;
	ON_DELETE_CD_TIME: Received<typeof P.S_2_C_DELETE_CD_TIME>;
	OFFICER_UPDATE: Received<typeof P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO>;
	SUPREMACY_ON_LIST_INFO: Received<typeof P.S_2_C_SUPREMACY_LIST_INFO>;
	SUPREMACY_ON_FIRST_INFO: Received<typeof P.S_2_C_SUPREMACY_FIRST_INFO>;
	SUPREMACY_ON_TAKE_REWAD: Received<typeof P.S_2_C_SUPREMACY_DRAW_REWARD>;
	/** Missing where the game itself has written the line. */
	ON_CHAT_MESSAGE: ChatMessage | undefined;
	/** The player wants to answer whoever has said this. */
	CHAT_PRIVATE: ChatMessage;
	ON_CITY_SKIN_CHANGE: Received<typeof P.S_2_C_CITY_SKIN_SELECT>;
	MILITARY_S2C_BOOK_INFO: Received<typeof P.S_2_C_MILITARY_BOOK_INFO>;
	/** By id, in the order of the screen. */
	TECH_LOAD_FINISH: ReadonlyMap<number, TechInfo>;
	EQUIP_MEDAL_UPDATE: Received<typeof P.S_2_C_MEDAL_INFO>;
	UPDATE_MASTER_BUY_AVATAR: readonly MajestyHeadRow[];
	UPDATE_MASTER_BOX_AVATAR: readonly MajestyHeadRow[];
	UPDATE_MASTER_COLLECTION: readonly GeneralSkinRow[];

	// Generals, by their ids where nothing else is told
	GENERAL_GOT_NEW: number;
	GENERAL_RECRUIT_CRUIT: number;
	GENERAL_RECRUIT_INFO_UPDATE: GeneralData;
	GENERAL_INSIGHT_NET_BACK: number;
	GENERAL_SOUL_UPDATE: Received<typeof P.S_2_C_GENERAL_SOUL_INFO>;
	ACTIVITY_REBUILD_GENERAL: Received<typeof P.S_2_C_REBUILD_GENERAL>;
	ON_REBUILD_GENERAL_SUCCESS: {
		readonly data: Received<typeof P.S_2_C_REBUILD_GENERAL_BY_ITEM>;
	};
	ON_INHERIT_GENERAL_SUCCESS: Received<typeof P.S_2_C_Inherit>;
	GENERAL_FORMATION_GENERAL_CHANGE: FormationData;
	GENERAL_BEAUTY_FORMATION_BATTLE: {
		readonly data: Received<typeof P.S_2_C_BOSOM_FRIEND_BATTLE>;
	};

	// Activities, by `ACTIVITY_TYPE` where nothing else is told
	ACTIVITY_POINT_CHECK: number;
	ACTIVITY_STATUS_INFO_UPDATE: Received<typeof P.S_2_C_ACTIVITY_STATUS_INFO>;
	ACTIVITY_DRAW_REWARD_UPDATE: Received<typeof P.S_2_C_ACTIVITY_REWAERD_INFO>;
	ACTIVIT_DRAW_REWARD: { readonly index: number };
	ACTIVITY_REBUILD_GENERAL_INFO: Received<typeof P.S_2_C_REBUILD_GENERAL_INFO>;
	ACTIVITY_ROTARY_INFO_LOAD: Received<
		typeof P.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD
	>;
	PLAYER_ACTIVITY_INFO: Received<typeof P.S_2_C_LOAD_PLAYER_ACTIVITY_INFO>;
	FESTIVAL_ACTIVITY_STAT_UPDATE: boolean;
	PAY_ACTIVITY_STATE_UPDATE: boolean;
	RED_BAG_STATUS_EVENT: { readonly status: RED_BAG_STATUS_TYPE };
	PUSH_GIFT_INFO: PushGifts["current"];

	// Items
	/** True at the end of the load. */
	EQUIP_LOAD_FINISHED: true | undefined;
	EQUIP_ADD_NEW_EQUIPMENT: EquipmentData;
	EQUIP_LOAD_SINGLE_EQUIPMENT: EquipmentData;
	EQUIP_DELETE_FINISHED: EquipmentData;
	EQUIP_INSTALL_EQUIPMENT: WornItem;
	EQUIP_UNINSTALL_EQUIPMENT: WornItem & { readonly id: number };
}

export const app = {} as App;
