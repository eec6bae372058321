import { clock } from "#engine/clock";
import { messageName } from "./protocol/messageName";
import { PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";
import type { SentRequest } from "./Requests";

/** Deeds behind which a server may rightly tell what it has told before, such as where an army is. */
const REPEATING =
	/_(ENTER_INSTANCE|NEW_FCM|TEAM_PLAYER_MOVE|RETIRE_FROM_CITY)$/;
/** The packet that a message came in, and what troops gain by the second. */
const UNTOLD = /^(pp|add_up_time|point(Shu|Wu|Wei))$/;

/** How things stand by the server's word. Some refuse a deed only by telling the same again. */
export class KnownStates {
	/** What queries are answered by, too. */
	private readonly states = new Set(
		[...PROTOCOL_STRUCTS.values()]
			.filter(({ kind }) => kind === "query")
			.flatMap(({ answers }) => answers),
	);
	private readonly texts = new Map<number, string>();
	/** When each message has last told anything new. */
	private readonly changedAt = new Map<number, number>();

	/** Call it for each message that comes. */
	hear(id: number, message: object, answered?: SentRequest): void {
		if (this.states.has(id)) {
			const text = textOf(message);
			if (this.texts.get(id) === text) return;
			this.texts.set(id, text);
		} else if (answered)
			// The result of a deed may stand for the states that it has changed.
			for (const state of answered.type.answers)
				if (!answered.heard.has(state)) this.texts.delete(state);
		this.changedAt.set(id, clock.now);
	}

	/** Whether nothing that has come or may come for the deed has told anything new since. */
	areSameSince({ type, heard, sentAt }: SentRequest): boolean {
		const isSame = (id: number) => (this.changedAt.get(id) ?? -1) < sentAt;
		return (
			!REPEATING.test(messageName(type.type)) &&
			[...type.answers, ...heard].every(isSame)
		);
	}
}

const textOf = (message: object): string =>
	JSON.stringify(message, (key, value) =>
		UNTOLD.test(key) ? 0 : typeof value === "bigint" ? `${value}` : value,
	);
