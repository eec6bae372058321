import { Popup } from "#look/windows";
import { GeneralWeaponSkillItem } from "#modules/general/weapon/GeneralWeaponSkillItem";
import { GeneralWeaponSkillPopView } from "#modules/general/weapon/GeneralWeaponSkillPopView";
import { SkillSwitch, skillTextParts } from "../com/skillParts";
export default (
	<GeneralWeaponSkillPopView name="GeneralWeaponSkillPopUI">
		<Popup title="#70047#" width={760} gap={10}>
			<SkillSwitch width={684} />
			{[0, 1].map(() => (
				<GeneralWeaponSkillItem size={[684, 108]}>
					{skillTextParts(684, 108)}
				</GeneralWeaponSkillItem>
			))}
		</Popup>
	</GeneralWeaponSkillPopView>
);
