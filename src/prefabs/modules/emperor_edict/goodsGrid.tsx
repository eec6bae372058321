import { GoodsItem } from "#core/common/GoodsItem";
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import type { NodeProps } from "#engine/jsx-runtime";
import { ScrollBar } from "#look/lists";
import { SceneText } from "#look/texts";

const CELL = 76;
const GAP = [28, 38] as const;
const RIM = 22;

const goods = (
	<GoodsItem size={[CELL, CELL]}>
		<SceneText name="name" fontSize={17} room={102} y={-52} />
	</GoodsItem>
);

/** Goods with their names in a sunk field; more than fit scroll. */
export const GoodsGrid = ({ columns, rows, ...props }: NodeProps & { columns: number; rows: number }) => (
	<DataScrollList
		{...props}
		row={goods}
		columns={columns}
		size={[columns * (CELL + GAP[0]) - GAP[0] + 2 * RIM, rows * (CELL + GAP[1]) + 10]}
		gap={GAP}
		padding={[RIM, 12, RIM, 34]}
		with={[<Frame frame="well" />]}
	>
		<ScrollBar />
	</DataScrollList>
);
