import {
	DT_CHAR,
	DT_INT,
	DT_LONGLONG,
	DT_REPORT,
	DT_SHORT,
	DT_USHORT,
	list,
	nested,
	news,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

export const MailIdInfo = nested({
	mail_id: DT_LONGLONG,
	mail_type: DT_CHAR,
	state: DT_CHAR,
});

export const MailRewardInfo = nested({
	cost_type: DT_INT,
	item_id: DT_INT,
	num: DT_INT,
});

/** One full mail; `S_2_C_MAIL_INFO` carries as many as fit behind its declared fields. */
export const MailInfo = nested({
	id: DT_LONGLONG,
	senderNameLen: size(DT_SHORT),
	senderName: text(),
	/** 0: unread. */
	state: DT_CHAR,
	/** 0: there is a reward that nobody has claimed yet. */
	get_state: DT_CHAR,
	/** A `MAIL_TYPE`. */
	type: DT_CHAR,
	titleLen: size(DT_SHORT),
	title: text(),
	contentLen: size(DT_SHORT),
	content: text(),
	rewardLen: size(DT_SHORT),
	/** Empty, or JSON by kind of goods. */
	reward: text(),
	year: DT_INT,
	season: DT_CHAR,
	/** Seconds. */
	send_time: DT_INT,
});

/** Asks for the list of mail ids. */
export const C_2_S_MAIL_INFO = query(Protocol.C_2_S_MAIL_INFO, {}, [
	Protocol.S_2_C_MAILLIST_ID,
]);

/** All mails of the role: id, category (0 player, 1 system, 2 battle, 3 server) and state (0 unread). */
export const S_2_C_MAILLIST_ID = ppclass(Protocol.S_2_C_MAILLIST_ID, {
	mailNum: size(DT_SHORT),
	mailList: list(MailIdInfo),
});

/** A new mail has arrived. */
export const S_2_C_NEW_MAIL = news(Protocol.S_2_C_NEW_MAIL, {
	mail_id: DT_LONGLONG,
	mail_type: DT_CHAR,
});

/** Asks for the full mails of these ids; they come in as many records as they need. */
export const C_2_S_RECV_MAIL = query(
	Protocol.C_2_S_RECV_MAIL,
	{
		mailNums: size(DT_SHORT),
		recvMailId: list(DT_LONGLONG),
	},
	[
		Protocol.S_2_C_MAIL_BEGIN,
		Protocol.S_2_C_MAIL_INFO,
		Protocol.S_2_C_MAIL_END,
	],
);

/** Full mails follow. */
export const S_2_C_MAIL_BEGIN = ppclass(Protocol.S_2_C_MAIL_BEGIN, {});

/**
 * Some full mails, back to back.
 * Behind the declared fields: `MailInfo` records up to data_len + 2 bytes from the first byte of the
 * message id.
 */
export const S_2_C_MAIL_INFO = ppclass(Protocol.S_2_C_MAIL_INFO, {
	data_len: DT_USHORT,
});

/** All mails asked for have been sent. */
export const S_2_C_MAIL_END = ppclass(Protocol.S_2_C_MAIL_END, {});

/** Marks a mail read. */
export const C_2_S_READL_MAIL = remark(Protocol.C_2_S_READL_MAIL, {
	mail_id: DT_LONGLONG,
});

/** Claims the reward of one mail. */
export const C_2_S_MAIL_REWARD = ppclass(
	Protocol.C_2_S_MAIL_REWARD,
	{
		mail_id: DT_LONGLONG,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_GET_REWARD_REPLY],
);

/** 1: the reward was claimed; anything else a refusal. */
export const S_2_C_GET_REWARD_REPLY = ppclass(Protocol.S_2_C_GET_REWARD_REPLY, {
	reply: DT_CHAR,
});

/** Claims the rewards of all mails. */
export const C_2_S_MAIL_DRAW_ALL_REWARD = ppclass(
	Protocol.C_2_S_MAIL_DRAW_ALL_REWARD,
	{},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_MAIL_DRAW_ALL_REWARD],
);

/**
 * Reward_count pairs of a drawn mail and one reward at the same position; a mail with several rewards
 * stands once for each.
 */
export const S_2_C_MAIL_DRAW_ALL_REWARD = ppclass(
	Protocol.S_2_C_MAIL_DRAW_ALL_REWARD,
	{
		reward_count: size(DT_SHORT),
		draw_mail_ids: list(DT_LONGLONG),
		mail_rewards: list(MailRewardInfo, "reward_count"),
	},
);

/** Deletes all mails of a category, -1 all; the client then asks for the list again. */
export const C_2_S_DEL_ALLMAIL = ppclass(
	Protocol.C_2_S_DEL_ALLMAIL,
	{
		mail_type: DT_CHAR,
	},
	[Protocol.S_2_C_DELMAIL_RES],
);

/** The deletion is done. */
export const S_2_C_DELMAIL_RES = ppclass(Protocol.S_2_C_DELMAIL_RES, {});

/** Writes a mail to the named player, who gets it as a new mail. */
export const C_2_S_SEND_MAIL = remark(Protocol.C_2_S_SEND_MAIL, {
	recvNameLen: size(DT_USHORT),
	recvName: text(),
	titleLen: size(DT_USHORT),
	title: text(),
	contentLen: size(DT_USHORT),
	content: text(),
});

/** Asks for the card of the named player. */
export const C_2_S_FOLLOWER_INFO = query(
	Protocol.C_2_S_FOLLOWER_INFO,
	{
		name_len: size(DT_USHORT),
		player_name: text(),
	},
	[Protocol.S_2_C_FOLLOWER_INFO],
);

/** Attacks back at a player on the season map, from a mail link. */
export const C_2_S_NEWWORLD_ATTACK_PLAYER = ppclass(
	Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER,
	{
		acc_id: DT_LONGLONG,
		server_id_len: size(DT_USHORT),
		server_id: text(),
	},
	[Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY],
);

/** Error 0: the fight's report and the host that keeps it; above 0 refused (4 has a toast of its own). */
export const S_2_C_NEWWORLD_ATTACK_ENEMY = ppclass(
	Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY,
	{
		error: DT_CHAR,
		report_id: DT_REPORT,
		add_ress_len: size(DT_USHORT),
		add_ress: text(),
	},
);
