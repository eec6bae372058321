/*
 * Wraps the shared RankSkills list, 864 wide, in a 940-wide popup and puts it under its view
 * component.
 */
import { Popup } from "#look/windows";
import { OrangeGeneralSkillEffectView } from "#modules/general/soul_seal/OrangeGeneralSkillEffectView";
import { RankSkills } from "../com/skillParts";

export default (
	<OrangeGeneralSkillEffectView name="OrangeGeneralSkillEffectUI">
		<Popup title="#20123#" width={940}>
			<RankSkills width={864} />
		</Popup>
	</OrangeGeneralSkillEffectView>
);
