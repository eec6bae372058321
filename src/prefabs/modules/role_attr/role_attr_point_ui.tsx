import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { BodyText, NoteText, ValueText } from "#look/texts";
import { LordSkillItem } from "#modules/role_attr/LordSkillItem";
import { RoleAttrPointView } from "#modules/role_attr/RoleAttrPointView";
import { Points } from "./parts";
import strategies from "./strategy_role_attr_ui";

const ROW = [1280, 124] as const;
const TOP = 272;
const ROWS = -30;

export default (
	<RoleAttrPointView name="role_attr_point_ui">
		<NoteText
			text="可用点数"
			fontSize={20}
			x={-630}
			y={TOP}
			anchor={[0, 0.5]}
		/>
		<ValueText name="free" x={-536} y={TOP} anchor={[0, 0.5]} />
		<Group name="family" x={180} y={TOP}>
			<CheckBox name="friends" text="保留红颜点数" size={[200, 48]} x={-110} />
			<CheckBox name="children" text="保留子嗣点数" size={[200, 48]} x={110} />
		</Group>
		<PatinaButton
			name="btn_reset"
			text="收回点数"
			size={[160, 48]}
			x={556}
			y={TOP}
		/>
		<Layout
			name="skills"
			direction="column"
			gap={10}
			size={[1280, 526]}
			y={ROWS}
		>
			{[1, 2, 3, 4].map((place) => (
				<LordSkillItem
					name={`skill${place}`}
					size={ROW}
					with={[<Frame frame="row" />]}
				>
					<Frame frame="well" size={[100, 100]} x={-570} />
					<Sprite name="icon" size={[84, 84]} x={-570} />
					<BodyText name="name" x={-496} y={18} anchor={[0, 0.5]} />
					<NoteText
						name="desc"
						fontSize={20}
						x={-496}
						y={-20}
						anchor={[0, 0.5]}
					/>
					<Points x={520} />
				</LordSkillItem>
			))}
		</Layout>
		<Group name="strategies" y={ROWS}>
			{strategies}
		</Group>
	</RoleAttrPointView>
);
