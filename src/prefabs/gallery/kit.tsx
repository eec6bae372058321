/*
 * Draws one page of 1334 by 750 with samples of the look: windows and tips on the left, buttons,
 * rows, bars and fields in the middle, cells, medals and a scrolling list on the right. Each
 * column is a list of children built once, when the module loads, and the default export is a
 * finished element that puts the three over one ground. Places on the page go through `at`, which
 * turns them into offsets from the page's middle with y upwards. Places inside a group are already
 * offsets from that group's own middle and must not go through it.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { type CellState, ItemCell } from "#core/look/ItemCell";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import type { Children } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { Bar, SlideBar, SoldierBar } from "#look/bars";
import {
	type ButtonProps,
	CinnabarButton,
	GiltButton,
	HelpButton,
	PatinaButton,
	RoundButton,
} from "#look/buttons";
import {
	CheckBox,
	EditField,
	NumberField,
	RadioButton,
	Switch,
} from "#look/fields";
import { HeadBar } from "#look/headBar";
import { ScrollBar } from "#look/lists";
import { FloatText, Plate } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import {
	BodyText,
	ListText,
	NoteText,
	SceneText,
	ValueText,
} from "#look/texts";
import { Chip, EmptyState, Medal } from "#look/things";
import { TipsBox, TipsPointer } from "#look/tips";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";

/** Places are told from the upper left corner of the page. */
const at = (x: number, y: number) => ({ x: x - 667, y: 375 - y });

/**
 * Here `x` is where the text begins, not its middle, so captions line up with the column's edge.
 * The place (14, 16) becomes (-653, 359).
 */
const Caption = ({ text, x, y }: { text: string; x: number; y: number }) => (
	<NoteText text={text} anchor={LEFT} fontSize={15} {...at(x, y)} />
);

/**
 * Left edge of the first column. Its widest things measure 430 and end at 444, which leaves 18
 * before the next column.
 */
const FIRST = 14;
/**
 * The rows here are 424 wide and end at 886, 24 before the last column.
 */
const MIDDLE = 462;
/**
 * The list's panel, 406 wide around `SECOND + 205`, ends at 1318 and leaves 16 to the page's edge.
 */
const SECOND = 910;

/**
 * Things are placed by their middle, hence `FIRST + 215` for a width of 430. The first group, 172
 * high around 114, reaches from 28 to 200, between the captions at 16 and 216; whoever changes a
 * height has to move the middle by half of it, and what follows too. Inside the group the tabs, 44
 * high at -14, end at -36, just where the line under them lies.
 */
const windows: Children = [
	<Caption text="窗口 · 顶栏 · 标签" x={FIRST} y={16} />,
	<Group
		size={[430, 172]}
		{...at(FIRST + 215, 114)}
		with={[<Frame frame="window_ground" />, <Clip />]}
	>
		<HeadBar title="武将" />
		<Chip
			picture="images/common/icon/res_2"
			text="3,680"
			plus
			size={[150, 40]}
			x={124}
			y={54}
		/>
		<Tabs
			texts={["武将", "训练", "阵型", "盛宴"]}
			tabSize={[96, 44]}
			locked={[3]}
			size={[406, 44]}
			y={-14}
		/>
		<RedPoint x={4} y={4} />
		<Frame frame="tab_line" size={[430, 3]} y={-36} />
		<Panel size={[406, 34]} y={-62} />
	</Group>,
	<Caption text="弹窗" x={FIRST} y={216} />,
	<PopupWindow title="整备兵马" size={[426, 196]} {...at(FIRST + 215, 326)}>
		<BodyText text="消耗军令 2 枚，立即补满兵力？" y={20} />
		<PatinaButton text="取消" size={[150, 52]} x={-95} y={-46} />
		<GiltButton text="确定" size={[150, 52]} x={95} y={-46} />
	</PopupWindow>,
	<Caption text="提示" x={FIRST} y={442} />,
	<Group {...at(FIRST + 133, 518)}>
		<TipsBox size={[262, 0]}>
			<Group size={[222, 28]}>
				<ValueText text="青釭剑" anchor={LEFT} x={-111} color="#ff7f00" />
				<NoteText text="兵器 · 60级" anchor={RIGHT} x={111} />
			</Group>
			<ListText text={"攻击 +1,280\n统率 +46"} />
		</TipsBox>
		<TipsPointer x={-71} y={-64} />
	</Group>,
	<Caption text="空白" x={FIRST + 284} y={442} />,
	<Panel size={[146, 136]} {...at(FIRST + 357, 522)}>
		<EmptyState text="暂无战报" />
	</Panel>,
	<Caption text="飘字 · 警示" x={FIRST} y={612} />,
	<Frame frame="toast" {...at(FIRST + 215, 646)}>
		<RichText
			text="获得 <img src='res_1' width=30 height=30/> 银币 ×12,000"
			color={colors.title}
			fontSize={24}
		/>
	</Frame>,
	<Frame frame="toast_warning" {...at(FIRST + 215, 704)}>
		<ValueText text="军令不足，无法出征" fontSize={24} />
	</Frame>,
];

