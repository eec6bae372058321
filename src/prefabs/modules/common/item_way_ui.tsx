import { ItemWayItem } from "#core/common/ItemWayItem";
import { ItemWayView } from "#core/common/ItemWayView";
import { RowFrame } from "#core/look/RowFrame";
import { DataScrollList } from "#engine/DataScrollList";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { PopupWindow } from "#look/windows";

const way = (
	<ItemWayItem size={[540, 70]} with={[<RowFrame />]}>
		<ValueText name="name" anchor={[0, 0.5]} x={-250} />
		<PatinaButton name="go_btn" text="#70050#" size={[110, 44]} x={196} />
	</ItemWayItem>
);

export default (
	<ItemWayView name="item_way_ui">
		<PopupWindow title="#5542#" size={[640, 440]}>
			<DataScrollList name="list" row={way} size={[560, 300]} y={-28} gap={8}>
				<ScrollBar />
			</DataScrollList>
			<EmptyState name="tips" text="暂无获取途径" y={-20} active={false} />
		</PopupWindow>
	</ItemWayView>
);
