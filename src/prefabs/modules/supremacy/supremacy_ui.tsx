/*
 * Joins the stage list on the left to a single detail panel on the right.
 */
import { BoundList } from "#engine/BoundList";
import { SupremacyView } from "#modules/supremacy/SupremacyView";
import stageItem from "./stage_item";
import taskItem from "./supremacy_task_item";

/**
 * Eight stages of 70 with seven gaps of 6 fill the 602 height exactly. The task item is placed
 * directly, not as a row, so one panel serves whichever stage is shown.
 */
export default (
	<SupremacyView name="supremacy_ui">
		<BoundList name="list" row={stageItem} size={[256, 602]} x={-527} gap={6} />
		{taskItem}
	</SupremacyView>
);
