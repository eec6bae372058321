/*
 * Builds the page where points are given to skills and strategies. The lord's panel and its
 * controls stand on the left; on the right the skill rows and the strategy rows use the same ROWS,
 * so they cover the same area and are meant to be shown in turn.
 */
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, ValueText } from "#look/texts";
import { LordSkillItem } from "#modules/role_attr/LordSkillItem";
import { RoleAttrPointView } from "#modules/role_attr/RoleAttrPointView";
import { icon, Lord, Points, ROW, ROWS, WORDS_X } from "./parts";
import { LordFacts, strategies } from "./strategy_role_attr_ui";

/**
 * Matches the x of the Lord panel, because the controls below are its siblings, not its children.
 * The free points, for example, end at -505 + 136 = -369.
 */
const LORD_X = -505;

/**
 * Four rows of 143 with three gaps of 10 fill the 602 of ROWS exactly.
 */
export default (
	<RoleAttrPointView name="role_attr_point_ui">
		<Lord>
			<NoteText text="可用点数" fontSize={20} x={-136} y={-110} anchor={LEFT} />
		</Lord>
		<ValueText
			name="free"
			fontSize={30}
			x={LORD_X + 136}
			y={-110}
			anchor={RIGHT}
		/>
		<Group name="family" x={LORD_X} y={-172}>
			<CheckBox name="friends" text="保留红颜点数" size={[260, 40]} y={20} />
			<CheckBox name="children" text="保留子嗣点数" size={[260, 40]} y={-20} />
		</Group>
		<PatinaButton name="btn_reset" text="收回点数" x={LORD_X} y={-256} />
		<Layout name="skills" direction="column" {...ROWS}>
			{[1, 2, 3, 4].map((place) => (
				<LordSkillItem
					name={`skill${place}`}
					size={ROW}
					with={[<Frame frame="row" />]}
				>
					{icon}
					<BodyText
						name="name"
						fontSize={24}
						x={WORDS_X}
						y={22}
						anchor={LEFT}
					/>
					<NoteText
						name="desc"
						fontSize={20}
						x={WORDS_X}
						y={-20}
						anchor={LEFT}
					/>
					<Points x={400}>
						<Bar name="bar" size={[380, 14]} x={-268} />
					</Points>
				</LordSkillItem>
			))}
		</Layout>
		<Group name="strategies">
			{strategies(<LordFacts rows={2} x={LORD_X} y={-204} />)}
		</Group>
	</RoleAttrPointView>
);
