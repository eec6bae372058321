/*
 * Reuses the offer window of the arrow event for the sacrifice exchange.
 */
import { SacrificeExchangeUI } from "#modules/sacrifice/SacrificeExchangeUI";
import { OfferWindow } from "./pointsParts";

export default (
	<SacrificeExchangeUI name="SacrificeExchangeUI">
		<OfferWindow title="祭天兑换" />
	</SacrificeExchangeUI>
);
