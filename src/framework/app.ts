import type { Clock } from "#engine/clock";
import type { Login } from "#login/Login";
import type { PlayerRole } from "#login/PlayerRole";
import type { ServerConfig } from "#login/ServerConfig";
import type { StaticData } from "#static_data/StaticData";
import type { RoleState } from "#utils/RoleState";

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
	ui: Views;
	/** All that the server knows of the player's role. */
	role: RoleState & PlayerRole;
	/** Replays one battle in a page of its own, which sends nothing. */
	easyBattle: { readonly isBattle: boolean };
	/** The log-in flow. */
	login: Login;
	/** The chosen server and the server lists. */
	server: ServerConfig;
	minGameCtl: {
		/** Asks the mini-game's host whether players may read the text. */
		msgSecCheck(text: string): Promise<boolean>;
	};
}

/** What rooms below the view manager ask of it. */
export interface Views {
	/** Null stands for the usual way and the usual loading view. */
	show(
		view: string,
		showType?: number | null,
		loadingView?: string | null,
		...params: unknown[]
	): void;
	/** A tabbed window is told by a module of its group. */
	hide(view: string, module?: number): void;
	/** The open view; nothing when it is closed. */
	getView(view: string, module?: number): object | null | undefined;
	/** Opens a module in the tabbed window, if the role's level allows it. */
	showMoudle(module: number): void;
	showHyperText(message: string, type?: number): void;
	showReconnectView(show?: boolean): void;
}

/** What events carry, by event name. An event that is missing here carries nothing. */
export interface EventPayloads {
	/** The name of the resource that changed. */
	CHARACTER_RES_UPDATE: undefined;
}

export const app = {} as App;
