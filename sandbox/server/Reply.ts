import type { MessageId, MessageValues } from "#network/Connection";

/** A message on its way to a player. */
export interface Reply {
	readonly id: MessageId;
	readonly values: Readonly<Record<string, unknown>>;
	/** Bytes behind the declared fields, for the few messages that have some. */
	readonly tail?: Uint8Array;
}

/** What a handler answers: one message, several in order, or nothing. */
export type Answer = Reply | readonly Reply[] | undefined;

export function reply<Id extends MessageId>(
	id: Id,
	values: MessageValues<Id>,
	tail?: Uint8Array,
): Reply {
	return { id, values, tail };
}

export function repliesOf(answer: Answer): readonly Reply[] {
	if (!answer) return [];
	return "id" in answer ? [answer] : answer;
}
