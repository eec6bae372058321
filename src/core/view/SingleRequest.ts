import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { warn } from "#utils/ui";

/** Milliseconds within which a second tap counts as a slip of the finger. */
const DOUBLE_TAP = 400;
/** Milliseconds after which the answer counts as lost. */
export const PATIENCE = 5000;
export const NO_ANSWER = "服务器没有回应，请稍后再试";

/** Keeps a button from paying twice: one request at a time, and no second one on a double tap. */
export class SingleRequest {
	private timeout: { cancel(): void } | null = null;
	private sentAt = Number.NEGATIVE_INFINITY;

	/**
	 * Without an owner to end with, call `answered` when it is no longer needed.
	 * `reload` asks for the state after a lost answer, since the request may have been carried out.
	 * `warning` tells the player of it.
	 */
	constructor(
		owner?: Component,
		private readonly reload?: () => void,
		private readonly warning = NO_ANSWER,
	) {
		owner?.atEnd(() => this.answered());
	}

	/** An answer is awaited. */
	get isPending(): boolean {
		return this.timeout !== null;
	}

	/** Runs the job that sends the request, unless one is under way. */
	run(job: () => void): void {
		if (this.timeout || clock.now - this.sentAt < DOUBLE_TAP) return;
		this.sentAt = clock.now;
		this.wait();
		job();
	}

	/** Starts to wait anew: for the next answer of a chain, or for one that costs nothing to ask for again. */
	wait(): void {
		this.timeout?.cancel();
		this.timeout = clock.after(PATIENCE, () => {
			this.timeout = null;
			warn(this.warning);
			this.reload?.();
		});
	}

	/** Call it when the answer has come. Returns whether one was awaited. */
	answered(): boolean {
		const { timeout } = this;
		timeout?.cancel();
		this.timeout = null;
		return timeout !== null;
	}
}
