/*
 * Builds the five displays that the competition's stage switches between: sign-up, schedule, a
 * single duel, and the brackets of eight and of four. They start hidden, under names made from
 * their display type. The brackets share `cells`, which numbers a knockout tree like a binary
 * heap: the root is 1, and the parent of a node is half its number, rounded down.
 */
import { NameLabel } from "#core/common/NameLabel";
import { DisplayNodeType } from "#core/enum/CompetitionEnum";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Stand, SunkFact } from "#look/facts";
import { CheckBox } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import {
	BodyText,
	NoteText,
	PartTitle,
	PopupTitle,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { Well } from "#look/windows";
import { BracketView } from "#modules/competition/BracketView";
import { FightPairItem } from "#modules/competition/FightPairItem";
import { FightPairUI } from "#modules/competition/FightPairUI";
import { ScheduleUI } from "#modules/competition/ScheduleUI";
import { SignUpItem, SignupUI } from "#modules/competition/SignupUI";
import { Banner } from "../contest/banner";
import { Elbow, placeInTree } from "../contest/bracket";

/**
 * Counts from 0, so `range(3)` gives 0, 1, 2.
 */
const range = (count: number) => Array.from({ length: count }, (_, i) => i);

/** A display is found by its type, and shown by the screen. */
const shownAs = (type: DisplayNodeType) => ({
	name: `display${type}`,
	active: false,
});

/** What stands for the fighters of each zone, and the cloth below it. */
const ZONES = [
	["spear", "goods"],
	["helmet", "silver"],
	["champion", "gold"],
] as const;

/**
 * The cards stand at -390, 0 and 390, which leaves 50 between them. The button, the seal and the
 * hint share the place at -124, so a card should show one of them at a time.
 */
export const signUp = (
	<SignupUI {...shownAs(DisplayNodeType.Enter)}>
		{ZONES.map(([icon, cloth], i) => (
			<SignUpItem
				name={`zone${i}`}
				size={[340, 410]}
				x={(i - 1) * 390}
				with={[<RowFrame />]}
			>
				<ValueText name="title" fontSize={24} y={166} />
				<Stand cloth={cloth} size={[304, 186]} y={50}>
					<Sprite path={`images/Item/${icon}`} size={[150, 150]} />
				</Stand>
				<SunkFact name="count" title="#4883#" size={[304, 40]} y={-68} />
				<GiltButton name="sign" text="#4814#" y={-124} />
				<Seal name="signed" text="已报" stamped size={[72, 72]} y={-124} />
				<BodyText name="hint" color={colors.shortage} y={-124} />
				<CheckBox name="auto" text="#4962#" size={[140, 44]} y={-179} />
			</SignUpItem>
		))}
	</SignupUI>
);

/**
 * Rows fill the left column first, then the right: row 5 stands at x 220 and y 106 - 1 * 68 = 38.
 * The tip and the two sign-up notes below share one line, which has room for one of them.
 */
export const schedule = (
	<ScheduleUI
		{...shownAs(DisplayNodeType.SCHEDULE)}
		size={[920, 420]}
		with={[<Frame frame="card" />]}
	>
		<PopupTitle text="#4887#" y={172} />
		<Group name="layout">
			{range(8).map((i) => (
				<RowFrame
					size={[430, 62]}
					x={i < 4 ? -220 : 220}
					y={106 - (i % 4) * 68}
				>
					<ValueText name="round" anchor={LEFT} x={-196} />
					<BodyText name="time" anchor={RIGHT} x={196} />
				</RowFrame>
			))}
		</Group>
		<RichText name="tip" fontSize={22} y={-170} />
		<BodyText name="bmSp" text="已报名本届比赛" color={colors.gain} y={-170} />
		<BodyText
			name="nobmSp"
			text="未报名本届比赛"
			color={colors.quiet}
			y={-170}
		/>
	</ScheduleUI>
);

/**
 * One fighter of the duel: 0 stands on the left, 1 on the right, with the banner at the outer
 * edge. Sets are named from 0 but labelled from 1. The five wells take 5 * 64 + 4 * 8 = 352 of the
 * card's 400, and the `rob` button lies at their height.
 */
const side = (i: number) => (
	<FightPairItem
		name={`side${i}`}
		size={[400, 430]}
		x={i ? 400 : -400}
		with={[<Frame frame="card" />]}
	>
		<Group name="banner" y={164}>
			<Banner outwards={i ? 1 : -1} x={i ? 188 : -188} />
		</Group>
		<Sprite name="title" y={172} />
		<NameLabel name="name" fontSize={26} room={360} y={116} />
		<RichText name="history" fontSize={22} color={colors.body} y={78} />
		<SunkFact name="level" title="等级" size={[340, 40]} y={32} />
		<SunkFact name="power" title="战力" size={[340, 40]} y={-14} />
		<Layout name="round_layout" hug="both" gap={8} y={-86}>
			{range(5).map((set) => (
				<Well name={`set${set}`} size={[64, 72]}>
					<NoteText text={`第${set + 1}局`} fontSize={17} y={20} />
					<PartTitle name="result" fontSize={30} y={-12} />
				</Well>
			))}
		</Layout>
		<GiltButton name="rob" text="抢攻" y={-86} />
		<Group name="cheer" y={-168}>
			<SunkFact name="count" title="人气" size={[190, 40]} x={-75} />
			<PatinaButton name="button" size={[136, 52]} x={102} />
		</Group>
	</FightPairItem>
);

/**
 * The scores carry the numbers of their sides. The middle card ends 40 before the card on either
 * side.
 */
export const fightPair = (
	<FightPairUI {...shownAs(DisplayNodeType.FIGHT_PAIR)}>
		{range(2).map(side)}
		<Frame name="middle" frame="card" size={[320, 300]} y={40}>
			<WindowTitle name="score0" fontSize={84} x={-96} y={70} />
			<Sprite path="images/Item/battle" size={[90, 90]} y={70} />
			<WindowTitle name="score1" fontSize={84} x={96} y={70} />
			<PartTitle name="stage" y={-20} />
			<ValueText name="count_down" color={colors.gain} y={-60} />
			<RichText name="rate" fontSize={22} y={-108} />
		</Frame>
		<PatinaButton name="close" text="返回" size={[140, 56]} y={-170} />
	</FightPairUI>
);

/**
 * Gives the middle of a node's cell by its number in the tree.
 */
type Place = (node: number) => readonly [number, number];

/** The cells from the last leaf to the root, so that the inner ones lie on the lines. */
function cells(leaves: number, at: Place, size: readonly [number, number]) {
	// Eight leaves make 15 nodes, drawn from 15 down to 1; nodes 8 to 15 are the leaves. The
	// number of leaves has to be a power of two, or they would not all be in the same round.
	const nodes = range(2 * leaves - 1).map((i) => 2 * leaves - 1 - i);
	return (
		<Group name="cells">
			{nodes.map((node) => {
				// The middle of the cell. The champion's picture takes only the y from it and so
				// relies on the root standing at x = 0.
				const [x, y] = at(node);
				// Leaves show a fighter from the start, inner nodes a fight between their two
				// children, and the root both: the winner and the final.
				const isLeaf = node >= leaves;
				// The group stays at the origin, so that cells and elbows share the coordinates of
				// the whole tree. An elbow leads from a node to its parent, as from 11 to 5, and
				// the root has none. The coloured one named `line` lies over the plain one on the
				// same path. A leaf's banner sits on its outer edge, which its label makes up for
				// by moving 18 inwards and giving up 66 of its room; this needs leaves off the
				// middle, where the sign of x is not 0.
				return (
					<Group name={`cell${node}`}>
						{node > 1 && [
							<Elbow from={at(node)} to={at(node >> 1)} />,
							<Elbow
								name="line"
								color={colors.shortage}
								frame="slider_fill"
								from={at(node)}
								to={at(node >> 1)}
							/>,
						]}
						{node === 1 && (
							<Sprite
								path="images/Item/champion"
								size={[110, 110]}
								y={y + 90}
							/>
						)}
						{(isLeaf || node === 1) && (
							<RowFrame name="player" size={size} x={x} y={y}>
								{isLeaf && (
									<Banner
										outwards={Math.sign(x)}
										x={(Math.sign(x) * size[0]) / 2}
									/>
								)}
								<NameLabel
									name="label"
									x={isLeaf ? -18 * Math.sign(x) : 0}
									room={size[0] - (isLeaf ? 66 : 20)}
								/>
							</RowFrame>
						)}
						{!isLeaf && (
							<PatinaButton
								name="fight"
								size={[96, 46]}
								x={x}
								y={node === 1 ? y - 66 : y}
							/>
						)}
					</Group>
				);
			})}
		</Group>
	);
}

/**
 * The list has three distances, as many as there are levels below the root. The tabs choose among
 * four groups, so one tree serves them all.
 */
export const player8 = (
	<BracketView {...shownAs(DisplayNodeType.PLAYER_8)}>
		{cells(8, (node) => placeInTree(node, [200, 330, 520], 104), [210, 64])}
		{/* They stand on the picture's frame. */}
		<Tabs texts={["甲组", "乙组", "丙组", "丁组"]} size={[488, 46]} y={-213} />
	</BracketView>
);

/**
 * Two levels below the root need two distances. With fewer cells than in `player8`, each can be
 * larger.
 */
export const player4 = (
	<BracketView {...shownAs(DisplayNodeType.PLAYER_4)}>
		{cells(4, (node) => placeInTree(node, [260, 480], 110), [250, 76])}
	</BracketView>
);
