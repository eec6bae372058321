import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { DataScrollList } from "#engine/DataScrollList";
import { Bar } from "#look/bars";
import { ScrollBar } from "#look/lists";
import { ListText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { PopupWindow } from "#look/windows";
import { PowerRow } from "#modules/menu/PowerRow";
import { RankPowerView } from "#modules/menu/RankPowerView";

const ROW = [560, 84] as const;

const share = (
	<PowerRow size={ROW} with={[<Frame frame="row" size={ROW} />]}>
		<ItemCell name="cell" size={[68, 68]} x={-236} />
		<ListText name="name" anchor={[0, 0.5]} x={-184} y={16} fontSize={22} />
		<Bar name="share" size={[330, 14]} x={-19} y={-18} />
		<ValueText name="power" anchor={[1, 0.5]} x={258} />
	</PowerRow>
);

export default (
	<RankPowerView name="rank_power_ui">
		<PopupWindow title="战力" size={[640, 600]}>
			<NoteText text="出阵武将合计" anchor={[1, 0.5]} x={-8} y={196} />
			<ValueText
				name="total"
				anchor={[0, 0.5]}
				x={8}
				y={196}
				fontSize={32}
				color={["#fff6cf", "#f2b544"]}
			/>
			<DataScrollList name="list" row={share} size={[580, 420]} y={-50} gap={6}>
				<ScrollBar />
			</DataScrollList>
			<EmptyState name="none" text="阵中还没有武将" y={-40} />
		</PopupWindow>
	</RankPowerView>
);
