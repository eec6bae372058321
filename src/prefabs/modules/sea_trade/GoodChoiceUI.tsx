/*
 * Builds the pop-up for choosing goods: a list of three columns, a count below it and a confirm
 * button. Each row shows what five pieces cost and what they yield.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	GoodChoiceItem,
	GoodChoiceView,
} from "#modules/sea_trade/GoodChoiceView";

/**
 * Shared by both goods lines so that they start at the same x; each adds only the y of its label.
 */
const LINE = { fontSize: 18, explains: false, x: 38, anchor: LEFT } as const;

const row = (
	<GoodChoiceItem size={[317, 94]} with={[<RowFrame />]}>
		<ItemCell name="cell" size={[76, 76]} quality={3} x={-106} />
		<ValueText name="name" x={-58} y={26} anchor={LEFT} />
		<NoteText text="每5件消耗" x={-58} y={-2} anchor={LEFT} />
		<NoteText text="每5件可得" x={-58} y={-28} anchor={LEFT} />
		<GoodsLine name="cost" {...LINE} y={-2} />
		<GoodsLine name="reward" {...LINE} y={-28} />
	</GoodChoiceItem>
);

/**
 * The step of 100 is the row height of 94 plus the gap of 6, so change them together. Three rows
 * of 317 with two gaps take 963 of the 964.
 */
export default (
	<GoodChoiceView name="GoodChoiceUI">
		<Popup title="选择货物" width={1040} gap={10}>
			<ShortList
				name="list"
				size={[964, 0]}
				columns={3}
				step={100}
				mostRows={4}
				gap={6}
				row={row}
			>
				<ScrollBar />
			</ShortList>
			<RichText name="count" fontSize={22} />
			<GiltButton name="btnSure" text="#8#" />
		</Popup>
	</GoodChoiceView>
);
