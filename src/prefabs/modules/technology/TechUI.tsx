/*
 * Lays out a two-pane screen: a scrolling pair of titled grids on the left and the details of one
 * entry on the right. The grids are empty here; the cell they are meant to hold goes to TechView
 * as _itemPrefab and is not placed in the tree. TechRightInfo owns the right pane, whose named
 * nodes stand ready to be filled.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Change } from "#look/changes";
import { Stand } from "#look/facts";
import { ScrollColumn } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Panel, SectionTitle, TabBody, Well } from "#look/windows";
import { TechItemLogic } from "#modules/technology/TechItemLogic";
import { TechRightInfo } from "#modules/technology/TechRightInfo";
import { TechView } from "#modules/technology/TechView";

/**
 * Four cells of 207 with three gaps of 8 make 828 + 24 = 852, so a grid row holds exactly four.
 * Change this together with the cell width or the gap, or the fourth cell wraps or a strip stays
 * empty.
 */
const LIST = 852;

/**
 * Both texts start at x -24, just right of the 62-wide picture that ends at -33. The name has room
 * for 120, up to x 96, inside the half width of 103.5.
 */
const item = (
	<TechItemLogic size={[207, 76]} with={[<RowFrame />]}>
		<Sprite name="tech" size={[62, 62]} x={-64} />
		<ValueText name="name" x={-24} y={14} anchor={LEFT} room={120} />
		<NoteText name="level" x={-24} y={-15} anchor={LEFT} fontSize={20} />
		<Frame name="arrow" frame="plate_arrow" x={82} y={-15} />
	</TechItemLogic>
);

/**
 * Returns title and grid as two siblings, so the scroll column stacks them like its other
 * children. The grid's height of 0 is only a start, since hug sets it from the cells.
 */
const group = (name: string, title: string) => [
	<SectionTitle title={title} size={[LIST, 34]} />,
	<Layout
		name={name}
		direction="grid"
		hug="height"
		gap={[8, 6]}
		size={[LIST, 0]}
	/>,
];

/**
 * The left panel spans x -655 to 235 and the right one 245 to 655, which leaves 10 between them.
 * The flash shares y 174 with the icon so that it plays over its centre; move them together.
 */
export default (
	<TechView name="TechUI" _itemPrefab={item}>
		<TabBody>
			<Panel size={[890, 602]} x={-210} />
			<ScrollColumn
				name="storeContents"
				size={[886, 590]}
				x={-210}
				gap={7}
				padding={4}
			>
				{group("content1", "科技")}
				{group("content2", "阵法")}
			</ScrollColumn>
			<TechRightInfo
				name="RightTechInfo"
				size={[410, 602]}
				x={450}
				with={[<Frame frame="panel" />]}
			>
				<SectionTitle title="#40173#" size={[378, 34]} y={275} />
				<Stand cloth="goods" size={[378, 196]} y={154} />
				<Sprite name="icon" size={[124, 124]} y={174} />
				<ValueText name="name" fontSize={26} outline={3} y={84} />
				<ListText name="about" room={378} y={34} />
				<Change name="level" title="#1211#" size={[378, 42]} y={-10} />
				<Change name="effect" title="#75#" size={[378, 42]} y={-57} />
				<Well name="desc" size={[378, 42]} y={-104}>
					<NoteText text="出战数量" x={-177} anchor={LEFT} fontSize={20} />
					<ValueText name="label_num" x={-86} anchor={LEFT} />
					<ListText
						name="label_next"
						x={177}
						anchor={RIGHT}
						color={colors.gain}
					/>
				</Well>
				<NoteText name="label_limit" fontSize={20} y={-152} />
				<GoodsLine name="cost" y={-194} />
				<PatinaButton
					name="one_key_up_level"
					text="#1201#"
					size={[180, 60]}
					x={-98}
					y={-254}
				/>
				<GiltButton
					name="up_level"
					text="#1200#"
					size={[180, 60]}
					x={98}
					y={-254}
				/>
				<Flash name="flash" y={174} />
			</TechRightInfo>
		</TabBody>
	</TechView>
);
