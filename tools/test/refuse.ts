import type { MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import type { Answer, Reply } from "#sandbox/server/Reply";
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

/** How an answer refuses: the field that tells it, a usual value, and one that nobody knows. */
type Codes = readonly [field: string, usual: unknown, strange: unknown];

/** For those that refuse otherwise than by a result, or by a usual one. */
const REFUSED_BY = new Map<number, Codes>([
	[P.S_2_C_BUY_VIP_REWARD_GIFT, ["rewardInfo", 0, 0]],
	[P.S_2_C_COMPETITION_CHEER_RES, ["status", 0, 0]],
	[P.S_2_C_CONFIDANT_DIVORCE, ["flag", 1, 99]],
	[P.S_2_C_EXTERNAL_ACCOUNT_GIFT_PAY, ["retType", 1, 99]],
	[P.S_2_C_FORMATION_GENARAL_CHANGE_RES, ["change_res", 1, 3]],
	[P.S_2_C_INSTANCE_SWEEP_RES, ["end_cause", 2, 99]],
	[P.S_2_C_MILITARY_BOOK_SET, ["bookId", -1, -1]],
	[P.S_2_C_NEWWORLD_ENTER, ["enter_status", 4, 99]],
	[P.S_2_C_PASS_PORT_SENIOR_UNLOCK, ["ep_id", 0, -1]],
	[P.S_2_C_REBUILD_SOLDIER_RES, ["op", 1, 99]],
	[P.S_2_C_SEA_FEST_EXCHANGE_GIFT, ["index", 0, -1]],
	[P.S_2_C_TAVERN_ATTRI_ADD, ["addNum", 0, 0]],
	// With 1 the fight is lost.
	[P.S_2_C_TOURNAMENT_BATTLE_RESULT, ["ret", 2, 99]],
	[P.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM, ["item", ";", ""]],
]);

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
		const [field, usual, strange] = codesOf(id) ?? [];
		if (!field) continue;
		// Some servers fill in nothing else.
		const repeated = (PROTOCOL_STRUCTS.get(id)?.fields ?? [])
			.filter((name) => isUsual && name in values)
			.map((name) => [name, values[name]]);
		return {
			id: id as MessageId,
			values: {
				...Object.fromEntries(repeated),
				[field]: isUsual ? usual : strange,
			},
		};
	}
	return undefined;
}

function codesOf(answer: number): Codes | undefined {
	const codes = REFUSED_BY.get(answer);
	const result = resultOf(answer);
	if (codes || !result || TELLING.includes(answer)) return codes;
	const name = messageName(answer);
	const isOnlyZero = REFUSED_ONLY_BY_ZERO.test(name);
	const isOnly = isOnlyZero || REFUSED_ONLY_BY_ONE.test(name);
	const usual = isOnlyZero || REFUSED_BY_ZERO.test(name) ? 0 : 1;
	return [result, usual, isOnly ? usual : 99];
}

/**
 * Lets the server answer such a request otherwise, until the returned function is called. `usual` does what the role
 * has asked for, and returns its answer.
 */
export function answerBy(
	{ world }: Pick<TestGame, "world">,
	request: MessageId,
	handle: (usual: () => Answer) => Answer,
): () => void {
	const { requests } = world.game;
	const handlerOf = requests.handlerOf.bind(requests);
	requests.handlerOf = (id, role, record) =>
		id === request
			? () => handle(() => handlerOf(id, role, record)?.(role, record))
			: handlerOf(id, role, record);
	return () => {
		requests.handlerOf = handlerOf;
	};
}

/** Lets the server pass over a request, or answer it so, until the returned function is called. */
export const refuse = (
	game: Pick<TestGame, "world">,
	request: MessageId,
	answer?: Reply,
): (() => void) => answerBy(game, request, () => answer);
