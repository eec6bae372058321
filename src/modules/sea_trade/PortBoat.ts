import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import type { SceneNode } from "#engine/SceneNode";
import { type Tween, tween } from "#engine/Tween";

const SAILS = "effect/ui/sea_trade/";
/** Places, and the seconds that the boat takes from there or to there. */
const HOMEWARD = { x: -210, seconds: 2 };
export const OUTWARD = { x: 845, seconds: 5 };

/** The role's ship in the picture of the port. */
export class PortBoat extends Component {
	private move?: Tween<SceneNode>;

	moor(): void {
		this.move?.stop();
		this.node.active = true;
		this.node.x = 0;
		this.node.need("water").active = false;
		this.setSails("close");
	}

	hide(): void {
		this.move?.stop();
		this.node.active = false;
	}

	leave(): void {
		this.moor();
		this.setSails("open");
		this.sailTo(OUTWARD.x, OUTWARD.seconds);
	}

	comeHome(): void {
		this.moor();
		this.node.x = HOMEWARD.x;
		this.sailTo(0, HOMEWARD.seconds, () => this.moor());
	}

	private sailTo(x: number, seconds: number, onEnd = () => {}): void {
		this.node.need("water").active = true;
		this.move = tween(this.node).to(seconds, { x }).call(onEnd).start();
	}

	/** A sail stays as the last frame of its effect shows it. */
	private setSails(state: "open" | "close"): void {
		for (const sail of this.node.need("sails").all(EffectNode))
			sail.path = SAILS + state;
	}
}
