/*
 * Joins the shared activity screen, its entry template and the resource bar under one view.
 */
import { CommonActivityView } from "#modules/common_activity/CommonActivityView";
import { ActivityScreen, entry, resourceBar } from "../activity/parts";

export default (
	<CommonActivityView name="common_activity_ui" entry={entry}>
		<ActivityScreen title="精彩活动" />
		{resourceBar}
	</CommonActivityView>
);
