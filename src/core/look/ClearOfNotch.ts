import { EventEnum } from "#core/enum/EventEnum";
import { notches } from "#core/manager/ui/notches";
import { Align } from "#engine/Align";
import { Component } from "#engine/Component";
import { events } from "#framework/events";

/** Moves what stands at the left or the right edge of the screen in from under a notch and round corners, whichever way the phone is held. */
export class ClearOfNotch extends Component {
	private moved = { left: 0, right: 0 };

	override onLoad(): void {
		events.on(EventEnum.SCREEN_CHANGE, this.align, this);
		this.atEnd(() => events.off(EventEnum.SCREEN_CHANGE, this.align, this));
		this.align();
	}

	private readonly align = () => {
		const { left, right } = notches();
		const align = this.node.ensure(Align);
		if (align.left !== null) align.left += left - this.moved.left;
		if (align.right !== null) align.right += right - this.moved.right;
		this.moved = { left, right };
		align.alignNow();
	};
}