/**
 * Gives the button that is not ready the same shape as the other kinds, so that `metals` can treat
 * all four alike. The props come last, so an `isReady` that is passed in would win.
 */
const UnreadyButton = (props: ButtonProps) => (
	<PatinaButton isReady={false} {...props} />
);

/**
 * Each row holds the button, the frame of its pressed state, and the texts of the large and the
 * small one. `as const` keeps the rows as tuples; otherwise `Metal` would be typed as a button or
 * a string and could not be used as a tag. The gilt one must stay first, because the text on a
 * pressed frame takes its colour by position.
 */
const metals = [
	[GiltButton, "button_gilt_pressed", "出征", "领取"],
	[PatinaButton, "button_patina_pressed", "返回", "前往"],
	[CinnabarButton, "button_cinnabar_pressed", "遣散", "放弃"],
	[UnreadyButton, "button_clay_pressed", "升级", "已满"],
] as const;

interface RowProps {
	/**
	 * Also the name of the picture below `images/General`, so a new name needs a picture.
	 */
	name: string;
	color: string;
	note: string;
	power: string;
	/**
	 * Besides the cell's quality this decides the row's state: 7 shows it as chosen.
	 */
	quality: number;
	/**
	 * The middle of the row, counted from the top of the page. Rows are 70 high, so 263 and 339
	 * leave 6 between them.
	 */
	y: number;
}

/**
 * The row reaches from -212 to 212 around its middle. The cell takes -204 to -148, the two texts
 * begin at -134, and the power ends at 196, so a longer number grows to the left, towards the
 * name.
 */
const GeneralRow = ({ name, color, note, power, quality, y }: RowProps) => (
	<Group
		size={[424, 70]}
		{...at(MIDDLE + 212, y)}
		with={[<RowFrame isChosen={quality === 7} />]}
	>
		<ItemCell
			size={[56, 56]}
			x={-176}
			quality={quality}
			picture={`images/General/${name}`}
		/>
		<ValueText text={name} color={color} anchor={LEFT} x={-134} y={14} />
		<NoteText text={note} anchor={LEFT} x={-134} y={-14} />
		<ListText text={power} anchor={RIGHT} x={196} color={colors.title} />
	</Group>
);

/**
 * Below the buttons and rows most things stand in pairs, around `MIDDLE + 103` and `MIDDLE + 321`:
 * with a width of 206 they fill 0 to 206 and 218 to 424 of the column. The bars get their progress
 * and their text separately, so the two have to be kept in step by hand: 3,520 of 16,000 is 0.22.
 */
