import { clock } from "#engine/clock";
import type { Params } from "#framework/HttpRequest";
import { runtime } from "#framework/runtime";

/** How pay services call the game. */
export const GAME_CODE = "zar";

/** Pay pages take the nearest second. */
export const payTime = (): number => Math.round(clock.date.getTime() / 1000);

/** Apps and the browsers of phones get the mobile pay page. */
export const isOnPhone = (): boolean =>
	runtime.isNative || (runtime.isBrowser && runtime.isMobile);

/** "name/value/name/value", each value escaped so that no player's name changes the address. */
export const pathOf = (values: Params): string =>
	Object.entries(values)
		.map(([name, value]) => `${name}/${encodeURIComponent(value)}`)
		.join("/");
