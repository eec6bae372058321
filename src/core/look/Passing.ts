import { Component } from "#engine/Component";
import { clock } from "#engine/clock";

/** Moves slowly from left to right, and begins again at the left. The clock alone tells where it is. */
export class Passing extends Component {
	/** From where it comes into sight to where it leaves, around the parent's middle, and the seconds for it. */
	way = 1600;
	period = 120;

	private home = 0;

	override onLoad(): void {
		this.home = this.node.x / this.way + 0.5;
		this.update();
	}

	override update(): void {
		const passed = clock.now / 1000 / this.period + this.home;
		this.node.x = ((passed % 1) - 0.5) * this.way;
	}
}
