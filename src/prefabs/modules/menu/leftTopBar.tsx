/*
 * Builds the upper edge of the menu: the lord, his resources, the season, a war notice, a row of
 * buttons and the present task. `TopBar` joins parts that are declared below it, which works
 * because it reads them only when called, after the module has loaded. The parts themselves are
 * built once at load, so they can't depend on props, and a tab's closed state is read only then.
 * `chips` is walked twice, so the numbers are siblings of the buttons and lie over them. Without
 * `hasTasks` the task nodes don't exist at all, rather than being hidden.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { GoodsLine } from "#core/common/GoodsLine";
import { NameLabel } from "#core/common/NameLabel";
import { isClosed } from "#core/config/closedScreens";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { colors } from "#core/look/colors";
import { Fingertip } from "#core/look/Fingertip";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { NoteText, SceneText, ValueText } from "#look/texts";
import { LeftTopBar } from "#modules/menu/LeftTopBar";
import { NewTaskTips } from "#modules/menu/NewTaskTips";
import { Beckon, MenuMedal, seasonIcons } from "./parts";

/** Node of the chip, node of its number, resource on it, and its place. */
const chips = [
	["money_btn", "money_count", 1, 437],
	["gold_btn", "gold_count", 2, 603],
	["geste_btn", "geste_count", 3, 769],
	["military_node", "military_count", 14, 935],
] as const;

/** The present task stands below the row of medals, also where that has grown. */
const TASK_Y = -216;

/** The lord, his resources and the season, along the upper edge; children count from its left end. */
export const TopBar = ({ hasTasks = true }: { hasTasks?: boolean }) => (
	<LeftTopBar
		name="leftTopBar"
		anchor={[0, 1]}
		size={[1334, 120]}
		_seasonIcons={seasonIcons}
		with={[<Align left={0} right={0} top={0} />]}
	>
		{lord}
		{chips.map(([name, , resource, x]) => (
			<Button name={name} size={[158, 64]} x={x} y={-32}>
				<Frame frame="chip" size={[158, 40]} />
				<Sprite
					path={`images/common/icon/res_${resource}`}
					size={[28, 28]}
					x={-59}
				/>
				<Frame name="add" frame="plus" x={62} />
			</Button>
		))}
		{chips.map(([, count, , x]) => (
			<ValueText
				name={count}
				text="0"
				x={x + 2}
				y={-32}
				fontSize={20}
				room={88}
			/>
		))}
		{season}
		{warNotice}
		{ways}
		{hasTasks && tasks}
	</LeftTopBar>
);

/**
 * Numbers such as `vip_level` and `fight_label` are siblings of their buttons, not children, so
 * moving a button means moving its number too. The force button's caption starts at 226 - 82 =
 * 144, and its number at 186. The name may run from 116 to 232, just short of the gilt tag at 235.
 */
const lord = [
	// The tutorial lights all of it at once.
	<Group name="lord" size={[326, 102]} x={177} y={-61} />,
	<Frame frame="card" size={[284, 76]} x={200} y={-48} />,
	<Button name="player_icon_node" size={[104, 104]} x={58} y={-56}>
		<Group name="player_icon">
			<Sprite name="icon" size={[82, 82]} round />
		</Group>
		<Frame frame="lord_ring" />
		<Group name="player_mask">
			<Sprite
				name="exp_bar"
				path="ui/common/lord_exp"
				size={[96, 96]}
				fillFrom="circle"
			/>
		</Group>
		<RedPoint name="red_point" x={34} y={34} active={false} />
	</Button>,
	<Frame frame="plate_level" size={[66, 25]} x={58} y={-103} />,
	<ValueText name="player_level" x={58} y={-103} fontSize={17} />,
	<NameLabel name="player_name" room={116} anchor={LEFT} x={116} y={-31} />,
	<Button name="vip_level_btn" size={[70, 40]} x={268} y={-31}>
		<Frame frame="tag_gilt" size={[66, 26]} />
		<NoteText text="VIP" x={-12} fontSize={17} color={colors.onGilt} />
	</Button>,
	<NoteText
		name="vip_level"
		anchor={LEFT}
		x={274}
		y={-31}
		fontSize={17}
		color={colors.onGilt}
	/>,
	<CountryFlag name="country_icon" x={320} y={-31} />,
	<Button name="fight_force_btn" size={[220, 36]} x={226} y={-64}>
		<Sprite path="images/MenuIcon/battle" size={[24, 24]} x={-98} />
		<NoteText text="战力" anchor={LEFT} x={-82} color="#d9c193" />
	</Button>,
	<ValueText
		name="fight_label"
		anchor={LEFT}
		x={186}
		y={-64}
		fontSize={24}
		color={["#fff6cf", "#f2b544"]}
	/>,
	<SceneText name="level_label" x={58} y={-124} fontSize={17} active={false} />,
];

/**
 * Follows the right edge, unlike the chips, which count from the left. The margin of 74 leaves
 * room for the menu's eye button, which takes up 2 to 66 from that edge.
 */
