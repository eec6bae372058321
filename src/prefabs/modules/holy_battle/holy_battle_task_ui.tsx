/*
 * Puts the shared claim list in a popup, under the view for this battle's tasks.
 */
import { Popup } from "#look/windows";
import { HolyBattleTaskView } from "#modules/holy_battle/HolyBattleTaskView";
import { ClaimList } from "../common/claims";

export default (
	<HolyBattleTaskView name="holy_battle_task_ui">
		<Popup title="圣地任务" width={880}>
			<ClaimList />
		</Popup>
	</HolyBattleTaskView>
);
