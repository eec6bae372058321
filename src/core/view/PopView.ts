import { ViewEnum } from "#core/enum/ViewModule";
import { Backdrop } from "./Backdrop";
import { ViewBase } from "./ViewBase";

/** A window over others: the screen behind it is dimmed and can't be touched. Its frame is the child "bg". */
export abstract class PopView extends ViewBase {
	override viewType: ViewEnum = ViewEnum.POP;

	override onAdd(): void {
		this.node.add(Backdrop);
	}
}
