/*
 * Builds the window for two contests from one layout, with `type` choosing the title, the ground,
 * the cheering controls and the rules text. Two displays share the stage and both start hidden:
 * `board`, with its pages of player places, and `bracket`, the knockout tree of the last eight.
 * Both are built once when the module loads, so nothing in them can depend on `type`. The tree is
 * numbered like a binary heap, with the champion as node 1 and `node >> 1` leading from a node to
 * its winner's place, so boxes and lines both come from the node number.
 */
import { Avatar } from "#core/common/Avatar";
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { NameLabel } from "#core/common/NameLabel";
import {
	ChallengeTypeEnum,
	ChallengeTopTypeEnum as Stage,
} from "#core/enum/ChallengeEnum";
import { MONEY } from "#core/enum/goodsKinds";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { ChildPopup } from "#core/view/ChildPopup";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { CheckBox } from "#look/fields";
import { fill, LEFT, RIGHT } from "#look/places";
import { type Rule, Rules } from "#look/rules";
import { NoteText, PartTitle, SceneText, ValueText } from "#look/texts";
import { EmptyState, Medal } from "#look/things";
import { Panel, Popup, ScreenWindow, SectionTitle, Well } from "#look/windows";
import {
	ChallengeFightView,
	MAX_CHALLENGE_NUMBER,
} from "#modules/challenge/ChallengeFightView";
import { ChallengePlayerView } from "#modules/challenge/ChallengePlayerView";
import { ChallengeTopFightView } from "#modules/challenge/ChallengeTopFightView";
import { ChallengeView, ROUNDS } from "#modules/challenge/ChallengeView";
import chooser from "../arena/choose_general_ui";
import { Elbow, placeInTree } from "../contest/bracket";
import { Ground, narrowDuelRow, Records } from "../contest/parts";

/**
 * One player's box, hidden until switched on. `props` is spread after `size` and `active`, so a
 * caller can override those two, but `with` comes after the spread and the row frame therefore
 * stays whatever the caller passes.
 */
const Place = (props: NodeProps) => (
	<ChallengePlayerView
		size={[136, 136]}
		active={false}
		{...props}
		with={[<RowFrame />]}
	>
		<Avatar name="avatar" size={[72, 72]} y={24} />
		<NameLabel name="name" fontSize={19} room={124} y={-28} />
		<NoteText name="note" fontSize={17} y={-51} />
	</ChallengePlayerView>
);

/**
 * The places get names from `place0` up to one below `MAX_CHALLENGE_NUMBER` but no positions, so
 * they lie on top of one another at the centre of `body` until something moves them. The count
 * follows the constant, which keeps this list in step with the view that exports it.
 */
const board = (
	<ChallengeFightView name="board" y={-30} active={false}>
		<Group name="body">
			{Array.from({ length: MAX_CHALLENGE_NUMBER }, (_, i) => (
				<Place name={`place${i}`} />
			))}
		</Group>
		<RoundButton name="left" frame="round_back" x={-456} />
		<RoundButton name="right" frame="round_next" x={456} />
		<SceneText name="page" y={-222} />
		<SceneText name="hint" anchor={RIGHT} x={424} y={-222} />
	</ChallengeFightView>
);

/**
 * Ordered by depth in the tree: index 0 is the champion, index 3 the last eight. The index is used
 * as the depth, which gives `2 ** depth` boxes, so reordering this list would attach the stage
 * names to the wrong columns.
 */
const STAGES = [Stage.TOP_1, Stage.TOP_2, Stage.TOP_4, Stage.TOP_8];
/**
 * Width and height of a box at growth 1. `TURN` depends on this width, so changing one calls for a
 * new look at the other.
 */
const SLOT = [132, 104] as const;
/**
 * Used for nodes 2 to 15 only. The three distances belong to depths 1, 2 and 3; node 1 has none
 * and takes `CHAMPION` instead.
 */
const at = (node: number) => placeInTree(node, [100, 250, 404], 112);
const CHAMPION = [0, 140] as const;
/** The first lines turn between the outer boxes and the next ones, or they would end above and below these. */
const TURN = 327;

