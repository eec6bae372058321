/*
 * Places the shared lot window in the donation panel, under its own title.
 */
import { SacrificeDonatePanel } from "#modules/sacrifice/SacrificeDonatePanel";
import { LotWindow } from "../sacrifice/lots";

export default (
	<SacrificeDonatePanel name="SacrificeDonatePanel">
		<LotWindow title="捐献祭品" />
	</SacrificeDonatePanel>
);
