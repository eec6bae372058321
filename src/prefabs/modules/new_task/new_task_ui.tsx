/*
 * Lays out the task window: a list of task rows above a box with the chapter's progress, its
 * rewards and the button to draw them. The rows come from task_row.tsx.
 */
import { Frame } from "#core/look/Frame";
import { ShortList } from "#core/look/ShortList";
import { Group } from "#engine/Group";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { NewTaskView } from "#modules/new_task/NewTaskView";
import taskRow from "./task_row";

/**
 * The step of 86 is the row's height of 80 plus the gap of 6, so change them together. In the
 * chapter box the bar's left edge, -237 less 85, falls on the -322 where the texts begin.
 */
export default (
	<NewTaskView name="new_task_ui">
		<Popup width={760} gap={6}>
			<ShortList
				name="list"
				row={taskRow}
				size={[708, 0]}
				gap={6}
				step={86}
				mostRows={4.65}
			>
				<ScrollBar />
			</ShortList>
			<Group name="chapter" size={[684, 116]}>
				<Frame frame="well" size={[684, 116]} />
				<PartTitle text="章节奖励" x={-322} y={28} anchor={LEFT} />
				<Bar name="done" text="0/0" size={[170, 24]} x={-237} y={-12} />
				<NoteText
					text="全部完成后领取"
					x={-322}
					y={-40}
					anchor={LEFT}
					fontSize={17}
				/>
				<GoodsCells name="rewards" side={60} size={[332, 60]} x={32} />
				<GiltButton name="btnDraw" text="领取" size={[116, 52]} x={268} />
			</Group>
		</Popup>
	</NewTaskView>
);
