import { clock } from "#engine/clock";
import { Connection } from "./Connection";
import { PATIENCE, type SentRequest } from "./Requests";

interface Entry<What> {
	readonly what: What;
	readonly request: SentRequest;
}

/** What requests were about, for answers that don't name it. */
export class Asked<What> {
	/** Those that may still be answered, the oldest first. */
	private waiting: Entry<What>[] = [];

	/** What is under way. */
	get pending(): readonly What[] {
		return this.waiting
			.filter(({ request }) => !request.outcome)
			.map(({ what }) => what);
	}

	/** The same, and what the server may still answer after a long silence. */
	get all(): readonly What[] {
		return this.waiting.map(({ what }) => what);
	}

	/** Keeps what the request is about until it is answered, or there is no hope of that. */
	add(what: What, request: SentRequest | undefined): void {
		if (!request) return;
		const entry = { what, request };
		this.waiting.push(entry);
		Connection.get().requests.letPass(request);
		request.afterwards((outcome) => {
			// The rest of an answer may take its time.
			if (outcome === "answered") clock.after(PATIENCE, () => this.drop(entry));
			else if (outcome === "cut off") this.drop(entry);
		});
	}

	/** Call it once for each answer: returns what that is about. */
	take(): What | undefined {
		const entry = this.next;
		this.drop(entry);
		return entry?.what;
	}

	/** As `take`, but only tells whether nothing was asked for since, so that the answer still counts. */
	takeLatest(): boolean {
		const entry = this.next;
		const isLatest = entry === this.waiting.at(-1);
		this.drop(entry);
		return isLatest;
	}

	private get next(): Entry<What> | undefined {
		const { answered } = Connection.get().requests;
		return this.waiting.find(({ request }) =>
			answered ? request === answered : request.outcome === "answered",
		);
	}

	private drop(entry: Entry<What> | undefined): void {
		this.waiting = this.waiting.filter((one) => one !== entry);
	}
}
