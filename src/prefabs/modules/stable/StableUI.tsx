/*
 * Lays out the stable screen: the horse on its stage over a pasture painting, its values in a
 * panel on the right, and action buttons along the bottom. Controls for different states lie on
 * the same spot, so the code behind the screen has to switch them: training is started or stopped,
 * and a locked horse gets the lock group in place of the actions. The forage panel is no child of
 * the screen but a tree passed to StableUI as a prop.
 */
import { PayButton } from "#core/common/PayButton";
import { MONEY } from "#core/enum/goodsKinds";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Stars } from "#core/look/Stars";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import {
	GiltButton,
	HelpButton,
	PatinaButton,
	RoundButton,
} from "#look/buttons";
import { Change } from "#look/changes";
import { ScrollBar } from "#look/lists";
import { GiltTag } from "#look/marks";
import { Painting } from "#look/painting";
import { fill, LEFT, RIGHT } from "#look/places";
import {
	BodyText,
	ListText,
	NoteText,
	SceneText,
	ValueText,
} from "#look/texts";
import { Panel, Popup, ScreenWindow, SectionTitle } from "#look/windows";
import { HorseStage } from "#modules/stable/HorseStage";
import { HorseValues } from "#modules/stable/HorseValues";
import { StableAddForagePanel } from "#modules/stable/StableAddForagePanel";
import { StableSelItem } from "#modules/stable/StableSelItem";
import { StableSelPanel } from "#modules/stable/StableSelPanel";
import { StableUI } from "#modules/stable/StableUI";
import { AttrRow } from "../general/com/attrRows";
import { HorsePicture, Lines } from "./parts";

const BUTTON = [170, 60] as const;
/**
 * Inner width of the 440-wide values panel, which leaves 16 on both sides.
 */
const VALUES = 408;
/**
 * Each title makes one Change row. Six rows of 36 with gaps of 4 are 236 high and, centred at
 * -125, end at -243; a seventh would end at -263 and run into the buttons, whose tops are at -256.
 */
const STAR_TITLES = [
	"#6359#",
	"#6360#",
	"#6361#",
	"#6362#",
	"#6363#",
	"#6364#",
];

/**
 * The name hangs at -70, below the cell's lower edge at -49, so the cell is raised by 16 to keep
 * both within the 144-high group.
 */
const Forage = (props: NodeProps) => (
	<ItemCell size={[98, 98]} y={16} {...props}>
		<ListText name="name" y={-70} />
	</ItemCell>
);

/**
 * The count is a sibling of its edit frame, not a child, so both need the same x of -14. The minus
 * and plus buttons stand 106 to either side of that, at -120 and 92.
 */
const foragePanel = (
	<StableAddForagePanel name="StableAddForagePanel" with={[fill]}>
		<Popup title="#6085#">
			<Group name="kinds" size={[480, 144]}>
				<Forage name="highBtn" x={-90} />
				<Forage name="lowBtn" x={90} />
			</Group>
			<Group name="counter" size={[480, 48]}>
				<NoteText text="#70231#" fontSize={20} x={-228} anchor={LEFT} />
				<RoundButton name="btnSub" frame="round_minus" x={-120} />
				<Frame frame="edit" size={[140, 48]} x={-14} />
				<ValueText name="lbTimes" x={-14} />
				<RoundButton name="btnAdd" frame="round_plus" x={92} />
				<PatinaButton name="btnMax" text="#1079#" size={[100, 40]} x={190} />
			</Group>
			<AttrRow name="gain" title="#7805#" size={[480, 44]} />
			<ConfirmRow name="btnBox" confirmText="#1317#" cancelText="#2863#" />
		</Popup>
	</StableAddForagePanel>
);

/**
 * The rank picture, the lock text and the unlock tag overlap on the lower line, so they are
 * alternatives; the training tag stands further right, beside the rank.
 */
const pickerRow = (
	<StableSelItem size={[236, 72]} with={[<RowFrame />]}>
		<HorsePicture scale={0.22} x={-76} />
		<ValueText name="name" x={-34} y={15} anchor={LEFT} room={144} />
		<Sprite name="rankSp" x={-42} y={-16} anchor={LEFT} scale={0.8} />
		<NoteText name="lock" text="未解锁" x={-34} y={-16} anchor={LEFT} />
		<GiltTag name="toUnlock" text="可解锁" size={[72, 24]} x={2} y={-16} />
		<GiltTag name="train" text="训练中" size={[72, 24]} x={72} y={-16} />
	</StableSelItem>
);

/**
 * Both arrows play one effect; the negative vertical scale flips the one named up. At y 50 they
 * sit above the button, whose top edge is at 30.
 */
const FoldArrow = (props: NodeProps) => (
	<EffectNode
		path="effect/ui/QT_005"
		sample={24}
		speed={0.5}
		loop
		y={50}
		{...props}
	/>
);

/**
 * Order is depth here: the light lies behind the horse, the rush and step-up effects in front.
 * Those two have playOnLoad off and wait until they are started.
 */
