/*
 * Shows the skills of a book beside its picture. Both parts stand in one layout: 772 + 12 + 280 =
 * 1064, which fits the popup's 1140.
 */
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Stand } from "#look/facts";
import { Popup } from "#look/windows";
import { MilitaryBook_Skill } from "#modules/military_book/MilitaryBook_Skill";
import { RankSkills } from "../general/com/skillParts";

export default (
	<MilitaryBook_Skill name="MilitaryBook_Skill">
		<Popup width={1140}>
			<Layout name="book" hug="both" gap={12}>
				<RankSkills width={772} beside />
				<Stand cloth="goods" size={[280, 504]}>
					<Sprite name="picture" size={[250, 250]} />
				</Stand>
			</Layout>
		</Popup>
	</MilitaryBook_Skill>
);
