/*
 * Provides the list of achievements or events that popups such as the quarter result place above
 * their button. One row template carries icon, name, description and gain, and the sizes below tie
 * it to the list's stride.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, PartTitle, ValueText } from "#look/texts";
import { ChildAchievementListItem } from "#modules/child/achievements/ChildAchievementListItem";

const WIDTH = 764;
const HEIGHT = 92;
const GAP = 6;
/**
 * Name and description start at 104 from the row's left edge, x = -278, which leaves 18 after the
 * icon's right edge at -296.
 */
const TEXT = { x: 104 - WIDTH / 2, anchor: LEFT } as const;

/**
 * The description may take 520, ending at x = 242, while the gain grows leftwards from 362. That
 * leaves 120 for the gain before the two meet.
 */
const row = (
	<ChildAchievementListItem
		size={[WIDTH, HEIGHT]}
		with={[<Frame frame="row" />]}
	>
		<ItemCell name="icon" size={[72, 72]} quality={4} x={50 - WIDTH / 2} />
		<PartTitle name="name" {...TEXT} y={18} />
		<BodyText name="desc" {...TEXT} y={-18} room={520} />
		<ValueText
			name="gain"
			x={WIDTH / 2 - 20}
			anchor={RIGHT}
			color={colors.gain}
		/>
	</ChildAchievementListItem>
);

/** Achievements or events below each other, for a `Popup` 840 wide. */
export const AchievementList = () => (
	<ShortList
		name="list"
		size={[WIDTH + 24, HEIGHT]}
		step={HEIGHT + GAP}
		gap={GAP}
		row={row}
	>
		<ScrollBar />
	</ShortList>
);
