/*
 * Sets the book as it is beside the book after the rise in rank. The names `now` and `next`
 * replace the card's own `card`, so the two can be told apart.
 */
import { PayButton } from "#core/common/PayButton";
import { Arrow } from "#look/marks";
import { PopupWindow } from "#look/windows";
import { MilitaryBook_RankUp } from "#modules/military_book/MilitaryBook_RankUp";
import { BookCard } from "./parts";

export default (
	<MilitaryBook_RankUp name="MilitaryBook_RankUp">
		<PopupWindow title="#60007#" size={[1040, 610]}>
			<BookCard name="now" title="#80116#" size={[446, 410]} x={-259} y={16} />
			<Arrow scale={1.8} y={80} />
			<BookCard name="next" title="#80117#" size={[446, 410]} x={259} y={16} />
			<PayButton name="btnConfirm" text="#2606#" priceAt="left" y={-242} />
		</PopupWindow>
	</MilitaryBook_RankUp>
);
