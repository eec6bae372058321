/*
 * Reuses the shared settings window but offers its single choices as picture tiles.
 */
import { Sprite } from "#engine/Sprite";
import { RowToggle } from "#look/fields";
import { ValueText } from "#look/texts";
import { AssistantSetBase } from "#modules/assistant/AssistantSetBase";
import { boxes, settingsWindow } from "./settings";

const jar = (
	<RowToggle size={[162, 142]}>
		<Sprite name="picture" size={[92, 92]} y={16} />
		<ValueText name="text" y={-50} />
	</RowToggle>
);

/**
 * The radio prop must follow the spread, since the later one wins; before it, the plain radio
 * button from boxes would replace the jar.
 */
export default (
	<AssistantSetBase name="AssistantSetJar" {...boxes} radio={jar}>
		{settingsWindow}
	</AssistantSetBase>
);
