/*
 * Lays out the shop tab: a grid of goods on the left, and on the right the details of the picked
 * one with refresh and buy buttons. The empty text and the button group start inactive, so they
 * stay hidden until they are switched on.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { PayButton } from "#core/common/PayButton";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, Well } from "#look/windows";
import { ShopItemLogic } from "#modules/store/shop/ShopItemLogic";
import { ShopView } from "#modules/store/shop/ShopView";
import { BUTTONS_Y, TAB_SIZE } from "../intensify/parts";
import { Detail } from "./parts";

const BUTTON = [170, 58] as const;

/**
 * The discount plate comes last, so it lies over the card's upper left, where it overlaps the
 * icon.
 */
const goods = (
	<ShopItemLogic size={[208, 258]} with={[<RowFrame />]}>
		<ValueText name="name" room={190} y={-38} />
		<ItemCell name="icon" size={[120, 120]} sealText="售罄" y={48} />
		<Well name="tag" size={[176, 46]} y={-90}>
			<GoodsLine name="price" explains={false} />
		</Well>
		<Frame name="discount" frame="plate_level" size={[76, 32]} x={-60} y={106}>
			<Sprite name="picture" />
		</Frame>
	</ShopItemLogic>
);

/**
 * Four cards of 208, three gaps of 10 and padding of 4 on both sides make 870 of the 890, leaving
 * 20 spare. Two rows make 2 * 258 + 10 + 8 = 534 of 538, so a third has to scroll.
 */
export default (
	<ShopView name="ShopUI" size={TAB_SIZE}>
		<Panel name="left" size={[904, 602]} x={-203}>
			<PartTitle text="#1034#" anchor={LEFT} x={-430} y={274} />
			<Countdown name="refresh_text" anchor={RIGHT} x={430} y={274} />
			<PickList
				name="container"
				row={goods}
				columns={4}
				gap={10}
				padding={4}
				size={[890, 538]}
				y={-20}
			>
				<ScrollBar />
			</PickList>
			<EmptyState name="empty" text="商人正在备货" active={false} />
		</Panel>
		<Panel name="right" size={[396, 602]} x={457}>
			<Detail name="RightGoodsInfo" />
			<Group name="buttons" y={BUTTONS_Y} active={false}>
				<PayButton
					name="refresh"
					text="#1038#"
					kind="patina"
					size={BUTTON}
					x={-95}
				/>
				<PayButton name="buy" text="#1036#" size={BUTTON} x={95} />
			</Group>
		</Panel>
	</ShopView>
);
