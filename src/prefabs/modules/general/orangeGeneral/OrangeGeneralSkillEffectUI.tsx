import { Popup } from "#look/windows";
import { OrangeGeneralSkillEffectView } from "#modules/general/soul_seal/OrangeGeneralSkillEffectView";
import { RANK_SKILLS_POPUP, RankSkills } from "../com/skillParts";
export default (
	<OrangeGeneralSkillEffectView name="OrangeGeneralSkillEffectUI">
		<Popup title="#20123#" width={RANK_SKILLS_POPUP}>
			<RankSkills />
		</Popup>
	</OrangeGeneralSkillEffectView>
);
