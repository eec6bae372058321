/*
 * Builds the screen where the player arranges troops before a fight: own cells on the left, enemy
 * cells on the right, the tray of generals along the bottom. Both grids come from one function,
 * and every cell already holds its inactive army, so placing a general means showing and filling
 * an army and not creating one. OwnGrid wraps only the left cells and gets one more army as a
 * prop, for dragging. Header and buttons are pinned to the screen's corners, independent of the
 * grids.
 */
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { Frame } from "#core/look/Frame";
import { PortraitCell } from "#core/look/PortraitCell";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { fill, LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, SceneText, WindowTitle } from "#look/texts";
import { Squad } from "#modules/battle/army/Squad";
import { BeautyInfoItem } from "#modules/campaign/BeautyInfoItem";
import { CopyFormationList } from "#modules/campaign/CopyFormationList";
import { CopyGeneralList } from "#modules/campaign/CopyGeneralList";
import { FormationArmy } from "#modules/campaign/FormationArmy";
import { FormationCell } from "#modules/campaign/FormationCell";
import { OwnGrid } from "#modules/campaign/OwnGrid";
import { PreFightFormationView } from "#modules/campaign/PreFightFormationView";
import { fileOf, rowOf } from "#rules/battleRules";
import { FlagPole } from "../battle/army";
import { battlefield } from "../battle/battlefield";
import { GeneralStrip } from "../general/com/GeneralListPanel";
import { EnemyInfo } from "./formation_enemy_info_ui";

/**
 * Counted from 1 and used for both sides. The number becomes the locationId, the end of the node
 * name, as in l_1 or r_9, and the input of rowOf and fileOf.
 */
const LOCATIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * Shared by the cell and the army in it, so both cover the same area. The anchor puts the origin
 * about 40 above the lower edge and leaves about 64 above it, more room for the soldiers' bodies
 * than below their feet.
 */
const CELL = { size: [164, 104], anchor: [0.5, 0.38] } as const;
/**
 * The ground pictures are centred on the cell's origin, where the soldiers' feet are, and are
 * lower than the cell, as the rest of its height belongs to the army.
 */
const GROUND = [164, 72] as const;
/**
 * Used for the list and for the card inside it, so that the area which reacts and the visible tray
 * stay the same. Standing 4 above the screen's edge, it ends at 132, level with the top of the
 * beauty button at 88 + 44.
 */
const TRAY = [1090, 128] as const;

/** The soldiers' feet are at 0, 0. */
const Army = (props: NodeProps) => (
	<FormationArmy name="army" {...CELL} {...props}>
		<FlagPole scale={0.86} />
		<Squad name="soldiers" scale={0.9} />
		<SceneText name="nameLb" y={-26} fontSize={18} room={140} />
	</FormationArmy>
);

/**
 * A location with row 1 and file 2 gets x = 150 + 180 + 44 = 374, negated for "l", and y = 22 -
 * 212 = -190. Neighbours in a file are 180 apart at a width of 164, and files are 106 apart at a
 * height of 104, so cells never overlap. The side is also part of the ground picture's path, and
 * only the left cells carry a beauty.
 */
const cells = (side: "l" | "r") =>
	LOCATIONS.map((location) => (
		<FormationCell
			name={`${side}_${location}`}
			locationId={location}
			{...CELL}
			x={
				(side === "l" ? -1 : 1) *
				(150 + 180 * rowOf(location) + 22 * fileOf(location))
			}
			y={22 - 106 * fileOf(location)}
			z={-fileOf(location)}
		>
			<Sprite name="locked" path="ui/campaign/cell_locked" size={GROUND} />
			<Sprite name="open" path={`ui/campaign/cell_${side}`} size={GROUND} />
			<Sprite
				name="aimed"
				path="ui/campaign/cell_aimed"
				size={GROUND}
				active={false}
			/>
			<SceneText name="opens_at" fontSize={18} opacity={200} />
			<Army active={false} />
			{side === "l" && (
				<BeautyInfoItem name="beauty" x={40} y={56} active={false}>
					<PortraitCell name="head" size={[60, 60]} />
					<SceneText name="name" y={-40} fontSize={18} />
				</BeautyInfoItem>
			)}
		</FormationCell>
	));

/**
 * Template for the formation list. The name is centred at -49, below the button's lower edge at
 * -32, so the row needs free space beneath it.
 */
const formationItem = (
	<Button size={[64, 64]} with={[<Frame frame="cell_empty" />]}>
		<Sprite name="icon" size={[58, 58]} />
		<Frame name="selected" frame="cell_selected" size={[64, 64]} />
		<SceneText name="name" y={-49} fontSize={17} room={98} />
	</Button>
);

/**
 * The two header groups have no width, so x 0 in them is the very edge of the screen: children
 * count positive offsets from the left edge and negative ones from the right. Being 64 high, they
 * have their y 0 at 32 below the top, which puts the enemy drawer's upper edge at 62. The army for
 * dragging isn't inactive like those in the cells, so hiding it is up to OwnGrid.
 */
export default (
	<PreFightFormationView name="pre_fight_formation_ui">
		{battlefield}
		<Group name="body" with={[fill]}>
			<OwnGrid name="left_node" dragArmy={<Army />}>
				{cells("l")}
			</OwnGrid>
			<Group name="right_node">{cells("r")}</Group>
			<Group size={[0, 64]} with={[<Align left={0} top={0} />]}>
				<RoundButton name="return_btn" frame="round_back" x={41} />
				<WindowTitle text="#1234#" x={80} anchor={LEFT} outline={2} />
				<SceneText text="战力" x={190} anchor={LEFT} />
				<SceneText
					name="power_label"
					x={240}
					anchor={LEFT}
					fontSize={26}
					color="#ffd777"
				/>
				<CopyFormationList
					name="formation_list_ui"
					item={formationItem}
					size={[700, 64]}
					anchor={LEFT}
					x={22}
					y={-76}
					with={[<Layout gap={28} />]}
				/>
			</Group>
			<Group size={[0, 64]} with={[<Align right={0} top={0} />]}>
				<SceneText
					name="enemy_name"
					font="title"
					fontSize={32}
					x={-24}
					anchor={RIGHT}
				/>
				<EnemyInfo y={-30} />
			</Group>
			<CopyGeneralList
				name="general_list_ui"
				size={TRAY}
				with={[<Align left={8} bottom={4} />]}
			>
				<Frame name="tray" frame="card" size={TRAY}>
					<PartTitle text="#161#" x={-458} y={18} />
					<NoteText text="#7277#" x={-458} y={-20} fontSize={17} />
					<GeneralStrip
						name="generals"
						moduleType={HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION}
						size={[912, 116]}
						x={80}
					/>
				</Frame>
			</CopyGeneralList>
			<PatinaButton
				name="beauty_btn"
				text="红颜助阵"
				size={[200, 44]}
				with={[<Align right={18} bottom={88} />]}
			/>
			<GiltButton
				name="fight_btn"
				text="#1896#"
				with={[<Align right={18} bottom={16} />]}
			/>
		</Group>
	</PreFightFormationView>
);
