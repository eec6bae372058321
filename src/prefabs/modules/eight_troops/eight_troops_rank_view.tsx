/*
 * Ranks the players by formations broken, with a second popup for when nobody is listed.
 */
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { OwnRankRow, RankHeading, RankRow } from "#look/ranks";
import { Popup } from "#look/windows";
import { EightTroopsRankView } from "#modules/eight_troops/EightTroopsRankView";

/**
 * Rows are 24 narrower than the list to leave room for the scroll bar. The player's own row stands
 * outside the list, so it does not scroll away.
 */
export default (
	<EightTroopsRankView name="eight_troops_rank_view">
		<Popup title="破阵排行" width={760} gap={10}>
			<RankHeading titles={["排名", "主公", "破阵"]} width={660} />
			<DataScrollList
				name="list"
				size={[684, 368]}
				gap={4}
				row={<RankRow width={660} />}
			>
				<ScrollBar />
			</DataScrollList>
			<Group size={[660, 72]}>
				<OwnRankRow width={660} />
			</Group>
		</Popup>
		<EmptyPopup text="还没有人破阵" lead="去破阵" />
	</EightTroopsRankView>
);
