/*
 * Fills the rebel event's panel with the same list parts as the payment view.
 */
import { SuppressRebelPanel } from "#modules/colorful_activity/SuppressRebelPanel";
import { listParts } from "../activity/list";
import { PANEL } from "../activity/parts";

export default (
	<SuppressRebelPanel size={PANEL}>{listParts()}</SuppressRebelPanel>
);
