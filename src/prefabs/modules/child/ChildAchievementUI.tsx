/*
 * Shows the achievements in a popup through the shared `AchievementList`, and adds an empty popup
 * that tells how to gain some.
 */
import { EmptyPopup } from "#look/empty";
import { Popup } from "#look/windows";
import { ChildAchievementUI } from "#modules/child/achievements/ChildAchievementUI";
import { AchievementList } from "./achievementList";

export default (
	<ChildAchievementUI name="ChildAchievementUI">
		<Popup title="子嗣成就" width={840}>
			<AchievementList />
		</Popup>
		<EmptyPopup text="治理城池期满，或历练时寻宝，均可获得成就" lead="去历练" />
	</ChildAchievementUI>
);
