import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { arrivingComponent } from "#engine/Life";
import { Connection, type MessageId } from "./Connection";
import type { SentRequest } from "./Requests";

/** What was asked for as a window opened, and by which of its components. */
let openings: readonly (readonly [by: Component, query: SentRequest])[] = [];

/** Call it for each query that is sent. */
export function noteOpening(query: SentRequest): void {
	const by = arrivingComponent();
	if (!by) return;
	const { type, values } = query;
	// A tab that is shown again asks again.
	const others = openings.filter(
		([one, asked]) =>
			one.isValid && !(one === by && asked.isFor(type.type, values)),
	);
	openings = [...others, [by, query]];
}

/** Asks for the same once more, as the server may have done what it hasn't answered. Whoever has waited for that asks first, maybe for some of it. */
export function askAgain(asked = openings): void {
	clock.soon(() => {
		const connection = Connection.get();
		const due = asked.filter(
			([by, { type }]) =>
				by.isActive && !connection.requests.underWay(type.type),
		);
		for (const [, { type, values }] of due)
			connection.send(type.type as MessageId, values as never);
	});
}

/**
 * Call it when the deed is answered: what was asked before it, and comes later, may tell of the time before. It counts
 * for nothing, and is asked once more. So is what was asked since, and came sooner: it may have told of the deed
 * already, so that its answer has counted the same twice.
 */
export function renewBehind({ sentAt }: SentRequest): void {
	for (const opening of openings) {
		const [, query] = opening;
		const isEarlier = query.sentAt < sentAt;
		if (!isEarlier && query.outcome) askAgain([opening]);
		if (!isEarlier || !query.isUnderWay) continue;
		query.isOutdated = true;
		query.afterwards(() => {
			query.isOutdated = false;
			askAgain([opening]);
		});
	}
}
