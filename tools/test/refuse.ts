import type { MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import type { Reply } from "#sandbox/server/Reply";
import { resultOf } from "../check/results";
import type { TestGame } from "./TestGame";

/** Whether a server that agrees to the request answers it. */
export const isDeed = (id: number): boolean =>
	PROTOCOL_STRUCTS.get(id)?.kind === "deed";

/** With a result of 0 these refuse; in all others it means that the server has agreed. */
const REFUSED_BY_ZERO =
	/ANCIENT_CITY_(INSPIRE|FIND_REWARD)|ATHLETICS_DRAW_REWARD|PROJECT_TRAIN|EXCLUSIVE_WEAPON|BUY_MEDAL|TAVERN_TALK|SAVE_BATTLE_FORMATION|ACCOUNT_(NAME|CREATE)/;
/** These refuse only with 0, and those only with 1. */
const REFUSED_ONLY_BY_ZERO =
	/COMPETITION_(SIGNUP_RES|SAVE_RES|LIKE|CHALLENGE)$/;
const REFUSED_ONLY_BY_ONE = /CONQUER_RES|DOUBLE_RES_PRODUCT|STAGE_UPGRADE$/;

/** With 1 a sweep is over, and a tournament's fight lost. */
const REFUSED_FROM_TWO: readonly number[] = [
	P.S_2_C_INSTANCE_SWEEP_RES,
	P.S_2_C_TOURNAMENT_BATTLE_RESULT,
];

/** The first tells of a general, whatever was asked, and the second who has won. */
const TELLING: readonly number[] = [
	P.S_2_C_GENERALINFOS,
	P.S_2_C_ANCIENT_CITY_BATTLE_RES,
];

/** How the server refuses a request in its answer, with a usual code or one that nobody knows; nothing if it can only keep silent. */
export function refusalOf(
	request: number,
	values: Readonly<Record<string, unknown>>,
	isUsual: boolean,
): Reply | undefined {
	const { answers = [] } = PROTOCOL_STRUCTS.get(request) ?? {};
	const own =
		P[messageName(request).replace("C_2_S", "S_2_C") as keyof typeof P];
	for (const id of answers.includes(own) ? [own] : answers) {
		const result = resultOf(id);
		if (!result || TELLING.includes(id)) continue;
		const name = messageName(id);
		const fields = PROTOCOL_STRUCTS.get(id)?.fields ?? [];
		const isOnlyZero = REFUSED_ONLY_BY_ZERO.test(name);
		const isOnly = isOnlyZero || REFUSED_ONLY_BY_ONE.test(name);
		const least = REFUSED_FROM_TWO.includes(id) ? 2 : 1;
		const usual = isOnlyZero || REFUSED_BY_ZERO.test(name) ? 0 : least;
		// Some servers fill in nothing else.
		const repeated = fields
			.filter((field) => isUsual && field in values)
			.map((field) => [field, values[field]]);
		return {
			id: id as MessageId,
			values: {
				...Object.fromEntries(repeated),
				[result]: isUsual || isOnly ? usual : 99,
			},
		};
	}
	return undefined;
}

/** Lets the server pass over a request, or answer it so, until the returned function is called. */
export function refuse(
	{ world }: Pick<TestGame, "world">,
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
