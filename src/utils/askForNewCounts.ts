import type { MessageId } from "#network/Connection";
import type { SentRequest } from "#network/Requests";
import { spend } from "./spend";

/** Asks for the counts that a deed has changed, unless they have come with its answer. What the player wants next waits for them. */
export function askForNewCounts(
	deed: SentRequest | undefined,
	counts: MessageId,
	ask: () => void,
): void {
	deed?.afterwards(() => {
		if (!deed.heard.has(counts)) spend(() => ({ target: ask, run: ask }));
	});
}
