import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { clock, type Timer } from "#engine/clock";
import { app } from "#framework/app";
import { events, type PayloadOf } from "#framework/events";
import {
	Connection,
	type MessageId,
	type ReceivedRecord,
} from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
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

/** Milliseconds from the end of a span until it is asked what has come of it. */
const MARGIN = 2000;

/**
 * The state of one feature. The role makes every cache anew at each server
 * entry; the handlers of the new one take the place of the old one's.
 */
export abstract class Cache {
	private nextQuestion?: Timer;
	/** Handles a message; a cache has one handler for each. */
	protected readonly on: Listen;

	/** The name is the key of all handlers: a fixed text, because names of classes are lost in builds. */
	constructor(name: string) {
		this.on = handlersOf(name);
	}

	/** Ends timers, jobs and subscriptions. The role calls it on a cache that is about to be replaced. */
	dispose(): void {
		events.offTarget(this);
		this.nextQuestion?.cancel();
	}

	/** Asks for a state anew that these answers change and don't tell. */
	protected askBehind(
		question: MessageId,
		...answers: readonly MessageId[]
	): void {
		for (const id of answers) this.on(id, () => send(question, {}));
	}

	/** Asks for a state anew that grows with the main city. */
	protected askOnRise(question: MessageId): void {
		this.listen(EventEnum.BUILD_LEVEL_UP, () => {
			const { cityLvlUpInfo } = app.role.mainCity;
			if (cityLvlUpInfo?.build_id === BuildEnum.MAIN_CITY) send(question, {});
		});
	}

	/** Asks for a state anew that grows with goods of these kinds. Among other rewards they come only with the whole warehouse, which `Material` has read by now. */
	protected askOnGain(question: MessageId, ...kinds: readonly number[]): void {
		let held = "";
		this.on(P.S_2_C_LOAD_RESOURCE_WAREHOUSE, () => {
			const { material } = app.role;
			const now = JSON.stringify(
				kinds.map((kind) => material.getItemById(kind)),
			);
			if (held && now !== held) send(question, {});
			held = now;
		});
	}

	/** Asks for a state anew when the first of these spans is over, in seconds: no server is bound to tell of that. */
	protected askAfter(spans: readonly number[], question: MessageId): void {
		this.nextQuestion?.cancel();
		if (spans.length)
			this.nextQuestion = clock.after(Math.min(...spans) * 1000 + MARGIN, () =>
				send(question, {}),
			);
	}

	/** Listens for an event for as long as the cache is in use. */
	protected listen<E extends EventEnum>(
		event: E,
		handler: (payload: PayloadOf<E>) => void,
	): void {
		events.on(event, handler, this);
	}
}
