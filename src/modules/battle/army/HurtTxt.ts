import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ease, stopTweens, tween } from "#engine/Tween";
import { replaySettings } from "#modules/battle/replaySettings";
import { soldiersText } from "#modules/battle/texts";

const LOSS = {
	color: ["#fff6d0", "#ff7a3a"],
	outlineColor: "#3f0d08",
} as const;
const GAIN = {
	color: ["#eaffd8", "#4fc46a"],
	outlineColor: "#0d2c14",
} as const;
const HEAVY_SCALE = 1.35;

/** A number that rises from an army and fades; hidden, it can be used again. */
export class HurtTxt extends Component {
	get isFree(): boolean {
		return !this.node.active;
	}

	/** Starts where the node stands. A negative hurt is a gain. */
	show(hurt: number, isHeavy: boolean): void {
		const { node } = this;
		const text = (hurt < 0 ? "+" : "-") + soldiersText(Math.abs(hurt));
		node.ensure(Label).setFields({ text, ...(hurt < 0 ? GAIN : LOSS) });
		const scale = isHeavy ? HEAVY_SCALE : 1;
		// Numbers stay readable at the fast speed.
		const time = (1 + replaySettings.BLOOD_SPEED) / 2;
		stopTweens(node);
		node.active = true;
		node.opacity = 255;
		node.scale.set(scale * 1.7);
		tween(node)
			.to(0.12 * time, { scale }, ease.cubicOut)
			.to(0.55 * time, { y: node.y + 22 }, ease.sineOut)
			.to(0.25 * time, { y: node.y + 46, opacity: 0 }, ease.sineIn)
			.call(() => {
				node.active = false;
			})
			.start();
	}
}
