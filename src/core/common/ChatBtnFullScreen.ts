import { ViewModule } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { app } from "#framework/app";

/** Opens the chat from the floating button. */
export class ChatBtnFullScreen extends Component {
	override onLoad(): void {
		this.node.ensure(Button).onClick(() => app.ui.show(ViewModule.CHAT_VIEW));
	}
}
