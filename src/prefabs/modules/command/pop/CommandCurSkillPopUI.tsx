/*
 * Stacks a skill's present and next state in one popup, told apart by node name and tag.
 */
import { Popup } from "#look/windows";
import { CommandCurSkillPopView } from "#modules/command/troops/skillPopViews";
import { SkillText } from "../parts";

export default (
	<CommandCurSkillPopView name="CommandCurSkillPopUI">
		<Popup title="精锐技能" width={760} gap={10}>
			<SkillText name="now" tag="#6005#" />
			<SkillText name="next" tag="#6006#" />
		</Popup>
	</CommandCurSkillPopView>
);
