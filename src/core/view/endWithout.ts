import type { EventEnum } from "#core/enum/EventEnum";
import { listen } from "./subscriptions";
import type { ViewBase } from "./ViewBase";

/**
 * Closes a window once what it is about is gone. The window before may have done that: its answer comes while
 * this one is open. Nothing happens if the subject is missing from the beginning.
 */
export function endWithout(
	view: ViewBase,
	isThere: () => boolean,
	...changes: readonly EventEnum[]
): void {
	if (!isThere()) return;
	const check = () => {
		if (!isThere()) view.disposeSelf();
	};
	// A frame later, when the window has taken the answer to its own request.
	for (const change of changes)
		listen(view, change, () => view.scheduleOnce(check));
}
