/*
 * Lays out the battle screen of a team fight: a map to drag and zoom underneath, and a full-screen
 * layer of controls over it. The view is handed the formation window as a template and the map
 * layer is handed the army marker, so neither stands in the tree built here. Five general cards
 * run along the bottom left, two medals sit at the bottom right, and the member list waits beyond
 * the right edge behind a button that stays on screen.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { NameLabel } from "#core/common/NameLabel";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, PatinaButton, RoundButton } from "#look/buttons";
import { Plate } from "#look/marks";
import { fill, LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, SceneText } from "#look/texts";
import { Medal } from "#look/things";
import { Panel, SectionTitle } from "#look/windows";
import { CrossBattleFightView } from "#modules/crossbattle/CrossBattleFightView";
import { CrossBattleGeneralItem } from "#modules/crossbattle/CrossBattleGeneralItem";
import { ArmyItem, FightLayerItem } from "#modules/crossbattle/FightLayerItem";
import { FightMemberItem, FightUIItem } from "#modules/crossbattle/FightUIItem";
import { SceneBody } from "../common/fightScene";
import formation from "./team_formation_item";

/**
 * The values go unused: the list just makes the cards and the member rows come out five times, so
 * both must keep the same number of places.
 */
const PLACES = [0, 1, 2, 3, 4];
const CARD = [206, 132] as const;

/**
 * A template for one army on the map. The icon is anchored at its bottom edge, so a taller picture
 * grows upward from y -40 and its feet stay put. The arrow starts hidden and, at 112, floats well
 * above the marker's top edge at 55.
 */
const army = (
	<ArmyItem size={[160, 110]} with={[<Button />]}>
		<Sprite name="icon" anchor={[0.5, 0]} y={-40} scale={0.85} />
		<Sprite name="flag" size={[64, 96]} anchor={[0.1, 0]} x={44} y={-4} />
		<PortraitCell name="head" size={[60, 60]} x={-54} y={50} quality={5} />
		<Plate name="plate" text="" level={100} y={-57} scale={1.2} />
		<EffectNode
			name="arrow"
			path="effect/ui/copy_arrow"
			loop
			sample={10}
			y={112}
			active={false}
		/>
	</ArmyItem>
);

/**
 * One place in the team. The general, the add button and the waiting text share the spot at y -16,
 * so they exclude one another: showing two at once would print one over the other. The name and
 * the leader seal lie above them at y 46, clear of all three.
 */
const generalCard = () => (
	<CrossBattleGeneralItem size={CARD} with={[<Frame frame="card" />]}>
		<NameLabel
			name="member_name"
			x={-92}
			y={46}
			anchor={LEFT}
			fontSize={19}
			room={150}
		/>
		<Seal name="leader" text="帅" size={[28, 28]} x={82} y={46} />
		<Button name="general" size={[190, 84]} y={-16}>
			<GeneralHead name="icon" size={[76, 76]} x={-50}>
				<ListText name="name" x={48} y={14} anchor={LEFT} room={92} />
			</GeneralHead>
			<NoteText name="state" x={-2} y={-16} anchor={LEFT} />
		</Button>
		<Button name="add" size={[190, 84]} y={-16}>
			<Frame frame="cell_empty" size={[76, 76]} x={-50} />
			<Frame frame="round_plus" x={-50} />
			<ListText text="选择武将" x={-2} anchor={LEFT} color={colors.gain} />
		</Button>
		<NoteText name="waiting" y={-16} fontSize={20} />
	</CrossBattleGeneralItem>
);

/**
 * A function rather than a finished element, as with the cards, so that the five places get rows
 * of their own. The kick button spans 138 to 218, just right of the level, which ends at 130.
 */
const memberRow = () => (
	<FightMemberItem size={[456, 66]} with={[<RowFrame />]}>
		<GeneralHead name="icon" size={[54, 54]} x={-192} />
		<Seal name="leader" text="帅" size={[28, 28]} x={-144} />
		<NameLabel name="name" x={-120} anchor={LEFT} room={190} />
		<ListText name="level" x={130} anchor={RIGHT} />
		<CinnabarButton name="kick" text="请出" size={[80, 40]} x={178} />
	</FightMemberItem>
);

/**
 * mapPath must match the name of the ground sprite. The default scale is also the least, so the
 * map starts as small as it may get: 1700 by 1020 becomes 1360 by 816. The list panel is anchored
 * at its left, on the screen's right edge, so it lies outside until the edge group or the panel is
 * moved left by its 480. Its children therefore count x from its left side, where 240 is the
 * middle. The member column hangs from its top and grows downward.
 */
export default (
	<CrossBattleFightView name="crossbattle_fight_view" formation={formation}>
		<FightLayerItem
			name="map"
			army={army}
			with={[
				fill,
				<ScaleDrag mapPath="ground" defaultScale={0.8} minScale={0.8} />,
			]}
		>
			<Sprite name="ground" size={[1700, 1020]} />
		</FightLayerItem>
		<FightUIItem name="ui" with={[fill]}>
			<Frame frame="scrim_top" with={[<Align left={0} right={0} top={0} />]} />
			<Frame name="bg" frame="dim" active={false} with={[fill]} />
			<SceneBody>
				<Seal
					name="mode"
					text="易"
					size={[38, 38]}
					with={[<Align left={270} top={16} />]}
				/>
				<SceneText
					name="assist_num"
					anchor={LEFT}
					with={[<Align left={326} top={22} />]}
				/>
				<Layout
					name="cards"
					hug="both"
					gap={8}
					with={[<Align left={12} bottom={10} />]}
				>
					{PLACES.map(generalCard)}
				</Layout>
				<Layout hug="both" gap={18} with={[<Align right={22} bottom={44} />]}>
					<Medal
						name="btn_drops"
						text="战旗"
						hue="ochre"
						picture="images/MenuIcon/legion"
						size={[76, 76]}
					/>
					<Medal
						name="btn_formation"
						text="布阵"
						picture="images/MenuIcon/battle"
						size={[84, 84]}
					/>
				</Layout>
				<Group name="edge" with={[<Align right={0} middleY={40} />]}>
					<PatinaButton
						name="show_list"
						text="队员"
						size={[96, 48]}
						x={-58}
						y={120}
					/>
					<Panel
						name="team_list"
						size={[480, 452]}
						anchor={LEFT}
						active={false}
					>
						<SectionTitle title="队员" size={[380, 34]} x={210} y={196} />
						<RoundButton name="hide_list" frame="round_next" x={444} y={196} />
						<Layout
							name="member_layout"
							direction="column"
							hug="both"
							gap={6}
							anchor={[0.5, 1]}
							x={240}
							y={170}
						>
							{PLACES.map(memberRow)}
							<PatinaButton name="invite_item" text="邀请" />
						</Layout>
					</Panel>
				</Group>
			</SceneBody>
			<EffectNode name="enter_anim" sample={12} />
		</FightUIItem>
	</CrossBattleFightView>
);
