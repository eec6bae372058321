import { handlersOf } from "#cache/Cache";
import { clock } from "#engine/clock";
import { Connection, type MessageId } from "#network/Connection";
import { GOODS } from "#network/protocol/news";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { tellRefusal } from "#utils/refusal";

type Values = Readonly<Record<string, unknown>>;

/** They may change nothing and be done, or tell of a refusal in another way. */
const EXCEPTIONS: readonly number[] = [
	P.C_2_S_ENTER_INSTANCE,
	P.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM,
	P.C_2_S_MASTER_SET_HEAD_PORTRAIT,
];
/** Fields by which a state tells of which of several things it is. */
const SUBJECT =
	/^(pos|blood|activityType|(area|page|instance|npc|world_area)_id)$/;
/** The packet itself, and what goes on without the role. */
const UNTOLD: readonly string[] = [
	"pp",
	"add_up_time",
	"pointShu",
	"pointWu",
	"pointWei",
];

/**
 * Many deeds are answered by the state that they change. A server refuses them by sending it as it was, which no
 * window notices: the player is told then.
 */
export function watchSilentRefusals(): void {
	const on = handlersOf("silent refusals");
	const toDeeds = answersTo("deed");
	const states = new Set(
		[...answersTo("query")].filter((id) => toDeeds.has(id)),
	);
	/** What was told last, by message and subject. */
	const known = new Map<string, string>();
	/** When each kind of message has last told anything new. */
	const changedAt = new Map<number, number>();
	const judged = new WeakSet<SentRequest>();

	const hasChangedNothing = ({ type, heard, sentAt }: SentRequest) =>
		[...heard].every((id) => states.has(id)) &&
		[...type.answers, ...GOODS].every(
			(id) => (changedAt.get(id) ?? -1) < sentAt,
		);

	for (const id of new Set([...states, ...GOODS]))
		on(id as MessageId, (record: Values) => {
			const subject = `${id} ${subjectOf(record)}`;
			const text = textOf(record);
			if (known.get(subject) !== text) changedAt.set(id, clock.now);
			known.set(subject, text);
			const { answered } = Connection.get().requests;
			if (answered?.type.kind !== "deed" || judged.has(answered)) return;
			judged.add(answered);
			if (EXCEPTIONS.includes(answered.type.type)) return;
			answered.afterwards(() => {
				if (hasChangedNothing(answered)) tellRefusal();
			});
		});
}

/** All that a server may answer to such requests. */
const answersTo = (kind: string): Set<number> =>
	new Set(
		[...PROTOCOL_STRUCTS.values()]
			.filter((type) => type.kind === kind)
			.flatMap(({ answers }) => answers),
	);

const textOf = (record: Values): string =>
	JSON.stringify(record, (key, value) =>
		UNTOLD.includes(key) ? 0 : typeof value === "bigint" ? `${value}` : value,
	);

/** A record may hold just another one. */
const subjectOf = (record: Values): string =>
	Object.entries(record)
		.flatMap(([key, value]) =>
			key !== "pp" && typeof value === "object" && !Array.isArray(value)
				? Object.entries(value ?? {})
				: [[key, value]],
		)
		.filter(([key]) => SUBJECT.test(`${key}`))
		.map(([, value]) => value)
		.join();
