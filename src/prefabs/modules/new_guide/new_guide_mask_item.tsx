/*
 * An unseen sheet that fills its parent and stops taps.
 */
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { fill } from "#look/places";

export default (
	<Group name="new_guide_mask_item" with={[fill, <InputBlocker />]} />
);
