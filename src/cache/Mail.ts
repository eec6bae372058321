/*
 * Holds the mail box in two layers: a short list of entries, and the full letters in a map filled
 * on demand. Server messages drive both; a new list replaces the old one whole and drops loaded
 * letters it no longer names. A caller loads a category, waits for the loaded event and then reads
 * the letters. Reading changes the state at once, while claiming waits for the server's answer.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { MailInfo } from "#network/protocol/mail";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { tellRefusal } from "#utils/refusal";

export type MailRecord = RecordOf<typeof MailInfo>;
type List = ReceivedRecord<typeof P.S_2_C_MAILLIST_ID>["mailList"];
type AllRewards = ReceivedRecord<typeof P.S_2_C_MAIL_DRAW_ALL_REWARD>;

const READ = 2;
/**
 * Serves both as the reply that means success and as the `get_state` of a claimed letter.
 */
const CLAIMED = 1;

/** The role's mail box: the list of all mails, and the full letters that have been loaded. */
export class Mail extends Cache {
	allMailList: List = [];
	/** Mail has come that the player has not looked at. */
	isHasNewMail = false;

	/**
	 * Stays false until the first list is taken, so that later lists don't announce old unread
	 * mail again.
	 */
	private hasList = false;
	/**
	 * Keyed by the id as text; lookups must convert with `String` too.
	 */
	private readonly letters = new Map<string, MailRecord>();

	constructor() {
		super("Mail");
		this.on(P.S_2_C_MAILLIST_ID, ({ mailList }) => this.takeList(mailList));
		this.on(P.S_2_C_NEW_MAIL, ({ mail_id, mail_type }) => {
			this.announce();
			// It may come behind a list that holds the letter.
			const isListed = this.allMailList.some(
				(one) => String(one.mail_id) === String(mail_id),
			);
			// The entry goes in front as unread, and passing the old entries along keeps their
			// loaded letters.
			if (!isListed)
				this.takeList([{ mail_id, mail_type, state: 0 }, ...this.allMailList]);
		});
		this.on(P.S_2_C_MAIL_INFO, (record) => this.takeLetters(record));
		this.on(P.S_2_C_MAIL_END, () => events.emit(EventEnum.MAIL_LOADED));
		this.on(P.S_2_C_GET_REWARD_REPLY, ({ reply }) => this.takeClaim(reply));
		this.on(P.S_2_C_MAIL_DRAW_ALL_REWARD, (record) => this.takeAll(record));
		// No handler here removes a deleted letter itself; it goes when `takeList` gets a list
		// without its id.
		this.askBehind(P.C_2_S_MAIL_INFO, P.S_2_C_DELMAIL_RES);
	}

	/** Asks for the full letters of a category; `MAIL_LOADED` follows if it has any. */
	load(category: MAIL_TYPE): void {
		const ids = this.idsOf(category);
		if (ids.length)
			send(P.C_2_S_RECV_MAIL, { mailNums: ids.length, recvMailId: ids });
	}

	/** How many letters a category has, loaded or not. */
	countOf(category: MAIL_TYPE): number {
		return this.idsOf(category).length;
	}

	/** The loaded letters of a category, newest first. */
	lettersOf(category: MAIL_TYPE): MailRecord[] {
		// Ids that aren't loaded yet drop out: with 5, 9 and 7 listed and 7 not loaded, the result
		// is 9, 5. The sort works on a new array, so the list keeps its order.
		return this.idsOf(category)
			.flatMap((id) => this.letters.get(String(id)) ?? [])
			.sort((a, b) => (a.id < b.id ? 1 : -1));
	}

	markRead(letter: MailRecord): void {
		// A second call for the same letter stops here and sends nothing.
		if (letter.state !== 0) return;
		letter.state = READ;
		const entry = this.allMailList.find(
			({ mail_id }) => String(mail_id) === String(letter.id),
		);
		// The list entry is a record apart from the letter, so both need the new state.
		if (entry) Object.assign(entry, { state: READ });
		send(P.C_2_S_READL_MAIL, { mail_id: letter.id });
	}

	claim(letter: MailRecord): void {
		// Nothing changes locally until `takeClaim` gets the reply.
		send(P.C_2_S_MAIL_REWARD, { mail_id: letter.id });
	}

	private idsOf(category: MAIL_TYPE) {
		const isAll = category === MAIL_TYPE.MAIL_TYPE_ALL;
		return this.allMailList
			.filter(({ mail_type }) => isAll || mail_type === category)
			.map(({ mail_id }) => mail_id);
	}

	private takeList(list: List): void {
		this.allMailList = list;
		const kept = new Set(list.map(({ mail_id }) => String(mail_id)));
		for (const id of this.letters.keys())
			if (!kept.has(id)) this.letters.delete(id);
		// What lies unread when the player arrives is news to him.
		if (!this.hasList && list.some(({ state }) => !state)) this.announce();
		this.hasList = true;
		events.emit(EventEnum.NEW_MAIL);
	}

	private takeLetters({
		data_len,
		pp,
	}: ReceivedRecord<typeof P.S_2_C_MAIL_INFO>): void {
		// Must be set before the loop, which has no count of letters and reads until nothing
		// remains.
		pp.end = data_len + 2;
		while (pp.remaining > 0) {
			const letter = Connection.get().parsePacket(MailInfo, pp);
			// A letter loaded again replaces the earlier object under its id.
			this.letters.set(String(letter.id), letter);
		}
	}

	private takeClaim(reply: number): void {
		if (reply !== CLAIMED) {
			tellRefusal();
			return;
		}
		// The id comes from the request, not from the reply. Without a request the lookup finds no
		// letter and the method ends without an event.
		const { mail_id } = answeredRequest(P.C_2_S_MAIL_REWARD) ?? {};
		const letter = this.letters.get(String(mail_id));
		if (!letter) return;
		letter.get_state = CLAIMED;
		events.emit(EventEnum.MAIL_CLAIMED, letter);
	}

	private takeAll({ draw_mail_ids, mail_rewards }: AllRewards): void {
		for (const mail_id of draw_mail_ids) {
			const letter = this.letters.get(String(mail_id));
			if (letter) Object.assign(letter, { state: READ, get_state: CLAIMED });
			// Sent for letters that aren't loaded too.
			send(P.C_2_S_READL_MAIL, { mail_id });
		}
		events.emit(EventEnum.MAIL_ALL_CLAIMED, mail_rewards);
		send(P.C_2_S_MAIL_INFO, {});
	}

	private announce(): void {
		this.isHasNewMail = true;
		events.emit(EventEnum.NEW_MAIL_TIPS);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.MAIL_CLAIMED]: MailRecord;
		[EventEnum.MAIL_ALL_CLAIMED]: AllRewards["mail_rewards"];
	}
}
