import { Feature } from "../../Feature";
import type { Answer } from "../../Reply";
import type { Role } from "../../Role";

const records: ((role: Role) => Answer)[] = [];

/** Sends a record to every role that is online when the day changes. */
export function sendEachDay(record: (role: Role) => Answer): void {
	records.push(record);
}

/** Keeps open screens right past midnight. */
export const newDay = new Feature("new day", {
	/** The last day of which the role was told. */
	fresh: ({ game }) => ({ day: game.day }),
});

newDay.onArrival((role) => {
	newDay.of(role).day = role.game.day;
	return undefined;
});

newDay.every(1, (game) => {
	for (const role of game.players) {
		const state = newDay.of(role);
		if (state.day === game.day) continue;
		state.day = game.day;
		for (const record of records) role.sendAll(record(role));
	}
});
