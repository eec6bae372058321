/*
 * Builds the popup that ranks lords by damage, with a second popup beside it for an empty ranking.
 */
import { ShortList } from "#core/look/ShortList";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { RankHeading, RankRow } from "#look/ranks";
import { Popup } from "#look/windows";
import { WorldBossRankInfoView } from "#modules/world_boss/WorldBossRankInfoView";

/**
 * The list's height is given as 0 because the step and mostRows describe its rows. Its width of
 * 684 leaves 24 beside the 660 of a row for the scroll bar.
 */
export default (
	<WorldBossRankInfoView name="world_boss_rank_ui">
		<Popup title="伤害排行" width={760} gap={6}>
			<RankHeading titles={["排名", "主公", "伤害"]} width={660} />
			<ShortList
				name="list"
				size={[684, 0]}
				step={76}
				mostRows={6}
				gap={4}
				row={<RankRow width={660} />}
			>
				<ScrollBar />
			</ShortList>
		</Popup>
		<EmptyPopup text="还没有人挑战首领" lead="去挑战" />
	</WorldBossRankInfoView>
);
