/*
 * Fills the view for successive payments with the shared activity list.
 */
import { SuccessionPayView } from "#modules/colorful_activity/SuccessionPayView";
import { listParts } from "../activity/list";
import { PANEL } from "../activity/parts";

export default (
	<SuccessionPayView size={PANEL}>{listParts()}</SuccessionPayView>
);
