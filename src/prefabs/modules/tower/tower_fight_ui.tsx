/*
 * Lays out the tower fight: a field with guards, a hero and effects, and beside it a panel of
 * reports, boosts and an auto-fight box. TowerField gets two guard templates from one helper, 100
 * for ordinary guards and 124 for the boss, whose picture, name and tap area scale along. At 100
 * the picture is 150 wide and mirrored. The report list builds its rows from reportLine, and
 * TowerFightView holds the whole.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Cover } from "#engine/Cover";
import { DataScrollList } from "#engine/DataScrollList";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, SceneText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle } from "#look/windows";
import { TowerField } from "#modules/tower/TowerField";
import { TowerFightView } from "#modules/tower/TowerFightView";
import { TowerGuardItem } from "#modules/tower/TowerGuardItem";
import { TowerReportLine } from "#modules/tower/TowerReportLine";
import { SceneBody } from "../common/fightScene";

/** His picture is larger than the place where a tap meets him: arms reach over it. */
const guard = (size: number) => (
	<TowerGuardItem size={[size, size]} with={[<Button />]}>
		<Sprite
			name="icon"
			size={[size * 1.5, size * 1.5]}
			x={20}
			y={size * 0.19}
			scale={[-1, 1]}
		/>
		<SceneText name="name" x={20} y={-size / 2 - 10} fontSize={17} />
		<Seal name="beaten" size={[44, 44]} x={20} text="破" active={false} />
	</TowerGuardItem>
);

/**
 * The text starts and the replay label ends 12 from the row's edges. The label is plain text and
 * not a button of its own.
 */
const reportLine = (
	<TowerReportLine size={[276, 48]} with={[<RowFrame />]}>
		<RichText name="text" fontSize={20} x={-126} anchor={LEFT} />
		<NoteText text="回放" x={126} anchor={RIGHT} color={colors.link} />
	</TowerReportLine>
);

/**
 * Made inactive and silent on load, so an effect has to be activated and played when its moment
 * comes. The z of 20 is meant to lift it above the guards. Marker and fighting repeat until
 * stopped, while death runs once.
 */
const effect = (name: string, file: string, loop: boolean) => (
	<EffectNode
		name={name}
		path={`effect/ui/${file}`}
		sample={10}
		loop={loop}
		playOnLoad={false}
		z={20}
		active={false}
	/>
);

/**
 * The hero's walk has speed 0, so it stands still until a speed is set. Buttons and panels with
 * Align take their place from the screen edges and need no x or y: the tips button covers 12 to
 * 112 from the right, and the tooltip starts at 120, 8 clear of it. The report list is 310 high,
 * which fits six rows of 48 with five gaps of 4, 308 in all. Each price shares the x of its praise
 * button and sits 44 below it, so the two move together.
 */
export default (
	<TowerFightView
		name="tower_fight_ui"
		with={[<InputBlocker />, <Frame frame="window_ground" />]}
	>
		<Sprite name="ground" size={[1334, 750]} with={[<Cover />]} />
		<SceneBody>
			<TowerField
				name="fight"
				x={-640}
				y={-400}
				guard={guard(100)}
				boss={guard(124)}
			>
				<Group name="hero" active={false}>
					<EffectNode
						name="walk"
						path="effect/ui/tower_hero_walk"
						sample={20}
						speed={0}
						loop
						x={-24}
						y={16}
					/>
				</Group>
				{effect("marker", "tower_select_npc", true)}
				{effect("fighting", "tower_fighting", true)}
				{effect("death", "tower_npc_die", false)}
			</TowerField>
			<PatinaButton
				name="btn_tips"
				text="#17236#"
				size={[100, 40]}
				with={[<Align right={12} top={16} />]}
			/>
			<Panel
				name="report_bg"
				size={[300, 662]}
				with={[<Align right={12} middleY={-30} />]}
			>
				<SectionTitle title="战报" size={[276, 34]} y={304} />
				<DataScrollList
					name="report_list"
					size={[280, 310]}
					y={124}
					gap={4}
					row={reportLine}
				/>
				<EmptyState name="empty" text="点击守军开始挑战" y={124} />
				<SectionTitle title="鼓舞" size={[276, 34]} y={-60} />
				<NoteText text="#2204#" x={-112} y={-104} fontSize={20} />
				<Bar name="attack_value" metal="cinnabar" text="" x={28} y={-104} />
				<NoteText text="#2205#" x={-112} y={-144} fontSize={20} />
				<Bar name="defense_value" metal="blue" text="" x={28} y={-144} />
				<PatinaButton
					name="normal_praise"
					text="#555#"
					size={[134, 56]}
					x={-71}
					y={-200}
				/>
				<GoodsLine name="normal_praise_price" fontSize={18} x={-71} y={-244} />
				<GiltButton
					name="gold_praise"
					text="#556#"
					size={[134, 56]}
					x={71}
					y={-200}
				/>
				<GoodsLine name="gold_praise_price" fontSize={18} x={71} y={-244} />
				<CheckBox name="auto_fight" text="#2202#" size={[140, 64]} y={-292} />
			</Panel>
			<Panel
				name="tooltip_bg"
				size={[620, 174]}
				active={false}
				with={[<Align right={120} top={12} />]}
			>
				<RichText
					name="text"
					fontSize={20}
					lineHeight={34}
					color={colors.body}
					maxWidth={580}
				/>
			</Panel>
		</SceneBody>
	</TowerFightView>
);
