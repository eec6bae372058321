/*
 * Shows newly gained achievements in a popup, using the shared `AchievementList`, with a flash
 * that plays as soon as it loads.
 */
import { Flash } from "#core/look/Flash";
import { Popup } from "#look/windows";
import { ChildAchieveGetUI } from "#modules/child/achievements/ChildAchievementUI";
import { AchievementList } from "./achievementList";

export default (
	<ChildAchieveGetUI name="ChildAchieveGetUI">
		<Popup title="获得成就" width={840}>
			<AchievementList />
		</Popup>
		<Flash playOnLoad scale={2.4} />
	</ChildAchieveGetUI>
);
