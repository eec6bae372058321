/*
 * Shows the event's ranking in a popup, from the shared `ranking` parts with a points heading.
 */
import { Popup } from "#look/windows";
import { BorrowArrowRankView } from "#modules/colorful_activity/BorrowArrowRankView";
import { ranking } from "./pointsParts";

export default (
	<BorrowArrowRankView name="BorrowArrowRankView">
		<Popup title="借箭排行" width={860} gap={8}>
			{ranking("积分", 386)}
		</Popup>
	</BorrowArrowRankView>
);
