import { TYPED } from "#core/enum/ChatEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";

/** Says something on a channel; on the private one, to the named player alone. */
export function sayInChat(
	channel: number,
	content: string,
	{ type = TYPED, to = "" } = {},
): SentRequest | undefined {
	return send(P.C_2_S_CHAT_MSG, {
		msg_type: channel,
		server_id: "",
		contactPlayerName: to,
		contentTypeNum: 1,
		type,
		content,
	});
}
