import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The requests of the local arena. */
export const LOCAL_REQUESTS = {
	enter: P.C_2_S_ENTER_ATHLETICS,
	rewards: P.C_2_S_ATHLETICS_VIEW_REWARD,
	time: P.C_2_S_ATHLETICS_GET_SERVER_TIME,
	config: P.C_2_S_ATHLETICS_GET_CONFIG,
	rivals: P.C_2_S_ATHLETICS_CHANGE_PLAYER,
	challenge: P.C_2_S_ATHLETICS_CHALLENGE_PLAYER,
	buy: P.C_2_S_ATHLETICS_BUY_TIMES,
	save: P.C_2_S_ATHLETICS_SAVE,
	draw: P.C_2_S_ATHLETICS_DRAW_REWARD,
} as const;

/** The same for the arena of several servers; the replies are shared. */
export const CROSS_REQUESTS = {
	enter: P.C_2_S_ENTER_CROSS_SERVER_ATHLETICS,
	rewards: P.C_2_S_CROSS_SERVER_ATHLETICS_VIEW_REWARD,
	time: P.C_2_S_CROSS_SERVER_ATHLETICS_GET_SERVER_TIME,
	config: P.C_2_S_CROSS_SERVER_ATHLETICS_GET_CONFIG,
	rivals: P.C_2_S_CROSS_SERVER_ATHLETICS_CHANGE_PLAYER,
	challenge: P.C_2_S_CROSS_SERVER_ATHLETICS_CHALLENGE_PLAYER,
	buy: P.C_2_S_CROSS_SERVER_ATHLETICS_BUY_TIMES,
	save: P.C_2_S_CROSS_SERVER_ATHLETICS_SAVE,
	draw: P.C_2_S_CROSS_SERVER_ATHLETICS_DRAW_REWARD,
} as const;
