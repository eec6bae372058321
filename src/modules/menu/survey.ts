import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";

const OPENED = "wenjuanclick";

/** The questionnaire that players are asked to fill in; each one is new until it has been opened. */
export const survey = {
	isNew(): boolean {
		const day = app.role.activity.getActivityDayInfo(ACTIVITY_TYPE.LINK);
		const { startTime = 0, endTime = 0 } = day ?? {};
		const now = clock.serverUTCTime;
		const isRunning = endTime > now;
		const knownUntil = localStore.get(String(startTime), 0);
		if (isRunning && knownUntil >= now) return localStore.get(OPENED, 0) === 0;
		if (isRunning) localStore.set(String(startTime), endTime);
		localStore.set(OPENED, 0);
		return isRunning;
	},

	/** Shows it in the system's browser. */
	open(): void {
		const rules = app.role.activity.getActivityInfo(ACTIVITY_TYPE.LINK);
		if (rules) runtime.openURL(String(rules.url));
		localStore.set(OPENED, 1);
	},
};
