import type { ChildData } from "#cache/child/ChildData";
import type { ChildPanelRequest } from "#cache/child/panels";
import { Component } from "#engine/Component";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { ask } from "#utils/spend";

export const askForChild = ({ pos }: ChildData) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });

/** Ends what the child is doing. A server may do so without a word: then its record tells. */
export const callHome = (child: ChildData) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, {
		pos: child.pos,
	})?.ifInDoubt(() => askForChild(child));

/** Asks before a step that the child can't take back. If no answer comes, the child's record tells whether it was taken. */
export function askBeforeStep(
	child: ChildData,
	question: string,
	step: () => SentRequest | undefined,
): void {
	const { pos, section } = child;
	const run = () => step()?.ifInDoubt(() => askForChild(child));
	ask(() =>
		child.section === section ? { question, target: pos, run } : null,
	);
}

/** What the school shows of one section of a child's life. */
export abstract class SchoolPanel extends Component {
	abstract updateInfo(child: ChildData, request: ChildPanelRequest): void;
}
