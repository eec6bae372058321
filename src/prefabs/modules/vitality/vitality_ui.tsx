/*
 * Lays out the daily activity page: the check-in panel on the left, and on the right the credit
 * with its bar and chests, above the list of tasks and a bottom line for the reset, the double
 * option and the button for all at once. The bar and the chests are placed from the same
 * constants, so they stay aligned. The task row is a template that the list repeats.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { RunPrice } from "#core/common/RunPrice";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import { GiltButton, HelpButton, PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { GoodsCells } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { Painting } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, ValueText, WindowTitle } from "#look/texts";
import { Amount } from "#look/things";
import { Panel, TabBody, Well } from "#look/windows";
import { VitalityItem } from "#modules/vitality/VitalityItem";
import { VitalityView } from "#modules/vitality/VitalityView";
import { DOUBLE_PRICE } from "#rules/livenessRules";
import { ChestMark } from "../common/chest";
import { Glow } from "../contest/parts";

/**
 * Middle of the right column. Its panels are 990 wide and so begin at 160 - 495 = -335, 10 after
 * the check-in panel, which ends at -500 + 155 = -345.
 */
const RIGHT_X = 160;
/**
 * Left edge and width, not the middle: the bar and the chests both derive their x from these.
 */
const BAR = { left: -150, width: 740 };
const CHESTS = 6;

/**
 * Two pairs of nodes share a place: the bar and the tips at the lower left, and the goto and get
 * buttons at x = 390. Showing both of a pair would draw one over the other. The bar begins at -306
 * - 150 = -456, in line with the texts.
 */
const row = (
	<VitalityItem size={[958, 84]} with={[<RowFrame />]}>
		<ValueText name="desc" x={-456} y={16} room={400} anchor={LEFT} />
		<Bar
			name="progress"
			metal="green"
			text=""
			size={[300, 24]}
			x={-306}
			y={-18}
		/>
		<NoteText
			name="tips"
			color={colors.shortage}
			x={-456}
			y={-19}
			anchor={LEFT}
		/>
		<GoodsRow name="prize" cell={<GoodsItem size={[68, 68]} />} x={130} />
		<ItemCell
			name="points"
			size={[68, 68]}
			quality={3}
			picture="images/Item/hyd"
			x={210}
		/>
		<PatinaButton name="goto" size={[140, 56]} x={390} />
		<GiltButton name="get" text="领取" size={[140, 56]} x={390} />
	</VitalityItem>
);

/**
 * Called as a function and not used as a tag, so the three nodes get no parent of their own. The
 * name gives two node names, such as current and current_day. The well comes first so that it lies
 * behind the text and the goods.
 */
const Prizes = ({ name, y }: { name: string; y: number }) => [
	<Well size={[286, 100]} y={y} />,
	<NoteText name={`${name}_day`} x={-104} y={y} />,
	<GoodsCells name={name} side={76} x={40} y={y} hug="both" gap={12} />,
];

/**
 * The bar is placed by its middle, -150 + 740 / 2 = 220. Chest i stands at the end of its sixth of
 * the bar: item0 at -150 + 740 / 6, rounded to -27, and item5 at 590, the bar's right end. No
 * chest stands at the start.
 */
export default (
	<VitalityView name="vitality_ui">
		<TabBody>
			<Panel name="checkin" size={[310, 602]} x={-500}>
				<Painting path="ui/daily/morning" size={[286, 260]} y={159}>
					<WindowTitle text="每日签到" outline={3} y={-96} />
				</Painting>
				{Prizes({ name: "current", y: -34 })}
				{Prizes({ name: "next", y: -144 })}
				<PatinaButton name="btn" y={-250}>
					<Glow path="QT_003_1" />
					<RedPoint name="due" x={92} y={24} />
				</PatinaButton>
			</Panel>
			<Panel size={[990, 146]} x={RIGHT_X} y={228} />
			<NoteText text="今日活跃度" fontSize={20} x={-262} y={266} />
			<ValueText name="credit" fontSize={44} x={-262} y={210} />
			<Flash name="flash" x={-262} y={226} />
			<HelpButton name="help" size={[36, 36]} x={-184} y={266} />
			<Bar
				name="progress"
				size={[BAR.width, 14]}
				x={BAR.left + BAR.width / 2}
				y={204}
			/>
			<Group name="livenessList">
				{Array.from({ length: CHESTS }, (_, i) => (
					<ChestMark
						name={`item${i}`}
						x={Math.round(BAR.left + (BAR.width * (i + 1)) / CHESTS)}
						y={252}
					/>
				))}
			</Group>
			<Panel size={[990, 446]} x={RIGHT_X} y={-78} />
			<RecyclingList
				name="tasks"
				size={[976, 356]}
				gap={6}
				row={row}
				x={RIGHT_X}
				y={-41}
			>
				<ScrollBar />
			</RecyclingList>
			<NoteText text="距离重置" fontSize={20} x={-312} y={-260} anchor={LEFT} />
			<Countdown name="reset" x={-220} y={-260} anchor={LEFT} />
			<CheckBox name="double" text="#70042#" size={[140, 46]} x={20} y={-260} />
			<Amount
				picture="images/common/icon/res_2"
				text={`${DOUBLE_PRICE}/项`}
				x={140}
				y={-260}
			/>
			<RunPrice name="price" x={330} y={-260} />
			<GiltButton name="oneKey" text="#7259#" x={536} y={-260} />
		</TabBody>
	</VitalityView>
);
