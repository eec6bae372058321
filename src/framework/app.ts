import type { Role } from "#cache/Role";
import type { EventEnum } from "#core/enum/EventEnum";
import type { NewGuideMgr } from "#core/manager/NewGuideMgr";
import type { UIManager } from "#core/manager/UIManager";
import type { Clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import type { Login } from "#login/Login";
import type { CommonSdk } from "#login/pc/CommonSdk";
import type { ServerConfig } from "#login/ServerConfig";
import type { HotUpdate } from "#modules/hot_update/HotUpdate";
import type { StaticData } from "#static_data/StaticData";

/**
 * The hub: running instances that a lower layer needs from a higher one. It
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
	hotUpdate?: HotUpdate;
	/** All that the client knows of the player's role; another one after every entry into a server. */
	role: Role;
	/** Replays one battle in a page of its own, which sends nothing. */
	easyBattle: {
		readonly isBattle: boolean;
		load(
			parameters: ReadonlyMap<string, string>,
			uiRoot: SceneNode,
		): Promise<void>;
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

/** The name of an event. */
export type EventName = EventEnum;

export const app = {} as App;
