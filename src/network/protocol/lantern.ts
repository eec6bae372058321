import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_UINT,
	DT_USHORT,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

/** Asks for the player's lantern wishes. */
export const C_2_S_LATERN_INFO = query(Protocol.C_2_S_LATERN_INFO, {}, [
	Protocol.S_2_C_LATERN_INFO,
]);

/**
 * Ordinary wishes made (wish_num, of 4), senior chances held (class_num) and used (use_class); the running
 * wish: kind 1 ordinary or 2 senior, cd_time not 0 while it runs, points of 100, chosen reward from 0.
 */
export const S_2_C_LATERN_INFO = ppclass(Protocol.S_2_C_LATERN_INFO, {
	wish_num: DT_INT,
	class_num: DT_INT,
	use_class: DT_INT,
	wish_type: DT_INT,
	cd_time: DT_UINT,
	wish_point: DT_INT,
	reward_index: DT_INT,
});

/** Starts a wish of that kind (1 ordinary, 2 senior) for the chosen reward. */
export const C_2_S_LATERN_SELECT = ppclass(
	Protocol.C_2_S_LATERN_SELECT,
	{
		wish_type: DT_INT,
		reward_index: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_LATERN_INFO],
);

/** Asks other players for help; they get an invitation. */
export const C_2_S_LATERN_ASSIST_REQ = remark(
	Protocol.C_2_S_LATERN_ASSIST_REQ,
	{},
);

/** Another player asks for help with a wish; becomes a chat line with a link. */
export const S_2_C_LATERN_PLAYER_INFO = ppclass(
	Protocol.S_2_C_LATERN_PLAYER_INFO,
	{
		wish_type: DT_INT,
		acc_id: DT_LONGLONG,
		server_id_len: size(DT_USHORT),
		server_id: text(),
		name_len: size(DT_USHORT),
		name: text(),
	},
);

/** Helps the lantern of that player; the helped player gets a notice and the new lantern state. */
export const C_2_S_LATERN_ASSIST = ppclass(
	Protocol.C_2_S_LATERN_ASSIST,
	{
		acc_id: DT_LONGLONG,
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
	[Protocol.S_2_C_LATERN_ASSIST],
);

/**
 * Result of the player's own help: ret 0 done, anything else refused; assist_num helps given so far (above
 * 5 the notice differs).
 */
export const S_2_C_LATERN_ASSIST = ppclass(Protocol.S_2_C_LATERN_ASSIST, {
	ret: DT_CHAR,
	assist_num: DT_INT,
});

/** The named player helped with the wish. */
export const S_2_C_LATERN_ASSIST_PlAYER_INFO = ppclass(
	Protocol.S_2_C_LATERN_ASSIST_PlAYER_INFO,
	{
		name_len: size(DT_USHORT),
		name: text(),
	},
);
