import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_UINT,
	DT_USHORT,
	Protocol,
	ppclass,
	size,
	text,
} from "./ProtocolBase";

/**
 * One chat message, also to its sender; msg_type the channel; playerType of a private one: 1 from the named
 * player, 2 from oneself to him; title_type 1 office, 2 arena, 3 world boss, with the place in officer;
 * type the kind of content (1 text, 6 battle report).
 */
export const S_2_C_CHAT_MSG = ppclass(Protocol.S_2_C_CHAT_MSG, {
	msg_type: DT_INT,
	playerType: DT_INT,
	acc_id: DT_LONGLONG,
	server_id_len: size(DT_USHORT),
	server_id: text(),
	server_name_len: size(DT_USHORT),
	server_name: text(),
	playerNameLen: size(DT_USHORT),
	playerName: text(),
	country_id: DT_CHAR,
	img_type: DT_INT,
	img_id: DT_INT,
	title_type: DT_INT,
	officer: DT_INT,
	send_time: DT_UINT,
	type: DT_INT,
	len: size(DT_USHORT),
	content: text(),
});

/**
 * Write to a chat channel (msg_type: 1 everyone, 2 country, 3 corps, 5 private, 12 team, 13 and 14 season
 * map); type 1 text, 6 a shared battle report; contentTypeNum is always 1; the sender gets his own message
 * too.
 */
export const C_2_S_CHAT_MSG = ppclass(
	Protocol.C_2_S_CHAT_MSG,
	{
		msg_type: DT_INT,
		id_len: size(DT_USHORT),
		server_id: text(),
		contactPlayerNameLen: size(DT_USHORT),
		contactPlayerName: text(),
		contentTypeNum: DT_INT,
		type: DT_INT,
		len: size(DT_USHORT),
		content: text(),
	},
	[Protocol.S_2_C_CHAT_MSG],
);

/**
 * A confidant shared into chat: same fields as a chat message, type 11 wife or 12 friend, the link already
 * written in the content.
 */
export const S_2_C_CHAT_MSG_BOSOM_FRIEND = ppclass(
	Protocol.S_2_C_CHAT_MSG_BOSOM_FRIEND,
	{
		msg_type: DT_INT,
		playerType: DT_INT,
		acc_id: DT_LONGLONG,
		server_id_len: size(DT_USHORT),
		server_id: text(),
		server_name_len: size(DT_USHORT),
		server_name: text(),
		playerNameLen: size(DT_USHORT),
		playerName: text(),
		country_id: DT_CHAR,
		img_type: DT_INT,
		img_id: DT_INT,
		title_type: DT_INT,
		officer: DT_INT,
		send_time: DT_UINT,
		type: DT_INT,
		len: size(DT_USHORT),
		content: text(),
	},
);

/**
 * An announcement of the game, a line without a player in that channel; s_msg_type 15 or 16 for system
 * lines.
 */
export const S_2_C_BROAD_MSG = ppclass(Protocol.S_2_C_BROAD_MSG, {
	msg_type: DT_INT,
	s_msg_type: DT_INT,
	s_content_len: size(DT_USHORT),
	s_content: text(),
});

/** What the player owns, and the channel in which he shows it: type1 a `ChatMsgType`. */
const shown = { type1: DT_INT, itemId: DT_UINT };

/** Show an item in chat, or an exclusive weapon; show_type tells which, as `SHOW_TYPE`. */
export const C_2_S_SHOW_EQUIPMENT = ppclass(
	Protocol.C_2_S_SHOW_EQUIPMENT,
	{
		...shown,
		show_type: DT_INT,
	},
	[Protocol.S_2_C_CHAT_MSG],
);

/** Show a general in chat. */
export const C_2_S_SHOW_GENERAL = ppclass(Protocol.C_2_S_SHOW_GENERAL, shown, [
	Protocol.S_2_C_CHAT_MSG,
]);

/** Show a confidant in chat. */
export const C_2_S_SHOW_BOSOM_FRIEND = ppclass(
	Protocol.C_2_S_SHOW_BOSOM_FRIEND,
	shown,
	[Protocol.S_2_C_CHAT_MSG_BOSOM_FRIEND],
);

/** Show a horse in chat, by its blood. */
export const C_2_S_SHOW_HORSE = ppclass(Protocol.C_2_S_SHOW_HORSE, shown, [
	Protocol.S_2_C_CHAT_MSG,
]);
