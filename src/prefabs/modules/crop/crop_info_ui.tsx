/*
 * Builds the guild affairs tab through `guildInfo`, without any writing.
 */
import { affairsBoard, guildInfo } from "./parts";

export default guildInfo(
	"crop_info_ui",
	"images/MapBg/land324",
	"erji",
	affairsBoard,
);
