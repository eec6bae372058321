/*
 * Builds the node of one building in the city: its picture and silhouette on the root, and over
 * them a pressed picture, a name plate, a level plate and an upgrade arrow.
 */
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Silhouette } from "#engine/Silhouette";
import { Sprite } from "#engine/Sprite";
import { SceneText } from "#look/texts";
import { BuildItem } from "#modules/main_city/BuildItem";

/** The signs belong to the building also where its picture doesn't reach. */
const touchable = [<InputBlocker />];

/**
 * Two children are called `ground`, so a lookup has to go through `name_bg` or `level`. The level
 * plate has no input blocker, unlike the name plate and the arrow.
 */
export default (
	<BuildItem name="build_item_1" with={[<Sprite />, <Silhouette />]}>
		<Sprite name="pressed" active={false} />
		<Group name="name_bg" size={[0, 28]}>
			<Frame name="ground" frame="plate" with={touchable} />
			<SceneText name="name" fontSize={18} outline={0} room={110} />
		</Group>
		<Group name="level">
			<Frame name="ground" frame="plate_level" size={[34, 24]} />
			<SceneText name="text" fontSize={18} outline={0} />
		</Group>
		<Group name="arrow">
			<Frame
				name="level_up"
				frame="plate_arrow"
				active={false}
				with={touchable}
			/>
		</Group>
	</BuildItem>
);
