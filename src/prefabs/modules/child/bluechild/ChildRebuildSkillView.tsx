/*
 * Lays out the specialised training: the pupil at the left and a classroom with two pick lists,
 * the series above and the lessons below. Both use four columns of the same width, so their cards
 * line up, and a button opens the graduation preview.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { PartTitle } from "#look/texts";
import { ScreenWindow } from "#look/windows";
import {
	ChildRebuildSkillView,
	ChildSeriesItem,
	ChildSkillProjectItem,
} from "#modules/child/training/ChildRebuildSkillView";
import { Classroom, Pupil } from "../parts";

/**
 * Four cards and three gaps fill the list's width exactly: 4 * 191 + 3 * 8 = 788. The lesson cards
 * depend on the same sum, so a new width applies to both.
 */
const series = (
	<ChildSeriesItem size={[191, 92]} with={[<RowFrame />]}>
		<Sprite name="icon" size={[68, 68]} x={-44} />
		<PartTitle name="name" fontSize={30} x={38} />
	</ChildSeriesItem>
);

/**
 * The facts are 167 wide, leaving 12 at each side of the card.
 */
const lesson = (
	<ChildSkillProjectItem size={[191, 212]} with={[<RowFrame />]}>
		<PartTitle name="name" y={78} />
		<Facts rows={4} cell={[167, 33]} y={-23} />
	</ChildSkillProjectItem>
);

/**
 * The series end at y = 76 - 46 = 30 and the lessons begin at -86 + 106 = 20, so 10 remain between
 * the lists; a taller card in either needs new positions.
 */
export default (
	<ChildRebuildSkillView name="ChildRebuildSkillView">
		<ScreenWindow title="专修" goods={MONEY}>
			<Pupil />
			<Classroom>
				<PickList
					name="series"
					size={[788, 92]}
					y={76}
					columns={4}
					gap={8}
					row={series}
				/>
				<PickList
					name="lessons"
					size={[788, 212]}
					y={-86}
					columns={4}
					gap={8}
					row={lesson}
				/>
				<PatinaButton
					name="btnPreview"
					text="出师预览"
					size={[170, 60]}
					x={91}
					y={-280}
				/>
			</Classroom>
		</ScreenWindow>
	</ChildRebuildSkillView>
);
