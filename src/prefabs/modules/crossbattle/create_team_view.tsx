/*
 * Lays out the team screen of the cross-server battle in three columns: foes by difficulty on the
 * left, teams that recruit in the middle, and the player's own side on the right. The right column
 * exists twice in one place, as a form for founding a team and as the list of its members; the
 * second starts inactive. Each column is wrapped in its own component, and the rows of the three
 * lists are templates declared above the screen. The main buttons share one row below the middle
 * and right columns.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { NameLabel } from "#core/common/NameLabel";
import { PayButton } from "#core/common/PayButton";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { DataScrollList } from "#engine/DataScrollList";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { CheckBox, NumberField, RadioButton } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText, WindowTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow, SectionTitle } from "#look/windows";
import {
	CreateTeamHasTeamItem,
	MemberItem,
} from "#modules/crossbattle/CreateTeamHasTeamItem";
import {
	CreateTeamLeftItem,
	RaidProItem,
} from "#modules/crossbattle/CreateTeamLeftItem";
import {
	CreateTeamMidItem,
	TeamItem,
} from "#modules/crossbattle/CreateTeamMidItem";
import { CreateTeamNoTeamItem } from "#modules/crossbattle/CreateTeamNoTeamItem";
import { CreateTeamView } from "#modules/crossbattle/CreateTeamView";
import { TeamLimits, TeamRules } from "../common/teamParts";
import { Banner } from "../contest/banner";

/**
 * Used by both forms of the right column, so that the panel keeps its size when one takes the
 * place of the other.
 */
const SIDE = [390, 576] as const;
/**
 * Three of these with two gaps of 16 take 362 of the 390 below the members, so a wider button
 * would soon overrun the panel.
 */
const BUTTON = [110, 40] as const;

/**
 * The list is 465 high, which is seven rows of 63 and six gaps of 4, so it shows whole rows; a new
 * row height should go with a new list height. The `won` seal starts hidden and lies at 60 to 92,
 * clear of the name, whose room ends at 46.
 */
const foeRow = (
	<RaidProItem size={[308, 63]} with={[<RowFrame />]}>
		<PortraitCell name="head" size={[56, 56]} x={-120} quality={1} />
		<ValueText name="raid_name" x={-84} anchor={LEFT} room={130} />
		<ListText name="attacks" x={142} anchor={RIGHT} />
		<Seal name="won" text="胜" size={[32, 32]} x={76} active={false} />
	</RaidProItem>
);

/**
 * Four rows of 77 and three gaps of 4 fill the list's 320 exactly. The name and the limit below it
 * start at the same x, and the longer room of 250 ends at 2, before the target's portrait at 14.
 */
const teamRow = (
	<TeamItem size={[530, 77]} with={[<RowFrame />]}>
		<NameLabel name="team_name" x={-248} y={16} anchor={LEFT} room={230} />
		<NoteText name="limit" x={-248} y={-17} anchor={LEFT} room={250} />
		<PortraitCell name="target" size={[68, 68]} x={48} quality={1} />
		<ValueText name="member_num" x={122} />
		<PatinaButton name="join" text="加入" size={BUTTON} x={204} />
	</TeamItem>
);

/**
 * Five rows of 84 and four gaps of 4 make 436, the height of the members list, which is why a full
 * team of five fits without a scroll bar. `Banner` takes the outer end, not the centre: with
 * `outwards` -1 and scale 0.66 the flag's centre lands at -184 + 63 * 0.66, about -142, close to
 * the head at -148.
 */
const memberRow = (
	<MemberItem size={[378, 84]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[62, 62]} x={-148} />
		<Banner outwards={-1} x={-184} scale={0.66} />
		<Seal name="leader" text="帅" size={[26, 26]} x={-124} y={-20} />
		<NameLabel name="name" x={-106} anchor={LEFT} room={130} />
		<ListText name="level" x={84} anchor={RIGHT} />
		<ListText name="state" x={176} anchor={RIGHT} />
	</MemberItem>
);

/**
 * Shown to the player as it stands. It names a team of five and at most four assists, so it must
 * be kept in step with the rules when those change.
 */
const RULES =
	"队伍满五人、全员准备后方可出战。每日首次击败一名敌军，或助战击败（至多四次），皆可缴获战旗。";

