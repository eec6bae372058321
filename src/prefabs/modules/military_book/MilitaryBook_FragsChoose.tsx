/*
 * Lays out a popup with a list of fragments in two columns, each row showing the item, its name
 * and how many are held.
 */
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { BoundList } from "#engine/BoundList";
import { Group } from "#engine/Group";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { MilitaryBook_FragsChoose } from "#modules/military_book/MilitaryBook_FragsChoose";

const row = (
	<Group size={[336, 84]} with={[<RowFrame />]}>
		<ItemCell name="cell" size={[68, 68]} quality={6} x={-124} />
		<ValueText name="name" anchor={LEFT} x={-78} y={15} room={236} />
		<NoteText name="held" anchor={LEFT} x={-78} y={-16} />
	</Group>
);

/**
 * Two rows of 336 and a gap of 6 take 678 of the 700; four lines take 354 of the 356.
 */
export default (
	<MilitaryBook_FragsChoose name="MilitaryBook_FragsChoose">
		<Popup title="#60009#" width={760}>
			<BoundList name="list" row={row} columns={2} gap={6} size={[700, 356]}>
				<ScrollBar />
			</BoundList>
		</Popup>
	</MilitaryBook_FragsChoose>
);
