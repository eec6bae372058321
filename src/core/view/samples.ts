import { HyperTextItem } from "#core/common/HyperTextItem";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { stage } from "#engine/Stage";
import {
	Connection,
	type MessageId,
	type ReceivedRecord,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

/** A view by its name in `ViewModule`, or a tab of the common window by its menu id. */
type ViewName = keyof typeof V | `tab${number}`;

/**
 * What a file "*.samples.ts" exports by default: how to open the views that
 * need arguments, a dialog around them or a certain state. "NAME.state" shows a
 * further state of a view, and null marks one that can't stand alone.
 * Only tools and tests load samples.
 */
export type Samples = {
	readonly [Name in ViewName | `${ViewName}.${string}`]?:
		| (() => unknown)
		| null;
};

/** For each sample that waits, what stops its waiting. */
const ends = new Set<() => void>();

/** Leaves all samples that still wait for something unfinished. */
export function giveUp(): void {
	for (const end of ends) end();
	ends.clear();
}

/** The next message with this id; call it right after sending the request. */
export function answer<Id extends MessageId>(
	id: Id,
): Promise<ReceivedRecord<Id>> {
	const connection = Connection.get();
	return new Promise((resolve) => {
		const end = () => connection.off(id, "sample");
		const take = (record: ReceivedRecord<Id>) => {
			end();
			ends.delete(end);
			resolve(record);
		};
		connection.on(id, take, "sample");
		ends.add(end);
	});
}

/** Resolves with what `find` returns, in the first frame in which it returns something. */
export function until<T>(find: () => T | null | undefined | false): Promise<T> {
	return new Promise((resolve) => {
		const stop = clock.onFrame(() => {
			const found = find();
			if (!found) return;
			stop();
			ends.delete(stop);
			resolve(found);
		});
		ends.add(stop);
	});
}

/** Whether a toast floats on the screen. */
export const isToasting = () =>
	stage.scene.all(HyperTextItem).some(({ node }) => node.activeInTree);

/** Resolves once the toasts that tell what a sample has done have come and gone. */
export async function toasts(): Promise<void> {
	await until(isToasting);
	await until(() => !isToasting());
}

/** Data that a sample can't do without. */
export function needed<T>(value: T | null | undefined): T {
	if (value === null || value === undefined)
		throw new Error("the sample's data is missing");
	return value;
}

/** Ends phases of a contest with its gift code until it is in the wanted one. */
export async function skipPhases(
	giftTicket: string,
	isThere: () => boolean,
): Promise<void> {
	while (!isThere()) {
		send(P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket });
		await answer(P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY);
	}
}
