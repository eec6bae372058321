import { Component } from "#engine/Component";
import { clock } from "#engine/clock";

const TURN = 2 * Math.PI;
/** Seconds from gust to gust, and how far the cloth rises and falls. */
const GUST = 2.6;
const REACH = 0.07;

/** Lets the cloth of a flag rise and fall; the node's anchor stands on the pole. */
export class Flutter extends Component {
	override update(): void {
		const { node } = this;
		// Flags that stand apart do not wave in step.
		const phase = (node.parentNode?.x ?? 0) / 400;
		node.skew.y = REACH * Math.sin((clock.now / 1000 / GUST + phase) * TURN);
	}
}
