/*
 * Lays out the popup for a newly learned skill: its cell on a stand, a description and a confirm
 * row in its single form. The description wraps at 548, inside the stand's width of 564.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { Stand } from "#look/facts";
import { Popup } from "#look/windows";
import { ExclusiveWeaponSkillGotPopView } from "#modules/general/weapon/ExclusiveWeaponSkillGotPopView";
import { SkillCell } from "../com/skillParts";

export default (
	<ExclusiveWeaponSkillGotPopView name="ExclusiveWeaponSkillGotPopUI">
		<Popup title="领悟技能">
			<Stand cloth="final" size={[564, 240]}>
				<SkillCell side={130} y={22} />
			</Stand>
			<RichText name="desc" fontSize={22} color={colors.body} maxWidth={548} />
			<ConfirmRow name="buttons" single />
		</Popup>
	</ExclusiveWeaponSkillGotPopView>
);
