import { Connection, type MessageId, type MessageValues } from "./Connection";

/** Sends a message to the game server. Without an open socket it is dropped. */
export function send<Id extends MessageId>(
	id: Id,
	values: MessageValues<Id>,
): void {
	Connection.get().send(id, values);
}
