/*
 * Shows a single skill without a tag, and below it the condition as a text filled in by name.
 */
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { CommandNextSkillPopView } from "#modules/command/troops/skillPopViews";
import { SkillText } from "../parts";

export default (
	<CommandNextSkillPopView name="CommandNextSkillPopUI">
		<Popup title="精锐技能" width={760}>
			<SkillText name="now" />
			<BodyText name="condition" />
		</Popup>
	</CommandNextSkillPopView>
);
