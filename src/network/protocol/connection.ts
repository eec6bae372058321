import { DT_INT, Protocol, ppclass } from "./ProtocolBase";

/**
 * Heartbeat, sent at a steady beat by the keep-alive clock.
 * Answered by `S_2_C_KEEP_ALIVE`.
 */
export const C_2_S_KEEP_ALIVE = ppclass(Protocol.C_2_S_KEEP_ALIVE, {});

/** Server time in seconds and its difference to the client's. */
export const S_2_C_KEEP_ALIVE = ppclass(Protocol.S_2_C_KEEP_ALIVE, {
	cur_time: DT_INT,
	time_diff: DT_INT,
});
