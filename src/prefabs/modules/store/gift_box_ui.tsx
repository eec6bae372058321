/*
 * Lays out a gift box's content: a description above a row of named goods, which hugs its cells
 * and so stays centred whatever their number.
 */
import { GoodsCells, NamedGoods } from "#look/goods";
import { BodyText } from "#look/texts";
import { GiftBoxView } from "#modules/store/GiftBoxView";

export default (
	<GiftBoxView name="gift_box_ui" size={[620, 200]}>
		<BodyText name="desc" room={600} y={76} />
		<GoodsCells
			name="rewards"
			hug="both"
			gap={24}
			y={-8}
			cell={<NamedGoods side={98} room={118} />}
		/>
	</GiftBoxView>
);
