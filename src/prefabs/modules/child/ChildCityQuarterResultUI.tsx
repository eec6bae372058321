/*
 * Offers two windows for the end of a quarter under one view: a popup listing what happened, and
 * an `EmptyPopup` for a quarter without events.
 */
import { GiltButton } from "#look/buttons";
import { EmptyPopup } from "#look/empty";
import { Popup } from "#look/windows";
import { ChildCityQuarterResultUI } from "#modules/child/city/ChildCityQuarterResultUI";
import { AchievementList } from "./achievementList";

export default (
	<ChildCityQuarterResultUI name="ChildCityQuarterResultUI">
		<Popup title="季度纪事" width={840}>
			<AchievementList />
			<GiltButton name="btnGoOn" text="继续治理" />
		</Popup>
		<EmptyPopup text="四境安宁，一季无事" lead="继续治理" />
	</ChildCityQuarterResultUI>
);
