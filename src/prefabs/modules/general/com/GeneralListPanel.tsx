import { Frame } from "#core/look/Frame";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle } from "#look/texts";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import { GeneralListUI } from "#modules/general/list/GeneralListUI";
import { headRow, headTile, ROW } from "./heads";

const WIDTH = 250;
const HEADING = 46;
/** Room for a confirm button below the list. */
const FOOT = 76;
const GAP = 8;
const PADDING = 1;

/** As high as the rows that fit whole. */
const rowsHeight = (room: number) => {
	const step = ROW[1] + GAP;
	const rows = Math.floor((room - 2 * PADDING + GAP) / step);
	return rows * step - GAP + 2 * PADDING;
};

type ListProps<List> = Omit<NodeProps, "size"> &
	Fields<List> & { height?: number };

const column = (height: number, foot = 0) => {
	const listHeight = rowsHeight(height - HEADING - 8 - foot);
	return [
		<PartTitle
			name="title"
			text="#161#"
			x={-105}
			y={height / 2 - 25}
			anchor={LEFT}
		/>,
		<NoteText
			name="lbCount"
			x={109}
			y={height / 2 - 25}
			anchor={RIGHT}
			fontSize={20}
		/>,
		<RecyclingList
			name="svList"
			size={[WIDTH - 2, listHeight]}
			y={(height - listHeight) / 2 - HEADING}
			gap={GAP}
			padding={PADDING}
			row={headRow}
		>
			<ScrollBar />
		</RecyclingList>,
	];
};

/** The list at the left of a tab of the general window, 250 wide. */
export const GeneralList = ({
	height = 602,
	...props
}: ListProps<GeneralListPanel>) => (
	<GeneralListPanel
		name="nodeGeneralList"
		size={[WIDTH, height]}
		{...props}
		with={[<Frame frame="panel" />]}
	>
		{column(height)}
	</GeneralListPanel>
);

/** The same with a selection of its own; a child, such as "btnSure", gets room below the list. */
export const GeneralChoiceList = ({
	height = 602,
	children,
	...props
}: ListProps<GeneralListUI>) => (
	<GeneralListUI
		name="general_list_ui"
		size={[WIDTH, height]}
		{...props}
		with={[<Frame frame="panel" />]}
	>
		{column(height, children ? FOOT : 0)}
		{children}
	</GeneralListUI>
);

/** All generals side by side, 116 high and without a ground. */
export const GeneralStrip = ({
	size = [900, 116],
	...props
}: NodeProps & Fields<GeneralListUI>) => (
	<GeneralListUI name="general_list_ui" size={size} {...props}>
		<RecyclingList
			name="svList"
			size={size}
			horizontal
			vertical={false}
			gap={4}
			row={headTile}
		/>
	</GeneralListUI>
);
