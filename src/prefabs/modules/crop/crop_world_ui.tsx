import { WindowTitle } from "#look/texts";
import { guildBoard, guildInfo } from "./parts";

/** Up to two lines above the guild's seat. */
const motto = (
	<WindowTitle
		name="motto"
		fontSize={48}
		lineHeight={64}
		outline={4}
		align="center"
		size={[780, 130]}
		overflow="clip"
		y={214}
	/>
);

export default guildInfo(
	"crop_world_ui",
	"images/MapBg/land221",
	"ducheng",
	guildBoard,
	motto,
);
