import { AssistantSetBase } from "#modules/assistant/AssistantSetBase";
import { boxes, settingsWindow } from "./settings";

export default (
	<AssistantSetBase name="AssistantSetJar" {...boxes}>
		{settingsWindow}
	</AssistantSetBase>
);
