/*
 * Builds the screen for a battle between two parties, with three duels side by side in lanes and
 * waiting armies at the edges. The scenery and the army prefab are shared with the single battle,
 * but armies are not placed here: the tree offers empty named groups and hands the prefabs to
 * BattleGroupView and BattleGroupTeam as props. The result window lies in the same tree, inactive,
 * and covers the screen with a backdrop when shown. Its rows come from one template given to a
 * recycling list.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { NameLabel } from "#core/common/NameLabel";
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { Frame } from "#core/look/Frame";
import { Backdrop } from "#core/view/Backdrop";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { fill, LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, PopupTitle, SceneName } from "#look/texts";
import { Squad } from "#modules/battle/army/Squad";
import { BattleGroupIdleArmy } from "#modules/battle_group/BattleGroupIdleArmy";
import { BattleGroupResult } from "#modules/battle_group/BattleGroupResult";
import { BattleGroupResultItem } from "#modules/battle_group/BattleGroupResultItem";
import { BattleGroupTeam } from "#modules/battle_group/BattleGroupTeam";
import { BattleGroupView } from "#modules/battle_group/BattleGroupView";
import army, { Ground } from "../battle/army";
import { battlefield } from "../battle/battlefield";

/**
 * Handed to the view as a prop and not placed in the tree. Ground and soldiers are scaled one by
 * one instead of scaling the root, so the name keeps its font size of 17 and its room of 120.
 */
const idleArmy = (
	<BattleGroupIdleArmy name="team_idle">
		<Ground scale={0.62} />
		<Squad name="soldiers" scale={0.62} />
		<SceneName name="name" fontSize={17} y={-22} room={120} />
	</BattleGroupIdleArmy>
);

/**
 * Offsets are relative to the side's own group, so one description serves both halves of a row.
 * For the attacker at -362 the name starts at -320 and may run to -160, and the verdict is centred
 * at -128, before the defender's head begins at -56.
 */
const duelSide = (name: string, x: number) => (
	<Group name={name} x={x}>
		<GeneralHead name="head" size={[60, 60]} />
		<NameLabel name="lord" anchor={LEFT} x={42} y={14} room={160} />
		<NoteText name="losses" anchor={LEFT} x={42} y={-16} />
		<PartTitle name="verdict" fontSize={36} x={234} />
	</Group>
);

/**
 * Template for the list, so it must hold nothing that belongs to one particular duel. With a
 * height of 76 and a gap of 6 a row takes 82, so the 440 high list shows a little more than five
 * at once.
 */
const duelRow = (
	<BattleGroupResultItem size={[810, 76]} with={[<Frame frame="row" />]}>
		{duelSide("atk", -362)}
		{duelSide("def", -26)}
		<PatinaButton name="play_btn" text="观战" size={[100, 44]} x={336} />
	</BattleGroupResultItem>
);

/**
 * The sign points from the party's plate to the middle of the screen, so it is the opposite of the
 * sign of x: 1 puts the attackers at -280 with picture party_1, -1 the defenders at 280 with
 * party_2. The plate comes before the name because the name has to lie on it.
 */
const partyName = (name: string, inwards: number) => [
	<Sprite
		path={`ui/battle/party_${inwards > 0 ? 1 : 2}`}
		size={[440, 56]}
		x={-inwards * 280}
	/>,
	<NameLabel
		name={name}
		font="title"
		fontSize={32}
		outline={2}
		room={330}
		x={-inwards * 270}
	/>,
];

/**
 * Idle places are named from 1 but teams from 0, so a lane number can't be used for both. The
 * attackers' places run from (-385, 70) to (-415, -224), and the defenders' mirror them but stand
 * 40 lower. Lanes are 166 apart, at 62, -104 and -270. In the title, the round plate follows both
 * party plates because it covers their inner ends: they reach to 60 from the middle, and it
 * reaches to 96.
 */
export default (
	<BattleGroupView name="battle_group_ui" idleArmy={idleArmy}>
		{battlefield}
		<Group name="battle_group">
			{[0, 1, 2, 3].map((at) => [
				<Group
					name={`atk_idle_${at + 1}`}
					x={-385 - 10 * at}
					y={70 - 98 * at}
				/>,
				<Group
					name={`def_idle_${at + 1}`}
					x={385 + 10 * at}
					y={30 - 98 * at}
				/>,
			])}
			<Group name="waiting" />
			{[0, 1, 2].map((lane) => (
				<BattleGroupTeam name={`team_${lane}`} army={army} y={62 - 166 * lane}>
					<Group name="left" x={-82} />
					<Group name="right" x={82} />
					<SceneName
						name="left_name"
						anchor={RIGHT}
						x={-176}
						y={-26}
						room={160}
					/>
					<SceneName
						name="right_name"
						anchor={LEFT}
						x={176}
						y={-26}
						room={160}
					/>
					<Group name="numbers" scale={0.62} />
				</BattleGroupTeam>
			))}
		</Group>
		<Group name="title" with={[<Align top={44} />]}>
			{partyName("attack_name", 1)}
			{partyName("defense_name", -1)}
			<Sprite path="ui/battle/round_plate" size={[192, 70]} />
			<PopupTitle text="对阵" y={2} />
		</Group>
		<Group name="effect" y={40} scale={1.4} />
		<BattleGroupResult
			name="result_ui"
			active={false}
			with={[fill, <Backdrop />]}
		>
			<Frame
				name="bg"
				frame="popup_closable"
				size={[900, 560]}
				y={6}
				with={[<InputBlocker />]}
			>
				<NameLabel
					name="atk_party"
					font="title"
					fontSize={30}
					room={260}
					x={-220}
					y={228}
				/>
				<PopupTitle name="score" font="text" y={228} />
				<NameLabel
					name="def_party"
					font="title"
					fontSize={30}
					room={260}
					x={220}
					y={228}
				/>
				<RoundButton
					name="close_btn"
					frame="round_close"
					with={[<Align top={12} right={12} />]}
				/>
				<RecyclingList
					name="list"
					size={[834, 440]}
					y={-30}
					gap={6}
					row={duelRow}
				>
					<ScrollBar />
				</RecyclingList>
			</Frame>
		</BattleGroupResult>
		<Layout
			name="buttons"
			size={[0, 64]}
			hug="width"
			gap={12}
			with={[<Align right={12} bottom={6} />, <ClearOfNotch />]}
		>
			<PatinaButton name="replay_btn" text="#728#" size={[116, 54]} />
			<PatinaButton name="report_btn" text="#2460#" size={[116, 54]} />
			<GiltButton name="sign_out_btn" text="#2459#" size={[116, 54]} />
			<GiltButton name="result_btn" text="#722#" size={[116, 54]} />
		</Layout>
	</BattleGroupView>
);
