import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { arriveBy, arrivingComponent } from "#engine/Life";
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
export function askAgain(): void {
	clock.soon(() => {
		const connection = Connection.get();
		const due = openings.filter(
			([by, { type }]) =>
				by.isActive && !connection.requests.underWay(type.type),
		);
		for (const [by, { type, values }] of due)
			arriveBy(by, () =>
				connection.send(type.type as MessageId, values as never),
			);
	});
}
