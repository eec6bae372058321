/*
 * Lays out a tower window with two full-width views in one frame: one for choosing a difficulty
 * and seeing its boss and drops, one for finding or running a team. Both views start inactive, so
 * the window opens with a bare frame until one is switched on. The two lists take their rows as
 * templates built once above the tree. Names such as boss, drops and head occur more than once, so
 * a lookup by name has to start from the right view or panel.
 */
import { NameLabel } from "#core/common/NameLabel";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import {
	CinnabarButton,
	GiltButton,
	PatinaButton,
	RoundButton,
} from "#look/buttons";
import { CheckBox, RadioButton } from "#look/fields";
import { GoodsCells } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import {
	ListText,
	NoteText,
	SceneText,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow, SectionTitle } from "#look/windows";
import { KnightTowerTeamView } from "#modules/knight_tower/KnightTowerTeamView";
import { KnightTowerView } from "#modules/knight_tower/KnightTowerView";
import { MasterShowView } from "#modules/knight_tower/MasterShowView";
import {
	KnightTowerMemberItem,
	KnightTowerTeamListItem,
} from "#modules/knight_tower/teamRows";
import { TeamLimits, TeamRules } from "../common/teamParts";

/**
 * The position in this array sets both the caption and the place of the radio button, two to a
 * row. Index 0 is at x -100, y 0 and starts on; index 3 is at x 100, y -56; index 4 is alone on
 * the left at y -112.
 */
const LEVELS = ["难度一", "难度二", "难度三", "难度四", "难度五"];
const RULES =
	"人手招齐即可出战。出战后各人自选上、中、下一路进攻首领；限时之内将其击败，全队皆得掉落。";
const SCENE = "images/MapBg/zc432";
/**
 * Shared by four of the six buttons in btn_group; create_btn and fire_btn keep the default size of
 * their kind. The const assertion keeps this a pair rather than a number array of unknown length.
 */
const BUTTON = [160, 60] as const;

/**
 * The spread stands before the grid settings, so a caller can place the grid but can't change its
 * four columns or its gap. Four cells of 84 with three gaps of 10 take 366, within the 440 panel;
 * cells of 76 take 334, within the 390 panel. A wider cell has to be checked against these panels.
 */
const Drops = ({ cell, ...props }: NodeProps & { cell: number }) => (
	<GoodsCells
		name="drops"
		side={cell}
		{...props}
		direction="grid"
		columns={4}
		hug="both"
		gap={10}
	/>
);

/**
 * Template for the team list. The row is 500 wide in a list of 524, which leaves room at the side
 * for the scroll bar. The join button spans 136 to 236, inside the row's right edge at 250.
 */
const teamRow = (
	<KnightTowerTeamListItem size={[500, 76]} with={[<RowFrame />]}>
		<NameLabel name="team_name_txt" x={-232} y={14} anchor={LEFT} room={260} />
		<NoteText name="level_txt" x={-232} y={-16} anchor={LEFT} />
		<ValueText name="team_txt" x={84} />
		<PatinaButton name="join_btn" text="加入" size={[100, 40]} x={186} />
	</KnightTowerTeamListItem>
);

/**
 * Both texts are anchored at their outer ends, 18 in from the row's edges at -170 and 170, so a
 * long level grows inwards, towards the name.
 */
const memberRow = (
	<KnightTowerMemberItem size={[340, 60]} with={[<RowFrame />]}>
		<NameLabel name="member_name_txt" x={-152} anchor={LEFT} room={220} />
		<ListText name="member_lv_txt" x={152} anchor={RIGHT} />
	</KnightTowerMemberItem>
);

/**
 * In team_info the limits group and the member list cover the same area and neither is set
 * inactive here, so showing one means hiding the other. The button row hugs its buttons and is
 * anchored on the right at 655, which is also the right edge of team_info (470 + 185), so a change
 * in its width moves the left end.
 */
export default (
	<KnightTowerView name="knight_tower_ui">
		<ScreenWindow title="千重楼">
			<MasterShowView name="master_show_ui" active={false}>
				<Landscape path={SCENE} size={[860, 660]} x={-225} />
				<Sprite name="boss" size={[600, 500]} x={-225} y={-30} />
				<WindowTitle
					name="boss_name"
					x={-225}
					y={276}
					fontSize={52}
					outline={3}
				/>
				<SceneText name="needs" x={-225} y={-296} fontSize={22} />
				<RoundButton name="pre_btn" frame="round_back" x={-610} />
				<RoundButton name="next_btn" frame="round_next" x={160} />
				<Panel size={[440, 660]} x={435}>
					<SectionTitle title="难度" size={[408, 34]} y={300} />
					<SectionTitle title="掉落" size={[408, 34]} y={84} />
				</Panel>
				<ToggleGroup name="levels" x={435} y={250}>
					{LEVELS.map((text, i) => (
						<RadioButton
							text={text}
							size={[170, 56]}
							x={i % 2 ? 100 : -100}
							y={-56 * Math.floor(i / 2)}
							isOn={!i}
						/>
					))}
				</ToggleGroup>
				<Drops cell={84} x={435} y={-46} />
				<ListText name="cur_team_txt" x={435} y={-206} />
				<GiltButton name="attack_btn" text="组队讨伐" x={435} y={-272} />
			</MasterShowView>

			<KnightTowerTeamView name="team_ui" active={false}>
				<Landscape path={SCENE} size={[390, 420]} x={-460} y={120} />
				<Sprite name="boss" size={[384, 320]} x={-460} y={100} />
				<Panel size={[390, 230]} x={-460} y={-215}>
					<SectionTitle title="掉落" size={[358, 34]} y={88} />
				</Panel>
				<Drops cell={76} x={-460} y={-234} />
				<Panel name="team_list" size={[530, 576]} x={10} y={42}>
					<SectionTitle name="head" size={[420, 34]} x={-39} y={258} />
					<RecyclingList
						name="list"
						size={[524, 506]}
						y={-24}
						gap={4}
						row={teamRow}
					>
						<ScrollBar />
					</RecyclingList>
					<EmptyState name="no_team" text="暂无队伍，可自行创建" />
				</Panel>
				<Panel name="team_info" size={[370, 576]} x={470} y={42}>
					<SectionTitle name="head" size={[338, 34]} y={258} />
					<Group name="team_limit">
						<TeamLimits name="country" width={300} y={190} />
						<CheckBox name="server" text="仅限本服" size={[300, 60]} y={-30} />
						<TeamRules text={RULES} width={338} y={-100} />
					</Group>
					<RecyclingList
						name="team_member"
						size={[364, 512]}
						y={-24}
						gap={4}
						row={memberRow}
					/>
				</Panel>
				<Layout
					name="btn_group"
					hug="both"
					gap={20}
					anchor={RIGHT}
					x={655}
					y={-294}
				>
					<CinnabarButton name="dissolution_btn" text="解散" size={BUTTON} />
					<PatinaButton name="kick_btn" text="请出" size={BUTTON} />
					<PatinaButton name="invitation_btn" text="邀请" size={BUTTON} />
					<PatinaButton name="sign_out_btn" text="返回" size={BUTTON} />
					<GiltButton name="create_btn" text="创建队伍" />
					<GiltButton name="fire_btn" text="出战" />
				</Layout>
			</KnightTowerTeamView>
		</ScreenWindow>
	</KnightTowerView>
);
