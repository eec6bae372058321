import { settings } from "#config/settings";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { isRecord } from "#utils/isRecord";

/**
 * Asks whether this version may be played. The answer is the text that tells
 * why not, or nothing when it may. Fails when the board cannot be read.
 */
export async function requestBoard(
	version: string,
): Promise<string | undefined> {
	if (!settings.board) return undefined;
	const channel = app.server.platform;
	const answer = await http.get(settings.board, { version, channel });
	if (!isRecord(answer)) throw new Error("The board answers nonsense");
	return answer.closed ? String(answer.text ?? "") : undefined;
}