const controls: Children = [
	<Caption text="按钮四类：常 · 按下 · 小" x={MIDDLE} y={16} />,
	metals.map(([Metal, pressed, text, small], i) => {
		// A step of 108 is a button of 100 and a gap of 8, so the four stand around 514, 622, 730
		// and 838.
		const x = MIDDLE + 52 + i * 108;
		// From top to bottom: the button at rest, its pressed look and the small one. The pressed
		// look is a bare frame with a text, since a real button would show it only under a finger.
		// Only the first, at `i` 0, takes the colour meant for gilt.
		return [
			<Metal text={text} size={[100, 56]} {...at(x, 58)} />,
			<Frame frame={pressed} size={[100, 56]} {...at(x, 125)}>
				<BodyText
					text={text}
					fontSize={26}
					color={i ? colors.body : colors.onGilt}
				/>
			</Frame>,
			<Metal text={small} size={[100, 40]} {...at(x, 180)} />,
		];
	}),
	<RedPoint {...at(MIDDLE + 98, 34)} />,
	<Caption text="列表行：常 · 选中" x={MIDDLE} y={216} />,
	<GeneralRow
		name="徐晃"
		color="#a750ff"
		note="121级 · 刀盾"
		power="战力 71.9万"
		quality={6}
		y={263}
	/>,
	<GeneralRow
		name="赵云"
		color="#ff7f00"
		note="128级 · 枪骑"
		power="战力 86.4万"
		quality={7}
		y={339}
	/>,
	<Caption text="进度：经验 · 兵力 · 兵少 · 时间 · 士气" x={MIDDLE} y={394} />,
	<Bar progress={0.62} text="62%" {...at(MIDDLE + 103, 418)} />,
	<SoldierBar progress={0.8} text="12,800/16,000" {...at(MIDDLE + 321, 418)} />,
	<SoldierBar progress={0.22} text="3,520/16,000" {...at(MIDDLE + 103, 450)} />,
	<Bar
		metal="blue"
		progress={0.45}
		text="01:24:36"
		{...at(MIDDLE + 321, 450)}
	/>,
	<Bar metal="purple" progress={0.7} {...at(MIDDLE + 103, 477)} />,
	<Bar progress={0.36} {...at(MIDDLE + 321, 477)} />,
	<Caption text="输入框：空 · 输入中" x={MIDDLE} y={504} />,
	<EditField
		placeholder="输入名号"
		size={[206, 48]}
		{...at(MIDDLE + 103, 540)}
	/>,
	<Frame frame="edit_focus" size={[206, 48]} {...at(MIDDLE + 321, 540)}>
		<ValueText text="子龙" anchor={LEFT} x={-91} />
	</Frame>,
	<Caption text="滑杆 · 数量" x={MIDDLE} y={584} />,
	<SlideBar progress={0.6} {...at(MIDDLE + 108, 618)} />,
	<NumberField value={120} {...at(MIDDLE + 324, 618)} />,
	<Caption text="小标题" x={MIDDLE} y={656} />,
	<SectionTitle title="兵种克制" size={[290, 34]} {...at(MIDDLE + 145, 686)} />,
	<Frame frame="marquee" size={[424, 30]} {...at(MIDDLE + 212, 731)}>
		<Sprite path="images/MenuIcon/notice" size={[22, 22]} x={-164} />
		<RichText
			text="<color=#f0cf86>荆州急报：</c>樊城水起，七军待援"
			fontSize={19}
			x={6}
		/>
	</Frame>,
];

/**
 * The order matters, because the quality comes from the position: the first seven get 1 to 7, the
 * eighth is the empty cell with 0, and the rest get 3. An entry put in front shifts them all. A
 * count of 0 is not written on the cell, and an entry without a state is "normal".
 */
const items: readonly [picture: string, count: number, state?: CellState][] = [
	["herbs", 120],
	["notes", 15],
	["jade", 8],
	["gold_ingot", 300],
	["soul", 2],
	["decree", 1],
	["deity", 1, "selected"],
	["", 0],
	["armour", 0, "locked"],
	["grain", 99, "taken"],
];

/**
 * Five rows of 48 with gaps of 6 make 264, more than the 156 of the view below, so there is
 * something to scroll. Three rows would fill it exactly and leave nothing to move.
 */
const quests = [
	["一", "破黄巾", "已成", colors.gain],
	["二", "守虎牢", "前往", colors.title],
	["三", "定徐州", "前往", colors.title],
	["四", "渡官渡", "前往", colors.title],
	["五", "战赤壁", "前往", colors.title],
] as const;

/**
 * The cells run five to a line, 83 apart for a width of 74, and the sixth begins the second line:
 * `i` 7 gives column 2, around 1115 across and 151 down. The help button is the one thing here
 * that is placed from `MIDDLE`, since it stands beside the section title of that column.
 */