const stage = (
	<HorseStage name="stage">
		<EffectNode name="light" loop scale={2.4} y={40} />
		<HorsePicture scale={1.15} y={48} />
		<EffectNode name="rush" playOnLoad={false} scale={2} y={40} />
		<EffectNode
			name="stepUp"
			path="images/Horses/QT163"
			playOnLoad={false}
			scale={2}
			y={40}
		/>
		<Layout
			name="title"
			hug="width"
			padding={[24, 0, 24, 0]}
			size={[0, 68]}
			y={276}
			with={[<Frame frame="card" />]}
		>
			<Sprite name="blood" />
			<Sprite name="step" />
		</Layout>
		<Seal name="full" text="圆满" size={[72, 72]} x={260} y={190} />
		<Countdown name="buff" outline={3} y={222} />
		<Group
			name="growth"
			y={-152}
			size={[420, 74]}
			with={[<Frame frame="card" />]}
		>
			<Stars name="stars" starSize={28} y={15} />
			<Bar name="exp" text="" size={[390, 24]} y={-17} />
		</Group>
	</HorseStage>
);

/**
 * toShow and toClose share one spot, so only one should be visible. The parts list comes last to
 * cover the step section, and its top anchor makes it grow downward from y 226. The step lines
 * make three rows, 3 * 36 + 2 * 5 = 118, and run from 182 to 64; a fourth would reach 23 and hit
 * the star heading at 37.
 */
const values = (
	<HorseValues
		name="values"
		size={[440, 660]}
		x={435}
		with={[<Frame frame="panel" />]}
	>
		<AttrRow name="places" title="#70208#" size={[356, 40]} x={-26} y={296} />
		<RoundButton
			name="posAddBtn"
			frame="round_plus"
			size={[40, 40]}
			x={184}
			y={296}
		/>
		<AttrRow name="hourly" title="#70213#" size={[356, 40]} x={-26} y={250} />
		<RoundButton
			name="toShow"
			frame="round_next"
			size={[40, 40]}
			x={184}
			y={250}
		/>
		<RoundButton
			name="toClose"
			frame="round_close"
			size={[40, 40]}
			x={184}
			y={250}
		/>
		<SectionTitle title="#5998#" size={[VALUES, 34]} y={203} />
		<Lines
			name="step"
			count={6}
			columns={2}
			width={VALUES}
			y={182}
			anchor={[0.5, 1]}
		/>
		<SectionTitle title="星级属性" size={[VALUES, 34]} y={37} />
		<NoteText text="#6005#" x={62} y={8} anchor={RIGHT} />
		<NoteText text="#6006#" x={102} y={8} anchor={LEFT} />
		<Layout name="stars" direction="column" hug="both" gap={4} y={-125}>
			{STAR_TITLES.map((title) => (
				<Change title={title} size={[VALUES, 36]} />
			))}
		</Layout>
		<PatinaButton
			name="stateInfoBtn"
			text="#5997#"
			size={[196, 56]}
			x={-106}
			y={-284}
		/>
		<PatinaButton
			name="horseInfoBtn"
			text="#70207#"
			size={[196, 56]}
			x={106}
			y={-284}
		/>
		<Lines
			name="parts"
			count={3}
			columns={1}
			width={VALUES - 24}
			y={226}
			anchor={[0.5, 1]}
			with={[<Frame frame="tooltip" />]}
			padding={[12, 24, 12, 24]}
		/>
	</HorseValues>
);

/**
 * Start and stop share x -80 and the two pay buttons x 300, so one of each pair has to be hidden.
 * The lock group has the same origin as the actions, which puts unlock where the pay buttons are.
 */
export default (
	<StableUI name="StableUI" _addHayPanelPfb={foragePanel}>
		<ScreenWindow title="马厩" goods={MONEY}>
			<Painting
				path="images/modules/estate/pasture"
				size={[860, 660]}
				x={-225}
			/>
			<Panel size={[836, 122]} x={-225} y={-257} />
			{stage}
			<HelpButton name="btnDesc" x={163} y={288} />
			{values}
			<Group name="actions" x={-225} y={-276}>
				<GiltButton name="startTrainBtn" text="#23359#" size={BUTTON} x={-80} />
				<PatinaButton name="stopTrainBtn" text="#6044#" size={BUTTON} x={-80} />
				<PatinaButton name="btnEat" text="喂养" size={BUTTON} x={110} />
				<PayButton name="interactBtn" text="疾驰" size={BUTTON} x={300} />
				<PayButton name="interactBuffBtn" text="激励" size={BUTTON} x={300} />
				<SceneText name="rushLeft" fontSize={18} x={382} y={24} />
			</Group>
			<Group name="lock" x={-225} y={-276}>
				<BodyText name="desc" room={560} x={385} y={54} anchor={RIGHT} />
				<GiltButton name="unlock" text="解锁" size={BUTTON} x={300} />
			</Group>
			<StableSelPanel
				name="StableSelPanel"
				size={[262, 510]}
				x={-512}
				y={63}
				with={[<Frame frame="panel" />, <InputBlocker />]}
			>
				<RecyclingList name="body" size={[258, 498]} gap={4} row={pickerRow}>
					<ScrollBar />
				</RecyclingList>
			</StableSelPanel>
			<PatinaButton
				name="btnHorse"
				text="选择战马"
				size={BUTTON}
				x={-525}
				y={-276}
			>
				<FoldArrow name="up" scale={[0.7, -0.7]} />
				<FoldArrow name="down" scale={0.7} />
			</PatinaButton>
		</ScreenWindow>
	</StableUI>
);
