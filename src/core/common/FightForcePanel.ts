/*
 * Counts from the old force to the new one beside the difference, then fades out and switches its
 * node off. `showAddForce` records the change and `play` animates it, while `update` holds the
 * animation back as long as the view of a new general is open and plays it from the recorded
 * values afterwards.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ease, stopTweens, tween } from "#engine/Tween";
import { isOpen } from "#utils/ui";

const COUNT_TIME = 0.6;
const STAY = 1.2;
const FADE = 0.3;

/** Shows how the role's fight force changes, for a moment. Changes that follow each other add up. */
export class FightForcePanel extends Component {
	private force = 0;
	private before = 0;
	private after = 0;
	private isHeld = false;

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
		const goesOn = node.active && oldForce === this.after;
		// 100 to 150, then 150 to 180 while the panel is up, shows +80. Going back from 150 to 100
		// would add up to 0, so the sum starts anew at 150 and shows -50.
		if (!goesOn || newForce === this.before)
			this.before = this.shownForce = oldForce;
		this.after = newForce;
		node.active = true;
		if (!this.isHeld) this.play();
	}

	/** A new general is announced first. */
	override update(): void {
		const isHeld = isOpen(V.GENERAL_GOT_NEW_VIEW);
		if (isHeld === this.isHeld) return;
		this.isHeld = isHeld;
		if (!isHeld) {
			this.play();
			return;
		}
		stopTweens(this.node);
		this.node.opacity = 0;
	}

	private play(): void {
		const { node, before, after } = this;
		const change = after - before;
		const label = node.part("change", Label);
		label.text = change > 0 ? `+${change}` : change;
		label.color = change > 0 ? colors.gain : colors.shortage;
		stopTweens(node);
		node.opacity = 255;
		tween<FightForcePanel>(node, this)
			.to(COUNT_TIME, { shownForce: after }, ease.cubicOut)
			.start();
		tween(node)
			.delay(COUNT_TIME + STAY)
			.to(FADE, { opacity: 0 })
			.call(() => {
				// An inactive node makes the next change start a new sum.
				node.active = false;
			})
			.start();
	}
}