const things: Children = [
	<Caption text="物品格：品质一至七 · 空 · 锁 · 已领" x={SECOND} y={16} />,
	items.map(([picture, count, state], i) => (
		<ItemCell
			size={[74, 74]}
			quality={i < 7 ? i + 1 : i === 7 ? 0 : 3}
			picture={picture && `images/Item/${picture}`}
			count={count || ""}
			state={state ?? "normal"}
			{...at(SECOND + 39 + (i % 5) * 83, i < 5 ? 67 : 151)}
		/>
	)),
	<RedPoint {...at(SECOND + 236, 120)} />,
	<Caption text="勾选 · 单选 · 开关 · 红点" x={SECOND} y={214} />,
	<CheckBox size={[36, 36]} {...at(SECOND + 20, 245)} />,
	<CheckBox size={[36, 36]} isOn {...at(SECOND + 62, 245)} />,
	<RadioButton size={[36, 36]} {...at(SECOND + 108, 245)} />,
	<RadioButton size={[36, 36]} isOn {...at(SECOND + 148, 245)} />,
	<Switch isOn {...at(SECOND + 214, 245)} />,
	<Switch {...at(SECOND + 298, 245)} />,
	<RedPoint {...at(SECOND + 358, 245)} />,
	<RedPoint count={3} {...at(SECOND + 390, 245)} />,
	<Caption text="资源" x={SECOND} y={284} />,
	<Chip
		picture="images/common/icon/res_1"
		text="86.42万"
		plus
		size={[160, 40]}
		{...at(SECOND + 82, 316)}
	/>,
	<Chip
		picture="images/common/icon/res_3"
		text="12.07万"
		{...at(SECOND + 242, 316)}
	/>,
	<Chip
		picture="images/common/icon/res_14"
		text="86"
		size={[84, 40]}
		{...at(SECOND + 364, 316)}
	/>,
	<Caption text="菜单 · 活动 · 圆钮" x={SECOND} y={358} />,
	<Medal
		picture="images/MenuIcon/helmet"
		text="武将"
		size={[72, 72]}
		{...at(SECOND + 40, 410)}
	>
		<RedPoint count={3} x={26} y={27} />
	</Medal>,
	<Medal
		picture="images/MenuIcon/strengthen"
		text="强化"
		hue="ochre"
		size={[72, 72]}
		{...at(SECOND + 126, 410)}
	/>,
	<Medal
		picture="images/MenuIcon/festival"
		text="盛典"
		size={[58, 58]}
		{...at(SECOND + 206, 414)}
	>
		<RedPoint x={21} y={22} />
	</Medal>,
	<Medal
		picture="images/MenuIcon/online"
		text="在线"
		hue="purple"
		size={[58, 58]}
		{...at(SECOND + 278, 414)}
	>
		<SceneText text="04:36" fontSize={17} color={colors.gain} y={-20} />
	</Medal>,
	<RoundButton frame="round_close" {...at(SECOND + 340, 412)} />,
	<RoundButton frame="round_next" {...at(SECOND + 392, 412)} />,
	<HelpButton {...at(MIDDLE + 404, 686)} />,
	<Caption text="建筑牌 · 印 · 飘浮数字" x={SECOND} y={482} />,
	<Plate text="市集" level={23} {...at(SECOND + 50, 512)} />,
	<Plate text="主城" level={128} grows {...at(SECOND + 164, 512)} />,
	<Seal text="蜀" {...at(SECOND + 252, 514)} />,
	<Seal text="已领" stamped {...at(SECOND + 304, 514)} />,
	<FloatText text="-864" {...at(SECOND + 368, 514)} />,
	<Caption text="滚动列表" x={SECOND} y={556} />,
	<Panel size={[406, 168]} {...at(SECOND + 205, 652)}>
		<ScrollView size={[398, 156]}>
			<Layout
				name="content"
				direction="column"
				hug="height"
				gap={6}
				size={[398, 0]}
				anchor={[0.5, 1]}
			>
				{quests.map(([number, title, state, color]) => (
					<Group size={[374, 48]} with={[<RowFrame />]}>
						<Seal text={number} size={[30, 30]} x={-163} />
						<ValueText text={title} anchor={LEFT} x={-137} />
						<ListText text={state} color={color} anchor={RIGHT} x={171} />
					</Group>
				))}
			</Layout>
			<ScrollBar />
		</ScrollView>
	</Panel>,
];

/** Every element of the look in its states. */
export default (
	<Group size={[1334, 750]}>
		<Frame frame="window_ground" size={[1334, 750]} />
		{windows}
		{controls}
		{things}
	</Group>
);
