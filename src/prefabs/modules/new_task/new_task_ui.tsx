import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { NoteText, PartTitle } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { NewTaskView } from "#modules/new_task/NewTaskView";
import taskRow from "./task_row";

export default (
	<NewTaskView name="new_task_ui">
		<PopupWindow size={[760, 620]}>
			<DataScrollList
				name="list"
				row={taskRow}
				size={[700, 360]}
				y={30}
				gap={6}
			>
				<ScrollBar />
			</DataScrollList>
			<Group name="chapter" y={-226}>
				<Frame frame="well" size={[684, 116]} />
				<PartTitle text="章节奖励" x={-322} y={28} anchor={[0, 0.5]} />
				<Bar name="done" text="0/0" size={[170, 24]} x={-237} y={-12} />
				<NoteText
					text="全部完成后领取"
					x={-322}
					y={-40}
					anchor={[0, 0.5]}
					fontSize={17}
				/>
				<GoodsRow
					name="rewards"
					cell={<GoodsItem size={[76, 76]} />}
					size={[330, 76]}
					x={38}
					with={[<Layout gap={8} />]}
				/>
				<GiltButton name="btnDraw" text="领取" size={[116, 52]} x={268} />
			</Group>
		</PopupWindow>
	</NewTaskView>
);
