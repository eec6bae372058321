/*
 * Lays out the points exchange by placing the shared offer window in its view.
 */
import { BorrowArrowExchangeView } from "#modules/colorful_activity/BorrowArrowExchangeView";
import { OfferWindow } from "./pointsParts";

export default (
	<BorrowArrowExchangeView name="BorrowArrowExchangeView">
		<OfferWindow title="积分兑换" />
	</BorrowArrowExchangeView>
);
