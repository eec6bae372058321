/*
 * Shows the card of one general in a popup, with a button to send him out of the team.
 */
import { CinnabarButton } from "#look/buttons";
import { Popup } from "#look/windows";
import { GeneralDetailView } from "#modules/crossbattle/GeneralDetailView";
import { GeneralCard } from "./general_card";

export default (
	<GeneralDetailView name="general_detail_view">
		<Popup title="参战武将" width={760}>
			<GeneralCard />
			<CinnabarButton name="kick" text="请出队伍" />
		</Popup>
	</GeneralDetailView>
);
