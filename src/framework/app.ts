import type { Clock } from "#engine/clock";
import type { Login } from "#login/Login";
import type { ServerConfig } from "#login/ServerConfig";

/**
 * The hub: running instances that a lower room needs from a higher one. It
 * imports types alone, so no module needs another one while it loads. Read it
 * when something is called, never while a module loads.
 */
export interface App {
	readonly clock: Clock;
	/** Tables and texts; there once the first texts have been loaded. */
	staticData: { readonly localText: TextSource };
	minGameCtl: {
		/** Asks the mini-game's host whether players may read the text. */
		msgSecCheck(text: string): Promise<boolean>;
	};
}

/** Texts by key. */
export interface TextSource {
	getLangByKey(key: string): string;
}

/** What events carry, by event name. An event that is missing here carries nothing. */
export interface EventPayloads {
	/** The name of the resource that changed. */
	CHARACTER_RES_UPDATE: undefined;
}

export const app = {} as App;
