/*
 * Holds the building blocks that the windows about children share: lists of children, teachers and
 * skills, the progress of one child, and the two halves of a training. `Pupil` wraps `Progress`
 * and passes the teacher in as its children, and `Skills` sets `Skill` below its list. `Pupil` and
 * `Classroom` carry their own x so that they fit side by side: the first spans -655 to -175, the
 * second -165 to 655. In the classroom the flash and the result text lie above the children passed
 * in, and the result starts transparent.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Column } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { Painting } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import {
	CountText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle } from "#look/windows";
import { ChildProgressPanel } from "#modules/child/ChildProgressPanel";
import { ChildListItem, ChildListPanel } from "#modules/child/childRows";
import { ChildSkillItem } from "#modules/child/skillChoice";
import { ChildTeacherToggle } from "#modules/child/training/ChildTeacherView";
import { AttrRow } from "../general/com/attrRows";
import { SKILL_QUALITY, SkillBox } from "../general/com/skillCard";

/** The width of the progress panel, and of the school's right-hand side. */
export const SIDE = 480;
/**
 * The width within a side panel, 448, with 16 left free at each edge. Rows of grades and pairs of
 * skill rows are sized to add up to it, so a change here must be carried over to them.
 */
export const INNER = SIDE - 32;
export const SCHOOL_SCENE = "images/ConfidantScene/scene_4";

/**
 * The row `Children` uses unless given another. The name's room of 176 ends at x 130, level with
 * the right edge of the rename button below it. `Children` sets `with` after spreading its props,
 * so a caller can replace the name, size and row but can't drop the `ChildListPanel`. Its two
 * empty texts share one position, so they can't both be shown legibly.
 */
const childRow = (
	<ChildListItem size={[276, 116]} with={[<RowFrame />, <Button />]}>
		<PortraitCell name="icon" size={[72, 72]} x={-94} y={14} />
		<NoteText name="rankName" x={-94} y={-40} />
		<ValueText name="name" x={-46} y={30} anchor={LEFT} room={176} />
		<NoteText name="jobName" x={-46} y={-3} anchor={LEFT} />
		<NoteText
			name="skillName"
			x={-46}
			y={-31}
			anchor={LEFT}
			color={colors.body}
		/>
		<PatinaButton name="btnChangeName" size={[84, 40]} x={88} y={-24} />
	</ChildListItem>
);

/** The children below their title, 660 high. */
export const Children = ({
	width = 300,
	row = childRow,
	children,
	...props
}: NodeProps & { width?: number; row?: typeof childRow }) => (
	<Panel
		name="children"
		size={[width, 660]}
		{...props}
		with={[<ChildListPanel />]}
	>
		<SectionTitle title="子女" size={[width - 30, 34]} y={298} />
		<RecyclingList name="list" size={[width - 2, 510]} y={18} gap={6} row={row}>
			<ScrollBar />
		</RecyclingList>
		<EmptyState name="empty" text={"尚无子女\n多与夫人交谈"} y={30} />
		<EmptyState name="expecting" text={"夫人已有身孕\n静候佳音"} y={30} />
		{children}
	</Panel>
);

/**
 * The order sets the place: the first three go in the left column, the last three in the right,
 * and each growth stands beside its own value. Index 4, for example, gets x 113 and y 26 - 46 * 1
 * = -20, the same line as index 1. Two rows of 222 at x -113 and 113 leave 4 between them and fill
 * 448. The rows get no names, so only their order and titles tell them apart.
 */
const GRADES = ["统率", "武力", "智力", "统率成长", "武力成长", "智力成长"];

/** A child's grades and progress, 320 high; children go below. */
export const Progress = ({ children, ...props }: NodeProps) => (
	<ChildProgressPanel name="progress" size={[SIDE, 320]} {...props}>
		<Group name="child" y={102}>
			<PortraitCell name="icon" size={[84, 84]} x={-182} />
			<ValueText name="name" x={-124} y={20} anchor={LEFT} fontSize={28} />
			<NoteText name="nature" x={-124} y={-20} anchor={LEFT} fontSize={20} />
		</Group>
		<Group name="grades">
			{GRADES.map((title, i) => (
				<AttrRow
					title={title}
					size={[222, 42]}
					x={i < 3 ? -113 : 113}
					y={26 - 46 * (i % 3)}
				/>
			))}
		</Group>
		<NoteText text="出师进度" x={-224} y={-120} anchor={LEFT} fontSize={20} />
		<Bar name="graduation" size={[352, 24]} x={48} y={-120} />
		<CountText name="percent" x={48} y={-120} align="center" />
		{children}
	</ChildProgressPanel>
);

