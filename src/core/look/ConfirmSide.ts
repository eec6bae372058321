import {
	fixSureAndCancelPos,
	fixSureAndCancelPosInLayout,
} from "#core/manager/ui/ScreenFit";
import { Component } from "#engine/Component";
import { Layout } from "#engine/Layout";

/** For the button that goes on, where a `ConfirmRow` doesn't fit: it stands on the side that the player chose. */
export class ConfirmSide extends Component {
	/** The name of the button beside it. */
	beside = "";

	override onEnable(): void {
		const row = this.node.parentNode;
		const arrange = row?.get(Layout)
			? fixSureAndCancelPosInLayout
			: fixSureAndCancelPos;
		arrange(this.node, row?.find(this.beside) ?? null);
	}
}