/**
 * The columns span -655 to -325, -310 to 250 and 265 to 655, with gaps of 15. The left one has no
 * y of its own and lifts its panel by 42 itself, so its other children count from the screen's
 * centre; that puts `buy_times` at -294, level with the main buttons. `buy_times` and the `bought`
 * note overlap there and both start active. The main buttons are anchored at their right end, so
 * the row grows leftwards from x = 655 and stays flush with the right column whatever its width.
 */
export default (
	<CreateTeamView name="create_team_view">
		<ScreenWindow goods={[Kind.GOLD]}>
			<CreateTeamLeftItem name="create_team_left_item" x={-490}>
				<Panel size={[330, 576]} y={42} />
				<ToggleGroup name="modes" y={294}>
					<RadioButton name="easy" size={[150, 48]} x={-74} isOn />
					<RadioButton name="hard" size={[150, 48]} x={82} />
				</ToggleGroup>
				<NoteText text="剩余讨伐次数" x={150} y={252} anchor={RIGHT} />
				<ListText name="passed" x={-150} y={252} anchor={LEFT} />
				<DataScrollList
					name="progress"
					size={[330, 465]}
					y={-2}
					gap={4}
					row={foeRow}
				>
					<ScrollBar />
				</DataScrollList>
				<PayButton
					name="buy_times"
					text="恢复次数"
					kind="patina"
					priceAt="left"
					size={[170, 60]}
					x={126}
					y={-294}
				/>
				<NoteText
					name="bought"
					text="今日已恢复过讨伐次数"
					fontSize={20}
					y={-294}
				/>
			</CreateTeamLeftItem>

			<CreateTeamMidItem name="create_team_mid_item" x={-30} y={42}>
				<Panel size={[560, 576]} />
				<Landscape name="ground" path="" size={[560, 196]} lift={1} y={190}>
					<WindowTitle name="raid" fontSize={46} outline={3} spacing={8} />
				</Landscape>
				<SectionTitle title="招募中的队伍" size={[320, 34]} x={-108} y={64} />
				<ListText name="aid_num" x={266} y={64} anchor={RIGHT} />
				<DataScrollList
					name="teams"
					size={[552, 320]}
					y={-118}
					gap={4}
					row={teamRow}
				>
					<ScrollBar />
				</DataScrollList>
				<EmptyState
					name="no_team"
					text="暂无队伍，可自行创建"
					y={-110}
					active={false}
				/>
			</CreateTeamMidItem>

			<CreateTeamNoTeamItem name="create_team_right_item1" x={460} y={42}>
				<Panel size={SIDE} />
				<SectionTitle title="招募条件" size={[358, 34]} y={258} />
				<NoteText
					text="最低等级"
					fontSize={20}
					x={-172}
					y={204}
					anchor={LEFT}
				/>
				<NumberField name="level_limit" x={76} y={204} />
				<TeamLimits name="team_limit" width={280} x={-32} y={138} />
				<CheckBox
					name="same_server"
					text="仅限本服"
					size={[280, 60]}
					x={-32}
					y={-52}
				/>
				<TeamRules text={RULES} width={358} y={-112} />
			</CreateTeamNoTeamItem>

			<CreateTeamHasTeamItem
				name="create_team_right_item2"
				x={460}
				y={42}
				active={false}
			>
				<Panel size={SIDE} />
				<SectionTitle title="我的队伍" size={[300, 34]} x={-29} y={258} />
				<ValueText name="count" x={176} y={258} anchor={RIGHT} />
				<DataScrollList
					name="members"
					size={[386, 436]}
					y={14}
					gap={4}
					row={memberRow}
				/>
				<Layout hug="both" gap={16} y={-246}>
					<CinnabarButton name="kick" text="请出" size={BUTTON} />
					<PatinaButton name="entrust" text="让位" size={BUTTON} />
					<PatinaButton name="invite" text="邀请" size={BUTTON} />
				</Layout>
			</CreateTeamHasTeamItem>

			<Layout
				name="bottom_parent"
				hug="both"
				gap={20}
				anchor={RIGHT}
				x={655}
				y={-294}
			>
				<CinnabarButton name="dismiss" text="解散" size={[160, 60]} />
				<CinnabarButton name="quit" text="离队" size={[160, 60]} />
				<GiltButton name="create_team" text="创建队伍" />
				<GiltButton name="fight" text="出战" />
				<GiltButton name="ready" />
			</Layout>
		</ScreenWindow>
	</CreateTeamView>
);
