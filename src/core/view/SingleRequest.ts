import { EventEnum } from "#core/enum/EventEnum";
import { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { clock, type Timer } from "#engine/clock";
import { DOUBLE_TAP } from "#engine/tap";
import { events } from "#framework/events";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { hasAskedForDeed, send } from "#network/send";
import { WAIT } from "#utils/ActionLine";
import { tellOfDelay, tellOfSilence, tellRefusal } from "#utils/refusal";

/** Milliseconds after which the player is told that the answer is late. */
export const PATIENCE = 5000;
/** The last of them, in which a server answers a small question. */
const REPLY = 400;
export const NO_ANSWER = "服务器还没有回应，请稍候";

/** One request of a window at a time, and no second one on a double tap. What costs something or can't be undone goes through `spend` or `ask`. */
export class SingleRequest {
	private timeout: Timer | null = null;
	private sentAt = Number.NEGATIVE_INFINITY;

	/**
	 * Without an owner to end with, call `answered` when it is no longer needed.
	 * `reload` asks for what else the server may know better when it has passed over the request in silence.
	 */
	constructor(
		private readonly owner?: Component,
		private readonly reload?: () => void,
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
		this.answered();
		const { now } = clock;
		this.timeout = clock.after(PATIENCE - REPLY, () => this.askBehind(now));
		events.on(
			EventEnum.REQUEST_PASSED_OVER,
			(sentAt) => {
				if (sentAt === now) this.giveUp(now);
			},
			this,
		);
	}

	/** Sends at once, whatever is under way, and waits for the answer: for what `spend` has let through, or what can be asked twice. */
	send<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
		this.wait();
		send(id, values);
	}

	/** Finds out whether the server is slow, or will never answer. */
	private askBehind(since: number): void {
		const { timeout } = this;
		const delay = clock.after(REPLY, () => {
			if (this.timeout === timeout) tellOfDelay(NO_ANSWER);
		});
		Connection.get().answers.after(() => {
			delay.cancel();
			if (this.timeout === timeout) this.giveUp(since);
		});
	}

	private giveUp(since: number): void {
		if (!this.answered()) return;
		if (hasAskedForDeed(since)) tellOfSilence();
		else tellRefusal();
		this.reload?.();
	}

	/** Call it when the answer has come. Returns whether one was awaited. */
	answered(): boolean {
		const { timeout } = this;
		timeout?.cancel();
		this.timeout = null;
		events.off(EventEnum.REQUEST_PASSED_OVER, null, this);
		return timeout !== null;
	}
}
