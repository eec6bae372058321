import { Group } from "#engine/Group";

/** Loaded in advance with the others; no step shows it. */
export default <Group name="new_guide_weak_item" />;
