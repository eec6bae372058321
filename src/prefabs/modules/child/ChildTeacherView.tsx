/*
 * Lays out the choice of a teacher: the pupil at the left, the teachers in the middle, and the
 * selected teacher's attributes with the choose button at the right. The pupil's part is told not
 * to offer a change of teacher, since this screen is itself the place to pick one.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { MONEY } from "#core/enum/goodsKinds";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Panel, ScreenWindow } from "#look/windows";
import {
	ChildTeacherGeneralnfo,
	ChildTeacherView,
} from "#modules/child/training/ChildTeacherView";
import { AttrRow, AttrTile } from "../general/com/attrRows";
import { Pupil, Teachers } from "./parts";

/**
 * The attribute nodes are named by the numbers 0 to 6, each used once, and their order on screen
 * is 1, 2, 3, 5, 0, 4, 6. The names identify them, so rows can be moved but not renumbered by
 * position. `ChildTeacherGeneralnfo` is attached to the panel that contains them all, together
 * with the portrait and both buttons.
 */
export default (
	<ChildTeacherView name="ChildTeacherView">
		<ScreenWindow title="拜师" goods={MONEY}>
			<Pupil mayChangeTeacher={false} />
			<Teachers x={-30} />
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