const season = (
	<Button
		name="right_node"
		size={[132, 64]}
		with={[<Align right={74} top={0} />]}
	>
		<Sprite name="season_icon" size={[30, 30]} x={-40} />
		<ValueText name="time" x={16} fontSize={19} />
	</Button>
);

/**
 * The text begins at x 310, the right end of the 620 wide strip, so `Clip` hides all of it until
 * it is moved left.
 */
const warNotice = (
	<Group
		name="country_war_bg"
		size={[620, 30]}
		active={false}
		with={[<Frame frame="marquee" />, <Clip />, <Align middleX={0} top={58} />]}
	>
		<ValueText
			name="lb_country_war_tips"
			text="新世界国战10分钟后开启，请各军团做好准备，抢占城池获得更多日常收益。"
			anchor={LEFT}
			x={310}
			fontSize={18}
		/>
	</Group>
);

/** A button of the row below the lord. On phones the row fills the room above the task. */
const Way = (props: Parameters<typeof MenuMedal>[0]) => (
	<MenuMedal
		face={50}
		size={[64, 72]}
		y={-124}
		with={[<Fingertip growth={1.34} from={[100, -100]} />]}
		{...props}
	/>
);

/**
 * Middle of a button by its index: 0 gives 132, 1 gives 200, 4 gives 404. Buttons are 64 wide, so
 * 4 stays free between them.
 */
const placeOf = (index: number) => 132 + 68 * index;

/** Buttons that lead to a closed tab are left out and leave no gap. */
const tabWays = [
	{
		tab: MOUDLE_TYPE.MOUDLE_ACHIEVEMENT,
		name: "achievement_btn",
		sign: "achievement",
		text: "成就",
	},
	{
		tab: MOUDLE_TYPE.MODULE_ACTIVITY,
		name: "activity_btn",
		sign: "events",
		text: "活动",
	},
	{
		tab: MOUDLE_TYPE.MODULE_RANK,
		name: "rank_btn",
		sign: "ranking",
		text: "榜单",
	},
].filter(({ tab }) => !isClosed(tab));

/**
 * The tab buttons take the indices after the mail button, counted over the filtered list. The last
 * two share the next free place, 404 with three open tabs or 336 with two, so they must not be
 * visible together. `x` has to come from `placeOf` to keep the row even.
 */
const ways = [
	<Way
		name="email_btn"
		sign="mail"
		text="信件"
		x={placeOf(0)}
		redPoint="redPoint"
	/>,
	...tabWays.map(({ name, sign, text }, index) => (
		<Way name={name} sign={sign} text={text} x={placeOf(1 + index)} />
	)),
	<Way
		name="new_btn"
		hue="blue"
		sign="realm"
		text="赛季"
		x={placeOf(1 + tabWays.length)}
		active={false}
	/>,
	<Way
		name="old_btn"
		hue="green"
		sign="return"
		text="旧境"
		x={placeOf(1 + tabWays.length)}
		active={false}
	/>,
];

/**
 * All four nodes start hidden. The panel spans 76 to 362: the round task button ends before it at
 * 74, and the right arrow begins after it at 366. The left arrow covers the panel's beginning, 78
 * to 122, so it only suits a hidden panel. Inside the panel `go_tip` and `reward_tip` share one
 * place, and showing one requires hiding the other.
 */
const tasks = [
	<NewTaskTips
		name="new_task_tips"
		size={[286, 64]}
		anchor={LEFT}
		x={76}
		y={TASK_Y}
		active={false}
		with={[<Frame frame="card" />]}
	>
		<ValueText name="task_name" anchor={LEFT} x={16} y={13} fontSize={20} />
		<GoodsLine
			name="reward_value_0"
			explains={false}
			gap={12}
			anchor={LEFT}
			x={16}
			y={-15}
			fontSize={17}
		/>
		<Group name="go_tip" x={246}>
			<Frame frame="button_small_patina" size={[60, 36]} />
			<NoteText text="前往" fontSize={19} color={colors.onPatina} />
		</Group>
		<Group name="reward_tip" x={246} active={false}>
			<Frame frame="button_small_gilt" size={[60, 36]} />
			<NoteText text="领取" fontSize={19} color={colors.onGilt} />
		</Group>
	</NewTaskTips>,
	<MenuMedal
		name="task_btn"
		hue="cinnabar"
		sign="scroll"
		text="任务"
		size={[68, 88]}
		x={40}
		y={TASK_Y}
		redPoint="red_point"
		active={false}
	/>,
	<Button
		name="task_right_arrow"
		size={[44, 72]}
		x={388}
		y={TASK_Y}
		active={false}
	>
		<Beckon angle={-90} />
	</Button>,
	<Button
		name="task_left_arrow"
		size={[44, 72]}
		x={100}
		y={TASK_Y}
		active={false}
	>
		<Beckon angle={90} />
	</Button>,
];
