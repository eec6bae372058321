/*
 * Lays out the ranking tab under RankView. The side panel has a toggle for each ranking and two
 * facts about the chosen one; the board holds ten rows in two columns, the player's own row and
 * the paging buttons. The column table and columnX are shared by headings, rows and the own row,
 * which keeps them aligned. The card with a player's details lies in a separate inactive group
 * that covers the screen and blocks input beneath it.
 */
import { Avatar } from "#core/common/Avatar";
import { NameLabel } from "#core/common/NameLabel";
import { RankTypeEnum } from "#core/enum/RankEnum";
import { colors } from "#core/look/colors";
import { FactRows } from "#core/look/FactRows";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import { RoundButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { RowToggle } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { OwnRankRow, RankHeading, RankRow } from "#look/ranks";
import {
	BodyText,
	ListText,
	NoteText,
	PartTitle,
	ValueText,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody, Well } from "#look/windows";
import { RankPopInfo } from "#modules/rank/RankPopInfo";
import { RankView } from "#modules/rank/RankView";

/**
 * The order counts: the index sets the place of a tab and is compared with RankTypeEnum to choose
 * the one that starts on. A sixth entry would stand at y -130, on top of detail_group.
 */
const TABS = [
	["beat_btn", "进攻榜", "attack"],
	["level_btn", "等级榜", "hall"],
	["power_btn", "战力榜", "general"],
	["legion_btn", "军团榜", "legion"],
	["contribution_btn", "贡献榜", "contribution"],
] as const;

/**
 * Spread into headings and rows alike, so a change of width reaches both; the step in columnX must
 * then follow.
 */
const COLUMNS = { width: 508, columns: [110] };
/**
 * Gives -259 for column 0 and 259 for column 1. The step of 518 is the row width of 508 plus a gap
 * of 10.
 */
const columnX = (column: number) => (column - 0.5) * 518;

/**
 * Tabs go down by 76 from y 250, so the one at index 4 stands at -54. Only the tab whose index
 * equals RankTypeEnum.LEVEL starts switched on.
 */
const tab = ([name, text, icon]: (typeof TABS)[number], i: number) => (
	<RowToggle
		name={name}
		size={[226, 68]}
		y={250 - i * 76}
		isOn={i === RankTypeEnum.LEVEL}
	>
		<Sprite path={`images/MenuIcon/${icon}`} size={[42, 42]} x={-70} />
		<PartTitle text={text} x={16} />
	</RowToggle>
);

/**
 * The anchor is the middle of the top edge, so the children have negative y and the card hangs
 * down from its position. The four facts run from -132 to -264; the last ends at -284, inside the
 * height of 300. They have no names, so their order identifies them.
 */
const card = (
	<RankPopInfo
		name="card"
		size={[340, 300]}
		anchor={[0.5, 1]}
		with={[<Frame frame="tooltip" />]}
	>
		<Avatar name="icon" size={[84, 84]} x={-110} y={-60} />
		<NameLabel name="res_name" room={206} anchor={LEFT} x={-54} y={-42} />
		<BodyText name="level" anchor={LEFT} x={-54} y={-78} />
		<FactRows name="facts">
			{[0, 1, 2, 3].map((i) => (
				<SunkFact size={[304, 40]} y={-132 - i * 44} />
			))}
		</FactRows>
	</RankPopInfo>
);

/**
 * Rows fill the left column first: row7 gets column 1 and the third line, so x is 259 and y is 214
 * - 2 * 84 = 46. All ten start hidden. The paging buttons stand 99 to either side of page_txt,
 * which is centred under the right column. Each pair in detail_group has its key on the left and
 * its value on the right, 26 lower; the next pair follows 60 below.
 */
export default (
	<RankView name="rank_ui">
		<TabBody>
			<Panel name="side" size={[250, 602]} x={-530}>
				<ToggleGroup name="tabs">{TABS.map(tab)}</ToggleGroup>
				<Well name="detail_group" size={[226, 130]} y={-166}>
					{[0, 1].map((i) => [
						<NoteText
							name={`key_${i}`}
							anchor={LEFT}
							x={-100}
							y={44 - i * 60}
						/>,
						<ValueText
							name={`value_${i}`}
							anchor={RIGHT}
							x={100}
							y={18 - i * 60}
						/>,
					])}
				</Well>
				<Group name="desc_bg" size={[226, 56]} y={-266}>
					<Sprite
						name="desc_icon"
						path="images/MenuIcon/scroll"
						size={[26, 26]}
						x={-78}
					/>
					<ListText name="desc_txt" color={colors.link} x={10} />
				</Group>
			</Panel>
			<Panel name="board" size={[1050, 602]} x={130}>
				<Group name="titles" y={274}>
					{[0, 1].map((column) => (
						<RankHeading titles={["排名"]} {...COLUMNS} x={columnX(column)} />
					))}
				</Group>
				<Group name="item_layout">
					{Array.from({ length: 10 }, (_, i) => (
						<RankRow
							name={`row${i}`}
							{...COLUMNS}
							x={columnX(Math.floor(i / 5))}
							y={214 - (i % 5) * 84}
							active={false}
						/>
					))}
				</Group>
				<EmptyState name="empty" text="榜上还没有人" y={50} active={false} />
				<OwnRankRow name="self_group" {...COLUMNS} x={columnX(0)} y={-240} />
				<RoundButton name="pre_btn" frame="round_back" x={160} y={-240} />
				<ValueText name="page_txt" x={259} y={-240} />
				<RoundButton name="next_btn" frame="round_next" x={358} y={-240} />
			</Panel>
		</TabBody>
		<Group
			name="tips"
			size={[1334, 640]}
			active={false}
			with={[<InputBlocker />]}
		>
			{card}
		</Group>
	</RankView>
);
