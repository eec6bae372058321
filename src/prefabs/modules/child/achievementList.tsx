import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { ScrollBar } from "#look/lists";
import { BodyText, PartTitle } from "#look/texts";
import { ChildAchievementListItem } from "#modules/child/achievements/ChildAchievementUI";

const WIDTH = 684;
const HEIGHT = 92;
const GAP = 6;

const row = (
	<ChildAchievementListItem
		size={[WIDTH, HEIGHT]}
		with={[<Frame frame="row" />]}
	>
		<ItemCell name="icon" size={[72, 72]} quality={7} x={50 - WIDTH / 2} />
		<PartTitle name="name" x={104 - WIDTH / 2} y={18} anchor={[0, 0.5]} />
		<BodyText
			name="desc"
			x={104 - WIDTH / 2}
			y={-18}
			anchor={[0, 0.5]}
			room={560}
		/>
	</ChildAchievementListItem>
);

/** Achievements below each other, for a `Popup` 760 wide. */
export const AchievementList = () => (
	<ShortList
		name="list"
		size={[WIDTH, HEIGHT]}
		step={HEIGHT + GAP}
		gap={GAP}
		row={row}
	>
		<ScrollBar />
	</ShortList>
);