/** A place in the tree; the champion's is larger than the others. */
const Slot = ({
	growth,
	empty,
	...props
}: NodeProps & { growth: number; empty: string }) => (
	<Frame frame="panel" size={[SLOT[0] * growth, SLOT[1] * growth]} {...props}>
		<NoteText text={empty} fontSize={20 * growth} />
		<ChallengePlayerView
			name="player"
			size={[SLOT[0] * growth, SLOT[1] * growth]}
			active={false}
			with={[<RowFrame />]}
		>
			<Avatar name="avatar" size={[52 * growth, 52 * growth]} y={21 * growth} />
			<NameLabel
				name="name"
				fontSize={18 * growth}
				room={122 * growth}
				y={-17 * growth}
			/>
			<NoteText name="note" fontSize={17 * growth} y={-38 * growth} />
		</ChallengePlayerView>
	</Frame>
);

/**
 * The heap numbers of one depth, from left to right in the array: depth 0 gives 1, depth 1 gives 2
 * and 3, depth 2 gives 4 to 7, and depth 3 gives 8 to 15.
 */
const nodesOf = (depth: number) =>
	Array.from({ length: 2 ** depth }, (_, i) => 2 ** depth + i);

/**
 * The lines come before the boxes among the children, and the boxes are grouped by stage. Nodes 2
 * and 3 run to `CHAMPION`, because `at` is not meant for node 1; nodes 4 to 7 run to their parent,
 * for example 6 to 3. The `closed` card is a sibling of `tree` in the same area, so showing both
 * would make them overlap.
 */
const bracket = (
	<ChallengeTopFightView name="bracket" y={-34} active={false}>
		<Group name="tree">
			{[1, 2].flatMap(nodesOf).map((node) => (
				<Elbow from={at(node)} to={node > 3 ? at(node >> 1) : CHAMPION} />
			))}
			{nodesOf(3).flatMap((node) => {
				// The parent's place; nodes 8 and 9 both give 4, so their lines meet there.
				const next = at(node >> 1);
				// The sign of the parent's x keeps the turn on the same half of the tree, while
				// its y makes the second line run level into the parent. With centres 250 and 404
				// out and boxes 132 wide, the gap between the two columns runs from 316 to 338,
				// and 327 is its middle.
				const turn = [Math.sign(next[0]) * TURN, next[1]] as const;
				// Two pieces per node: the first changes height within the gap, the second goes on
				// to the parent's box.
				return [
					<Elbow from={at(node)} to={turn} />,
					<Elbow from={turn} to={next} />,
				];
			})}
			{STAGES.map((stage, depth) => (
				<Group name={`stage${stage}`}>
					{nodesOf(depth).map((node, i) => {
						// Depth 0 is falsy, so node 1 takes the fixed champion's place and never
						// reaches `at`.
						const [x, y] = depth ? at(node) : CHAMPION;
						// `slot` numbers start again at 0 in each stage, so a box is identified by
						// its stage and slot together. The champion's box grows to 1.3 times the
						// size, about 172 by 135, with its texts and avatar scaled alike. The
						// `empty` text lies under a hidden player view and shows until that view
						// is switched on.
						return (
							<Slot
								name={`slot${i}`}
								growth={depth ? 1 : 1.3}
								empty={depth ? "待定" : "冠军"}
								x={x}
								y={y}
							/>
						);
					})}
				</Group>
			))}
		</Group>
		<Frame name="closed" frame="card" size={[420, 410]} y={-14}>
			<EmptyState picture="images/MenuIcon/champion" y={10} />
			<GeneralPortrait name="face" size={[186, 248]} y={46} active={false} />
			<PartTitle name="champion" fontSize={30} y={-108} />
			<NoteText name="times" fontSize={20} y={-142} />
			<ValueText text="下一届即将开始报名" fontSize={22} y={-178} />
		</Frame>
	</ChallengeTopFightView>
);

/**
 * A record with its title above and a name and count below. The name may take 170 from x -136, so
 * it ends at 34 at the latest and leaves about 100 for the count, which grows leftwards from 136.
 */
const Holder = ({ title, ...props }: NodeProps & { title: string }) => (
	<Well size={[296, 68]} {...props}>
		<NoteText text={title} anchor={LEFT} x={-136} y={16} />
		<NameLabel name="name" room={170} anchor={LEFT} x={-136} y={-14} />
		<ValueText
			name="times"
			color={colors.heading}
			anchor={RIGHT}
			x={136}
			y={-12}
		/>
	</Well>
);

/**
 * The price and the stage are plain words here, not read from a config, so a change to either has
 * to be made in this text too.
 */
const CHEER: Rule = [
	"助威",
	"8强赛时可选择一位主公，花费100银币助威，每届一次；他若夺冠，另有奖励。",
];

