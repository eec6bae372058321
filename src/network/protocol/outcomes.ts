import { messageName } from "./messageName";
import {
	type MessageType,
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "./ProtocolBase";

/** These refuse what was asked for, and don't name it: most likely a request of such a name, the likeliest first. */
const REFUSALS: ReadonlyMap<number, readonly RegExp[]> = new Map([
	[
		P.S_2_C_BATTLE_FAILED,
		[
			/BATT?LE|ATTACK|CHALLENGE|CONQUER|OCCUPY|PLUNDER|SWEEP/,
			// Entries are seldom refused.
			/INSTANCE/,
		],
	],
	[P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, [/SCHOOL|PURPLE/]],
]);

/** Whether a server also tells it to who has asked for nothing. */
export const isNews = (id: number): boolean =>
	PROTOCOL_STRUCTS.get(id)?.kind === "news";

/** Whether it comes to somebody who hasn't asked for it: whose ship is robbed gets the same message as the robber. */
export const isUnasked = (
	id: number,
	{ isRobber }: Readonly<Record<string, unknown>>,
): boolean => id === P.S_2_C_SEA_TRADE_ROB && isRobber === 1;

/** Whether the message tells what became of such a request: news does only if it has no other answer. */
export function tellsOutcome(
	{ answers, kind }: MessageType,
	id: number,
): boolean {
	if (REFUSALS.has(id)) return kind === "deed";
	return answers.includes(id) && (!isNews(id) || answers.every(isNews));
}

/** How unlikely it is that the message, if it refuses, refuses such a request. */
export function doubtOfRefusal({ type }: MessageType, id: number): number {
	const names = REFUSALS.get(id) ?? [];
	const place = names.findIndex((name) => name.test(messageName(type)));
	return place < 0 ? names.length : place;
}
