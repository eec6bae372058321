import type { MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { ELITE_ATTACKS, elite } from "../campaigns/elite";

type DailyFields = Partial<MessageValues<typeof P.S_2_C_SHOW_DAILY_INFO>>;

const parts: ((role: Role) => DailyFields)[] = [];

/** Adds a feature's counts to the daily record. Fields that nobody fills tell "closed". */
export function addToDailyRecord(part: (role: Role) => DailyFields): void {
	parts.push(part);
}

export const dailyRecord = (role: Role): Reply =>
	reply(
		P.S_2_C_SHOW_DAILY_INFO,
		Object.assign({}, ...parts.map((part) => part(role))),
	);

/** What is left to do today, as the daily hub shows it. */
export const dailyHub = new Feature("daily hub");

dailyHub.on(P.C_2_S_SHOW_DAILY_INFO, dailyRecord);

addToDailyRecord((role) => ({
	elite_attack_left_num: elite.of(role).left,
	elite_attack_total_num: ELITE_ATTACKS,
}));
