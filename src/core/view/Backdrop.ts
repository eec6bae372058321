import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Component } from "#engine/Component";
import { InputBlocker } from "#engine/InputBlocker";
import { SceneNode } from "#engine/SceneNode";
import { ease, tween } from "#engine/Tween";

const MOVE_IN = 0.18;
const SMALL = 0.92;

/** Those on the screen. */
const shown = new Set<Backdrop>();

/** Whether a pop-up that lies below this node dims the screen. */
export const isOverDimmed = (node: SceneNode) =>
	[...shown].some((backdrop) => node.isInFrontOf(backdrop.node));

/** Dims and blocks the screen behind a pop-up, and moves its child "bg" in. */
export class Backdrop extends Component {
	/** What a tap beside the frame does. */
	onTap: (() => void) | null = null;

	private readonly dim = new SceneNode("dim");

	override onLoad(): void {
		const { dim } = this;
		dim.zIndex = -1;
		dim.add(Frame).frame = "dim";
		dim.add(InputBlocker);
		dim.add(Align).setFields({ left: 0, right: 0, top: 0, bottom: 0 });
		dim.onTouch("end", () => this.onTap?.());
		this.node.addChild(dim);
		const frame = this.node.find("bg");
		if (frame) moveIn(frame);
	}

	override onEnable(): void {
		shown.add(this);
		this.dim.active = true;
	}

	override onDisable(): void {
		shown.delete(this);
		this.dim.active = false;
	}

	/** Only the pop-up in front dims: several on each other would leave the screen black. */
	override update(): void {
		const isFront = [...shown].every(
			({ node }) => !node.isInFrontOf(this.node),
		);
		this.dim.opacity = isFront ? 255 : 0;
	}
}

/** How a pop-up's frame appears, and whatever stands beside it instead of on it. */
export function moveIn(node: SceneNode): void {
	node.scale.set(SMALL);
	node.opacity = 0;
	tween(node).to(MOVE_IN, { scale: 1, opacity: 255 }, ease.cubicOut).start();
}
