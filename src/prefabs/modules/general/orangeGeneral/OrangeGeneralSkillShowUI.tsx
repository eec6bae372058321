/*
 * Sets a soul seal and its skill on the left of a window against two stacked lists of gains,
 * current and next, on the right.
 */
import { colors } from "#core/look/colors";
import { Group } from "#engine/Group";
import { PopupWindow } from "#look/windows";
import { OrangeGeneralSkillShowView } from "#modules/general/soul_seal/OrangeGeneralSkillShowView";
import { Gains, OwnSkill, SoulSealStand } from "./parts";

/**
 * Each Gains hangs down from its title, so the second y must clear the first one's five rows,
 * which end near -13.
 */
export default (
	<OrangeGeneralSkillShowView name="OrangeGeneralSkillShowUI">
		<PopupWindow title="#20127#" size={[980, 540]}>
			<Group name="content">
				<SoulSealStand size={[440, 304]} x={-232} y={34} />
				<OwnSkill x={-232} y={-182} />
				<Gains
					name="current"
					title="#20128#"
					color={colors.title}
					x={232}
					y={166}
				/>
				<Gains name="next" title="#20129#" x={232} y={-44} />
			</Group>
		</PopupWindow>
	</OrangeGeneralSkillShowView>
);
