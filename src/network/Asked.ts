import { Connection } from "./Connection";

/**
 * What requests were about, for answers that don't name it. The server answers in order. What it has dealt
 * with in silence, as some do with what they refuse, is dropped, so that later answers keep their requests.
 */
export class Asked<What> {
	private waiting: { readonly what: What }[] = [];

	/** Requests that have no answer yet, the oldest first. */
	get all(): readonly What[] {
		return this.waiting.map(({ what }) => what);
	}

	/** Call it right behind the request. */
	add(what: What): void {
		const asked = { what };
		this.waiting.push(asked);
		Connection.get().answers.after(() => {
			this.waiting = this.waiting.filter((one) => one !== asked);
		});
	}

	/** Call it once for each answer: returns what that is about. */
	take(): What | undefined {
		return this.waiting.shift()?.what;
	}
}
