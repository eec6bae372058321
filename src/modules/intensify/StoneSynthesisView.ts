/*
 * Passes the stones it is opened with to the box in its window. Without them, the box asks the
 * server.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { type StoneList, StoneSynthesisBox } from "./StoneSynthesisBox";

/** Combines attribute stones in a window of its own. */
export class StoneSynthesisView extends PopView {
	override init(stones?: StoneList): void {
		this.node.part("bg/body/stoneSynthesis", StoneSynthesisBox).init(stones);
	}
}

/**
 * Ties the window's id to its class for the type checker.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.STONE_SYNTHESIS_VIEW]: StoneSynthesisView;
	}
}
