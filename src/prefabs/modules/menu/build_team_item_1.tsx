/*
 * Builds one row of the building queue: number, description, and a button or a lock at the right.
 * The whole row is a button, with a smaller one inside it.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { BuildTeamItem } from "#modules/main_city/BuildTeamItem";

/**
 * The description ends at 44, just before the button at 52. The lock lies within the button's
 * area, so the two shouldn't show together.
 */
export default (
	<BuildTeamItem
		name="build_team_item_1"
		size={[272, 46]}
		with={[<Frame frame="row" />, <Button />]}
	>
		<Frame frame="plate_level" size={[28, 24]} x={-112} />
		<NoteText name="number" x={-112} color={colors.onPainting} />
		<ValueText
			name="desc"
			size={[130, 30]}
			anchor={LEFT}
			x={-86}
			fontSize={20}
			overflow="shrink"
		/>
		<PatinaButton name="speed_btn" size={[76, 34]} x={90} />
		<Sprite
			name="lock"
			path="images/MenuIcon/locked"
			size={[22, 22]}
			x={106}
			opacity={120}
		/>
	</BuildTeamItem>
);
