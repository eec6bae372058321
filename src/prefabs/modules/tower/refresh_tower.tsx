/*
 * Stacks a question, a row of rewards, a note and the confirm buttons in a popup for
 * TowerRefreshView.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { BodyText, NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { TowerRefreshView } from "#modules/tower/TowerRefreshView";
import { RewardRow } from "./parts";

export default (
	<TowerRefreshView name="refresh_tower">
		<Popup title="#17502#">
			<BodyText name="question" />
			<RewardRow />
			<NoteText name="left" />
			<ConfirmRow name="buttons" />
		</Popup>
	</TowerRefreshView>
);
