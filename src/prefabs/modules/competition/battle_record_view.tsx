/*
 * Lays out the popup of battle reports, with two tabs above the list of duels.
 */
import { Tabs } from "#look/tabs";
import { ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { BattleRecordView } from "#modules/competition/BattleRecordView";
import { duelRow, Records } from "../contest/parts";

/**
 * The tabs reach down to 195 and the records up to 188. The page number lies over the right end of
 * the tab bar.
 */
export default (
	<BattleRecordView name="battle_record_view">
		<PopupWindow title="#4888#" size={[1040, 640]}>
			<Tabs
				name="toggleContainer"
				texts={["#4857#", "#4858#"]}
				size={[944, 46]}
				y={218}
			/>
			<Records size={[968, 476]} y={-50} row={duelRow} empty="还没有战报" />
			<ValueText name="page" text="1/1" x={450} y={218} />
		</PopupWindow>
	</BattleRecordView>
);
