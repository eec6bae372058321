import { readdirSync, readFileSync } from "node:fs";
import type { MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import type { Reply } from "#sandbox/server/Reply";
import type { TestGame } from "./TestGame";

const FOLDER = new URL("../../src/network/protocol/", import.meta.url);

const idOf = (name: string) => P[name as keyof typeof P] as MessageId;

/** What the declaration of each message says about it. */
const notes = new Map(
	readdirSync(FOLDER)
		.map((file) => readFileSync(new URL(file, FOLDER), "utf8"))
		.flatMap((text) => [
			...text.matchAll(
				/\/\*\*((?:(?!\*\/).)*)\*\/\s*export const \w+ = (?:ppclass|question|remark)\(\s*Protocol\.(\w+)/gs,
			),
		])
		.map(([, note = "", name = ""]) => [
			idOf(name),
			note.replace(/^[\s*]+/gm, ""),
		]),
);

/** Whether a server that agrees to the request answers it. */
export const isDeed = (id: number): boolean =>
	PROTOCOL_STRUCTS.get(id)?.isDeed ?? false;

/** The field of an answer that tells whether the server has agreed. */
const RESULT = /^(ret|res|result|err|error|err_?code|success|flag|retType)$/i;

/** With a result of 0 these refuse; in all others it means that the server has agreed. */
const REFUSED_BY_ZERO =
	/ANCIENT_CITY_(INSPIRE|FIND_REWARD)|ATHLETICS_DRAW_REWARD|PROJECT_TRAIN|EXCLUSIVE_WEAPON|BUY_MEDAL|TAVERN_TALK|SAVE_BATTLE_FORMATION|ACCOUNT_(NAME|CREATE)/;
/** And these only then. */
const REFUSED_ONLY_BY_ZERO =
	/COMPETITION_(SIGNUP_RES|SAVE_RES|LIKE|CHALLENGE)$/;

/** How the server refuses a request in its answer, with a usual code or one that nobody knows; nothing if it can only keep silent. */
export function refusalOf(
	request: number,
	values: Readonly<Record<string, unknown>>,
	isUsual: boolean,
): Reply | undefined {
	const note = notes.get(request as MessageId) ?? "";
	const [, answers = ""] = /Answered by ([^.]*)/.exec(note) ?? [];
	const names = [...answers.matchAll(/`(\w+)`/g)].map(([, name = ""]) => name);
	const own = messageName(request).replace("C_2_S_", "S_2_C_");
	for (const name of names.includes(own) ? [own] : names) {
		// It tells of a general, whatever was asked.
		if (name === "S_2_C_GENERALINFOS") continue;
		const id = idOf(name);
		const fields = PROTOCOL_STRUCTS.get(id)?.fields ?? [];
		const result = fields.find((field) => RESULT.test(field));
		if (!result) continue;
		const isOnlyZero = REFUSED_ONLY_BY_ZERO.test(name);
		const usual = isOnlyZero || REFUSED_BY_ZERO.test(name) ? 0 : 1;
		const repeated = fields
			.filter((field) => field in values)
			.map((field) => [field, values[field]]);
		return {
			id,
			values: {
				...Object.fromEntries(repeated),
				[result]: isUsual || isOnlyZero ? usual : 99,
			},
		};
	}
	return undefined;
}

/** Lets the server pass over a request, or answer it so, until the returned function is called. */
export function refuse(
	{ world }: TestGame,
	request: MessageId,
	answer?: Reply,
): () => void {
	const { requests } = world.game;
	const handlerOf = requests.handlerOf.bind(requests);
	requests.handlerOf = (id, role, record) =>
		id === request ? () => answer : handlerOf(id, role, record);
	return () => {
		requests.handlerOf = handlerOf;
	};
}
