import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";

/** Rows of the built-in activities: on Wednesdays talks bring twice the merit. */
const [NOTHING, MERIT] = [0, 2];
const WEDNESDAY = 3;

const rowToday = () => (clock.date.getDay() === WEDNESDAY ? MERIT : NOTHING);

const record = () =>
	reply(P.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, { activityType: rowToday() });

/** Tells which kinds of tasks bring double rewards today. */
export const doubling = new Feature("doubling");

doubling.onArrival(record);

/** Whether a `BUILTIN_TASK_TYPE` brings double rewards today. */
export const isDoubled = (task: number): boolean =>
	task in (table("BuiltIn").BuiltIn[rowToday()]?.Double ?? {});
