import { Group } from "#engine/Group";
import { listParts } from "../activity/list";
import { PANEL } from "../activity/parts";

// The window adds the panel component of the activity.
export default <Group size={PANEL}>{listParts()}</Group>;
