import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import type { ViewBase } from "#core/view/ViewBase";
import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { CHANGED } from "#utils/spend";
import { warn } from "#utils/ui";

/** Returns a check that the activity still has the rules and the time that it has now, and that no round has ended since. */
export function watchRules(type: number): () => boolean {
	const { activity } = app.role;
	const read = () => activity.getActivityTotalData(type);
	const then = read();
	const wasOver = activity.isOver(type);
	return () => {
		// The next rules come some seconds later.
		if (activity.isOver(type) !== wasOver) return false;
		const now = read();
		return (
			now === then ||
			(now?.startTime === then?.startTime &&
				now?.endTime === then?.endTime &&
				now?.activityInfo === then?.activityInfo)
		);
	};
}

/** Runs whenever a round of the activity has ended, and when it has got other rules. */
export function onNewRules(
	owner: Component,
	type: number,
	job: () => void,
): void {
	let hasSameRules = watchRules(type);
	listen(owner, EventEnum.ACTIVITY_DAY, () => {
		if (hasSameRules()) return;
		hasSameRules = watchRules(type);
		job();
	});
}

/** Closes a pop-up whose choice is made by the activity's present rules when these end. */
export function endWithRules(view: ViewBase, type: number): void {
	onNewRules(view, type, () => {
		warn(CHANGED);
		view.disposeSelf();
	});
}

/** An offer that the activity's present rules make, and that ends with them. */
export function whileRulesHold<Choice extends readonly unknown[], Action>(
	type: number,
	offer: (...choice: Choice) => Action,
): (...choice: Choice) => Action | string {
	const hasSameRules = watchRules(type);
	return (...choice) => (hasSameRules() ? offer(...choice) : CHANGED);
}
