import { Popup } from "#look/windows";
import { MilitaryBook_Skill } from "#modules/military_book/MilitaryBook_Skill";
import { RANK_SKILLS_POPUP, RankSkills } from "../general/com/skillParts";
export default (
	<MilitaryBook_Skill name="MilitaryBook_Skill">
		<Popup width={RANK_SKILLS_POPUP}>
			<RankSkills />
		</Popup>
	</MilitaryBook_Skill>
);
