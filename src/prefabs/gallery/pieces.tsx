/*
 * Puts the composed pieces on one page in two columns: popup, pay buttons, goods lines and name
 * labels on the left, heads, stars, flags and a ranking on the right. Only the layout and the
 * fixed texts are settled here. Several pieces, such as `goods`, `countdown`, `heads` and `ranks`,
 * get a name but no content, so look into `PiecesPage` before renaming or removing one. The
 * default export is a finished element, not a component.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { NameLabel } from "#core/common/NameLabel";
import { PayButton } from "#core/common/PayButton";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { Stars } from "#core/look/Stars";
import { DoubleTap } from "#engine/DoubleTap";
import { Draggable } from "#engine/Draggable";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { LEFT } from "#look/places";
import { RankHeading, RankRow } from "#look/ranks";
import { BodyText, NoteText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { PiecesPage } from "#modules/gallery/PiecesPage";

/** Places count from the upper left corner of the page. */
const at = (x: number, y: number) => ({ x: x - 667, y: 375 - y });
/**
 * For things whose left edge is known but whose width is not, such as a layout that hugs its
 * content: they grow to the right from `x`. `from(20, 550)` gives x -647 and y -175.
 */
const from = (x: number, y: number) => ({ ...at(x, y), anchor: LEFT }) as const;

const Caption = ({ text, x, y }: { text: string; x: number; y: number }) => (
	<NoteText text={text} fontSize={15} {...from(x, y)} />
);

/**
 * The popup, 620 wide around `FIRST + 310`, reaches from 20 to 640, which leaves 40 before the
 * second column. The three names further down go with the words of their caption in turn: 5
 * characters fit, 7 are shrunk, 12 are cut.
 */
const FIRST = 20;
/**
 * With the ranking's width of 634 this column ends at 1314, the same 20 from the edge as on the
 * left. Seven heads of 76 with gaps of 16 take 628 and just fit.
 */
const SECOND = 680;
/**
 * Shared by the heading and the rows, so that their columns stay in line. Both are placed around
 * `SECOND + 317`, half of this width, which has to change with it.
 */
const ranking = { width: 634, columns: [90, 130] };

/** The pieces that windows are put together from, at work. */
export default (
	<PiecesPage size={[1334, 750]}>
		<Frame frame="window_ground" size={[1334, 750]} />

		<Caption text="随内容伸缩的弹窗 · 确定与取消" x={FIRST} y={20} />
		<Popup title="整备兵马" width={620} {...at(FIRST + 310, 190)}>
			<BodyText text="消耗以下物资，立即补满兵力？" />
			<Well size={[544, 56]}>
				<GoodsLine name="price" />
			</Well>
			<ConfirmRow />
		</Popup>

		<Caption text="付费按钮：足够 · 不足 · 价格在旁" x={FIRST} y={370} />
		<PayButton
			name="enough"
			text="升级"
			size={[160, 56]}
			{...at(FIRST + 84, 456)}
		/>
		<PayButton
			name="short"
			text="突破"
			size={[160, 56]}
			{...at(FIRST + 264, 456)}
		/>
		<PayButton
			name="beside"
			text="刷新"
			kind="patina"
			priceAt="left"
			size={[100, 40]}
			{...at(FIRST + 570, 456)}
		/>

		<Caption text="物品行：数量 · 带名称" x={FIRST} y={516} />
		<GoodsLine name="goods" {...from(FIRST, 550)} />
		<GoodsLine name="named" named {...from(FIRST, 590)} />

		<Caption text="名字：原样 · 缩小 · 截断" x={FIRST} y={646} />
		<Layout gap={10} hug="both" {...from(FIRST, 690)}>
			{["常山赵子龙", "江东小霸王伯符", "天下英雄唯使君与操耳是也"].map(
				(text) => (
					<Well size={[152, 44]}>
						<NameLabel text={text} room={136} />
					</Well>
				),
			)}
		</Layout>
		<Caption text="倒计时" x={FIRST + 500} y={646} />
		<Countdown name="countdown" {...from(FIRST + 500, 690)} />

		<Caption text="武将头像：可拖动互换，双击选中" x={SECOND} y={20} />
		<Layout name="heads" gap={16} hug="both" {...from(SECOND + 4, 84)}>
			{Array.from({ length: 7 }, () => (
				<GeneralHead size={[76, 76]} with={[<DoubleTap />, <Draggable />]}>
					<NameLabel name="name" room={88} fontSize={20} y={-56} />
				</GeneralHead>
			))}
		</Layout>

		<Caption text="星级" x={SECOND} y={186} />
		<Stars lit={3} {...from(SECOND, 226)} />
		<Stars lit={7} most={9} starSize={20} {...from(SECOND + 150, 226)} />
		<Caption text="主公头像 · 国旗" x={SECOND + 400} y={186} />
		<Layout name="lord" gap={12} hug="both" {...from(SECOND + 400, 232)}>
			<Avatar name="avatar" size={[60, 60]} />
			{[1, 2, 3, 0].map((country) => (
				<CountryFlag country={country} />
			))}
		</Layout>

		<Group {...at(SECOND + 317, 318)}>
			<RankHeading titles={["名次", "主公", "等级", "战力"]} {...ranking} />
		</Group>
		<Caption text="排行" x={SECOND} y={286} />
		<Layout
			name="ranks"
			direction="column"
			gap={6}
			hug="both"
			{...at(SECOND + 317, 530)}
		>
			{Array.from({ length: 5 }, () => (
				<RankRow {...ranking} />
			))}
		</Layout>
	</PiecesPage>
);
