import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { wholeScreen } from "./parts";

export default (
	<Group name="new_guide_mask_item" with={[wholeScreen, <InputBlocker />]} />
);
