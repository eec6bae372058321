/*
 * Lists the foes of a battle in a popup, with the flags that they may drop.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { ScrollBar } from "#look/lists";
import { ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	DropNpcFlagItem,
	PreDropFlagView,
} from "#modules/crossbattle/PreDropFlagView";
import { Flag } from "./drop_flag_item";

/** Flags that one foe can drop. */
const MOST_FLAGS = 2;

/**
 * Both flags are built into the row, however many a foe really drops, so the unused ones have to
 * be hidden when it is filled.
 */
const foeRow = (
	<DropNpcFlagItem size={[326, 142]} with={[<RowFrame />]}>
		<PortraitCell name="head" size={[84, 84]} x={-108} y={20} quality={1} />
		<ValueText name="npc_name" x={-108} y={-42} room={120} />
		{Array.from({ length: MOST_FLAGS }, (_, i) => (
			<Flag x={70 - 150 * i} />
		))}
	</DropNpcFlagItem>
);

/**
 * Two rows of 326 and the gap of 8 take 660 of the 684, which leaves 24 for the scroll bar.
 */
export default (
	<PreDropFlagView name="pre_drop_flag_view">
		<Popup title="战旗掉落" width={760}>
			<ShortList
				name="foes"
				size={[684, 0]}
				columns={2}
				gap={8}
				step={149}
				mostRows={3}
				row={foeRow}
			>
				<ScrollBar />
			</ShortList>
			<ConfirmRow name="buttons" single />
		</Popup>
	</PreDropFlagView>
);
