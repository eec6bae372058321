/*
 * Shows the season's ranking with two tabs over one table, and the player's own row fixed below
 * the list. Both tabs share a heading, which is why the second title is a neutral word for name.
 */
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { OwnRankRow, RankHeading, RankRow } from "#look/ranks";
import { Tabs } from "#look/tabs";
import { EmptyState } from "#look/things";
import { PopupWindow } from "#look/windows";
import { NewWorldRankView } from "#modules/new_world/NewWorldRankView";

const table = { width: 680, columns: [180] };

/**
 * The list spans y 156 to -208, between the heading at 174 and the own row at -254. The empty
 * group covers the same area and starts inactive.
 */
export default (
	<NewWorldRankView name="new_world_rank_ui">
		<PopupWindow title="赛季排行" size={[780, 640]}>
			<Tabs texts={["军团", "主公"]} size={[680, 46]} y={218} />
			<RankHeading
				name="heading"
				{...table}
				titles={["名次", "名称"]}
				y={174}
			/>
			<RecyclingList
				name="list"
				size={[704, 364]}
				y={-26}
				gap={6}
				row={<RankRow {...table} />}
			>
				<ScrollBar />
			</RecyclingList>
			<Group name="empty" y={10} active={false}>
				<EmptyState text="榜上还没有人" />
				<GiltButton name="lead" text="看战局" y={-100} />
			</Group>
			<OwnRankRow {...table} y={-254} />
		</PopupWindow>
	</NewWorldRankView>
);
