import { RecyclingList } from "#engine/RecyclingList";
import { ScrollBar } from "#look/lists";
import { OwnRankRow, RankHeading, RankRow } from "#look/ranks";
import { Tabs } from "#look/tabs";
import { EmptyState } from "#look/things";
import { PopupWindow } from "#look/windows";
import { NewWorldRankView } from "#modules/new_world/NewWorldRankView";

const table = { width: 680, columns: [180] };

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
			<EmptyState name="empty" text="榜上还没有人" y={-26} active={false} />
			<OwnRankRow {...table} y={-254} active={false} />
		</PopupWindow>
	</NewWorldRankView>
);
