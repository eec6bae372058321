/*
 * Arranges the stone combining tab: items at the left, the stones in the middle, details at the
 * right. The stones are shifted down by 20, which leaves 12 between them and the title.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SectionTitle } from "#look/windows";
import { IntensifyInjectionView } from "#modules/intensify/IntensifyInjectionView";
import {
	DetailPanel,
	INNER_WIDTH,
	ListPanel,
	MiddlePanel,
	TAB_SIZE,
} from "./parts";
import { Stones } from "./stones";

export default (
	<IntensifyInjectionView name="intensify_injection_ui" size={TAB_SIZE}>
		<ListPanel
			moduleType={MOUDLE_TYPE.MODULE_EQUIP_REBUILD}
			empty="暂无紫色及以上的装备"
		/>
		<MiddlePanel>
			<SectionTitle title="宝石合成" size={[INNER_WIDTH, 34]} y={272} />
			<Stones y={-20} />
		</MiddlePanel>
		<DetailPanel />
	</IntensifyInjectionView>
);
