/*
 * Lets the player pick a general from a list at the left while his card shows at the right.
 */
import { GiltButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { SelectGeneralView } from "#modules/crossbattle/SelectGeneralView";
import { GeneralChoiceList } from "../general/com/GeneralListPanel";
import { GeneralCard } from "./general_card";

/**
 * The card spreads its props last, so x and y move it without touching its size.
 */
export default (
	<SelectGeneralView name="select_general_view">
		<PopupWindow title="选择武将" size={[1040, 610]}>
			<GeneralChoiceList height={492} x={-357} y={-28}>
				<GiltButton name="btnSure" text="出战" size={[200, 56]} y={-206} />
			</GeneralChoiceList>
			<GeneralCard x={140} y={-18} />
		</PopupWindow>
	</SelectGeneralView>
);
