import { Component } from "#engine/Component";
import { clock } from "#engine/clock";

const TURN = 2 * Math.PI;
/** Seconds from wave to wave, and how much one lifts and tilts. */
const WAVE = 4.6;
const LIFT = 2.5;
const TILT = 1.4;

/**
 * Rocks its node on the water and lets it drift. The clock alone tells where to,
 * so that the next screen shows the same boat in the same place.
 */
export class Afloat extends Component {
	/** How far it drifts to either side, and the seconds that it takes there and back. */
	reach = 24;
	period = 80;

	private readonly home = { x: 0, y: 0 };

	override onLoad(): void {
		const { x, y } = this.node;
		Object.assign(this.home, { x, y });
		this.update();
	}

	override update(): void {
		const { node, home, reach, period } = this;
		const seconds = clock.now / 1000;
		// Boats that drift apart do not rock in step.
		const wave = Math.sin((seconds / WAVE + home.x / 500) * TURN);
		node.x = home.x + reach * Math.sin((seconds / period) * TURN);
		node.y = home.y + LIFT * wave;
		node.angle = TILT * Math.cos((seconds / WAVE + home.x / 500) * TURN);
	}
}