/**
 * The name is a child of the head, so its x counts from there: -81 + 48 = -33, which lines it up
 * with the level below. `Pupil` does the same with -182 + 58 = -124, to match the child's name
 * above. The list in `Teachers` is 24 wider than this row, which leaves space beside it for the
 * scroll bar.
 */
const teacher = (
	<ChildTeacherToggle size={[246, 84]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[72, 72]} x={-81}>
			<ValueText name="name" x={48} y={17} anchor={LEFT} room={148} />
		</GeneralHead>
		<NoteText name="level" x={-33} y={-17} anchor={LEFT} fontSize={20} />
	</ChildTeacherToggle>
);

/** The generals who could teach, 270 wide. */
export const Teachers = (props: NodeProps) => (
	<Panel size={[270, 660]} {...props}>
		<SectionTitle title="麾下武将" size={[240, 34]} y={298} />
		<PickList name="teachers" size={[270, 586]} y={-19} gap={6} row={teacher}>
			<ScrollBar />
		</PickList>
	</Panel>
);

/** The left side of the teacher's and the trainings' windows. */
export const Pupil = ({ mayChangeTeacher = true }) => (
	<Panel size={[SIDE, 660]} x={-415}>
		<Progress y={170}>
			<Group name="teacher" y={-236}>
				<SectionTitle title="师父" size={[INNER, 34]} y={66} />
				<GeneralHead name="head" size={[84, 84]} x={-182}>
					<ValueText name="name" x={58} anchor={LEFT} fontSize={26} />
				</GeneralHead>
				{mayChangeTeacher && (
					<PatinaButton
						name="btnChangeTeacher"
						text="更换"
						size={[140, 56]}
						x={154}
					/>
				)}
			</Group>
		</Progress>
		<Painting path="images/Child/school_yard" size={[INNER, 190]} y={-219} />
	</Panel>
);

/** The right side of a training, 820 wide; the children lie on it. */
export const Classroom = ({ children }: NodeProps) => (
	<Panel size={[820, 660]} x={245}>
		<Painting path="images/Child/lesson" size={[788, 180]} y={224} />
		{children}
		<NoteText text="今日剩余训练次数" x={320} y={-220} anchor={RIGHT} />
		<ValueText name="trainNum" x={394} y={-220} anchor={RIGHT} />
		<CinnabarButton
			name="btnReStudy"
			text="重新学习"
			size={[170, 60]}
			x={-309}
			y={-280}
		/>
		<GiltButton name="btnTrain" text="教导" x={294} y={-280} />
		<Flash name="flash" y={-30} z={2} />
		<SceneText name="result" fontSize={48} opacity={0} y={-30} z={3} />
	</Panel>
);

/**
 * Two rows and the gap of 6 make 2 * 221 + 6 = 448, the inner width. A single column is moved by
 * (448 - 221) / 2 = 113.5, so its rows span 3 to 224 and end at the same right edge. Three rows
 * with their gaps need 240 of the list's 246.
 */
const SKILL_ROW = [221, 76] as const;

/**
 * The icon ends at x -39 and the texts start at -28; the name's room of 128 then ends at 100,
 * within the row's edge at 110.5.
 */
const skillRow = (
	<ChildSkillItem size={SKILL_ROW} with={[<RowFrame />]}>
		<ItemCell name="icon" size={[62, 62]} x={-70} quality={SKILL_QUALITY} />
		<ValueText name="name" x={-28} y={14} anchor={LEFT} room={128} />
		<NoteText name="series" x={-28} y={-15} anchor={LEFT} />
	</ChildSkillItem>
);

/** A skill's name and what it does, hanging from its position. */
export const Skill = ({
	height,
	...props
}: NodeProps & { height?: number }) => (
	<Column {...props}>
		<PartTitle name="skillName" />
		<SkillBox width={INNER} height={height} />
	</Column>
);

/** Skills to choose from above the chosen one, hanging from their position; its field has room for the longest text. A single column leaves the left half free. */
export const Skills = ({
	columns = 2,
	...props
}: NodeProps & { columns?: 1 | 2 }) => (
	<Group size={[INNER, 488]} anchor={[0.5, 1]} {...props}>
		<PickList
			name="skills"
			size={[columns === 2 ? INNER + 24 : SKILL_ROW[0] + 24, 246]}
			anchor={[0.5, 1]}
			x={columns === 2 ? 0 : (INNER - SKILL_ROW[0]) / 2}
			columns={columns}
			gap={6}
			row={skillRow}
		>
			<ScrollBar />
		</PickList>
		<Skill height={194} y={-252} />
	</Group>
);