/**
 * Gives five rules for the nation contest and six for the other, since `CHEER` is spread in only
 * when `isKing` is false. It sits before the rewards, so these stay last in both lists.
 */
const rulesOf = (isKing: boolean): readonly Rule[] => [
	[
		"报名",
		isKing
			? "报名阶段有空位时可直接报名；64个席位坐满后，须挑战在位者夺取席位。"
			: "报名阶段选择一位在位者发起挑战，获胜即夺得其席位。",
	],
	["冷却", "每次挑战后须等待冷却。"],
	["出战", isKing ? "对决由默认阵型出战。" : "对决由主将一人出战。"],
	["赛制", "报名结束后两两对决，逐轮淘汰，直至决出冠军。"],
	...(isKing ? [] : [CHEER]),
	["奖励", "奖励按最终名次以邮件发放。"],
];

/** The screen of either contest. */
export const ChallengeScreen = ({ type }: { type: ChallengeTypeEnum }) => {
	// Only the nation type counts as king; any other value gets the cup's wording and controls.
	const isKing = type === ChallengeTypeEnum.CHALLENGE_NATION;
	// The two cheering controls are active only outside the nation contest, matching the `CHEER`
	// rule. `sign_in` and `status` share one spot in the bar and both start hidden, so they would
	// overlap if switched on together. The number of rows in `rounds` follows `ROUNDS`, and the
	// explanation stays hidden as a child popup filled with the rules for this type.
	return (
		<ChallengeView name="challenge_ui" challengeType={type}>
			<ScreenWindow title={isKing ? "王者争霸" : "挑战赛"} goods={MONEY}>
				<Ground
					name="stage"
					place={isKing ? "king" : "cup"}
					size={[980, 550]}
					x={-165}
					y={55}
				>
					<Frame name="header" frame="card" size={[900, 56]} y={234}>
						<ValueText name="title" fontSize={28} />
						<NoteText
							name="period"
							text="本阶段剩余"
							fontSize={20}
							anchor={RIGHT}
							x={320}
						/>
						<Countdown name="count_down" fontSize={22} anchor={RIGHT} x={430} />
						<Countdown
							name="tips"
							color={colors.shortage}
							anchor={LEFT}
							x={-430}
						/>
					</Frame>
					{board}
					{bracket}
					<SceneText name="rewards_text" y={-200} />
				</Ground>
				<Panel name="bar" size={[980, 100]} x={-165} y={-280}>
					<GeneralHead name="general_avatar" size={[76, 76]} x={-436}>
						<ValueText name="name" anchor={LEFT} x={50} y={17} />
					</GeneralHead>
					<NoteText text="武力" anchor={LEFT} x={-386} y={-17} />
					<ValueText name="power" anchor={LEFT} x={-342} y={-17} />
					<PatinaButton
						name="change_general"
						text="更换主将"
						size={[140, 56]}
						x={-170}
					/>
					<Medal
						name="chip"
						text="助威"
						hue="ochre"
						picture="ui/challenge/d706"
						size={[62, 62]}
						y={11}
						active={!isKing}
					/>
					<CheckBox
						name="auto_chip"
						text="自动助威"
						size={[150, 64]}
						x={130}
						active={!isKing}
					/>
					<GiltButton name="sign_in" x={370} active={false} />
					<Sprite name="status" x={370} active={false} />
				</Panel>
				<Panel name="side" size={[320, 660]} x={495}>
					<Holder name="champion" title="卫冕冠军" y={284} />
					<Holder name="my" title="我的最佳战绩" y={210} />
					<SectionTitle title="赛况" size={[200, 34]} x={-46} y={146} />
					<PatinaButton
						name="explain"
						text="说明"
						size={[84, 40]}
						x={104}
						y={146}
					/>
					<Records
						name="battles"
						size={[320, 434]}
						y={-101}
						row={narrowDuelRow}
					>
						<Facts
							name="rounds"
							rows={ROUNDS.length}
							cell={[296, 58]}
							color={colors.title}
							y={30}
						/>
						<NoteText text="首场对决后，战报列于此处" y={-180} />
					</Records>
				</Panel>
			</ScreenWindow>
			{chooser}
			<ChildPopup name="explanation" active={false} with={[fill]}>
				<Popup title="赛事说明" width={760}>
					<Rules rules={rulesOf(isKing)} />
				</Popup>
			</ChildPopup>
		</ChallengeView>
	);
};
