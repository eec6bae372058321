/*
 * Stacks a skill switch above a list of skills by rank in a popup, both 784 wide so their edges
 * line up.
 */
import { Popup } from "#look/windows";
import { GeneralWeaponSkillPopView } from "#modules/general/weapon/GeneralWeaponSkillPopView";
import { RankSkills, SkillSwitch } from "../com/skillParts";

export default (
	<GeneralWeaponSkillPopView name="GeneralWeaponSkillPopUI">
		<Popup title="#70047#" width={860} gap={10}>
			<SkillSwitch width={784} />
			<RankSkills width={784} rowHeight={126} />
		</Popup>
	</GeneralWeaponSkillPopView>
);
