import { EventEnum } from "#core/enum/EventEnum";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { isWished } from "#engine/wishes";
import { events } from "#framework/events";
import { tellOfSilence } from "#utils/refusal";
import { Connection, type MessageId, type MessageValues } from "./Connection";
import { PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";

let deedAt = Number.NEGATIVE_INFINITY;

/** Whether the server has been asked for more than its state since then. */
export const hasAskedForDeed = (since: number): boolean => deedAt >= since;

/** What a button has asked for and the server hasn't dealt with yet, and when. */
const waiting = new WeakMap<Button, { what: string; at: number }>();

/**
 * Sends a message to the game server. Without an open socket it is dropped. If the player wants a deed, and the
 * server passes over it in silence, he is told, but not of a second tap that came before the answer to the first.
 */
export function send<Id extends MessageId>(
	id: Id,
	values: MessageValues<Id>,
): void {
	const connection = Connection.get();
	const { now } = clock;
	const isDeed = PROTOCOL_STRUCTS.get(id)?.kind === "deed";
	if (isDeed) deedAt = now;
	if (!isDeed || !isWished()) {
		connection.send(id, values);
		return;
	}
	const { clicked } = Button;
	const asked = { what: [id, ...Object.values(values)].join(), at: now };
	const before = clicked && waiting.get(clicked);
	const isRepeated = before?.what === asked.what && before.at < now;
	const { answers } = connection;
	answers.unless(id, values, () => {
		if (!isRepeated) tellOfSilence();
		events.emit(EventEnum.REQUEST_PASSED_OVER, now);
	});
	if (!clicked || isRepeated) return;
	waiting.set(clicked, asked);
	answers.after(() => {
		if (waiting.get(clicked) === asked) waiting.delete(clicked);
	});
}

declare module "#framework/events" {
	interface EventPayloads {
		/** When it was sent. */
		[EventEnum.REQUEST_PASSED_OVER]: number;
	}
}
