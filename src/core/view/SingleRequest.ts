import { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { DOUBLE_TAP } from "#engine/tap";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { send } from "#network/send";
import { tellOfDelay, WAIT } from "#utils/ActionLine";
import { warn } from "#utils/ui";

/** Milliseconds after which the player is told that the answer is late. */
export const PATIENCE = 5000;
export const NO_ANSWER = "服务器还没有回应，请稍候";

/** One request of a window at a time, and no second one on a double tap. What costs something or can't be undone goes through `spend` or `ask`. */
export class SingleRequest {
	private timeout: { cancel(): void } | null = null;
	private sentAt = Number.NEGATIVE_INFINITY;

	/**
	 * Without an owner to end with, call `answered` when it is no longer needed.
	 * `reload` asks for the state when the server has dealt with the request but its answer didn't come.
	 * `refusal` tells the player of that.
	 */
	constructor(
		private readonly owner?: Component,
		private readonly reload?: () => void,
		private readonly refusal?: string,
	) {
		owner?.atEnd(() => this.answered());
	}

	/** An answer is awaited. */
	get isPending(): boolean {
		return this.timeout !== null;
	}

	/** Runs the job that sends the request, unless one is under way; then the player is told to wait. */
	run(job: () => void): void {
		if (Button.tappedAt - this.sentAt < DOUBLE_TAP) return;
		if (this.timeout) {
			tellOfDelay(WAIT);
			return;
		}
		this.sentAt = Button.tappedAt;
		this.wait();
		job();
	}

	/** Starts to wait anew: for the next answer of a chain, or for one that costs nothing to ask for again. */
	wait(): void {
		if (this.owner?.isValid === false) return;
		this.timeout?.cancel();
		const timeout = clock.after(PATIENCE, () => {
			tellOfDelay(NO_ANSWER);
			Connection.get().answers.after(() => {
				if (this.timeout !== timeout) return;
				this.timeout = null;
				if (this.refusal) warn(this.refusal);
				this.reload?.();
			});
		});
		this.timeout = timeout;
	}

	/** Sends at once, whatever is under way, and waits for the answer: for what `spend` has let through, or what can be asked twice. */
	send<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
		this.wait();
		send(id, values);
	}

	/** Call it when the answer has come. Returns whether one was awaited. */
	answered(): boolean {
		const { timeout } = this;
		timeout?.cancel();
		this.timeout = null;
		return timeout !== null;
	}
}
