import { Component } from "#engine/Component";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";

const AWAY = -1185;
const HERE = -740;
const WALK = 0.8;

/** The adviser who stands at the left of the map while no country is chosen. */
export class RoleAdviser extends Component {
	override onLoad(): void {
		this.node.x = AWAY;
		app.guide.playTeacherAni(this.node.need("teacher"));
	}

	enter(): void {
		this.node.x = AWAY;
		this.node.opacity = 0;
		this.walk(HERE, 255);
	}

	leave(): void {
		this.walk(AWAY, 0);
	}

	private walk(x: number, opacity: number): void {
		stopTweens(this.node);
		tween(this.node).to(WALK, { x, opacity }, ease.sineOut).start();
	}
}
