/*
 * Arranges the reforging tab, whose middle panel shows the forge above a locked notice instead of
 * any controls. The well ends at 37, twelve below the forge, which reaches down to 49.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { EmptyState } from "#look/things";
import { Well } from "#look/windows";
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
			<Well size={[504, 324]} y={-125}>
				<EmptyState text="重铸暂未开放" picture="images/MenuIcon/locked" />
			</Well>
		</MiddlePanel>
		<DetailPanel ticks />
	</IntensifyRebuildView>
);
