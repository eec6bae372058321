import { MainCityLockState } from "#core/enum/BuildEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";

const LOCKED = 1;
/** Seconds between the wish and the change, in which the player may think better of it. */
const THINKING = 60;

/** Keeps the level of the main city where it is, if the player wants that. */
export const cityLock = new Feature("city lock", {
	fresh: () => ({
		isLocked: false,
		/** Server seconds at which this changes; 0: it stays. */
		changesAt: 0,
	}),
});

export const mayLevel = (role: Role): boolean => !cityLock.of(role).isLocked;

function lockOf(role: Role) {
	const { isLocked, changesAt } = cityLock.of(role);
	return reply(P.S_2_C_MAIN_CITY_LOCK, {
		lock_type: isLocked ? LOCKED : MainCityLockState.UNLOCK,
		lock_time: changesAt,
	});
}

cityLock.onArrival((role) => {
	change(role);
	return lockOf(role);
});

cityLock.on(P.C_2_S_MAIN_CITY_LOCK, (role) => {
	const state = cityLock.of(role);
	state.changesAt = state.changesAt ? 0 : clock.serverUTCTime + THINKING;
	return lockOf(role);
});

cityLock.every(1, (game) => {
	for (const role of game.players) if (change(role)) role.sendAll(lockOf(role));
});

/** Whether the time for the wished change has come. */
function change(role: Role): boolean {
	const state = cityLock.of(role);
	if (!state.changesAt || state.changesAt > clock.serverUTCTime) return false;
	Object.assign(state, { isLocked: !state.isLocked, changesAt: 0 });
	return true;
}
