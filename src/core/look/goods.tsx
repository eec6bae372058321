import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import type { Element, Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { SceneText } from "./texts";

/** From this size on, a cell's name is written larger. */
const LARGE = 98;

/** A cell of goods with their name below; `room` is the name's. */
export const NamedGoods = ({
	side = 84,
	room = side + 36,
	...props
}: Omit<NodeProps, "size"> & { side?: number; room?: number }) => {
	const [fontSize, gap] = side < LARGE ? [17, 14] : [20, 18];
	return (
		<GoodsItem size={[side, side]} {...props}>
			<SceneText
				name="name"
				fontSize={fontSize}
				room={room}
				y={-side / 2 - gap}
			/>
		</GoodsItem>
	);
};

/** A place for a few goods beside each other, which its `GoodsRow` shows. */
export const GoodsCells = ({
	side = 68,
	cell = <GoodsItem size={[side, side]} />,
	...props
}: NodeProps & Fields<Layout> & { side?: number; cell?: Element }) => (
	<Layout gap={8} {...props} with={[<GoodsRow cell={cell} />]} />
);

/** The same with the names of the goods below them, in the middle. */
export const NamedGoodsRow = (props: NodeProps & Fields<Layout>) => (
	<GoodsCells
		cell={<NamedGoods />}
		align="center"
		valign="top"
		gap={40}
		{...props}
	/>
);
