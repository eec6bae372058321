/*
 * Puts a centred row of goods into the shared message box, below its main text.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { MessageBoxWithItemsView } from "#core/common/MessageBoxWithItemsView";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { messageBox } from "./message_box_ui";

/**
 * The cost hangs outside the cell, centred 16 below its lower edge.
 */
const item = (
	<GoodsItem size={[76, 76]}>
		<RichText name="cost" fontSize={20} y={-54} />
	</GoodsItem>
);

/**
 * The lower padding of 34 keeps room for those costs, which the height of the cells leaves out.
 */
export default (
	<MessageBoxWithItemsView name="message_box_with_items_ui" _itemPrefab={item}>
		{messageBox(
			<Layout
				name="items"
				align="center"
				hug="height"
				padding={[0, 4, 0, 34]}
				size={[540, 0]}
			/>,
		)}
	</MessageBoxWithItemsView>
);
