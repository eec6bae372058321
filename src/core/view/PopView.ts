import { ViewEnum } from "#core/enum/ViewModule";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { InputBlocker } from "#engine/InputBlocker";
import { SceneNode } from "#engine/SceneNode";
import { ease, tween } from "#engine/Tween";
import { ViewBase } from "./ViewBase";

const MOVE_IN = 0.18;
const SMALL = 0.92;

/** A window over others: the screen behind it is dimmed and can't be touched. Its frame is the child "bg". */
export abstract class PopView extends ViewBase {
	override viewType: ViewEnum = ViewEnum.POP;

	override onLoad(): void {
		this.dimScreen();
		const frame = this.node.find("bg");
		if (frame) this.moveIn(frame);
	}

	/** The frame comes like this, and whatever stands beside it instead of on it. */
	protected moveIn(node: SceneNode): void {
		node.scale.set(SMALL);
		node.opacity = 0;
		tween(node).to(MOVE_IN, { scale: 1, opacity: 255 }, ease.cubicOut).start();
	}

	private dimScreen(): void {
		const dim = new SceneNode("dim");
		dim.zIndex = -1;
		dim.add(Frame).frame = "dim";
		dim.add(InputBlocker);
		dim.add(Align).setFields({ left: 0, right: 0, top: 0, bottom: 0 });
		this.node.addChild(dim);
	}
}
