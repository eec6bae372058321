import type { ChatMessage } from "#cache/ChatMgr";
import {
	ChatMsgType as Channel,
	ChatReportType,
	InviteType,
} from "#core/enum/ChatEnum";
import { localStore } from "#framework/LocalStore";

const KEY = "chat_filter";

/** Kinds of lines that can be left out everywhere; smaller numbers are channels. */
const LineKind = {
	SYSTEM: 21,
	INVITATION: 22,
	REPORT: 23,
	SHOWN: 24,
} as const;

const invitations: readonly number[] = Object.values(InviteType);
const reports: readonly number[] = Object.values(ChatReportType);

/** What the player has chosen not to see: channels, and kinds of lines. */
export const leftOut = (): readonly number[] => localStore.get<number>(KEY, []);

export function leaveOut(id: number, isLeftOut: boolean): void {
	const others = leftOut().filter((other) => other !== id);
	localStore.set(KEY, isLeftOut ? [...others, id] : others);
}

/** The lines that the player wants to see. Only the channel of all others can do without some of them. */
export function filtered(
	lines: readonly ChatMessage[],
	channel: number,
): readonly ChatMessage[] {
	const out = leftOut();
	if (!out.length) return lines;
	const isAll = channel === Channel.CHAT_ALL;
	return lines.filter(
		(line) =>
			!(isAll && out.includes(line.msg_type)) && !out.includes(kindOf(line)),
	);
}

function kindOf({ playerName, show_content }: ChatMessage): number {
	const link = /_chatItemClick" param="(\d+)/.exec(show_content)?.[1];
	if (link === undefined) return playerName ? 0 : LineKind.SYSTEM;
	if (invitations.includes(Number(link))) return LineKind.INVITATION;
	return reports.includes(Number(link)) ? LineKind.REPORT : LineKind.SHOWN;
}
