/*
 * Shows the ranks of a country's bonus as a table in a pop-up, with the country's own score
 * beneath it.
 */
import { Fact } from "#look/facts";
import { RankHeading, RankRow } from "#look/ranks";
import { Popup } from "#look/windows";
import { NewWorldNizhanPopUI } from "#modules/new_world/NewWorldNizhanPopUI";
import { rows } from "./parts";

/**
 * Shared by the heading and the rows, so that the titles stay above their columns.
 */
const table = { width: 660, columns: [130, 110] };

export default (
	<NewWorldNizhanPopUI name="new_world_nizhan_pop_ui">
		<Popup title="国家增益" width={760} gap={6}>
			<RankHeading {...table} titles={["品级", "增益", "所需积分", "减伤"]} />
			{rows({ row: <RankRow {...table} />, width: table.width, height: 72 })}
			<Fact name="score" title="本国积分" />
		</Popup>
	</NewWorldNizhanPopUI>
);
