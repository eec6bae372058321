import { guard } from "#engine/fault";
import { asWished, continued } from "#engine/wishes";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { afterAll, type SentRequest } from "#network/Requests";
import { showWaiting } from "./showWaiting";

/** It waits for the action before. */
interface Waiting<What> {
	readonly what: What;
	readonly job: () => void;
	/** Its button waits no longer. */
	readonly stop: () => void;
}

/** Something that was sent. */
interface Action<What> {
	readonly what: What;
	/** Whose it is: another server brings another one. */
	readonly role: typeof app.role;
	readonly sent: readonly SentRequest[];
	readonly next: Waiting<What>[];
}

/** One action at a time: the next one waits until the server has answered it. */
export class ActionLine<What> {
	private last: Action<What> | null = null;
	/** Those to which no answer has come. */
	private unanswered: Action<What>[] = [];

	/** By `isAlike` an action that may still be done casts doubt on the next one. */
	constructor(private readonly isAlike: (before: What, now: What) => boolean) {}

	/** What is under way, and what waits for that. Once its answer has begun to come, the same is a new wish. */
	get wishes(): readonly What[] {
		const { busy } = this;
		if (!busy) return [];
		const isUnderWay = busy.sent.some((one) => one.isUnderWay);
		return [...(isUnderWay ? [busy] : []), ...busy.next].map(
			({ what }) => what,
		);
	}

	/** The action for which the next one has to wait. */
	private get busy(): Action<What> | undefined {
		const { last } = this;
		const isBusy =
			last?.role === app.role && last.sent.some(({ outcome }) => !outcome);
		return isBusy ? last : undefined;
	}

	/** Whether the same was sent, may be done, and nobody knows. */
	mayBeDone(what: What): boolean {
		return this.unanswered.some(
			(action) =>
				action.role === app.role &&
				action.sent.some((one) => one.isInDoubt) &&
				this.isAlike(action.what, what),
		);
	}

	/** Runs the job at once, or when nothing is under way any more. */
	afterwards(what: What, job: () => void): void {
		this.take({ what, job: continued(job), stop: showWaiting() });
	}

	private take(waiting: Waiting<What>): void {
		const { busy } = this;
		if (busy) {
			busy.next.push(waiting);
			return;
		}
		waiting.job();
		waiting.stop();
	}

	/**
	 * Runs what sends the action, or only asks a further question. If the connection breaks before the server has
	 * answered, or a deed stays unanswered, nobody knows whether it was done. So the player is told, and neither it
	 * nor what waits for it is sent by itself. Otherwise `onDealt` can look at what has come of it.
	 */
	start(what: What, run: () => void, onDealt?: () => void): void {
		const { role } = app;
		const sent = Connection.get().requests.during(() =>
			guard("an action", () => asWished(run)),
		);
		if (!sent.length) return;
		const action: Action<What> = { what, role, sent, next: [] };
		this.last = action;
		afterAll(sent, (outcome) => {
			// This deed's answer tells how things stand, unless it came late: then it may have been for one of those.
			if (sent.some(({ type, isDue }) => type.kind === "deed" && isDue))
				this.unanswered = this.unanswered.filter(
					(one) => !this.isAlike(one.what, what),
				);
			const isInDoubt = sent.some((one) => one.isInDoubt);
			if (isInDoubt) this.unanswered.push(action);
			if (outcome === "answered") onDealt?.();
			const isLost = isInDoubt || outcome === "cut off";
			for (const waiting of action.next.splice(0))
				if (isLost) waiting.stop();
				else this.take(waiting);
		});
	}
}
