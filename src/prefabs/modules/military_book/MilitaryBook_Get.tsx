/*
 * Shows a newly gained book on the same `BookCard` as the other windows, above a single button to
 * confirm.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Popup } from "#look/windows";
import { MilitaryBook_Get } from "#modules/military_book/MilitaryBook_Get";
import { BookCard } from "./parts";

export default (
	<MilitaryBook_Get name="MilitaryBook_Get">
		<Popup title="获得兵书">
			<BookCard size={[564, 420]} />
			<ConfirmRow name="buttons" single />
		</Popup>
	</MilitaryBook_Get>
);
