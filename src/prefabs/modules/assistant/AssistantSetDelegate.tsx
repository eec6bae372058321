/*
 * Joins the shared settings window and box templates to the delegate's own component.
 */
import { AssistantSetDelegate } from "#modules/assistant/AssistantSetBase";
import { boxes, settingsWindow } from "./settings";

export default (
	<AssistantSetDelegate name="AssistantSetDelegate" {...boxes}>
		{settingsWindow}
	</AssistantSetDelegate>
);
