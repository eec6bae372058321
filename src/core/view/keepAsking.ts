import { EventEnum } from "#core/enum/EventEnum";
import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { listen } from "./subscriptions";

/** Seconds until it asks again: while the player does nothing, and behind a tap. */
const [CALM, TAPPED] = [5, 1];

/**
 * Asks again and again for what other players change, too: no server is bound to tell of that. It asks behind
 * each tap, which may have been a deed or have closed the window above, and otherwise at a calm pace; never
 * before the last answer, and only while the component is shown and no full screen lies over it.
 */
export function keepAsking(owner: Component, ask: () => void): void {
	let wait = CALM;
	let isAsked = false;
	listen(owner, EventEnum.ROOT_TOUCH_START, () => {
		wait = Math.min(wait, TAPPED);
	});
	owner.schedule(() => {
		if (isAsked || --wait > 0 || app.ui.isCovered(owner.node)) return;
		isAsked = true;
		wait = CALM;
		ask();
		Connection.get().answers.after(() => {
			isAsked = false;
		});
	}, 1);
}
