import type { ChildData } from "#cache/child/ChildData";
import type { ChildPanelRequest } from "#cache/child/panels";
import { SingleRequest } from "#core/view/SingleRequest";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ask } from "#utils/spend";

export const askForChild = ({ pos }: ChildData) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });

/** Ends what the child is doing. A server may do so without a word: then its record tells. */
export const callHome = (child: ChildData) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, {
		pos: child.pos,
	})?.ifInDoubt(() => askForChild(child));

/** Asks before a step that the child can't take back. */
export function askBeforeStep(
	child: ChildData,
	question: string,
	run: () => void,
): void {
	const { pos, section } = child;
	ask(() =>
		child.section === section ? { question, target: pos, run } : null,
	);
}

/** What the school shows of one section of a child's life. */
export abstract class SchoolPanel extends Component {
	protected readonly request = new SingleRequest(this, () => {
		const child = app.role.child.curChildInfo;
		if (child) askForChild(child);
	});

	/** Sends what the child can't take back, once the player has agreed. */
	protected decide(child: ChildData, question: string, run: () => void): void {
		askBeforeStep(child, question, () => this.request.run(run));
	}

	abstract updateInfo(child: ChildData, request: ChildPanelRequest): void;
}
