/*
 * Lays out a window for raising a general's quality. Its content has two faces: summit, for a
 * general already at the highest quality, and future, which previews the next quality with its
 * gifts, skill and materials. Both use the same Attributes grid in different shapes and repeat
 * names such as attributes and skill, so a lookup by name has to start from the right group.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Change } from "#look/changes";
import { Arrow } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { GeneralInsightPopView } from "#modules/general/insight/GeneralInsightPopView";
import { InsightCost } from "../com/GeneralInsightCostCountItem";
import { demoButtons } from "../com/training";

type Size = readonly [width: number, height: number];

/**
 * Keys become node names and values their titles. The order here is the order on screen, and the
 * last entry is the one that may be stretched.
 */
const ATTRIBUTES = {
	leader: "#188#",
	leaderIncrease: "#16029#",
	strength: "#189#",
	strengthIncrease: "#16030#",
	intellect: "#190#",
	intellectIncrease: "#16031#",
	soldierNum: "#191#",
};

/**
 * Props come last, so a caller's values win over the size and y given here.
 */
const Form = (props: NodeProps) => (
	<GeneralHead size={[124, 124]} y={174} {...props}>
		<ValueText name="name" y={-82} fontSize={24} room={140} />
		<NoteText name="quality" y={-110} />
	</GeneralHead>
);

/** All attributes, in lines that fill the room. */
const Attributes = ({
	columns,
	size: [width, height],
	...props
}: NodeProps & { columns: number; size: Size }) => {
	// Several columns get a wide gap; a single column has seven lines to fit and gets a narrow
	// one.
	const gap = columns > 1 ? 8 : 3;
	const titles = Object.entries(ATTRIBUTES);
	// Seven titles make four lines in two columns and seven lines in one.
	const lines = Math.ceil(titles.length / columns);
	// A line has one gap fewer than it has cells, so adding one gap first makes each share a cell
	// plus its gap. For 568 in two columns that is 576 / 2 = 288, a cell of 280.
	const across = (width + gap) / columns;
	// Rounding down keeps the lines from outgrowing the height: 275 / 7 gives 39, so seven cells
	// of 36 and six gaps of 3 take 270 of 272.
	const down = Math.floor((height + gap) / lines);
	/** The last one takes what is left of its line. */
	const places = (i: number) =>
		i < titles.length - 1 ? 1 : columns - (i % columns);
	// In two columns the seventh cell has index 6, starts a line and takes both places: 288 * 2 -
	// 8 = 568, the full width. In one column it takes a single place like the rest.
	return (
		<Layout
			name="attributes"
			size={[width, height]}
			direction="grid"
			columns={columns}
			gap={gap}
			{...props}
		>
			{titles.map(([name, title], i) => (
				<Change
					name={name}
					title={title}
					size={[across * places(i) - gap, down - gap]}
				/>
			))}
		</Layout>
	);
};

/** What comes with the next quality; a tap shows more of it. */
const Gift = ({ text, children, ...props }: NodeProps & { text: string }) => (
	<Button
		size={[292, 76]}
		x={-336}
		y={2}
		active={false}
		{...props}
		with={[<Frame frame="row" />]}
	>
		<Sprite name="icon" size={[60, 60]} x={-106} />
		<NoteText text={text} x={-66} y={18} anchor={LEFT} />
		<Frame frame="round_next" size={[32, 32]} x={120} />
		{children}
	</Button>
);

/**
 * Content starts inactive, so nothing shows until it is switched on. The now form and btnPrevious
 * stand outside summit and future, so hiding either group leaves them as they are; the form would
 * overlap summit's attributes. Both gifts share one place and start inactive. The materials layout
 * begins empty, while the material node beside it starts inactive.
 */
export default (
	<GeneralInsightPopView name="GeneralInsightPopUI">
		<PopupWindow title="顿悟" size={[1040, 640]}>
			<Group name="content" active={false}>
				<Form name="now" x={-420} />
				<PatinaButton
					name="btnPrevious"
					text="上一品质"
					size={[160, 56]}
					x={-280}
					y={-262}
				/>
				<Group name="summit">
					<PartTitle name="who" x={-482} y={216} anchor={LEFT} room={380} />
					<NoteText text="已达最高品质" x={86} y={216} anchor={RIGHT} />
					<Attributes columns={2} size={[568, 232]} x={-198} y={80} />
					<Well name="skill" size={[568, 230]} x={-198} y={-163}>
						<PartTitle name="name" x={-264} y={84} anchor={LEFT} room={520} />
						<RichText
							name="text"
							x={-264}
							y={60}
							anchor={[0, 1]}
							fontSize={22}
							maxWidth={528}
						/>
					</Well>
					<GeneralPortrait name="portrait" size={[380, 514]} x={292} y={-21} />
				</Group>
				<Group name="future">
					<Attributes columns={1} size={[308, 272]} x={-26} y={100} />
					<Arrow x={-336} y={174} />
					<Form name="head" x={-252} />
					<Gift name="weapon" text="解锁专属武器">
						<ValueText name="name" x={-66} y={-14} anchor={LEFT} room={164} />
					</Gift>
					<Gift name="seal" text="解锁魂印">
						<Sprite name="title" size={[128, 36]} x={-2} y={-14} />
					</Gift>
					<Well name="skill" size={[344, 272]} x={310} y={100}>
						<NoteText
							text="#192#"
							x={-158}
							y={110}
							anchor={LEFT}
							fontSize={20}
						/>
						<PartTitle name="name" x={-106} y={110} anchor={LEFT} room={260} />
						<RichText
							name="text"
							x={-158}
							y={88}
							anchor={[0, 1]}
							fontSize={18}
							maxWidth={316}
						/>
						<Layout
							name="demos"
							size={[316, 44]}
							y={-104}
							gap={16}
							align="center"
						>
							{demoButtons([150, 44])}
						</Layout>
					</Well>
					<Well size={[964, 164]} y={-130} />
					<Layout
						name="materials"
						size={[952, 136]}
						y={-122}
						gap={6}
						align="center"
					/>
					<InsightCost name="material" active={false} />
					<GiltButton name="btnInsight" text="顿悟" y={-262} />
					<PatinaButton
						name="btnNext"
						text="下一品质"
						size={[160, 56]}
						x={280}
						y={-262}
					/>
				</Group>
			</Group>
		</PopupWindow>
	</GeneralInsightPopView>
);
