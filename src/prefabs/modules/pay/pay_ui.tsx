/*
 * Lays out the VIP screen as a tree of named nodes under PayView. A header carries the level, the
 * progress bar and the pay button; below it the list of rights stands on the left and the gift on
 * the right. The lists get their cells from a row element given as a prop, so the cell for a right
 * is built once as a constant. Text, pictures and lists that have only a name here start without
 * content.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { NamedGoods } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import {
	CountText,
	NoteText,
	PartTitle,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow } from "#look/windows";
import { PayView } from "#modules/pay/PayView";
import { PayViewItemView } from "#modules/pay/PayViewItemView";

const GOLD = "images/common/icon/res_2";
/**
 * Handed to PayView as an ordered pair, so keep both the count and the order when a picture is
 * replaced.
 */
const EYES = ["images/MenuIcon/hide", "images/MenuIcon/locked"];

/**
 * The row element for the list of rights. The medal ends at -138 + 34 = -104 and the text starts
 * at -90; with its 264 of width it ends at 174, inside the half width of 185. A wider text would
 * run over the frame.
 */
const right = (
	<PayViewItemView size={[370, 96]} with={[<Frame frame="row" />]}>
		<Frame name="medal" frame="medal_ochre" size={[68, 68]} x={-138}>
			<Sprite name="sign" size={[40, 40]} />
		</Frame>
		<RichText name="text" fontSize={20} maxWidth={264} x={-90} anchor={LEFT} />
	</PayViewItemView>
);

/**
 * Gives back three siblings as an array, with no group around them, so y is relative to the parent
 * they are spread into. The label ends at -50, the icon covers -39 to -9 and the value starts at
 * 0, so both texts grow away from the icon whatever their length.
 */
const Price = ({
	name,
	label,
	y,
}: Record<"name" | "label", string> & { y: number }) => [
	<NoteText text={label} x={-50} y={y} anchor={RIGHT} fontSize={20} />,
	<Sprite path={GOLD} size={[30, 30]} x={-24} y={y} />,
	<ValueText name={name} x={0} y={y} anchor={LEFT} />,
];

/**
 * Several nodes share one place and are told apart by which is visible: level and hidden_level at
 * x -520, buy_node and buyed near the foot of the gift. The unnamed panel with the empty text has
 * the size and place of the gift panel, so it fills the gap when gift is hidden. The lower panels
 * span -655 to 135 and 147 to 655, which keeps a gap of 12 and the edges of the 1310 wide header.
 */
export default (
	<PayView name="pay_ui" _eyeIcons={EYES}>
		<ScreenWindow title="贵宾" goods={[Kind.GOLD]}>
			<Panel name="header" size={[1310, 130]} y={259}>
				<Stand cloth="gold" size={[250, 112]} x={-520} />
				<WindowTitle name="level" x={-520} fontSize={44} outline={4} />
				<WindowTitle
					name="hidden_level"
					text="VIP **"
					x={-520}
					fontSize={44}
					outline={4}
				/>
				<RoundButton name="btnEye" x={-362}>
					<Sprite name="icon" size={[26, 26]} />
				</RoundButton>
				<RichText name="way" x={-314} y={26} anchor={LEFT} fontSize={22} />
				<ProgressBar
					name="bar"
					size={[690, 28]}
					x={31}
					y={-22}
					with={[<Frame frame="bar_groove" />]}
				>
					<Frame name="bar" frame="bar_gilt" size={[686, 24]} />
					<CountText name="lab_pay_info" fontSize={18} />
				</ProgressBar>
				<GiltButton name="btnPay" text="#2347#" x={530} />
			</Panel>
			<Panel name="rights" size={[790, 500]} x={-260} y={-68}>
				<RichText name="title" fontSize={24} color={colors.heading} y={214} />
				<DataScrollList
					name="list"
					row={right}
					size={[762, 412]}
					x={4}
					y={-30}
					columns={2}
					gap={8}
				>
					<ScrollBar />
				</DataScrollList>
				<RoundButton name="btnPrevious" frame="round_back" x={-352} y={214} />
				<RoundButton name="btnNext" frame="round_next" x={352} y={214} />
			</Panel>
			<Panel size={[508, 500]} x={401} y={-68}>
				<EmptyState text="此等级没有礼包" picture="images/MenuIcon/gift" />
			</Panel>
			<Panel name="gift" size={[508, 500]} x={401} y={-68}>
				<PartTitle name="title" y={214} />
				<Stand cloth="silver" size={[480, 280]} y={54} />
				<DataScrollList
					name="content"
					row={<NamedGoods side={92} room={132} />}
					columns={3}
					size={[420, 264]}
					y={56}
					gap={[48, 34]}
					padding={[24, 6, 24, 32]}
				/>
				<Group name="buy_node" y={-144}>
					{Price({ name: "originalCost", label: "原价:", y: 38 })}
					{Price({ name: "nowCost", label: "现价:", y: 2 })}
					<PatinaButton name="btnBuy" text="购买" y={-62} />
				</Group>
				<NoteText name="buyed" text="#7239#" fontSize={26} y={-150} />
			</Panel>
		</ScreenWindow>
	</PayView>
);
