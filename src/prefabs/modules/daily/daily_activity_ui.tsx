/*
 * Shows the daily activities side by side on a full screen, from one entry template.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { Layout } from "#engine/Layout";
import { ScreenWindow } from "#look/windows";
import { DailyActivityView } from "#modules/daily/DailyActivityView";
import entry from "./daily_item_ui";

/**
 * Seven entries of 180 with gaps of 8 fill the 1308 exactly.
 */
export default (
	<DailyActivityView name="daily_activity_ui" entry={entry}>
		<ScreenWindow title="日常" goods={MONEY}>
			<Layout name="entries" size={[1308, 640]} gap={8} />
		</ScreenWindow>
	</DailyActivityView>
);
