/*
 * Shows the soul columns after an injection, with an extra line and a single button; the popup is
 * widened to 976 to hold their 900.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { TowerSoulResultPopView } from "#modules/tower/soul/TowerSoulResultPopView";
import { SoulColumns } from "../parts";

export default (
	<TowerSoulResultPopView name="TowerSoulResultPopUI">
		<Popup title="注入成功" width={976}>
			<SoulColumns />
			<BodyText name="extra" />
			<ConfirmRow name="buttons" single />
		</Popup>
	</TowerSoulResultPopView>
);
