import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { Layout } from "#engine/Layout";
import { BodyText, ListText } from "#look/texts";
import { GiftBoxView } from "#modules/store/GiftBoxView";

const reward = (
	<GoodsItem size={[98, 98]}>
		<ListText name="name" room={118} y={-66} />
	</GoodsItem>
);

export default (
	<GiftBoxView name="gift_box_ui" size={[620, 200]}>
		<BodyText name="desc" room={600} y={76} />
		<Layout
			name="rewards"
			hug="both"
			gap={24}
			y={-8}
			with={[<GoodsRow cell={reward} />]}
		/>
	</GiftBoxView>
);
