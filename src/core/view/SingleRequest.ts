import { asWished, countTap } from "#engine/wishes";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { askAgain } from "#network/openings";
import { afterAll, type Outcome, type SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { NO_ANSWER, tellOfDelay, tellOfSilence } from "#utils/refusal";
import { warn } from "#utils/ui";

/** One request of a window at a time, and no second one on a double tap. What costs something or can't be undone goes through `spend` or `ask`. */
export class SingleRequest {
	/** What it has sent last. */
	private sent: readonly SentRequest[] = [];

	/** `reload` asks for what the owner hasn't asked for as it opened, as the server may know better when no answer comes. */
	constructor(
		private readonly owner?: { readonly isValid: boolean },
		private readonly reload?: () => void,
	) {}

	/** An answer is awaited. */
	get isPending(): boolean {
		return this.sent.some(({ isUnderWay }) => isUnderWay);
	}

	/** The message in hand answers it. */
	get isAnswered(): boolean {
		const { answered } = Connection.get().requests;
		return this.sent.some((request) => request === answered);
	}

	/** Runs the job that sends the request, unless one is under way; then the player is told to wait. */
	run(job: () => void): void {
		if (!countTap()) return;
		if (this.isPending) tellOfDelay();
		else this.follow(job);
	}

	/** Runs the job that sends the request, whatever is under way: for what `spend` has let through, or what can be asked twice. */
	follow(job: () => void): readonly SentRequest[] {
		const sent = Connection.get().requests.during(job);
		// A slip of the finger, or the same again, leaves what is under way.
		if (!sent.length) return sent;
		this.sent = sent;
		const end = (outcome: Outcome) => {
			if (this.sent !== sent) return;
			this.sent = [];
			if (outcome !== "answered" && this.owner?.isValid !== false)
				this.giveUp(sent, outcome);
		};
		// The steps of a run are wished for, too.
		asWished(() => afterAll(sent, end));
		return sent;
	}

	/** As `follow`, for one message. */
	send<Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
	): SentRequest | undefined {
		const [request] = this.follow(() => send(id, values));
		return request;
	}

	private giveUp(sent: readonly SentRequest[], outcome: Outcome): void {
		const hasDeed = sent.some(({ type }) => type.kind === "deed");
		// Of a lost connection he is told once for all. What is only asked behind a deed says nothing about it.
		if (outcome === "unanswered")
			if (!hasDeed) warn(NO_ANSWER);
			else if (sent.some((one) => one.isInDoubt)) tellOfSilence();
		if (hasDeed) askAgain();
		this.reload?.();
	}

	/** Waits no longer: no answer will come. */
	forget(): void {
		this.sent = [];
	}
}
