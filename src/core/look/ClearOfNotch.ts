import { notches } from "#core/manager/ui/ScreenFit";
import { Align } from "#engine/Align";
import { Component } from "#engine/Component";

/** Moves what stands at the left or the right edge of the screen in from under a notch and round corners. */
export class ClearOfNotch extends Component {
	override onLoad(): void {
		const { left, right } = notches();
		const align = this.node.ensure(Align);
		if (align.left !== null) align.left += left;
		if (align.right !== null) align.right += right;
		align.alignNow();
	}
}
