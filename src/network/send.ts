import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { isWished } from "#engine/wishes";
import { tellOfDelay, tellOfSilence } from "#utils/refusal";
import { Connection, type MessageId, type MessageValues } from "./Connection";
import { PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";
import { PATIENCE, type SentRequest } from "./Requests";

/** Milliseconds after which he is told that the connection is slow: by then a quick one has shown that it is alive. */
const SLOW = PATIENCE + 500;

/**
 * Sends a message to the game server. Without an open socket it is dropped. The player is told when a deed that he
 * wants stays unanswered. While it is under way, another tap for it sends nothing and tells him to wait.
 */
export function send<Id extends MessageId>(
	id: Id,
	values: MessageValues<Id>,
): SentRequest | undefined {
	const connection = Connection.get();
	const type = PROTOCOL_STRUCTS.get(id);
	const isWish = type?.kind === "deed" && isWished();
	if (
		isWish &&
		Button.clicked &&
		connection.requests.isRepeated(type, values)
	) {
		tellOfDelay();
		return undefined;
	}
	const request = connection.send(id, values);
	if (!isWish) return request;
	const slow = clock.after(SLOW, tellOfDelay);
	request?.afterwards((outcome) => {
		slow.cancel();
		if (outcome === "unanswered") tellOfSilence();
	});
	return request;
}
