/*
 * Holds the building blocks the seal screens share: a seal cell with its name, and the contents of
 * a list row. Both derive their positions from the size they are given.
 */
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import type { NodeProps } from "#engine/jsx-runtime";
import { Facts } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";

/** A seal with its name below it. */
export const SealCell = ({
	side,
	children,
	...props
}: NodeProps & { side: number }) => (
	<ItemCell name="cell" size={[side, side]} {...props}>
		<ValueText
			name="name"
			fontSize={side > 120 ? 28 : 22}
			room={side + 30}
			outline={3}
			y={-side / 2 - 24}
		/>
		{children}
	</ItemCell>
);

/**
 * Row items that hold sealRowParts should take this as their own height, since the background and
 * the selection frame are drawn with it. For a row 384 wide, the cell lands at x 54 - 192 = -138,
 * which leaves 12 between it and the left edge.
 */
export const SEAL_ROW_HEIGHT = 104;

/** What both lists of seals have in a row of this width. */
export const sealRowParts = (width: number) => [
	<Frame frame="row" size={[width, SEAL_ROW_HEIGHT]} />,
	<Frame
		name="selected"
		frame="row_selected"
		size={[width, SEAL_ROW_HEIGHT]}
	/>,
	<ItemCell name="cell" size={[84, 84]} x={54 - width / 2}>
		<ValueText name="name" anchor={LEFT} x={58} y={29} />
	</ItemCell>,
	<Facts
		rows={2}
		columns={2}
		cell={[126, 22]}
		bare
		x={236 - width / 2}
		y={-16}
	/>,
	<NoteText name="state" anchor={RIGHT} x={width / 2 - 16} y={29} />,
];
