import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { RichText } from "#engine/RichText";
import { PatinaButton } from "#look/buttons";
import { ListText } from "#look/texts";

/** The nodes of a `StockCell`, for a cell of this size. */
export const stockParts = (side: number, fontSize = 20) => [
	<ItemCell name="cell" size={[side, side]} y={26} />,
	<ListText
		name="name"
		y={10 - side / 2}
		fontSize={fontSize}
		room={side * 1.5}
	/>,
	<RichText
		name="stock"
		y={-15 - side / 2}
		fontSize={fontSize - 1}
		color={colors.body}
	/>,
];

/** The two buttons that `bindDemos` serves. */
export const demoButtons = (size: readonly [number, number]) => [
	<PatinaButton name="btnDemo0" text="初级演示" size={size} />,
	<PatinaButton name="btnDemo100" text="百级演示" size={size} />,
];
