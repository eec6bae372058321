import { GiltButton } from "#look/buttons";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { ChildCityQuarterResultUI } from "#modules/child/city/ChildCityQuarterResultUI";
import { AchievementList } from "./achievementList";

export default (
	<ChildCityQuarterResultUI name="ChildCityQuarterResultUI">
		<Popup title="季度纪事" width={840}>
			<AchievementList />
			<EmptyState name="quiet" size={[764, 140]} text="四境安宁，一季无事" />
			<GiltButton name="btnGoOn" text="继续治理" />
		</Popup>
	</ChildCityQuarterResultUI>
);
