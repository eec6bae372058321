import { guildBoard, guildInfo } from "./parts";

export default guildInfo(
	"crop_world_ui",
	"images/MapBg/land221",
	"ducheng",
	guildBoard,
);
