import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { events } from "#framework/events";
import { tellOfSilence } from "#utils/refusal";
import { Connection, type MessageId, type MessageValues } from "./Connection";
import { PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";
import { isWished } from "./wishes";

/**
 * Sends a message to the game server. Without an open socket it is dropped. If the player wants a deed, and the
 * server passes over it in silence, he is told.
 */
export function send<Id extends MessageId>(
	id: Id,
	values: MessageValues<Id>,
): void {
	const connection = Connection.get();
	const go = () => connection.send(id, values);
	const { now } = clock;
	const isWaitedFor = isWished() && PROTOCOL_STRUCTS.get(id)?.isDeed;
	if (!isWaitedFor) go();
	else
		connection.answers.unless(go, () => {
			tellOfSilence();
			events.emit(EventEnum.REQUEST_PASSED_OVER, now);
		});
}

declare module "#framework/events" {
	interface EventPayloads {
		/** When it was sent. */
		[EventEnum.REQUEST_PASSED_OVER]: number;
	}
}
