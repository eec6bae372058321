/*
 * Shows a region's lands over a painted background, with a medal that leads to the notices. The
 * land is a template passed in _landPfb, and the map_bg group starts empty.
 */
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Plate } from "#look/marks";
import { NewWorldLandItem } from "#modules/new_world/resource/NewWorldLandItem";
import { NewWorldResourceView } from "#modules/new_world/resource/NewWorldResourceView";
import { OwnArrow } from "../../common/lordCity";
import { MenuMedal } from "../../menu/parts";

/**
 * The picture keeps its own size, scaled by 0.86, and is anchored at its foot at y -34, so a
 * taller one grows upwards and leaves the title and occupiers below it uncovered. The button is on
 * the picture, so the labels do not widen the area that can be pressed.
 */
const land = (
	<NewWorldLandItem size={[140, 110]}>
		<Button
			name="bg"
			anchor={[0.5, 0]}
			scale={0.86}
			y={-34}
			with={[<Sprite rawSize />]}
		/>
		<Sprite name="flag" size={[42, 63]} x={-32} y={16} />
		<Plate name="title" text="" y={-42} scale={0.95} />
		<RichText
			name="occupiers"
			fontSize={17}
			outline={3}
			color={colors.onPainting}
			y={-68}
		/>
		<Countdown name="protection" fontSize={17} outline={3} y={-14} />
		<OwnArrow y={80} scale={0.8} />
	</NewWorldLandItem>
);

/**
 * The background is a separate node from the 1000 by 600 group, so fitting it to the screen leaves
 * the group's coordinates alone.
 */
export default (
	<NewWorldResourceView name="new_world_resource_view" _landPfb={land}>
		<Sprite path="images/MapBg/qy227" size={[1800, 1080]} with={[<Cover />]} />
		<Group name="map_bg" size={[1000, 600]} x={40} y={-30} />
		<MenuMedal
			name="notice"
			hue="blue"
			sign="notice"
			text="#6679#"
			face={62}
			with={[<Align left={84} top={416} />, <ClearOfNotch />]}
		/>
	</NewWorldResourceView>
);
