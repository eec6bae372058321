import { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { DOUBLE_TAP } from "#engine/tap";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import type { Outcome, SentRequest } from "#network/Requests";
import { send } from "#network/send";
import {
	NO_ANSWER,
	tellOfCut,
	tellOfDelay,
	tellOfSilence,
} from "#utils/refusal";
import { warn } from "#utils/ui";

/** One request of a window at a time, and no second one on a double tap. What costs something or can't be undone goes through `spend` or `ask`. */
export class SingleRequest {
	/** Ends the wait for the answer. */
	private stop: (() => void) | null = null;
	private sentAt = Number.NEGATIVE_INFINITY;

	/**
	 * Without an owner to end with, call `answered` when it is no longer needed.
	 * `reload` asks for what the window asks when it opens, as the server may know better when no answer comes.
	 */
	constructor(
		private readonly owner?: Component,
		private readonly reload?: () => void,
	) {
		owner?.atEnd(() => this.answered());
	}

	/** An answer is awaited. */
	get isPending(): boolean {
		return this.stop !== null;
	}

	/** Runs the job that sends the request, unless one is under way; then the player is told to wait. */
	run(job: () => void): void {
		if (Button.tappedAt - this.sentAt < DOUBLE_TAP) return;
		if (this.isPending) {
			tellOfDelay();
			return;
		}
		this.sentAt = Button.tappedAt;
		this.wait();
		job();
	}

	/** Starts to wait anew: for the next answer of a chain, or for one that costs nothing to ask for again. */
	wait(): void {
		if (this.owner?.isValid === false) return;
		this.answered();
		const { now } = clock;
		this.stop = Connection.get().requests.wait((outcome) =>
			this.giveUp(outcome, now),
		);
	}

	/** Sends at once, whatever is under way, and waits for the answer: for what `spend` has let through, or what can be asked twice. */
	send<Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
	): SentRequest | undefined {
		this.wait();
		return send(id, values);
	}

	private giveUp(outcome: Outcome, since: number): void {
		this.stop = null;
		const kinds = Connection.get().requests.kindsSince(since);
		if (outcome === "cut off") tellOfCut();
		else if (kinds.has("deed")) tellOfSilence();
		else if (kinds.has("query")) warn(NO_ANSWER);
		this.reload?.();
	}

	/** Call it when the answer has come. Returns whether one was awaited. */
	answered(): boolean {
		const { stop } = this;
		stop?.();
		this.stop = null;
		return stop !== null;
	}
}
