/*
 * Builds a shop tab where goods are paid for with points: a portrait and the points total at the
 * side, a grid of offers beside it. The isLocal flag goes on to the ExchangeView and also picks
 * the portrait and the heading, so both kinds of shop share one layout.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { NoteText, PartTitle, ValueText, WindowTitle } from "#look/texts";
import { Panel, TabBody } from "#look/windows";
import { ExchangeItem, ExchangeView } from "#modules/competition/ExchangeView";
import { Records } from "../contest/parts";

/**
 * Row template for the grid, with name, rest and price left empty. Three offers take 930 of the
 * 958 wide list, so a wider card would need fewer columns.
 */
const offer = (
	<ExchangeItem size={[310, 280]} with={[<RowFrame />]}>
		<GoodsItem name="goods" size={[98, 98]} y={76} />
		<ValueText name="name" room={280} y={4} />
		<NoteText name="rest" y={-26} />
		<RichText name="price" fontSize={20} color={colors.body} y={-56} />
		<GiltButton name="buy" text="兑换" size={[140, 48]} y={-102} />
	</ExchangeItem>
);

/** A tab that sells goods for a contest's points. */
export const PointExchange = ({ isLocal }: { isLocal: boolean }) => (
	<ExchangeView name="exchange_ui" isLocal={isLocal}>
		<TabBody>
			<Panel name="side" size={[320, 602]} x={-495}>
				<GeneralPortrait
					head={isLocal ? "images/General/lusu" : "images/General/xunyu"}
					size={[284, 380]}
					y={92}
				/>
				<PartTitle text={isLocal ? "本服积分" : "跨服积分"} y={-138} />
				<WindowTitle name="points" fontSize={48} y={-192} />
				<NoteText text="参赛获胜或助威成功可得" y={-254} />
			</Panel>
			<Panel name="goods" size={[980, 602]} x={165}>
				<Records
					size={[958, 570]}
					x={7}
					columns={3}
					row={offer}
					empty="暂无可兑换的物品"
				/>
			</Panel>
		</TabBody>
	</ExchangeView>
);
