import {
	DT_CHAR,
	DT_INT,
	DT_USHORT,
	Protocol,
	ppclass,
	query,
	size,
	text,
} from "./ProtocolBase";

/**
 * Verify the account with a name and an 18-character identity number; every request needs an answer, also a
 * refused one.
 */
export const C_2_S_EXTERNAL_ACCOUNT_NEW_FCM = ppclass(
	Protocol.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM,
	{
		unique_id_len: size(DT_USHORT),
		unique_id: text(),
		name_len: size(DT_USHORT),
		name: text(),
		id_len: size(DT_USHORT),
		id_number: text(),
	},
	[Protocol.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM],
);

/** Ask how a running verification stands. */
export const C_2_S_EXTERNAL_ACCOUNT_FCM_INFO = query(
	Protocol.C_2_S_EXTERNAL_ACCOUNT_FCM_INFO,
	{
		unique_id_len: size(DT_USHORT),
		unique_id: text(),
	},
	[Protocol.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM],
);

/**
 * Real-name state of the account and the seconds of play already counted; pushed after every log-in, since
 * loading waits for it.
 */
export const S_2_C_EXTERNAL_ACCOUNT_NEW_FCM = ppclass(
	Protocol.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM,
	{
		result: DT_CHAR,
		addtimes: DT_INT,
	},
);

/** The server asks for a verification; the client does not react. */
export const S_2_C_EXTERNAL_REQUEST_NEW_FCM = ppclass(
	Protocol.S_2_C_EXTERNAL_REQUEST_NEW_FCM,
	{},
);
