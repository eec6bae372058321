/*
 * Builds the appointment stage: a wide panel with five top generals and the attributes, and beside
 * it two columns of positions. The columns come from one component and differ in title, place and
 * the kind handed to the logic class. Attribute values go through one grid helper that takes the
 * width of each value. The lower part of the stage has an active and an inactive version, both
 * hidden at first and in the same area, so at most one should be shown.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { GeneralPosTypeEnum } from "#core/enum/GeneralEnum";
import { Countdown } from "#core/look/Countdown";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { GiltButton, HelpButton } from "#look/buttons";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import {
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { Panel, SectionTitle, TabBody, Well } from "#look/windows";
import { GeneralAppointPosView } from "#modules/general/stage/GeneralAppointPosView";
import { GeneralAppointStageTopGeneralView } from "#modules/general/stage/GeneralAppointStageTopGeneralView";
import { GeneralAppointStageView } from "#modules/general/stage/GeneralAppointStageView";
import { PositionList } from "#modules/general/stage/PositionList";
import { AttrRow } from "../com/attrRows";

/** The top generals stand on a shallow arc. */
const TOP_GENERAL_POS = [8, -18, -40, -18, 8];
/**
 * Rows made in advance for each column. Four rows and three gaps take 4 * 130 + 21 = 541 of the
 * list's 542, so the waiting well below a full set is reached by scrolling.
 */
const POSITIONS = 4;
/**
 * Inner width of the stage panel, shared by the picture, the title, the line and both value grids.
 */
const WIDTH = 738;
/**
 * The width also sizes the scroll view, 236 + 4, and its content; the waiting well has the same
 * size as a position.
 */
const ROW = [236, 130] as const;
/**
 * Spread first and then partly replaced, so an x or y written after it wins.
 */
const TEXT = { x: -8, anchor: LEFT } as const;

/**
 * The head, the plus sign and the hourglass share x -62, and level and time share y -31, so the
 * filled, open and resting looks overlap unless the others are hidden. The name's x of 54 is
 * measured from the head, and 54 - 62 gives the same -8 as the other texts.
 */
const position = () => (
	<GeneralAppointPosView
		size={ROW}
		active={false}
		with={[<Frame frame="row" />, <Button />]}
	>
		<GeneralHead name="head" size={[90, 90]} x={-62}>
			<ValueText name="name" {...TEXT} x={54} room={118} />
		</GeneralHead>
		<PartTitle name="title" {...TEXT} y={33} fontSize={22} room={118} />
		<NoteText name="level" {...TEXT} y={-31} fontSize={20} />
		<Group name="add">
			<Frame frame="round_plus" x={-62} />
			<NoteText text="虚位以待" {...TEXT} y={-6} fontSize={20} />
		</Group>
		<Group name="rest">
			<Sprite path="images/MenuIcon/hourglass" size={[48, 48]} x={-62} />
			<NoteText text="#7470#" {...TEXT} fontSize={20} />
			<Countdown name="time" {...TEXT} y={-31} />
		</Group>
	</GeneralAppointPosView>
);

/**
 * The content hangs from its upper edge and takes its height from its children, so rows that are
 * shown later push the waiting well down. The positions start hidden, which leaves that well as
 * the first thing seen.
 */
const Positions = ({
	title,
	...props
}: NodeProps & Fields<PositionList> & { title: string }) => (
	<PositionList size={[260, 602]} {...props} with={[<Frame frame="panel" />]}>
		<SectionTitle title={title} size={[236, 34]} y={275} />
		<ScrollView name="list" size={[ROW[0] + 4, 542]} y={-19}>
			<Layout
				name="content"
				size={[ROW[0], 0]}
				anchor={[0.5, 1]}
				direction="column"
				hug="height"
				gap={7}
			>
				{Array.from({ length: POSITIONS }, position)}
				<Well name="waiting" size={ROW}>
					<Frame frame="cell_locked" size={[56, 56]} x={-78} />
					<NoteText
						name="text"
						size={[140, 84]}
						x={36}
						overflow="clip"
						align="left"
						fontSize={20}
					/>
				</Well>
			</Layout>
		</ScrollView>
		<Button name="arrow" size={[64, 64]} y={-268} active={false}>
			<EffectNode path="effect/ui/QT_005" loop />
		</Button>
	</PositionList>
);

/** Values in lines of four, each as wide as told. */
const Rows = ({
	widths,
	fontSize,
	...props
}: NodeProps & {
	/**
	 * Handed on as given, also when left out: the attributes grid gives none, the lines grid gives
	 * 18.
	 */
	fontSize?: number;
	/**
	 * One value is made per entry, so the length sets the count. Four widths and three gaps of 6
	 * must fit 738: 4 * 180 + 18 and 166 + 166 + 170 + 218 + 18 both fill it exactly.
	 */
	widths: readonly number[];
}) => (
	<Layout
		size={[WIDTH, 0]}
		hug="height"
		direction="grid"
		columns={4}
		gap={6}
		{...props}
	>
		{widths.map((width) => (
			<AttrRow size={[width, 42]} fontSize={fontSize} />
		))}
	</Layout>
);

/**
 * The generals stand at x -280 to 280 in steps of 140, and the arc is added to 146, giving y 154,
 * 128, 106, 128, 154, so the middle one stands lowest. The factor i - 2 centres five entries;
 * another count in the arc table needs another offset. Columns and stage are spaced with gaps of
 * 10: the stage ends at 115, and the columns span 125 to 385 and 395 to 655.
 */
export default (
	<GeneralAppointStageView name="general_point_state_ui">
		<TabBody>
			<Panel name="stage" size={[770, 602]} x={-270}>
				<Landscape path="images/battle_bg/zc324" size={[WIDTH, 294]} y={141} />
				<HelpButton x={338} y={258} />
				{TOP_GENERAL_POS.map((y, i) => (
					<GeneralAppointStageTopGeneralView
						size={[112, 112]}
						x={140 * (i - 2)}
						y={146 + y}
					>
						<Frame frame="plate" size={[112, 32]} y={-78} />
						<SceneText name="name" y={-78} room={104} z={1} />
					</GeneralAppointStageTopGeneralView>
				))}
				<SectionTitle title="入席武将属性" size={[WIDTH, 34]} y={-27} />
				<Rows name="attributes" widths={Array(8).fill(180)} y={-95} />
				<Group name="active" active={false}>
					<Frame frame="plate" size={[130, 48]} x={-284} y={248} />
					<WindowTitle name="level" font="text" x={-284} y={248} />
					<Frame frame="section_line" size={[WIDTH, 2]} y={-152} />
					<Rows
						name="lines"
						widths={[166, 166, 170, 218]}
						fontSize={18}
						y={-185}
					/>
					<GoodsLine
						name="price"
						x={150}
						y={-252}
						anchor={RIGHT}
						fontSize={20}
					/>
					<GiltButton name="btnRaise" text="#7460#" x={269} y={-252} />
				</Group>
				<Group name="inactive" active={false}>
					<RichText name="tip" fontSize={22} y={-182} />
					<GiltButton
						name="btnActivate"
						text="#7432#"
						y={-252}
						isReady={false}
					/>
				</Group>
				<Flash name="flash" y={236} />
			</Panel>
			<Positions
				name="generals"
				title="主将"
				kind={GeneralPosTypeEnum.GENERAL}
				x={255}
			/>
			<Positions
				name="advisers"
				title="谋士"
				kind={GeneralPosTypeEnum.ADVISER}
				x={525}
			/>
		</TabBody>
	</GeneralAppointStageView>
);
