import { WAIT } from "#utils/refusal";
import { warn } from "#utils/ui";

/** Whether the answer that a tap needs has come. Tells the player to wait when not. */
export function checkKnown<Answer extends object>(
	answer: Answer | boolean | null | undefined,
): answer is Answer | true {
	if (!answer) warn(WAIT);
	return Boolean(answer);
}
