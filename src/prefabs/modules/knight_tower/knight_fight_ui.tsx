/*
 * Builds the tower fight: a field with three lanes, the boss at the right and eight hidden
 * attackers waiting at the left. Above it lie the boss's health, the battle reports and, at first
 * inactive, the result. Lanes are tied together by index, so effect_1, start_1 and end_1 belong to
 * the same one. The result layer comes last and brings its own backdrop, covering the field and
 * the panels once it is active.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Backdrop } from "#core/view/Backdrop";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { fill, LEFT, RIGHT } from "#look/places";
import {
	BodyText,
	ListText,
	NoteText,
	PartTitle,
	SceneName,
	SceneText,
} from "#look/texts";
import { Panel, Popup } from "#look/windows";
import { Soldier } from "#modules/battle/army/Soldier";
import { KnightReportLine } from "#modules/knight_tower/KnightReportLine";
import { KnightTowerFightView } from "#modules/knight_tower/KnightTowerFightView";
import { KnightTowerPlayer } from "#modules/knight_tower/KnightTowerPlayer";
import { SceneBody, SceneGround } from "../common/fightScene";
import { RewardRow } from "../tower/parts";

/**
 * Heights of the three lanes, used for the buttons and for both ends of the path. The buttons are
 * 88 high, so the steps of 100 leave 12 between them. The labels come from a list of three, so a
 * fourth height would need a fourth label.
 */
const LANE_Y = [60, -40, -140];
/**
 * They stand in two columns of four, each row shifted 14 further left. Attacker 5 is the second in
 * the rear column: x is -360 - 160 - 14 = -534 and y is 66 - 118 = -52.
 */
const ATTACKERS = 8;

/**
 * The text has room for 390 from -224 and so ends at 166 at most, which keeps it clear of the tag
 * at the right edge.
 */
const reportLine = (
	<KnightReportLine size={[456, 36]}>
		<ListText name="report" x={-224} anchor={LEFT} fontSize={18} room={390} />
		<NoteText text="[战报]" x={224} anchor={RIGHT} color={colors.link} />
	</KnightReportLine>
);

/**
 * The path points lie 6 above their lane's height and run from x 10 to 250, short of the boss at
 * 430. The negative horizontal scale mirrors the boss. The result popup holds both the failure
 * picture and the reward row, so the view has to show the one that fits the outcome; since it is
 * not closable, ok_btn is the control it offers for leaving.
 */
export default (
	<KnightTowerFightView
		name="knight_fight_ui"
		with={[<Frame frame="window_ground" />]}
	>
		<SceneGround path="images/MapBg/zc432" />
		<Group name="field">
			<Group name="lanes">
				{LANE_Y.map((y, lane) => (
					<Button name={`effect_${lane}`} size={[440, 88]} x={-20} y={y}>
						<Frame frame="toast" size={[440, 56]} />
						<Frame frame="medal_cinnabar" size={[60, 60]} x={-190} />
						<Sprite path="images/MenuIcon/attack" size={[36, 36]} x={-190} />
						<EffectNode path="effect/ui/ld_csz" loop x={-190} scale={0.54} />
						<SceneText
							text={`${["上", "中", "下"][lane]}路进攻`}
							fontSize={22}
							anchor={LEFT}
							x={-148}
						/>
					</Button>
				))}
			</Group>
			{LANE_Y.map((y, lane) => (
				<Group name={`start_${lane}`} x={10} y={y + 6} />
			))}
			{LANE_Y.map((y, lane) => (
				<Group name={`end_${lane}`} x={250} y={y + 6} />
			))}
			<Soldier name="boss" x={430} y={-90} scale={[-1.9, 1.9]} pace={0.6} />
			{Array.from({ length: ATTACKERS }, (_, i) => (
				<KnightTowerPlayer
					name={`attacker_${i}`}
					x={-360 - 160 * Math.floor(i / 4) - 14 * (i % 4)}
					y={66 - 118 * (i % 4)}
					active={false}
				>
					<Soldier x={-26} y={12} scale={0.62} />
					<Soldier x={-50} y={-2} scale={0.66} />
					<Soldier x={8} y={2} scale={0.74} />
					<SceneName name="name" y={-14} fontSize={17} room={150} />
				</KnightTowerPlayer>
			))}
		</Group>
		<SceneBody title="千重楼">
			<Panel
				name="blood_ui"
				size={[620, 92]}
				with={[<Align middleX={0} top={12} />]}
			>
				<PartTitle name="master_name_txt" x={-290} y={20} anchor={LEFT} />
				<Countdown name="count_down_ui" x={290} y={20} anchor={RIGHT} />
				<Bar name="blood" metal="cinnabar" text="" size={[580, 24]} y={-20} />
			</Panel>
			<SceneText
				name="atk_txt"
				fontSize={26}
				with={[<Align middleX={-20} bottom={130} />]}
			/>
			<Panel
				name="reports"
				size={[480, 170]}
				with={[<Align right={12} bottom={12} />]}
			>
				<PartTitle text="战报" x={-224} y={60} anchor={LEFT} />
				<CheckBox
					name="filter_report"
					text="自动播放"
					size={[140, 48]}
					x={158}
					y={60}
				/>
				<NoteText name="empty" text="点击路线，进攻首领" y={-22} />
				<DataScrollList
					name="report_list"
					size={[472, 112]}
					y={-22}
					row={reportLine}
				/>
			</Panel>
		</SceneBody>
		<Group name="result_ui" active={false} with={[fill, <Backdrop />]}>
			<Popup width={860} closable={false}>
				<Layout name="fail" direction="column" hug="both" gap={12}>
					<Sprite name="boss" size={[300, 250]} />
					<BodyText text="本次攻打失败，请主公再接再厉" />
				</Layout>
				<RewardRow />
				<GiltButton name="ok_btn" text="#8#" />
			</Popup>
		</Group>
	</KnightTowerFightView>
);
