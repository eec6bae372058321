import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import file from "../../../content/activities/PASSPORT.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "../activities/ActivityFeature";

export interface Task {
	readonly ident: number;
	/** -1 once its reward is taken. */
	progress: number;
}

/** The season pass. Its levels are in `levels.ts`, its tasks in `tasks.ts`. */
export const pass = new ActivityFeature(ACTIVITY_TYPE.PASSPORT, {
	fresh: () => ({
		record: { ...file.info.S_2_C_PASSPORT_INFO },
		/** The week of the round that the weekly tasks belong to. */
		week: 0,
		weekly: [] as Task[],
	}),
	today: () => ({ daily: [] as Task[] }),
});

export const passRecord = (role: Role) =>
	reply(P.S_2_C_PASSPORT_INFO, { ...pass.of(role).record });
