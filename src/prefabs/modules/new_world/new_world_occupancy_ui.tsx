/*
 * Ranks the legions in a city by score and share, with a separate pop-up for a city that has none.
 */
import { EmptyPopup } from "#look/empty";
import { RankHeading, RankRow } from "#look/ranks";
import { Popup } from "#look/windows";
import { NewWorldOccupancyUI } from "#modules/new_world/NewWorldOccupancyUI";
import { rows } from "./parts";

/**
 * One width serves heading, rows and list; the list adds 24, making 684 inside the 760 pop-up.
 */
const table = { width: 660, columns: [130, 110] };

export default (
	<NewWorldOccupancyUI name="new_world_occupancy_ui">
		<Popup title="城中军团" width={760} gap={6}>
			<RankHeading {...table} titles={["名次", "军团", "积分", "占比"]} />
			{rows({
				row: <RankRow {...table} />,
				width: table.width,
				height: 72,
			})}
		</Popup>
		<EmptyPopup text="城中没有军团" />
	</NewWorldOccupancyUI>
);
