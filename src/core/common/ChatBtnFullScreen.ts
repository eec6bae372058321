/*
 * A press on the node opens the chat view, then deactivates the node itself; this class never
 * switches it back on.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { openView } from "#utils/ui";

/** Opens the chat from the floating button. */
export class ChatBtnFullScreen extends Component {
	override onLoad(): void {
		this.node.ensure(Button).onClick(() => {
			openView(V.CHAT_VIEW);
			this.node.active = false;
		});
	}
}
