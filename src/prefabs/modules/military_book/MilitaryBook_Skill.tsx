import { Popup } from "#look/windows";
import { MilitaryBook_Skill } from "#modules/military_book/MilitaryBook_Skill";
import { RankSkills } from "../general/com/skillParts";

export default (
	<MilitaryBook_Skill name="MilitaryBook_Skill">
		<Popup width={1140}>
			<RankSkills width={1064} />
		</Popup>
	</MilitaryBook_Skill>
);
