/*
 * Lays out the generals tab as three columns: list, general's values and soldiers. The list and
 * the values get the same module type, so the two must be changed together.
 */
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { TabBody } from "#look/windows";
import { GeneralGeneralUI } from "#modules/general/GeneralGeneralUI";
import { GeneralList } from "../com/GeneralListPanel";
import { GeneralInfo } from "../general_Info_node";
import { GeneralSoldierInfo } from "./GeneralSoldierInfo";

const { GENERAL_GENERAL } = HEAD_MODULE_TYPE;

export default (
	<GeneralGeneralUI name="GeneralGeneralUI">
		<TabBody>
			<GeneralList moduleType={GENERAL_GENERAL} x={-530} />
			<GeneralInfo moduleType={GENERAL_GENERAL} x={-135} />
			<GeneralSoldierInfo x={395} />
		</TabBody>
	</GeneralGeneralUI>
);
