import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import type { Element } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ValueText } from "#look/texts";
import { PrizeRow } from "#modules/new_world/PrizeRow";

const GAP = 6;

/** The list of a pop-up that is as high as its rows. */
export const rows = ({
	row,
	width,
	height,
	most = 5,
}: {
	row: Element;
	width: number;
	height: number;
	most?: number;
}) => (
	<ShortList
		name="list"
		size={[width + 24, 0]}
		gap={GAP}
		step={height + GAP}
		mostRows={most}
		row={row}
	>
		<ScrollBar />
	</ShortList>
);

/** A title, and goods as cells. */
export const prizeRow = (
	<PrizeRow size={[684, 80]} with={[<RowFrame />]}>
		<ValueText name="title" anchor={LEFT} x={-318} room={270} />
		<Layout name="goods" hug="both" gap={12} anchor={RIGHT} x={322} />
	</PrizeRow>
);
