import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { PickList } from "#core/look/PickList";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Panel, ScreenWindow, SectionTitle } from "#look/windows";
import {
	ChildTeacherGeneralnfo,
	ChildTeacherView,
} from "#modules/child/training/ChildTeacherView";
import { AttrRow, AttrTile } from "../general/com/attrRows";
import { Pupil, teacherRow } from "./parts";

export default (
	<ChildTeacherView name="ChildTeacherView">
		<ScreenWindow title="拜师">
			<Pupil mayChangeTeacher={false} />
			<Panel size={[270, 660]} x={-30}>
				<SectionTitle title="麾下武将" size={[240, 34]} y={298} />
				<PickList
					name="teachers"
					size={[250, 594]}
					y={-23}
					gap={6}
					row={teacherRow}
				/>
			</Panel>
			<Panel size={[540, 660]} x={385} with={[<ChildTeacherGeneralnfo />]}>
				<GeneralPortrait name="portrait" size={[288, 384]} x={-110} y={122} />
				<AttrTile name="1" picture="images/MenuIcon/banner" x={152} y={275} />
				<AttrTile name="2" picture="images/MenuIcon/attack" x={152} y={187} />
				<AttrTile name="3" picture="images/MenuIcon/book" x={152} y={99} />
				<AttrRow name="5" size={[204, 50]} x={152} y={25} />
				<PatinaButton
					name="btnShare"
					text="分享"
					size={[140, 56]}
					x={152}
					y={-42}
				/>
				<AttrRow name="0" size={[508, 46]} y={-104} />
				<AttrRow name="4" size={[508, 46]} y={-154} leads />
				<AttrRow name="6" size={[508, 46]} y={-204} leads />
				<GiltButton name="btnChoose" y={-280} />
			</Panel>
		</ScreenWindow>
	</ChildTeacherView>
);
