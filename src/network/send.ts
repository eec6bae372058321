import { clock } from "#engine/clock";
import { countTap, isWished } from "#engine/wishes";
import { tellOfDelay, tellOfSilence } from "#utils/refusal";
import { showWaiting } from "#utils/showWaiting";
import { Connection, type MessageId, type MessageValues } from "./Connection";
import { askAgain, noteOpening } from "./openings";
import { PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";
import { PATIENCE, type SentRequest } from "./Requests";

/** Milliseconds after which he is told that the connection is slow: by then a quick one has shown that it is alive. */
const SLOW = PATIENCE + 500;

/**
 * Sends a message to the game server. Without an open socket it is dropped. The player is told when a deed that he
 * wants stays unanswered, or is cut off by a lost connection. While it is under way, its button shows that it waits,
 * and another tap for it sends nothing and tells him to wait. A slip of the finger sends nothing at all. With
 * `countsTaps`, each tap does some more.
 */
export function send<Id extends MessageId>(
	id: Id,
	values: MessageValues<Id>,
	{ countsTaps = false } = {},
): SentRequest | undefined {
	const connection = Connection.get();
	const type = PROTOCOL_STRUCTS.get(id);
	const isWish = type?.kind === "deed" && isWished();
	if (isWish && !countsTaps) {
		if (!countTap()) return undefined;
		if (connection.requests.underWay(id, values)) {
			tellOfDelay();
			return undefined;
		}
	}
	const request = connection.send(id, values);
	if (request && type?.kind === "query") noteOpening(request);
	if (!isWish || !request) return request;
	const slow = clock.after(SLOW, tellOfDelay);
	const stopWaiting = showWaiting();
	request.afterwards((outcome) => {
		slow.cancel();
		stopWaiting();
		if (outcome === "answered") return;
		askAgain();
		if (outcome !== "cut off") tellOfSilence();
	});
	return request;
}
