import { Popup } from "#look/windows";
import { GeneralWeaponSkillPopView } from "#modules/general/weapon/GeneralWeaponSkillPopView";
import { RANK_SKILLS_POPUP, RankSkills, SkillSwitch } from "../com/skillParts";
export default (
	<GeneralWeaponSkillPopView name="GeneralWeaponSkillPopUI">
		<Popup title="#70047#" width={RANK_SKILLS_POPUP} gap={10}>
			<SkillSwitch width={RANK_SKILLS_POPUP - 76} />
			<RankSkills />
		</Popup>
	</GeneralWeaponSkillPopView>
);
