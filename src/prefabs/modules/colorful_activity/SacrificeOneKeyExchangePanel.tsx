/*
 * Shows the same lot window as the donation panel, titled for exchanging instead.
 */
import { SacrificeOneKeyExchangePanel } from "#modules/sacrifice/SacrificeOneKeyExchangePanel";
import { LotWindow } from "../sacrifice/lots";

export default (
	<SacrificeOneKeyExchangePanel name="SacrificeOneKeyExchangePanel">
		<LotWindow title="兑换" />
	</SacrificeOneKeyExchangePanel>
);
