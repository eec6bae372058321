import { GiltButton } from "#look/buttons";
import { Popup } from "#look/windows";
import { MilitaryBook_Get } from "#modules/military_book/MilitaryBook_Get";
import { BookCard } from "./parts";

export default (
	<MilitaryBook_Get name="MilitaryBook_Get">
		<Popup title="获得兵书">
			<BookCard size={[564, 420]} />
			<GiltButton name="btnOk" text="#8#" />
		</Popup>
	</MilitaryBook_Get>
);
