import { clock } from "#engine/clock";
import { Connection, type MessageId } from "./Connection";
import type { RecordOf } from "./protocol/ProtocolBase";
import type { Messages } from "./protocol/records";
import { PATIENCE, type SentRequest } from "./Requests";

/** The values of the request that the message in hand answers, if that has this id: few answers tell what they are about. */
export function answeredRequest<Id extends MessageId>(
	id: Id,
): RecordOf<Messages[Id]> | undefined {
	const { answered } = Connection.get().requests;
	return answered?.type.type === id
		? (answered.values as RecordOf<Messages[Id]>)
		: undefined;
}

/** What else requests were about. */
export class Asked<What> {
	/** For those that may still be answered, the oldest first. */
	private readonly kept = new Map<SentRequest, What>();

	/** What is under way. */
	get pending(): readonly What[] {
		return [...this.kept]
			.filter(([{ outcome }]) => !outcome)
			.map(([, what]) => what);
	}

	/** The same, and what the server may still answer after a long silence. */
	get all(): readonly What[] {
		return [...this.kept.values()];
	}

	/** Keeps what the request is about until it is answered, or there is no hope of that. */
	add(what: What, request: SentRequest | undefined): void {
		if (!request) return;
		this.kept.set(request, what);
		request.afterwards((outcome) => {
			const forget = () => this.kept.delete(request);
			// The rest of an answer may take its time.
			if (outcome === "answered") clock.after(PATIENCE, forget);
			else if (outcome === "cut off") forget();
		});
	}

	/** Call it once for each answer: returns what that is about. */
	take(): What | undefined {
		const { answered } = Connection.get().requests;
		const what = answered && this.kept.get(answered);
		if (answered) this.kept.delete(answered);
		return what;
	}

	/** As `take`, but only tells whether nothing was asked for since, so that the answer still counts. */
	takeLatest(): boolean {
		const asked = [...this.kept.keys()];
		const latest = asked.at(-1);
		// The end of a list that has stalled is known as nobody's answer any more: it ends the oldest one.
		const answered = Connection.get().requests.answered ?? asked[0];
		if (answered) this.kept.delete(answered);
		// It may be the answer to a repetition.
		return !latest || !!answered?.isFor(latest.type.type, latest.values);
	}
}
