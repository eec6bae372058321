import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { EmptyState } from "#look/things";
import { IntensifyRebuildView } from "#modules/intensify/IntensifyRebuildView";
import { DetailPanel, Forge, ListPanel, MiddlePanel, TAB_SIZE } from "./parts";

export default (
	<IntensifyRebuildView name="intensify_rebuild_ui" size={TAB_SIZE}>
		<ListPanel
			moduleType={MOUDLE_TYPE.MODULE_EQUIP_REBUILD}
			empty="暂无紫色及以上的装备"
		/>
		<MiddlePanel>
			<Forge />
			<EmptyState
				text="重铸暂未开放"
				picture="images/MenuIcon/locked"
				y={-120}
			/>
		</MiddlePanel>
		<DetailPanel ticks />
	</IntensifyRebuildView>
);
