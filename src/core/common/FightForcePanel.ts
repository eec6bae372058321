import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ease, stopTweens, tween } from "#engine/Tween";

const COUNT_TIME = 0.6;
const STAY = 1.2;
const FADE = 0.3;

/** Shows how the role's fight force changes, for a moment. */
export class FightForcePanel extends Component {
	private force = 0;

	/** The number on the panel. */
	get shownForce(): number {
		return this.force;
	}

	set shownForce(force: number) {
		this.force = force;
		this.node.part("force", Label).text = Math.round(force);
	}

	showAddForce(oldForce: number, newForce: number): void {
		const { node } = this;
		const change = newForce - oldForce;
		const label = node.part("change", Label);
		label.text = change > 0 ? `+${change}` : change;
		label.color = change > 0 ? colors.gain : colors.shortage;
		stopTweens(node);
		node.active = true;
		node.opacity = 255;
		this.shownForce = oldForce;
		tween<FightForcePanel>(node, this)
			.to(COUNT_TIME, { shownForce: newForce }, ease.cubicOut)
			.start();
		tween(node)
			.delay(COUNT_TIME + STAY)
			.to(FADE, { opacity: 0 })
			.call(() => {
				node.active = false;
			})
			.start();
	}
}
