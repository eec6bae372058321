import { guard } from "#engine/fault";
import type { EventName } from "./app";

/**
 * What events carry, by name. Whoever emits an event adds it at the end of its own file:
 *
 *     declare module "#framework/events" {
 *         interface EventPayloads {
 *             [EventEnum.GENERAL_GOT_NEW]: number;
 *         }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the emitters fill it
export interface EventPayloads {}

/** What an event carries; nothing unless `EventPayloads` lists it. */
export type PayloadOf<E extends EventName> = E extends keyof EventPayloads
	? EventPayloads[E]
	: undefined;

type Handler = (payload: never) => void;

interface Listener {
	readonly handler: Handler;
	readonly target: object;
	readonly tag: unknown;
	gone: boolean;
}

/** Calls the listeners of an event at once, in the order in which they were added. */
export class EventCentre {
	private readonly listeners = new Map<string, readonly Listener[]>();

	on<E extends EventName>(
		event: E,
		handler: (payload: PayloadOf<E>) => void,
		target: object,
		tag?: unknown,
	): void {
		const known = this.listeners.get(event) ?? [];
		if (
			known.some(
				(l) => l.handler === handler && l.target === target && l.tag === tag,
			)
		)
			return;
		this.listeners.set(event, [
			...known,
			{ handler: handler as Handler, target, tag, gone: false },
		]);
	}

	/** Without a handler, every handler that the target has for the event under this tag goes. */
	off<E extends EventName>(
		event: E,
		handler: ((payload: PayloadOf<E>) => void) | null | undefined,
		target: object,
		tag?: unknown,
	): void {
		this.drop(
			event,
			(l) =>
				l.target === target &&
				l.tag === tag &&
				(!handler || l.handler === handler),
		);
	}

	/** Ends everything that the target listens to. */
	offTarget(target: object): void {
		for (const event of [...this.listeners.keys()])
			this.drop(event, (l) => l.target === target);
	}

	/** With a tag only listeners of that tag are called, without one only those that have none. Returns whether there was any. */
	emit<E extends EventName>(
		event: E,
		...[payload, tag]: Sent<PayloadOf<E>>
	): boolean {
		let isHeard = false;
		for (const l of this.listeners.get(event) ?? []) {
			if (l.gone || l.tag !== tag) continue;
			isHeard = true;
			guard(
				() => `event ${event}`,
				() => l.handler.call(l.target, payload as never),
			);
		}
		return isHeard;
	}

	/** How many listeners there are, for tests that look for forgotten ones. */
	get size(): number {
		let size = 0;
		for (const list of this.listeners.values()) size += list.length;
		return size;
	}

	private drop(event: string, leaves: (l: Listener) => boolean): void {
		const known = this.listeners.get(event);
		if (!known) return;
		const rest = known.filter((l) => {
			l.gone ||= leaves(l);
			return !l.gone;
		});
		if (rest.length) this.listeners.set(event, rest);
		else this.listeners.delete(event);
	}
}

/** An event without payload may be emitted by its name alone. */
type Sent<P> = undefined extends P
	? [payload?: P, tag?: unknown]
	: [payload: P, tag?: unknown];

export const events = new EventCentre();
