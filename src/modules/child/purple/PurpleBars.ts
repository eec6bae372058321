import type { ChildData } from "#cache/child/ChildData";
import type { PurpleValues } from "#cache/child/ChildPurpleData";
import { Component } from "#engine/Component";
import { ProgressBar } from "#engine/ProgressBar";

/** The bars from top to bottom. */
export const PURPLE_BARS = [
	"leader",
	"leaderInc",
	"strength",
	"strengthInc",
	"intellect",
	"intellInc",
	"soldiers",
] as const satisfies readonly (keyof PurpleValues)[];

/** How far the drill has raised each value, and how far it can. */
export class PurpleBars extends Component {
	show({ purple }: ChildData): void {
		for (const name of PURPLE_BARS) {
			const { cur, max } = purple[name];
			this.node.part(`${name}/bar`, ProgressBar).show(cur, max);
		}
	}
}
