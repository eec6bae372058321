/*
 * Turns a column count into the width of a ShortList, so callers never set a size; one passed in
 * props is overridden, because size comes after the spread.
 */
import { Frame } from "#core/look/Frame";
import { ShortList } from "#core/look/ShortList";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { NamedGoods } from "#look/goods";
import { ScrollBar } from "#look/lists";

const CELL = 76;
/**
 * Horizontal gap first, then vertical. Five columns are 5 * 98 - 22 + 48 = 516 wide, the last
 * column needing no gap after it.
 */
const GAP = [22, 42] as const;
const RIM = 24;

/** Goods with their names in a sunk field; more than so many rows scroll. */
export const GoodsGrid = ({
	columns,
	rows,
	...props
}: NodeProps &
	Pick<Fields<ShortList>, "align" | "leastRows"> & {
		columns: number;
		rows: number;
	}) => (
	<ShortList
		{...props}
		row={<NamedGoods side={CELL} room={120} />}
		columns={columns}
		step={CELL + GAP[1]}
		mostRows={rows}
		size={[columns * (CELL + GAP[0]) - GAP[0] + 2 * RIM, 0]}
		gap={GAP}
		padding={[RIM, 12, RIM, GAP[1] - 12]}
		with={[<Frame frame="well" />]}
	>
		<ScrollBar />
	</ShortList>
);
