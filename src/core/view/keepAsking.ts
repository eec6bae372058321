import type { Component } from "#engine/Component";
import { app } from "#framework/app";

const MINUTE = 60;

/**
 * Asks once a minute for what other players change, too, as no server is bound to tell of that. Only while the
 * component is shown and no full screen lies over it, and only for what changes nothing on the server.
 */
export function keepAsking(owner: Component, ask: () => void): void {
	owner.schedule(() => {
		if (!app.ui.isCovered(owner.node)) ask();
	}, MINUTE);
}
