/*
 * Builds the battle scene: a map that scrolls sideways with twenty guard nodes on it, and a fixed
 * layer of panels and medals above. The guards are children of the map's content and so scroll
 * with it, while the left panel, the bonuses and the menu belong to SceneBody and stay put.
 */
import { DAY_GUARDS } from "#cache/HolyBattle";
import { Frame } from "#core/look/Frame";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import { BodyText, ListText, ValueText } from "#look/texts";
import { Panel, SectionTitle } from "#look/windows";
import {
	HolyBattleLeftPanel,
	HolyGuardKindRow,
} from "#modules/holy_battle/HolyBattleLeftPanel";
import { HolyBattleView } from "#modules/holy_battle/HolyBattleView";
import { HolyGuardNode } from "#modules/holy_battle/HolyGuardNode";
import { SceneBody, SceneMedal, SceneMenu } from "../common/fightScene";

/**
 * Width of one of the four map pieces. Two of them fill the view of 1334, and each is drawn one
 * unit wider than its step so that no seam shows between neighbours.
 */
const PIECE = 667;
/**
 * Guards of the day and the week together; nodes and places are numbered from 1, while placeX
 * counts from 0. Guards of the week stand 88 apart though a node is 110 wide, so the alternating
 * heights of 48 and -176 keep neighbours from overlapping.
 */
const PLACES = 20;
/** The guards of the day stand on the part that is seen first, those of the week beyond it. */
const placeX = (i: number) =>
	i < DAY_GUARDS ? 410 + i * 156 : 1426 + (i - DAY_GUARDS) * 88;

/**
 * Its height of 64 plus the list's gap of 4 gives the step of 68.
 */
const kindRow = (
	<HolyGuardKindRow size={[240, 64]} with={[<RowFrame />]}>
		<PortraitCell name="spIcon" size={[54, 54]} x={-86} />
		<BodyText name="name" x={-48} anchor={LEFT} />
		<ValueText name="left" x={106} anchor={RIGHT} />
	</HolyGuardKindRow>
);

/**
 * The left panel has no height of its own: its Layout hugs the tabs and the list, and the anchor
 * at the top edge makes it grow downwards.
 */
export default (
	<HolyBattleView
		name="holy_battle_ui"
		with={[<InputBlocker />, <Frame frame="window_ground" />]}
	>
		<ScrollView name="map" size={[1334, 750]} horizontal vertical={false}>
			<Group name="content" size={[4 * PIECE, 750]} anchor={LEFT}>
				{[0, 1, 2, 3].map((i) => (
					<Sprite
						path={`images/HolyBattle/PNG8_0${i + 1}`}
						size={[PIECE + 1, 750]}
						x={(i + 0.5) * PIECE}
					/>
				))}
				{Array.from({ length: PLACES }, (_, i) => (
					<HolyGuardNode
						name={`nodeEnemy${i + 1}`}
						place={i + 1}
						size={[110, 150]}
						x={placeX(i)}
						y={i % 2 ? 48 : -176}
						with={[<Button />]}
					>
						<EffectNode name="figure" loop />
						<Sprite name="plate" active={false} />
					</HolyGuardNode>
				))}
			</Group>
		</ScrollView>
		<SceneBody title="圣地之战">
			<HolyBattleLeftPanel
				name="spLeftPanel"
				size={[264, 0]}
				anchor={[0.5, 1]}
				with={[
					<Frame frame="panel" />,
					<InputBlocker />,
					<Layout direction="column" hug="height" gap={10} padding={12} />,
					<Align left={12} top={76} />,
				]}
			>
				<Tabs texts={["今日", "本周"]} size={[240, 46]} />
				<ShortList
					name="list"
					size={[244, 0]}
					step={68}
					gap={4}
					row={kindRow}
				/>
			</HolyBattleLeftPanel>
			<Panel
				name="buffs"
				size={[380, 88]}
				with={[<Align right={12} top={12} />]}
			>
				<SectionTitle title="战斗加成" size={[348, 34]} y={20} />
				<ListText name="text" y={-20} room={348} />
			</Panel>
			<SceneMenu>
				<SceneMedal name="btnReward" text="奖励" icon="chest" hue="ochre" />
				<SceneMedal name="btnHelp" text="规则" icon="scroll" hue="purple" />
			</SceneMenu>
		</SceneBody>
	</HolyBattleView>
);
