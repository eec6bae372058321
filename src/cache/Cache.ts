import type { EventEnum } from "#core/enum/EventEnum";
import { events, type PayloadOf } from "#framework/events";
import {
	Connection,
	type MessageId,
	type ReceivedRecord,
} from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { send } from "#network/send";

/** Registers the handler of a message. */
export type Listen = <Id extends MessageId>(
	id: Id,
	handler: (record: ReceivedRecord<Id>) => void,
) => void;

/** Registers handlers under a name, one for each message. They take the place of those that had the name before. */
export function handlersOf(name: string): Listen {
	const handled = new Set<MessageId>();
	return (id, handler) => {
		if (handled.has(id))
			throw new Error(`${name} handles ${messageName(id)} already`);
		handled.add(id);
		Connection.get().on(id, handler, name);
	};
}

/**
 * The state of one feature. The role makes every cache anew at each server
 * entry; the handlers of the new one take the place of the old one's.
 */
export abstract class Cache {
	/** False once another one has taken its place. */
	isValid = true;
	/** Handles a message; a cache has one handler for each. */
	protected readonly on: Listen;
	private readonly ends: (() => void)[] = [];

	/** The name is the key of all handlers: a fixed text, because names of classes are lost in builds. */
	constructor(name: string) {
		this.on = handlersOf(name);
	}

	/** Ends timers, jobs and subscriptions. The role calls it on a cache that is about to be replaced. */
	dispose(): void {
		this.isValid = false;
		events.offTarget(this);
		for (const end of this.ends) end();
	}

	/** Runs when another cache takes the place of this one. */
	protected atEnd(job: () => void): void {
		this.ends.push(job);
	}

	/** Asks for a state anew that these answers change and don't tell: once behind several, such as those to "take off all". Returns what asks, for a handler that does more. */
	protected askBehind(
		query: MessageId,
		...answers: readonly MessageId[]
	): () => void {
		const ask = () => {
			const { requests } = Connection.get();
			const deed = requests.answered?.type.type;
			if (!deed || !requests.underWay(deed)) send(query, {});
		};
		for (const id of answers) this.on(id, ask);
		return ask;
	}

	/** Listens for an event for as long as the cache is in use. */
	protected listen<E extends EventEnum>(
		event: E,
		handler: (payload: PayloadOf<E>) => void,
	): void {
		events.on(event, handler, this);
	}
}
